import { __iconData as arrowBigDown } from 'lucide-react-native/icons/arrow-big-down';
import { __iconData as arrowBigUp } from 'lucide-react-native/icons/arrow-big-up';
import { __iconData as arrowDown } from 'lucide-react-native/icons/arrow-down';
import { __iconData as arrowDownWideNarrow } from 'lucide-react-native/icons/arrow-down-wide-narrow';
import { __iconData as arrowLeftRight } from 'lucide-react-native/icons/arrow-left-right';
import { __iconData as arrowUp } from 'lucide-react-native/icons/arrow-up';
import { __iconData as barcode } from 'lucide-react-native/icons/barcode';
import { __iconData as bell } from 'lucide-react-native/icons/bell';
import { __iconData as bellRing } from 'lucide-react-native/icons/bell-ring';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as chartColumn } from 'lucide-react-native/icons/chart-column';
import { __iconData as chartLine } from 'lucide-react-native/icons/chart-line';
import { __iconData as chartSpline } from 'lucide-react-native/icons/chart-spline';
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as chevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as chevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as chevronRight } from 'lucide-react-native/icons/chevron-right';
import { __iconData as chevronUp } from 'lucide-react-native/icons/chevron-up';
import { __iconData as circleChevronDown } from 'lucide-react-native/icons/circle-chevron-down';
import { __iconData as circleChevronUp } from 'lucide-react-native/icons/circle-chevron-up';
import { __iconData as circleMinus } from 'lucide-react-native/icons/circle-minus';
import { __iconData as circlePlus } from 'lucide-react-native/icons/circle-plus';
import { __iconData as clipboardCheck } from 'lucide-react-native/icons/clipboard-check';
import { __iconData as clipboardList } from 'lucide-react-native/icons/clipboard-list';
import { __iconData as clover } from 'lucide-react-native/icons/clover';
import { __iconData as dna } from 'lucide-react-native/icons/dna';
import { __iconData as droplet } from 'lucide-react-native/icons/droplet';
import { __iconData as droplets } from 'lucide-react-native/icons/droplets';
import { __iconData as eye } from 'lucide-react-native/icons/eye';
import { __iconData as fileText } from 'lucide-react-native/icons/file-text';
import { __iconData as flaskConical } from 'lucide-react-native/icons/flask-conical';
import { __iconData as folder } from 'lucide-react-native/icons/folder';
import { __iconData as folderOpen } from 'lucide-react-native/icons/folder-open';
import { __iconData as glassWater } from 'lucide-react-native/icons/glass-water';
import { __iconData as handHeart } from 'lucide-react-native/icons/hand-heart';
import { __iconData as hospital } from 'lucide-react-native/icons/hospital';
import { __iconData as house } from 'lucide-react-native/icons/house';
import { __iconData as info } from 'lucide-react-native/icons/info';
import { __iconData as leaf } from 'lucide-react-native/icons/leaf';
import { __iconData as listChecks } from 'lucide-react-native/icons/list-checks';
import { __iconData as logIn } from 'lucide-react-native/icons/log-in';
import { __iconData as logOut } from 'lucide-react-native/icons/log-out';
import { __iconData as mapPinHouse } from 'lucide-react-native/icons/map-pin-house';
import { __iconData as mapPinPlus } from 'lucide-react-native/icons/map-pin-plus';
import { __iconData as maximize } from 'lucide-react-native/icons/maximize';
import { __iconData as megaphone } from 'lucide-react-native/icons/megaphone';
import { __iconData as messageCircleQuestionMark } from 'lucide-react-native/icons/message-circle-question-mark';
import { __iconData as messagesSquare } from 'lucide-react-native/icons/messages-square';
import { __iconData as microscope } from 'lucide-react-native/icons/microscope';
import { __iconData as minus } from 'lucide-react-native/icons/minus';
import { __iconData as pencil } from 'lucide-react-native/icons/pencil';
import { __iconData as pill } from 'lucide-react-native/icons/pill';
import { __iconData as pillBottle } from 'lucide-react-native/icons/pill-bottle';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as qrCode } from 'lucide-react-native/icons/qr-code';
import { __iconData as radiation } from 'lucide-react-native/icons/radiation';
import { __iconData as scale } from 'lucide-react-native/icons/scale';
import { __iconData as scanBarcode } from 'lucide-react-native/icons/scan-barcode';
import { __iconData as scrollText } from 'lucide-react-native/icons/scroll-text';
import { __iconData as search } from 'lucide-react-native/icons/search';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { __iconData as slice } from 'lucide-react-native/icons/slice';
import { __iconData as slidersHorizontal } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as squarePen } from 'lucide-react-native/icons/square-pen';
import { __iconData as star } from 'lucide-react-native/icons/star';
import { __iconData as stethoscope } from 'lucide-react-native/icons/stethoscope';
import { __iconData as testTube } from 'lucide-react-native/icons/test-tube';
import { __iconData as trash } from 'lucide-react-native/icons/trash';
import { __iconData as triangleExclamationPoint } from 'lucide-react-native/icons/triangle-exclamation-point';
import { __iconData as userRound } from 'lucide-react-native/icons/user-round';
import { __iconData as userRoundClock } from 'lucide-react-native/icons/user-round-clock';
import { __iconData as userRoundPlus } from 'lucide-react-native/icons/user-round-plus';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { colors } from './colors';
import { type Icon, icon, type Shapes } from './icons/drawing';
import {
  babyBottle,
  blossom,
  chestFilm,
  dialysis,
  emptyBed,
  man,
  occupiedBed,
  woman,
} from './icons/ownShapes';

