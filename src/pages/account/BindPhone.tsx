/*
 * Loads the stored contact number, lets the member edit it and saves it again. The stored text is
 * split into a country code and a number; only the number is editable, and both are joined again
 * on saving. The form is created from the loaded value, so its field starts with the stored
 * number.
 */
import { OauthApi } from '../../server/apis/OauthApi';
import { Button } from '../../ui/Button';
import { Modal } from '../../ui/dialog/Modal';
import { Form } from '../../ui/form/Form';
import { TextField } from '../../ui/form/TextField';
import { type Check, useFields } from '../../ui/form/useFields';
import { keepDigits } from '../../ui/keyboard/EditingValue';
import { Loaded } from '../../ui/page/Loaded';
import { Page } from '../../ui/page/Page';
import { useAction } from '../../ui/useAction';
import { useLoad } from '../../ui/useLoad';
import { splitContactMobile } from './security/splitContactMobile';

const numberLength = 11;

/**
 * Compares the length only, because the field's onChange has already reduced the input to digits.
 */
const checkNumber: Check = (text) =>
  text.length === numberLength ? undefined : '手机格式不正确！';

const PhoneForm = ({ countryCode, number }: ReturnType<typeof splitContactMobile>) => {
  const fields = useFields({ number }, { number: checkNumber });
  const field = fields.bind('number');
  const { run: save } = useAction(async () => {
    // Joins the parts with one space: code 86 and number 10000000000 give "86 10000000000".
    const contactMobile = `${countryCode} ${fields.texts.number}`;
    await Modal.loadingWhile(OauthApi.saveUserPhone({ contactMobile, validationCode: '' }), {
      text: '正在提交号码...',
      barrierDismissible: false,
    });
    return () => Modal.alert('提交号码成功');
  });

  // The check comes first, so an invalid number sends no request. While typing, other characters
  // are dropped before the cut to 11, so spaces or dashes in a pasted number don't use up places.
  return (
    <Form onSubmit={() => fields.check() && save()}>
      <TextField
        {...field}
        onChange={(text) => field.onChange(keepDigits(text).slice(0, numberLength))}
        label="手机号码："
        hint="请输入手机号码"
        type="tel"
        autoComplete="tel-national"
      />
      <Button type="submit" isBig>
        {number ? '修改' : '登记'}
      </Button>
    </Form>
  );
};

const loadPhone = async () => splitContactMobile((await OauthApi.getBaseUserInfo()).contactMobile);

/** Saves the phone number at which the member can be reached. */
export const BindPhone = () => {
  const phone = useLoad(loadPhone);
  return (
    <Page title={phone.value?.number ? '修改手机号' : '登记手机号'}>
      <Loaded load={phone}>{(stored) => <PhoneForm {...stored} />}</Loaded>
    </Page>
  );
};
