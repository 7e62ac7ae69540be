#include <cmath>

#include <gtest/gtest.h>

#include "framework/view/ViewWorld.h"
#include "framework/view/state/StateBehaviours.h"
#include "framework/view/state/StateValuePresets.h"

using namespace velk;

namespace
{

struct StateTest : ViewWorld
{
};

} // namespace

TEST_F(StateTest, PresetsApplyTheValuesThatFitTheirTargets)
{
    Open(R"({
        "/Price": { "CanvasGroup": {}, "PlainText": {}, "/Ad": {} },
        "/Look": { "StatePresetBehaviour": { "statePreset": { "ObjectPresets": [
            { "target": "Price", "ValuePresets": [
                { "type": "CanvasGroupAlphaPreset", "value": 0.5 },
                { "type": "GraphicColorPreset", "value": "#FF0000" },
                { "type": "TrailRendererEmittingPreset", "value": true },
                { "type": "BehaviourEnabledPreset", "component": "PlainText" },
                { "type": "TransformRotationPreset", "value": [0, 90, 0] } ] },
            { "ValuePresets": [{ "type": "SceneObjectActivePreset" }] },
            { "target": "Ad", "ValuePresets": [{ "type": "SceneObjectActivePreset" }] } ] } } } })");
    Find<StatePresetBehaviour>().Apply();
    EXPECT_EQ(Find<CanvasGroup>().Alpha(), 0.5f);
    EXPECT_EQ(Find<Graphic>().GetColor(), Color(1, 0, 0));
    EXPECT_FALSE(Find<Graphic>().IsEnabled());
    EXPECT_NEAR(Find<Graphic>().Owner().Rotation().y, std::sqrt(0.5f), 1e-4);
    EXPECT_FALSE(Scenes::FindObject("Ad"));
}

TEST_F(StateTest, OnlyObjectsOfTheCurrentStateAreActive)
{
    Open(R"({
        "/Free": {}, "/Paid": {}, "/Both": {},
        "/States": { "MultiStateSceneObjectBehaviour": { "currentState": "paid", "statePresets": [
            { "stateID": "free", "targets": ["Free", "Both"] },
            { "stateID": "paid", "targets": ["Paid", "Both"] } ] } } })");
    auto& states = Find<MultiStateSceneObjectBehaviour>();
    auto active = [] {
        return bool(Scenes::FindObject("Free")) * 100 + bool(Scenes::FindObject("Paid")) * 10 +
               bool(Scenes::FindObject("Both"));
    };
    EXPECT_EQ(active(), 11);
    EXPECT_TRUE(states.ApplyState("free"));
    EXPECT_EQ(active(), 101);
    EXPECT_FALSE(states.ApplyState("gone"));
    EXPECT_EQ(active(), 0);
    EXPECT_EQ(states.CurrentState(), "gone");
}
