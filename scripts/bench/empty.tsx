/** An empty application: one field, drawn by the toolkit's renderer alone. */
import { registerRootComponent } from 'expo';
import { TextInput } from 'react-native';

registerRootComponent(() => <TextInput />);
