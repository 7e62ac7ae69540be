#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

class GameMode;

// Shows the unit that a special offer contains. A theme may have its own display.
class ASpecialOfferUnitDisplay : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<ASpecialOfferUnitDisplay>& type);

    virtual void Display(GameMode& mode, const AUnitSkinDefinition& unit, int percentage);

private:
    Ref<AText> _discountPercentageDisplay; // may be null
};

// Shows the unit's picture.
class SpecialOfferUnitDisplay_FrontSprite : public ASpecialOfferUnitDisplay
{
public:
    static void Describe(TypeBuilder<SpecialOfferUnitDisplay_FrontSprite>& type);
    void Display(GameMode& mode, const AUnitSkinDefinition& unit, int percentage) override;

private:
    Ref<Image> _unitImage;
};

// Shows the unit as it looks on the board, for themes that build their units from parts.
class SpecialOfferUnitDisplay_UnitViewTemplate : public ASpecialOfferUnitDisplay
{
public:
    static void Describe(TypeBuilder<SpecialOfferUnitDisplay_UnitViewTemplate>& type);
    void Display(GameMode& mode, const AUnitSkinDefinition& unit, int percentage) override;

private:
    Ref<SceneObject> _templateSpawnParent;
    Ref<SceneObject> _placeholder; // may be null
    Ref<SceneObject> _currentInstance;
};

} // namespace game
