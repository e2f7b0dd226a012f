import { nullsOf } from '@/core/service/nulls';

type Fields = Record<string, unknown>;
type Answer = { data?: object | null } | null | undefined;

/** Some lists hold bare ids already. */
const idOf = (entry: { id?: unknown } | null) => entry?.id ?? entry;

/** The answer's record, in whose `sections` each list of entries has become the list of their ids, as forms hold it. */
function idsOfLists<S extends string>(answer: Answer, sections: readonly S[]): Fields & Record<S, Fields> {
  const data = (answer?.data ?? {}) as Fields;
  const converted = sections.map((section) => {
    const stored = (data[section] ?? {}) as Fields;
    const fields = Object.entries(stored).map(([name, value]) => [
      name,
      name.endsWith('List') && Array.isArray(value) ? value.map(idOf) : value,
    ]);
    return [section, { ...nullsOf(stored), ...Object.fromEntries(fields) }];
  });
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
