#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace engine
{

// Assets by class and name: one shared object for each. Definitions and other data come from
// content files; sprites, fonts, sounds and materials from providers that their folders register.
class Assets
{
public:
    // Null if there is no such asset; `Require` logs that as an error.
    template <class T>
    static Ref<T> Load(std::string_view name)
    {
        return dynamic_cast<T*>(Load(Type::Of<T>(), name));
    }
    template <class T>
    static Ref<T> Require(std::string_view name)
    {
        return dynamic_cast<T*>(Require(Type::Of<T>(), name));
    }
    static Asset* Load(const Type& type, std::string_view name);
    static Asset* Require(const Type& type, std::string_view name);

    // Loads all assets of a class that are declared in content, in the order of their names.
    template <class T>
    static std::vector<Ref<T>> All()
    {
        std::vector<Ref<T>> typed;
        for (Asset* asset : All(Type::Of<T>()))
            typed.push_back(dynamic_cast<T*>(asset));
        return typed;
    }
    static std::vector<Asset*> All(const Type& type);
    // Their names alone, without loading them.
    static std::vector<std::string> NamesOf(const Type& type);

    // Makes assets of one class on demand; returns null for an unknown name. Registered once for
    // the whole program.
    using Provider = std::function<Ref<Asset>(std::string_view name)>;
    static void Provide(const Type& type, Provider provider);

    // Lets an asset made in code be found by name from now on.
    static void Register(Asset& asset);

    // Lets the next sweep free pictures, sounds and materials that nothing refers to. Assets from content
    // files stay loaded, with any changes made by code.
    static void UnloadUnused();
};

} // namespace engine
