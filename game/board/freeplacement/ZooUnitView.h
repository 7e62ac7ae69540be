#pragma once

#include "game/skins/units/AnimalSkins.h"
#include "game/skins/views/AUnitView.h"
#include "game/skins/views/RelativeSize.h"

namespace game
{

// An animal, sized relative to the largest one in the zoo. It stands on a piece of its own land, which it
// leaves behind when it walks.
class ZooUnitView : public AUnitView
{
public:
    static void Describe(TypeBuilder<ZooUnitView>& type);

    Ref<Image> UnitSprite;             // the whole picture; its outline is where the animal can be touched
    Ref<Image> Standing, Step, Shadow; // shown while it walks; may be null

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    const Image* ColliderImage() const { return UnitSprite; }

    void OnDespawned() override { _size.UnregisterSize(); }
    void OnDestroy() override;

private:
    RelativeSize _size;
};

} // namespace game
