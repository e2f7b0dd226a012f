/*
 * Shows the surgeries passed in the route params as cards and lets the user tick one to set its
 * times. useMoments holds the times by request id: the cards show what it has read, and StampSheet
 * reports back to it through put and add. The sheet opens only over a ticked surgery, and the
 * cards are taken away while it is open, so the choice can't change under it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Legends } from '@/components/clinical/treatment/DoseLegend';
import { Button } from '@/components/widgets/basics/Button';
import { Fact, FactInk } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useOneOpen } from '@/components/widgets/lists/useOneOpen';
import { useFresh, useParams } from '@/core/navigation/screen';
import { defaultTheme } from '@/core/theme';
import { SurgeryTimesPatientHeader } from '../headers';
import { StampSheet } from './StampSheet';
import { type Moments, stampNames, stamps } from './stamps';
import { isNamed, operationOf, type RequestedSurgery, type TimeStampsParams } from './surgeryRequests';
import { useMoments } from './useMoments';

const REQUESTED = '#1294E2';
const ACCEPTED = '#009F00';
const ANY_OTHER = '#0096FF';

const legends = {
  'Uygulama Durumları': [
    { color: REQUESTED, label: 'Ameliyat İstek' },
    { color: ACCEPTED, label: 'Ameliyat Kabul' },
  ],
};

/** The surgeries of one admission with the times of their phases; those of a ticked one can be set. */
export function AmeliyatSaatBilgisiFormDetail() {
  // The empty default keeps the map and find below working when no data was passed.
  const { islemNo, data = [], patientData } = useParams<TimeStampsParams>();
  const [tickedId, setTickedId] = useState<number>();
  const { opening, close } = useOneOpen();
  const [stamping, setStamping] = useState(false);
  // A new array on each render, which is harmless because useMoments compares the ids as a string:
  // [4, 7] counts as "4,7" and is read again only when that text changes.
  const ids = data.map(({ id }) => id);
  const { moments, failed, knownOf, ready, read, put, add } = useMoments(ids);
  // Each id takes a new turn when its reading starts, so an older answer that arrives later is
  // dropped instead of overwriting a newer one.
  useFresh(() => void read(ids), 'none');
  const ticked = data.find(({ id }) => id === tickedId);

  // The spinner gives way once a first pass over the ids has ended, even if some readings failed.
  // ready never goes back to false, so later readings leave the cards in place.
  return (
    <Container useScrollView>
      {patientData && <SurgeryTimesPatientHeader data={patientData} />}
      <Legends legends={legends} />
      <Button
        type="primary"
        text="Ameliyat Saat İşlem"
        disabled={!ticked || stamping}
        onPress={() => setStamping(true)}
      />
      <View style={[styles.list, styles.requests]}>
        {!ready && <Spinner size="large" />}
        {ready &&
          !stamping &&
          data.map((request) => (
            <RequestCard
              key={request.id}
              request={request}
              ticked={request === ticked}
              onTick={() => setTickedId(request === ticked ? undefined : request.id)}
              opening={opening(request.id)}
              moments={moments[request.id]}
              failed={failed.includes(request.id)}
              onRetry={() => read([request.id])}
            />
          ))}
      </View>
      {stamping && ticked && (
        <StampSheet
          request={ticked}
          islemNo={islemNo}
          known={knownOf(ticked.id)}
          failed={failed.includes(ticked.id)}
          onRead={(held) => put(ticked.id, held)}
          onSent={(sent) => {
            // Goes before the new reading, so that accepted times show at once and readings
            // already under way count as too late. After a send in which everything was refused,
            // sent is empty and no time changes.
            add(ticked.id, sent);
            // moments is still the snapshot of an earlier render here, without what add has just
            // merged. If the cleaning end was sent just now, only sent has it, hence both are
            // checked.
            const isLast = sent.temizlikBitisSaati || moments[ticked.id]?.temizlikBitisSaati;
            if (!isLast) close();
            // Once the cleaning has ended only this surgery is read again, otherwise the whole
            // list, one request after the other.
            void read(isLast ? [ticked.id] : ids);
          }}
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
  /** Missing while they could never be read. */
  moments: Moments | undefined;
  /** They couldn't be read anew. */
  failed: boolean;
  onRetry: () => void;
}

/**
 * The rest, times, carries moments, failed and onRetry unchanged to Times.
 */
function RequestCard({ request, ticked, onTick, opening, ...times }: RequestCardProps) {
  const { makro1, makro2, makro3, makro4, surgeryInfo } = request;
  // Unnamed operations stay in the array, so each heading keeps its position: with makro2 "-" and
  // makro3 named, the card shows "Ameliyat 1" and "Ameliyat 3".
  const operations = [makro1, makro2, makro3, makro4].map((operation) => operation?.koduAdi);
  const dates = {
    'İstek Tarihi :': request.istekTarihi,
    'Ameliyat Tarihi :': request.baslangicTarihi,
    'Onay Tarihi :': request.onayTarihi,
  };
  // Number lets a status of 1 or "1" give the accepted colour; a null or missing status becomes 0
  // or NaN and gets ANY_OTHER.
  return (
    <TickCard
      name={operationOf(request) ?? 'Ameliyat'}
      ticked={ticked}
      onTick={onTick}
      opening={opening}
      ground={Number(surgeryInfo?.ameliyat?.ameliyatDurumu) === 1 ? ACCEPTED : ANY_OTHER}
      more={<Times {...times} />}
    >
      {operations.map(
        (operation, index) =>
          isNamed(operation) && (
            <View key={index}>
              <Label text={`Ameliyat ${index + 1}`} type="small" style={styles.white} />
              <Label text={operation} type="mediumBold" style={styles.white} />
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

/** On a white plate, below the coloured header. */
const Times = ({ moments, failed, onRetry }: Pick<RequestCardProps, 'moments' | 'failed' | 'onRetry'>) => (
  <FactInk value={undefined}>
    <View style={styles.times}>
      {(failed || !moments) && <LoadFailure onRetry={onRetry} above={moments} />}
      {moments &&
        stampNames.map((name) => <Fact key={name} label={stamps[name]} value={moments[name] || '-'} />)}
    </View>
  </FactInk>
);

const { White } = defaultTheme.colors;

const styles = StyleSheet.create({
  list: { gap: 12 },
  requests: { marginTop: 16 },
  white: { color: White },
  dates: { gap: 2, marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: White },
  times: { gap: 4, marginLeft: -36, marginVertical: 4, padding: 10, borderRadius: 8, backgroundColor: White },
});
