import { useState } from 'react';
import { apiService } from '../gateway/apiService';
import { pickDocument } from '../platform/pickDocument';
import { settings } from '../platform/settings';
import { CustomText } from '../ui/CustomText';
import { GradientButton } from '../ui/GradientButton';
import { customColors } from '../ui/styleUtils';

/** For developers: sends a picture to the document reader, and shows how far it got and what came back. */
export function UploadTrial() {
  const [result, setResult] = useState('');

  async function tryIt() {
    try {
      const photo = await pickDocument('image/*');
      if (!photo) return;
      setResult('0 %');
      const request = { nationality: 'USA', cardCode: 'MRZ', scanImage: { uri: photo.uri } };
      setResult(await apiService.postMrzData(request, settings.keys.ocr, (percent) => setResult(`${percent} %`)));
    } catch (failure) {
      setResult(String(failure));
    }
  }

  return (
    <>
      <GradientButton label="Read a travel document" isWhiteBackground isOval onPress={tryIt} />
      <CustomText label={result} style={{ color: customColors.white }} aria-live="polite" />
    </>
  );
}
