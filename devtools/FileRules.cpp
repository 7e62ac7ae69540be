#include "devtools/FileRules.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <set>

#include <fmt/format.h>

#include "engine/content/ContentFiles.h"
#include "engine/content/Inheritance.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/guidance/tutorials/TutorialSceneObjectReference.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/alerts/AlertHint.h"
#include "game/shell/events/EventDefinition.h"
#include "game/shell/unlocks/LockUntilUnitDiscovered.h"
#include "game/shell/windows/FeatureWindowController.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/MultiTemplates.h"

namespace devtools
{
namespace
{

using namespace game;
using Names = std::vector<std::string>;

bool Contains(const Names& names, const std::string& name)
{
    return std::ranges::find(names, name) != names.end();
}

void CheckName(const std::string& name, const Names& validNames, const Json& node, const std::string& message)
{
    if (!Contains(validNames, name))
        ContentFiles::Report(node, message + DidYouMean(name, validNames));
}

// The texts at a node: one, or a list of them.
Names TextsOf(const Json& node)
{
    Names texts;
    for (const Json& item : node.IsArray() ? node.Items() : std::span(&node, 1))
        if (item.IsText())
            texts.push_back(item.AsText());
    return texts;
}

// The texts of all members of that name, at any depth.
Names TextsUnder(const Json& json, std::string_view name)
{
    Names texts;
    for (const Json& item : json.Items())
        std::ranges::copy(TextsUnder(item, name), std::back_inserter(texts));
    for (const auto& [key, value] : json.Members())
        std::ranges::copy(key == name ? TextsOf(value) : TextsUnder(value, name), std::back_inserter(texts));
    return texts;
}

// The same in all scenes, for several names.
Names TextsInScenes(std::initializer_list<std::string_view> names)
{
    Names texts;
    for (const ContentFile* file : ContentFiles::In("scenes"))
        for (const std::string_view name : names)
            std::ranges::copy(TextsUnder(ContentFiles::Read(*file).value_or(Json()), name),
                              std::back_inserter(texts));
    return texts;
}

const Type* ComponentClass(const std::string& key)
{
    return IsComponentKey(key) ? TypeRegistry::Instance().Find(key.substr(0, key.find('#'))) : nullptr;
}

// ---- Any member of any file -------------------------------------------------------------------------------

void CheckDuplicateMembers(const Json& json)
{
    std::set<std::string_view> names;
    for (const auto& [name, value] : json.Members())
        if (!names.insert(name).second)
            ContentFiles::Report(value,
                                 "\"" + name + "\" is already in the same object, and this one replaces it");
}

// Saves and look-ups identify the entries of a list by these.
void CheckDuplicateEntries(const Json& json)
{
    for (const char* key : {"id", "feature"})
    {
        std::set<std::string> names;
        for (const Json& item : json.Items())
            if (const Json& name = item[key]; name.IsText() && !names.insert(name.AsText()).second)
                ContentFiles::Report(name, "\"" + name.AsText() + "\" is already in this list");
    }
}

void CheckPrice(const std::string& name, const Json& value)
{
    std::string lower = name;
    std::ranges::transform(lower, lower.begin(), [](unsigned char c) { return char(std::tolower(c)); });
    if (lower.find("price") == lower.npos && lower.find("cost") == lower.npos)
        return;
    for (const Json& price : value.IsArray() ? value.Items() : std::span(&value, 1))
        if (price.IsNumber() && price.As<double>() < 0)
            ContentFiles::Report(price, fmt::format("\"{}\" is below 0", name));
}

// A feature without a level never opens.
void CheckFeature(const std::string& name, const Json& value, const Names& features)
{
    const Type* component = ComponentClass(name);
    const Field* field = component ? component->FindField("feature") : nullptr;
    const bool isFeature = name == "feature" || (field && field->Options & Field::Main);
    if (isFeature && value.IsText() && !value.AsText().empty())
        CheckName(value.AsText(), features, value,
                  "feature \"" + value.AsText() +
                      "\" never opens: content/data/FeatureUnlockLevels has no level for it");
}

Names FeatureNames()
{
    Names names;
    for (const Ref<FeatureUnlockLevels>& levels : Assets::All<FeatureUnlockLevels>())
        for (const FeatureUnlockLevelData& feature : levels->GetUnlockData())
            names.push_back(feature.FeatureID);
    return names;
}

Names EventNames()
{
    Names names;
    for (const Ref<EventDefinitions>& events : Assets::All<EventDefinitions>())
        for (const Ref<EventDefinition>& event : events->Events)
            if (event->GameModeSkin)
                names.push_back(event->EventID());
    return names;
}

struct KnownNames
{
    Names Features = FeatureNames(), Events = EventNames();
};

void CheckMembers(const Json& json, const KnownNames& known)
{
    CheckDuplicateMembers(json);
    CheckDuplicateEntries(json);
    for (const Json& item : json.Items())
        CheckMembers(item, known);
    for (const auto& [name, value] : json.Members())
    {
        CheckPrice(name, value);
        CheckFeature(name, value, known.Features);
        if (name == "priorityOrder")
            for (const Json& event : value.Items())
                CheckName(event.AsText(), known.Events, event,
                          "there is no event \"" + event.AsText() + "\"");
        CheckMembers(value, known);
    }
}

// ---- Views that are never shown ---------------------------------------------------------------------------

// Most views find their parent view by themselves; these wait until it names them.
bool WaitsForParent(const Type& type, const Json& component)
{
    static std::map<const Type*, bool> cache;
    const auto [entry, isNew] = cache.emplace(&type, false);
    if (isNew && !type.IsAbstract())
    {
        const Ref<Tracked> object = Make(type);
        const auto* view = dynamic_cast<const velk::IViewBehaviour*>(object.Get());
        entry->second = view && view->LinkType() == velk::ViewBehaviourLinkType::Manual;
    }
    return entry->second || component["linkType"].Or(std::string()) == "Manual";
}

void CollectNamedChildren(const Json& json, std::set<std::string>& names)
{
    for (const std::string& path : TextsUnder(json, "manualChildren"))
        names.insert(path.substr(path.rfind('/') + 1));
}

void CheckViews(const Json& object, const std::set<std::string>& named)
{
    for (const auto& [key, child] : object.Members())
    {
        if (!IsChildKey(key))
            continue;
        const std::string name = key.substr(key.rfind('/') + 1);
        for (const auto& [componentKey, component] : child.Members())
            if (const Type* type = ComponentClass(componentKey);
                type && WaitsForParent(*type, component) && !named.contains(name))
                ContentFiles::Report(component,
                                     fmt::format("this {} is never shown: a view above it must name "
                                                 "\"{}\" in its \"manualChildren\"",
                                                 type->Name(), name));
        CheckViews(child, named);
    }
}

void CheckViews(const Json& tree)
{
    std::set<std::string> named;
    CollectNamedChildren(tree, named);
    CheckViews(tree, named);
}

// ---- What belongs to a feature ----------------------------------------------------------------------------

// Windows record visits to their feature, which is marked as new until the first one.
Names VisitedFeatures()
{
    Names features;
    for (const ContentFile* file : ContentFiles::In("windows"))
        if (const Json* window = FlatTemplate(file->Name))
            for (const auto& [componentKey, component] : window->Members())
                if (const Type* type = ComponentClass(componentKey);
                    type && type->Is(Type::Of<FeatureWindowController>()))
                    features.push_back(component["feature"].Or(std::string()));
    return features;
}

struct FeatureLists
{
    Names Visited = VisitedFeatures(),
          Lockable = TextsInScenes({"DynamicallyDisplayed", "PermanentlyDisplayed"});
};

void CheckFeatureOf(const std::string& object, const Type& type, const Json& component,
                    const FeatureLists& lists)
{
    const Field* field = type.FindField("feature");
    if (!field || !(field->Options & Field::Main))
        return;
    const Json& feature = component.IsText() ? component : component["feature"];
    const std::string name = feature.Or(std::string());
    if (name.empty())
        ContentFiles::Report(component,
                             fmt::format("\"{}\" must give this {} its \"feature\"", object, type.Name()));
    else if (type.Is(Type::Of<AAlertHint>()) && !Contains(lists.Visited, name))
        ContentFiles::Report(
            feature,
            fmt::format(
                "\"{}\" would stay marked as new for ever: no window's controller has it as its \"feature\"",
                name));
    else if (type.Is(Type::Of<LockUntilUnitDiscovered>()) && !Contains(lists.Lockable, name))
        ContentFiles::Report(feature, fmt::format("\"{}\" never shows its padlock: \"locks\" in "
                                                  "content/scenes/Main.json doesn't list it",
                                                  name));
}

void CheckFeatures(const Json& object, const FeatureLists& lists)
{
    for (const auto& [key, child] : object.Members())
    {
        if (!IsChildKey(key))
            continue;
        for (const auto& [componentKey, component] : child.Members())
            if (const Type* type = ComponentClass(componentKey))
                CheckFeatureOf(key, *type, component, lists);
        CheckFeatures(child, lists);
    }
}

// ---- The gallery of windows -------------------------------------------------------------------------------

void CheckGallery()
{
    const Names shown = TextsInScenes({"WindowGallery"});
    for (const ContentFile* window : ContentFiles::In("windows"))
        if (!window->Path.starts_with("windows/gallery/") && !Contains(shown, window->Name))
            ContentFiles::Report(*window,
                                 "content/scenes/gallery/Windows.json must list it: tests look there "
                                 "for texts that are too long");
}

// ---- Quests and tutorials ---------------------------------------------------------------------------------

// A tutorial must set a flag that keeps it from starting again.
void CheckTutorialEnds(const Json& tutorial)
{
    const Names asked = TextsUnder(tutorial["startIf"], "flag"), set = TextsUnder(tutorial["steps"], "flag");
    if (std::ranges::none_of(set, [&](const std::string& flag) { return Contains(asked, flag); }))
        ContentFiles::Report(tutorial,
                             "it would start again and again: \"startIf\" must check a flag that one of "
                             "its steps sets");
}

// What scenes name for tutorials to point at: true if already before they start. A trigger names its own
// objects only when its tutorial starts.
using TutorialTargets = std::map<std::string, bool>;

void CollectTargets(const Json& json, TutorialTargets& targets)
{
    for (const Json& item : json.Items())
        CollectTargets(item, targets);
    for (const auto& [key, value] : json.Members())
    {
        for (const std::string& target : TextsUnder(value["references"], "reference"))
            targets[target] |= ComponentClass(key) == &Type::Of<TutorialAwakeReferencesAssigner>();
        CollectTargets(value, targets);
    }
}

TutorialTargets FindTutorialTargets()
{
    TutorialTargets targets;
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind == ContentKind::Template || file.Kind == ContentKind::Scene)
            CollectTargets(ContentFiles::Read(file).value_or(Json()), targets);
    return targets;
}

void CheckTutorialStarts(const Json& tutorial, const TutorialTargets& targets)
{
    for (const std::string& target : TextsUnder(tutorial["startIf"], "target"))
        if (const auto found = targets.find(target); found != targets.end() && !found->second)
            ContentFiles::Report(tutorial["startIf"],
                                 fmt::format("it never starts: its trigger names \"{}\" only when it "
                                             "starts. Name it in a TutorialAwakeReferencesAssigner",
                                             target));
}

// ---- Economies and worlds ---------------------------------------------------------------------------------

// A number that a row leaves out is 0: such a unit earns nothing, or is free.
void CheckRows(const Json& units)
{
    for (const Json& unit : units.Items())
        for (const auto& [name, value] : units[0].Members())
            if (!unit.Find(name))
                ContentFiles::Report(unit, "this row has no \"" + name + "\"");
}

int MaxUnitCount(const std::string& worlds)
{
    int maxCount = 0;
    for (const Ref<AGameModeSkin>& theme : Assets::All<AGameModeSkin>())
        if (theme->MultiTemplates && theme->MultiTemplates->Name() == worlds)
            maxCount = std::max(maxCount, theme->GetUnitSkinCount());
    return maxCount;
}

// Looks that change with the levels. A wrong entry would show the wrong look, and the map wouldn't move on.
void CheckWorlds(const ContentFile& file, const Json& json)
{
    Names worlds, reached;
    for (const Json& world : json["presets"].Items())
        worlds.push_back(world["id"].Or(std::string()));
    const Json* map = FlatTemplate(json["worldMap"].Or(std::string()));
    const size_t pinCount = map ? TextsUnder(*map, "pins").size() : json["levels"].Size();
    const int unitCount = MaxUnitCount(file.Name);
    int previousLevel = 0;
    for (const Json& entry : json["levels"].Items())
    {
        const std::string world = entry["id"].Or(std::string());
        const int level = entry["lvl"].Or(0);
        CheckName(world, worlds, entry, "\"presets\" has no \"" + world + "\"");
        if (level <= previousLevel)
            ContentFiles::Report(entry,
                                 fmt::format("\"{}\" must begin after level {}, where the one before it "
                                             "begins",
                                             world, previousLevel));
        if (level > unitCount)
            ContentFiles::Report(entry, fmt::format("\"{}\" begins with unit {}, but the last unit is {}",
                                                    world, level, unitCount));
        if (reached.size() == pinCount)
            ContentFiles::Report(entry,
                                 fmt::format("\"{}\" has no pin on the map: content/windows/{}.json has "
                                             "only {} \"pins\"",
                                             world, json["worldMap"].Or(std::string()), pinCount));
        previousLevel = level;
        reached.push_back(world);
    }
    for (const Json& world : json["presets"].Items())
        if (const std::string id = world["id"].Or(std::string()); !Contains(reached, id))
            ContentFiles::Report(world, "\"" + id + "\" is never reached: it isn't in \"levels\"");
}

// ---- services.json ----------------------------------------------------------------------------------------

// The settings that the stand-ins read. Each also reads "delay" and "failNext".
const std::map<std::string, Names>& ServiceSettings()
{
    static const std::map<std::string, Names> settings{
        {"ads",
         {"displayDelay", "duration", "failNextDisplay", "fill", "key", "revenue", "rewardAfterClose",
          "rewardDelay", "silent", "viewer"}},
        {"backend", {}},
        {"gamingCore", {}},
        {"http", {"answers", "online"}},
        {"links", {"seconds"}},
        {"network", {"reachable"}},
        {"notifications", {"openedFrom", "refused"}},
        {"remote", {"file"}},
        {"screen", {"cutout", "dpi", "size"}},
        {"store", {"pages", "viewer"}},
        {"video", {"pictures"}},
        {"watchdog", {"seconds"}},
    };
    return settings;
}

void CheckServices(const Json& json)
{
    Names services{"packages"}; // whose settings are the names of apps
    for (const auto& [service, settings] : ServiceSettings())
        services.push_back(service);
    for (const auto& [service, section] : json.Members())
    {
        CheckName(service, services, section, "devtools/FileRules.cpp has no service \"" + service + "\"");
        const auto entry = ServiceSettings().find(service);
        if (entry == ServiceSettings().end())
            continue;
        Names settings = entry->second;
        settings.insert(settings.end(), {"delay", "failNext"});
        for (const auto& [name, value] : section.Members())
            CheckName(name, settings, value,
                      "devtools/FileRules.cpp has no setting \"" + name + "\" for \"" + service + "\"");
    }
}

} // namespace

