/*
 * Puts each kind of source into the picture table in turn and compares the texts that come out:
 * caveat and children, children alone, or none.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { hospitalPictures, type PictureSource } from '@/assets/images/hospitalPictures';
import { HospitalPicture } from './HospitalPicture';

test.each<[PictureSource, string[]]>([
  ['ourGuidance', ['Genel bilgidir; hastanenin onaylı talimatı değildir.', 'Bizimki']],
  ['ourDrawing', ['Bizimki']],
  [{ uri: 'hastanenin.png' }, []],
])('a picture that is %j reads %j', (source, texts) => {
  hospitalPictures.vteRiskAlgoritmasi = source;
  render(
    <HospitalPicture name="vteRiskAlgoritmasi">
      <Text>Bizimki</Text>
    </HospitalPicture>,
  );
  // A Text's children may be a string or an array, as in Label; `flat` and `join` make one string
  // of either.
  expect(screen.queryAllByText(/./).map(({ props }) => [props.children].flat().join(''))).toEqual(texts);
});
