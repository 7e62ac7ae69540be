#include "game/track/scenery/ZooBackgroundScaler.h"

#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{

void ZooBackgroundScaler::Describe(TypeBuilder<ZooBackgroundScaler>& type)
{
    type.Base<Component>()
        .Field("clutter", &ZooBackgroundScaler::Clutter)
        .Field("roads", &ZooBackgroundScaler::RoadScalers)
        .Field("clutterScale", &ZooBackgroundScaler::ClutterBaseScale);
}

void ZooBackgroundScaler::SetGlobalMultiplier(float value)
{
    UnitRelativeSizeHelper::Instance().SetGlobalMultiplier(value);
}

void ZooBackgroundScaler::OnEnable()
{
    Component::OnEnable();
    Listen(UnitRelativeSizeHelper::Instance().SignalOnMaxSizeChanged, &ZooBackgroundScaler::OnMaxSizeChanged);
    _zoom.Kill();
    Apply(AdjustedScale());
}

float ZooBackgroundScaler::AdjustedScale()
{
    const float largest = UnitRelativeSizeHelper::Instance().CurrentMaxSize();
    return largest > 0 ? 1 / largest : 1;
}

void ZooBackgroundScaler::OnMaxSizeChanged()
{
    _zoom.Kill();
    _zoom = Tween::To([this] { return CurrentScale; }, [this](float scale) { Apply(scale); }, AdjustedScale(),
                      UnitRelativeSizeHelper::ScaleAnimDuration)
                .Ease(Ease::InOutBack)
                .Target(&Owner());
}

void ZooBackgroundScaler::Apply(float scale)
{
    CurrentScale = scale;
    for (SceneObject* object : Clutter)
        if (object)
            object->SetLocalScale(scale * ClutterBaseScale);
    for (RoadScaler* road : RoadScalers)
        if (road)
            road->SetScale(scale);
    SignalScaleChanged.Dispatch();
}

// ---- Road -------------------------------------------------------------------------------------------

void RoadScaler::Describe(TypeBuilder<RoadScaler>& type)
{
    type.Base<Component>()
        .Field("northWest", &RoadScaler::NorthWest)
        .Field("northEast", &RoadScaler::NorthEast)
        .Field("southWest", &RoadScaler::SouthWest)
        .Field("southEast", &RoadScaler::SouthEast)
        .Field("north", &RoadScaler::North)
        .Field("west", &RoadScaler::West)
        .Field("east", &RoadScaler::East)
        .Field("south", &RoadScaler::South)
        .Field("center", &RoadScaler::Center)
        .Field("corner", &RoadScaler::CornerDefaultSize)
        .Field("baseScale", &RoadScaler::_baseScale);
}

void RoadScaler::OnCreate()
{
    Component::OnCreate();
    Recalculate();
}

void RoadScaler::SetScale(float scale)
{
    _scaleMultiplier = scale;
    Recalculate();
}

void RoadScaler::Recalculate()
{
    // From the lower left on, row by row.
    SceneObject* const pieces[3][3] = {
        {SouthWest, South, SouthEast}, {West, Center, East}, {NorthWest, North, NorthEast}};
    const glm::vec2 corner = CornerDefaultSize * _baseScale * _scaleMultiplier;
    const float minAnchors[] = {0, 0, 1}, maxAnchors[] = {0, 1, 1}, sizes[] = {1, -2, 1}; // sizes in corners
    for (size_t row = 0; row < 3; ++row)
        for (size_t column = 0; column < 3; ++column)
        {
            SceneObject* piece = pieces[row][column];
            if (!piece)
                continue;
            piece->SetPivot({float(column) / 2, float(row) / 2});
            piece->SetAnchors({minAnchors[column], minAnchors[row]}, {maxAnchors[column], maxAnchors[row]});
            piece->SetAnchoredPosition(glm::vec2(0));
            piece->SetSizeDelta({corner.x * sizes[column], corner.y * sizes[row]});
        }
}

} // namespace game
