#include <set>

#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/motion/Tween.h"
#include "game/skins/views/vehicles/PlaneViews.h"
#include "game/skins/views/vehicles/TankView.h"
#include "game/skins/views/vehicles/TruckViews.h"

using namespace game;
using testing::ElementsAre;

namespace
{

struct VehicleViews : TestWorld
{
    VehicleViews() : TestWorld(true) { AddContent("palette.json", "{}"); }

    template <class T>
    static T& New(SceneObject* parent = nullptr)
    {
        return SceneObject::New(Type::Of<T>().Name(), parent, true).template Add<T>();
    }
    static Ref<Sprite> Picture() { return Make<Sprite>(); }

    template <class View>
    static View& CarWithDetails()
    {
        View& car = New<View>();
        car.BodyDetail = &New<Image>(&New<Image>(&car.Owner()).Owner());
        return car;
    }

    static std::vector<Sprite*> ShownDetails(const ABaseCarView& car)
    {
        std::vector<Sprite*> shown;
        for (const SceneObject* layer : car.BodyDetail->Owner().Parent()->Children())
            if (auto* image = layer->Get<Image>(); image->IsEnabled())
                shown.push_back(image->GetSprite());
        return shown;
    }
};

struct FullSpeed : AReferencedFloat
{
    float Value() const override { return 1000; }
};

Ref<SceneObject> TemplateWith(const Type& view)
{
    SceneObject& root = SceneObject::New(view.Name(), nullptr, true);
    root.Add(view);
    return &root;
}

} // namespace

// ---- Cars -----------------------------------------------------------------------------------------------

TEST_F(VehicleViews, CarsShowAllTheirDetailsAndUnpaintedLayers)
{
    CarSkinDefinition skin;
    for (const bool isPainted : {false, true, false})
    {
        auto detail = Make<CarBodyDetailDefinition>();
        detail->Sprites = {Picture(), Picture()};
        detail->IsAffectedByPaintMask = isPainted;
        detail->UnpaintedState = isPainted ? Picture() : nullptr;
        skin.BodyDetailLayers.push_back({detail, {}});
    }
    const auto detail = [&skin](size_t i) -> CarBodyDetailDefinition& {
        return *skin.BodyDetailLayers[i].BodyDetail;
    };
    auto& inSlot = CarWithDetails<CarViewInSlot>();
    auto& onTrack = CarWithDetails<CarViewOnTrack>();
    inSlot.ApplySkin(skin, nullptr);
    onTrack.ApplySkin(skin, nullptr);
    EXPECT_THAT(ShownDetails(inSlot),
                ElementsAre(detail(0).Sprites.InSlot.Get(), detail(1).UnpaintedState.Get(),
                            detail(1).Sprites.InSlot.Get(), detail(2).Sprites.InSlot.Get()));
    EXPECT_THAT(ShownDetails(onTrack),
                ElementsAre(detail(0).Sprites.OnTrack.Get(), detail(1).Sprites.OnTrack.Get(),
                            detail(2).Sprites.OnTrack.Get()));

    skin.BodyDetailLayers.resize(1);
    inSlot.ApplySkin(skin, nullptr);
    EXPECT_THAT(ShownDetails(inSlot), ElementsAre(detail(0).Sprites.InSlot.Get()))
        << "the view is used again";
    skin.BodyDetailLayers.clear();
    inSlot.ApplySkin(skin, nullptr);
    EXPECT_THAT(ShownDetails(inSlot), ElementsAre());
}

TEST_F(VehicleViews, PlainCarsShowNeitherNeonNorCargo)
{
    auto& neon = New<NeonCarViewInSlot>();
    neon.Neon = &New<Image>(&neon.Owner());
    NeonCarSkinDefinition glowing;
    neon.ApplySkin(glowing, nullptr);
    EXPECT_EQ(neon.Neon->GetColor().A, 1);
    CarSkinDefinition plain;
    neon.ApplySkin(plain, nullptr);
    EXPECT_EQ(neon.Neon->GetColor().A, 0);

    auto& truck = New<TruckCarViewInSlot>();
    truck.Truck.CargoDetail = &New<Image>(&truck.Owner());
    truck.ApplySkin(plain, nullptr);
    EXPECT_FALSE(truck.Truck.CargoDetail->IsEnabled());
}

