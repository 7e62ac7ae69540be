#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>
#include <unordered_map>
#include <vector>

#include "engine/core/Any.h"

// What the program knows about its own classes. A class describes itself once, next to its code:
//
//     class EarningArea : public Component, public IEarningArea
//     {
//     public:
//         static void Describe(TypeBuilder<EarningArea>& type)
//         {
//             type.Base<Component>().Implements<IEarningArea>()
//                 .Field("capacity", &EarningArea::_capacity)
//                 .Operation("Open", &EarningArea::Open);
//         }
//
// A class without a `Describe` of its own is known by its nearest described base. Scenes, templates,
// definitions, save files, service keys, clip events and look-ups all read this one description.
// Each room lists the types that data may name in one function, see `TypeRegistry`.
namespace engine
{

class Type;
class Component;
class Json;
class JsonWriter;
struct ReadContext;  // Values.h
struct WriteContext; // Values.h
struct CopyContext;  // Values.h
template <class T>
class TypeBuilder;

// How values of one C++ type are read, written, copied and compared. Values.h gives one to every
// field type: numbers, text, enums, vectors, colours, lists, maps, records, references...
class ValueType
{
public:
    virtual ~ValueType() = default;

    // Fills `value` in place; what the data doesn't name keeps its value. False: not understood.
    virtual bool Read(const Json& json, void* value, ReadContext& context) const = 0;
    virtual void Write(const void* value, JsonWriter& writer, WriteContext& context) const = 0;
    // As when a template is copied: references inside the template point to the copy.
    virtual void Copy(const void* from, void* to, CopyContext& context) const = 0;
    virtual bool Equal(const void* a, const void* b) const = 0;
    virtual std::type_index Id() const = 0;
    // For the content checker's messages: "a number", "a list of texts".
    virtual std::string Name() const = 0;
};

template <class T>
const ValueType& ValueTypeOf(); // Values.h

// One stored field of a class.
struct Field
{
    enum Option : uint8_t
    {
        None = 0,
        NameNotNumber = 1,   // an enum is written by name
        LeaveOutDefault = 2, // not written while it equals the value of a new object
        ForceType = 4,       // "$type" is always written
        Main = 8,            // `"Text": "Hello"` in content means this field
        ContentOnly = 16,    // not part of save files
        SaveOnly = 32        // not part of scenes and templates
    };

    std::string Name;
    const ValueType* Kind = nullptr;
    uint8_t Options = None;

    // Either a plain member, or a pair of functions that also do what a change asks for.
    virtual ~Field() = default;
    virtual bool Read(const Json& json, void* object, ReadContext& context) const = 0;
    virtual void Write(const void* object, JsonWriter& writer, WriteContext& context) const = 0;
    virtual void Copy(const void* from, void* to, CopyContext& context) const = 0;
    virtual bool EqualIn(const void* a, const void* b) const = 0;

    // For animation tracks and bindings: the value as it is now, and setting it.
    virtual Any Get(const void* object) const = 0;
    virtual bool Set(void* object, const Any& value) const = 0;
};

// An operation that data may call by name: clip events, messages, wired callbacks.
struct Operation
{
    std::string Name;
    std::function<void(Tracked& object, const Any& argument)> Call;
    std::type_index Argument = typeid(void); // void: takes none
};

class Type
{
public:
    // The description of T, made at its first use. Works for interfaces and plain records too.
    template <class T>
    static const Type& Of();
    // The description of what the object really is.
    static const Type& Of(const Tracked& object);
    // Null when no class of this C++ type was ever described.
    static const Type* Find(std::type_index id);

    const std::string& Name() const { return _name; }            // "EarningArea"
    const std::string& Namespace() const { return _namespace; }  // "Velk.Timer"
    std::string FullName() const;                                // "Velk.Timer.LocalTimerManager"
    const std::string& Module() const { return _module; }
    const std::string& JsonName() const { return _jsonName; }    // short "$type", often empty
    const Type* Base() const { return _base; }
    const std::vector<const Type*>& Interfaces() const { return _interfaces; } // own ones only
    bool IsAbstract() const { return !_make; }
    std::type_index Id() const { return _id; }

    // Is this the other class, or derived from it, or does it implement it?
    bool Is(const Type& other) const;

    // Those of the bases first.
    const std::vector<const Field*>& Fields() const;
    const Field* FindField(std::string_view name) const;
    const Operation* FindOperation(std::string_view name) const;

    // A new object in its constructor's state. Throws for an abstract class.
    // The caller owns it; use `Make(type)` for counted objects.
    Tracked* New() const;
    // From the described class to its `Tracked` and back, whatever the layout.
    void* FromTracked(Tracked* object) const { return _fromTracked ? _fromTracked(object) : nullptr; }

    // Which frame hooks the class overrides: only these stand in the frame's lists.
    bool HasFrame = false, HasLateFrame = false, HasFixedStep = false;

private:
    template <class T>
    friend class TypeBuilder;
    friend class TypeRegistry;

