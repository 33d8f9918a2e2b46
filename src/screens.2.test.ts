/*
 * Registers the shared screen tests with 2 as their argument.
 */
import { testScreens } from '#testing/screenTests';

testScreens(2);
