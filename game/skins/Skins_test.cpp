#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/skins/GameModeSkins.h"
#include "game/skins/NewUnitWindowParts.h"
#include "game/skins/elements/GameModeElementSwitchers.h"
#include "game/skins/views/AMultiColorableView.h"
#include "game/skins/views/PrerenderedUnitViews.h"
#include "game/skins/views/SpriteUnitViews.h"

using namespace game;

namespace
{

struct Skins : TestWorld
{
    Skins() : TestWorld(true) { AddContent("palette.json", "{}"); }

    template <class T>
    T& New(SceneObject* parent = nullptr)
    {
        return SceneObject::New(Type::Of<T>().Name(), parent, true).template Add<T>();
    }
    static Ref<Sprite> Picture() { return Make<Sprite>(); }
};

} // namespace

// ---- Themes ---------------------------------------------------------------------------------------------

TEST_F(Skins, UnitSkinsRepeatBeyondTheLastButTimeSkipSkinsDoNot)
{
    auto theme = Make<PreRenderedGameModeSkin>();
    for (int number = 1; number <= 20; ++number)
    {
        theme->UnitSkins.push_back(Make<PreRenderedUnitSkinDefinition>());
        theme->UnitSkins.back()->Number = number;
    }
    for (auto [level, shown] : {std::pair(-3, 1), {0, 1}, {1, 1}, {20, 20}, {21, 1}, {45, 5}})
        EXPECT_EQ(theme->GetUnitSkinByLevel(level)->Number, shown) << level;

    EXPECT_EQ(theme->GetTimeSkipSpriteByIndex(0), nullptr);
    theme->TimeSkipSkins = {Picture(), Picture()};
    EXPECT_EQ(theme->GetTimeSkipSpriteByIndex(-1), theme->TimeSkipSkins[0].Get());
    EXPECT_EQ(theme->GetTimeSkipSpriteByIndex(7), theme->TimeSkipSkins[1].Get());
}

TEST_F(Skins, UnitsOfOtherThemesHaveNoTemplate)
{
    Ref<SceneObject> defaultTemplate = &SceneObject::New("Usual"), ownTemplate = &SceneObject::New("Own");
    auto foreignUnit = Make<PreRenderedUnitSkinDefinition>();

    auto gem = Make<GemSkinDefinition>();
    gem->Template = ownTemplate;
    auto gems = Make<GemsGameModeSkin>();
    EXPECT_EQ(gems->GetUnitTemplateOnTrack(gem), ownTemplate.Get());
    EXPECT_EQ(gems->GetUnitTemplateInSlot(foreignUnit), nullptr);

    auto car = Make<CarSkinDefinition>();
    car->Build = Make<CarBuildDefinition>();
    car->Build->TemplateInSlot = ownTemplate;
    EXPECT_EQ(Make<GameModeSkin>()->GetUnitTemplateInSlot(car), ownTemplate.Get());
    EXPECT_EQ(Make<TrucksGameModeSkin>()->GetUnitTemplateInSlot(car), nullptr)
        << "a truck is more than a car";

    auto tanks = Make<Tanks2GameModeSkin>();
    tanks->DefaultUnitTemplate = defaultTemplate;
    EXPECT_EQ(tanks->GetUnitTemplateInSlot(nullptr), defaultTemplate.Get());
    EXPECT_EQ(tanks->GetUnitTemplateOnTrack(nullptr), nullptr);
    auto zoo = Make<ZooGameModeSkin>();
    zoo->DefaultUnitTemplate = defaultTemplate;
    EXPECT_EQ(zoo->GetUnitTemplateInSlot(foreignUnit), nullptr);
}

TEST_F(Skins, DuplicateElementsInvalidateTheTable)
{
    auto sky = Make<GameModeColorID>(), grass = Make<GameModeColorID>();
    GameModeElementTable<GameModeColorID, Color> table;
    table.Definitions = {{sky, Color(0, 0, 1)}, {nullptr, Color(1, 0, 0)}};
    EXPECT_EQ(*table.Find(sky), Color(0, 0, 1));
    EXPECT_EQ(table.Find(grass), nullptr);

    GameModeElementTable<GameModeColorID, Color> invalidTable;
    invalidTable.Definitions = {{sky, Color()}, {grass, Color()}, {sky, Color()}};
    EXPECT_EQ(invalidTable.Find(grass), nullptr);
    invalidTable.Definitions.pop_back();
    EXPECT_EQ(invalidTable.Find(grass), nullptr) << "built once";
    EXPECT_EQ(TakeWarnings().size(), 1u);
}

TEST_F(Skins, GemsTintTheNewUnitWindowUntilItIsRestored)
{
    auto& base = New<Image>();
    auto& glow = New<Image>();
    auto& themeSwitcher = glow.Owner().Add<GameModeColorSwitcher>();
    NewUnitWindowParts window;
    window.Base = &base;
    window.GlowImages = {&glow, nullptr};

    auto gem = Make<GemSkinDefinition>();
    gem->PrimaryColor = Color(1, 0, 0);
    auto gems = Make<GemsGameModeSkin>();
    gems->ReskinNewUnitDiscoveredWindow(*gem, window);
    EXPECT_EQ(base.GetColor(), Color(0, 0, 0, 0.8f));
    EXPECT_EQ(glow.GetColor(), Color(1, 0, 0, 0.4f));
    EXPECT_FALSE(themeSwitcher.IsEnabled());
    gems->UnReskinNewUnitDiscoveredWindow(window);
    EXPECT_TRUE(themeSwitcher.IsEnabled());
}

