#include "game/model/values/UnitRelativeSizeHelper.h"

#include <cmath>

#include "engine/core/RunStatic.h"
#include "framework/core/AGame.h"

namespace game
{
namespace
{

RunStatic<Ref<UnitRelativeSizeHelper>> TheHelper;
constexpr float Tolerance = 0.001f;

} // namespace

UnitRelativeSizeHelper& UnitRelativeSizeHelper::Instance()
{
    if (!*TheHelper)
        *TheHelper = Make<UnitRelativeSizeHelper>();
    return **TheHelper;
}

void UnitRelativeSizeHelper::SetGlobalMultiplier(float multiplier)
{
    _globalMultiplier = multiplier;
    SetDirty();
}

void UnitRelativeSizeHelper::RegisterUnitSize(float size)
{
    _activeUnitSizes.push_back(size);
    if (size > CurrentMaxSize())
        SetMaxSize(size);
}

void UnitRelativeSizeHelper::UnregisterUnitSize(float size)
{
    if (auto found = std::ranges::find(_activeUnitSizes, size); found != _activeUnitSizes.end())
        _activeUnitSizes.erase(found);
    // Compares the plain sizes: the multiplied maximum wouldn't notice that the largest unit has left.
    if (std::abs(size - _currentMaxSize) < Tolerance)
        UpdateMaxSize();
}

void UnitRelativeSizeHelper::UpdateMaxSize()
{
    float largest = 0;
    for (float active : _activeUnitSizes)
        largest = std::max(largest, active);
    if (std::abs(largest - _currentMaxSize) > Tolerance)
        SetMaxSize(largest);
}

void UnitRelativeSizeHelper::SetMaxSize(float size)
{
    _currentMaxSize = size;
    SetDirty();
}

void UnitRelativeSizeHelper::SetDirty()
{
    if (_isDirty)
        return;
    _isDirty = true;
    AGame::AddEOFCallback({this, &UnitRelativeSizeHelper::NotifyChange}, this);
}

void UnitRelativeSizeHelper::NotifyChange()
{
    _isDirty = false;
    SignalOnMaxSizeChanged.Dispatch();
}

} // namespace game
