#include "engine/ui/UiTypes.h"

#include "engine/core/Assets.h"
#include "engine/draw/Font.h"
#include "engine/draw/Shader.h"
#include "engine/draw/SpriteImage.h"
#include "engine/ui/Button.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Material.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/ReadingDirection.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/RecyclingList.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/VideoPlayer.h"

namespace engine
{
namespace
{

// <sprite name="coin"> in texts: a picture sized to match the letters around it.
bool FindInlineSprite(std::string_view name, draw::InlineSprite& inlined)
{
    const draw::SpriteImage* image = draw::SpriteImages::Find(name);
    if (!image)
        image = draw::SpriteImages::Find(std::string(name) + "_64");
    if (!image || image->Size.y <= 0.f)
        return false;
    constexpr float height = 1.2f; // ems
    inlined.Picture = image;
    inlined.Size = image->Trimmed.Size * (height / image->Size.y);
    return true;
}

} // namespace

void RegisterUiTypes(TypeRegistry& types)
{
    types.Module("ui")
        .Add<Camera, Canvas, CanvasScaler, CanvasGroup, GraphicRaycaster, RectMask>()
        .Add<Image, RawImage, VideoPlayer, Text, PlainText, TextOutline, Localize, LocalizationParameters,
             ReadingDirection>()
        .Add<LayoutElement, HorizontalLayoutGroup, VerticalLayoutGroup, GridLayoutGroup, ContentSizeFitter>()
        .Add<Button, PressEffect, Toggle, Slider, InputField, Dropdown, ScrollView, RecyclingList, ListCell>()
        .Add<Sprite, Texture, Material, Font, FontStyle>();

    draw::TextLayout::SetSpriteSource(&FindInlineSprite);

    // A missing picture is noticed: it shows a placeholder and logs one line.
    Assets::Provide(Type::Of<Sprite>(), [](std::string_view name) -> Ref<Asset> {
        return Make<Sprite>(draw::SpriteImages::Require(name));
    });
    // A piece of art used as a texture: paint maps, masks, lights.
    Assets::Provide(Type::Of<Texture>(), [](std::string_view name) -> Ref<Asset> {
        return Make<Texture>(draw::SpriteImages::Require(name));
    });
    Assets::Provide(Type::Of<Font>(),
                    [](std::string_view name) -> Ref<Asset> { return Make<Font>(draw::Fonts::Find(name)); });
    Assets::Provide(Type::Of<Material>(), [](std::string_view name) -> Ref<Asset> {
        return draw::Shaders::Find(name) ? Make<Material>(name) : nullptr;
    });
}

} // namespace engine
