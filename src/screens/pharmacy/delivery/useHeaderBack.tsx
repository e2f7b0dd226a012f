import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { BackButton } from '@/components/widgets/basics/BackButton';

/** Gives the back arrow of the header a way of its own inside the screen; without `onBack` it leaves the screen. */
export function useHeaderBack(onBack: (() => void) | undefined) {
  const navigation = useNavigation();
  const inside = useRef(onBack);
  inside.current = onBack;
  useEffect(() => {
    navigation.setOptions({
      headerLeft: ({ tintColor }: { tintColor?: string }) => (
        <BackButton
          tintColor={tintColor}
          displayMode="minimal"
          onPress={() => (inside.current ?? navigation.goBack)()}
        />
      ),
    });
  }, [navigation]);
}
