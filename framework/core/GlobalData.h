#pragma once

#include <utility>
#include <vector>

#include "engine/core/Assets.h"
#include "engine/core/RunStatic.h"
#include "framework/core/Engine.h"

namespace velk
{

// Called when an asset becomes the registered one for its class, and when it no longer is.
class IGlobalDataRegisteredCallback
{
public:
    virtual ~IGlobalDataRegisteredCallback() = default;
    virtual void OnRegisteredInGlobalData() = 0;
};
class IGlobalDataUnregisteredCallback
{
public:
    virtual ~IGlobalDataUnregisteredCallback() = default;
    virtual void OnUnregisteredFromGlobalData() = 0;
};

// Finds configuration assets by class; each class has one. They are listed in the files of
// content/data/GlobalData/, one file per feature. If a class is listed twice, the later entry counts.
//
//     { "RegisteredAssets": ["Trucks", { "Type": "ADefinition", "Asset": "Special" }] }
//
//     Ref<EconomySettings> settings = GlobalData::Get<EconomySettings>(); // null if not listed
class GlobalData : public Asset
{
public:
    static void Describe(TypeBuilder<GlobalData>& type);

    // Loads the list and notifies the listed assets. Happens by itself on first use.
    static void Load() { Instance(); }

    // Throws InvalidCast if the asset registered under T isn't a T.
    template <class T>
    static Ref<T> Get()
    {
        return Cast<T>(Get(Type::Of<T>()));
    }
    static Asset* Get(const Type& type);
    // Returns false if nothing is registered. The registered asset itself may be null.
    template <class T>
    static bool TryGet(Ref<T>& asset)
    {
        asset = Get<T>();
        return IsTypeRegistered<T>();
    }
    // Every registered asset that is a T, in the order of their registration.
    template <class T>
    static std::vector<Ref<T>> GetAll();

    // These last for the run. A later registration replaces an earlier one.
    template <class T>
    static void RegisterData(T* data)
    {
        Instance().Register(Type::Of<T>(), data);
    }
    template <class T>
    static bool UnregisterData()
    {
        return Instance().Unregister(Type::Of<T>());
    }
    // Only if exactly this asset is registered.
    template <class T>
    static bool UnregisterData(const T* data)
    {
        return data && Get(Type::Of<T>()) == data && UnregisterData<T>();
    }
    template <class T>
    static bool IsTypeRegistered()
    {
        return Instance().Find(Type::Of<T>()) != nullptr;
    }
    // As listed in content, including duplicates.
    static std::vector<const Type*> GetAllRegisteredTypes();

private:
    struct AssetData
    {
        static void Describe(TypeBuilder<AssetData>& type);
        const engine::Type* Type = &engine::Type::Of<engine::Asset>(); // `Asset` means the asset's own class
        Ref<engine::Asset> Asset;
        // Null if the class is unknown: such an entry is skipped.
        const engine::Type* Key() const
        {
            if (Type != &engine::Type::Of<engine::Asset>())
                return Type;
            return Asset ? &Asset->GetType() : nullptr;
        }
    };
    using Entry = std::pair<const Type*, Ref<Asset>>;

    static GlobalData& Instance();
    const Entry* Find(const Type& type) const;
    void Register(const Type& type, Asset* asset);
    bool Unregister(const Type& type);

    template <class T>
    static Ref<T> Cast(Asset* asset)
    {
        T* typed = dynamic_cast<T*>(asset);
        if (asset && !typed)
            throw InvalidCast("[GlobalData] Get<>() - " + asset->Name() + " is not a " +
                              Type::Of<T>().Name());
        return typed;
    }

    std::vector<AssetData> _registeredAssets;
    std::vector<Entry> _map;
};

// A configuration asset with a shortcut: `EconomySettings::Instance()->Tolerance`. T is the derived class.
// The first asset found is kept for the run.
template <class T>
class AGlobalDataObject : public Asset
{
public:
    static Ref<T> Instance()
    {
        if (!*_instance)
            *_instance = GlobalData::Get<T>();
        return *_instance;
    }
    static bool HasInstance() { return Instance(); }

private:
    static inline RunStatic<Ref<T>> _instance;
};

template <class T>
class GlobalDataSettings : public AGlobalDataObject<T>
{
};

// Looks up an asset until it is found, then keeps it.
template <class T>
class GlobalDataCache
{
public:
    Ref<T> Get()
    {
        Ref<T> data;
        TryGet(data);
        return data;
    }
    bool TryGet(Ref<T>& result)
    {
        if (!_isCached)
            _isCached = GlobalData::TryGet<T>(_cachedData);
        result = _cachedData;
        return _isCached;
    }

private:
    Ref<T> _cachedData;
    bool _isCached = false;
};

// A configuration asset that lists definitions.
template <class T>
class ADefinitionsProvider : public Asset,
                             public IGlobalDataRegisteredCallback,
                             public IGlobalDataUnregisteredCallback
{
public:
    static void Describe(TypeBuilder<ADefinitionsProvider>& type)
    {
        type.template Base<Asset>().Field("definitions", &ADefinitionsProvider::_definitions);
    }

    const std::vector<Ref<T>>& Definitions() const { return _definitions; }
    void OnRegisteredInGlobalData() override {}
    void OnUnregisteredFromGlobalData() override {}

protected:
    std::vector<Ref<T>> _definitions;
};

template <class T>
std::vector<Ref<T>> GlobalData::GetAll()
{
    std::vector<Ref<T>> found;
    for (const auto& [type, asset] : Instance()._map)
        if (T* typed = dynamic_cast<T*>(asset.Get()))
            found.emplace_back(typed);
    return found;
}

} // namespace velk
