import { useState, useSyncExternalStore } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { type TrafficEntry, traffic } from '@/core/service/traffic';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

/** Every request of this run, newest first, for whoever looks into a problem. */
export function TrafficInspector() {
  const entries = useSyncExternalStore(traffic.subscribe, traffic.entries);
  const [open, setOpen] = useState<number>();
  return (
    <FlatList
      style={styles.screen}
      contentContainerStyle={styles.list}
      data={entries}
      extraData={open}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <Entry
          entry={item}
          open={item.id === open}
          onPress={() => setOpen(item.id === open ? undefined : item.id)}
        />
      )}
    />
  );
}

interface EntryProps {
  entry: TrafficEntry;
  open: boolean;
  onPress: () => void;
}

function Entry({ entry, open, onPress }: EntryProps) {
  const { method, url, status, startedAt, duration, failure } = entry;
  const color = failure ? colors.FormErrorRed : duration === undefined ? colors.Grey : colors.NeonBlue;
  return (
    <View style={styles.entry}>
      <Pressable style={styles.line} onPress={onPress} accessibilityRole="button" aria-expanded={open}>
        <Label
          text={status ?? (failure ? '✕' : '…')}
          type="mediumBold"
          style={{ color }}
          containerStyle={styles.status}
        />
        <View style={styles.what}>
          <Label
            text={`${method} ${url.replace(/^.*?\/api\//, '')}`}
            type="smallMedium"
            style={styles.path}
          />
          <Label
            text={`${new Date(startedAt).toLocaleTimeString('tr-TR')}${duration === undefined ? '' : ` · ${duration} ms`}`}
            type="HeadingHeading5"
          />
        </View>
      </Pressable>
      {open && (
        <View style={styles.details}>
          <Detail caption="URL" text={url} />
          <Detail caption="Headers" text={entry.headers} />
          <Detail caption="Request" text={entry.body} />
          <Detail caption="Response" text={entry.answer || failure} />
        </View>
      )}
    </View>
  );
}

const Detail = ({ caption, text }: { caption: string; text: string | undefined }) =>
  text ? (
    <View>
      <Label text={caption} type="smallBold" />
      <Text selectable style={styles.code}>
        {text}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.White },
  list: { padding: 12, gap: 8 },
  entry: { borderWidth: 1, borderColor: colors.LilyWhite, borderRadius: 10, overflow: 'hidden' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  status: { width: 44 },
  what: { flex: 1 },
  path: { minWidth: 0 },
  details: { padding: 12, gap: 10, backgroundColor: colors.AliceBlue },
  code: { fontFamily: 'monospace', fontSize: 12, color: colors.Jaguar },
});
