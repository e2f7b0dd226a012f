import { asWritten, block, noHeader, type RouteHeader, title, titleParameter } from './headers';

const polyclinic = (subtitle: string) => block('Polyclinic', subtitle);

/**
 * Every route of the modules stack with its header. The screen comes from the area that builds it.
 * A name that the home stack has too can have another header there, and seven have another screen.
 */
export const modulesHeaders = {
  // Modules tab and ward services
  ModulesScreen: noHeader,
  ModulesTabsScreen: block('Modüller'),
  PatientArrivalScreen: block('Modüller', 'Hasta Geliş'),
  PoliclinicScreen: block('Modüller', 'Poliklinik'),
  ClinicScreen: block('Modüller', 'Klinik'),
  XrayScreen: block('Modüller', 'Görüntüleme'),
  NuclearMedicineScreen: block('Modüller', 'Nükleer Tıp'),
  HemodialysisScreen: block('Modüller', 'Hemodiyaliz'),
  PharmacyScreen: block('Modüller', 'Eczane'),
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

  // Polyclinic consultation
  ConsultationListPoliclinic: block('Poliklinik', 'Konsültasyon Listesi'),
  ConsultationListPoliclinic2: block('Poliklinik', 'Poliklinik Listesi'),
  ConsultationDetailPoliclinic: block('PatientInfo'),
  ConsDiagnosisList: block('PatientInfo', 'Diagnosis_'),
  ConsDiagnosisDetail: block('PatientInfo', 'Diagnosis_'),
  ConsDiagnosisAdd: block('Diagnosis_', 'AddNewDiagnosis'),

  // Patient record
  PatientDetail: block('Klinik', 'PatientInfo'),
  DigitalFileModList: block('Diagnosis_', 'Dijital Dosya Listesi'),
  ModFilePage: block('Diagnosis_', 'Dijital Dosyalar'),
  DigitalFileListPolyclinic: polyclinic('Dijital Dosyalar'),

  // Form engines
  DynamicFormAdd: titleParameter,
  DynamicFormAddEdit: titleParameter,
  FormList: titleParameter,
  FormTabView: block('Diyaliz Formlar'),

  // Treatment administration and transfusion
  BreastMilkVerification: block('BreastMilkApplication'),
  BreastMilkApplication: block('Klinik', 'Anne Sütü Doğrulama ve Uygulama'),
  TreatmentApplicationFormMain: block('TreatmentApplicationFormMain'),
  BloodProductVerification: block('BloodProductVerification'),
  SampleVerification: block('Laboratuvar Numune Doğrula'),
  TpnOrderVerification: block('TPN Order Doğrula'),
  BloodTransfusionList: block('BloodTransfusion'),
  TransfusionMonitoringList: block('TransfusionMonitoringList'),
  NewTransfusionMonitor: block('TransfusionMonitoringList'),
  NewBloodTransfusionForm: block('Kan Transfüzyon Formu'),
  EhuOnayList: block('Ehu Onay Listesi'),
  EhuOnayDetail: block('Ehu Hasta Detay'),
  TreatmentVerificationAndAdministration: block('Tedavi Uygulama'),
  TreatmentVerificationAndAdministrationDetail: block('Tedavi Uygulama'),

  // Medication orders
  EorderListPoliklinik: polyclinic('Tedavi Giriş Form'),
  IlacMalzemeListPoliklinik: polyclinic('İlaç ve Malzeme Listesi'),
  EklenenIlacSarfListesiPoliklinik: polyclinic('Eklenen Ilac Sarf Listesi'),
  TakipDirektifListPoliklinik: polyclinic('Takip Direktif Listesi'),
  KendiIlaclariListPoliklinik: polyclinic('Kendi İlaçları Listesi'),
  MuadilIlacMalzemeListesiPoliklinik: polyclinic('Muadil İlaç ve Malzeme Listesi'),

  // Adult nursing admission assessment
  AddPatientDiagnosis: polyclinic('AddPatientDiagnosis'),
  PatientDiagnosisList: polyclinic('PatientDiagnosis'),
  PatientDiagnosisDetail: polyclinic('PatientDiagnosis'),

  // Nursing risk scales
  PatientDropRiskHarizmiAdd: polyclinic('AddNewRiskForm'),
  PatientDropRiskItakiAdd: polyclinic('AddNewRiskForm'),
  PatientDropRiskList: polyclinic('PatientDropRiskForm'),
  PatientDropRiskDetail: polyclinic('PatientDropRiskForm'),
  AddNutrition: polyclinic('AddNutrition'),
  NutritionDetail: polyclinic('Nutrition'),
  AddNewPainIntensityForm: polyclinic('PainAssessment'),
  PainAssessmentDetail: polyclinic('PainAssessment'),

  // Keyed-form nursing records
  NewGlukometreForm: title('NewGlukometreForm'),
  GlukometreTabView: title('Glukometre Sonuç Listesi'),
  GlukometreDetail: title('NewGlukometreForm'),

  // Nursing observations and care
  PatientDiagnosisTabView: polyclinic('PatientDiagnosis'),
  AddNurseObservation: polyclinic('ObservationNewForm'),
  NurseObservationTabView: polyclinic('NurseObservation'),
  AddVitalFinding: polyclinic('VitalFinding'),
  VitalFindingsTabView: polyclinic('VitalFindings'),
  VitalFindingDetail: polyclinic('VitalFindings'),
  AddLiquidTrace: polyclinic('LiquidTrackingForm'),
  LiquidTraceDetail: polyclinic('LiquidTrackingForm'),
  LiquidTraceTabView: polyclinic('LiquidTrackingFormList'),
  DailyLiquidTrace: polyclinic('DailyFluidTracking'),
  EveningBeforeSurgeryTabView: polyclinic('Ameliyat Öncesi Formları'),
  AddCareform: polyclinic('PatientCareNewForm'),
  PatientCareTabView: polyclinic('MaintenanceForm'),
  PatientCareFormDetail: polyclinic('MaintenanceForm'),
  AddPatientEducationForm: polyclinic('PatientEducationFollowForm'),
  PatientEducationFormTabView: polyclinic('PatientEducationFollowForm'),
  NutritionTabView: polyclinic('Nutrition'),
  PatientDropRiskTabView: polyclinic('PatientDropRiskForm'),
  PainAssessmentTabView: polyclinic('PainAssessment'),

  // Results and service requests
  LabList: block('Hızlı Erişim', 'Lab'),
  LabDetail: block('LabDetailHeader', 'BloodTestResults'),
  AddLabRequest: block('Lab', 'AddNewRequest'),
  ConsultationList: block('Hızlı Erişim', 'Consultation'),
  ConsultationDetail: asWritten('Consultation'),
  AddConsultation: asWritten('Consultation'),
  RadiologyListPoliclinic: polyclinic('RadiologyHeader'),
  RadiologyDetailPoliclinic: polyclinic('RadiologyHeader'),
  RadiologyAddPoliclinic: polyclinic('RadiologyHeader'),
  ServiceList: block('Hızlı Erişim', 'Hizmet Listesi'),
  ServiceDetail: polyclinic('Hizmet Listesi'),
  AddService: polyclinic('Hizmet Listesi'),
  AddTopluGiris: polyclinic('Toplu Giriş'),
  AddTopluPanel: polyclinic('Toplu Panel'),

  // Physician examination
  PatientDetailPoliklinik: block('Poliklinik', 'PatientInfo'),

  // Physician records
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

  // Safety checklists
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

  // Operating room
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

  // Restraint and transfers
  AddPatientTransferTrace: polyclinic('PatientTransferTraceForm'),

  // Pharmacy and stock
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

  // Imaging and dialysis
  RadiologyList: block('Hızlı Erişim', 'Görüntüleme Kabul & Rapor'),
  RadiologyList2: block('Radyoloji', 'Görüntüleme Kabul & Rapor'),
  RadiologyDetail: block('Görüntüleme Kabul & Rapor'),
  RadiologyFormList: block('Görüntüleme Kabul & Rapor'),
  NuclearMedicineList: block('Nükleer Tıp Kabul & Rapor'),
  NuclearMedicineDetail: block('Nükleer Tıp Kabul & Rapor'),
  NuclearMedicineFormList: block('Nükleer Tıp Kabul & Rapor'),
  DialysisList: block('DialysisList'),
  DialysisDetail: block('Hasta Bilgileri'),
  LabListDialysis: block('Lab', 'PatientInfo'),
} satisfies Record<string, RouteHeader>;
