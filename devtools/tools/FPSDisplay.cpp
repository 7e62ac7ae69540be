#include "devtools/tools/FPSDisplay.h"

#include "engine/core/Time.h"
#include "engine/world/SpriteRenderer.h"
#include "engine/world/WorldText.h"

namespace devtools
{

using namespace engine;

constexpr double UpdateInterval = 0.5; // seconds

void FPSDisplay::Describe(TypeBuilder<FPSDisplay>& type)
{
    type.Base<Component>()
        .Field("sortingLayer", &FPSDisplay::SortingLayer)
        .Field("sortingOrder", &FPSDisplay::SortingOrder);
}

void FPSDisplay::OnStart()
{
    Component::OnStart();
    _counter = Get<FPSCounter>();
    if (auto* sprite = GetInChildren<SpriteRenderer>())
        sprite->SetSorting(SortingLayer, SortingOrder);
    Get<WorldText>()->SetSorting(SortingLayer, SortingOrder + 1);
}

void FPSDisplay::OnFrame()
{
    if (Time::UnscaledNow() <= _nextUpdate)
        return;
    _nextUpdate = Time::UnscaledNow() + UpdateInterval;
    Get<WorldText>()->SetText("fps: " + std::to_string(_counter->AverageFPS()));
}

} // namespace devtools
