/*
 * Maps route names of the modules stack to header descriptions, as plain data built once when the
 * module loads. Nothing is translated here: `headerTexts` later passes title and subtitle through
 * `t`, except for `asWritten` titles. So 'Consultation' is looked up as the subtitle of
 * `ConsultationList` but shown unchanged as the title of `ConsultationDetail`. A parameter header
 * takes the caller's `headerTitle`; without it `FormTabView` shows 'Diyaliz Formlar' and
 * `FormList` an empty title. `satisfies` checks the values against `RouteHeader` yet keeps the
 * exact route names as keys, which a type annotation would widen to string.
 */
import { asWritten, block, noHeader, type RouteHeader, title, titleParameter } from './headers';

/**
 * Fixes the title to the key 'Polyclinic' and leaves only the smaller line to the route. `Other`,
 * for example, becomes kind 'title' with title 'Polyclinic' and subtitle 'Vital Bulgular', and
 * `headerTexts` passes both through `t`. Headers written as `block('Poliklinik', …)` use a
 * different key, so a change here doesn't reach them. The subtitle is a lookup key down to its
 * punctuation: `PhysicianPreoperativeFormList` and `PhysicianPreoperativeFormListPolyclinic`
 * differ only in a final dot, and `t` receives two different strings. Tidying such a text changes
 * which entry is looked up.
 */
const polyclinic = (subtitle: string) => block('Polyclinic', subtitle);

/**
 * Every route of the modules stack with its header. The screen comes from the area that builds it.
 * A name that the home stack has too can have another header there, and seven have another screen.
 */
