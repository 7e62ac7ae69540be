#pragma once

#include "framework/view/behaviours/DelayToken.h"
#include "framework/view/behaviours/EventBehaviour.h"

namespace velk
{

class ABaseViewBehaviour;
class BaseParentViewBehaviour;

enum class ShowState
{
    Undefined = 0,
    Hidden = 1,
    Showing = 2,
    Shown = 3,
    Hiding = 4
};

// How a view finds its parent view: by itself at creation, or through whoever lists it.
enum class ViewBehaviourLinkType
{
    Dynamic = 0,
    Manual = 1
};

enum class ViewBehaviourParentType
{
    Immediate = 0, // the nearest parent view
    Root = 1       // the nearest window or screen
};

class IViewBehaviour
{
public:
    virtual ~IViewBehaviour() = default;
    virtual ViewBehaviourLinkType LinkType() const = 0;
    virtual ViewBehaviourParentType ParentType() const = 0;
};

class IParentViewBehaviour
{
public:
    virtual ~IParentViewBehaviour() = default;
    // True when the view was linked already.
    virtual bool LinkViewBehavior(ABaseViewBehaviour& view) = 0;
    // False when it was not linked.
    virtual bool UnlinkViewBehavior(ABaseViewBehaviour* view) = 0;
    virtual bool IsViewBehaviorLinked(const ABaseViewBehaviour& view) const = 0;
};

// Marks windows and screens.
class IRootParentBehaviour : public virtual IParentViewBehaviour
{
};

// Base of every piece of interface. A view is shown while its parent view shows it, its object is active
// and it is not force-hidden; each real change runs `OnShow` or `OnHide` once. There a view binds and
// unbinds its data. What it hears with `Listen` it lets go by itself, before `OnHide`.
class ABaseViewBehaviour : public EventBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseViewBehaviour>& type);

    // A view asks its parent view to unlink it.
    static constexpr const char* UNLINK_VIEW_REQUEST_EVENT = "__VIEW_UNLINK__";

    ::velk::ShowState ShowState() const { return _showState; }
    bool IsVisible() const { return _showState == ::velk::ShowState::Shown; }
    bool IsLinked() const { return _isLinked; }
    bool ForceHide() const { return _isForceHidden; }
    void SetForceHidden(bool hidden);

    void UnlinkFromParentBehaviour();
    IParentViewBehaviour* GetParentViewBehaviour(ViewBehaviourParentType type = {}) const;
    // The search begins at the parent object.
    IParentViewBehaviour* GetParentViewBehaviourExclusive(ViewBehaviourParentType type = {}) const;
    bool FindAndLinkToParentBehaviour(ViewBehaviourParentType type);
    bool FindAndLinkToParentBehaviourExclusive(ViewBehaviourParentType type);
    // The window or screen it stands on. One of another class is an error; null when there is none.
    template <class T>
    T* GetRootParentViewBehaviour() const
    {
        auto* root = GetParentViewBehaviour(ViewBehaviourParentType::Root);
        T* typed = dynamic_cast<T*>(root);
        if (root && !typed)
            throw InvalidCast("The view's root is not a " + Type::Of<T>().Name());
        return typed;
    }

    // Shown and hidden step by step under a budget.
    virtual bool IsExecutionDelayed() const { return false; }
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    // The parent's verdict. `parentView` is null when the view is hidden because it dies.
    virtual void OnShowView(BaseParentViewBehaviour* parentView);
    virtual void OnHideView(BaseParentViewBehaviour* parentView);
    // Under a budget: true once all is done, false to be called again in a later frame.
    virtual bool OnShowView(BaseParentViewBehaviour* parentView, DelayToken& token);
    virtual bool OnHideView(BaseParentViewBehaviour* parentView, DelayToken& token);

    virtual void OnShowInternal() { OnShow(); }
    virtual void OnHideInternal() { OnHide(); }
    virtual void OnShow() {}
    virtual void OnHide() {}
    virtual void OnLinked(IParentViewBehaviour&) { _isLinked = true; }
    virtual void OnUnlinked() { _isLinked = false; }

    Event<ABaseViewBehaviour&> OnDestroyed;

protected:
    // `Listen` for those who follow the parent's verdict, also while their own object is switched off: call
    // it in `OnShowView`, and `OnHideView` has nothing to undo.
    template <class Signal, class Self, class R, class... Params>
    void ListenUntilHideView(Signal&& signal, R (Self::*method)(Params...))
    {
        _listeningUntilHideView.Add(signal, static_cast<Self*>(this), method);
    }

    void UpdateVisibility(::velk::ShowState desired);
    // After the scene parent changed: leaves the old parent view for the new one.
    void Relink(IParentViewBehaviour* parent);

    bool _isViewVisible = false; // the parent's verdict

private:
    Listening _listeningUntilHideView;
    ::velk::ShowState _showState = ::velk::ShowState::Undefined;
    bool _isForceHidden = false;
    bool _isLinked = false;
};

// How a view of any kind finds the parent view that it belongs to: set in content.
template <class View>
class LinkedView : public View, public IViewBehaviour
{
public:
    ViewBehaviourLinkType LinkType() const override { return _linkType; }
    ViewBehaviourParentType ParentType() const override { return _parentType; }
    void SetLinkType(ViewBehaviourLinkType type) { _linkType = type; }
    void SetParentType(ViewBehaviourParentType type) { _parentType = type; }

protected:
    template <class T>
    static TypeBuilder<T>& DescribeLink(TypeBuilder<T>& type)
    {
        return type.template Implements<IViewBehaviour>()
            .Field("linkType", &LinkedView::_linkType)
            .Field("parentType", &LinkedView::_parentType);
    }
    bool LinksItself() const { return _linkType == ViewBehaviourLinkType::Dynamic; }

private:
    ViewBehaviourLinkType _linkType = ViewBehaviourLinkType::Dynamic;
    ViewBehaviourParentType _parentType = ViewBehaviourParentType::Immediate;
};

// Base of leaf views.
class AViewBehaviour : public LinkedView<ABaseViewBehaviour>
{
public:
    static void Describe(TypeBuilder<AViewBehaviour>& type);
    void OnCreate() override;
    void OnParentChanged() override;

    bool RelinkOnParentChange = false;
};

} // namespace velk
