#pragma once

#include "game/board/items/SlotUnitControllerAlwaysEarning.h"
#include "game/board/themes/AssembledView.h"
#include "game/skins/units/AnimalSkins.h"

// Animals and fish on their slots, put together from pieces.
namespace game
{

// A unit that is always in motion and celebrates when a round pays.
class AAnimatedSlotUnit : public SlotUnitControllerAlwaysEarning
{
public:
    static void Describe(TypeBuilder<AAnimatedSlotUnit>& type);

protected:
    void OnFinishReached(CurrencyAmount earnings) override;

    AssembledView _view;
};

// An animal on the pillow of its slot, see AnimalSlotPillowController. Its level and bar have its colour.
class APillowSlotUnit : public AAnimatedSlotUnit
{
public:
    static void Describe(TypeBuilder<APillowSlotUnit>& type) { type.Base<AAnimatedSlotUnit>(); }

protected:
    template <class Skin, class View>
    void ShowAnimal(AUnitSkinDefinition& skin);
    Color GetEarningFillColor() const override { return _effectsColor; }
    Color GetEarningFillHighlightColor() const override { return _effectsColor; }

private:
    Color _effectsColor;
};

class AnimalSlotUnitControllerNew : public APillowSlotUnit
{
protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
};

class AnimalSlotUnitControllerSmol : public APillowSlotUnit
{
protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
};

class AnimalSlotUnitControllerOld : public AAnimatedSlotUnit
{
protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
};

// The same animal in a theme whose track it can run on.
class AnimalSlotUnitController_WithTrack : public SlotUnitController
{
public:
    static void Describe(TypeBuilder<AnimalSlotUnitController_WithTrack>& type);

protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;

private:
    AssembledView _view;
};

// A shark, whose bar fills with bubbles in its colour.
class SharkSlotUnitController : public AAnimatedSlotUnit
{
protected:
    void ApplySkin(AUnitSkinDefinition& skin) override;
    Color GetEarningFillColor() const override { return _sharkEarningFillColor; }
    Color GetEarningFillHighlightColor() const override { return _sharkEarningFillHighlightColor; }

private:
    void SetBubbleColor(Color color);

    Color _sharkEarningFillColor, _sharkEarningFillHighlightColor;
};

} // namespace game
