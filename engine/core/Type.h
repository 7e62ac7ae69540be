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
// A class that others derive from needs its own `Describe`, even if it only names its base. A class without
// one counts as its nearest described base, and so do the classes derived from it. Scenes, templates,
// definitions, save files, service keys, clip events and look-ups all read this one description. Each room
// lists the types that data may name in one function, see `TypeRegistry`.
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
class Field;

// How values of one C++ type are read, written, copied and compared. Values.h provides this for every field
// type: numbers, text, enums, vectors, colours, lists, maps, records, references...
class ValueType
{
public:
    virtual ~ValueType() = default;

    // Fills `value` in place; what the data doesn't name keeps its value. Returns false if the
    // data doesn't fit.
    virtual bool Read(const Json& json, void* value, ReadContext& context) const = 0;
    virtual void Write(const void* value, JsonWriter& writer, WriteContext& context) const = 0;
    // As when a template is copied: references inside the template point to the copy.
    virtual void Copy(const void* from, void* to, CopyContext& context) const = 0;
    virtual bool Equal(const void* a, const void* b) const = 0;
    // The initial value of this type: 0, false, null. Returns null if it can't be made without arguments.
    virtual const void* Default() const = 0;
    virtual Any ToAny(const void* value) const = 0;
    virtual bool FromAny(void* value, const Any& any) const = 0;
    virtual bool ReadAny(const Json& json, Any& value, ReadContext& context) const = 0;
    virtual std::type_index Id() const = 0;
    // For the content checker's messages: "a number", "a list of texts".
    virtual std::string Name() const = 0;
};

template <class T>
const ValueType& ValueTypeOf(); // Values.h

// One stored field of a class. Its functions take the object as a `Tracked*`, or as a pointer to the
// described class if that isn't tracked.
class Field
{
public:
    enum Option : uint8_t
    {
        None = 0,
        NameNotNumber = 1,   // an enum is written by name
        LeaveOutDefault = 2, // not written while 0, false or null; if missing in a save, reset to that
        ForceType = 4,       // "$type" is always written
        Main = 8,            // `"Text": "Hello"` in content means this field
        ContentOnly = 16,    // not part of save files
        SaveOnly = 32,       // not part of scenes and templates
        ReplaceList = 64     // what a save holds replaces the list instead of being appended to it
    };

    std::string Name;
    const ValueType* Kind = nullptr;
    uint8_t Options = None;

    // Either a plain member, or a getter and a setter that also does what a change requires.
    virtual ~Field() = default;
    virtual bool Read(const Json& json, void* object, ReadContext& context) const = 0;
    virtual void Write(const void* object, JsonWriter& writer, WriteContext& context) const = 0;
    virtual void Copy(const void* from, void* to, CopyContext& context) const = 0;
    virtual bool EqualIn(const void* a, const void* b) const = 0;
    virtual bool HoldsDefault(const void* object) const = 0;
    virtual void SetDefault(void* object) const = 0;

    // For animation tracks and bindings: reads and sets the current value.
    virtual Any Get(const void* object) const = 0;
    virtual bool Set(void* object, const Any& value) const = 0;
};

// An operation that data may call by name: clip events, messages, wired callbacks.
struct Operation
{
    std::string Name;
    std::function<void(Tracked& object, const Any& argument)> Call;
    bool TakesArgument = false;
    const ValueType* Argument = nullptr; // null if data can't contain it
};

class Type
{
public:
    // The description of T, made at its first use. Works for interfaces and plain records too.
    template <class T>
    static const Type& Of();
    // The description of the object's actual class.
    static const Type& Of(const Tracked& object);
    // Null if this C++ type was never described.
    static const Type* Find(std::type_index id);

    const std::string& Name() const { return _name; }           // "EarningArea"
    const std::string& Namespace() const { return _namespace; } // "Velk.Timer"
    std::string FullName() const;                               // "Velk.Timer.LocalTimerManager"
    const std::string& Module() const { return _module; }
    const std::string& JsonName() const { return _jsonName; } // short "$type", often empty
    const Type* Base() const { return _base; }
    const std::vector<const Type*>& Interfaces() const { return _interfaces; } // without inherited ones
    bool IsAbstract() const { return !_make; }
    std::type_index Id() const { return _id; }

    // True if this is the other class, derives from it or implements it.
    bool Is(const Type& other) const;

    // The fields of the bases come first.
    const std::vector<const Field*>& Fields() const;
    const Field* FindField(std::string_view name) const;
    const Operation* FindOperation(std::string_view name) const;

    // A new object in its constructor's state. Throws for an abstract class.
    // The caller owns it; use `Make(type)` for counted objects.
    Tracked* New() const;
    bool IsInstance(const Tracked& object) const { return _isInstance && _isInstance(object); }

    // Run the hooks before writing and after reading, those of the bases first. They take the
    // object as fields do.
    void BeforeWrite(const void* object) const;
    void AfterRead(void* object) const;

    // Which frame hooks the class overrides: its components are only in the frame lists of these.
    bool HasFrame = false, HasLateFrame = false, HasFixedStep = false;

private:
    template <class T>
    friend class TypeBuilder;
    friend class TypeRegistry;

