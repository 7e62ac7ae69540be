#include <gtest/gtest.h>

#include "engine/base/Random.h"
#include "engine/ui/Material.h"
#include "engine/world/WorldTypes.h"
#include "framework/core/CoreTypes.h"
#include "framework/effects/EffectTypes.h"
#include "framework/effects/EffectWorld.h"
#include "framework/effects/tweens/ATweenObjectAction.h"
#include "framework/view/ViewTypes.h"

namespace velk
{
namespace
{

// One template for each kind of effect.
class AllEffects : public EffectWorld
{
protected:
    AllEffects() : EffectWorld(false, true)
    {
        TypeRegistry& types = TypeRegistry::Instance();
        RegisterWorldTypes(types);
        RegisterCoreTypes(types);
        RegisterViewTypes(types);
        RegisterEffectTypes(types);
        AddContent("palette.json", "{}");
        AddContent("data/AnimationClip/turns.json", R"({ "tracks": { "rotation": [[0, 0], [0.8, 90]] } })");

        for (const Type* action : types.SubtypesOf(Type::Of<ATweenObjectAction<>>()))
        {
            const Type& target = dynamic_cast<ATweenObjectAction<>&>(*Make(*action)).TargetType();
            const std::string component = !target.Is(Type::Of<Component>()) ? ""
                                          : target.IsAbstract()             ? R"("Image": {},)"
                                                                : "\"" + target.Name() + "\": {},";
            Add(action->Name(), component + R"("TweenAnimationController": { "loopType": "Yoyo", "sequence":
                { "type": "TweenSequenceSegment", "target": ".", "do": { "duration": 0.7, "type": ")" +
                                    action->Name() + "\" } } }");
        }
        const std::string time = R"("time": { "duration": 0.9, "delay": 0.4 })";
        Add("shine", R"("DynamicMaterial": {}, "ShinyAnimator": { )" + time + " }");
        for (const char* transition : {"Hue", "Saturation", "BrightnessMultiply", "Color"})
            Add(transition, R"("DynamicMaterial": {}, "DynamicMaterialAnimator": { "transition": ")" +
                                std::string(transition) + "\", " + time + " }");
        Add("fades", R"("ColorBasicAnimator": { )" + time + " }");
        Add("mask", R"("AlphaMaskBasic": { "speedX": 0.5 })");
        Add("moves",
            R"("TransformAnimatorUltimate": { "moves": true, "turns": true, "scales": true, )" + time + " }");
        Add("clip", R"("AnimationBasic": { "clips": "turns", "autoPlay": "Random" })");
    }
    void Add(const std::string& name, const std::string& components)
    {
        const bool hasImage = components.find("\"Image\"") != std::string::npos ||
                              components.find("TweenAnimationController") != std::string::npos;
        AddContent("templates/" + name + ".json",
                   "{ " + std::string(hasImage ? "" : "\"Image\": {}, ") + components + " }");
        Names.push_back(name);
    }
    std::vector<std::string> Names;
};

TEST_F(AllEffects, LeaveNothingRunningAfterAnHourOfRandomSwitching)
{
    const auto instantiate = [](const std::string& name) {
        return Ref<SceneObject>(&Instantiate(*FindTemplate(name)));
    };
    std::vector<Ref<SceneObject>> objects;
    for (const std::string& name : Names)
        objects.push_back(instantiate(name));
    Frame();
    EXPECT_GT(Tween::CountAll(), 80);

    constexpr double frame = 0.25; // seconds
    for (double time = 0; time < 3600; time += frame)
    {
        const size_t index = size_t(random::Range(0, int(objects.size())));
        SceneObject& object = *objects[index];
        switch (random::Range(0, 3))
        {
        case 0:
            object.SetActive(!object.IsActiveSelf());
            break;
        case 1:
            for (Component* component : object.Components())
                component->SetEnabled(random::Range(0, 2) == 0);
            break;
        default:
            Destroy(&object);
            objects[index] = instantiate(Names[index]);
        }
        Frame(frame);
    }

    for (const Ref<SceneObject>& object : objects)
        Destroy(object.Get());
    Frame();
    EXPECT_EQ(Tween::CountAll(), 0);
    const int writes = draw::Material::AllWrites().Properties;
    Run(std::chrono::seconds(2));
    EXPECT_EQ(draw::Material::AllWrites().Properties, writes) << "no material is animated any more";
}

} // namespace
} // namespace velk
