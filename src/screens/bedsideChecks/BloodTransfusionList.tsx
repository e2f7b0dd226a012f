/*
 * Lists the blood products issued to one admission and offers the actions for the one that is
 * ticked. The number typed or scanned narrows the rows, the tick picks one of them, and the foot
 * shows what its state allows: receiving it, taking the receipt back or opening the transfusion
 * form. Receiving goes through a sheet, which gets the same check as the taking back: the products
 * are loaded again and compared before an id is sent. After a change the list is reloaded, so the
 * rows come from the server and are not edited here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LegendRow } from '@/components/clinical/treatment/DoseLegend';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { sortBy } from '@/core/service/query';
import { loadedId, save } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { ask } from '@/core/state/dialogs';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { ProductCard, receiptStates } from './ProductCard';
import { ReceiptSheet } from './ReceiptSheet';
import { type IssuedProduct, type ProductParams, unitOf, unlessOvertaken } from './transfusion';

/**
 * Fetches a single page of at most 100 products, sorted by cikisTarihi descending, with the id
 * settling ties. It serves both the list and the check before a change, and an answer of null is
 * left to the caller, who falls back on the rows already there.
 */
const loadProducts = (hastaGelisId: number | undefined) =>
  dataOf(
    HttpClient.Post<IssuedProduct[] | null>('bloodcenter/transfusion/list/getPatientProductList', {
      json: { hastaGelisId, teslimDurum: null, transfuzyonDurum: null },
      page: 1,
      start: 0,
      limit: 100,
      sort: [...sortBy('cikisTarihi', 'DESC'), ...sortBy('id')],
    }),
  );

