/*
 * Lays out a title row: an optional back link on the left, the title in the middle and tappable
 * labels on the right. The back link is a component of its own, so the navigation hook runs just
 * for headers that ask for it, without a conditional hook call. Each part takes its own style from
 * the caller, placed after the default so that it wins.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconComponent, Label } from './Label';

export interface CustomHeaderProps {
  headerText?: string;
  withGoBack?: boolean;
  /** Only those of the type "label" are drawn. */
  rightButtons?: { type: string; label?: string; onPress?: () => void; icon?: IconComponent }[];
  style?: {
    containerStyle?: StyleProp<ViewStyle>;
    leftContainerStyle?: StyleProp<ViewStyle>;
    middleContainerStyle?: StyleProp<ViewStyle>;
    rightContainerStyle?: StyleProp<ViewStyle>;
    headerTextStyle?: StyleProp<TextStyle>;
  };
}

/** The large title inside a screen. */
export function CustomHeader({ headerText, withGoBack, rightButtons = [], style = {} }: CustomHeaderProps) {
  // The buttons are filtered before they are mapped, so the index used as key counts drawn labels.
  // The right-hand view is there even when it is empty.
  return (
    <View style={[styles.row, style.containerStyle]}>
      {withGoBack && <BackLink style={style.leftContainerStyle} />}
      <View style={[styles.middle, style.middleContainerStyle]}>
        <Label text={headerText} type="smallHeader" style={style.headerTextStyle} />
      </View>
      <View style={[styles.right, style.rightContainerStyle]}>
        {rightButtons
          .filter(({ type }) => type === 'label')
          .map(({ label, icon, onPress }, index) => (
            <Label key={index} type="subHeader" text={label} rightIcon={icon} onPress={onPress} />
          ))}
      </View>
    </View>
  );
}

function BackLink({ style }: { style?: StyleProp<ViewStyle> }) {
  const navigation = useNavigation();
  // With no screen to return to, the link vanishes even though `withGoBack` is set. This is read
  // on each render, not watched.
  if (!navigation.canGoBack()) return null;
  // `hitSlop` widens the touch area by 12 on each side without moving the layout.
  return (
    <Pressable
      style={[styles.left, style]}
      hitSlop={12}
      onPress={navigation.goBack}
      accessibilityRole="button"
    >
      <Icons.IndicatorLeft width={13} fill={backColor} />
      <Label text={t('Back')} style={styles.back} />
    </Pressable>
  );
}

/**
 * Must stay above `styles`, which reads it while the module loads. `BackLink` can stand earlier
 * because it reads the colour when it renders.
 */
const backColor = defaultTheme.colors.NeonBlue;

/**
 * The middle may shrink, so a long title gives way before the parts beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 80 },
  left: { flexDirection: 'row', alignItems: 'center' },
  back: { fontFamily: 'Poppins-Medium', fontSize: 13, color: backColor, marginHorizontal: 10 },
  middle: { flexShrink: 1 },
  right: { flexDirection: 'row', alignItems: 'center' },
});
