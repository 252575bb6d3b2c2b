import { deployment, features } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

defineGlobals({ ...features, SERVICE_TEL: deployment.serviceTel });
