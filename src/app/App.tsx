import { Text } from 'react-native';
import { hello } from '@/core/hello';

export function App() {
  return <Text>{hello}</Text>;
}
