#include "framework/effects/material/ShinyAnimator.h"

#include <algorithm>
#include <array>

#include <glm/common.hpp>

#include "engine/core/Assets.h"
#include "engine/core/RunStatic.h"
#include "engine/ui/Image.h"

namespace velk
{
namespace
{

constexpr draw::PropertyId Distortion = draw::PropertyIdOf("_Distortion");

// The lights that come with the game, in the order of `ShinyType`.
class ShinyShared
{
public:
    static ShinyShared& Instance()
    {
        static RunStatic<ShinyShared> shared;
        return *shared;
    }
    bool IsInDatabase(const Texture* texture) const
    {
        return texture && std::ranges::find(_textures, texture, &Ref<Texture>::Get) != _textures.end();
    }
    Texture* GetTexture(ShinyAnimator::ShinyType type) const
    {
        return _textures[std::min(size_t(type), _textures.size() - 1)];
    }

private:
    std::array<Ref<Texture>, 4> _textures{
        Assets::Load<Texture>("ShinyClassic"), Assets::Load<Texture>("ShinyLeft"),
        Assets::Load<Texture>("ShinyTop"), Assets::Load<Texture>("ShinyCenter")};
};

} // namespace

void ShinyAnimator::ShinySettings::Describe(TypeBuilder<ShinySettings>& type)
{
    type.Field("lightSize", &ShinySettings::LightSize)
        .Field("lightOnly", &ShinySettings::LightOnly)
        .Field("lightBump", &ShinySettings::LightBump)
        .Field("intensity", &ShinySettings::Intensity);
}

void ShinyAnimator::Describe(TypeBuilder<ShinyAnimator>& type)
{
    type.Base<TimeAnimatorEngine>()
        .Implements<IMeshEffect>()
        .Field("type", &ShinyAnimator::Type)
        .Field("texture", &ShinyAnimator::ShinyTexture)
        .Field("move", &ShinyAnimator::ShinyMove)
        .Field("color", &ShinyAnimator::ShinyColor)
        .Field("settings", &ShinyAnimator::Settings);
}

void ShinyAnimator::OnCreate()
{
    TimeAnimatorEngine::OnCreate();
    Init();
}

void ShinyAnimator::OnEnable()
{
    TimeAnimatorEngine::OnEnable();
    Init();
    SetAllValues();
}

void ShinyAnimator::Init()
{
    if (_dynamicMaterial)
        return;
    _dynamicMaterial = Get<DynamicMaterial>();
    SetAllValues();
}

void ShinyAnimator::ChooseTexture()
{
    const ShinyShared& shared = ShinyShared::Instance();
    const bool isShared = shared.IsInDatabase(ShinyTexture);
    if (Type != ShinyType::CUSTOM && !isShared && ShinyTexture != _customTexture)
        Type = ShinyType::CUSTOM; // the designer named one
    if (Type != ShinyType::CUSTOM)
        ShinyTexture = shared.GetTexture(Type);
    else if (isShared)
        ShinyTexture = _customTexture;
    else
        _customTexture = ShinyTexture;
}

Material* ShinyAnimator::ShiningMaterial() const
{
    Material* material = _dynamicMaterial && _dynamicMaterial->IsActiveAndEnabled()
                             ? _dynamicMaterial->GetMaterial()
                             : nullptr;
    return material && material->Has(Distortion) ? material : nullptr;
}

void ShinyAnimator::SetAllValues()
{
    ChooseTexture();
    Material* material = ShiningMaterial();
    if (!material)
        return;
    material->SetFloat(draw::PropertyIdOf("_LightSize"), Settings.LightSize);
    material->SetFloat(draw::PropertyIdOf("_Intensity"), Settings.Intensity);
    material->SetFloat(draw::PropertyIdOf("_OnlyLight"), Settings.LightOnly);
    material->SetFloat(draw::PropertyIdOf("_LightBump"), Settings.LightBump);
    material->SetVector(draw::PropertyIdOf("_TexcoordAtlas"),
                        _dynamicMaterial->GetRendererWrapper().GetTextureCoords());
    material->SetVector(draw::PropertyIdOf("_ColorShiny"), ShinyColor.Evaluate(m_ProgressValue).ToVector());
    material->SetTexture(draw::PropertyIdOf("_MainTex2"), ShinyTexture);
}

void ShinyAnimator::UpdateProgress(float progressValue, bool turnOff)
{
    if (!_dynamicMaterial || !_dynamicMaterial->IsActiveAndEnabled())
        return;
    _dynamicMaterial->SetShiny(!turnOff);
    if (turnOff)
        return;
    if (std::string key = _dynamicMaterial->GetRendererWrapper().GetHasCodeWraper();
        key != _lastAppearanceKey)
    {
        _lastAppearanceKey = std::move(key);
        SetAllValues();
    }
    if (Material* material = ShiningMaterial())
    {
        material->SetVector(draw::PropertyIdOf("_ColorShiny"), ShinyColor.Evaluate(progressValue).ToVector());
        material->SetFloat(Distortion, glm::mix(ShinyMove.x, ShinyMove.y, progressValue));
    }
}

// A nine-slice picture is stretched unevenly over its rectangle, but the light must cross it evenly.
void ShinyAnimator::ModifyMesh(MeshBuffer& mesh)
{
    const auto* image = Get<Image>();
    if (!image || !image->GetSprite() || image->GetSprite()->Border() == glm::vec4(0) || !ShiningMaterial())
        return;
    const Rect rect = image->DrawingRect();
    std::vector<draw::VertexExtras>& extras = mesh.Extras();
    for (size_t i = 0; i < extras.size(); ++i)
        extras[i].UV1 = glm::vec4((glm::vec2(mesh.Vertices[i].Position) - rect.Min) / rect.Size, 1, 0);
}

} // namespace velk
