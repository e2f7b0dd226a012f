export * from './choices';
export * from './forms';
export * from './modules';
export * from './validators';
