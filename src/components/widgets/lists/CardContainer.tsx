/*
 * Chooses one of four contents for a card and hands it to `CustomCart`, which draws the frame. The
 * order of the tests decides: loading hides everything else, rows come before an error, and an
 * error before the note that nothing was found. `loading` and `filled` also decide which bars
 * stand at the foot, so that content and bars agree. Props that aren't named here travel through
 * `list` to `CustomList`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { Spinner } from '../basics/Spinner';
import { CustomCart } from './CustomCart';
import { CustomList, type CustomListProps } from './CustomList';
import type { Header } from './CustomRow';
import { LoadFailure } from './LoadFailure';

const { colors } = defaultTheme;

/**
 * `header` is left out because the columns come in as `headerObj`.
 */
interface CardContainerProps<Row extends object> extends Omit<CustomListProps<Row>, 'header'> {
  headerText: string;
  headerObj: Header;
  loading?: boolean;
  error?: boolean;
  errorMessage?: string;
  fetchData?: () => void;
  notFoundText?: string;
  showSeeAll?: boolean;
  /**
   * Adds the bar to a card without rows; it has no effect where `showSeeAll` is false.
   */
  showSeeAllWithNoData?: boolean;
  seeAllOnPress?: () => void;
  addButtonOnPress?: () => void;
}

/**
 * A card of a patient's record: its first rows, or why there are none. Rows that are there stay when a later load
 * fails; adding is offered only while the card is empty.
 */
export function CardContainer<Row extends object>({
  headerText,
  headerObj,
  data,
  loading = false,
  error = false,
  errorMessage = t('UnexpectedError'),
  fetchData,
  notFoundText,
  onItemPress,
  showSeeAll = true,
  showSeeAllWithNoData = false,
  seeAllOnPress,
  addButtonOnPress,
  ...list
}: CardContainerProps<Row>) {
  // null, undefined and an empty array all count as not filled.
  const filled = Array.isArray(data) && data.length > 0;

  let content: ReactNode;
  if (loading) {
    content = (
      <View style={styles.middle}>
        <Spinner size="large" color={colors.NeonBlue} />
      </View>
    );
  } else if (filled) {
    // `list` is spread last, so a caller's `listLimit` replaces the 5: of 12 rows 5 are drawn, or
    // 3 with a limit of 3. Passing `listLimit` as undefined lifts the limit, since the spread
    // still overwrites it. With `data` as `above`, the failure shrinks to a line over the rows.
    content = (
      <>
        {error && <LoadFailure onRetry={() => fetchData?.()} above={data} />}
        <CustomList header={headerObj} data={data} onItemPress={onItemPress} listLimit={5} {...list} />
      </>
    );
  } else if (error) {
    content = (
      <View style={styles.middle}>
        <Label text={errorMessage} type="smallMedium" style={styles.centred} />
        <Button type="accordion" text={t('TryAgain')} onPress={fetchData} style={styles.retry} />
      </View>
    );
  } else {
    content = (
      <View style={styles.middle}>
        <View style={styles.circle}>
          <Icons.EmptyCardContent width={18} height={18} fill={colors.White} />
        </View>
        <Label text={notFoundText} type="small" style={styles.centred} />
      </View>
    );
  }

  // `CustomCart` has no flag for its add bar and draws it where a handler exists, so the handler
  // itself is withheld while loading or filled.
  return (
    <CustomCart
      headerText={headerText}
      content={content}
      showSeeAll={!loading && showSeeAll && (filled || showSeeAllWithNoData)}
      onPress={seeAllOnPress}
      addButtonOnPress={loading || filled ? undefined : addButtonOnPress}
    />
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 6 },
  centred: { textAlign: 'center' },
  retry: { paddingHorizontal: 24 },
  circle: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.NeonBlue,
  },
});
