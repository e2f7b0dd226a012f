import { idOf } from '@/core/records/values';
import { mapMembers } from '@/core/service/nulls';

type Fields = Record<string, unknown>;
type Answer = { data?: object | null } | null | undefined;

/** A stored record as forms hold it: its lists of codes have become lists of their ids. */
export const withIdLists = (record: object): Fields =>
  mapMembers(record, (value, name) =>
    name.endsWith('List') && Array.isArray(value) ? value.map(idOf) : value,
  );

/** The answer's record, with each of its `sections` as forms hold it. */
function idsOfLists<S extends string>(answer: Answer, sections: readonly S[]): Fields & Record<S, Fields> {
  const data = (answer?.data ?? {}) as Fields;
  const converted = sections.map((section) => [section, withIdLists(data[section] ?? {})]);
  return { ...data, ...Object.fromEntries(converted) };
}

export const changeHastaTanilamaRespData = (answer: Answer) => idsOfLists(answer, ['hemsireHastaTanilama']);

export const changeCocukHastaTanilamaRespData = (answer: Answer) =>
  idsOfLists(answer, [
    'hemsireCocukHastaTanilama',
    'hemsireCocukHastaAnneBebekBilgi',
    'hemsireCocukHastaTaburculukPlani',
    'hemsireCocukHastaSistemSorgulama',
  ]);

export const changeYenidoganHastaTanilamaRespData = (answer: Answer) =>
  idsOfLists(answer, ['hemsireYenidoganHastaTanilama']);