    // What only the compiler knows about a class.
    struct Traits
    {
        const std::type_info& Id;
        Tracked* (*Make)();
        bool (*IsInstance)(const Tracked&);
        void (*Describe)(Type&);
        bool IsTracked; // else an interface or a plain record
        bool HasFrame = false, HasLateFrame = false, HasFixedStep = false;
    };
    explicit Type(const Traits& traits);
    static const Type& Register(const Traits& traits);
    template <class T>
    static void DescribeAs(Type& type);
    static const Type& NearestTo(const Tracked& object);
    void AddField(std::unique_ptr<Field> field, const char* name, const ValueType& kind, int options);
    void AddMember(ptrdiff_t offset, const char* name, const ValueType& kind, int options);
    void AddInterface(const Type& type);
    void CollectFields() const;

    std::type_index _id;
    std::string _name, _namespace, _module, _jsonName;
    const Type* _base = nullptr;
    std::vector<const Type*> _interfaces;
    std::vector<std::unique_ptr<Field>> _ownFields;
    std::vector<Operation> _ownOperations;
    std::function<void(void*)> _beforeWrite, _afterRead;
    Tracked* (*_make)() = nullptr;
    bool (*_isInstance)(const Tracked&) = nullptr;
    bool _isTracked = false;
    mutable std::vector<const Field*> _allFields;
    mutable bool _fieldsCollected = false;
};

// Makes a counted object of a class that is known only at run time.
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

    // By class name, full name or "Full.Name, Module". Null when unknown.
    const Type* Find(std::string_view name) const;
    // The class that "$type" names in a save file: by its short name, else as above.
    const Type* FindForJson(std::string_view name) const;
    const std::vector<const Type*>& All() const { return _types; }
    // Every registered class that is `base` or derived from it, without abstract ones.
    std::vector<const Type*> SubtypesOf(const Type& base) const;

private:
    void AddType(Type& type);

    std::string _module;
    std::vector<const Type*> _types;
    std::unordered_map<std::string, const Type*> _byName, _byJsonName;
};

namespace detail
{

// The class whose `Describe` T uses: its own, or the nearest base's.
template <class T>
struct DescriberOf
{
    template <class U>
    static U Get(void (*)(TypeBuilder<U>&));
    using type = decltype(Get(&T::Describe));
};

template <class T>
concept Described = requires
{
    &T::Describe;
};

std::string ShortNameOf(std::type_index id);

// Fields and hooks get a tracked object as a `Tracked*`, whatever the layout of its class.
template <class T>
T& FromVoid(void* object)
{
    if constexpr (std::is_base_of_v<Tracked, T>)
        return *static_cast<T*>(static_cast<Tracked*>(object));
    else
        return *static_cast<T*>(object);
}

template <class T>
const T& FromVoid(const void* object)
{
    return FromVoid<T>(const_cast<void*>(object));
}

template <class T>
void* ToVoid(T& object)
{
    if constexpr (std::is_base_of_v<Tracked, T>)
        return static_cast<Tracked*>(&object);
    else
        return &object;
}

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
        (_type.AddInterface(Type::Of<I>()), ...);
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
    TypeBuilder& Field(const char* name, Value Owner::*member, int options = 0);

    // Read and written through functions, for values whose change has consequences.
    template <class Getter, class Setter>
    TypeBuilder& Property(const char* name, Getter getter, Setter setter, int options = 0);

    // Callable from data, with one argument or none.
    template <class Owner, class R, class... Args>
    TypeBuilder& Operation(std::string name, R (Owner::*method)(Args...));

    // Called before the object is written and after it was read.
    template <class Owner>
    TypeBuilder& BeforeWrite(void (Owner::*hook)())
    {
        _type._beforeWrite = [hook](void* object) { (detail::FromVoid<T>(object).*hook)(); };
        return *this;
    }

    template <class Owner>
    TypeBuilder& AfterRead(void (Owner::*hook)())
    {
        _type._afterRead = [hook](void* object) { (detail::FromVoid<T>(object).*hook)(); };
        return *this;
    }

private:
    Type& _type;
};

template <class T>
void Type::DescribeAs(Type& type)
{
    if constexpr (detail::Described<T>)
    {
        using Describer = typename detail::DescriberOf<T>::type;
        TypeBuilder<T> builder(type);
        if constexpr (std::is_same_v<Describer, T>)
            T::Describe(builder);
        else
            builder.template Base<Describer>();
    }
}

template <class T>
const Type& Type::Of()
{
    if constexpr (!std::is_same_v<T, std::remove_cv_t<T>>)
        return Of<std::remove_cv_t<T>>();
    else
    {
        static const Type& type = []() -> const Type& {
            Traits traits{typeid(T), nullptr, nullptr, &DescribeAs<T>, std::is_base_of_v<Tracked, T>};
            if constexpr (std::is_base_of_v<Tracked, T>)
            {
                if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>)
                    traits.Make = []() -> Tracked* { return new T(); };
            }
            if constexpr (std::is_polymorphic_v<T>)
                traits.IsInstance = [](const Tracked& object) {
                    if constexpr (std::is_base_of_v<T, Tracked>)
                        return true;
                    else
                        return dynamic_cast<const T*>(&object) != nullptr;
                };
            if constexpr (std::is_base_of_v<Component, T>)
            {
                traits.HasFrame = !std::is_same_v<decltype(&T::OnFrame), void (Component::*)()>;
                traits.HasLateFrame = !std::is_same_v<decltype(&T::OnLateFrame), void (Component::*)()>;
                traits.HasFixedStep = !std::is_same_v<decltype(&T::OnFixedStep), void (Component::*)()>;
            }
            return Register(traits);
        }();
        return type;
    }
}

} // namespace engine

#include "engine/core/Values.h"
