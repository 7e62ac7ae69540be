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

// How a view finds its parent view: on its own when it is created, or through the parent that lists it.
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
    // Returns true if the view was already linked.
    virtual bool LinkViewBehavior(ABaseViewBehaviour& view) = 0;
    // Returns false if the view wasn't linked.
    virtual bool UnlinkViewBehavior(ABaseViewBehaviour* view) = 0;
    virtual bool IsViewBehaviorLinked(const ABaseViewBehaviour& view) const = 0;
};

// Marks windows and screens.
class IRootParentBehaviour : public virtual IParentViewBehaviour
{
};

// Base of every piece of user interface. A view is visible while its parent view shows it, its object is
// active and it isn't force-hidden. Each actual change calls `OnShow` or `OnHide` once, where the view binds
// and unbinds its data. Listeners added with `Listen` are removed automatically before `OnHide`.
class ABaseViewBehaviour : public EventBehaviour
{
public:
    static void Describe(TypeBuilder<ABaseViewBehaviour>& type);

    // Sent by a view to ask its parent view to unlink it.
    static constexpr const char* UNLINK_VIEW_REQUEST_EVENT = "__VIEW_UNLINK__";

    ::velk::ShowState ShowState() const { return _showState; }
    bool IsVisible() const { return _showState == ::velk::ShowState::Shown; }
    bool IsLinked() const { return _isLinked; }
    bool ForceHide() const { return _isForceHidden; }
    void SetForceHidden(bool hidden);

    void UnlinkFromParentBehaviour();
    IParentViewBehaviour* GetParentViewBehaviour(ViewBehaviourParentType type = {}) const;
    // Starts the search at the parent object.
    IParentViewBehaviour* GetParentViewBehaviourExclusive(ViewBehaviourParentType type = {}) const;
    bool FindAndLinkToParentBehaviour(ViewBehaviourParentType type);
    bool FindAndLinkToParentBehaviourExclusive(ViewBehaviourParentType type);
    // The window or screen that contains the view, or null. Throws if it isn't a T.
    template <class T>
    T* GetRootParentViewBehaviour() const
    {
        auto* root = GetParentViewBehaviour(ViewBehaviourParentType::Root);
        T* typed = dynamic_cast<T*>(root);
        if (root && !typed)
            throw InvalidCast("The view's root is not a " + Type::Of<T>().Name());
        return typed;
    }

    // Whether the view is shown and hidden in steps, within a budget.
    virtual bool IsExecutionDelayed() const { return false; }
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    // The parent view has shown or hidden this one. `parentView` is null if this view is being destroyed.
    virtual void OnShowView(BaseParentViewBehaviour* parentView);
    virtual void OnHideView(BaseParentViewBehaviour* parentView);
    // The same within a budget: returns true once done, or false to be called again in a later frame.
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
    // Like `Listen`, but lasts until the parent view hides this one, even while its own object is inactive.
    // Call it in `OnShowView`; there is nothing to undo in `OnHideView`.
    template <class Signal, class Self, class R, class... Params>
    void ListenUntilHideView(Signal&& signal, R (Self::*method)(Params...))
    {
        _listeningUntilHideView.Add(signal, static_cast<Self*>(this), method);
    }

    void UpdateVisibility(::velk::ShowState desired);
    // Moves the view from its old parent view to the new one after its scene parent has changed.
    void Relink(IParentViewBehaviour* parent);

    bool _isViewVisible = false; // whether the parent view shows this one

private:
    Listening _listeningUntilHideView;
    ::velk::ShowState _showState = ::velk::ShowState::Undefined;
    bool _isForceHidden = false;
    bool _isLinked = false;
};

// Adds to a view of any kind the settings, made in content, for finding its parent view.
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
    bool LinksAutomatically() const { return _linkType == ViewBehaviourLinkType::Dynamic; }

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
