#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/economy_ui/shop/ScrollerEntry.h"

namespace velk
{
class CurrencyDisplay;
}

namespace game
{

class AUnitSkinDefinition;
class UnitPurchaseDisplay;

// A unit in the shop. Units that the player hasn't discovered are dark shapes without a name.
class ShopUnitEntryDisplay : public AScrollerEntryDisplay<ShopUnitEntryData>
{
public:
    static void Describe(TypeBuilder<ShopUnitEntryDisplay>& type);

    int Level() const { return Data ? Data->Level : 0; }

    void RefreshCellView() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    AUnitSkinDefinition& Skin() const;
    void ShowDiscovered(bool isDiscovered);

    Ref<AText> _itemLevel, _itemName;
    Ref<Image> _levelTag; // behind the level; may be null
    Color _nameColor{0.91f, 0.91f, 0.91f};
    Color _unknownNameColor{0.5f, 0.5f, 0.5f};
    Ref<UnitPurchaseDisplay> _unitPurchaseDisplay;
    Ref<SceneObject> _earningsParent;
    Ref<CurrencyDisplay> _earningsPerSecond;
    Ref<SceneObject> _shadow;       // may be null
    Ref<SceneObject> _undiscovered; // shown only over undiscovered units; may be null
};

} // namespace game
