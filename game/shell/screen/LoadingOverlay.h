#pragma once

#include "engine/core/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Framework.h"

namespace game
{

// Covers everything while something is loading: from the first `StartLoading` to the last `FinishLoading`.
class LoadingOverlay : public Component
{
public:
    static void Describe(TypeBuilder<LoadingOverlay>& type);

    static void StartLoading();
    static void FinishLoading();

    void OnCreate() override;

private:
    static void Show(bool visible);

    Ref<CanvasGroup> _canvasGroup;
};

} // namespace game
