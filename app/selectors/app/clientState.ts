/*
 * Plain selectors over the client-side part of the store. Apart from the one that hands back the
 * whole state, they read the object at `state.app.app` or a single field of it. Nothing is copied,
 * computed or defaulted, so callers get the stored reference and must handle a field that is
 * unset.
 */
import type { RootState } from '../../store/types';

/** @public */
export const getState = (state: RootState) => state;
export const getApp = (state: RootState) => state.app.app;
export const getAcknowledge = (state: RootState) => state.app.app.acknowledge;
export const getToast = (state: RootState) => state.app.app.toast;
/** The last known location of the phone. */
export const getLocation = (state: RootState) => state.app.app.location;
export const getFacebookRegistrationData = (state: RootState) => state.app.app.facebookRegistration;
export const getInitialized = (state: RootState) => state.app.app.initialized;
export const isConnected = (state: RootState) => state.app.app.isConnected;
export const cookies = (state: RootState) => state.app.app.cookies;
export const getAppleSignInUser = (state: RootState) => state.app.app.appleSignInUser;
export const getGoogleSignInUser = (state: RootState) => state.app.app.googleSignInUser;
export const getExperimentOverride = (state: RootState) => state.app.app.experimentOverride;
