/*
 * Plants one secret word in an oversized request and answer, then checks that the newest traffic
 * entry keeps readable beginnings without it.
 */
import { fakeService } from '@/testing/fakeService';
import { HttpClient } from './client';
import { traffic } from './traffic';

test('the inspector keeps only the beginning of long bodies, and no secret', async () => {
  const long = 'x'.repeat(1_000_000);
  const rows = Array.from({ length: 20_000 }, (_, id) => ({ id, personelPdksKartNo: 'gizli' }));
  fakeService({ 'a/b': { authToken: 'gizli', data: rows } });
  await HttpClient.Post('a/b', { server: { pass: 'gizli' }, dosya: long, sifre: 'gizli' });

  const [entry] = traffic.entries();
  expect(entry?.body).toContain('"dosya": "xxx');
  expect(entry?.answer).toContain('"id": 100,');
  expect(JSON.stringify(entry)).not.toContain('gizli');
  // Body and answer are each cut at 50,000 characters; the remainder leaves room for headers and
  // escaped quotes.
  expect(JSON.stringify(entry).length).toBeLessThan(120_000);
});
