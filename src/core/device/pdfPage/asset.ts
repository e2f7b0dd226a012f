import { Asset } from 'expo-asset';

/** The page that draws documents, built with the application. */
export const pdfPage = () => Asset.fromModule(require('../../../../generated/pdfPage.html') as number);
