/** The settings that this build ships. The build puts the operator's file in this one's place. */
export * from './simulatedCity';