TEST_F(Skins, PivotOffsetCentresTheUnitInItsPlace)
{
    auto& parent = SceneObject::New("Place", &SceneObject::New("Canvas", nullptr, true), true);
    parent.SetAnchoredPosition(glm::vec2(30, 40));
    auto& image = New<Image>(&parent);
    image.Owner().SetAnchors({0, 0}, {1, 1}); // fills its parent, so the pivot of the parent changes

    auto theme = Make<PreRenderedGameModeSkin>();
    theme->UnitCenterPivotOffset = {0, -0.1f};
    theme->ApplyUnitCenterPivotOffset(image);
    EXPECT_EQ(parent.Pivot(), glm::vec2(0.5f, 0.4f));
    EXPECT_EQ(parent.AnchoredPosition(), glm::vec3(30, 40, 0));
    EXPECT_EQ(image.Owner().Pivot(), glm::vec2(0.5f));
}

// ---- Units ----------------------------------------------------------------------------------------------

TEST_F(Skins, OnlyPartsThatCanBeAttachedCount)
{
    CarSkinDefinition car;
    EXPECT_TRUE(car.HasPart(CarPartType::Any));
    EXPECT_FALSE(car.HasPart(CarPartType::BodyDetail));
    car.BodyDetailLayers.resize(1);
    EXPECT_TRUE(car.HasPart(CarPartType::BodyDetail));

    TankSkinDefinition tank;
    tank.TracksFront.Tracks = Make<TankTracksDefinition>();
    EXPECT_FALSE(tank.HasPart(TankPartType::TracksFL)) << "no chassis to fix them to";

    PlaneSkinDefinition plane;
    plane.Wings = Make<PlaneWingsDefinition>();
    plane.Wings->LeftWingTopTemplate = &SceneObject::New("Wing");
    EXPECT_FALSE(plane.HasPart(PlanePartType::WingLeft)) << "the view from above doesn't count";
    EXPECT_THROW(plane.HasPart(PlanePartType(3)), ArgumentOutOfRange);
}

TEST_F(Skins, SoccerTrailsUseAPalerJerseyColour)
{
    PuppetSkinDefinition player;
    player.JerseyColor.Color = Color(1, 0, 0);
    const Color trail = player.GetTurboTrailColor();
    EXPECT_FLOAT_EQ(trail.G, 0.225f);
    EXPECT_FLOAT_EQ(trail.R, 1);
}

// ---- Views ----------------------------------------------------------------------------------------------

TEST_F(Skins, BothBootsOfAPlayerUseTheSkinsPicture)
{
    auto& player = New<PuppetView>();
    player.Boots = {&New<Image>(&player.Owner()), &New<Image>(&player.Owner())};
    PuppetSkinDefinition skin;
    skin.BootSprite = Picture();
    player.ApplySkin(skin, nullptr);
    for (Image* boot : player.Boots)
        EXPECT_EQ(boot->GetSprite(), skin.BootSprite.Get());
}

TEST_F(Skins, PartsWithoutAColourInTheSkinKeepTheirOwn)
{
    struct Tower : AMultiColorableView
    {
    };
    auto& tower = New<Tower>();
    tower.ColorableParts.resize(3);
    for (ColorablePart& part : tower.ColorableParts)
    {
        part.AnimatePaint = false;
        part.Targets = {&New<Image>(&tower.Owner())};
    }
    MultiColorablePartsSkin skin;
    skin.ColorList.resize(2);
    skin.ColorList[1] = {"", true, {Color(0, 1, 0), 0, 0, 0}};
    tower.ApplySkin(skin, {Color(1, 0, 0), 0, 0, 0}, nullptr);

    EXPECT_EQ(tower.ColorableParts[0].Targets[0]->GetColor(), Color(1, 0, 0)) << "that of the unit";
    EXPECT_EQ(tower.ColorableParts[1].Targets[0]->GetColor(), Color(0, 1, 0)) << "its own";
    EXPECT_EQ(tower.ColorableParts[2].Targets[0]->GetColor(), Color());
}

TEST_F(Skins, PaintedPicturesKeepSharingOneMaterial)
{
    auto& paint = New<UnitMaterialComponentMulti>();
    paint.TargetImages = {&New<Image>(), &New<Image>()};
    auto original = Make<Material>();
    for (Image* image : paint.TargetImages)
        image->SetMaterial(original);
    Frame();
    Material* shared = paint.TargetImages[0]->GetMaterial();
    EXPECT_NE(shared, original.Get());
    EXPECT_EQ(paint.TargetImages[1]->GetMaterial(), shared);

    paint.TargetImages[1]->SetMaterial(Make<Material>());
    Frame();
    EXPECT_EQ(paint.TargetImages[1]->GetMaterial(), shared);
}

TEST_F(Skins, RecolouredParticleTrailsKeepTheirFading)
{
    auto& trail = New<ParticleSystem>();
    Gradient faded;
    for (float time : {0.f, 0.5f, 1.f})
        faded.Add(Gradient::ColorKey{time, Color(0, 0, 1)});
    faded.Add(Gradient::AlphaKey{0.25f, 0.5f});
    trail.SetTrailColor(faded);

    auto id = Make<GameModeColorID>();
    auto theme = Make<PreRenderedGameModeSkin>();
    theme->GameModeColors.Definitions = {{id, Color(1, 0, 0)}};
    auto& switcher = trail.Owner().Add<GameModeParticleTrailColorSwitcher>();
    switcher.ColorID = id;
    switcher.SwitchByGameMode(*theme);

    ASSERT_EQ(trail.TrailColor().ColorKeys().size(), 3u);
    EXPECT_EQ(trail.TrailColor().ColorKeys()[1].Time, 0.5f);
    EXPECT_EQ(trail.TrailColor().ColorKeys()[1].Value, Color(1, 0, 0));
    EXPECT_EQ(trail.TrailColor().AlphaKeys(), faded.AlphaKeys());
}
