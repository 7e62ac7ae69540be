#include "engine/content/Inheritance.h"

#include <map>

#include <fmt/format.h>

#include "engine/core/RunStatic.h"
#include "engine/core/Type.h"

namespace engine
{
namespace
{

struct Templates
{
    struct Entry
    {
        Json Flat;
        bool IsUsable = false;
        bool IsBeingRead = true;
    };
    std::map<std::string, Entry, std::less<>> ByName;
};
RunStatic<Templates> TheTemplates;

std::vector<std::string> TemplateNames()
{
    std::vector<std::string> names;
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind == ContentKind::Template)
            names.push_back(file.Name);
    return names;
}

const char* MainFieldOf(std::string_view componentKey)
{
    const Type* type = TypeRegistry::Instance().Find(componentKey.substr(0, componentKey.find('#')));
    if (type)
        for (const Field* field : type->Fields())
            if (field->Options & Field::Main)
                return field->Name.c_str();
    return nullptr;
}

// "Text": "Hello" on top of "Text": { "size": 30 }, and the other way round.
void OverrideComponent(Json& base, const Json& overrides, std::string_view key)
{
    if (const char* main = base.IsObject() == overrides.IsObject() ? nullptr : MainFieldOf(key))
    {
        if (base.IsObject())
        {
            base.Set(main, overrides);
            return;
        }
        Json record = Json::Object();
        record.Set(main, std::move(base));
        base = std::move(record);
    }
    // It inherits even if it names a derived class.
    if (const Json* type = overrides.IsObject() ? overrides.Find("type") : nullptr)
        base.Set("type", *type);
    Override(base, overrides);
}

bool IsBeingRead(const std::string& name)
{
    const auto entry = TheTemplates->ByName.find(name);
    return entry != TheTemplates->ByName.end() && entry->second.IsBeingRead;
}

void Merge(Json& target, const Json& source);

void MergeTemplates(Json& target, const Json& names)
{
    for (const Json& name : names.IsArray() ? names.Items() : std::span(&names, 1))
    {
        if (!name.IsText())
            ContentFiles::Report(name, "\"extends\" takes the name of a template, or a list of them");
        else if (IsBeingRead(name.AsText()))
            ContentFiles::Report(name, fmt::format("the template \"{}\" extends itself", name.AsText()));
        else if (const Json* flat = FlatTemplate(name.AsText()))
            Merge(target, *flat);
        else if (!ContentFiles::Find(ContentKind::Template, name.AsText()))
            ContentFiles::Report(name, fmt::format("there is no template \"{}\"{}", name.AsText(),
                                                   DidYouMean(name.AsText(), TemplateNames())));
    }
}

// Replaces `before` with `after` at the beginning of all texts. Returns false if none begins with it.
bool Rename(Json& inherited, const std::string& before, const Json& after)
{
    bool isRenamed = false;
    for (Json& item : inherited.Items())
        isRenamed |= Rename(item, before, after);
    for (JsonMember& member : inherited.Members())
        isRenamed |= Rename(member.Value, before, after);
    if (!inherited.IsText() || !inherited.AsText().starts_with(before))
        return isRenamed;
    // The new text gets the line of `after`, so that mistakes in it are reported there.
    const Json renamed(after.AsText() + inherited.AsText().substr(before.size()));
    inherited = ParseJson(renamed.Write(), JsonSyntax::Strict, after.Line()).Root;
    return true;
}

void Rename(Json& inherited, const Json& names)
{
    for (const auto& [before, after] : names.Members())
        if (!after.IsText())
            ContentFiles::Report(after, "\"rename\" maps the beginnings of names to new ones");
        else if (!Rename(inherited, before, after))
            ContentFiles::Report(after, fmt::format("no inherited name begins with \"{}\"", before));
}

// "/Panel/Title" reaches into an inherited child.
Json& ChildAt(Json& object, std::string_view path)
{
    const size_t end = path.find('/', 1);
    const std::string_view key = path.substr(0, end);
    Json* child = object.Find(key);
    if (!child)
        child = &object.Set(key, Json::Object());
    return end == path.npos ? *child : ChildAt(*child, path.substr(end));
}

bool RemoveAt(Json& object, std::string_view path)
{
    const size_t end = path.starts_with('/') ? path.find('/', 1) : path.npos;
    if (end == path.npos)
        return object.Remove(path);
    Json* child = object.Find(path.substr(0, end));
    return child && RemoveAt(*child, path.substr(end));
}

void Merge(Json& target, const Json& source)
{
    if (const Json* names = source.Find("extends"))
        MergeTemplates(target, *names);
    if (const Json* names = source.Find("rename"))
        Rename(target, *names);
    for (const auto& [key, value] : source.Members())
    {
        const bool isChild = IsChildKey(key);
        if (key == "extends" || key == "rename")
            continue;
        if (value.IsNull() && (isChild || IsComponentKey(key)))
        {
            if (!RemoveAt(target, key))
                ContentFiles::Report(value, fmt::format("there is no inherited \"{}\" to remove", key));
        }
        else if (isChild && !value.IsObject())
            ContentFiles::Report(value, fmt::format("the child \"{}\" must be an object", key));
        else if (isChild)
            Merge(ChildAt(target, key), value);
        else if (Json* existing = IsComponentKey(key) ? target.Find(key) : nullptr)
            OverrideComponent(*existing, value, key);
        else
            target.Set(key, value);
    }
}

} // namespace

bool IsComponentKey(std::string_view key)
{
    return !key.empty() && key[0] >= 'A' && key[0] <= 'Z';
}

bool IsChildKey(std::string_view key)
{
    return key.size() > 1 && key[0] == '/';
}

Json FlatObject(const Json& object)
{
    Json flat = Json::Object();
    Merge(flat, object);
    return flat;
}

const Json* FlatTemplate(std::string_view name)
{
    auto& templates = TheTemplates->ByName;
    if (auto existing = templates.find(name); existing != templates.end())
        return existing->second.IsUsable ? &existing->second.Flat : nullptr;
    const ContentFile* file = ContentFiles::Find(ContentKind::Template, name);
    if (!file)
        return nullptr;

    auto& entry = templates[std::string(name)]; // stays valid while others are added
    if (const auto json = ContentFiles::Read(*file))
    {
        entry.Flat = FlatObject(*json);
        entry.IsUsable = true;
    }
    entry.IsBeingRead = false;
    return entry.IsUsable ? &entry.Flat : nullptr;
}

void Override(Json& base, const Json& overrides)
{
    const Json* newClass = overrides.Find("type");
    const Json* oldClass = base.Find("type");
    const bool isOtherClass = newClass && !(oldClass && *oldClass == *newClass);
    if (!base.IsObject() || !overrides.IsObject() || isOtherClass)
    {
        base = overrides;
        return;
    }
    for (const auto& [name, value] : overrides.Members())
    {
        if (Json* existing = base.Find(name))
            Override(*existing, value);
        else
            base.Set(name, value);
    }
}

} // namespace engine
