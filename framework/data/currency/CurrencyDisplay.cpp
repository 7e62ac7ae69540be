#include "framework/data/currency/CurrencyDisplay.h"

#include "engine/base/NumberText.h"
#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/core/helpers/FormatHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"

namespace velk
{
namespace
{

constexpr const char* UnknownAmount = "????";

} // namespace

void CurrencyDisplay::Describe(TypeBuilder<CurrencyDisplay>& type)
{
    type.Base<Component>()
        .Field("UpdateIcon", &CurrencyDisplay::_updateIcon)
        .Field("UpdateTextColor", &CurrencyDisplay::_updateTextColor)
        .Field("UpdateBkgColor", &CurrencyDisplay::_updateBkgColor)
        .Field("SwapColors", &CurrencyDisplay::_swapColors)
        .Field("FreeTerm", &CurrencyDisplay::_freeTerm)
        .Field("UseTextAdditions", &CurrencyDisplay::_useTextAdditions)
        .Field("Prefix", &CurrencyDisplay::_prefix)
        .Field("Sufix", &CurrencyDisplay::_suffix)
        .Field("SpriteSize", &CurrencyDisplay::_spriteSize)
        .Field("UsePresetFormat", &CurrencyDisplay::_usePresetFormat)
        .Field("TextField", &CurrencyDisplay::_textField)
        .Field("TextFieldLoc", &CurrencyDisplay::_textFieldLoc)
        .Field("CurrencyImage", &CurrencyDisplay::_currencyImage)
        .Field("Background", &CurrencyDisplay::_background);
}

// ---- Texts --------------------------------------------------------------------------------------

std::string CurrencyDisplay::NumberText(const CurrencyDefinition* definition, double amount) const
{
    if (definition && definition->ConvertCurrency)
        return LargeCurrencyFormatter::Convert(amount, LargeCurrencyFormatter::AbbreviationThreshold);
    return _usePresetFormat ? FormatHelper::FormatLargeNumber(amount) : ToText(amount);
}

void CurrencyDisplay::SetCurrency(double amount)
{
    Ref<CurrencyDefinition> definition = Definition(_currency);
    const bool isUnknown = _currency == CurrencyID::Undefined && !(definition && definition->ConvertCurrency);
    _amount = amount;
    SetCurrencyText(isUnknown ? UnknownAmount : NumberText(definition, amount));
}

void CurrencyDisplay::SetCurrency(CurrencyID currency, double amount)
{
    const bool isUnknown = currency == CurrencyID::Undefined && amount == 0;
    _amount = amount;
    SetCurrencyText(currency, isUnknown ? UnknownAmount : NumberText(Definition(currency), amount));
}

void CurrencyDisplay::SetCurrency(CurrencyID currency, double amount, Color overrideTextColor)
{
    SetCurrency(currency, amount);
    const bool isUnknown = currency == CurrencyID::Undefined && amount == 0;
    if (_textField && !isUnknown)
        _textField->SetColor(overrideTextColor);
}

std::string CurrencyDisplay::GetFormatedValue(double amount) const
{
    return WithAdditions(NumberText(nullptr, amount));
}

std::string CurrencyDisplay::WithAdditions(const std::string& text) const
{
    return _useTextAdditions ? _prefix + text + _suffix : text;
}

void CurrencyDisplay::SetCurrencyText(const std::string& text)
{
    if (_textFieldLoc)
        _textFieldLoc->SetEnabled(false); // it would overwrite the number with its term
    if (_textField)
        _textField->SetText(WithAdditions(text));
}

void CurrencyDisplay::SetCurrencyText(CurrencyID currency, const std::string& text)
{
    UpdateGraphic(currency);
    SetCurrencyText(text);
}

void CurrencyDisplay::SetCurrencyText(CurrencyID currency, const std::string& text, Color color)
{
    SetCurrencyText(currency, text);
    if (_textField)
        _textField->SetColor(color);
}

void CurrencyDisplay::SetPriceToFree()
{
    if (_textFieldLoc)
    {
        _textFieldLoc->SetEnabled(true);
        _textFieldLoc->SetTerm(_freeTerm);
    }
    if (_currencyImage)
        _currencyImage->Owner().SetActive(false);
}

// ---- Icon and colours ---------------------------------------------------------------------------

Ref<CurrencyDefinition> CurrencyDisplay::Definition(CurrencyID currency) const
{
    Ref<Currency> wallet = Currency::Instance();
    return wallet ? wallet->GetCurrencyDefinition(currency) : nullptr;
}

Color CurrencyDisplay::GetTextColor(const CurrencyDefinition& definition) const
{
    return _swapColors ? definition.BackgroundColor() : definition.TextColor();
}

void CurrencyDisplay::UpdateColors(const CurrencyDefinition& definition, Color textColor)
{
    if (_updateTextColor && _textField)
        _textField->SetColor(textColor);
    if (_updateBkgColor && _background)
        _background->SetColor(definition.BackgroundColor());
}

void CurrencyDisplay::UpdateGraphic(CurrencyID currency)
{
    _currency = currency;
    Ref<CurrencyDefinition> definition = Definition(currency);
    if (!definition)
    {
        if (_currencyImage)
            _currencyImage->Owner().SetActive(false);
        return;
    }
    if (_updateIcon && _currencyImage)
    {
        if (Ref<Sprite> sprite = definition->GetSprite(_spriteSize))
            _currencyImage->SetSprite(sprite);
        _currencyImage->Owner().SetActive(true);
    }
    UpdateColors(*definition, GetTextColor(*definition));
}

void CurrencyDisplayMultiSprite::Describe(TypeBuilder<CurrencyDisplayMultiSprite>& type)
{
    type.Base<CurrencyDisplay>().Field("CurrencyImages", &CurrencyDisplayMultiSprite::_currencyImages);
}

void CurrencyDisplayMultiSprite::UpdateGraphic(CurrencyID currency)
{
    _currency = currency;
    Ref<CurrencyDefinition> definition = Definition(currency);
    if (!definition)
    {
        if (_currencyImage)
            _currencyImage->SetEnabled(false);
        return;
    }
    Ref<Sprite> sprite = _updateIcon ? definition->GetSprite(_spriteSize) : nullptr;
    if (sprite && _currencyImage)
    {
        _currencyImage->SetSprite(sprite);
        _currencyImage->SetEnabled(true);
        _currencyImage->Owner().SetActive(true);
    }
    for (const Ref<Image>& image : _currencyImages)
        if (sprite && image)
            image->SetSprite(sprite);
    UpdateColors(*definition, definition->TextColor());
}

void CurrencyAdditionDisplay::Describe(TypeBuilder<CurrencyAdditionDisplay>& type)
{
    type.Base<CurrencyDisplay>().Field("AdditionText", &CurrencyAdditionDisplay::_additionText);
}

void CurrencyAdditionDisplay::SetCurrencyAddition(int amount)
{
    _additionText->SetText("+" + ToText(amount));
    _additionText->Owner().SetActive(true);
}

void CurrencyIconDisplay::Describe(TypeBuilder<CurrencyIconDisplay>& type)
{
    type.Base<Component>()
        .Field("SpriteSize", &CurrencyIconDisplay::_spriteSize)
        .Field("CurrencyImage", &CurrencyIconDisplay::_currencyImage);
}

void CurrencyIconDisplay::SetCurrency(CurrencyID currency)
{
    if (!_currencyImage)
        return;
    Ref<Currency> wallet = Currency::Instance();
    Ref<CurrencyDefinition> definition = wallet ? wallet->GetCurrencyDefinition(currency) : nullptr;
    if (definition)
        if (Ref<Sprite> sprite = definition->GetSprite(_spriteSize))
            _currencyImage->SetSprite(sprite);
    _currencyImage->SetEnabled(definition);
}

} // namespace velk