export const modulesHeaders = {
  // screens/modules
  ModulesScreen: noHeader,
  ModulesTabsScreen: block('Modüller'),
  PatientArrivalScreen: block('Modüller', 'Hasta Geliş'),
  PoliclinicScreen: block('Modüller', 'Poliklinik'),
  ClinicScreen: block('Modüller', 'Klinik'),
  XrayScreen: block('Modüller', 'Görüntüleme'),
  NuclearMedicineScreen: block('Modüller', 'Nükleer Tıp'),
  HemodialysisScreen: block('Modüller', 'Hemodiyaliz'),
  PharmacyScreen: block('Modüller', 'Eczane'),

  // screens/wardServices
  TriageList: block('Triage', 'TriageList'),
  TriageDetail: block('Triage', 'PatientInfo'),
  TriageAddOrEdit: block('Triage', 'AddOrEditRecord'),
  HandoverList: block('Nöbet Devir Teslim Listesi'),
  ServiceNote: block('Servis Nöbet Notu'),
  NobetNote: block('Nöbet Notu'),
  PatientNote: block('Hasta Not Ekle'),
  ShowPatientNote: block('Hasta Notları'),
  ConsultationListManuelSurvey: block('Manuel Anket Giriş'),
  ConsultationDetailManuelSurvey: block('Kalite'),
  ZiyaretciDefteriListesi: title('Ziyaretçi Defteri'),

  // screens/consultation
  ConsultationListPoliclinic: block('Poliklinik', 'Konsültasyon Listesi'),
  ConsultationListPoliclinic2: block('Poliklinik', 'Poliklinik Listesi'),
  ConsultationDetailPoliclinic: block('PatientInfo'),
  ConsDiagnosisAdd: block('Diagnosis_', 'AddNewDiagnosis'),

  // screens/physicianRecords
  ConsDiagnosisList: block('PatientInfo', 'Diagnosis_'),
  ConsDiagnosisDetail: block('PatientInfo', 'Diagnosis_'),
  NoteDetails: block('Doktor Notlar'),
  NoteDetailsEdit: block('Poliklinik', 'Doktor Notlar'),
  DiagnosisListPoliclinic: polyclinic('Diagnosis_'),
  DiagnosisDetailPoliclinic: polyclinic('Diagnosis_'),
  DiagnosisAddPoliclinic: polyclinic('AddNewDiagnosis'),
  AddAnamnez: polyclinic('Anamnesis'),
  PreAnesthesiaEvaluationListPolyclinic: polyclinic('Anestezi Öncesi Değerlendirme'),
  PreAnesthesiaEvaluationFormPolyclinic: polyclinic('Anestezi Öncesi Değerlendirme Formu'),
  PhysicianPreoperativeFormList: polyclinic('Hekim Ameliyat Öncesi Son Kontrol Formu Listesi.'),
  PhysicianPreoperativeFormListPolyclinic: polyclinic('Hekim Ameliyat Öncesi Son Kontrol Formu Listesi'),
  NewPhysicianPreoperativeFormPolyclinic: polyclinic('Hekim Ameliyat Öncesi Son Kontrol Formu..'),
  Other: polyclinic('Vital Bulgular'),
  OtherDetail: polyclinic('Vital Bulgular'),
  Other2: polyclinic('Vital Bulgular'),
  Other3: polyclinic('Vital Bulgular'),
  AddOther: polyclinic('Vital Bulgular'),
  AddOther2: polyclinic('Vital Bulgular'),
  OtherDetail2: polyclinic('Vital Bulgular'),

  // screens/patientRecord
  PatientDetail: block('Klinik', 'PatientInfo'),

  // screens/digitalFiles
  DigitalFileModList: block('Diagnosis_', 'Dijital Dosya Listesi'),
  ModFilePage: block('Diagnosis_', 'Dijital Dosyalar'),
  DigitalFileListPolyclinic: polyclinic('Dijital Dosyalar'),

  // screens/dynamicForms
  DynamicFormAdd: titleParameter,
  DynamicFormAddEdit: titleParameter,
  FormList: titleParameter,
  FormTabView: { kind: 'param', otherwise: 'Diyaliz Formlar' },

  // screens/bedsideChecks
  BreastMilkVerification: block('BreastMilkApplication'),
  BreastMilkApplication: block('Klinik', 'Anne Sütü Doğrulama ve Uygulama'),
  BloodProductVerification: block('BloodProductVerification'),
  SampleVerification: block('Laboratuvar Numune Doğrula'),
  TpnOrderVerification: block('TPN Order Doğrula'),
  BloodTransfusionList: block('BloodTransfusion'),
  TransfusionMonitoringList: block('TransfusionMonitoringList'),
  NewTransfusionMonitor: block('TransfusionMonitoringList'),
  NewBloodTransfusionForm: block('Kan Transfüzyon Formu'),
  EhuOnayList: block('Ehu Onay Listesi'),
  EhuOnayDetail: block('Ehu Hasta Detay'),

  // screens/treatment
  TreatmentApplicationFormMain: block('TreatmentApplicationFormMain'),
  TreatmentVerificationAndAdministration: block('Tedavi Uygulama'),
  TreatmentVerificationAndAdministrationDetail: block('Tedavi Uygulama'),

  // screens/orders
  EorderListPoliklinik: polyclinic('Tedavi Giriş Form'),
  IlacMalzemeListPoliklinik: polyclinic('İlaç ve Malzeme Listesi'),
  EklenenIlacSarfListesiPoliklinik: polyclinic('Eklenen Ilac Sarf Listesi'),
  TakipDirektifListPoliklinik: polyclinic('Takip Direktif Listesi'),
  KendiIlaclariListPoliklinik: polyclinic('Kendi İlaçları Listesi'),
  MuadilIlacMalzemeListesiPoliklinik: polyclinic('Muadil İlaç ve Malzeme Listesi'),

  // screens/admissionAssessment
  AddPatientDiagnosis: polyclinic('AddPatientDiagnosis'),
  PatientDiagnosisList: polyclinic('PatientDiagnosis'),
  PatientDiagnosisDetail: polyclinic('PatientDiagnosis'),
  PatientDiagnosisTabView: polyclinic('PatientDiagnosis'),

  // screens/riskScales
  PatientDropRiskHarizmiAdd: polyclinic('AddNewRiskForm'),
  PatientDropRiskItakiAdd: polyclinic('AddNewRiskForm'),
  PatientDropRiskList: polyclinic('PatientDropRiskForm'),
  PatientDropRiskDetail: polyclinic('PatientDropRiskForm'),
  AddNutrition: polyclinic('AddNutrition'),
  NutritionDetail: polyclinic('Nutrition'),
  AddNewPainIntensityForm: polyclinic('PainAssessment'),
  PainAssessmentDetail: polyclinic('PainAssessment'),
  NutritionTabView: polyclinic('Nutrition'),
  PatientDropRiskTabView: polyclinic('PatientDropRiskForm'),
  PainAssessmentTabView: polyclinic('PainAssessment'),

  // screens/keyedRecords
  NewGlukometreForm: title('NewGlukometreForm'),
  GlukometreTabView: title('Glukometre Sonuç Listesi'),
  GlukometreDetail: title('NewGlukometreForm'),

  // screens/observations
  AddNurseObservation: polyclinic('ObservationNewForm'),
  NurseObservationTabView: polyclinic('NurseObservation'),
  AddVitalFinding: polyclinic('VitalFinding'),
  VitalFindingsTabView: polyclinic('VitalFindings'),
  VitalFindingDetail: polyclinic('VitalFindings'),
  AddLiquidTrace: polyclinic('LiquidTrackingForm'),
  LiquidTraceDetail: polyclinic('LiquidTrackingForm'),
  LiquidTraceTabView: polyclinic('LiquidTrackingFormList'),
  DailyLiquidTrace: polyclinic('DailyFluidTracking'),

  // screens/safetyChecklists
  EveningBeforeSurgeryTabView: polyclinic('Ameliyat Öncesi Formları'),
  addAnesthesiaSecurityCheck: block('Anestezi Güvenlik Kontrol Listesi'),
  anesthesiaSecurityCheckList: block('Anestezi Güvenlik Kontrol Listesi'),
  SafeBirthCheckListTabView: block('Güvenli Doğum Kontrol Listesi'),
  AtTheTimeOfApplicationForm: title('Başvuru Anında'),
  BeforeBirthForm: title('Doğumdan Önce'),
  AfterBirthForm: title('Doğumdan Sonrası'),
  BeforeDischargeForm: title('Taburculuk Öncesinde'),
  BeforeLeavingTheClinicList: title('SafeSurgeryChecklist'),
  BeforeLeavingTheClinicList2: title('SafeSurgeryChecklist'),
  NewBeforeLeavingTheClinicForm: title('NewBeforeLeavingTheClinicForm'),
  NewBeforeAnesthesiaGivenForm: title('NewBeforeAnesthesiaGivenForm'),
  NewBeforeTheIncisionForm: title('BeforeTheIncision'),
  NewBeforeTheIncisionNurseForm: title('BeforeTheIncision'),
  NewBeforeTheIncisionAnestesiaForm: title('BeforeTheIncision'),
  NewBeforeLeavingTheSurgery: title('BeforeLeavingTheSurgery'),
  NewBeforeLeavingTheSurgeryNurse: title('BeforeLeavingTheSurgery'),
  NewBeforeLeavingTheSurgeryAnestesia: title('BeforeLeavingTheSurgery'),

  // screens/carePlans
  AddCareform: polyclinic('PatientCareNewForm'),
  PatientCareTabView: polyclinic('MaintenanceForm'),
  PatientCareFormDetail: polyclinic('MaintenanceForm'),

  // screens/patientEducation
  AddPatientEducationForm: polyclinic('PatientEducationFollowForm'),
  PatientEducationFormTabView: polyclinic('PatientEducationFollowForm'),

  // screens/results
  LabList: block('Hızlı Erişim', 'Lab'),
  LabDetail: block('LabDetailHeader', 'BloodTestResults'),
  ConsultationList: block('Hızlı Erişim', 'Consultation'),
  ConsultationDetail: asWritten('Consultation'),
  RadiologyListPoliclinic: polyclinic('RadiologyHeader'),
  RadiologyDetailPoliclinic: polyclinic('RadiologyHeader'),
  ServiceList: block('Hızlı Erişim', 'Hizmet Listesi'),
  ServiceDetail: polyclinic('Hizmet Listesi'),

  // screens/serviceRequests
  AddLabRequest: block('Lab', 'AddNewRequest'),
  AddConsultation: asWritten('Consultation'),
  RadiologyAddPoliclinic: polyclinic('RadiologyHeader'),
  AddService: polyclinic('Hizmet Listesi'),
  AddTopluGiris: polyclinic('Toplu Giriş'),
  AddTopluPanel: polyclinic('Toplu Panel'),

  // screens/examination
  PatientDetailPoliklinik: block('Poliklinik', 'PatientInfo'),

  // screens/operatingRoom
  ConsultationListOperation: block('Ameliyathane', 'Ameliyathane Liste'),
  ConsultationDetailOperation: block('PatientInfo'),
  ConsultationDetailOperation2: block('PatientInfo'),
  AmeliyatSaatBilgisiForm: block('Ameliyathane', 'Ameliyat Saat Bilgisi Form'),
  AmeliyatSaatBilgisiFormDetail: block('Ameliyathane', 'Ameliyat Saat Bilgisi Form'),
  GuvenliAnesteziveHavaYoluYonetimiTabView: title('GuvenliAnesteziKontrolForm'),
  GuvenliAnesteziveHavaYoluYonetimiList: title('GuvenliAnesteziKontrolForm'),
  GuvenliAnesteziveHavaYoluYonetimiDetail: title('GuvenliAnesteziKontrolForm'),
  AddGuvenliAnesteziHavaYoluYonetimi: title('GuvenliAnesteziKontrolForm'),
  AddHavaYoluYonetimiIslem: title('GuvenliAnesteziKontrolForm'),
  AddHavaYoluYonetimiSonrasi: title('GuvenliAnesteziKontrolForm'),

  // screens/transfers
  AddPatientTransferTrace: polyclinic('PatientTransferTraceForm'),

  // screens/pharmacy
  EOrderTeslimSurecleri: block('Diagnosis_', 'E-order Teslim Süreçleri'),
  EOrderTeslimSurecleriKlinik: block('Diagnosis_', 'E-order Teslim Süreci'),
  EOrderVerification: title('E-order Doğrulama & İade'),
  EOrderVerificationDetail: block('E-Order Doğrulama ve İade'),
  DigerDepolardanIstem: title('Diğer Depolardan İstem/Transfer Kabul'),
  StokDevirTeslimListesi: block('Diagnosis_', 'Stok Devir Teslim Listesi'),
  StokDevirTeslimForm: block('Diagnosis_', 'Stok Devir Teslim Formu'),
  AnaDepolaraCikisListesi: title('Ana Depolara Çıkış'),
  StokCikisFisiForm: title('Stok Çıkış Fişi'),
  StokCikislari: title('Stok Çıkışları'),
  StokMalzemeList: title('Stok Malzeme Listesi'),

  // screens/imaging
  RadiologyList: block('Hızlı Erişim', 'Görüntüleme Kabul & Rapor'),
  RadiologyList2: block('Radyoloji', 'Görüntüleme Kabul & Rapor'),
  RadiologyDetail: block('Görüntüleme Kabul & Rapor'),
  RadiologyFormList: block('Görüntüleme Kabul & Rapor'),
  NuclearMedicineList: block('Nükleer Tıp Kabul & Rapor'),
  NuclearMedicineDetail: block('Nükleer Tıp Kabul & Rapor'),
  NuclearMedicineFormList: block('Nükleer Tıp Kabul & Rapor'),

  // screens/dialysis
  DialysisList: block('DialysisList'),
  DialysisDetail: block('Hasta Bilgileri'),
  LabListDialysis: block('Lab', 'PatientInfo'),
} satisfies Record<string, RouteHeader>;