TEST_F(VehicleViews, PlanesUseTheWingsOfTheirView)
{
    PlaneSkinDefinition skin;
    skin.Wings = Make<PlaneWingsDefinition>();
    skin.Wings->LeftWingTemplate = TemplateWith(Type::Of<PlaneWingView>());
    auto& front = New<PlaneViewInSlot>();
    auto& top = New<PlaneViewOnTrack>();
    for (APlaneView* view : std::initializer_list<APlaneView*>{&front, &top})
    {
        view->WingParentLeft = &SceneObject::New("Wing", &view->Owner(), true);
        view->ApplySkin(skin);
    }
    EXPECT_TRUE(front.WingLeftView());
    EXPECT_FALSE(front.WingRightView());
    EXPECT_FALSE(top.WingLeftView());
}

// ---- Tanks ----------------------------------------------------------------------------------------------

TEST_F(VehicleViews, TracksTurnAndWeaponsShootWhileATankFires)
{
    auto& tank = New<TankView>();
    const auto addTracks = [&tank](Ref<TankTracksView>& tracks, bool isRight) {
        tracks = &New<TankTracksView>(&tank.Owner());
        tracks->BeltOrWheels = &New<Image>(&tracks->Owner());
        tracks->AttachmentParent = &SceneObject::New("Attachments", &tracks->Owner(), true);
        tracks->IsRightSide = isRight;
        tracks->TanksSpeed = Make<FullSpeed>();
    };
    addTracks(tank.TracksMiddleLeft, false);
    addTracks(tank.TracksMiddleRight, true);

    TankSkinDefinition skin;
    skin.TracksMiddle.Tracks = Make<TankTracksDefinition>();
    skin.TracksMiddle.Tracks->MainSprite = Picture();
    skin.TracksMiddle.Tracks->AnimRollingSprite = Picture();
    skin.TracksMiddle.AttachmentTemplate = TemplateWith(Type::Of<FullAutoWeaponView>());
    skin.TracksMiddle.AttachmentSide = TankAttachmentSides::RightSideOnly;

    const auto picturesShown = [&](TankTracksView& tracks) {
        std::set<Sprite*> shown;
        for (int i = 0; i < 30; ++i)
        {
            Frame();
            shown.insert(tracks.BeltOrWheels->GetSprite());
        }
        return shown.size();
    };
    tank.ApplySkin(skin, true);
    EXPECT_EQ(tank.TracksMiddleLeft->AttachmentParent->ChildCount(), 0);
    EXPECT_EQ(tank.TracksMiddleRight->AttachmentParent->ChildCount(), 1);
    EXPECT_EQ(picturesShown(*tank.TracksMiddleLeft), 2u);
    EXPECT_EQ(picturesShown(*tank.TracksMiddleRight), 2u) << "those of the left side serve both";

    tank.ApplySkin(skin, false);
    Frame();
    EXPECT_EQ(tank.TracksMiddleRight->AttachmentParent->ChildCount(), 1) << "the old one has gone";
    EXPECT_EQ(picturesShown(*tank.TracksMiddleLeft), 1u);

    tank.ApplySkin(TankSkinDefinition(), false);
    EXPECT_FALSE(tank.TracksMiddleLeft->BeltOrWheels->Owner().IsActive());
}

TEST_F(VehicleViews, TanksRecoilAndReturnToTheirPosition)
{
    auto& tank = New<TankView>();
    for (int i = 0; i < 20; ++i)
        tank.PlayShootAnim();
    EXPECT_LE(Tween::CountOf(&tank.Owner()), 7) << "more would throw it off the screen";
    float furthest = 0;
    for (int i = 0; i < 30; ++i)
    {
        Frame();
        furthest = std::max(furthest, tank.Owner().LocalPosition().x);
    }
    EXPECT_GT(furthest, 20);
    Run(std::chrono::seconds(1));
    EXPECT_NEAR(tank.Owner().LocalPosition().x, 0, 0.01f);
}
