import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '@/components/widgets/layout/Container';
import { useScreenTitle } from '@/core/navigation/screen';
import { DrugDetailSheet, type DrugDetailSheetProps } from './DrugDetailSheet';
import { IlacRaporuListesi } from './IlacRaporuListesi';

interface DrugPagesProps extends DrugDetailSheetProps {
  /** Makes way for that of the reports; a polyclinic's header stays as it is. */
  title: string | undefined;
  children: ReactNode;
}

/** A page to order drugs from, and the page of reports behind it; the order details lie over both. */
export function DrugPages({ drugEntry, title, children, ...sheet }: DrugPagesProps) {
  const { picksReport, demands, onSubmitEreport, dialog } = drugEntry;
  useScreenTitle(title && (picksReport ? 'İlaç Raporu Listesi' : title));
  return (
    <>
      <View style={picksReport ? styles.hidden : styles.page}>
        <Container useKeyboardAware>{children}</Container>
      </View>
      {picksReport && (
        <IlacRaporuListesi
          reports={demands.eReportList}
          onSubmit={(report) => void onSubmitEreport(report)}
        />
      )}
      <DrugDetailSheet {...sheet} drugEntry={drugEntry} />
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } });
