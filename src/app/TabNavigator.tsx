import './areas';
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { ErrorBoundary } from '@/components/widgets/layers/ErrorBoundary';
import { env } from '@/core/deployment';
import { navigate } from '@/core/navigation/navigate';
import { isBusy } from '@/core/state/busy';
import { closePatients } from '@/core/state/openPatient';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { HomeStackNav, ModuleStackNav } from './TabStack';

const { colors } = defaultTheme;
const Tab = createBottomTabNavigator();

const openInspector = () => navigate('TrafficInspector');

const icon =
  (Icon: ComponentType<{ width: number; height: number; fill: string }>) =>
  ({ color }: { color: string }) => <Icon width={22} height={22} fill={color} />;

/** A hidden way to the traffic inspector: nobody holds a tab for that long by accident. */
const announcementsButton: BottomTabNavigationOptions['tabBarButton'] = (props) => (
  <PlatformPressable
    {...props}
    onLongPress={openInspector}
    delayLongPress={env === 'DEV' ? undefined : 5000}
  />
);

/** A browser keeps the other tabs' screens in the page, where a keyboard would still reach them. */
function OnlyOnView({ children }: { children: ReactNode }) {
  const hidden = !useIsFocused() && Platform.OS === 'web';
  return <View style={[styles.screen, hidden && outOfSight]}>{children}</View>;
}

export function TabNavigator() {
  // The tabs end with the session.
  useEffect(() => closePatients, []);
  return (
    <Tab.Navigator
      screenLayout={({ children }) => (
        <OnlyOnView>
          <ErrorBoundary>{children}</ErrorBoundary>
        </OnlyOnView>
      )}
      screenListeners={({ navigation }) => ({
        tabPress(press) {
          if (isBusy()) press.preventDefault();
          // A press on the tab on view leads to its first screen, away from a form that has just come back.
          else if (!navigation.isFocused()) holdSecondPress();
        },
      })}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.NeonBlue,
        tabBarInactiveTintColor: colors.Silver,
        tabBarLabelStyle: styles.label,
        // Larger ones would be cut by the bar.
        tabBarAllowFontScaling: false,
        tabBarIconStyle: styles.icon,
        tabBarItemStyle: styles.item,
        tabBarStyle: bar,
      }}
    >
      <Tab.Screen
        name="HomeTab"
        component={HomeStackNav}
        options={{ title: t('MainPage'), tabBarIcon: icon(Icons.Home) }}
      />
      <Tab.Screen
        name="ModulesTab"
        component={ModuleStackNav}
        options={{ title: t('Modules'), tabBarIcon: icon(Icons.Dna) }}
      />
      <Tab.Screen
        name="AnnouncementsScreen"
        getComponent={() => require('@/screens/home/AnnouncementsScreen').AnnouncementsScreen}
        options={{
          title: t('Announcements'),
          tabBarIcon: icon(Icons.Notification),
          tabBarButton: announcementsButton,
        }}
      />
      {env === 'DEV' && (
        <Tab.Screen
          name="ProfileTab"
          getComponent={() => require('@/screens/shell/TrafficInspector').TrafficInspector}
          options={{ title: 'Traffic inspector', tabBarIcon: icon(Icons.Result) }}
        />
      )}
    </Tab.Navigator>
  );
}

const outOfSight = { visibility: 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  label: { fontFamily: 'Poppins' },
  icon: { height: 24 },
  item: { padding: 0 },
});

// A registered style would lose against the border colour that the navigator gives the bar in a browser.
const bar: ViewStyle = {
  height: 60,
  paddingTop: 5,
  paddingBottom: 7,
  borderTopWidth: 1,
  borderTopColor: colors.Gray72,
  borderLeftWidth: 1,
  borderRightWidth: 1,
  borderLeftColor: colors.NeonBlue,
  borderRightColor: colors.NeonBlue,
};
