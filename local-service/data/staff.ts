/*
 * Lists the hospital's staff as compact tuples, together with the numbers that stand for the staff
 * kinds. The kind and branch columns hold keys of staffKinds and of the branches in the units
 * data, so a misspelt key fails to compile, and the number or branch record is found by that key.
 * Branches are imported as a type only, which leaves no dependency on the units at run time.
 */
import type { branches } from './units';

/** Staff kinds as the service numbers them. */
export const staffKinds = {
  physician: 1,
  nurse: 2,
  pharmacist: 3,
  storeKeeper: 4,
  technician: 5,
  dietitian: 6,
  midwife: 7,
  assistant: 8,
} as const;

/**
 * A closed pair, so a sex put into the wrong column fails to compile; first name and surname are
 * both plain strings, and swapping them goes unnoticed.
 */
type Sex = 'E' | 'K';

/** First name, surname, sex, kind, branch, speciality code, user name (the surname when absent). */
export type StaffSeed = [
  string,
  string,
  Sex,
  keyof typeof staffKinds,
  keyof typeof branches,
  string,
  string?,
];

/**
 * Speciality codes are filled for physicians and assistants and empty for the other kinds. The
 * branch does not settle the code: the two physicians under cocuk have 1592 and 1500. Since a row
 * without a user name falls back on the surname, a new one needs a surname that no other row uses.
 */
export const staffSeeds: StaffSeed[] = [
  ['ELİF', 'YILDIRIM', 'K', 'nurse', 'dahiliye', '', 'hemsire'],
  ['MURAT', 'AKSOY', 'E', 'physician', 'dahiliye', '1000', 'hekim'],
  ['SELİN', 'ÖZKAN', 'K', 'pharmacist', 'eczane', '', 'eczaci'],
  ['HAKAN', 'ERDEM', 'E', 'physician', 'enfeksiyon', '1200', 'enfeksiyon'],
  ['NİLGÜN', 'TAŞKIN', 'K', 'physician', 'cocuk', '1592', 'cocukenfeksiyon'],
  ['OSMAN', 'KAYABAŞI', 'E', 'physician', 'psikiyatri', '1400', 'psikiyatri'],
  ['DERYA', 'ALTUN', 'K', 'physician', 'anestezi', '1100', 'anestezi'],
  ['RECEP', 'DURAN', 'E', 'storeKeeper', 'eczane', '', 'depo'],
  ['ZEYNEP', 'KORKMAZ', 'K', 'nurse', 'cerrahi', '', 'gezici'],
  ['BURAK', 'SEZER', 'E', 'physician', 'acil', '4400', 'acil'],
  ['CANAN', 'ŞİMŞEK', 'K', 'nurse', 'dahiliye', '', 'ikiadim'],
  ['KEREM', 'BULUT', 'E', 'assistant', 'dahiliye', '1000', 'asistan'],
  ['GÜLŞEN', 'ARSLAN', 'K', 'physician', 'dahiliye', '1000'],
  ['TOLGA', 'ÇETİNKAYA', 'E', 'physician', 'cerrahi', '2000'],
  ['PINAR', 'GÜNEŞ', 'K', 'physician', 'kadinDogum', '3000'],
  ['SERKAN', 'ULUSOY', 'E', 'physician', 'ortopedi', '2300'],
  ['AYLİN', 'BOZKURT', 'K', 'physician', 'cocuk', '1500'],
  ['EMRE', 'TOPRAK', 'E', 'physician', 'kardiyoloji', '1070'],
  ['FERHAT', 'KILINÇ', 'E', 'physician', 'nefroloji', '1030'],
  ['SEDA', 'IŞIK', 'K', 'physician', 'radyoloji', '1900'],
  ['VOLKAN', 'DEMİRTAŞ', 'E', 'physician', 'nukleer', '1950'],
  ['MELTEM', 'YALÇIN', 'K', 'physician', 'acil', '4400'],
  ['ONUR', 'KARACA', 'E', 'physician', 'anestezi', '1100'],
  ['FATMA', 'GÜLER', 'K', 'nurse', 'cocuk', ''],
  ['HÜLYA', 'ÇAKIR', 'K', 'nurse', 'anestezi', ''],
  ['MEHMET', 'POLAT', 'E', 'nurse', 'acil', ''],
  ['ESRA', 'KOÇAK', 'K', 'nurse', 'kadinDogum', ''],
  ['SİBEL', 'UÇAR', 'K', 'nurse', 'ortopedi', ''],
  ['YASEMİN', 'TEKİN', 'K', 'nurse', 'enfeksiyon', ''],
  ['CEM', 'ÖZTÜRK', 'E', 'nurse', 'psikiyatri', ''],
  ['HATİCE', 'AVCI', 'K', 'midwife', 'kadinDogum', ''],
  ['İREM', 'SOYLU', 'K', 'assistant', 'cerrahi', '2000'],
  ['BARIŞ', 'KESKİN', 'E', 'assistant', 'acil', '4400'],
  ['GAMZE', 'ERGÜN', 'K', 'dietitian', 'dahiliye', ''],
  ['ALİ', 'SARIKAYA', 'E', 'technician', 'anestezi', ''],
  ['NERMİN', 'ATEŞ', 'K', 'pharmacist', 'eczane', ''],
];
