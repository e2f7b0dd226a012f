import { routesOfBothStacks } from '@/core/navigation/routes';

export const routes = routesOfBothStacks({
  TreatmentApplicationFormMain: () => require('./TreatmentApplicationFormMain').TreatmentApplicationFormMain,
  QRCodeList: () => require('./QRCodeList').QRCodeList,
  QrCodeVerification: () => require('./QrCodeVerification').QrCodeVerification,
  TreatmentVerificationAndAdministration: () =>
    require('./TreatmentVerificationAndAdministration').TreatmentVerificationAndAdministration,
  TreatmentVerificationAndAdministrationDetail: () =>
    require('./TreatmentVerificationDetail').TreatmentVerificationDetail,
  TreatmentQRCodeList: () => require('./QRCodeList').TreatmentQRCodeList,
  TreatmentQrCodeVerification: () => require('./QrCodeVerification').TreatmentQrCodeVerification,
});
