#include <gtest/gtest.h>

#include "framework/core/sequence/Sequencer.h"
#include "framework/view/ViewWorld.h"
#include "framework/view/progress/ProgressBarDecorators.h"

using namespace velk;
using namespace std::chrono_literals;

namespace
{

struct ProgressBarTest : ViewWorld
{
    void OpenDeltaBar()
    {
        Open(R"({ "/Services": { "RegisterISequencer": {} },
                  "/Bar": { "DeltaProgressBarController": { "view": "." },
                            "DeltaProgressBarView": { "main": "Main", "delta": "Delta" },
                            "/Delta": { "Image": {} }, "/Main": { "Image": {} } } })");
    }
    static void ExpectFills(float main, float delta)
    {
        EXPECT_NEAR(Find<DeltaProgressBarView>().GetMainFill(), main, 1e-3);
        EXPECT_NEAR(Find<DeltaProgressBarView>().GetDeltaFill(), delta, 1e-3);
    }
};

} // namespace

TEST_F(ProgressBarTest, AChangeIsShownBeforeTheBarFollows)
{
    OpenDeltaBar();
    auto& bar = Find<DeltaProgressBarController>();
    bar.SetProgressFromTo(0.2f, 0.7f);
    ExpectFills(0.2f, 0.7f);
    Run(150ms);
    ExpectFills(0.2f, 0.7f);
    Run(1200ms);
    ExpectFills(0.7f, 0.7f);

    bar.SetProgressFromTo(0.7f, 0.2f);
    ExpectFills(0.2f, 0.7f);
    Run(1350ms);
    ExpectFills(0.2f, 0.2f);
}

TEST_F(ProgressBarTest, ANewValueEndsTheAnimationToTheOldOne)
{
    OpenDeltaBar();
    auto& bar = Find<DeltaProgressBarController>();
    bar.SetProgressFromTo(0, 1);
    Run(500ms);
    bar.JumpToProgress(0.3f);
    Run(2000ms);
    ExpectFills(0.3f, 0.3f);

    bar.SetStaticProgress(0.9f);
    Run(2000ms);
    ExpectFills(0.3f, 0.9f);
}

TEST_F(ProgressBarTest, TheFillKeepsItsMargins)
{
    Open(R"({ "/Fill": { "AnchoredProgressBarFill": { "direction": "RightToLeft", "paddingLeft": 2,
                         "paddingTop": 2, "paddingRight": 2, "paddingBottom": 2 } } })");
    Find<AnchoredProgressBarFill>().SetFillAmount(0.25f);
    const SceneObject& fill = Find<AnchoredProgressBarFill>().Owner();
    EXPECT_EQ(fill.AnchorMin(), glm::vec2(0.75f, 0));
    EXPECT_EQ(fill.AnchorMax(), glm::vec2(1, 1));
    EXPECT_EQ(fill.SizeDelta(), glm::vec2(-4, -4));
}
