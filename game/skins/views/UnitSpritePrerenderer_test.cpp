#include <gmock/gmock.h>

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Texture.h"
#include "framework/effects/EffectWorld.h"
#include "game/skins/GameModeSkins.h"
#include "game/skins/views/UnitSpritePrerenderer.h"

namespace game
{
namespace
{

class Prerendering : public EffectWorld
{
protected:
    static constexpr int PictureSize = 128; // in pixels, and also in units that the camera sees

    Prerendering() : EffectWorld(true)
    {
        Studio = &SceneObject::New("Studio").Add<UnitSpritePrerenderer>();
        Studio->ImageSizeInSlot = PictureSize;
        Studio->RenderCamera = &SceneObject::New("Eye", &Studio->Owner()).Add<Camera>();
        Studio->RenderCamera->SetOrthographicSize(PictureSize / 2);
        Studio->RenderCamera->SetBackground({0, 0, 0, 0});
        Studio->RenderCamera->Owner().SetLocalPosition({0, 0, -10});
        UnitParent = &SceneObject::New("Place", &Studio->Owner(), true);
        UnitParent->Add<Canvas>().SetMode(CanvasMode::World);
        UnitParent->SetLocalScale(1); // one unit for each unit of the canvas
        UnitParent->SetSize({320, 240});
        Studio->InstanceParentBuild = UnitParent;
    }

    // The pixels of what the parent contains now, in front of a coloured background.
    std::vector<uint8_t> Capture() const
    {
        const Ref<Texture> target = Texture::Temporary({PictureSize, PictureSize});
        Camera& camera = *Studio->RenderCamera;
        camera.SetBackground({0.2f, 0.6f, 0.9f});
        camera.SetTargetTexture(target);
        camera.RenderNow();
        camera.SetTargetTexture(nullptr);
        return target->ReadPixels();
    }

    UnitSpritePrerenderer* Studio;
    SceneObject* UnitParent;
};

TEST_F(Prerendering, ThePrerenderedPictureMatchesTheUnit)
{
    if (!draw::Graphics::HasRealRenderer())
        GTEST_SKIP() << "no OpenGL ES here";
    // Soft edges, a translucent part and a rotated one.
    SceneObject& shelf = SceneObject::New("Shelf"); // out of sight
    shelf.SetLocalPosition({5000, 0, 0});
    SceneObject& unit = SceneObject::New("Unit", &shelf, true);
    const auto add = [&](const char* picture, glm::vec2 position, glm::vec2 size, Color color) {
        SceneObject& part = SceneObject::New(picture, &unit, true);
        part.SetAnchoredPosition(position);
        part.SetSize(size);
        part.SetLocalEuler({0, 0, position.x});
        Image& image = part.Add<Image>();
        image.SetSprite(Assets::Load<Sprite>(picture));
        image.SetColor(color);
    };
    add("car_05", {0, 0}, {320, 240}, {});
    add("diamond_64", {40, 50}, {90, 90}, {1, 0.7f, 0.7f, 0.6f});

    auto theme = Make<GemsGameModeSkin>();
    auto gem = Make<GemSkinDefinition>();
    gem->Template = &unit;
    theme->UnitSkins = {gem};
    Studio->Start(Studio->RenderUnitRoutine(gem, theme));
    Run(std::chrono::milliseconds(200));
    ASSERT_NE(gem->SpriteFront(), nullptr);
    EXPECT_TRUE(UnitParent->Children().empty());

    SceneObject& live = Instantiate(unit, UnitParent);
    live.SetLocalScale(0.35f);
    const std::vector<uint8_t> expected = Capture();
    DestroyImmediate(&live);
    Frame();
    ASSERT_NE(Capture(), expected) << "the place is empty now";

    Image& picture = SceneObject::New("Picture", UnitParent, true).Add<Image>();
    picture.Owner().SetSize(glm::vec2(PictureSize));
    picture.SetSprite(gem->SpriteFront());
    const std::vector<uint8_t> actual = Capture();
    constexpr int Tolerance = 3; // out of 255, as the colours are blended twice
    for (size_t i = 0; i < actual.size(); ++i)
        ASSERT_NEAR(actual[i], expected[i], Tolerance) << "at " << i;
}

} // namespace
} // namespace game
