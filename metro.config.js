const { getDefaultConfig } = require('expo/metro-config');
const buildPdfPage = require('./scripts/pdfPage');

buildPdfPage();

const config = getDefaultConfig(__dirname);

// A module runs when something of it is first used: the start needn't wait for what it doesn't show.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
