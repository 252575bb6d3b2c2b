import { aboutTexts, deployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

defineGlobals({ ...aboutTexts, SERVICE_TEL: deployment.serviceTel });
