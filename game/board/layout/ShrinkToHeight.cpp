#include "game/board/layout/ShrinkToHeight.h"

#include <algorithm>

#include "engine/core/SceneObject.h"

namespace game
{
namespace
{

constexpr float MinScale = 0.3f; // for very low windows

} // namespace

void ShrinkToHeight::Describe(TypeBuilder<ShrinkToHeight>& type)
{
    type.Base<Component>().Field("height", &ShrinkToHeight::NeededHeight, Field::Main);
}

void ShrinkToHeight::OnCreate()
{
    Component::OnCreate();
    _width = Owner().Size().x;
    Fit();
}

void ShrinkToHeight::OnLateFrame()
{
    if (Owner().Parent()->Size().y != _fittedHeight)
        Fit();
}

void ShrinkToHeight::Fit()
{
    _fittedHeight = Owner().Parent()->Size().y;
    const float scale = std::clamp(_fittedHeight / NeededHeight, MinScale, 1.f);
    Owner().SetAnchors(glm::vec2(0.5f), glm::vec2(0.5f));
    Owner().SetSizeDelta(glm::vec2(_width, _fittedHeight) / scale);
    Owner().SetLocalScale(scale);
}

} // namespace game
