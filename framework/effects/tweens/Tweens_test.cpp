#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/UiTypes.h"
#include "engine/world/WorldTypes.h"
#include "framework/core/CoreTypes.h"
#include "framework/effects/EffectTypes.h"
#include "framework/effects/tweens/GraphicActions.h"
#include "framework/effects/tweens/TransformActions.h"
#include "framework/effects/tweens/TweenAnimationController.h"
#include "framework/effects/tweens/TweenAnimationPreset.h"
#include "framework/view/ViewTypes.h"

using namespace velk;
using namespace std::chrono_literals;
using Controller = TweenAnimationController;

namespace
{

struct TweensTest : TestWorld
{
    TweensTest() : TestWorld(true)
    {
        TypeRegistry& types = TypeRegistry::Instance();
        RegisterUiTypes(types);
        RegisterWorldTypes(types);
        RegisterCoreTypes(types);
        RegisterViewTypes(types);
        RegisterEffectTypes(types);
    }
    // Goes one unit to the right and one up in a second each, then waits a second.
    void OpenWalk(const std::string& settings = "")
    {
        Open(R"({ "/Ball": { "plain": true }, "/Walk": { "TweenAnimationController": { )" + settings +
             R"( "sequence": [
            { "type": "TweenSequenceSegment", "target": "Ball",
              "do": { "type": "TransformLocalMoveXTweenAction", "to": 1, "ease": "Linear" } },
            { "type": "TweenSequenceSegment", "target": "Ball",
              "do": { "type": "TransformLocalMoveYTweenAction", "to": 1, "ease": "Linear" } },
            { "type": "IntervalTweenSequenceSegment", "seconds": 1 } ] } } })");
    }
    void Open(const std::string& scene)
    {
        AddContent("scenes/Test.json", scene);
        Scenes::Load("Test");
        for (int i = 0; i < 3; ++i)
            Frame(0);
    }
    static SceneObject& Named(const char* name) { return *Scenes::FindObject(name); }
    static Controller& Walk() { return *Scenes::FindComponent<Controller>(true); }
    static glm::vec2 Ball() { return Named("Ball").LocalPosition(); }
};

#define EXPECT_AT(X, Y)                                                                                      \
    EXPECT_NEAR(Ball().x, X, 0.05f);                                                                         \
    EXPECT_NEAR(Ball().y, Y, 0.05f)

} // namespace

TEST_F(TweensTest, AnAnimationRunsWhileItsObjectIsShown)
{
    OpenWalk();
    Run(500ms);
    EXPECT_AT(0.5f, 0);
    Run(1s);
    EXPECT_AT(1, 0.5f);
    Run(2s);
    EXPECT_AT(0.5f, 0) << "it loops";

    Named("Walk").SetActive(false);
    EXPECT_FALSE(Walk().IsInitialized());
    Run(1s);
    EXPECT_AT(0.5f, 0);
    EXPECT_EQ(Tween::CountAll(), 0);
}

TEST_F(TweensTest, ActionsOnEnableAndDisableAreConfigurable)
{
    OpenWalk(R"("onEnable": "PlayOrResume", "onDisable": "Pause",)");
    Run(500ms);
    Walk().SetEnabled(false);
    Run(1s);
    EXPECT_TRUE(Walk().IsPaused());
    EXPECT_AT(0.5f, 0);
    Walk().SetEnabled(true);
    Run(250ms);
    EXPECT_AT(0.75f, 0);

    Walk().ExecuteStopAction(Controller::StopAction::RewindAndPause);
    EXPECT_AT(0, 0);
    Run(1s);
    EXPECT_AT(0, 0);
    Walk().ExecutePlayAction(Controller::PlayAction::PlayOrResume);
    Run(500ms);
    EXPECT_AT(0.5f, 0);
    EXPECT_THROW(Walk().ExecuteStopAction(Controller::StopAction(7)), ArgumentOutOfRange);
}

TEST_F(TweensTest, AnimationsCanStartAtAnOffset)
{
    OpenWalk(R"("loops": 1, "offset": 1.5, "timeScale": 0.5,)");
    EXPECT_AT(1, 0.5f);
    Run(500ms);
    EXPECT_AT(1, 0.75f);
}

