export * from './days';
export * from './diagnosisRecords';
export * from './nutrition';
export * from './nutritionTexts';
export * from './palliative';
export * from './pressureRisk';
