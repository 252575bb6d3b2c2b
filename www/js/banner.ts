import { adSlots, outsideAdSlots } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

const isAndroid = /android|linux/.test(navigator.userAgent.toLowerCase());

defineGlobals({ isAndroid, ...adSlots, ...outsideAdSlots[isAndroid ? 'android' : 'ios'] });
