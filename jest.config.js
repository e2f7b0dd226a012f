const preset = require('jest-expo/android/jest-preset');
const babel = preset.transform['\\.[jt]sx?$'];
module.exports = {
  ...preset,
  setupFilesAfterEnv: ['./jest.setup.js'],
  // The first run on a machine compiles hundreds of library files within the tests.
  testTimeout: 60_000,
  roots: ['<rootDir>/src', '<rootDir>/local-service'],
  transform: { ...preset.transform, '\\.mjs$': babel },
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo|@expo|react-navigation|@react-navigation|standard-navigation|react-redux|@reduxjs|redux|immer|reselect|lucide-react-native))',
  ],
};
