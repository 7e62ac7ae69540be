#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "game/model/values/ReferencedFloat.h"
#include "game/model/values/UnitRelativeSizeHelper.h"
#include "game/track/scenery/ProceduralScatterController.h"
#include "game/track/scenery/ProceduralStripController.h"
#include "game/track/scenery/ZooFencePolesSpawner.h"

namespace game
{
namespace
{

struct Speed : AReferencedFloat
{
    float Value() const override { return PerSecond; }
    float PerSecond = 100;
};

class Scenery : public TestWorld
{
protected:
    // On a screen 1000 wide; each section is 300 wide unless its picture says otherwise.
    template <class Controller, class Skin>
    Controller& CreateScenery(Ref<Skin> skin)
    {
        SceneObject& ground = SceneObject::New("Ground", nullptr, true);
        ground.SetSizeDelta({1000, 400});
        ground.SetPivot({0, 0});
        SceneObject& section = SceneObject::New("Section", nullptr, true);
        section.SetSizeDelta({300, 100});
        auto& controller = ground.Add<Controller>();
        controller.SectionTemplate = &section.Add<ProceduralStripSection>();
        controller.VisibleRect = &ground;
        controller.SpeedSource = _speed;
        controller.Skin = skin;
        return controller;
    }
    // From left to right.
    static std::vector<const ProceduralStripSection*> Sections(const Component& controller)
    {
        std::vector<const ProceduralStripSection*> sections;
        for (const SceneObject* child : controller.Owner().Children())
            sections.push_back(child->Get<ProceduralStripSection>());
        std::ranges::sort(sections, {}, &ProceduralStripSection::RightEdgePosition);
        return sections;
    }

    Ref<Speed> _speed = Make<Speed>();
};

} // namespace

TEST_F(Scenery, SectionsAlwaysCoverTheScreen)
{
    auto skin = Make<ProceduralTextureStripSkin>();
    skin->Sections = {{nullptr, 5, 5}};
    const auto& strip = CreateScenery<ProceduralStripController>(skin);
    for (int i = 0; i < 300; ++i)
    {
        Frame(0.1);
        const auto sections = Sections(strip);
        ASSERT_LE(sections.size(), 6u) << "they are used again";
        ASSERT_LE(sections.front()->LeftEdgePosition(), 0) << "frame " << i;
        for (size_t k = 1; k < 4; ++k)
            ASSERT_NEAR(sections[k]->LeftEdgePosition(), sections[k - 1]->RightEdgePosition(), 0.01f);
    }
}

TEST_F(Scenery, WiderWindowsAreFilledAtOnce)
{
    auto skin = Make<ProceduralTextureStripSkin>();
    skin->Sections = {{nullptr, 5, 5}};
    const auto& strip = CreateScenery<ProceduralStripController>(skin);
    for (int i = 0; i < 31; ++i) // one has just left
        Frame(0.1);
    _speed->PerSecond = 0;
    for (const float width : {2500.f, 1000.f, 1300.f, 3000.f})
    {
        strip.Owner().SetSizeDelta({width, 400});
        Frame();
        std::vector<const ProceduralStripSection*> visible = Sections(strip);
        std::erase_if(visible, [](const auto* section) { return !section->Owner().IsActive(); });
        EXPECT_LE(visible.front()->LeftEdgePosition(), 0) << width;
        EXPECT_GE(visible.back()->RightEdgePosition(), width);
        for (size_t i = 1; i < visible.size(); ++i)
            EXPECT_NEAR(visible[i]->LeftEdgePosition(), visible[i - 1]->RightEdgePosition(), 0.01f) << width;
    }
}

TEST_F(Scenery, SectionsKeepTheConfiguredGaps)
{
    auto skin = Make<ProceduralTextureStripSkin>();
    skin->Sections = {{nullptr, 0, 0}};
    skin->GapSize = {100, 200};
    _speed->PerSecond = 0;
    const auto& strip = CreateScenery<ProceduralStripController>(skin);
    Frame();
    const auto sections = Sections(strip);
    ASSERT_GE(sections.size(), 2u);
    EXPECT_THAT(sections[1]->LeftEdgePosition() - sections[0]->RightEdgePosition(),
                testing::AllOf(testing::Ge(100), testing::Le(200)));
    Frame(10);
    EXPECT_EQ(Sections(strip), sections) << "without speed nothing comes or goes";
}

TEST_F(Scenery, ScatteredObjectsStayInViewAndAreLimited)
{
    auto skin = Make<ProceduralScatterSkin>();
    const auto& scatter = CreateScenery<ProceduralScatterController>(skin);
    for (int i = 0; i < 200; ++i)
        Frame(0.1);
    for (const ProceduralStripSection* section : Sections(scatter))
        EXPECT_THAT(section->Owner().AnchoredPosition().y,
                    testing::AllOf(testing::Ge(-200), testing::Le(200)));

    skin->GapSizeInsideCluster = skin->GapSizeBetweenClusters = {0, 0};
    Frame();
    EXPECT_LT(Sections(scatter).size(), 1500u)
        << "absurd data may leave out objects, but must not stop the game";
}

TEST_F(Scenery, ZoomingOutAddsFencePolesToTheZoo)
{
    SceneObject& fence = SceneObject::New("Fence", nullptr, true);
    const auto poleAt = [&](float x) {
        SceneObject& pole = SceneObject::New("Pole", nullptr, true);
        pole.SetPosition({x, 0, 0});
        return Ref(&pole);
    };
    auto& scaler = SceneObject::New("Zoo").Add<ZooBackgroundScaler>();
    auto& poles = fence.Add<ZooFencePolesSpawnerHorizontal>();
    poles.Scaler = &scaler;
    poles.PolesParent = &fence;
    poles.PoleTemplate = poleAt(0);
    poles.ReferencePoleStart = poleAt(0);
    poles.ReferencePoleEnd = poleAt(1000);
    poles.ReferencePoleNeighbor = poleAt(190);
    const auto activePoles = [&] { return std::ranges::count_if(fence.Children(), &SceneObject::IsActive); };
    Frame();
    EXPECT_EQ(activePoles(), 4);
    EXPECT_NEAR(fence.Children()[0]->Position().x, 200, 0.01f);

    poles.ReferencePoleNeighbor->SetPosition({50, 0, 0});
    UnitRelativeSizeHelper::Instance().RegisterUnitSize(2);
    for (int i = 0; i < 80; ++i)
        Frame();
    EXPECT_FLOAT_EQ(scaler.CurrentScale, 0.5f);
    EXPECT_EQ(activePoles(), 10) << "19 would fit";

    poles.ReferencePoleNeighbor->SetPosition({0, 0, 0});
    scaler.SignalScaleChanged.Dispatch();
    EXPECT_EQ(activePoles(), 0) << "two poles in one place define no distance";
}

} // namespace game
