#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"

// Views on the other root objects of a screen's scene. Each links itself to the scene's controller and
// follows it. They must start active: a root that is switched off never links, so it is never shown.
namespace velk
{

class ScreenRootBehaviour : public LinkedView<ABaseViewBehaviour>
{
public:
    static void Describe(TypeBuilder<ScreenRootBehaviour>& type);
    void OnCreate() override;
};

class ScreenRootParentBehaviour : public LinkedView<BaseParentViewBehaviour>
{
public:
    static void Describe(TypeBuilder<ScreenRootParentBehaviour>& type);
    void OnCreate() override;
};

// While hidden, its canvas stays active but can't be seen or touched.
class ScreenRootCanvasBehaviour : public ScreenRootParentBehaviour
{
public:
    void OnCreate() override;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

private:
    void SetCanvasVisible(bool visible);

    Ref<CanvasGroup> _canvasGroup;
    Ref<GraphicRaycaster> _graphicRaycaster;
};

// While hidden, its object is inactive.
class ScreenRootDeactivateBehaviour : public ScreenRootParentBehaviour
{
public:
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;
};

// While hidden, some components are disabled.
class ScreenRootDisableBehaviour : public ScreenRootBehaviour
{
public:
    static void Describe(TypeBuilder<ScreenRootDisableBehaviour>& type);
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;

    std::vector<Ref<Component>> ComponentsToDisable;
};

} // namespace velk
