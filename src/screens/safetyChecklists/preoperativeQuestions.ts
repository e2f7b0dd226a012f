/*
 * Describes the two parts of the pre-operative nursing record as data: their questions, and the
 * fields for the remark, the nurse and the time. The form builds its pages from these entries in
 * the order in which they are written, and puts the remark after the last one. Both parts are
 * stored in one record, so their field names must not overlap: those of the evening begin with
 * bfr, those of the morning with on.
 */
import type { RouteName } from '@/core/navigation/routes';

/** One part of the pre-operative nursing record, with its own form and detail. */
export interface PreoperativePart {
  /** The questions by field, page by page. */
  pages: readonly Readonly<Record<string, string>>[];
  /**
   * The field of the free text. Its label comes from the form, so it has no entry in pages.
   */
  remark: string;
  /**
   * The field with the nurse who filled in this part. The form compares it with the signed-in user
   * before saving, so it has to belong to the same part as the questions.
   */
  nurse: 'bfrPersonel' | 'onPersonel';
  /**
   * The field with the part's date. The list of mornings reads bfrTarih to leave out records that
   * have an evening part.
   */
  time: 'bfrTarih' | 'onTarih';
  /** The route of its form. */
  form: RouteName;
}

/**
 * The keys are sent to the service as they stand, whereas the labels are for display. The pages
 * hold 8 and 10 questions; with the remark the second page has 11 entries.
 */
export const evening: PreoperativePart = {
  pages: [
    {
      bfrGunBilgi: 'Planlanmış ameliyat günü hastaya söylendi:',
      bfrEgitim: 'Ameliyat öncesi / sonrası hakkında eğitim verildi:',
      bfrTamKan: 'Tam kan sayımı tetkiki var:',
      bfrBiyokimya: 'Biyokimya tetkikleri var:',
      bfrIdrar: 'İdrar tetkikleri var:',
      bfrAkciger: 'Akciğer grafisi var:',
      bfrIlacIstem: 'Gerektiğinde ameliyat sırasında kullanılacak ilaçların listelenmesi:',
      bfrKanBankasi: 'Kan bankası ile kanların hazırlığı hakkında görüşüldü:',
    },
    {
      bfrKanCross: 'Kan cross kartı kontrolü:',
      bfrAnestezi: 'Anestezi konsültasyonu var:',
      bfrHekimOrder: 'Hekim orderına göre sedatif uygulaması:',
      bfrAcBirak: 'Hasta yeterli sürede aç bırakıldı:',
      bfrTras: 'Ameliyat bölgesi traş edildi:',
      bfrLavman: 'Hekim istemine göre boşaltıcı lavman uygulandı:',
      bfrMakyaj: 'Makyaj ve ojeleri temizlendi:',
      bfrDegerliEsya: 'Protez, takı ve değerli eşyaların "Hasta Eşyaları Teslim Formu" ile teslimi',
      bfrMensturasyon: 'Şu an mensturasyon mu:',
      bfrOnayForm: 'Hasta bilgilendirme ve aydınlatılmış onam formu kontrolü:',
    },
  ],
  remark: 'bfrDiger',
  nurse: 'bfrPersonel',
  time: 'bfrTarih',
  form: 'NewEveningBeforeSurgeryForm',
};

/**
 * Its 8 and 7 questions and the remark make up the 16 answers that a saved morning form sends. The
 * test of that form finds the question onMesane by its label, so a new wording has to be carried
 * over there.
 */
export const morning: PreoperativePart = {
  pages: [
    {
      onBilgiKontrol: 'Hastaya ait bilgilerin kontrol edilmesi:',
      onDegerliEsya: 'Protez, takı ve değerli eşyaların hasta üzerinde bulunmadığı kontrol edildi:',
      onTakmaDis: 'Takma dişlerin çıkarılması sağlandı:',
      onIsitmeCihaz:
        'İşitme cihazının çıkarılması veya ameliyathane hemşiresine hasta üzerinde olduğunun bildirilmesi:',
      onBolgeIsaret: 'Ameliyat bölgesinin doktor tarafından işaretlendiği kontrol edildi:',
      onAclikKontrol: 'Aç olup olmadığı kontrol edildi:',
      onMesane: 'Mesanenin boşaltılması sağlandı:',
      onAmeliyatOnluk: 'Hastanın çamaşırları çıkarılıp ameliyat önlüğü ve bonesi giydirildi:',
    },
    {
      onMayi: 'Hekim istemine göre IV Mayi takıldı:',
      onPremedikasyon: 'Hekimin istemine göre premedikasyon yapıldı:',
      onIlacKontrol: 'Ameliyatta kullanılacak malzeme ve ilaçlar kontrol edildi:',
      onGuvenliTeslim: 'Hasta güvenli olarak sandalye/sedyeye alındı ve güvenli teslimi sağlandı:',
      onVitalKontrol: 'Vital bulguları kontrol edildi:',
      onPsikolojik: 'Hasta hazırlığı aşamasında gerektiğinde psikolojik destek sağlandı:',
      onCerrahiKontrol: 'Güvenli Cerrahi Kontrol Listesi var mı:',
    },
  ],
  remark: 'onDiger',
  nurse: 'onPersonel',
  time: 'onTarih',
  form: 'NewSurgeryDayMorningForm',
};