    explicit Type(std::type_index id) : _id(id) {}
    static Type& Register(std::unique_ptr<Type> type);

    std::type_index _id;
    std::string _name, _namespace, _module, _jsonName;
    const Type* _base = nullptr;
    std::vector<const Type*> _interfaces;
    std::vector<std::unique_ptr<Field>> _ownFields;
    std::vector<Operation> _ownOperations;
    Tracked* (*_make)() = nullptr;
    void* (*_fromTracked)(Tracked*) = nullptr;
    mutable std::vector<const Field*> _allFields;
    mutable bool _fieldsKnown = false;
};

// A counted object of a class known only at run time.
Ref<Tracked> Make(const Type& type);

// The classes that data may name, in order of module, then registration.
//
//     void RegisterTrackTypes(TypeRegistry& types)
//     {
//         types.Module("track").Add<EarningArea, EarningUnit>();
//     }
class TypeRegistry
{
public:
    static TypeRegistry& Instance();

    TypeRegistry& Module(std::string name);
    template <class... T>
    TypeRegistry& Add()
    {
        (AddType(const_cast<Type&>(Type::Of<T>())), ...);
        return *this;
    }

    // By short name, JSON name, full name, or "Full.Name, Module". Null when unknown.
    const Type* Find(std::string_view name) const;
    const std::vector<const Type*>& All() const { return _types; }
    // Every registered class that is a `base`, abstract ones left out.
    std::vector<const Type*> SubtypesOf(const Type& base) const;

private:
    void AddType(Type& type);

    std::string _module;
    std::vector<const Type*> _types;
    std::unordered_map<std::string, const Type*> _byName;
};

namespace detail
{

// The class whose `Describe` T has: its own, or the nearest base's.
template <class T>
struct DescriberOf
{
    template <class U>
    static U Get(void (*)(TypeBuilder<U>&));
    using type = decltype(Get(&T::Describe));
};

template <class T>
concept Described = requires { &T::Describe; };

std::string ShortNameOf(std::type_index id);

template <class T, class Owner, class Value>
struct MemberField;
template <class T, class Value, class Getter, class Setter>
struct PropertyField;

} // namespace detail

// Collects the description of T. See the top of this file.
template <class T>
class TypeBuilder
{
public:
    explicit TypeBuilder(Type& type) : _type(type) {}

    template <class B>
    TypeBuilder& Base()
    {
        static_assert(std::is_base_of_v<B, T>);
        _type._base = &Type::Of<B>();
        return *this;
    }
    template <class... I>
    TypeBuilder& Implements()
    {
        static_assert((std::is_base_of_v<I, T> && ...));
        (_type._interfaces.push_back(&Type::Of<I>()), ...);
        return *this;
    }
    TypeBuilder& Name(std::string name)
    {
        _type._name = std::move(name);
        return *this;
    }
    TypeBuilder& Namespace(std::string name)
    {
        _type._namespace = std::move(name);
        return *this;
    }
    // The short "$type" in save files.
    TypeBuilder& JsonName(std::string name)
    {
        _type._jsonName = std::move(name);
        return *this;
    }

    template <class Owner, class Value>
    TypeBuilder& Field(std::string name, Value Owner::*member, int options = 0);

    // Read and written through functions, for values whose change has consequences.
    template <class Getter, class Setter>
    TypeBuilder& Property(std::string name, Getter getter, Setter setter, int options = 0);

    // Callable from data with no argument or one.
    template <class Owner, class R, class... Args>
    TypeBuilder& Operation(std::string name, R (Owner::*method)(Args...));

private:
    Type& _type;
};

template <class T>
const Type& Type::Of()
{
    static const Type& type = []() -> const Type& {
        if constexpr (std::is_const_v<T>)
            return Of<std::remove_const_t<T>>();
        else
        {
            std::unique_ptr<Type> made(new Type(typeid(T)));
            made->_name = detail::ShortNameOf(typeid(T));
            if constexpr (std::is_base_of_v<Tracked, T>)
            {
                made->_fromTracked = [](Tracked* object) -> void* { return dynamic_cast<T*>(object); };
                if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>)
                    made->_make = []() -> Tracked* { return new T(); };
            }
            if constexpr (requires { &T::OnFrame; })
            {
                made->HasFrame = !std::is_same_v<decltype(&T::OnFrame), void (Component::*)()>;
                made->HasLateFrame = !std::is_same_v<decltype(&T::OnLateFrame), void (Component::*)()>;
                made->HasFixedStep = !std::is_same_v<decltype(&T::OnFixedStep), void (Component::*)()>;
            }
            Type& type = Register(std::move(made));
            if constexpr (detail::Described<T>)
            {
                using Describer = typename detail::DescriberOf<T>::type;
                TypeBuilder<T> builder(type);
                if constexpr (std::is_same_v<Describer, T>)
                    T::Describe(builder);
                else
                    builder.template Base<Describer>();
            }
            return type;
        }
    }();
    return type;
}

} // namespace engine

#include "engine/core/Values.h"
