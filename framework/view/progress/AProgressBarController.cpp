#include "framework/view/progress/AProgressBarController.h"

#include <algorithm>

namespace velk
{

void AProgressBarController::Describe(TypeBuilder<AProgressBarController>& type)
{
    type.Base<Component>()
        .Field("progress", &AProgressBarController::_progress)
        .Field("constrain", &AProgressBarController::Constrain)
        .Field("range", &AProgressBarController::Range);
}

void AProgressBarController::SetProgress(float progress)
{
    StoreProgress(progress);
    ProgressChanged();
}

float AProgressBarController::Constrained(float progress) const
{
    return Constrain ? std::max(Range.x, std::min(progress, Range.y)) : progress;
}

} // namespace velk
