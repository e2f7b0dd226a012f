/*
 * Ties route names to the physician's screens, separately for the home and the modules area. Each
 * entry is a function that requires its module when called, so a screen's code isn't loaded just
 * by building this table. The names are what navigate and the table definitions refer to, so
 * renaming one means changing those places too.
 */
import { type AreaRoutes, homeRoutes, modulesRoutes } from '@/core/navigation/routes';

/**
 * Shared by both areas, which show the notes under the same route name.
 */
const Notes = () => require('./doctorNotes').Notes;

export const routes: AreaRoutes = {
  home: homeRoutes({
    // The route is called ClinicMonitoring although the component ends in List; the monitoring
    // detail names this route as its list.
    ClinicMonitoring: () => require('./monitoring').ClinicMonitoringList,
    ClinicMonitoringDetail: () => require('./monitoring').ClinicMonitoringDetail,
    AddClinicMonitoring: () => require('./monitoring').AddClinicMonitoring,
    Anamnez: () => require('./anamnesis').Anamnez,
    AnamnezDetail: () => require('./anamnesis').AnamnezDetail,
    AddAnamnez: () => require('./anamnesis').AddAnamnez,
    Epikriz: () => require('./epicrisis').EpikrizList,
    EpikrizDetail: () => require('./epicrisis').EpikrizDetail,
    NoteDetails: Notes,
    DiagnosisList: () => require('./diagnoses').DiagnosisList,
    DiagnosisDetail: () => require('./diagnoses').DiagnosisDetail,
    DiagnosisAdd: () => require('./diagnoses').DiagnosisAdd,
    ClinicalVisitList: () => require('./visits').ClinicalVisitList,
    ClinicalVisitDetail: () => require('./visits').ClinicalVisitDetail,
    // Serves both adding and editing: the visit list opens it without a note, the visit detail
    // with one.
    ClinicalVisitAddOrEdit: () => require('./visits').ClinicalVisitAddOrEdit,
    PhysicianPreoperativeFormList: () => require('./lastChecks').PhysicianPreoperativeFormList,
    NewPhysicianPreoperativeForm: () => require('./lastChecks').NewPhysicianPreoperativeForm,
    PreAnesthesiaEvaluationList: () => require('./anaesthesia').PreAnesthesiaEvaluationList,
    PreAnesthesiaEvaluationForm: () => require('./anaesthesia').PreAnesthesiaEvaluationForm,
  }),
  modules: modulesRoutes({
    NoteDetails: Notes,
    NoteDetailsEdit: () => require('./doctorNotes').NotesEdit,
    DiagnosisListPoliclinic: () => require('./diagnoses').DiagnosisListPoliclinic,
    DiagnosisDetailPoliclinic: () => require('./diagnoses').DiagnosisDetailPoliclinic,
    DiagnosisAddPoliclinic: () => require('./diagnoses').DiagnosisAddPoliclinic,
    ConsDiagnosisList: () => require('./diagnoses').ConsDiagnosisList,
    ConsDiagnosisDetail: () => require('./diagnoses').ConsDiagnosisDetail,
    // The same route name as in the home area, but here it leads to the polyclinic's variant of
    // the form.
    AddAnamnez: () => require('./anamnesis').AddAnamnezPolyclinic,
    PhysicianPreoperativeFormList: () => require('./lastChecks').PhysicianPreoperativeFormListPolyclinic,
    // Two names lead to this one list, so both have to be kept while either is in use.
    PhysicianPreoperativeFormListPolyclinic: () =>
      require('./lastChecks').PhysicianPreoperativeFormListPolyclinic,
    // Unlike its list, this form has no variant for the polyclinic; the component is the one used
    // in the home area.
    NewPhysicianPreoperativeFormPolyclinic: () => require('./lastChecks').NewPhysicianPreoperativeForm,
    PreAnesthesiaEvaluationListPolyclinic: () =>
      require('./anaesthesia').PreAnesthesiaEvaluationListPolyclinic,
    PreAnesthesiaEvaluationFormPolyclinic: () =>
      require('./anaesthesia').PreAnesthesiaEvaluationFormPolyclinic,
    Other: () => require('./polyclinicVitals').Other,
    OtherDetail: () => require('./polyclinicVitals').OtherDetail,
    Other2: () => require('./polyclinicVitals').Other2,
    Other3: () => require('./polyclinicVitals').Other3,
    OtherDetail2: () => require('./polyclinicVitals').OtherDetail2,
    // AddOther is opened from Other2 and AddOther2 from Other3, so the numbers don't pair up.
    AddOther: () => require('./polyclinicVitals').AddOther,
    AddOther2: () => require('./polyclinicVitals').AddOther2,
  }),
};
