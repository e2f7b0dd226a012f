/** An empty application that has loaded what ours stands on: navigation, store, forms, service client. */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import axios from 'axios';
import { registerRootComponent } from 'expo';
import { Controller, useForm } from 'react-hook-form';
import { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

const Stack = createNativeStackNavigator();
/**
 * The reducer returns its state whatever the action. Reading a value of axios gives that import a
 * use; one that nothing refers to may be dropped from a TypeScript build.
 */
const store = configureStore({ reducer: (state = { timeout: axios.defaults.timeout }) => state });

/**
 * The one field, held by the form library. The measurement of the start looks for the first input
 * of the page, so there has to be one.
 */
function Screen() {
  const { control } = useForm({ defaultValues: { name: '' } });
  return (
    <Controller
      control={control}
      name="name"
      render={({ field }) => <TextInput value={field.value} onChangeText={field.onChange} />}
    />
  );
}

// Title and header are turned off, which leaves only the field to show.
registerRootComponent(() => (
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
));
