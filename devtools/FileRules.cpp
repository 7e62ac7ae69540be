#include "devtools/FileRules.h"

#include <algorithm>
#include <map>
#include <set>

#include <fmt/format.h>

#include "engine/content/ContentFiles.h"
#include "engine/content/Inheritance.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/events/EventDefinition.h"

namespace devtools
{
namespace
{

using namespace game;
using Names = std::vector<std::string>;

void CheckName(const std::string& name, const Names& known, const Json& place, const std::string& complaint)
{
    if (std::ranges::find(known, name) == known.end())
        ContentFiles::Report(place, complaint + DidYouMean(name, known));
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

const Type* ComponentClass(const std::string& key)
{
    return IsComponentKey(key) ? TypeRegistry::Instance().Find(key.substr(0, key.find('#'))) : nullptr;
}

// ---- Any member of any file -------------------------------------------------------------------------------

void CheckNamesGivenTwice(const Json& json)
{
    std::set<std::string_view> names;
    for (const auto& [name, value] : json.Members())
        if (!names.insert(name).second)
            ContentFiles::Report(value, "\"" + name +
                                            "\" stands in the same braces already, and this one replaces it");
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
    CheckNamesGivenTwice(json);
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

// ---- Views that nobody shows ------------------------------------------------------------------------------

// Most views find the view above them by themselves; these wait until it names them.
bool WaitsForParent(const Type& type, const Json& component)
{
    static std::map<const Type*, bool> known;
    const auto [waits, isNew] = known.emplace(&type, false);
    if (isNew && !type.IsAbstract())
    {
        const Ref<Tracked> made = Make(type);
        const auto* view = dynamic_cast<const velk::IViewBehaviour*>(made.Get());
        waits->second = view && view->LinkType() == velk::ViewBehaviourLinkType::Manual;
    }
    return waits->second || component["linkType"].Or(std::string()) == "Manual";
}

void CollectNamedChildren(const Json& json, std::set<std::string>& names)
{
    for (const auto& [key, value] : json.Members())
    {
        if (key == "manualChildren")
            for (const std::string& path : TextsOf(value))
                names.insert(path.substr(path.rfind('/') + 1));
        CollectNamedChildren(value, names);
    }
}

void CheckViews(const Json& object, const std::set<std::string>& named)
{
    for (const auto& [key, child] : object.Members())
    {
        if (!IsChildKey(key))
            continue;
        const std::string name = key.substr(key.rfind('/') + 1);
        for (const auto& [part, component] : child.Members())
            if (const Type* type = ComponentClass(part);
                type && WaitsForParent(*type, component) && !named.contains(name))
                ContentFiles::Report(component, fmt::format("nobody shows this {}: a view above it must name "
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

// ---- services.json ----------------------------------------------------------------------------------------

// What the stand-ins ask for. Each also knows "delay" and "failNext".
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
        CheckName(service, services, section,
                  "no service is called \"" + service + "\" in devtools/FileRules.cpp");
        const auto known = ServiceSettings().find(service);
        if (known == ServiceSettings().end())
            continue;
        Names settings = known->second;
        settings.insert(settings.end(), {"delay", "failNext"});
        for (const auto& [name, value] : section.Members())
            CheckName(name, settings, value,
                      "devtools/FileRules.cpp knows no \"" + name + "\" of \"" + service + "\"");
    }
}

} // namespace

void CheckFiles()
{
    const KnownNames known;
    for (const ContentFile& file : ContentFiles::All())
    {
        const Json json = ContentFiles::Read(file).value_or(Json());
        CheckMembers(json, known);
        if (file.Path == "services.json")
            CheckServices(json);
        if (file.Kind == ContentKind::Template)
            if (const Json* whole = FlatTemplate(file.Name))
                CheckViews(*whole);
        if (file.Kind == ContentKind::Scene)
            CheckViews(FlatObject(json));
    }
}

} // namespace devtools
