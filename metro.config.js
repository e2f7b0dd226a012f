const { getDefaultConfig } = require('expo/metro-config');
const buildPdfPage = require('./scripts/pdfPage');

buildPdfPage();

module.exports = getDefaultConfig(__dirname);
