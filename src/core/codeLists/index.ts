export { COMING, choicesOf, failedList, wayToAskAgain } from './choices';
export { kanGrubuApi } from './kanGrubuApi';
export { type CodeListRequest, forgetFormerOrganisation, type Keep, withCoreKind } from './loadCodeLists';
export { useCodeLists } from './useCodeLists';
