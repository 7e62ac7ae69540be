#include "game/shell/screen/LoadingOverlay.h"

#include "engine/core/RunStatic.h"

namespace game
{
namespace
{

RunStatic<Ref<LoadingOverlay>> Instance;
RunStatic<int> ActiveLoads{0};

} // namespace

void LoadingOverlay::Describe(TypeBuilder<LoadingOverlay>& type)
{
    type.Base<Component>().Field("canvasGroup", &LoadingOverlay::_canvasGroup);
}

void LoadingOverlay::OnCreate()
{
    *Instance = this;
}

void LoadingOverlay::StartLoading()
{
    if (++*ActiveLoads == 1)
        Show(true);
}

void LoadingOverlay::FinishLoading()
{
    if (*ActiveLoads > 0)
        --*ActiveLoads;
    if (*ActiveLoads == 0)
        Show(false);
}

void LoadingOverlay::Show(bool visible)
{
    if (!*Instance)
        return;
    CanvasGroup& group = *(*Instance)->_canvasGroup;
    group.SetAlpha(visible ? 1.f : 0.f);
    group.SetBlocksRaycasts(visible);
}

} // namespace game