TEST_F(TweensTest, SegmentsWithoutAValidTargetAreSkipped)
{
    Open(R"({ "/Ball": { "plain": true }, "/Walk": { "TweenAnimationController": { "sequence": [
        { "type": "TweenSequenceSegment", "target": "Ball", "do": { "type": "ImageFadeTweenAction" } },
        { "type": "TweenSequenceSegment", "do": { "type": "TransformScaleTweenAction" } },
        { "type": "TweenSequenceSegment", "target": "Ball" },
        { "type": "TweenSequenceSegment", "target": "Ball", "do": { "type": "ImageSpriteSheetTweenAction" } },
        { "type": "TweenSequenceSegment", "target": "Ball",
          "do": { "type": "TransformMoveTweenAction", "towards": "Transform" } },
        { "type": "TweenPresetSequenceSegment", "target": "Ball" },
        { "type": "TweenSequenceSegment", "target": "Ball",
          "do": { "type": "TransformLocalMoveXTweenAction", "to": 1, "ease": "Linear" } } ] } } })");
    Run(500ms);
    EXPECT_AT(0.5f, 0);
}

TEST_F(TweensTest, PresetsAnimateSeveralObjectsAndRunCallbacks)
{
    AddContent("data/TweenAnimationPreset/hop.json", R"({ "sequence": [
        { "type": "ContextTweenSequenceSegment",
          "do": { "type": "TransformLocalMoveXTweenAction", "to": 1, "ease": "Linear" } },
        { "type": "ContextSubSequenceTweenSequenceSegment", "add": "Join", "sequence": [
            { "type": "IntervalTweenSequenceSegment", "seconds": 0.5 },
            { "type": "ContextTweenSequenceSegment",
              "do": { "type": "TransformLocalMoveYTweenAction", "to": 1, "duration": 0.5, "ease": "Linear" } } ] } ] })");
    Open(R"({ "/Ball": { "plain": true }, "/Cube": { "plain": true }, "/Lamp": { "active": false },
        "/Walk": { "TweenAnimationController": { "loops": 1, "sequence": [
            { "type": "TweenPresetSequenceSegment", "target": "Ball", "preset": "hop" },
            { "type": "TweenPresetSequenceSegment", "target": "Cube", "preset": "hop", "add": "Insert", "at": 0.5 },
            { "type": "StatePresetTweenSequenceSegment", "add": "Insert", "at": 1.25, "state": { "ObjectPresets": [
                { "target": "Lamp", "ValuePresets": [{ "type": "SceneObjectActivePreset", "value": true }] } ] } },
            { "type": "CallbackTweenSequenceSegment", "call": "Walk:TweenAnimationController.Kill" } ] } } })");
    Run(750ms);
    EXPECT_AT(0.75f, 0.5f);
    EXPECT_NEAR(Named("Cube").LocalPosition().x, 0.25f, 0.05f);
    EXPECT_FALSE(Scenes::FindObject("Lamp"));
    Run(600ms);
    EXPECT_TRUE(Scenes::FindObject("Lamp"));
    Run(1s);
    EXPECT_NEAR(Named("Cube").LocalPosition().y, 1, 0.01f);
    EXPECT_FALSE(Walk().IsInitialized());
    EXPECT_EQ(Tween::CountAll(), 0);
}

TEST_F(TweensTest, AnEndlessAnimationEndsWithItsObjects)
{
    OpenWalk();
    Run(200ms);
    Destroy(&Named("Ball"));
    Run(3s);
    Destroy(&Named("Walk"));
    Run(100ms);
    EXPECT_EQ(Tween::CountAll(), 0);
}

// ---- Actions ---------------------------------------------------------------------------------------------

TEST_F(TweensTest, ActionsReportWhatTheyCanAnimate)
{
    SceneObject& object = SceneObject::New("Picture", nullptr, true);
    ImageFadeTweenAction fade;
    EXPECT_FALSE(fade.IsValidFor(&object));
    Image& image = object.Add<Image>();
    EXPECT_TRUE(fade.IsValidFor(&object));
    EXPECT_TRUE(fade.IsValidFor(&image));
    EXPECT_FALSE(fade.IsValidFor(nullptr));
    EXPECT_FALSE(fade.IsValidFor(Type::Of<SpriteRenderer>()));
    EXPECT_FALSE(fade.IsValidFor(Type::Of<Graphic>()));
    EXPECT_EQ(TransformBlendableLocalRotateByTweenAction().ToString(), "Transform Blendable Local Rotate By");
}

