#include "framework/effects/canvas/CanvasScalerCustom.h"

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Texture.h"

namespace velk
{
namespace
{

struct Shared
{
    Ref<CanvasScalerCustom> Instance;
    glm::vec3 Scale{1};
    Ref<Sprite> Black;
};
RunStatic<Shared> TheShared;

constexpr int BorderOrder = 100;

Sprite* BlackPixel()
{
    if (!TheShared->Black)
    {
        constexpr uint8_t black[] = {0, 0, 0, 255};
        TheShared->Black = Make<Sprite>(Texture::FromPixels({1, 1}, black));
    }
    return TheShared->Black;
}

} // namespace

void CanvasScalerSettings::Describe(TypeBuilder<CanvasScalerSettings>& type)
{
    type.Base<Asset>()
        .Field("width", &CanvasScalerSettings::RefrenceWidth)
        .Field("height", &CanvasScalerSettings::RefrenceHeight)
        .Field("shiftTop", &CanvasScalerSettings::ShiftYTop)
        .Field("shiftBottom", &CanvasScalerSettings::ShiftYBottom)
        .Field("z", &CanvasScalerSettings::DefaultZ)
        .Field("maxAspect", &CanvasScalerSettings::MaximumAspectRatio)
        .Field("minAspect", &CanvasScalerSettings::MinimumAspectRatio)
        .Field("blackBorder", &CanvasScalerSettings::BlackBorder);
}

void CanvasScalerCustom::Describe(TypeBuilder<CanvasScalerCustom>& type)
{
    type.Base<UpdateInEditorCore>()
        .Field("settings", &CanvasScalerCustom::_settings, Field::Main)
        .Field("canvas", &CanvasScalerCustom::_canvas)
        .Field("camera", &CanvasScalerCustom::_camera)
        .Operation("Refresh", &CanvasScalerCustom::Refresh);
}

Ref<CanvasScalerCustom> CanvasScalerCustom::Instance()
{
    return TheShared->Instance;
}

glm::vec3 CanvasScalerCustom::CanvasScale()
{
    return TheShared->Scale;
}

void CanvasScalerCustom::OnCreate()
{
    UpdateInEditorCore::OnCreate();
    TheShared->Instance = this;
}

void CanvasScalerCustom::OnStart()
{
    UpdateInEditorCore::OnStart();
    Refresh();
}

void CanvasScalerCustom::OnDestroy()
{
    UpdateInEditorCore::OnDestroy();
    RemoveBorder();
}

void CanvasScalerCustom::Refresh()
{
    if (!_camera)
        return log::Warning("Camera object not setup");
    if (!_canvas)
        return log::Warning("Canvas object not setup");
    if (!_settings)
        return log::Warning("Canvas scaler settings not setup");
    const CanvasScalerSettings& s = *_settings;
    const glm::vec2 screen = Screen::Size(), reference(s.RefrenceWidth, s.RefrenceHeight);

    _camera->SetOrthographicSize(screen.y * 0.5f); // a world unit is a pixel
    const float usable = screen.y - s.ShiftYBottom - s.ShiftYTop;
    _scale = glm::vec2(screen.x, usable) / reference;
    const float aspect = screen.x / usable;
    if (aspect > s.MaximumAspectRatio)
        _scale.x *= s.MaximumAspectRatio / aspect;
    else if (aspect < s.MinimumAspectRatio)
        _scale.y = reference.x / reference.y * _scale.x / s.MinimumAspectRatio;
    TheShared->Scale = {_scale.x, _scale.y, _scale.y};
    _offset = (screen - _scale * reference) * 0.5f;

    // Shifted only as far as the free bands require.
    _shiftY = std::max(s.ShiftYBottom - _offset.y, 0.f) - std::max(s.ShiftYTop - _offset.y, 0.f);

    SceneObject& canvas = _canvas->Owner();
    canvas.SetLocalScale(TheShared->Scale);
    canvas.SetLocalPosition({0, _shiftY, s.DefaultZ});
    if (s.BlackBorder)
        RenderBorder();
    else
        RemoveBorder();
}

void CanvasScalerCustom::RenderBorder()
{
    const glm::vec2 half(_settings->RefrenceWidth * 0.5f, _settings->RefrenceHeight * 0.5f);
    const float screenWidth = Screen::Width() / _scale.x;
    const float topHeight = (_offset.y - _shiftY) / _scale.y, bottomHeight = (_offset.y + _shiftY) / _scale.y;
    const float sideWidth = _offset.x / _scale.x;
    struct Bar
    {
        const char* Name;
        glm::vec2 Size, Position;
        float Thickness;
    };
    const Bar bars[] = {
        {"~Top", {screenWidth, topHeight}, {0, half.y + topHeight * 0.5f}, topHeight},
        {"~Bottom", {screenWidth, bottomHeight}, {0, -half.y - bottomHeight * 0.5f}, bottomHeight},
        {"~Left", {sideWidth, half.y * 2}, {-half.x - sideWidth * 0.5f, 0}, sideWidth},
        {"~Right", {sideWidth, half.y * 2}, {half.x + sideWidth * 0.5f, 0}, sideWidth}};
    for (size_t i = 0; i < _bars.size(); ++i)
    {
        const Bar& bar = bars[i];
        if (bar.Thickness == 0)
        {
            if (_bars[i])
                Destroy(_bars[i]);
            _bars[i] = nullptr;
            continue;
        }
        if (!_bars[i])
        {
            _bars[i] = &SceneObject::New(bar.Name, &Owner());
            auto& renderer = _bars[i]->Add<SpriteRenderer>();
            renderer.SetSprite(BlackPixel());
            renderer.SetSorting(0, BorderOrder);
        }
        _bars[i]->SetLocalScale(glm::vec3(bar.Size * Sprite::PixelsPerUnit, 1));
        _bars[i]->SetLocalPosition(glm::vec3(bar.Position, _settings->DefaultZ));
    }
}

void CanvasScalerCustom::RemoveBorder()
{
    for (Ref<SceneObject>& bar : _bars)
    {
        if (bar)
            Destroy(bar);
        bar = nullptr;
    }
}

// ---- Objects on the canvas ------------------------------------------------------------------------------

void ScaleConstantRatio::Describe(TypeBuilder<ScaleConstantRatio>& type)
{
    type.Base<Component>().Field("keepsRatio", &ScaleConstantRatio::Enabled);
}

void ScaleConstantRatio::OnFrame()
{
    if (!Enabled)
        return Owner().SetLocalScale({1, 1, 0});
    const Ref<CanvasScalerCustom> scaler = CanvasScalerCustom::Instance();
    if (!scaler)
        return;
    const glm::vec2 scale = scaler->PixelsPerUnit();
    const glm::vec2 uniformScale =
        scale.x > scale.y ? glm::vec2(scale.y / scale.x, 1) : glm::vec2(1, scale.x / scale.y);
    Owner().SetLocalScale(glm::vec3(uniformScale, 0));
}

void ScaleImageFullscreen::Describe(TypeBuilder<ScaleImageFullscreen>& type)
{
    type.Base<Component>()
        .Field("canvasShift", &ScaleImageFullscreen::EnabledCanvasShift)
        .Field("autoUpdate", &ScaleImageFullscreen::AutoUpdate);
}

void ScaleImageFullscreen::Refresh()
{
    const Ref<CanvasScalerCustom> scaler = CanvasScalerCustom::Instance();
    const auto* image = Get<Image>();
    if (!image || !scaler)
        return;
    const glm::vec2 scale = scaler->PixelsPerUnit();
    float height = Screen::Height(), y = -scaler->ShiftY() / scale.y;
    if (EnabledCanvasShift)
    {
        const CanvasScalerSettings& settings = scaler->Settings();
        height -= settings.ShiftYBottom + settings.ShiftYTop;
        y += (settings.ShiftYBottom - settings.ShiftYTop) * 0.5f / scale.y;
    }
    if (const Sprite* sprite = image->GetSprite())
    {
        Owner().SetSize(sprite->Size());
        Owner().SetLocalScale({glm::vec2(Screen::Width(), height) / sprite->Size() / scale, 1});
    }
    else
    {
        Owner().SetSize(Screen::Size() / scale);
        Owner().SetLocalScale(1);
    }
    Owner().SetLocalPosition({0, y, 0});
}

void CanvasScalerAdvanced::Describe(TypeBuilder<CanvasScalerAdvanced>& type)
{
    type.Base<Component>()
        .Field("shiftBottom", &CanvasScalerAdvanced::_ShiftYBottom)
        .Field("lists", &CanvasScalerAdvanced::_ScrollItems)
        .Operation("Refresh", &CanvasScalerAdvanced::Refresh);
}

void CanvasScalerAdvanced::OnCreate()
{
    Component::OnCreate();
    m_Height = Screen::Height();
}

void CanvasScalerAdvanced::Refresh()
{
    if (!Get<Canvas>())
        return;
    constexpr float smallScreen = 800; // pixels; up to this, a list moves by half of the banner
    const float scale = (m_Height - _ShiftYBottom) / m_Height;
    const float y = _ShiftYBottom * 0.5f * (m_Height > smallScreen ? scale : 1);
    for (const Ref<SceneObject>& item : _ScrollItems)
        if (item)
        {
            item->SetLocalPosition({0, y, item->LocalPosition().z});
            item->SetLocalScale({scale, scale, item->LocalScale().z});
        }
}

float ScreenSizeHelper::GetDPIWitdth(float width, float screenWidthReference)
{
    return width / screenWidthReference * (Screen::Width() / (Screen::Dpi() / 160));
}

float ScreenSizeHelper::GetDPIHeight(float height, float screenHeightReference)
{
    return height / screenHeightReference * (Screen::Height() / (Screen::Dpi() / 160));
}

double ScreenSizeHelper::GetDevicePixelRatio()
{
    const std::pair<float, double> ratios[] = {{640, 4},   {480, 3}, {320, 2},
                                               {240, 1.5}, {160, 1}, {120, 0.75}};
    for (const auto& [threshold, ratio] : ratios)
        if (Screen::Dpi() > threshold)
            return ratio;
    return 1;
}

} // namespace velk
