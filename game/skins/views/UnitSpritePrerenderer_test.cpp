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
        Place = &SceneObject::New("Place", &Studio->Owner(), true);
        Place->Add<Canvas>().SetMode(CanvasMode::World);
        Place->SetLocalScale(1); // one unit for each unit of the canvas
        Place->SetSize({320, 240});
        Studio->InstanceParentBuild = Place;
    }
    // The pixels of whatever is in the place now, in front of a coloured background.
    std::vector<uint8_t> Seen() const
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
    SceneObject* Place;
};

TEST_F(Prerendering, ThePrerenderedPictureMatchesTheUnit)
{
    if (!draw::Graphics::HasRealRenderer())
        GTEST_SKIP() << "no OpenGL ES here";
    // Soft edges, a translucent part and a rotated one.
    SceneObject& shelf = SceneObject::New("Shelf"); // out of sight
    shelf.SetLocalPosition({5000, 0, 0});
    SceneObject& unit = SceneObject::New("Unit", &shelf, true);
    const auto add = [&](const char* picture, glm::vec2 at, glm::vec2 size, Color color) {
        SceneObject& part = SceneObject::New(picture, &unit, true);
        part.SetAnchoredPosition(at);
        part.SetSize(size);
        part.SetLocalEuler({0, 0, at.x});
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
    EXPECT_TRUE(Place->Children().empty());

    SceneObject& live = Instantiate(unit, Place);
    live.SetLocalScale(0.35f);
    const std::vector<uint8_t> expected = Seen();
    DestroyImmediate(&live);
    Frame();
    ASSERT_NE(Seen(), expected) << "the place is empty now";

    Image& picture = SceneObject::New("Picture", Place, true).Add<Image>();
    picture.Owner().SetSize(glm::vec2(PictureSize));
    picture.SetSprite(gem->SpriteFront());
    const std::vector<uint8_t> seen = Seen();
    constexpr int rounding = 3; // out of 255, as the colours are blended twice
    for (size_t i = 0; i < seen.size(); ++i)
        ASSERT_NEAR(seen[i], expected[i], rounding) << "at " << i;
}

} // namespace
} // namespace game
