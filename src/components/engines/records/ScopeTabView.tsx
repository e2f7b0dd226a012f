import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { ScrollArea } from '@/components/widgets/layout/ScrollArea';
import type { TabRoute } from '@/components/widgets/layout/TabBar';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type ByPatient, useOpenByPatient } from './useOpenByPatient';

/** Which records a list asks for: its one criterion, of type "Long" with "=". */
export interface ScopeRequest {
  property: string;
  /** Missing until the open patient's record has loaded. */
  value: number | undefined;
}

export interface ScopeListProps {
  route: TabRoute;
  requestInfo: ScopeRequest;
  patientData?: PatientPanel;
}

export interface ScopeButton {
  text: string;
  /** A route, opened without parameters. */
  opens?: RouteName | ByPatient;
  /** In place of `opens`; gets the scope on view. */
  onPress?: (scope: ScopeListProps) => void;
  disabled?: boolean;
  /** An add button has the add icon, a view button a lighter blue. */
  kind?: 'add' | 'report' | 'view';
}

interface ScopeTabViewProps {
  /** Draws one scope's list. It needs no scroll view of its own. */
  renderList: (scope: ScopeListProps) => ReactNode;
  buttons?: readonly ScopeButton[];
  /** Without a unit stay there are only the admission and the whole patient. */
  withoutUnit?: boolean;
  /** Where the clinic record names no referral, the unit stay is the one that was opened. */
  orOpenedUnit?: boolean;
  /** The tab that shows first, unless the screen is opened on another. */
  firstTab?: number;
}

const scopes = [
  { key: 'BuBirim', title: 'Bu Birim' },
  { key: 'BuGelis', title: 'Bu Geliş' },
  { key: 'TümGelisler', title: 'Tüm Gelişler' },
];

/** A kind of record in three scopes: this unit stay, this admission, all admissions of the patient. */
export function ScopeTabView({
  renderList,
  buttons = [],
  withoutUnit = false,
  orOpenedUnit,
  firstTab = 0,
}: ScopeTabViewProps) {
  const {
    parentPatientData,
    patientData = parentPatientData,
    activeTab = firstTab,
  } = useParams<{ patientData: PatientPanel; parentPatientData: PatientPanel; activeTab: number }>();
  const tabs = withoutUnit ? scopes.slice(1) : scopes;
  const [active, setActive] = useState(activeTab);
  const { referralId, openReferralId, admissionId, patientId } = usePatientIds();
  const isUnitKnown = usePatientState(
    ({ running, failed }) => ![...running, ...failed].includes('clinicRecord'),
  );
  const openByPatient = useOpenByPatient();

  const requests: Record<string, ScopeRequest> = {
    BuBirim: {
      property: 'birimSevk.id',
      value: referralId ?? (orOpenedUnit && isUnitKnown ? openReferralId : undefined),
    },
    BuGelis: { property: 'birimSevk.hastaGelis.id', value: admissionId },
    TümGelisler: { property: 'birimSevk.hastaGelis.hasta.id', value: patientId },
  };
  const scopeOf = (route: TabRoute): ScopeListProps => ({
    route,
    requestInfo: requests[route.key] as ScopeRequest,
    patientData,
  });

  const press = ({ opens, onPress }: ScopeButton) => {
    if (onPress) onPress(scopeOf(tabs[active] as TabRoute));
    else if (typeof opens === 'function') void openByPatient(opens);
    else if (opens) navigate(opens);
  };

  return (
    <Container
      useScrollView
      scrollViewProps={{ bounces: false }}
      contentContainerStyle={buttons.length > 0 ? styles.withFoot : styles.toTheEdge}
    >
      <PatientInfo data={patientData} />
      <View style={styles.tabs}>
        <TabsView
          tabRoutes={tabs}
          tabIndex={activeTab}
          onChangeTab={setActive}
          renderScene={({ route }) => (
            <ScrollArea contentContainerStyle={styles.scene}>{renderList(scopeOf(route))}</ScrollArea>
          )}
        />
      </View>
      {buttons.map((button) => (
        <Button
          key={button.text}
          type="primary"
          text={t(button.text)}
          leftIcon={(button.kind ?? 'add') === 'add' ? Icons.Add : undefined}
          disabled={button.disabled}
          onPress={() => press(button)}
          style={[styles.button, button.kind === 'view' && styles.view]}
        />
      ))}
    </Container>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  toTheEdge: { paddingBottom: 0 },
  withFoot: { paddingBottom: 12 },
  /** Takes what header and buttons leave, and never less than titles and three rows: then the whole screen scrolls. */
  tabs: { height: 236, flexGrow: 1 },
  scene: { flexGrow: 1, paddingBottom: 24 },
  button: { marginTop: 8, paddingHorizontal: 16 },
  view: { borderColor: colors.RoyalBlue, backgroundColor: colors.RoyalBlue },
});
