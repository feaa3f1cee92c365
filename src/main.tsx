/*
 * Starts the app through mainCommon, without waiting for its promise.
 */
import { mainCommon } from './shell/mainCommon'

void mainCommon()
