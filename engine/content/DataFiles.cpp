#include "engine/content/DataFiles.h"

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/content/ContentReading.h"
#include "engine/content/Inheritance.h"
#include "engine/core/RunStatic.h"

namespace engine
{
namespace
{

struct DataLoading
{
    std::unordered_map<const ContentFile*, Ref<Asset>> ByFile;
    std::vector<Asset*> AwaitingHooks; // their hooks wait until nothing is being read
    std::vector<Asset*> Enabled;
    int Depth = 0;
};
RunStatic<DataLoading> TheLoading;

// "type" in the file may name a class derived from the folder's.
const Type* ClassOf(const ContentFile& file, const Json* json)
{
    const auto& types = TypeRegistry::Instance();
    const Type* type = types.Find(file.Class);
    const Json* typeName = json ? json->Find("type") : nullptr;
    return typeName && typeName->IsText() ? types.Find(typeName->AsText()) : type;
}

Json WithInherited(Json json, const ContentFile& file, int depth = 0)
{
    constexpr int MaxDepth = 20;
    const Json* name = json.Find("extends");
    if (!name)
        return json;
    const ContentFile* base =
        name->IsText() ? ContentFiles::Find(ContentKind::Data, name->AsText(), file.Class) : nullptr;
    const bool isUsable = base && depth < MaxDepth;
    if (!isUsable)
        ContentFiles::Report(*name, base ? "it extends itself"
                                         : fmt::format("there is no other {} of that name", file.Class));
    auto inherited = isUsable ? ContentFiles::Read(*base) : std::nullopt;
    if (!inherited)
    {
        json.Remove("extends"); // the mistake has been reported
        return json;
    }
    Json merged = WithInherited(std::move(*inherited), *base, depth + 1);
    if (const Json* type = json.Find("type")) // it inherits even if it is of another class
        merged.Set("type", *type);
    Override(merged, json);
    for (const auto& [member, value] : json.Members())
        if (value.IsNull())
            merged.Remove(member);
    merged.Remove("extends");
    return merged;
}

const ContentFile* FileOf(const Type& type, std::string_view name)
{
    if (const ContentFile* file = ContentFiles::Find(ContentKind::Data, name, type.Name()))
        return file;
    for (const ContentFile& file : ContentFiles::All())
        if (file.Kind == ContentKind::Data && file.Name == name)
            if (const Type* declared = ClassOf(file, nullptr); declared && declared->Is(type))
                return &file;
    return nullptr;
}

void Call(Asset& asset, void (Asset::*hook)(), const char* action)
{
    try
    {
        (asset.*hook)();
    }
    catch (const std::exception& error)
    {
        log::Error("[{}] \"{}\" failed to {}: {}", asset.GetType().Name(), asset.Name(), action,
                   error.what());
    }
}

void RunLoadHooks()
{
    for (Asset* asset : std::exchange(TheLoading->AwaitingHooks, {}))
    {
        Call(*asset, &Asset::OnLoad, "load");
        Call(*asset, &Asset::OnEnable, "enable");
        TheLoading->Enabled.push_back(asset);
    }
}

} // namespace

// Makes assets from files. Being a friend of `Asset`, it can number them.
class AssetMaker
{
public:
    static Ref<Asset> Load(const ContentFile& file)
    {
        auto [entry, isNew] = TheLoading->ByFile.try_emplace(&file, nullptr);
        if (!isNew)
            return entry->second;
        auto json = ContentFiles::Read(file);
        if (!json)
            return nullptr;
        *json = WithInherited(std::move(*json), file);
        const Type* type = ClassOf(file, &*json);
        if (!type)
        {
            if (const Json& typeName = (*json)["type"]; typeName.IsText())
                ContentFiles::Report(typeName, NoClassNamed(typeName.AsText()));
            else
                ContentFiles::Report(file, NoClassNamed(file.Class));
            return nullptr;
        }
        if (type->IsAbstract() || !type->Is(Type::Of<Asset>()))
        {
            ContentFiles::Report(
                file, type->Name() + " can't be created as an asset; name the asset's class in \"type\"");
            return nullptr;
        }
        return Fill(file, *json, *type);
    }

private:
    static Ref<Asset> Fill(const ContentFile& file, const Json& json, const Type& type)
    {
        Ref<Asset> asset = dynamic_cast<Asset*>(Make(type).Get());
        asset->SetName(file.Name);
        asset->SetLoadedInstanceId();
        TheLoading->ByFile[&file] = asset; // registered before it is filled: assets may refer to each other
        ++TheLoading->Depth;
        ContentReading().ReadObject(json, *asset);
        TheLoading->AwaitingHooks.push_back(asset);
        if (--TheLoading->Depth == 0)
            RunLoadHooks();
        return asset;
    }
};

Ref<Asset> DataFiles::Load(const Type& type, std::string_view name)
{
    const ContentFile* file = FileOf(type, name);
    return file ? AssetMaker::Load(*file) : nullptr;
}

void DataFiles::DisableAll()
{
    for (Asset* asset : std::exchange(TheLoading->Enabled, {}))
        Call(*asset, &Asset::OnDisable, "disable");
}

std::vector<std::string> DataFiles::NamesOf(const Type& type)
{
    std::vector<std::string> names;
    for (const ContentFile& file : ContentFiles::All())
        if (const Type* declared = file.Kind == ContentKind::Data ? ClassOf(file, nullptr) : nullptr)
            if (declared->Is(type))
                names.push_back(file.Name);
    std::ranges::sort(names);
    return names;
}

bool DataFiles::IsDeclared(const Type& type, std::string_view name)
{
    return std::ranges::any_of(ContentFiles::All(), [&](const ContentFile& file) {
        if (file.Kind != ContentKind::Data || file.Name != name)
            return false;
        const Type* declared = ClassOf(file, nullptr);
        return !declared || declared->Is(type);
    });
}

std::string DataFiles::LocationOf(const Type& type, std::string_view name, std::string_view path)
{
    const ContentFile* file = FileOf(type, name);
    const auto json = file ? ContentFiles::Read(*file) : std::nullopt;
    if (!json)
        return "content";
    const Json whole = WithInherited(*json, *file);
    const Json* node = whole.FindPath(path);
    return ContentFiles::LocationOf(node ? *node : *json);
}

} // namespace engine
