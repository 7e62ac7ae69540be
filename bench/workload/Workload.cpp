#include "bench/workload/Workload.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <memory>

#include <glm/gtc/quaternion.hpp>

#include "engine/base/JsonWriter.h"
#include "engine/core/Assets.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace workload
{

using namespace engine;

constexpr float UnitSize = 128.f;
constexpr double LapSeconds = 10;
constexpr int SavedSlots = 100;
constexpr int FramesPerSave = 60;

// One unit on its way round the road.
class Racer : public Component
{
public:
    Ref<Workload> Race;
    int Level = 1;
    double Progress = 0;

    void OnFrame() override
    {
        Progress += 1. / 60 / LapSeconds;
        if (Progress >= 1)
        {
            Progress -= 1;
            Race->PayLap(Level);
        }
        const Track::Pose pose = Race->Road().At(Progress);
        SceneObject& unit = Owner();
        unit.SetAnchoredPosition(glm::vec2(pose.Position.x, -pose.Position.y));
        const float halfAngle = -(pose.Angle + QuarterTurn) * 0.5f;
        unit.SetLocalRotation({std::cos(halfAngle), 0, 0, std::sin(halfAngle)});
    }
};

namespace
{

Color Hue(float hue, float saturation, float value)
{
    const auto channel = [&](float n) {
        const float k = std::fmod(n + hue * 6.f, 6.f);
        return value - value * saturation * std::max(0.f, std::min({k, 4.f - k, 1.f}));
    };
    return {channel(5), channel(3), channel(1)};
}

SceneObject& AddRectangle(SceneObject& parent, glm::vec2 center, glm::vec2 size)
{
    SceneObject& object = SceneObject::New("", &parent, true);
    object.SetAnchoredPosition(center);
    object.SetSizeDelta(size);
    return object;
}

Text& AddText(SceneObject& parent, glm::vec2 center, glm::vec2 size, std::string text)
{
    auto& label = AddRectangle(parent, center, size).Add<Text>();
    label.SetStyle(Assets::Load<FontStyle>("plain"));
    label.SetSize(28);
    label.SetWraps(false);
    label.SetText(std::move(text));
    return label;
}

} // namespace

Workload::Workload() = default;
Workload::~Workload() = default;

void Workload::OnCreate()
{
    AddBoard();
    AddRacers();
    AddHud();
}

SceneObject& Workload::AddUnit(int level, glm::vec2 position)
{
    SceneObject& unit = AddRectangle(Owner(), {position.x, -position.y}, glm::vec2(UnitSize));
    unit.SetAnchors({0, 1}, {0, 1});
    unit.SetLocalScale(Scale == 10 ? 0.35f : 1.f);
    const auto add = [&](const char* picture, glm::vec2 offset) {
        auto& image = AddRectangle(unit, offset, glm::vec2(UnitSize)).Add<Image>();
        image.SetSprite(Assets::Load<Sprite>(picture));
        return &image;
    };
    add("racer_shadow", {6, -8});
    add("icon_settings", {});
    add("hand_circle", {})->SetColor(Hue(float(level) / 20.f, 0.6f, 0.9f));
    add("glyph_plus", {});
    AddText(unit, {}, glm::vec2(UnitSize), std::to_string(level));
    return unit;
}

void Workload::AddBoard()
{
    const int columns = Scale == 10 ? 10 : 4, count = 20 * Scale;
    const glm::vec2 slot(640.f / float(columns), 950.f / float(count / columns));
    for (int i = 0; i < count; ++i)
        AddUnit(i % 20 + 1, glm::vec2(220, 440) + slot * (glm::vec2(i % columns, i / columns) + 0.5f));
}

void Workload::AddRacers()
{
    for (int i = 0; i < 20 * Scale; ++i)
    {
        auto& racer = AddUnit(i % 20 + 1, {}).Add<Racer>();
        racer.Race = this;
        racer.Level = i % 20 + 1;
        racer.Progress = double(i) / (20 * Scale);
        _racers.emplace_back(&racer);
    }
}

void Workload::AddHud()
{
    for (int i = 0; i < 20; ++i)
    {
        const int row = i / 4;
        const glm::vec2 corner(15 + i % 4 * 265, (row < 2 ? 10 : 1410) + row * 100);
        SceneObject& panel = AddRectangle(Owner(), {corner.x + 127.5f, -corner.y - 45.f}, {255, 90});
        panel.SetAnchors({0, 1}, {0, 1});
        panel.Add<Image>().SetColor({0.15f, 0.14f, 0.17f});
        Text& label = AddText(panel, {-50, 0}, {135, 40}, "Item " + std::to_string(i));
        label.SetAlign(HorizontalAlign::Left);
        if (i == 0)
            _coinLabel = &label;

        SceneObject& button = AddRectangle(panel, {65, 0}, {105, 70});
        button.Add<Image>().SetColor({0.25f, 0.24f, 0.29f});
        AddText(button, {}, {105, 70}, "Buy");
        if (i < 10)
            TweenScale(button, 1.1f, 0.5f).Ease(Ease::InOutSine).Loops(-1, LoopType::Yoyo);
    }
}

void Workload::PayLap(int level)
{
    _coins += level * 10;
    _coinLabel->SetText(std::to_string(_coins));
}

void Workload::OnFrame()
{
    if (++_framesSinceSave < FramesPerSave)
        return;
    _framesSinceSave = 0;
    Save();
}

void Workload::Save()
{
    _saved.clear();
    JsonWriter writer(_saved);
    writer.BeginObject();
    writer.Key("version");
    writer.Value(1);
    writer.Key("coins");
    writer.Value(_coins);
    writer.Key("slots");
    writer.BeginArray();
    for (int i = 0; i < SavedSlots; ++i)
    {
        writer.BeginObject();
        writer.Key("id");
        writer.Value(i);
        writer.Key("type");
        writer.Value("unit");
        writer.Key("level");
        writer.Value(i % 20 + 1);
        writer.Key("earning");
        writer.Value(i < 20);
        writer.Key("progress");
        writer.Value(i < 20 ? _racers[size_t(i)]->Progress : 0.);
        writer.EndObject();
    }
    writer.EndArray();
    writer.EndObject();
    const std::unique_ptr<FILE, int (*)(FILE*)> file(std::fopen(SaveFile.c_str(), "wb"), &std::fclose);
    if (file)
        std::fwrite(_saved.data(), 1, _saved.size(), file.get());
}

} // namespace workload
