/*
 * Answers four kinds of code list request with one handler: it gives the entries found under the
 * requested name or, where there are none, leaves a note with the path and gives three general
 * entries numbered from 1.
 */
import { defineArea, type ServiceRequest } from '../engine/area';

/** Code lists stand in `codes/`, or with the area that needs them. */
export const area = defineArea(({ codes, note }) => {
  const list = ({ params, path }: ServiceRequest) => {
    const found = codes(params.name ?? '');
    if (found.length > 0) return found;
    note(`${path}: no entries are written for this code list`);
    return ['Normal', 'Normal değil', 'Diğer'].map((adi, index) => ({ id: index + 1, adi }));
  };
  return {
    answers: {
      'GET system/list/enumByType/:name': list,
      'GET system/list/enumByTypeCoreTag/:name': list,
      'GET system/list/skrsEnumByType/:name': list,
      'GET system/list/radiologyEnumByType/:name': list,
    },
  };
});
