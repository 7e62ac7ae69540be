#include "game/track/scenery/ADriftingScenery.h"

#include "game/model/values/ReferencedFloat.h"

namespace game
{
namespace
{

// Sections without a width would never fill the strip.
constexpr float MinStep = 1;

} // namespace

void ADriftingScenery::Describe(TypeBuilder<ADriftingScenery>& type)
{
    type.Base<AViewBehaviour>()
        .Field("template", &ADriftingScenery::SectionTemplate)
        .Field("speed", &ADriftingScenery::SpeedSource)
        .Field("visible", &ADriftingScenery::VisibleRect);
}

void ADriftingScenery::OnFrame()
{
    if (SpeedSource)
        MoveAll(Time::DeltaTime() * SpeedSource->Value());
    // If the window gets wider, everything moves with its right edge, and the gap on the left is filled.
    const float rightEdge = RightVisibleEdge();
    MoveAll(std::max(0.f, rightEdge - std::exchange(_rightEdge, rightEdge)));
    while (!_active.empty() && _active.front()->LeftEdgePosition() > rightEdge)
    {
        _active.front()->Owner().SetActive(false); // otherwise a wider window would show it
        _pooled.push_back(_active.front());
        _active.pop_front();
    }
    while (SectionTemplate && (_active.empty() || _active.back()->RightEdgePosition() > 0))
        SpawnNext();
}

void ADriftingScenery::MoveAll(float distance)
{
    if (distance == 0)
        return;
    for (ProceduralStripSection* section : _active)
        section->MoveRightBy(distance);
}

void ADriftingScenery::SpawnNext()
{
    const ProceduralStripSection* previous = _active.empty() ? nullptr : _active.back().Get();
    ProceduralStripSection& section = AcquireSection();
    const float step = std::max(MinStep, ConfigureSection(section, previous));
    section.SetRightEdgePosition(previous ? previous->RightEdgePosition() - step : RightVisibleEdge());
    _active.push_back(&section);
    section.ResetState();
}

ProceduralStripSection& ADriftingScenery::AcquireSection()
{
    if (_pooled.empty())
        return *Instantiate(SectionTemplate->Owner(), &Owner()).Get<ProceduralStripSection>();
    ProceduralStripSection& section = *_pooled.front();
    _pooled.pop_front();
    section.Owner().SetActive(true);
    return section;
}

} // namespace game
