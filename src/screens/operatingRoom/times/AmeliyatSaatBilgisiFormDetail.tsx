import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LegendRow } from '@/components/clinical/treatment/DoseLegend';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { Explanation } from '@/components/widgets/layers/Explanation';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { SurgeryTimesPatientHeader } from '../headers';
import { StampSheet } from './StampSheet';
import { loadMoments, stampNames, stamps } from './stamps';
import type { RequestedSurgery, TimeStampsParams } from './surgeryRequests';

const REQUESTED = '#1294E2';
const ACCEPTED = '#009F00';
const ANY_OTHER = '#0096FF';

/** The surgeries of one admission with the times of their phases; those of a ticked one can be set. */
export function AmeliyatSaatBilgisiFormDetail() {
  const { islemNo, data = [], patientData } = useParams<TimeStampsParams>();
  const [tickedId, setTickedId] = useState<number>();
  const [openId, setOpenId] = useState<number>();
  const [stamping, setStamping] = useState(false);
  const [turn, setTurn] = useState(0);
  const ticked = data.find(({ id }) => id === tickedId);

  return (
    <Container useScrollView>
      {patientData && <SurgeryTimesPatientHeader data={patientData} />}
      <Explanation text="Uygulama Durumları" header="Uygulama Durumları" bottomSheetHeight={200}>
        <View style={styles.list}>
          <LegendRow color={REQUESTED} label="Ameliyat İstek" />
          <LegendRow color={ACCEPTED} label="Ameliyat Kabul" />
        </View>
      </Explanation>
      <Button
        type="primary"
        text="Ameliyat Saat İşlem"
        disabled={!ticked || stamping}
        onPress={() => setStamping(true)}
      />
      <View style={[styles.list, styles.requests]}>
        {data.map((request) => (
          <RequestCard
            key={request.id}
            request={request}
            ticked={request === ticked}
            onTick={() => setTickedId(request === ticked ? undefined : request.id)}
            opening={{
              open: request.id === openId,
              toggle: () => setOpenId(request.id === openId ? undefined : request.id),
            }}
            turn={turn}
          />
        ))}
      </View>
      {stamping && ticked && (
        <StampSheet
          request={ticked}
          islemNo={islemNo}
          onSent={() => setTurn(turn + 1)}
          onClose={() => setStamping(false)}
        />
      )}
    </Container>
  );
}

interface RequestCardProps {
  request: RequestedSurgery;
  ticked: boolean;
  onTick: () => void;
  opening: { open: boolean; toggle: () => void };
  /** Changes once times have been set. */
  turn: number;
}

function RequestCard({ request, ticked, onTick, opening, turn }: RequestCardProps) {
  const { makro1, makro2, makro3, makro4, surgeryInfo } = request;
  const operations = [makro1, makro2, makro3, makro4].map((operation) => operation?.koduAdi);
  const dates = {
    'İstek Tarihi :': request.istekTarihi,
    'Ameliyat Tarihi :': request.baslangicTarihi,
    'Onay Tarihi :': request.onayTarihi,
  };
  return (
    <TickCard
      name={operations[0] ?? 'Ameliyat'}
      ticked={ticked}
      onTick={onTick}
      opening={opening}
      color={Number(surgeryInfo?.ameliyat?.ameliyatDurumu) === 1 ? ACCEPTED : ANY_OTHER}
      more={<Times requestId={request.id} turn={turn} />}
    >
      {operations.map(
        (operation, index) =>
          operation &&
          operation !== '-' && (
            <View key={index}>
              <Label text={`Ameliyat ${index + 1}`} type="small" />
              <Label text={operation} type="mediumBold" />
            </View>
          ),
      )}
      <View style={styles.dates}>
        {Object.entries(dates).map(
          ([label, date]) => date && <Fact key={label} label={label} value={date} />,
        )}
      </View>
    </TickCard>
  );
}

function Times({ requestId, turn }: { requestId: number; turn: number }) {
  const { data, loading, reload } = useLoad(() => loadMoments(requestId), [requestId, turn]);
  if (loading) return <ActivityIndicator accessibilityLabel="Yükleniyor" />;
  if (!data) return <LoadFailure onRetry={reload} />;
  return stampNames.map((name) => (
    <Fact key={name} inColumns label={stamps[name]} value={data[name] || '-'} />
  ));
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  requests: { marginTop: 16 },
  dates: { gap: 2, marginTop: 8 },
});
