#include "framework/view/behaviours/ParentViewBehaviour.h"

#include "engine/core/HookErrors.h"

namespace velk
{

void BaseParentViewBehaviour::Describe(TypeBuilder<BaseParentViewBehaviour>& type)
{
    type.Base<ABaseViewBehaviour>().Implements<IParentViewBehaviour>().Field(
        "manualChildren", &BaseParentViewBehaviour::_manualChildren);
}

void BaseParentViewBehaviour::OnCreate()
{
    InitializeOnce();
}

void BaseParentViewBehaviour::InitializeOnce()
{
    if (_initialized)
        return;
    _initialized = true;
    for (const Ref<ABaseViewBehaviour>& view : std::exchange(_manualChildren, {}))
        if (view)
            LinkViewBehavior(*view);
}

bool BaseParentViewBehaviour::LinkViewBehavior(ABaseViewBehaviour& view)
{
    InitializeOnce();
    if (IsViewBehaviorLinked(view))
        return true;
    AddChildBehaviour(view);
    _linkedViewBehaviors.push_back(&view);
    view.OnDestroyed += {this, &BaseParentViewBehaviour::OnChildDestroyed};
    view.OnLinked(*this);
    // A pass in progress reaches the new child anyway.
    if (!_stateChangeInProgress)
        ApplyStateTo(view);
    return false;
}

void BaseParentViewBehaviour::ApplyStateTo(ABaseViewBehaviour& view)
{
    auto* self = Owner().Get<BaseParentViewBehaviour>();
    if (ShowState() == ::velk::ShowState::Shown)
        view.OnShowView(self);
    else if (ShowState() == ::velk::ShowState::Hidden)
        view.OnHideView(self);
}

bool BaseParentViewBehaviour::UnlinkViewBehavior(ABaseViewBehaviour* view)
{
    auto found = std::ranges::find(_linkedViewBehaviors, view, &Ref<ABaseViewBehaviour>::Get);
    if (!view || found == _linkedViewBehaviors.end())
        return false;
    view->OnDestroyed -= {this, &BaseParentViewBehaviour::OnChildDestroyed};
    // A pass in progress must not skip the view that moves into the gap.
    if (found - _linkedViewBehaviors.begin() < _currentIndex)
        --_currentIndex;
    _linkedViewBehaviors.erase(found);
    RemoveChildBehaviour(view);
    view->OnUnlinked();
    return true;
}

bool BaseParentViewBehaviour::IsViewBehaviorLinked(const ABaseViewBehaviour& view) const
{
    return std::ranges::find(_linkedViewBehaviors, &view, &Ref<ABaseViewBehaviour>::Get) !=
           _linkedViewBehaviors.end();
}

void BaseParentViewBehaviour::OnChildDestroyed(ABaseViewBehaviour& view)
{
    if (view.IsVisible())
        view.OnHideView(this);
    UnlinkViewBehavior(&view);
}

void BaseParentViewBehaviour::OnDestroy()
{
    ABaseViewBehaviour::OnDestroy();
    for (const Ref<ABaseViewBehaviour>& view : std::exchange(_linkedViewBehaviors, {}))
    {
        if (!view)
            continue;
        view->OnHideView(this);
        view->OnDestroyed -= {this, &BaseParentViewBehaviour::OnChildDestroyed};
        view->OnUnlinked();
    }
}

void BaseParentViewBehaviour::OnShowView(BaseParentViewBehaviour* parentView)
{
    const bool wasInProgress = std::exchange(_stateChangeInProgress, !_linkedViewBehaviors.empty());
    ABaseViewBehaviour::OnShowView(parentView);
    _stateChangeInProgress = wasInProgress;
}

void BaseParentViewBehaviour::OnHideView(BaseParentViewBehaviour* parentView)
{
    const bool wasInProgress = std::exchange(_stateChangeInProgress, !_linkedViewBehaviors.empty());
    ABaseViewBehaviour::OnHideView(parentView);
    _stateChangeInProgress = wasInProgress;
}

// Walks by index so that views linked on the way are reached too. If a view reacts by hiding or showing this
// one, that begins a new pass and ends this one.
template <class Step>
void BaseParentViewBehaviour::ForEachLinked(Step step, void (BaseParentViewBehaviour::*last)())
{
    const int pass = ++_pass;
    auto guarded = [](const ABaseViewBehaviour& view, auto call) {
        try
        {
            call();
        }
        catch (...)
        {
            engine::detail::LogHookError(view, view.GetType().Name(), std::current_exception());
        }
    };
    for (_currentIndex = 0; _currentIndex < int(_linkedViewBehaviors.size());)
    {
        if (Ref<ABaseViewBehaviour> view = _linkedViewBehaviors[size_t(_currentIndex++)])
            guarded(*view, [&] { step(*view); });
        if (pass != _pass)
            return;
    }
    _currentIndex = 0;
    _stateChangeInProgress = false; // views linked from here on get the state at once
    guarded(*this, [&] { (this->*last)(); });
}

void BaseParentViewBehaviour::OnShowInternal()
{
    ForEachLinked([this](ABaseViewBehaviour& view) { view.OnShowView(this); },
                  &BaseParentViewBehaviour::OnShow);
}

void BaseParentViewBehaviour::OnHideInternal()
{
    ForEachLinked([this](ABaseViewBehaviour& view) { view.OnHideView(this); },
                  &BaseParentViewBehaviour::OnHide);
}

template <class Step>
bool BaseParentViewBehaviour::VisitWithinBudget(DelayToken& token, Step step)
{
    if (_linkedViewBehaviors.empty())
        return true;
    _stateChangeInProgress = true;
    if (_currentToken.Get() != &token)
    {
        _currentIndex = 0;
        _currentToken = &token;
        _delayedPass = ++_pass;
    }
    while (_pass == _delayedPass && _currentIndex < int(_linkedViewBehaviors.size()))
    {
        if (!token.ShouldExecute())
            return false;
        Ref<ABaseViewBehaviour> view = _linkedViewBehaviors[size_t(_currentIndex)];
        if (view && !step(*view))
            return false;
        ++_currentIndex;
    }
    if (_pass == _delayedPass)
        _currentIndex = 0;
    _currentToken = nullptr;
    _stateChangeInProgress = false;
    return true;
}

bool BaseParentViewBehaviour::OnShowView(BaseParentViewBehaviour* parentView, DelayToken& token)
{
    return VisitWithinBudget(token, [&](ABaseViewBehaviour& view) {
        if (view.IsExecutionDelayed())
            return view.OnShowView(this, token);
        view.OnShowView(parentView);
        token.DecrementForcedExecutions();
        return true;
    });
}

bool BaseParentViewBehaviour::OnHideView(BaseParentViewBehaviour* parentView, DelayToken& token)
{
    return VisitWithinBudget(token, [&](ABaseViewBehaviour& view) {
        if (view.IsExecutionDelayed())
            return view.OnHideView(this, token);
        view.OnHideView(parentView);
        token.DecrementForcedExecutions();
        return true;
    });
}

void BaseParentViewBehaviour::SendGameEvent_Internal(const std::string& eventID, const Any& param)
{
    if (eventID == UNLINK_VIEW_REQUEST_EVENT)
        UnlinkViewBehavior(param.TryGet<ABaseViewBehaviour>());
    else
        ABaseViewBehaviour::SendGameEvent_Internal(eventID, param);
}

void ParentViewBehaviour::Describe(TypeBuilder<ParentViewBehaviour>& type)
{
    DescribeLink(type.Base<BaseParentViewBehaviour>())
        .Field("relinkOnParentChange", &ParentViewBehaviour::RelinkOnParentChange);
}

void ParentViewBehaviour::OnCreate()
{
    InitializeOnce();
    // Starts at the parent object so that the view never links to itself.
    if (LinksAutomatically())
        FindAndLinkToParentBehaviourExclusive(ParentType());
}

void ParentViewBehaviour::OnParentChanged()
{
    if (RelinkOnParentChange && LinksAutomatically())
        Relink(GetParentViewBehaviourExclusive(ParentType()));
}

} // namespace velk
