#pragma once

#include "game/skins/units/PlaneSkin.h"
#include "game/skins/views/AMultiColorableView.h"
#include "game/skins/views/vehicles/AVehicleView.h"

namespace game
{

class PlaneWingView : public AMultiColorableView
{
};
class PlaneDetailsView : public AMultiColorableView
{
};

// A part that is drawn twice: plain and painted. Either layer may be null.
struct PartView
{
    static void Describe(TypeBuilder<PartView>& type);
    void Apply(Sprite* sprite, const UnitMaterial& material) const;

    Ref<Image> BaseLayer, PaintLayer;
};

// A plane assembled from parts. Each level has its own body.
class APlaneView : public AVehicleView, public IPlaneBodyView
{
public:
    static void Describe(TypeBuilder<APlaneView>& type);

    Ref<Image> Body, BodyPaint;
    Ref<PaintAnim> BodyPaintAnim;
    Ref<SceneObject> WingParentLeft, WingParentRight;
    PartView Propeller, Tail;
    Ref<PlaneDetailsView> Details;

    bool HasTopAttachment() const override { return _hasTopAttachment; }
    PlaneWingView* WingLeftView() const { return _wingLeftView; }
    PlaneWingView* WingRightView() const { return _wingRightView; }

    void ApplySkin(const AUnitSkinDefinition& skin, Sprite* roofNumber) override;
    virtual void ApplySkin(const PlaneSkinDefinition& skin);

protected:
    virtual UnitViewType GetViewType() const = 0;

private:
    void ApplyWing(Ref<PlaneWingView>& wing, const SceneObject* original, SceneObject* parent,
                   const PlaneSkinDefinition& skin);

    Ref<PlaneWingView> _wingLeftView, _wingRightView;
    bool _hasTopAttachment = false;
};

class PlaneViewInSlot : public APlaneView
{
public:
    using APlaneView::ApplySkin;
    void ApplySkin(const PlaneSkinDefinition& skin) override;

protected:
    UnitViewType GetViewType() const override { return UnitViewType::FrontInSlot; }
};

class PlaneViewOnTrack : public APlaneView
{
protected:
    UnitViewType GetViewType() const override { return UnitViewType::TopOnTrack; }
};

} // namespace game
