#include "engine/content/Placing.h"

#include <array>

#include <fmt/format.h>

#include "engine/content/Inheritance.h"
#include "engine/core/SceneObject.h"
#include "engine/core/Values.h"

namespace engine
{
namespace
{

struct Anchors
{
    glm::vec2 Min{0.5f}, Max{0.5f};
};

struct NamedAnchors
{
    const char* Name;
    Anchors Value;
};

constexpr std::array<NamedAnchors, 16> Names{{
    {"center", {{.5f, .5f}, {.5f, .5f}}},
    {"top", {{.5f, 1}, {.5f, 1}}},
    {"bottom", {{.5f, 0}, {.5f, 0}}},
    {"left", {{0, .5f}, {0, .5f}}},
    {"right", {{1, .5f}, {1, .5f}}},
    {"topLeft", {{0, 1}, {0, 1}}},
    {"topRight", {{1, 1}, {1, 1}}},
    {"bottomLeft", {{0, 0}, {0, 0}}},
    {"bottomRight", {{1, 0}, {1, 0}}},
    {"fill", {{0, 0}, {1, 1}}},
    {"fillX", {{0, .5f}, {1, .5f}}},
    {"fillY", {{.5f, 0}, {.5f, 1}}},
    {"topFill", {{0, 1}, {1, 1}}},
    {"bottomFill", {{0, 0}, {1, 0}}},
    {"leftFill", {{0, 0}, {0, 1}}},
    {"rightFill", {{1, 0}, {1, 1}}},
}};

std::string AnchorNames()
{
    std::string text;
    for (const NamedAnchors& one : Names)
        text.append(text.empty() ? "" : ", ").append(one.Name);
    return text;
}

// Reads one of the object's own members. If it doesn't fit, that is logged and `value` stays.
template <class T>
bool Read(const Json& source, const char* name, T& value)
{
    const Json* json = source.Find(name);
    if (!json)
        return false;
    ReadContext context;
    if (ValueIo<T>::Read(*json, value, context))
        return true;
    ContentFiles::Report(*json, fmt::format("{}: expected {}", name, ValueIo<T>::Name()));
    return false;
}

bool ReadAnchors(const Json& source, const char* name, Anchors& anchors)
{
    const Json* json = source.Find(name);
    if (!json)
        return false;
    if (json->IsText())
        for (const NamedAnchors& one : Names)
            if (json->AsText() == one.Name)
            {
                anchors = one.Value;
                return true;
            }
    ReadContext context;
    glm::vec4 both;
    if (json->Size() == 2 && ValueIo<glm::vec2>::Read(*json, anchors.Min, context))
    {
        anchors.Max = anchors.Min;
        return true;
    }
    if (json->Size() == 4 && ValueIo<glm::vec4>::Read(*json, both, context))
    {
        anchors = {{both.x, both.y}, {both.z, both.w}};
        return true;
    }
    ContentFiles::Report(*json, fmt::format("{}: expected numbers, or one of {}", name, AnchorNames()));
    return false;
}

void PlaceRectangle(SceneObject& object, const Json& source)
{
    Anchors anchors, pivot;
    ReadAnchors(source, "anchor", anchors);
    object.SetAnchors(anchors.Min, anchors.Max);
    if (ReadAnchors(source, "pivot", pivot))
        object.SetPivot((pivot.Min + pivot.Max) * 0.5f);

    constexpr float PlainSize = 100.f;
    glm::vec2 size(anchors.Min.x == anchors.Max.x ? PlainSize : 0.f,
                   anchors.Min.y == anchors.Max.y ? PlainSize : 0.f);
    Read(source, "size", size);
    object.SetSizeDelta(size);
    glm::vec3 at(0.f);
    Read(source, "at", at);
    object.SetAnchoredPosition(at);

    glm::vec4 margin(0.f); // left, top, right, bottom
    if (!Read(source, "margin", margin))
        return;
    if (anchors.Min.x != anchors.Max.x)
    {
        object.SetOffsetMin({margin.x, object.OffsetMin().y});
        object.SetOffsetMax({-margin.z, object.OffsetMax().y});
    }
    if (anchors.Min.y != anchors.Max.y)
    {
        object.SetOffsetMin({object.OffsetMin().x, margin.w});
        object.SetOffsetMax({object.OffsetMax().x, -margin.y});
    }
}

void ReportUnknownMembers(const Json& source)
{
    static const std::vector<std::string> memberNames{
        "active", "at", "size", "anchor", "pivot", "margin", "scale", "plain", "rotation", "layer", "tag"};
    for (const auto& [name, value] : source.Members())
        if (!IsComponentKey(name) && !IsChildKey(name) &&
            std::ranges::find(memberNames, name) == memberNames.end())
            ContentFiles::Report(
                value, fmt::format("an object has no \"{}\"{}", name, DidYouMean(name, memberNames)));
}

} // namespace

void PlaceObject(SceneObject& object, const Json& source)
{
    ReportUnknownMembers(source);
    if (object.IsRectangle())
        PlaceRectangle(object, source);
    else if (glm::vec3 at(0.f); Read(source, "at", at))
        object.SetLocalPosition(at);

    if (glm::vec3 scale(1.f); Read(source, "scale", scale))
        object.SetLocalScale(scale);
    if (glm::quat rotation; Read(source, "rotation", rotation))
        object.SetLocalRotation(rotation);
    if (int layer = 0; Read(source, "layer", layer))
    {
        if (layer >= 0 && layer < 32)
            object.SetLayer(layer);
        else
            ContentFiles::Report(source["layer"], "layer: expected 0 to 31");
    }
    if (std::string tag; Read(source, "tag", tag))
        object.SetTag(tag);
    if (bool active = true; Read(source, "active", active))
        object.SetActive(active);
}

} // namespace engine
