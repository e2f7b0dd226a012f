import * as Location from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
}

/** Asks for the permission when it is needed; rejects when there is none. */
export async function currentPosition(): Promise<Position> {
  const { granted } = await Location.requestForegroundPermissionsAsync();
  if (!granted) throw new Error('The position may not be read');
  const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
  return coords;
}
