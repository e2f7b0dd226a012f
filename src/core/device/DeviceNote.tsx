import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/core/theme/colors';

interface DeviceNoteProps {
  text: string;
  /** A field of its own, between text and button. */
  children?: ReactNode;
  button?: string;
  onPress?: () => void;
}

/** Stands where the camera's picture would be: what is missing, and what the user can do about it. */
export const DeviceNote = ({ text, children, button, onPress }: DeviceNoteProps) => (
  <View style={styles.place}>
    <View style={styles.note}>
      <Text style={styles.text}>{text}</Text>
      {children}
      {button && (
        <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
          <Text style={styles.caption}>{button}</Text>
        </Pressable>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: colors.White },
  note: { width: '100%', maxWidth: 420, alignSelf: 'center', gap: 20 },
  text: {
    fontFamily: 'Poppins',
    fontSize: 15,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.SecondaryGray,
  },
  button: {
    minHeight: 50,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: 25,
    backgroundColor: colors.NeonBlue,
  },
  caption: { fontFamily: 'Poppins-Medium', fontSize: 16, color: colors.White },
});
