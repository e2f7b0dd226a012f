import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { DialogFrame } from '@/components/widgets/layers/DialogFrame';
import { ScrollArea } from '@/components/widgets/layout/ScrollArea';
import { openLink } from '@/core/device/links';
import type { AlertButton, AlertDialogRecord } from '@/core/state/appState';
import { closeDialog } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';

/** The one dialog of the application: shows the record of the store, and closes only by its buttons. */
export function AlertDialog() {
  const record = useAppSelector((state) => state.appState.alertDialog);
  return record && <Dialog record={record} />;
}

const LINE = 24;
const GAP = 4;

/** Half of the window, so that the buttons stay in sight. It ends within a line, which tells that there are more. */
const halfOf = (window: number) => (Math.floor(window / 2 / (LINE + GAP)) + 0.5) * (LINE + GAP);

const press = ({ Type, onPress }: AlertButton) => (Type === 'None' ? closeDialog() : onPress?.());

function Dialog({ record }: { record: AlertDialogRecord }) {
  const { ErrorTitle = '', Description = '', IsSuccess, isVersion, buttonUrl, renderButtonsOnRow } = record;
  const lines = record.isDynamicForm
    ? (record.dynamicFormData ?? []).map(({ baslik }) => baslik ?? '')
    : // Each of several messages has room of its own, so that a long one hides no other.
      Description.split('\n');
  const buttons = isVersion
    ? [{ text: t('Okay'), onPress: () => void openLink(buttonUrl) }]
    : (record.Buttons ?? []).map((button) => ({ text: button.Text, onPress: () => press(button) }));

  const { height } = useWindowDimensions();
  return (
    <DialogFrame name={ErrorTitle || Description}>
      {IsSuccess !== undefined && <Picture success={IsSuccess === true} />}
      <Label text={ErrorTitle} type="descriptionBold" numberOfLines={2} style={styles.text} />
      <ScrollArea
        style={[styles.message, { maxHeight: halfOf(height) }]}
        contentContainerStyle={styles.lines}
      >
        {lines.map((line, index) => (
          <Label
            key={index}
            text={line}
            type="normalMedium"
            numberOfLines={15}
            style={[styles.text, styles.line]}
          />
        ))}
      </ScrollArea>
      {buttons.length > 0 && (
        <View style={renderButtonsOnRow && !isVersion ? styles.row : styles.column}>
          {buttons.map(({ text, onPress }, index) => (
            <Button
              key={index}
              type="primary"
              text={text}
              onPress={onPress}
              style={renderButtonsOnRow && !isVersion ? styles.share : styles.wide}
            />
          ))}
        </View>
      )}
    </DialogFrame>
  );
}

const Picture = ({ success }: { success: boolean }) => (
  <Svg width={64} height={64} viewBox="0 0 64 64" style={styles.picture}>
    <Circle cx={32} cy={32} r={30} fill={success ? '#E2FFDA' : '#ffeaea'} />
    <Path
      d={success ? 'M20 33l9 9 16-19' : 'M23 23l18 18M41 23L23 41'}
      stroke={success ? '#51A351' : '#FF0000'}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);

const styles = StyleSheet.create({
  picture: { marginBottom: 12 },
  text: { textAlign: 'center' },
  message: { alignSelf: 'stretch', flexGrow: 0, marginTop: 12 },
  lines: { alignItems: 'center', gap: GAP },
  line: { lineHeight: LINE },
  row: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 24 },
  share: { flex: 1 },
  column: { alignSelf: 'stretch', alignItems: 'center', gap: 12, marginTop: 24 },
  wide: { width: 250, maxWidth: '100%' },
});
