/*
 * Lets the user choose where to work and shows the counts for that choice. SelectUnit writes the
 * picks into `chosen`; an effect sees the new object and asks for the counts, and the cards then
 * lead to the patient list with the same units and counts. Without a unit and without own patients
 * an invitation to choose stands in place of the cards. The choice lives in this component's state
 * alone.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { BlockTitle } from './BlockTitle';
import { countPatients, noCounts, unknownCounts } from './counts';
import { PatientCardList } from './PatientCardList';
import type { ListMode } from './patientList';
import { type UnitItem, unitIds } from './units';

const { colors } = defaultTheme;

/** The units that the user works in today, with the day's counts. The choice lasts until sign-out. */
export function UnitBlock() {
  const user = useAppSelector((state) => state.appState.user);
  // At most one of the lists is filled, because SelectUnit empties the other with each pick.
  const [chosen, setChosen] = useState({ clinic: [] as UnitItem[], bed: [] as UnitItem[] });
  // The answer carries the `chosen` object it was asked for, so the render can tell by identity
  // whether the counts belong to the current choice. When a reload fails for an unchanged choice,
  // the earlier counts stay beside the retry.
  const {
    data,
    failure,
    reload,
    // biome-ignore lint/correctness/useExhaustiveDependencies: the effect below follows the choice
  } = useLoad(
    async () => ({
      chosen,
      counts: await countPatients({
        birimListesi: unitIds(chosen.clinic).map(String),
        yatakBirimListesi: unitIds(chosen.bed).map(String),
        personelId: user.personelID ?? '',
        sevkTarihiBaslangic: null,
        sevkTarihiBitis: null,
      }),
    }),
    [],
    { overlay: true },
  );
  useFresh(reload, 'none');
  // Each choice counts anew, an equal one too; the counts before stay until the new ones are there.
  const counted = useRef(chosen);
  useEffect(() => {
    // On the first run both are the same object and nothing is asked, as `useLoad` makes the first
    // request itself. A new identity of `reload` alone asks for nothing either.
    if (counted.current !== chosen) void reload();
    counted.current = chosen;
  }, [chosen, reload]);

  // Neither zeros nor the counts of the units before may pass for those that didn't come.
  const counts = failure && data?.chosen !== chosen ? unknownCounts : (data?.counts ?? noCounts);
  const retry = failure ? <LoadFailure onRetry={reload} /> : null;
  // Also 1 when nothing is chosen; `units` is then the empty list of beds.
  const isBed = chosen.clinic.length > 0 ? 0 : 1;
  const units = isBed ? chosen.bed : chosen.clinic;

  const openList = (selectedCardParam: ListMode) =>
    navigate('PatientListScreen', { selectedCardParam, valueArray: counts, unit: units, user, isBed });
  const selectUnit = () =>
    navigate('SelectUnit', {
      // Both setters are called in one go, so each must build on `now`: spreading the `chosen` of
      // this render would let the second undo the first.
      setSelectedUnitClinic: (clinic: UnitItem[]) => setChosen((now) => ({ ...now, clinic })),
      setSelectedBedClinic: (bed: UnitItem[]) => setChosen((now) => ({ ...now, bed })),
    });

  const hasUnit = units.length > 0;
  const [, ownPatients] = counts;
  // Own patients are counted without a unit too, and one is enough to show the cards. A zero and a
  // missing count are treated alike here.
  if (!hasUnit && !ownPatients) {
    return (
      <>
        <View style={styles.empty}>
          <Icons.LocationPlus width={40} height={40} fill={colors.NeonBlue} />
          <Label text={t('WhichUnit')} type="descriptionMediumBold" style={styles.centred} />
          <Label text={t('WhichUnitDescription')} type="small" style={styles.centred} />
          <Button type="primary" text={t('SelectUnit')} onPress={selectUnit} style={styles.select} />
        </View>
        {retry}
      </>
    );
  }
  return (
    <View>
      <BlockTitle text={t('Clinic')} onSeeAll={hasUnit ? () => openList('Inpatient') : undefined} />
      {hasUnit && <Label text={units.map(({ adi }) => adi).join(', ')} type="smallMedium" />}
      <PatientCardList valueArray={counts} onPress={openList} />
      <Label
        text={t('ChangeUnit')}
        type="mediumBold"
        style={styles.link}
        containerStyle={styles.change}
        leftIcon={Icons.LocationChange}
        iconProps={{ fill: colors.NeonBlue }}
        onPress={selectUnit}
      />
      {retry}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    gap: 12,
    marginTop: 24,
    padding: 24,
    borderRadius: 20,
    backgroundColor: colors.AliceBlue,
  },
  centred: { textAlign: 'center' },
  select: { alignSelf: 'stretch' },
  change: { alignSelf: 'flex-end', minHeight: 44 },
  link: { color: colors.NeonBlue },
});
