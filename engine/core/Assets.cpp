#include "engine/core/Assets.h"

#include <map>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/content/DataFiles.h"
#include "engine/core/RunStatic.h"

namespace engine
{
namespace
{

struct Loaded
{
    // One entry for each class or interface that an asset was requested as.
    std::map<std::pair<const Type*, std::string>, Ref<Asset>, std::less<>> ByName;
    std::vector<Ref<Asset>> Registered;
    std::vector<Ref<Asset>> FromFiles;

    // Definitions may refer to each other in a circle, which would keep them alive after the run.
    ~Loaded()
    {
        for (const Ref<Asset>& asset : FromFiles)
            if (asset)
            {
                detail::ControlBlock* block = asset->GetControlBlock();
                block->Gone = true;
                detail::QueueForSweep(block);
            }
    }
};
RunStatic<Loaded> TheLoaded;

struct Providers
{
    std::vector<std::pair<const Type*, Assets::Provider>> ByType;
};

Providers& GetProviders()
{
    static auto& providers = *new Providers;
    return providers;
}

Ref<Asset> AskProviders(const Type& type, std::string_view name)
{
    for (const auto& [provided, provider] : GetProviders().ByType)
        if (provided->Is(type))
            if (Ref<Asset> asset = provider(name))
            {
                if (asset->Name().empty())
                    asset->SetName(std::string(name));
                return asset;
            }
    return nullptr;
}

Ref<Asset> FindRegistered(const Type& type, std::string_view name)
{
    for (const Ref<Asset>& asset : TheLoaded->Registered)
        if (asset->Name() == name && type.IsInstance(*asset))
            return asset;
    return nullptr;
}

} // namespace

Asset* Assets::Load(const Type& type, std::string_view name)
{
    auto& byName = TheLoaded->ByName;
    const std::pair key(&type, std::string(name));
    if (auto found = byName.find(key); found != byName.end() && found->second)
        return found->second;

    Ref<Asset> asset = FindRegistered(type, name);
    if (!asset && (asset = DataFiles::Load(type, name)))
        TheLoaded->FromFiles.push_back(asset);
    if (!asset)
        asset = AskProviders(type, name);
    if (asset)
        byName[key] = asset;
    return asset;
}

Asset* Assets::Require(const Type& type, std::string_view name)
{
    Asset* asset = Load(type, name);
    if (!asset)
        log::Error("[Assets] Require() - there is no {} \"{}\"", type.Name(), name);
    return asset;
}

std::vector<Asset*> Assets::All(const Type& type)
{
    std::vector<Asset*> assets;
    for (const std::string& name : NamesOf(type))
        if (Asset* asset = Load(type, name))
            assets.push_back(asset);
    return assets;
}

std::vector<std::string> Assets::NamesOf(const Type& type)
{
    return DataFiles::NamesOf(type);
}

void Assets::Provide(const Type& type, Provider provider)
{
    for (auto& [provided, existing] : GetProviders().ByType)
        if (provided == &type)
        {
            existing = std::move(provider);
            return;
        }
    GetProviders().ByType.emplace_back(&type, std::move(provider));
}

void Assets::Register(Asset& asset)
{
    TheLoaded->Registered.emplace_back(&asset);
}

void Assets::UnloadUnused()
{
    // Drops pictures, sounds and materials that only this map still holds. One may be listed under
    // several classes.
    auto& byName = TheLoaded->ByName;
    std::unordered_map<const detail::ControlBlock*, uint32_t> entryCounts;
    for (const auto& [key, asset] : byName)
        if (asset)
            ++entryCounts[asset->GetControlBlock()];
    std::erase_if(entryCounts, [](const auto& entry) { return entry.first->Owners > entry.second; });
    std::erase_if(byName, [&](const auto& entry) {
        return entry.second && entryCounts.contains(entry.second->GetControlBlock());
    });
}

} // namespace engine