/** A large, pale drawing behind a card's content. */
const backdrop = (shapes: Shapes) => icon(shapes, { color: colors.Solitude50, size: 96, strokeWidth: 1.5 });
/** One of the four signs at a patient's door and wristband: its meaning is its shape and its colour. */
const figure = (shapes: Shapes, color: string) => icon(shapes, { color, solid: true, strokeWidth: 1 });

/** The icons by name. Import each drawing by its own path: the set's index would bring thousands of files along. */
export const Icons = {
  Add: icon(plus.node),
  Announcement: icon(megaphone.node),
  AnnouncementBackground: backdrop(megaphone.node),
  BarChart: icon(chartColumn.node),
  Barcode: icon(barcode.node),
  BarcodeBlack: icon(barcode.node, { color: colors.Black }),
  BlueFigure: figure(blossom, '#1C74F4'),
  Camera: icon(camera.node),
  CaredPatient: icon(handHeart.node),
  CaredPatientBackground: backdrop(handHeart.node),
  Clinic: icon(hospital.node),
  Close: icon(x.node),
  Danisma: icon(messageCircleQuestionMark.node),
  Dna: icon(dna.node),
  Edit: icon(pencil.node),
  EmptyBed: icon(emptyBed),
  EmptyCardContent: icon(clipboardList.node),
  Female: icon(woman),
  FemaleSelected: icon(woman, { color: colors.NeonBlue }),
  Filter: icon(slidersHorizontal.node),
  FolderTypeFirst: icon(folder.node),
  FolderTypeSecond: icon(folderOpen.node),
  FullScreen: icon(maximize.node),
  GraphIcon: icon(chartSpline.node),
  GreenFigure: figure(clover.node, '#1E9E4A'),
  Hemodialysis: icon(dialysis),
  HighLevelArrowDown: icon(arrowBigDown.node),
  HighLevelArrowUp: icon(arrowBigUp.node),
  HizmetListesi: icon(listChecks.node),
  Home: icon(house.node),
  IndicatorDown: icon(chevronDown.node),
  IndicatorDownUnfilled: icon(circleChevronDown.node),
  IndicatorLeft: icon(chevronLeft.node),
  IndicatorRight: icon(chevronRight.node),
  IndicatorUp: icon(chevronUp.node),
  IndicatorUpUnfilled: icon(circleChevronUp.node),
  Inpatient: icon(occupiedBed),
  InpatientBackground: backdrop(occupiedBed),
  Konsultasyon: icon(messagesSquare.node),
  Laboratuvar: icon(microscope.node),
  LiquidBalance: icon(scale.node),
  LiquidGiven: icon(droplets.node),
  LiquidTaken: icon(glassWater.node),
  LineChart: icon(chartLine.node),
  LocationChange: icon(arrowLeftRight.node),
  LocationPerson: icon(mapPinHouse.node),
  LocationPlus: icon(mapPinPlus.node),
  Login: icon(logIn.node),
  Logout: icon(logOut.node),
  LowLevelArrowDown: icon(arrowDown.node),
  LowLevelArrowUp: icon(arrowUp.node),
  Male: icon(man),
  MaleSelected: icon(man, { color: colors.NeonBlue }),
  Man: icon(man),
  Medicine: icon(pill.node),
  MediumLevelVector: icon(minus.node),
  MinusActive: icon(circleMinus.node, { color: colors.NeonBlue }),
  MinusDeactive: icon(circleMinus.node, { color: colors.Gray72 }),
  ModalInfoIcon: icon(info.node),
  NewBarcode: icon(scanBarcode.node),
  Notification: icon(bell.node),
  NounBabyBottle: icon(babyBottle),
  NounBlood: icon(droplet.node),
  NounChemical: icon(flaskConical.node),
  NounEdit: icon(squarePen.node),
  Nuclear: icon(radiation.node),
  OrderNotification: icon(bellRing.node),
  PasswordVisible: icon(eye.node),
  PatientArrival: icon(userRoundPlus.node),
  PatientCardBackground: backdrop(userRound.node),
  PdfIcon: icon(fileText.node, { color: colors.FormErrorRed }),
  Pharmacy: icon(pillBottle.node),
  PlusActive: icon(circlePlus.node, { color: colors.NeonBlue }),
  PlusDeactive: icon(circlePlus.node, { color: colors.Gray72 }),
  Policlinic: icon(stethoscope.node),
  Profile: icon(userRound.node),
  QrCode: icon(qrCode.node),
  Radyoloji: icon(chestFilm),
  Receipt: icon(scrollText.node),
  RedFigure: figure(star.node, '#E5262B'),
  Result: icon(clipboardCheck.node),
  ResultTube: icon(testTube.node),
  Search: icon(search.node),
  Settings: icon(settings.node),
  Sort: icon(arrowDownWideNarrow.node),
  Surgery: icon(slice.node),
  Tick: icon(check.node),
  Trash: icon(trash.node),
  TrashWhite: icon(trash.node, { color: colors.White }),
  UnitBackground: backdrop(hospital.node),
  ViewBackground: backdrop(eye.node),
  WaitingBackground: backdrop(userRoundClock.node),
  WaitingPatient: icon(userRoundClock.node),
  Warning: icon(triangleExclamationPoint.node, { color: colors.YellowOrange }),
  Woman: icon(woman),
  Xray: icon(chestFilm),
  YellowFigure: figure(leaf.node, '#F5B800'),
} satisfies Record<string, Icon>;
