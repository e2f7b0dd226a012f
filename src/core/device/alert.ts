/*
 * Hands title, message and choices unchanged to React Native's `Alert`, and returns without
 * waiting for an answer.
 */
import { Alert } from 'react-native';

export interface AlertChoice {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

/** The platform's own message box. */
export const nativeAlert = (title: string, message?: string, choices?: AlertChoice[]): void =>
  Alert.alert(title, message, choices);
