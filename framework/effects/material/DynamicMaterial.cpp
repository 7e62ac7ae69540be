#include "framework/effects/material/DynamicMaterial.h"

#include "engine/base/EnumNames.h"
#include "engine/base/Log.h"
#include "engine/base/NumberText.h"
#include "framework/core/helpers/ColorHelper.h"
#include "framework/effects/material/SharedMaterial.h"

namespace velk
{
namespace
{

constexpr float ColorCheckInterval = 1; // seconds

std::vector<std::string> SplitCode(const std::string& code)
{
    std::vector<std::string> parts(1);
    for (char c : code)
        if (c == '|')
            parts.emplace_back();
        else
            parts.back() += c;
    return parts;
}

// The same in every country: a comma isn't a decimal point.
float ReadNumber(const std::string& text)
{
    if (const auto number = ParseNumber<float>(text))
        return *number;
    throw FormatError("\"" + text + "\" is not a number");
}

template <class Mode>
Mode ReadMode(const std::string& text)
{
    Mode mode{};
    if (EnumFromName(text, mode))
        return mode;
    const auto number = ParseNumber<int>(text);
    if (!number)
        throw FormatError("\"" + text + "\" is not a blend mode");
    if (EnumName(Mode(*number)) == std::to_string(*number))
        throw FormatError("there is no blend mode " + text);
    return Mode(*number);
}

} // namespace

void DynamicMaterial::Describe(TypeBuilder<DynamicMaterial>& type)
{
    type.Base<UpdateInEditorCore>()
        .Property(
            "color", [](const DynamicMaterial& self) { return self.Color; }, &DynamicMaterial::SetColor,
            Field::Main)
        .Field("fastBlendModes", &DynamicMaterial::FastBlendModes)
        .Field("blendMode", &DynamicMaterial::BlendMode)
        .Field("advancedBlendMode", &DynamicMaterial::AdvancedBlendMode)
        .Field("saturation", &DynamicMaterial::Saturation)
        .Field("hue", &DynamicMaterial::Hue)
        .Field("brightnessAdditive", &DynamicMaterial::BrightnessAddictive)
        .Field("brightnessMultiply", &DynamicMaterial::BrightnessMultiply)
        .Field("contrast", &DynamicMaterial::Contrast)
        .Field("mask", &DynamicMaterial::MaskEnabled)
        .Field("forceTint", &DynamicMaterial::ForceTint)
        .Property(
            "colorCode", [](const DynamicMaterial& self) { return self._colorCode; },
            &DynamicMaterial::LoadColorCode, Field::LeaveOutDefault);
}

// ---- Setters --------------------------------------------------------------------------------------------

bool DynamicMaterial::Store(float& field, float& offsetField, float value, bool offset)
{
    (offset ? offsetField : field) = value;
    return _isEnabled && _shaderCore;
}

void DynamicMaterial::SetSaturation(float saturation, bool offset)
{
    if (Store(Saturation, _offsets.Saturation, saturation, offset))
        _shaderCore->SetSaturation(Saturation + _offsets.Saturation);
}

void DynamicMaterial::SetHue(float hue, bool offset)
{
    if (Store(Hue, _offsets.Hue, hue, offset))
        _shaderCore->SetHue(Hue + _offsets.Hue);
}

void DynamicMaterial::SetBrightnessAddictive(float value, bool offset)
{
    if (Store(BrightnessAddictive, _offsets.BrightnessAddictive, value, offset))
        _shaderCore->SetBrightnessAdd(BrightnessAddictive + _offsets.BrightnessAddictive);
}

void DynamicMaterial::SetBrightnessMultiply(float value, bool offset)
{
    if (Store(BrightnessMultiply, _offsets.BrightnessMultiply, value, offset))
        _shaderCore->SetBrightnessMultiply(BrightnessMultiply + _offsets.BrightnessMultiply);
}

void DynamicMaterial::SetContrast(float contrast, bool offset)
{
    if (Store(Contrast, _offsets.Contrast, contrast, offset))
        _shaderCore->SetContrast(Contrast + _offsets.Contrast);
}

void DynamicMaterial::SetColor(const engine::Color& color)
{
    Color = color;
    if (!_isEnabled || !_shaderCore)
        return;
    _shaderCore->SetColor(color);
    ApplyColorToRenderer();
}

void DynamicMaterial::ApplyColorToRenderer()
{
    _rendererWrapper->SetColor(Color);
    _lastColor = Color;
}

void DynamicMaterial::SetMaskGui(bool mask)
{
    MaskEnabled = mask;
    if (_isEnabled && _shaderCore)
        _shaderCore->SetMask(mask);
}

void DynamicMaterial::SetForceTint(bool forceTint)
{
    ForceTint = forceTint;
    if (_isEnabled && _shaderCore)
        _shaderCore->SetForceTint(forceTint);
}

void DynamicMaterial::SetShiny(bool shiny)
{
    if (_isEnabled && _shaderCore)
        _shaderCore->SetShiny(shiny);
}

void DynamicMaterial::SetBlendMode(BlendModeFast::BlendMode mode)
{
    BlendMode = mode;
    FastBlendModes = true;
    if (_isEnabled && _shaderCore)
        _shaderCore->SetBlendMode(mode);
}

void DynamicMaterial::SetBlendMode(BlendModeFast::AdvancedBlendMode mode)
{
    AdvancedBlendMode = mode;
    FastBlendModes = false;
    if (_isEnabled && _shaderCore)
        _shaderCore->SetBlendMode(mode);
}

void DynamicMaterial::SetAllValues()
{
    if (!_shaderCore)
        return;
    if (FastBlendModes)
        _shaderCore->SetBlendMode(BlendMode);
    else
        _shaderCore->SetBlendMode(AdvancedBlendMode);
    _shaderCore->SetSaturation(Saturation + _offsets.Saturation);
    _shaderCore->SetHue(Hue + _offsets.Hue);
    _shaderCore->SetColor(Color);
    _shaderCore->SetBrightnessAdd(BrightnessAddictive + _offsets.BrightnessAddictive);
    _shaderCore->SetBrightnessMultiply(BrightnessMultiply + _offsets.BrightnessMultiply);
    _shaderCore->SetContrast(Contrast + _offsets.Contrast);
    _shaderCore->SetMask(MaskEnabled);
    _shaderCore->SetForceTint(ForceTint);
    ApplyColorToRenderer();
}

Tween DynamicMaterial::DoColor(const engine::Color& color, float duration, float delay)
{
    if (_isTweening)
        Tween::KillOf(this);
    _isTweening = true;
    return Tween::To([this] { return Color; }, [this](const engine::Color& value) { SetColor(value); }, color,
                     duration)
        .Delay(delay)
        .Target(this)
        .OnComplete({this, [this] { _isTweening = false; }});
}

// ---- The colour code ------------------------------------------------------------------------------------

std::string DynamicMaterial::GetColorCode() const
{
    const draw::Color32 color = draw::Color32::From(Color.ToVector());
    return fmt::format("{}|{}|{}|{:02X}{:02X}{:02X}{:02X}|{}|{}|{}|{}|{}", FastBlendModes ? "On" : "Off",
                       FastBlendModes ? EnumName(BlendMode) : EnumName(AdvancedBlendMode), Saturation,
                       color.R, color.G, color.B, color.A, Hue, BrightnessAddictive, BrightnessMultiply,
                       Contrast, MaskEnabled ? "On" : "Off");
}

void DynamicMaterial::SetColorCode(const std::string& code)
{
    if (SplitCode(code).size() != 9)
        log::Warning("DYNAMIC MATERIAL INVALID COLOR CODE{}", _colorCode);
    else
        try
        {
            return ReadColorCode(code);
        }
        catch (const FormatError& error)
        {
            log::Warning("DYNAMIC MATERIAL INVALID COLOR CODE: {} {}", _colorCode, error.what());
        }
    ReadColorCode(GetColorCode());
}

// Most content has no colour code.
void DynamicMaterial::LoadColorCode(const std::string& code)
{
    if (!code.empty())
        SetColorCode(code);
}

void DynamicMaterial::ReadColorCode(const std::string& code)
{
    const std::vector<std::string> parts = SplitCode(code);
    FastBlendModes = parts[0] == "On";
    if (FastBlendModes)
        BlendMode = ReadMode<BlendModeFast::BlendMode>(parts[1]);
    else
        AdvancedBlendMode = ReadMode<BlendModeFast::AdvancedBlendMode>(parts[1]);
    Saturation = ReadNumber(parts[2]);
    Color = ColorHelper::ConvertStringToColor(parts[3]);
    Hue = ReadNumber(parts[4]);
    BrightnessAddictive = ReadNumber(parts[5]);
    BrightnessMultiply = ReadNumber(parts[6]);
    Contrast = ReadNumber(parts[7]);
    MaskEnabled = parts[8] == "On";
    _colorCode = code;
    if (_isEnabled)
        SetAllValues();
}

// ---- Frame updates --------------------------------------------------------------------------------------

std::unique_ptr<IRendererWrapper> DynamicMaterial::MakeRendererWrapper() const
{
    return std::make_unique<RendererWrapper>();
}

IRendererWrapper& DynamicMaterial::GetRendererWrapper()
{
    if (!_rendererWrapper)
        OnUpdate();
    return *_rendererWrapper;
}

Material* DynamicMaterial::GetMaterial()
{
    if (!_shaderCore)
        OnUpdate();
    return _shaderCore->GetMaterial();
}

void DynamicMaterial::OnEnable()
{
    _frequentCheckTimeLeft = ColorCheckInterval;
    _isEnabled = true;
    UpdateInEditorCore::OnEnable();
    OnUpdate();
}

void DynamicMaterial::OnDisable()
{
    _isEnabled = false;
    UpdateInEditorCore::OnDisable();
    if (!_rendererWrapper)
        return;
    _rendererWrapper->SetMaterialDefault();
    _lastColor = _rendererWrapper->GetColor(); // a group has restored the earlier colours
}

void DynamicMaterial::OnDestroy()
{
    UpdateInEditorCore::OnDestroy();
    if (_rendererWrapper)
        _rendererWrapper->SetMaterialDefault();
    _rendererWrapper.reset();
    _shaderCore.reset();
    if (_isTweening)
        Tween::KillOf(this);
}

void DynamicMaterial::OnUpdate()
{
    if (!_rendererWrapper)
    {
        _shaderCore = std::make_unique<DynamicShaderCore>();
        _rendererWrapper = MakeRendererWrapper();
        _rendererWrapper->SetSceneObject(&Owner());
        SetAllValues();
        _applied = *this;
    }
    CheckColor();
    if (const DynamicMaterialSettings& settings = *this; settings != _applied)
    {
        _applied = settings;
        SetAllValues();
    }
    _shaderCore->Redraw();
    ShowMaterial();
}

// A material that changes nothing would only cost the picture a draw call of its own.
void DynamicMaterial::ShowMaterial()
{
    Material* material = _shaderCore->GetMaterial();
    if (SharedMaterial::Instance().IsPlain(material))
        material = nullptr;
    if (_rendererWrapper->GetMaterial() != material)
        _rendererWrapper->SetMaterial(material);
}

// Other code may colour the picture directly. While nothing changes, one check per second is enough.
void DynamicMaterial::CheckColor()
{
    _timeToNextCheck -= GetDeltaTime();
    _frequentCheckTimeLeft -= GetDeltaTime();
    if (_frequentCheckTimeLeft <= 0 && _timeToNextCheck > 0)
        return;
    _timeToNextCheck = ColorCheckInterval;
    const engine::Color shown = _rendererWrapper->GetColor();
    if (!_rendererWrapper->IsRendererSupport() || (shown == _lastColor && _lastColor == Color))
        return;
    _frequentCheckTimeLeft = ColorCheckInterval;
    SetColor(shown == _lastColor ? Color : shown);
}

// ---- Group ----------------------------------------------------------------------------------------------

void DynamicMaterialGroup::Describe(TypeBuilder<DynamicMaterialGroup>& type)
{
    type.Base<DynamicMaterial>().Field("ignore", &DynamicMaterialGroup::IgnoreSceneObjects);
}

std::unique_ptr<IRendererWrapper> DynamicMaterialGroup::MakeRendererWrapper() const
{
    auto group = std::make_unique<RendererWrapperGroup>();
    group->SetIgnoreListSceneObjects(IgnoreSceneObjects);
    return group;
}

} // namespace velk
