import { Dimensions, Platform, StatusBar, StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { BelowLayers, LayerHost } from '@/components/widgets/layers/layers';
import { store } from '@/core/state/store';
import { colors } from '@/core/theme/colors';
import { AlertDialog } from '@/screens/shell/AlertDialog';
import { MedicationGuideBottomSheet } from '@/screens/shell/MedicationGuideBottomSheet';
import { useFacesReady } from './fonts';
import { Loading } from './Loading';
import { Main } from './Main';
import { PageAlerts } from './PageAlerts';
import { Toasts } from './Toasts';

/** The frame keeps clear of the notch for all screens, so their headers must not do it again. */
const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** A browser tells its measures after the first drawing, which would be an empty one. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: noInsets,
};

/**
 * Android gives the keys of a hand reader to the first view that can take them while no field has the focus, and its
 * return key would press the first button of the screen.
 */
const FirstForKeys = () => (
  <View focusable importantForAccessibility="no" collapsable={false} style={styles.firstForKeys} />
);

/** The root: the navigator, and above all its screens what the whole application shares. */
export function App() {
  if (!useFacesReady()) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        {Platform.OS === 'android' && (
          <>
            <StatusBar hidden translucent backgroundColor="transparent" barStyle="dark-content" />
            <FirstForKeys />
          </>
        )}
        <SafeAreaView style={styles.window}>
          <SafeAreaInsetsContext.Provider value={noInsets}>
            <BelowLayers>
              <Main />
            </BelowLayers>
          </SafeAreaInsetsContext.Provider>
        </SafeAreaView>
        <Loading />
        <AlertDialog />
        <MedicationGuideBottomSheet />
        <PageAlerts />
        <Toasts />
        <LayerHost />
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.White },
  firstForKeys: { position: 'absolute', width: 1, height: 1 },
});
