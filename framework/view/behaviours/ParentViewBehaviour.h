#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// A view that passes its own visibility on to the views linked to it: they are shown before its `OnShow`
// and hidden before its `OnHide`.
class BaseParentViewBehaviour : public ABaseViewBehaviour, public virtual IParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<BaseParentViewBehaviour>& type);

    // Views listed in content. They are linked at initialisation, which empties the list.
    const std::vector<Ref<ABaseViewBehaviour>>& ManualChildViewBehaviours() const { return _manualChildren; }
    void SetManualChildViewBehaviours(std::vector<Ref<ABaseViewBehaviour>> views)
    {
        _manualChildren = std::move(views);
    }

    bool LinkViewBehavior(ABaseViewBehaviour& view) override;
    bool UnlinkViewBehavior(ABaseViewBehaviour* view) override;
    bool IsViewBehaviorLinked(const ABaseViewBehaviour& view) const override;
    const std::vector<Ref<ABaseViewBehaviour>>& LinkedViewBehaviors() const { return _linkedViewBehaviors; }

    bool IsExecutionDelayed() const override { return true; }
    void OnCreate() override;
    void OnDestroy() override;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnHideView(BaseParentViewBehaviour* parentView) override;
    // These show and hide only the children; the view's own visibility stays as it is.
    bool OnShowView(BaseParentViewBehaviour* parentView, DelayToken& token) override;
    bool OnHideView(BaseParentViewBehaviour* parentView, DelayToken& token) override;
    void OnShowInternal() override;
    void OnHideInternal() override;
    void SendGameEvent_Internal(const std::string& eventID, const Any& param) override;

protected:
    void InitializeOnce();

private:
    void OnChildDestroyed(ABaseViewBehaviour& view);
    void ApplyStateTo(ABaseViewBehaviour& view);
    template <class Step>
    void ForEachLinked(Step step, void (BaseParentViewBehaviour::*last)());
    template <class Step>
    bool VisitWithinBudget(DelayToken& token, Step step);

    std::vector<Ref<ABaseViewBehaviour>> _manualChildren;
    std::vector<Ref<ABaseViewBehaviour>> _linkedViewBehaviors;
    Ref<DelayToken> _currentToken;
    int _pass = 0;         // the latest show or hide pass; starting one ends the previous one
    int _delayedPass = 0;  // the pass that continues in later frames
    int _currentIndex = 0; // of the latest pass
    bool _initialized = false;
    bool _stateChangeInProgress = false;
};

// A parent view that has a parent view itself.
class ParentViewBehaviour : public LinkedView<BaseParentViewBehaviour>
{
public:
    static void Describe(TypeBuilder<ParentViewBehaviour>& type);
    void OnCreate() override;
    void OnParentChanged() override;

    bool RelinkOnParentChange = true;
};

} // namespace velk