void CheckFiles()
{
    CheckGallery();
    const KnownNames known;
    const FeatureLists features;
    const Names quests = TextsInScenes({"firstTimeQuests", "quests"});
    const TutorialTargets targets = FindTutorialTargets();
    for (const ContentFile& file : ContentFiles::All())
    {
        const Json json = ContentFiles::Read(file).value_or(Json());
        CheckMembers(json, known);
        if (file.Path == "services.json")
            CheckServices(json);
        if (file.Class == "AQuestDefinition" && !Contains(quests, file.Name))
            ContentFiles::Report(file, "this quest is never given: no QuestBoard names it in \"quests\"");
        if (file.Class == "MergerTutorialStepList")
        {
            CheckTutorialStarts(json, targets);
            CheckTutorialEnds(json);
        }
        if (file.Class == "TutorialSceneObjectReference" && !targets.contains(file.Name))
            ContentFiles::Report(file, "tutorials skip steps that point at it: no \"references\" name it");
        if (file.Class == "EconomyDefinition")
            CheckRows(json["units"]);
        if (file.Class == "MultiTemplatesDefinition")
            CheckWorlds(file, json);
        if (file.Kind == ContentKind::Template)
            if (const Json* whole = FlatTemplate(file.Name))
            {
                CheckViews(*whole);
                CheckFeatures(*whole, features);
            }
        if (file.Kind == ContentKind::Scene)
            CheckViews(FlatObject(json));
    }
}

} // namespace devtools
