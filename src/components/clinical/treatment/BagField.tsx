/*
 * Draws a text field in which a finished entry and a scanned barcode both end in the bag's
 * posetCheck; the text lives in the bag too, so the field keeps no state.
 */
import { TextField } from '@/components/widgets/inputs/TextField';
import { navigate } from '@/core/navigation/navigate';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { useBag } from './useBag';

/** Takes the code of a medication bag, typed or scanned. */
export const BagField = ({
  bag,
}: {
  /**
   * Narrowed to what the field uses, so a caller needn't pass the whole bag.
   */
  bag: Pick<ReturnType<typeof useBag>, 'text' | 'setText' | 'posetCheck'>;
}) => (
  <TextField
    placeholder="Poşet Barkodu"
    selectTextOnFocus
    autoCapitalize="characters"
    value={bag.text}
    onChangeText={bag.setText}
    onEntry={bag.posetCheck}
    rightIcon={Icons.Barcode}
    righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: bag.posetCheck })}
    style={{ backgroundColor: defaultTheme.colors.White }}
  />
);
