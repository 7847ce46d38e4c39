import { BackHandler } from 'react-native';
import { backHandlers } from './handlers';
import type { BackButton } from './types';

/** Android's back button or back gesture. iOS has no event for either, so there only VoiceOver's gesture calls `press`. */
export const backButton: BackButton = backHandlers;

BackHandler.addEventListener('hardwareBackPress', backButton.press);
