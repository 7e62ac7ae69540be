#include "devtools/EffectSamples.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/base/Random.h"
#include "engine/core/Scene.h"
#include "framework/effects/core/ScreenshotHelper.h"
#include "game/skins/views/AUnitView.h"

namespace devtools
{

using namespace engine;

// ---- Merged meshes ------------------------------------------------------------------------------

void PictureOfPieces::Describe(TypeBuilder<PictureOfPieces>& type)
{
    type.Base<Component>()
        .Field("picture", &PictureOfPieces::_picture, Field::Main)
        .Field("piece", &PictureOfPieces::_piece)
        .Field("away", &PictureOfPieces::_maxMissing);
}

void PictureOfPieces::OnStart()
{
    _merger = Get<velk::MeshMerger>();
    _material = Make<Material>();
    _material->SetTexture(draw::PropertyIdOf("_MainTex"), _picture);
    for (int piece = 0; piece < PiecesPerSide * PiecesPerSide; ++piece)
        _pieces.push_back(AddPiece(piece));
}

velk::MergedMeshID PictureOfPieces::AddPiece(int piece)
{
    const float side = 1.f / PiecesPerSide;
    const glm::vec2 corner = glm::vec2(piece % PiecesPerSide, piece / PiecesPerSide) * side;
    const Rect area = Owner().GetRect();
    const glm::mat4 transform =
        glm::scale(glm::translate(glm::mat4(1), glm::vec3(area.Lerp(corner + side * 0.5f), 0)),
                   glm::vec3(area.Size * side, 1));
    return _merger->EnqueueMesh(_material, *_piece, transform,
                                std::make_shared<velk::MeshUVModification>(glm::vec2(side), corner));
}

void PictureOfPieces::OnFrame()
{
    constexpr int RemovedPerFrame = 10;
    for (int i = 0; i < RemovedPerFrame; ++i)
    {
        const int piece = random::Range(0, int(_pieces.size()));
        if (_merger->EnqueueMeshRemoval(_pieces[size_t(piece)]))
            _missing.push_back(piece);
    }
    for (; int(_missing.size()) > _maxMissing; _missing.pop_front())
        _pieces[size_t(_missing.front())] = AddPiece(_missing.front());
}

void FlagMesh::OnCreate()
{
    constexpr int Columns = 13;
    auto& renderer = *Get<SkinnedMeshRenderer>();
    const auto bones = float(renderer.Bones().size() - 1);
    Ref<Mesh> cloth = Make<Mesh>();
    std::vector<int> triangles;
    for (int column = 0; column < Columns; ++column)
    {
        const float x = float(column) / (Columns - 1);
        const int bone = int(x * bones);
        const float weight = x * bones - float(bone);
        for (const float y : {0.f, 1.f})
        {
            cloth->Vertices.emplace_back(x - 0.5f, (y - 0.5f) * 0.7f, 0);
            cloth->Uvs[0].emplace_back(x, y);
            cloth->BoneWeights.push_back({{bone, std::min(bone + 1, int(bones))}, {1 - weight, weight}});
        }
        if (const int corner = column * 2; column > 0)
            triangles.insert(triangles.end(),
                             {corner - 2, corner - 1, corner + 1, corner - 2, corner + 1, corner});
    }
    cloth->SetTriangles(triangles);
    renderer.SetSharedMesh(cloth);
}

// ---- Blurred screenshots ------------------------------------------------------------------------

void BlurredView::Describe(TypeBuilder<BlurredView>& type)
{
    type.Base<Component>()
        .Field("width", &BlurredView::_width)
        .Field("radius", &BlurredView::_radius)
        .Field("iterations", &BlurredView::_iterations)
        .Operation("Take", &BlurredView::Take);
}

void BlurredView::Take()
{
    Image& image = *Get<Image>();
    image.SetEnabled(false); // keeps it out of its own picture
    image.SetSprite(velk::ScreenshotHelper::TakeScreenshot(_width, _radius, _iterations));
    image.SetEnabled(true);
}

// ---- Springs ------------------------------------------------------------------------------------

void SpringSample::Describe(TypeBuilder<SpringSample>& type)
{
    type.Base<Component>().Operation("Pull", &SpringSample::Pull);
}

void SpringSample::OnStart()
{
    _middle = Owner().AnchoredPosition();
    _spring.SetValueImmediate(_middle);
}

void SpringSample::Pull()
{
    constexpr float Reach = 70;
    _spring.TargetValue = _middle + glm::vec2(random::Range(-Reach, Reach), random::Range(-Reach, Reach));
}

void SpringSample::OnFrame()
{
    _spring.Update(Time::DeltaTime());
    Owner().SetAnchoredPosition(_spring.Value());
}

// ---- Prerendered units --------------------------------------------------------------------------

void PrerenderedUnit::Describe(TypeBuilder<PrerenderedUnit>& type)
{
    type.Base<Component>()
        .Field("theme", &PrerenderedUnit::_theme)
        .Field("live", &PrerenderedUnit::_unitParent)
        .Field("pictures", &PrerenderedUnit::_pictures)
        .Operation("Next", &PrerenderedUnit::Next);
}

void PrerenderedUnit::Next()
{
    _level = _level % _theme->GetUnitSkinCount() + 1;
    StopAllRoutines();
    Start(Show());
}

Routine PrerenderedUnit::Show()
{
    game::AUnitSkinDefinition* skin = _theme->GetUnitSkinByLevel(_level);
    if (_unit)
        Destroy(_unit);
    _unit = &Instantiate(*_theme->GetUnitTemplateInSlot(skin), _unitParent);
    if (auto* view = _unit->GetInChildren<game::AUnitView>())
    {
        view->ApplySkin(*skin, _theme->GetRoofNumber(*skin));
        view->SkipAllAnimations();
    }
    // The prerenderer is out of sight of all other cameras.
    for (auto* prerenderer : Scenes::FindComponents<game::UnitSpritePrerenderer>())
        co_await prerenderer->RenderUnitRoutine(skin, _theme);
    for (const Ref<game::AUnitView>& picture : _pictures)
    {
        picture->Owner().SetActive(true);
        picture->ApplySkin(*skin, nullptr);
    }
}

} // namespace devtools
