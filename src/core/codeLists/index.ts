export { kanGrubuApi } from './kanGrubuApi';
export { type CodeListRequest, forgetFormerSite, type Keep, withCoreKind } from './loadCodeLists';
export { useCodeLists } from './useCodeLists';
