import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import {
  type BottomSheetProps,
  CustomBottomSheetNew,
  type SheetController,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { save } from '@/core/service/save';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { useIsLow } from '@/core/theme';
import { AnnouncementContent } from './AnnouncementContent';
import { type AnnouncementItem, confirmAnnouncement } from './announcements';

interface AnnouncementSheetProps {
  /** The list through which "next" leads. */
  items: AnnouncementItem[];
  /** The sheet is open while there is one. */
  opened: AnnouncementItem | undefined;
  onOpen: (item: AnnouncementItem | undefined) => void;
  height: BottomSheetProps['bottomSheetHeight'];
  /** The user has read and understood one. */
  onConfirmed: () => void;
  /** On the last announcement the sheet closes whatever became of the confirmation. */
  endsWithLast?: boolean;
}

/** One announcement in full, with its confirmation. */
export function AnnouncementSheet({
  items,
  opened,
  onOpen,
  height,
  onConfirmed,
  endsWithLast = false,
}: AnnouncementSheetProps) {
  const sheet = useRef<SheetController>(null);
  const isLow = useIsLow();
  const share = isLow && styles.share;
  const close = () => sheet.current?.close();
  useEffect(() => {
    if (opened) sheet.current?.present();
  }, [opened]);

  const position = items.findIndex(({ id }) => id === opened?.id);
  const next = position < 0 ? undefined : items[position + 1];
  const goOn = () => {
    // On the last one the confirmation moves down to this place.
    if (!items[position + 2]) holdSecondPress();
    onOpen(next);
  };

  const confirm = () =>
    opened &&
    save(() => confirmAnnouncement(opened.id), {
      message: false,
      done: () => {
        onConfirmed();
        close();
      },
      refused: () => endsWithLast && !next && close(),
    });

  return (
    <CustomBottomSheetNew
      sheetRef={sheet}
      header={t('AnnouncementDetail')}
      bottomSheetHeight={height}
      onClose={() => onOpen(undefined)}
      renderContent={() => <AnnouncementContent key={opened?.id} id={opened?.id ?? 0} close={close} />}
      renderFooter={() => (
        <View style={[styles.buttons, isLow && styles.row]}>
          <Button type="primary" text={t('ReadAccept')} onPress={confirm} style={share} />
          {next && <Button type="secondary" text={t('NextAnnouncement')} onPress={goOn} style={share} />}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, paddingBottom: 8 },
  row: { flexDirection: 'row' },
  share: { flex: 1 },
});
