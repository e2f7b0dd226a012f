/*
 * Screen for added drugs and consumables, with an interaction check on demand, a sheet for
 * overdose reasons and a joint save. An entry with an increased dose gets a row that opens the
 * sheet; applying a reason writes it into the entry through list.change, and drugLine reads it
 * from there. Saving waits until each such entry has a reason, then goes through whenSure to
 * list.save. The check runs apart from the save and doesn't hold it back.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { choicesOf } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { codeName, type EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { covered } from '@/core/state/busy';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { sendCheck } from '@/core/treatment/guide';
import { AddedButtons } from './AddedButtons';
import { AddedRows } from './AddedRows';
import { type AddedDrug, checkLine, drugLine, type StockInputCheckLine } from './saveLines';
import { useAddedList } from './useAddedList';

/**
 * The reason row and the save share this test, so no entry is held back for a reason that it
 * offers no row for.
 */
const needsReason = ({ detayForm }: AddedDrug) => detayForm.dozArtirimi === 1;

/** The drugs and consumables of this entry: checked together, and saved together. */
export function EklenenIlacSarfListesi() {
  // The name chosen here stands on the cards and in the warnings about entries that can't or
  // shouldn't be saved.
  const list = useAddedList<AddedDrug>(({ stokAdi }) => stokAdi);
  const reasons = choicesOf(
    useLoad(() => {
      HttpClient.removeAnswerVademecumEtkilesimWarningClient();
      return dataOf(HttpClient.Post<EnumItem[] | null>('system/list/eOrderOverdoseReasons'));
    }, []),
  );

  const sheet = useRef<SheetController>(null);
  // The entry that the sheet was opened for; marked is the reason ticked in the sheet. The entry
  // itself changes only on Apply, so closing the sheet in another way leaves it as it was.
  const [target, setTarget] = useState<number>();
  const [marked, setMarked] = useState<number>();
  // The mark is cleared before the sheet opens, so a reason picked for one drug doesn't carry over
  // to the next. An entry that already has a reason also starts with none ticked.
  const askReason = (id: number) => {
    setTarget(id);
    setMarked(undefined);
    sheet.current?.present();
  };
  // Applying with nothing ticked writes undefined: an earlier reason is taken away, and save asks
  // for one again.
  const applyReason = () => {
    sheet.current?.close();
    if (target !== undefined) list.change(target, { dozAsimiNedeni: marked });
  };

  const check = async () => {
    const { referralId } = await list.findPlace();
    // The shared line is spread first, so that the amount of 1 replaces the empty one from
    // checkLine.
    const lines: StockInputCheckLine[] = list.items.map(({ stokId, depoId, detayForm }) => ({
      ...checkLine(detayForm, referralId),
      miktar: 1,
      stok: { id: stokId },
      depo: { id: depoId },
    }));
    // Whatever the service finds, it tells the user by itself. A yes saves nothing: that is a press of its own.
    await sendCheck('stock/update/checkStockMultipleInput/1', lines);
  };
  const save = () => {
    // Compared with undefined, so a reason whose id is 0 counts as given. Of three increased drugs
    // with one explained, two remain here: the alert comes twice and nothing is sent.
    const unexplained = list.items.filter((drug) => needsReason(drug) && drug.dozAsimiNedeni === undefined);
    for (const _ of unexplained) nativeAlert('Hata', 'Lütfen doz aşımı neden seçiniz');
    // All orders of one entry belong to the unit that the entry began for.
    const unitId = list.first?.birimId;
    // The unit comes from the entry that was first when the screen opened, even if that entry has
    // been removed since. If it is undefined, the default parameter of drugLine takes the unit of
    // the place instead.
    if (unexplained.length === 0)
      list.whenSure(() => list.save((drug, place) => drugLine(drug, place, unitId)));
  };

  return (
    <Container useScrollView>
      <AddedRows list={list} kind="İlaç" routeCaption="İlaç Kul. Şek.: ">
        {(drug) =>
          needsReason(drug) && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={`Doz Aşım Nedeni, ${drug.stokAdi ?? ''}`}
              onPress={() => askReason(drug.id)}
              style={styles.reason}
            >
              <Label
                text={
                  drug.dozAsimiNedeni === undefined
                    ? 'Doz Aşım Nedeni Ekle'
                    : `Doz Aşım Nedeni: ${codeName(reasons, drug.dozAsimiNedeni)}`
                }
                type="smallMedium"
                containerStyle={styles.reasonText}
              />
              <Icons.Add width={20} height={20} fill={defaultTheme.colors.NeonBlue} />
            </Pressable>
          )
        }
      </AddedRows>
      <AddedButtons list={list} removeText="L. Çıkar" removeType="delete" onSave={save}>
        <Button type="secondary" text="Vademecum" onPress={() => covered(check).catch(tellFailure)} />
      </AddedButtons>
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Doz Aşım Nedeni"
        renderContent={() => (
          <View>
            {reasons?.map(({ id, adi }) => (
              <ChoiceRow key={id} text={t(adi)} chosen={id === marked} onPress={() => setMarked(id)} />
            ))}
            <NoChoices choices={reasons} />
          </View>
        )}
        renderFooter={() => <Button type="primary" text={t('Apply')} onPress={applyReason} />}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: defaultTheme.colors.Solitude30,
  },
  reasonText: { flex: 1 },
});
