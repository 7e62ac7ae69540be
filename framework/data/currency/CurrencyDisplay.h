#pragma once

#include "engine/base/Color.h"
#include "engine/core/Component.h"
#include "framework/data/currency/CurrencyAmount.h"
#include "framework/data/currency/CurrencyDefinition.h"

namespace engine
{
class AText;
class Image;
class Localize;
} // namespace engine

namespace velk
{

// Shows an amount with its currency's icon, as defined in the main wallet.
class CurrencyDisplay : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyDisplay>& type);

    CurrencyID CurrentCurrencyID() const { return _currency; }
    void SetCurrentCurrencyID(CurrencyID currency) { UpdateGraphic(currency); }
    double Amount() const { return _amount; }

    virtual void SetCurrency(double amount); // in the currency already shown
    // Undefined with 0 shows "????".
    virtual void SetCurrency(CurrencyID currency, double amount);
    virtual void SetCurrency(CurrencyID currency, double amount, Color overrideTextColor);
    void SetCurrency(const CurrencyAmount& amount) { SetCurrency(amount.ID, amount.Value); }
    void SetCurrency(const CurrencyAmount& amount, Color overrideTextColor)
    {
        SetCurrency(amount.ID, amount.Value, overrideTextColor);
    }

    void SetCurrencyText(const std::string& text);
    void SetCurrencyText(CurrencyID currency, const std::string& text);
    void SetCurrencyText(CurrencyID currency, const std::string& text, Color color);
    // The word for a free price, without an icon.
    void SetPriceToFree();

    AText* TextField() const { return _textField; }
    Image* CurrencyImage() const { return _currencyImage; } // may be null

    // The amount as it looks in this display, but never shortened.
    std::string GetFormatedValue(double amount) const;

protected:
    virtual void UpdateGraphic(CurrencyID currency);
    virtual Color GetTextColor(const CurrencyDefinition& definition) const;

    Ref<CurrencyDefinition> Definition(CurrencyID currency) const; // null if the wallet doesn't know it
    void UpdateColors(const CurrencyDefinition& definition, Color textColor);

    bool _updateIcon = true;
    velk::SpriteSize _spriteSize = velk::SpriteSize::Normal;
    Ref<Image> _currencyImage;
    CurrencyID _currency = CurrencyID::Undefined;

private:
    std::string NumberText(const CurrencyDefinition* definition, double amount) const;
    std::string WithAdditions(const std::string& text) const;

    bool _updateTextColor = false, _updateBkgColor = false, _swapColors = false;
    std::string _freeTerm;
    bool _useTextAdditions = false;
    std::string _prefix, _suffix;
    bool _usePresetFormat = true;
    Ref<AText> _textField;
    Ref<Localize> _textFieldLoc;
    Ref<Image> _background;
    double _amount = 0;
};

// Several images show the same icon.
class CurrencyDisplayMultiSprite : public CurrencyDisplay
{
public:
    static void Describe(TypeBuilder<CurrencyDisplayMultiSprite>& type);

protected:
    void UpdateGraphic(CurrencyID currency) override;

private:
    std::vector<Ref<Image>> _currencyImages;
};

// Has a second text for the latest gain: "+25".
class CurrencyAdditionDisplay : public CurrencyDisplay
{
public:
    static void Describe(TypeBuilder<CurrencyAdditionDisplay>& type);
    void SetCurrencyAddition(int amount);

private:
    Ref<AText> _additionText;
};

// Only the icon.
class CurrencyIconDisplay : public Component
{
public:
    static void Describe(TypeBuilder<CurrencyIconDisplay>& type);
    void SetCurrency(CurrencyID currency);
    void SetSpriteSize(velk::SpriteSize size) { _spriteSize = size; } // applies from the next currency on

private:
    velk::SpriteSize _spriteSize = velk::SpriteSize::Normal;
    Ref<Image> _currencyImage;
};

} // namespace velk
