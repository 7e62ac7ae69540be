#include "engine/content/ContentReading.h"

#include <fmt/format.h>

#include "engine/base/Color.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/content/ContentFiles.h"
#include "engine/content/DataFiles.h"
#include "engine/content/Palette.h"
#include "engine/content/SceneFiles.h"
#include "engine/core/Assets.h"

namespace engine
{
namespace
{

// Finds the object at the end of a path. If there are several, the path that begins fewest levels down wins.
struct Search
{
    std::string_view Path;
    SceneObject* Found = nullptr;
    int Depth = std::numeric_limits<int>::max();

    void Below(const std::vector<SceneObject*>& objects, int depth)
    {
        const std::string_view name = Path.substr(0, Path.find('/'));
        for (SceneObject* object : objects)
        {
            if (depth >= Depth)
                return;
            if (object->Name() == name)
            {
                SceneObject* target =
                    name.size() == Path.size() ? object : object->Find(Path.substr(name.size() + 1));
                if (target)
                {
                    Found = target;
                    Depth = depth;
                    return;
                }
            }
            Below(object->Children(), depth + 1);
        }
    }
};

// The object itself, or its component of that class.
Tracked* PartOf(SceneObject& object, const Type& wanted)
{
    if (wanted.IsInstance(object))
        return &object;
    for (Component* component : object.Components())
        if (wanted.IsInstance(*component))
            return component;
    return nullptr;
}

std::vector<std::string> FieldNames(const Type& type, DataForm form)
{
    const int hidden = form == DataForm::Content ? Field::SaveOnly : Field::ContentOnly;
    std::vector<std::string> names;
    for (const Field* field : type.Fields())
        if (!(field->Options & hidden))
            names.push_back(field->Name);
    return names;
}

// What may be written for an object of this class, for messages.
std::string ShortFormOf(const Type& type)
{
    for (const Field* field : type.Fields())
        if (field->Options & Field::Main)
            return field->Kind->Name() + ", or fields in braces";
    return "fields in braces";
}

} // namespace

void ContentReading::ReadObject(const Json& json, Tracked& object)
{
    const Type& type = Type::Of(object);
    InClass = &type;
    InField = nullptr;
    try
    {
        if (!detail::ReadRecord(json, &object, type, *this))
            ReportError(json, "expected " + ShortFormOf(type));
    }
    catch (const std::exception& error) // a setter refused a value
    {
        ReportError(json, error.what());
    }
}

SceneObject* ContentReading::FindObject(std::string_view path) const
{
    if (!_origin || path.empty() || path == ".")
        return _origin;
    SceneObject* above = _origin;
    for (; above && path.starts_with("../"); path.remove_prefix(3))
        above = above->Parent();
    if (path == "..")
        return above ? above->Parent() : nullptr;
    if (above != _origin)
        return above ? above->Find(path) : nullptr;

    Search search{path};
    for (SceneObject* top = _origin; top && !search.Found; top = top->Parent())
        search.Below(top->Children(), 0);
    if (!search.Found)
    {
        SceneObject& root = _origin->Root();
        search.Below(_scene ? _scene->Roots() : std::vector{&root}, 0);
    }
    return search.Found;
}

// Always returns true, as it reports by itself what is missing.
bool ContentReading::FindReference(const Json& json, const Type& wanted, Ref<Tracked>& found)
{
    if (json.IsObject())
    {
        found = &BuildTemplate(json);
        return true;
    }
    const std::string& name = json.AsText();
    // For errors while the asset is made.
    const log::ScopedPrefix prefix([&] { return ContentFiles::LocationOf(json); });
    found = nullptr;
    if (wanted.Is(Type::Of<Asset>()))
    {
        found = Assets::Load(wanted, name);
        if (!found && !DataFiles::IsDeclared(wanted, name))
            ReportError(json, fmt::format("there is no {} \"{}\"{}", wanted.Name(), name,
                                          DidYouMean(name, Assets::NamesOf(wanted))));
        return true;
    }

    SceneObject* object = FindObject(name);
    if (!object && ContentFiles::Find(ContentKind::Template, name))
        object = FindTemplate(name);
    found = object ? PartOf(*object, wanted) : Assets::Load(wanted, name);
    if (object && !found)
        ReportError(json, fmt::format("\"{}\" has no {}", name, wanted.Name()));
    else if (!found && !DataFiles::IsDeclared(wanted, name))
        ReportError(json, fmt::format("there is no object \"{}\" here, nor a template", name));
    return true;
}

bool ContentReading::FindColor(std::string_view name, Color& color)
{
    return Palette::Find(name, color);
}

const Operation* ContentReading::FindOperation(std::string_view text, Ref<Tracked>& receiver)
{
    const size_t dot = text.rfind('.');
    const std::string_view name = dot == text.npos ? text : text.substr(dot + 1);
    std::string_view path = dot == text.npos ? "" : text.substr(0, dot);
    const size_t colon = path.find(':');
    const std::string_view className = colon == path.npos ? "" : path.substr(colon + 1);
    path = path.substr(0, colon);

    SceneObject* object = FindObject(path);
    if (!object)
        return nullptr;
    auto accept = [&](Tracked& candidate) -> const Operation* {
        const Type& type = Type::Of(candidate);
        const Operation* operation =
            className.empty() || type.Name() == className ? type.FindOperation(name) : nullptr;
        if (operation)
            receiver = &candidate;
        return operation;
    };
    for (Component* component : object->Components())
        if (const Operation* operation = accept(*component))
            return operation;
    return accept(*object);
}

void ContentReading::ReportError(const Json& at, const std::string& message)
{
    std::string field = InClass ? InClass->Name() : "";
    if (InField)
        field += "." + InField->Name;
    ContentFiles::Report(at, field + ": " + message);
}

void ContentReading::UnknownMember(const Json& value, const std::string& name, const Type& type)
{
    ContentFiles::Report(value, fmt::format("{} has no field \"{}\"{}", type.Name(), name,
                                            DidYouMean(name, FieldNames(type, Form))));
}

void ContentReading::UnknownType(const Json& record, const std::string& name)
{
    ReportError(record, NoClassNamed(name));
}

std::string NotRegistered(std::string_view kind, std::string_view name, std::span<const std::string> names)
{
    return fmt::format("there is no {} \"{}\"{} (a new one must be in its room's table of types)", kind, name,
                       DidYouMean(name, names));
}

std::string NoClassNamed(std::string_view name)
{
    std::vector<std::string> names;
    for (const Type* type : TypeRegistry::Instance().All())
        names.push_back(type->Name());
    return NotRegistered("class", name, names);
}

} // namespace engine
