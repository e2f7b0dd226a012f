/*
 * Turns the planned doses of a bag into accordion sections that show how far the return of each
 * has come. The component looks up the names of the coded state and reason, then `sectionOf` picks
 * the colours and lays out the texts. The tick is held by the caller: a press is reported through
 * `setSelectedList` and shows once it comes back in `selectedList`.
 */
import { DoseAccordion, type DoseSection } from '@/components/clinical/treatment/DoseAccordion';
import { doseGrounds } from '@/components/clinical/treatment/DoseLegend';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { datePart, timePart, today } from '@/core/records/dates';
import { writtenDose } from '@/core/records/numbers';
import { codeName, type EnumItem } from '@/core/records/person';
import { isApplied } from '@/core/records/plannedDose';
import { isVerified, type ReturnLine } from './returnLines';

// A return is told in words; of a dose's state it has the colours alone.
const closed = { color: doseGrounds.applied.color };
const verified = { color: doseGrounds.ownVerified.color };
const open = { color: doseGrounds.open.color };

/**
 * A missing or zero `orderIade` is never closed. 1 closes the line by itself; another state, say
 * 3, does so only together with `uygulamaDurumu` 2.
 */
const isClosed = ({ orderIade, uygulamaDurumu }: ReturnLine) =>
  Boolean(orderIade) && (orderIade === 1 || uygulamaDurumu === 2);

function sectionOf(line: ReturnLine, stateName: string, reasonName: string): DoseSection {
  const { stok, eorderPlan } = line;
  // A line may come without its plan or order; the empty object lets the fields below read as
  // undefined instead of throwing.
  const { doz, birimSevk } = eorderPlan?.eorder ?? {};
  // Shown only when it isn't today, so a dose of today has its hour alone.
  const day = datePart(line.planlananUygulamaSaati);
  // The order decides: a scanned line that is closed as well takes the closed colour. The dot
  // below compares by identity, so these must stay the shared constants.
  const ground = isClosed(line) ? closed : isVerified(line) ? verified : open;
  return {
    id: line.id,
    title: stok?.adi,
    ground,
    dot: ground === open ? verified : ground,
    facts: [
      ['Barkod:', stok?.barkodNo],
      ['İade:', stateName],
      ['Doz:', writtenDose(doz)],
      ['Miktar:', line.miktar],
      ['Saat:', [day !== today() && day, timePart(line.planlananUygulamaSaati)].filter(Boolean).join(' ')],
      ...(isApplied(line) ? ([['Uygulandı', '']] as const) : []),
    ],
    rows: [
      ['DEPO:', eorderPlan?.depo?.adi],
      ['BİRİM:', birimSevk?.birim?.adi],
      ['YATAK BİRİM:', birimSevk?.klinik?.yatak?.oda?.birim?.adi],
      ['İŞLEM NO:', birimSevk?.hastaGelis?.kodu],
      ['Doğrulayan Kullanıcı:', line.eOrderIadeDogrulayanKullanici],
      ['Doğrulama Tarih:', line.orderIadeDogrulamaEtar],
      ['Planlanan Uygulama Saati:', line.planlananUygulamaSaati],
      ['İade Tarihi:', line.orderIadeTarih],
      ['Açıklama:', line.orderIadeAciklama],
      ['İade Nedeni:', reasonName],
      ['İade Red Nedeni:', line.orderIadeRedNedeni?.adi],
      ['Order İade Onay Kullanıcı:', line.eOrderIadeOnayKullanici],
      ['Order İade Onay Tarihi:', line.orderIadeOnayTarih],
    ],
  };
}

interface EOrderListProps {
  data: readonly ReturnLine[];
  stokOrderIadeNeden: readonly EnumItem[];
  /** The ticked line; never more than one. */
  selectedList: readonly ReturnLine[];
  setSelectedList: (lines: ReturnLine[]) => void;
}

/** The doses of a bag with the state of their return, in colour and in words. */
export function EOrderList({ data, stokOrderIadeNeden, selectedList, setSelectedList }: EOrderListProps) {
  const { StokOrderIadeDurum: states } = useCodeLists(['StokOrderIadeDurum'], {
    keep: 'never',
    overlay: true,
  });
  const sections = data.map((line) =>
    sectionOf(line, codeName(states, line.orderIade), codeName(stokOrderIadeNeden, line.orderIadeNeden)),
  );
  return (
    <>
      <MissingNames lists={[states]} />
      <DoseAccordion
        sections={sections}
        ticked={selectedList.map(({ id }) => id)}
        onTick={(id) =>
          setSelectedList(data.filter((line) => line.id === id && !selectedList.includes(line)))
        }
      />
    </>
  );
}