TEST_F(TweensTest, MovesEndAtTheTargetsOriginalPosition)
{
    SceneObject& ball = SceneObject::New("Ball");
    SceneObject& goal = SceneObject::New("Goal");
    goal.SetPosition({3, 4, 0});
    TransformMoveYTweenAction move;
    move._TargetType = PositionTargetType::Transform;
    move.Target = &goal;
    Tween tween;
    ASSERT_TRUE(move.TryGetTween(&ball, tween));
    goal.SetPosition({9, 9, 0});
    Run(1100ms);
    EXPECT_AT(0, 4);
}

TEST_F(TweensTest, SpriteSheetsWrapAroundWhenTheEaseOvershoots)
{
    const auto page = [](const char* name) {
        auto sprite = Make<Sprite>();
        sprite->SetName(name);
        return sprite;
    };
    Image& image = SceneObject::New("Film", nullptr, true).Add<Image>();
    ImageSpriteSheetTweenAction film;
    film.Sprites = {page("a"), page("b"), nullptr, page("d")};
    for (const auto& [ease, pages] :
         {std::pair(EaseBundle(Ease::Linear), "abd"),
          std::pair(EaseBundle(Curve({{0, 0}, {0.5f, 4.f / 3}, {1, 1}})), "abdad")})
    {
        film.Ease = ease;
        image.SetSprite(film.Sprites[0]);
        Tween tween;
        ASSERT_TRUE(film.TryGetTween(&image, tween));
        std::string seen;
        for (int i = 0; i < 70; ++i)
        {
            Frame();
            if (seen.empty() || seen.back() != image.GetSprite()->Name()[0])
                seen += image.GetSprite()->Name();
        }
        EXPECT_EQ(seen, pages);
    }
}

TEST_F(TweensTest, EveryActionTypeAcceptsItsTargetType)
{
    // Each can be written and read back, and animates the kind of target that it names.
    const auto actions = TypeRegistry::Instance().SubtypesOf(Type::Of<ATweenObjectAction<>>());
    EXPECT_EQ(actions.size(), 98u);
    for (const Type* type : actions)
    {
        const Ref<Tracked> made = Make(*type);
        auto& action = dynamic_cast<ATweenObjectAction<>&>(*made);
        EXPECT_TRUE(type->FindField("duration") && type->FindField("ease")) << type->Name();

        SceneObject& object = SceneObject::New("Target", nullptr, true);
        const Type& wanted = action.TargetType();
        const bool isMissing = wanted.Is(Type::Of<Component>()) && wanted.IsAbstract();
        Object* target = &object;
        if (wanted.Is(Type::Of<Component>()) && !isMissing)
            target = &object.Add(wanted);
        EXPECT_EQ(action.IsValidFor(target), !isMissing) << type->Name();
        Tween tween;
        action.TryGetTween(target, tween);
        Frame();
        Destroy(&object);
    }
    Run(2s);
    EXPECT_EQ(Tween::CountAll(), 0);
}

// ---- Eases -----------------------------------------------------------------------------------------------

TEST_F(TweensTest, EaseBundlesPassOnTheirParameters)
{
    EaseBundle overshoot(Ease::OutBack), swing(Ease::OutElastic), flash(Ease::Flash);
    overshoot.Overshoot = 3;
    swing.Amplitude = 2;
    swing.Period = 0.3f;
    flash.Count = 4;
    flash.Power = 1;
    const EaseBundle curve(Curve({{0, 0}, {0.5f, 2}, {1, 1}}));
    const struct
    {
        const EaseBundle& Bundle;
        float Half;
    } cases[] = {{overshoot, Eased(Ease::OutBack, 0.5f, {3, 0})},
                 {swing, Eased(Ease::OutElastic, 0.5f, {2, 0.3f})},
                 {flash, Eased(Ease::Flash, 0.5f, {4, 1})},
                 {curve, 2}};
    for (const auto& test : cases)
    {
        float value = 0;
        const Tween tween = Tween::To([&] { return value; }, [&](float v) { value = v; }, 1.f, 1.f);
        TweenExtensions::SetEase(tween, test.Bundle).Goto(0.5f);
        EXPECT_NEAR(value, test.Half, 1e-4f) << EnumName(test.Bundle.EaseFunction());
        tween.Kill();
    }
    EXPECT_FALSE(curve.IsBackEase());
    EXPECT_TRUE(overshoot.IsBackEase());
}
