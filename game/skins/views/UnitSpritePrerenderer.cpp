#include "game/skins/views/UnitSpritePrerenderer.h"

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Texture.h"
#include "game/skins/views/AUnitView.h"

namespace game
{
namespace
{

constexpr float InstanceScale = 0.35f;

} // namespace

void UnitSpritePrerenderer::Describe(TypeBuilder<UnitSpritePrerenderer>& type)
{
    type.Base<Component>()
        .Field("camera", &UnitSpritePrerenderer::RenderCamera)
        .Field("sizeInSlot", &UnitSpritePrerenderer::ImageSizeInSlot)
        .Field("sizeOnTrack", &UnitSpritePrerenderer::ImageSizeOnTrack)
        .Field("parentInSlot", &UnitSpritePrerenderer::InstanceParentBuild)
        .Field("parentOnTrack", &UnitSpritePrerenderer::InstanceParentTop);
}

Routine UnitSpritePrerenderer::RenderUnitRoutine(Ref<AUnitSkinDefinition> skin, Ref<AGameModeSkin> modeSkin)
{
    Sprite* roofNumber = modeSkin->GetRoofNumber(*skin);
    const Ref<SceneObject> inSlot = modeSkin->GetUnitTemplateInSlot(skin);
    const Ref<SceneObject> onTrack = modeSkin->GetUnitTemplateOnTrack(skin);
    const bool hasTwoPictures = skin->SpriteTop() != skin->SpriteFront();
    Ref<Sprite> picture;
    if (inSlot)
    {
        co_await RenderInternal(skin, roofNumber, inSlot, InstanceParentBuild, ImageSizeInSlot, picture);
        skin->SetSpriteFront(picture);
    }
    if (onTrack && onTrack != inSlot && hasTwoPictures)
    {
        co_await RenderInternal(skin, roofNumber, onTrack, InstanceParentTop, ImageSizeOnTrack, picture);
        skin->SetSpriteTop(picture);
    }
}

Routine UnitSpritePrerenderer::RenderInternal(Ref<AUnitSkinDefinition> skin, Sprite* roofNumber,
                                              Ref<SceneObject> original, Ref<SceneObject> parent, int size,
                                              Ref<Sprite>& picture)
{
    const Ref<Texture> target = Texture::Temporary({size, size});
    RenderCamera->SetTargetTexture(target);
    const Ref<SceneObject> unit = &Instantiate(*original, parent);
    unit->SetLocalScale(InstanceScale);
    if (auto* view = unit->GetInChildren<AUnitView>(true))
    {
        view->ApplySkin(*skin, roofNumber);
        view->SkipAllAnimations();
    }
    for (ParticleSystem* particles : unit->GetAllInChildren<ParticleSystem>())
    {
        particles->Stop(false);
        particles->Clear(false);
    }
    co_await NextFrame();

    RenderCamera->RenderWithShader("UI/Colorize");
    RenderCamera->SetTargetTexture(nullptr);
    picture = Make<Sprite>(target);
    Destroy(unit.Get());
    co_await NextFrame();
}

} // namespace game
