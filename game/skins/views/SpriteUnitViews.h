#pragma once

#include "engine/ui/Text.h"
#include "game/skins/views/AUnitView.h"

// Units assembled from the pictures in their skin. Any of the images may be null.
namespace game
{

class GemView : public AUnitView
{
public:
    static void Describe(TypeBuilder<GemView>& type);
    Ref<Image> MainImage;
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
};

// Has its own pillow, for places without one.
class AAnimalOnPillowView : public AUnitView
{
public:
    static void Describe(TypeBuilder<AAnimalOnPillowView>& type);
    Ref<Image> Pillow;
    Ref<SceneObject> PillowParts; // the whole pillow
    void SetPillowVisible(bool visible);
};

class AnimalViewNew : public AAnimalOnPillowView
{
public:
    static void Describe(TypeBuilder<AnimalViewNew>& type);
    Ref<Image> Head, Body, EyesOpen, EyesAccessory, Tail;
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
};

// Each animal has a template of its own; only the pillow changes.
class AnimalViewOld : public AUnitView
{
public:
    static void Describe(TypeBuilder<AnimalViewOld>& type);
    Ref<Image> Pillow;
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
};

class AnimalViewSmol : public AAnimalOnPillowView
{
public:
    static void Describe(TypeBuilder<AnimalViewSmol>& type);
    Ref<Image> Body, EyesOpen;
    std::vector<Ref<Image>> Ears, Legs;
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
};

// A soccer player with a number.
class PuppetView : public AUnitView
{
public:
    static void Describe(TypeBuilder<PuppetView>& type);
    Ref<Image> Head, Body, BodyDetail;
    std::vector<Ref<Image>> Hands, Sleeves, SleeveDetails, Gloves, Boots;
    Ref<AText> LevelNumber;
    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
};

} // namespace game
