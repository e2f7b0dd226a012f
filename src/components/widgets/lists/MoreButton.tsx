import { StyleSheet } from 'react-native';
import { Button } from '../basics/Button';

/** Below a list that comes page by page; there is none after the last page. */
export const MoreButton = ({ loadNext }: { loadNext: (() => void) | undefined }) =>
  loadNext && <Button type="secondary" text="Daha fazla" onPress={loadNext} style={styles.more} />;

const styles = StyleSheet.create({ more: { marginTop: 16 } });
