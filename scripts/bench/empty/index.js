/** The smallest application of this toolkit: what the start of ours is measured against. */
import { registerRootComponent } from 'expo';
import { TextInput } from 'react-native';

registerRootComponent(() => <TextInput accessibilityLabel="Kullanıcı Adı" />);
