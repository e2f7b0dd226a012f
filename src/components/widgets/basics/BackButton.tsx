import { HeaderBackButton } from '@react-navigation/elements';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts';

/** The header's arrow, in a box that a finger hits. */
export const BackButton = (props: ComponentProps<typeof HeaderBackButton>) => (
  <HeaderBackButton {...props} accessibilityLabel={t('Back')} style={styles.box} />
);

const styles = StyleSheet.create({
  box: { minWidth: 44, minHeight: 44, marginHorizontal: 4, marginVertical: 0, justifyContent: 'center' },
});
