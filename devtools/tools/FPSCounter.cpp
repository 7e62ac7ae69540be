#include "devtools/tools/FPSCounter.h"

#include <algorithm>
#include <numeric>

#include "engine/base/Random.h"
#include "engine/core/Time.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Pointer.h"
#include "engine/world/CircleShape.h"

namespace devtools
{

using namespace engine;

void FPSCounter::Describe(TypeBuilder<FPSCounter>& type)
{
    type.Base<Component>().Field("frameRange", &FPSCounter::FrameRange, Field::Main);
}

void FPSCounter::OnFrame()
{
    Count();
    if (IsPointerOver())
        Owner().SetPosition({random::Range(-5.55f, 4.45f), random::Range(-2.36f, 3.12f), 0.f});
}

void FPSCounter::Count()
{
    FrameRange = std::max(FrameRange, 1);
    if (_buffer.size() != size_t(FrameRange))
    {
        _buffer.assign(size_t(FrameRange), 0);
        _index = 0;
    }
    // Two frames within one tick of the clock would take no time.
    const float seconds = std::max(Time::UnscaledDeltaTime(), 1e-6f);
    _buffer[_index] = int(1 / seconds);
    _index = (_index + 1) % _buffer.size();

    _average = int(std::accumulate(_buffer.begin(), _buffer.end(), int64_t(0)) / FrameRange);
    const auto [lowest, highest] = std::ranges::minmax(_buffer);
    _lowest = lowest;
    _highest = highest;
}

bool FPSCounter::IsPointerOver() const
{
    const auto* shape = Get<CircleShape>();
    const Camera* camera = Camera::Any();
    return shape && camera && shape->Contains(camera->ScreenToWorld({Input::PointerPosition(), 0}));
}

} // namespace devtools
