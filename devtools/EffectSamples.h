#pragma once

#include <deque>

#include "engine/ui/Image.h"
#include "engine/ui/Texture.h"
#include "framework/effects/mesh/MeshMerger.h"
#include "game/shell/layout/Vector2Spring.h"
#include "game/skins/views/AUnitView.h"
#include "game/skins/views/UnitSpritePrerenderer.h"

// For the gallery: effects that only code can start.
namespace devtools
{

// A picture of ten thousand pieces, of which some are always missing. All are drawn in one call.
class PictureOfPieces : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<PictureOfPieces>& type);
    void OnStart() override;
    void OnFrame() override;

private:
    static constexpr int PiecesPerSide = 100;
    velk::MergedMeshID AddPiece(int piece);

    engine::Ref<engine::Texture> _picture;
    engine::Ref<engine::Mesh> _piece; // one unit wide
    int _maxMissing = 400;

    engine::Ref<velk::MeshMerger> _merger;
    engine::Ref<engine::Material> _material;
    std::vector<velk::MergedMeshID> _pieces;
    std::deque<int> _missing;
};

// A cloth for the skinned renderer on the same object. Its bones hold it from left to right, and share what
// lies between them.
class FlagMesh : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<FlagMesh>& type) { type.Base<engine::Component>(); }
    void OnCreate() override;
};

// Shows what the main camera sees, blurred. A tap takes a new picture.
class BlurredView : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<BlurredView>& type);
    void Take(); // for a button
    void OnStart() override { Take(); }

private:
    int _width = 270, _radius = 4, _iterations = 2;
};

// Hangs on a spring. A tap pulls it somewhere else.
class SpringSample : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<SpringSample>& type);
    void Pull(); // for a button
    void OnStart() override;
    void OnFrame() override;

private:
    game::Vector2Spring _spring{{0.f, 0.f}, 90.f, 0.05f};
    glm::vec2 _middle{0.f};
};

// A unit that is assembled from parts, and next to it the pictures that the prerenderer makes of it.
class PrerenderedUnit : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<PrerenderedUnit>& type);
    void Next(); // for a button
    void OnStart() override { Next(); }

private:
    engine::Routine Show();

    engine::Ref<game::AGameModeSkin> _theme;
    engine::Ref<engine::SceneObject> _unitParent; // of the live one
    std::vector<engine::Ref<game::AUnitView>> _pictures;

    int _level = 0;
    engine::Ref<engine::SceneObject> _unit;
};

} // namespace devtools
