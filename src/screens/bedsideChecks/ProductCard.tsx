/*
 * Draws one issued product as a card that can be ticked, with its identity and blood groups as
 * content and the dates and request state handed to TickCard as more. It keeps no state: ticked
 * comes from the parent and a press goes back through onTick. Two dots tell whether the ward has
 * received the product and whether its transfusion has ended, each judged only by whether the date
 * is there.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { type IssuedProduct, UNIT_NUMBER } from './transfusion';

/**
 * State takes only the colour from here. Its words come with each use, as the same two colours
 * also serve for the transfusion.
 */
export const receiptStates = {
  done: { color: '#7fd53e', label: 'Teslim Alınmış' },
  open: { color: '#e22122', label: 'Teslim Alınmamış' },
};

/** A dot; the words are for the screen reader. */
const State = ({ label, done, words }: { label: string; done: boolean; words: [string, string] }) => (
  <View style={styles.state}>
    <Fact label={label} />
    <View
      accessible
      role="img"
      aria-label={words[done ? 0 : 1]}
      style={[styles.dot, { backgroundColor: receiptStates[done ? 'done' : 'open'].color }]}
    />
  </View>
);

interface ProductCardProps {
  product: IssuedProduct;
  ticked: boolean;
  onTick: () => void;
}

/** One issued blood product: what it is, whom it is for, how far it is. */
export function ProductCard({ product, ticked, onTick }: ProductCardProps) {
  // The patient is reached through the request, not the bag; a gap anywhere on that path leaves
  // the blood group empty instead of failing.
  const { kanMerkeziStok: bag, kanMerkeziTalepDetay: request, transfuzyon } = product;
  const name = bag?.kanMerkeziUrun?.adi;
  const patient = request?.kanMerkeziTalep?.hastaBirimSevk?.hastaGelis?.hasta?.kimlik;
  // The labels serve as React keys, so they must differ, and they are handed on in this order.
  const details = {
    'Çıkış T.:': product.cikisTarihi,
    'Talep Durum:': request?.talepDurum?.adi,
    'Torba S.K.T.:': bag?.sonKullanmaTarihi,
    'Servis Teslim A. T.:': product.servisTeslimAlmaTarihi,
    'Transfüzyon Tarihi:': transfuzyon?.bitisTarihi,
  };
  return (
    <TickCard
      name={[name, bag?.isbtUniteNo].filter(Boolean).join(', ')}
      ticked={ticked}
      onTick={onTick}
      more={Object.entries(details).map(([label, value]) => (
        <Fact key={label} label={label} value={value} inColumns />
      ))}
    >
      <Fact label="Ürün Adı: " value={name} />
      <Fact label={`${UNIT_NUMBER} `} value={bag?.isbtUniteNo} />
      <Fact label="Bileşen No: " value={bag?.isbtBilesenNo} />
      <State
        label="Teslim Alma: "
        done={Boolean(product.servisTeslimAlmaTarihi)}
        words={['Alındı', 'Alınmadı']}
      />
      <State label="Transfüzyon: " done={Boolean(transfuzyon?.bitisTarihi)} words={['Bitti', 'Bitmedi']} />
      <Fact label="Ürün Kan Grup: " value={bag?.kanGrubu?.adi} />
      <Fact label="Hasta Kan Grup: " value={patient?.kanGrubu?.adi} />
    </TickCard>
  );
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