/** The blood products issued to one admission: found by the number on the bag, received, and given. */
export function BloodTransfusionList() {
  const { parentPatientData } = useParams<ProductParams>();
  // Used only if the route brought no patient. A brought patient without hastaGelis leaves the id
  // undefined and nothing is loaded, since falling back to the open patient could list products of
  // somebody other than the header names.
  const open = usePatientIds();
  // The products are those of the patient whom the header names.
  const admissionId = parentPatientData ? parentPatientData.hastaGelis?.id : open.admissionId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer without a list leaves the rows
  const { data, round, loading, failure, reload, retry } = usePatientLoad(
    async (): Promise<IssuedProduct[]> => (await loadProducts(admissionId)) ?? data ?? [],
    [admissionId],
    admissionId !== undefined,
  );
  const [filter, setFilter] = useState('');
  // Keeps the id and not the row, because a reload brings new objects and the tick has to outlast
  // it.
  const [tickedId, setTickedId] = useState<number>();
  /** As it was when its receipt was begun. */
  const [received, setReceived] = useState<IssuedProduct>();
  const receipt = useRef<SheetController>(null);

  useFresh(reload, 'changed');

  // Matches in both directions. Typing "234" finds 12345, and so does a scanned "=1234500", which
  // contains the whole number. An empty filter lets every product through, while a product without
  // a number drops out as soon as something is entered.
  const shown = (data ?? []).filter(({ kanMerkeziStok }) => {
    const number = kanMerkeziStok?.isbtUniteNo;
    // The code of a label holds more than the number.
    return !filter || (number && (number.includes(filter) || filter.includes(number)));
  });
  // Searched among the shown rows, so filtering the ticked product away also hides the foot, and
  // no action can hit a row that is out of sight. The id is kept, so clearing the filter brings
  // the tick back.
  const ticked = shown.find(({ id }) => id === tickedId);
  // Works on the unfiltered rows, so typing in the filter does not change what it is given for the
  // ticked product.
  const [seen] = useSeen(data?.filter(({ id }) => id === tickedId) ?? [], round);

  // Run just before a change is sent. It compares the product the user acted on with the same id
  // in a fresh load; if the product has left the list, the comparison gets undefined for it.
  const sureId = async (seen: IssuedProduct) => {
    // An answer without a list falls back on the rows of the last load, as the list itself does.
    const now = (await loadProducts(admissionId)) ?? data;
    return loadedId(
      unlessOvertaken(
        seen,
        now?.find(({ id }) => id === seen.id),
      ).id,
    );
  };

  // Only asks; nothing is sent before "Evet" is pressed. The text names the unit so the user can
  // compare it with the bag.
  const takeBack = (product: IssuedProduct) =>
    ask(
      '',
      `${unitOf(product)}\nKan Ürünü Teslim Alma Islemi Geri Alinacak.Isleme devam etmek istiyormusunuz ?`,
      [
        {
          text: 'Evet',
          // The check runs inside the function given to `save`, so a failure there is part of the
          // save and the post does not go out. A refusal reloads just as a success does, since it
          // may mean that the rows on screen are out of date.
          onPress: () =>
            void save(
              async () =>
                HttpClient.Post('bloodcenter/transfusion/update/receiveBloodBagBackByService', {
                  id: await sureId(product),
                }),
              { doneWhen: 'success', done: reload, refused: reload },
            ),
        },
        { text: 'Hayır' },
      ],
      false,
    );

  // The patient goes along with the product, so the form gets the same patient as this list.
  const openForm = (item: IssuedProduct) => navigate('NewBloodTransfusionForm', { item, parentPatientData });

  // Stores the product itself and not its id, so a reload or another tick does not change it under
  // the open sheet. It is cleared when the sheet closes.
  const receive = (product: IssuedProduct) => {
    setReceived(product);
    receipt.current?.present();
  };

  // The date of receipt decides the actions. Without it the product can only be received. With it
  // the form opens, and the receipt can be taken back as long as the transfusion has no
  // bitisTarihi.
  const isReceived = Boolean(ticked?.servisTeslimAlmaTarihi);
  return (
    <View style={styles.screen}>
      <Container useScrollView>
        <PatientInfo data={parentPatientData} />
        <ListHeader text="Kan Ürünü Doğrula" />
        <TextField
          placeholder="ISBT ÜNİTE NO"
          value={filter}
          onChangeText={setFilter}
          selectTextOnFocus
          rightIcon={Icons.Barcode}
          righIconPress={() =>
            navigate('BarcodeScanner', { onBarcodeRead: (code) => code && setFilter(code) })
          }
        />
        <ListHeader text={t('BloodProductList')} />
        <View style={styles.legend}>
          <LegendRow {...receiptStates.done} />
          <LegendRow {...receiptStates.open} />
        </View>
        {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
        {loading && !data && <Spinner color={defaultTheme.colors.NeonBlue} style={styles.wait} />}
        <View style={styles.products}>
          {shown.map((product) => (
            <ProductCard
              key={product.id}
              product={product}
              ticked={product === ticked}
              onTick={() => setTickedId(product === ticked ? undefined : product.id)}
            />
          ))}
        </View>
      </Container>
      {ticked && (
        <FormFoot
          rows={[
            [
              !isReceived && {
                type: 'primary',
                text: 'Ürün Teslim Al',
                onPress: () => receive(ticked),
              },
              isReceived &&
                !ticked.transfuzyon?.bitisTarihi && {
                  type: 'delete',
                  text: 'Teslim Al İptal',
                  textType: 'normalMedium',
                  // Prefers the row as `useSeen` gives it, for the comparison in `sureId`, and
                  // takes the current row where there is none.
                  onPress: () => takeBack(seen ?? ticked),
                },
              isReceived && {
                type: 'primary',
                text: 'Transfüzyon Formu',
                textType: 'normalMedium',
                onPress: () => openForm(ticked),
              },
            ],
          ]}
        />
      )}
      <ReceiptSheet
        sheetRef={receipt}
        product={received}
        onClose={() => setReceived(undefined)}
        sureId={sureId}
        reload={reload}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: defaultTheme.colors.White },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 6, marginBottom: 12 },
  wait: { paddingVertical: 32 },
  products: { gap: 10 },
});
