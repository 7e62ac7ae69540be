#include "framework/view/behaviours/ABaseViewBehaviour.h"

#include "framework/view/behaviours/ParentViewBehaviour.h"

namespace velk
{
namespace
{

IParentViewBehaviour* FindParentView(const SceneObject* from, ViewBehaviourParentType type)
{
    if (!from)
        return nullptr;
    if (type == ViewBehaviourParentType::Root)
        return from->GetInParents<IRootParentBehaviour>(true);
    return from->GetInParents<IParentViewBehaviour>(true);
}

} // namespace

void ABaseViewBehaviour::Describe(TypeBuilder<ABaseViewBehaviour>& type)
{
    type.Base<EventBehaviour>();
}

void ABaseViewBehaviour::SetForceHidden(bool hidden)
{
    _isForceHidden = hidden;
    UpdateVisibility(hidden ? ::velk::ShowState::Hidden : ::velk::ShowState::Shown);
}

void ABaseViewBehaviour::UnlinkFromParentBehaviour()
{
    OnGameEvent(UNLINK_VIEW_REQUEST_EVENT, this);
}

IParentViewBehaviour* ABaseViewBehaviour::GetParentViewBehaviour(ViewBehaviourParentType type) const
{
    return FindParentView(&Owner(), type);
}

IParentViewBehaviour* ABaseViewBehaviour::GetParentViewBehaviourExclusive(ViewBehaviourParentType type) const
{
    return FindParentView(Owner().Parent(), type);
}

bool ABaseViewBehaviour::FindAndLinkToParentBehaviour(ViewBehaviourParentType type)
{
    auto* parent = GetParentViewBehaviour(type);
    if (parent)
        parent->LinkViewBehavior(*this);
    return parent != nullptr;
}

bool ABaseViewBehaviour::FindAndLinkToParentBehaviourExclusive(ViewBehaviourParentType type)
{
    auto* parent = GetParentViewBehaviourExclusive(type);
    if (parent)
        parent->LinkViewBehavior(*this);
    return parent != nullptr;
}

void ABaseViewBehaviour::OnEnable()
{
    UpdateVisibility(::velk::ShowState::Shown);
}

void ABaseViewBehaviour::OnDisable()
{
    UpdateVisibility(::velk::ShowState::Hidden);
}

void ABaseViewBehaviour::OnDestroy()
{
    OnDestroyed(*this);
    if (_isViewVisible)
        OnHideView(nullptr);
    EventBehaviour::OnDestroy();
}

void ABaseViewBehaviour::OnShowView(BaseParentViewBehaviour*)
{
    _listeningUntilHideView.Clear(); // in case it was shown already
    _isViewVisible = true;
    UpdateVisibility(::velk::ShowState::Shown);
}

void ABaseViewBehaviour::OnHideView(BaseParentViewBehaviour*)
{
    _listeningUntilHideView.Clear();
    _isViewVisible = false;
    UpdateVisibility(::velk::ShowState::Hidden);
}

bool ABaseViewBehaviour::OnShowView(BaseParentViewBehaviour* parentView, DelayToken&)
{
    OnShowView(parentView);
    return true;
}

bool ABaseViewBehaviour::OnHideView(BaseParentViewBehaviour* parentView, DelayToken&)
{
    OnHideView(parentView);
    return true;
}

void ABaseViewBehaviour::UpdateVisibility(::velk::ShowState desired)
{
    const bool canBeSeen = _isViewVisible && !_isForceHidden && Owner().IsActive();
    if (desired != (canBeSeen ? ::velk::ShowState::Shown : ::velk::ShowState::Hidden) ||
        desired == _showState)
        return;
    _showState = desired;
    if (desired == ::velk::ShowState::Shown)
    {
        OnShowInternal();
        return;
    }
    StopListening();
    OnHideInternal();
}

void ABaseViewBehaviour::Relink(IParentViewBehaviour* parent)
{
    if (parent && parent->IsViewBehaviorLinked(*this))
        return;
    UnlinkFromParentBehaviour();
    if (parent)
        parent->LinkViewBehavior(*this);
}

void AViewBehaviour::Describe(TypeBuilder<AViewBehaviour>& type)
{
    DescribeLink(type.Base<ABaseViewBehaviour>())
        .Field("relinkOnParentChange", &AViewBehaviour::RelinkOnParentChange);
}

void AViewBehaviour::OnCreate()
{
    if (LinksAutomatically())
        FindAndLinkToParentBehaviour(ParentType());
}

void AViewBehaviour::OnParentChanged()
{
    if (RelinkOnParentChange && LinksAutomatically())
        Relink(GetParentViewBehaviour(ParentType()));
}

} // namespace velk
