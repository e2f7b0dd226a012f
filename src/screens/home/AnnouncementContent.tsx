/*
 * Loads one announcement by its id and shows either its text or its attachments. The switch
 * between the two appears only when there are attachments. An attachment opens in the PDF viewer,
 * after the surrounding sheet has been told to close. A failed load offers a retry in place of the
 * text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Segments } from '@/components/widgets/inputs/Segments';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { WebPage } from '@/core/device/webPage';
import { navigate } from '@/core/navigation/navigate';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { cleanBody, getAnnouncement } from './announcements';

const { colors } = defaultTheme;

interface AnnouncementContentProps {
  /** 0 means none. */
  id: number;
  /** Closes the sheet that this stands in. */
  close: () => void;
}

/** An announcement's text and its attachments. */
export function AnnouncementContent({ id, close }: AnnouncementContentProps) {
  // With id 0 no request goes out, which is the case while the sheet has nothing opened. A new id
  // loads again.
  const { data, failure, reload } = useLoad(() => getAnnouncement(id), [id], {
    ready: id !== 0,
    overlay: true,
  });
  // Starts with the text. AnnouncementSheet gives this component the id as its key, so the next
  // announcement doesn't open on the attachments of the last one.
  const [part, setPart] = useState<'text' | 'files'>('text');
  // While loading, or when the service sends no list, this is empty. The text is then shown
  // whatever part says, so the user can't get stuck on an empty attachment page.
  const files = data?.interaktifDuyuruEkList ?? [];

  return (
    <View style={styles.content}>
      <View style={styles.picture}>
        <Icons.AnnouncementBackground width={72} height={72} />
      </View>
      {files.length > 0 && (
        <Segments
          segments={{ text: t('AnnouncementContent'), files: t('AnnouncementAttachments') }}
          selected={part}
          onSelect={setPart}
        />
      )}
      {files.length > 0 && part === 'files' ? (
        files.map(({ id: file, ek, ekAdi }) => (
          <Pressable
            key={file}
            style={styles.file}
            accessibilityRole="link"
            onPress={() => {
              // Closed before navigating, so that the sheet doesn't stay open over the viewer.
              close();
              navigate('PdfViewer', { pdfSource: ek, pdfTitle: ekAdi });
            }}
          >
            <Icons.PdfIcon width={24} height={24} />
            <Label text={ekAdi} type="medium" style={styles.fileName} containerStyle={styles.fill} />
          </Pressable>
        ))
      ) : failure && !data ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <>
          <Label text={data?.interaktifDuyuru?.konu} type="subHeader" />
          <WebPage html={cleanBody(data?.interaktifDuyuru?.duyuru)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  picture: { alignItems: 'center', paddingVertical: 8, borderRadius: 14, backgroundColor: colors.LightBlue },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    borderBottomWidth: 1,
    borderBottomColor: colors.Solitude50,
  },
  fileName: { color: colors.NeonBlue, textDecorationLine: 'underline' },
  fill: { flex: 1 },
});
