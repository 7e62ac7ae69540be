#pragma once

#include <array>
#include <map>
#include <optional>
#include <tuple>
#include <unordered_map>

#include <glm/fwd.hpp>

#include "engine/base/EnumNames.h"
#include "engine/base/OrderedMap.h"
#include "engine/core/Signal.h"
#include "engine/core/Type.h"

// Reading, writing and copying of field values, by C++ type. Numbers, texts, enums, vectors, colours, times,
// lists, arrays, maps, optionals, references, callbacks and every class with a `Describe` are supported. Any
// other type needs its own rules:
//
//     template <>
//     struct ValueIo<Curve>
//     {
//         static bool Read(const Json& json, Curve& value, ReadContext& context);
//         static void Write(const Curve& value, JsonWriter& writer, WriteContext& context);
//         static void Copy(const Curve& from, Curve& to, CopyContext&) { to = from; }
//         static std::string Name() { return "a curve"; }
//     };
//
// Every class includes this header, so the templates only resolve types; the work is done in Values.cpp.
namespace engine
{

struct Color;
struct Rect;
class DateTime;
class TimeSpan;
class JsonConverter;

enum class DataForm : uint8_t
{
    Content, // written by people: classes in "type", references by path and name, lists are replaced
    Save,    // classes in "$type"; lists are appended to, maps merged
    Plain    // fields alone: no classes, no assets or scene objects, lists are replaced
};

struct ReadContext
{
    DataForm Form = DataForm::Content;
    uint8_t Options = 0;           // of the field that is being read
    bool IsListElement = false;    // so it may be left out
    const Type* InClass = nullptr; // where the reading is, for messages
    const Field* InField = nullptr;
    const std::vector<Ref<JsonConverter>>* Converters = nullptr;

    virtual ~ReadContext() = default;
    // Finds the object that a text stands for: by its path, or an asset by its name. False if there is none.
    virtual bool FindReference(const Json& text, const Type& wanted, Ref<Tracked>& found);
    // A colour by its name in the palette.
    virtual bool FindColor(std::string_view name, Color& color);
    // "Shop.Open" or "Shop:ShopButton.Open": an operation of an object or of one of its components.
    virtual const Operation* FindOperation(std::string_view text, Ref<Tracked>& receiver);
    // Reports wrong data at this place. Returns if reading can go on, throws if it must end.
    virtual void ReportError(const Json& at, const std::string& message);
    virtual void UnknownMember(const Json& value, const std::string& name, const Type& type);
    // Reports a record whose class isn't known. Returns if the record can be left out, else throws.
    virtual void UnknownType(const Json& record, const std::string& name);
};

struct WriteContext
{
    DataForm Form = DataForm::Save;
    uint8_t Options = 0; // of the field that is being written
    const std::vector<Ref<JsonConverter>>* Converters = nullptr;

    virtual ~WriteContext() = default;
    // The name of this asset or scene object in data. If it is empty, null is written.
    virtual std::string NameOf(Tracked& object, const Type& declared);
};

// Resolves references while a template is copied: each object of the template has a twin in the copy.
struct CopyContext
{
    virtual ~CopyContext() = default;
    virtual Tracked* TwinOf(Tracked* original) const = 0; // null: not part of the template

    // Records that several fields share are copied once.
    std::vector<std::pair<const Tracked*, Ref<Tracked>>> Records;
};

// Writes and reads references to some declared classes in its own way.
class JsonConverter : public Tracked
{
public:
    virtual bool CanConvert(const Type& declared) const = 0;
    virtual void Write(Tracked* value, const Type& declared, JsonWriter& writer) = 0;
    // An exception ends the reading.
    virtual Ref<Tracked> Read(const Json& json, const Type& declared, Tracked* existing) = 0;
};

// Reads the members of a JSON object into the fields of the same names, and writes them back. They take the
// object as fields do.
void ReadFields(const Json& json, void* object, const Type& type, ReadContext& context);
void WriteFields(const void* object, const Type& type, JsonWriter& writer, WriteContext& context);
void CopyFields(const void* from, void* to, const Type& type, CopyContext& context);
bool EqualFields(const void* a, const void* b, const Type& type);

namespace detail
{

// ---- Work that doesn't depend on the type -------------------------------------------------------

bool ReadRecord(const Json& json, void* record, const Type& type, ReadContext& context);
void WriteRecord(const void* record, const Type& type, JsonWriter& writer, WriteContext& context);

bool ReadReference(const Json& json, Ref<Tracked>& value, const Type& declared, ReadContext& context);
void WriteReference(Tracked* value, const Type& declared, JsonWriter& writer, WriteContext& context);
Ref<Tracked> CopyReference(Tracked* value, const Type& declared, CopyContext& context);
void ReportWrongClass(const Json& json, const Tracked& found, const Type& declared, ReadContext& context);

bool ReadEnum(const Json& json, int64_t& value, std::span<const NamedValue> names);
void WriteEnum(int64_t value, std::span<const NamedValue> names, JsonWriter& writer,
               const WriteContext& context);

// Access to a list of any element type.
struct ListAccess
{
    size_t (*Size)(const void* list);
    void* (*At)(void* list, size_t index);
    void* (*Append)(void* list); // adds a last element; null for lists of fixed length
    void (*RemoveLast)(void* list);
    void (*Clear)(void* list);
    const ValueType& (*Element)();
};
bool ReadList(const Json& json, void* list, const ListAccess& access, ReadContext& context);
void WriteList(const void* list, const ListAccess& access, JsonWriter& writer, WriteContext& context);
void CopyList(const void* from, void* to, const ListAccess& access, CopyContext& context);
bool EqualLists(const void* a, const void* b, const ListAccess& access);

using EntryReader = bool (*)(void* map, const std::string& key, const Json& json, ReadContext& context);
bool ReadMap(const Json& json, void* map, EntryReader readEntry, ReadContext& context);
void BeginMap(JsonWriter& writer);
void WriteKey(JsonWriter& writer, const std::string& key);
void EndMap(JsonWriter& writer);

bool IsNull(const Json& json);
void WriteNull(JsonWriter& writer);

inline std::string KeyText(const std::string& key)
{
    return key;
}

inline bool ParseKey(const std::string& text, std::string& key)
{
    key = text;
    return true;
}

bool ParseNumberKey(const std::string& text, int64_t& key);

template <class K>
std::string KeyText(const K& key)
{
    if constexpr (std::is_enum_v<K>)
        return EnumName(key);
    else
        return std::to_string(key);
}

template <class K>
bool ParseKey(const std::string& text, K& key)
{
    if constexpr (std::is_enum_v<K>)
        if (EnumFromName(text, key))
            return true;
    int64_t number = 0;
    if (!ParseNumberKey(text, number))
        return false;
    key = K(number);
    return true;
}

} // namespace detail

// If this isn't defined for T, give T a `Describe` or a ValueIo of its own.
template <class T>
struct ValueIo;

template <class T>
concept HasValueIo = requires
{
    sizeof(ValueIo<T>);
};

// ---- Classes with a `Describe`, and enums -------------------------------------------------------

template <class T>
requires(detail::Described<T> || std::is_enum_v<T>) struct ValueIo<T>
{
    static bool Read(const Json& json, T& value, ReadContext& context)
    {
        if constexpr (std::is_enum_v<T>)
        {
            auto number = int64_t(value);
            if (!detail::ReadEnum(json, number, detail::EnumNamesOf<T>()))
                return false;
            value = T(number);
            return true;
        }
        else
            return detail::ReadRecord(json, detail::ToVoid(value), Type::Of<T>(), context);
    }

    static void Write(const T& value, JsonWriter& writer, WriteContext& context)
    {
        if constexpr (std::is_enum_v<T>)
            detail::WriteEnum(int64_t(value), detail::EnumNamesOf<T>(), writer, context);
        else
            detail::WriteRecord(detail::ToVoid(const_cast<T&>(value)), Type::Of<T>(), writer, context);
    }

    static void Copy(const T& from, T& to, CopyContext& context)
    {
        if constexpr (std::is_enum_v<T>)
            to = from;
        else
            CopyFields(detail::ToVoid(const_cast<T&>(from)), detail::ToVoid(to), Type::Of<T>(), context);
    }

    static bool Equal(const T& a, const T& b)
    {
        if constexpr (std::is_enum_v<T>)
            return a == b;
        else
            return EqualFields(detail::ToVoid(const_cast<T&>(a)), detail::ToVoid(const_cast<T&>(b)),
                               Type::Of<T>());
    }

    static std::string Name()
    {
        if constexpr (std::is_enum_v<T>)
            return detail::ListNames(detail::EnumNamesOf<T>());
        else
            return "a " + Type::Of<T>().Name();
    }
};

// ---- Plain values, defined in PlainValues.cpp ---------------------------------------------------

template <class T>
struct PlainValueIo
{
    static bool Read(const Json& json, T& value, ReadContext& context);
    static void Write(const T& value, JsonWriter& writer, WriteContext& context);
    static void Copy(const T& from, T& to, CopyContext&) { to = from; }
    static std::string Name();
};

template <class T>
requires std::is_arithmetic_v<T>
struct ValueIo<T> : PlainValueIo<T>
{
};
template <>
struct ValueIo<std::string> : PlainValueIo<std::string>
{
};
template <>
struct ValueIo<glm::vec2> : PlainValueIo<glm::vec2>
{
};
template <>
struct ValueIo<glm::vec3> : PlainValueIo<glm::vec3>
{
};
template <>
struct ValueIo<glm::vec4> : PlainValueIo<glm::vec4>
{
};
template <>
struct ValueIo<glm::ivec2> : PlainValueIo<glm::ivec2>
{
};
template <>
struct ValueIo<glm::quat> : PlainValueIo<glm::quat>
{
};
template <>
struct ValueIo<Rect> : PlainValueIo<Rect>
{
};
template <>
struct ValueIo<Color> : PlainValueIo<Color>
{
};
template <>
struct ValueIo<DateTime> : PlainValueIo<DateTime>
{
};
template <>
struct ValueIo<TimeSpan> : PlainValueIo<TimeSpan>
{
};
template <>
struct ValueIo<Json> : PlainValueIo<Json> // kept as it is
{
};
template <>
struct ValueIo<const Type*> : PlainValueIo<const Type*> // a class by its name
{
};

// ---- References ---------------------------------------------------------------------------------

// References to a scene object or component by path, to an asset by name, or a record written in place.
template <class T>
struct ValueIo<Ref<T>>
{
    static bool Read(const Json& json, Ref<T>& value, ReadContext& context)
    {
        Ref<Tracked> object = AsTracked(value.Get());
        if (!detail::ReadReference(json, object, Type::Of<T>(), context))
            return false;
        T* typed = dynamic_cast<T*>(object.Get());
        if (object && !typed)
            detail::ReportWrongClass(json, *object, Type::Of<T>(), context);
        value = typed;
        return true;
    }

    static void Write(const Ref<T>& value, JsonWriter& writer, WriteContext& context)
    {
        detail::WriteReference(AsTracked(value.Get()), Type::Of<T>(), writer, context);
    }

    static void Copy(const Ref<T>& from, Ref<T>& to, CopyContext& context)
    {
        to = dynamic_cast<T*>(detail::CopyReference(AsTracked(from.Get()), Type::Of<T>(), context).Get());
    }
    static bool Equal(const Ref<T>& a, const Ref<T>& b) { return a.Get() == b.Get(); }
    static std::string Name() { return "a " + Type::Of<T>().Name(); }

private:
    static Tracked* AsTracked(T* object)
    {
        if constexpr (std::is_base_of_v<Tracked, T>)
            return object;
        else
            return dynamic_cast<Tracked*>(object);
    }
};

template <class T>
struct ValueIo<Weak<T>>
{
    static bool Read(const Json& json, Weak<T>& value, ReadContext& context)
    {
        Ref<T> object(value.Get());
        const bool read = ValueIo<Ref<T>>::Read(json, object, context);
        value = object;
        return read;
    }

    static void Write(const Weak<T>& value, JsonWriter& writer, WriteContext& context)
    {
        ValueIo<Ref<T>>::Write(value.Get(), writer, context);
    }

    static void Copy(const Weak<T>& from, Weak<T>& to, CopyContext& context)
    {
        Ref<T> object;
        ValueIo<Ref<T>>::Copy(from.Get(), object, context);
        to = object;
    }
    static bool Equal(const Weak<T>& a, const Weak<T>& b) { return a.Get() == b.Get(); }
    static std::string Name() { return ValueIo<Ref<T>>::Name(); }
};

// ---- Containers ---------------------------------------------------------------------------------

namespace detail
{

template <class T>
struct ListIo
{
    static bool Read(const Json& json, T& list, ReadContext& context)
    {
        return ReadList(json, &list, ValueIo<T>::Access, context);
    }

    static void Write(const T& list, JsonWriter& writer, WriteContext& context)
    {
        WriteList(&list, ValueIo<T>::Access, writer, context);
    }

    static void Copy(const T& from, T& to, CopyContext& context)
    {
        CopyList(&from, &to, ValueIo<T>::Access, context);
    }
    static bool Equal(const T& a, const T& b) { return EqualLists(&a, &b, ValueIo<T>::Access); }
    static std::string Name() { return "a list, each " + ValueIo<typename T::value_type>::Name(); }
};

template <class M>
struct MapIo
{
    using K = typename M::key_type;
    using V = typename M::mapped_type;

    static bool Read(const Json& json, M& map, ReadContext& context)
    {
        return ReadMap(json, &map, &ReadEntry, context);
    }

    static bool ReadEntry(void* map, const std::string& keyText, const Json& json, ReadContext& context)
    {
        K key{};
        V value{};
        if (!ParseKey(keyText, key) || !ValueIo<V>::Read(json, value, context))
            return false;
        (*static_cast<M*>(map))[key] = std::move(value);
        return true;
    }

    static void Write(const M& map, JsonWriter& writer, WriteContext& context)
    {
        BeginMap(writer);
        for (const auto& [key, value] : map)
        {
            WriteKey(writer, KeyText(key));
            ValueIo<V>::Write(value, writer, context);
        }
        EndMap(writer);
    }

    static void Copy(const M& from, M& to, CopyContext& context)
    {
        to.clear();
        for (const auto& [key, value] : from)
            ValueIo<V>::Copy(value, to[key], context);
    }
    static bool Equal(const M& a, const M& b);
    static std::string Name() { return "a map, each value " + ValueIo<V>::Name(); }
};

} // namespace detail

template <class T>
struct ValueIo<std::vector<T>> : detail::ListIo<std::vector<T>>
{
    using List = std::vector<T>;
    static constexpr detail::ListAccess Access{
        [](const void* list) { return static_cast<const List*>(list)->size(); },
        [](void* list, size_t index) -> void* { return &(*static_cast<List*>(list))[index]; },
        [](void* list) -> void* { return &static_cast<List*>(list)->emplace_back(); },
        [](void* list) { static_cast<List*>(list)->pop_back(); },
        [](void* list) { static_cast<List*>(list)->clear(); },
        &ValueTypeOf<T>};
};

template <>
struct ValueIo<std::vector<bool>> : PlainValueIo<std::vector<bool>>
{
};

template <class T, size_t N>
struct ValueIo<std::array<T, N>> : detail::ListIo<std::array<T, N>>
{
    using List = std::array<T, N>;
    static constexpr detail::ListAccess Access{
        [](const void*) { return N; },
        [](void* list, size_t index) -> void* { return &(*static_cast<List*>(list))[index]; },
        nullptr, // of fixed length
        nullptr,
        [](void* list) { *static_cast<List*>(list) = List(); },
        &ValueTypeOf<T>};
};

template <class K, class V>
struct ValueIo<std::map<K, V>> : detail::MapIo<std::map<K, V>>
{
};
template <class K, class V>
struct ValueIo<std::unordered_map<K, V>> : detail::MapIo<std::unordered_map<K, V>>
{
};
template <class K, class V>
struct ValueIo<OrderedMap<K, V>> : detail::MapIo<OrderedMap<K, V>>
{
};

template <class T>
struct ValueIo<std::optional<T>>
{
    static bool Read(const Json& json, std::optional<T>& value, ReadContext& context)
    {
        if (detail::IsNull(json))
        {
            value.reset();
            return true;
        }
        const bool wasSet = value.has_value();
        if (!wasSet)
            value.emplace();
        const bool read = ValueIo<T>::Read(json, *value, context);
        if (!read && !wasSet)
            value.reset();
        return read;
    }

    static void Write(const std::optional<T>& value, JsonWriter& writer, WriteContext& context)
    {
        if (value)
            ValueIo<T>::Write(*value, writer, context);
        else
            detail::WriteNull(writer);
    }

    static void Copy(const std::optional<T>& from, std::optional<T>& to, CopyContext& context)
    {
        if (from)
            ValueIo<T>::Copy(*from, to.emplace(), context);
        else
            to.reset();
    }

    static bool Equal(const std::optional<T>& a, const std::optional<T>& b)
    {
        return a.has_value() == b.has_value() && (!a || ValueTypeOf<T>().Equal(&*a, &*b));
    }
    static std::string Name() { return ValueIo<T>::Name() + " or null"; }
};

// ---- From a C++ type to its ValueType -----------------------------------------------------------

namespace detail
{

// Lists and maps can't be put into an `Any`: they are never animated, and the code for it would cost build
// time in every class.
template <class T>
constexpr bool IsStorableInAny = std::is_copy_constructible_v<T>&& std::is_copy_assignable_v<T> && !requires
{
    typename T::allocator_type;
};
template <>
inline constexpr bool IsStorableInAny<std::string> = true;

template <class T>
struct TypedValue final : ValueType
{
    bool Read(const Json& json, void* value, ReadContext& context) const override
    {
        return ValueIo<T>::Read(json, *static_cast<T*>(value), context);
    }

    void Write(const void* value, JsonWriter& writer, WriteContext& context) const override
    {
        ValueIo<T>::Write(*static_cast<const T*>(value), writer, context);
    }

    void Copy(const void* from, void* to, CopyContext& context) const override
    {
        ValueIo<T>::Copy(*static_cast<const T*>(from), *static_cast<T*>(to), context);
    }

    bool Equal(const void* a, const void* b) const override
    {
        const T& first = *static_cast<const T*>(a);
        const T& second = *static_cast<const T*>(b);
        if constexpr (requires { ValueIo<T>::Equal(first, second); })
            return ValueIo<T>::Equal(first, second);
        else if constexpr (std::equality_comparable<T>)
            return first == second;
        else
            return false;
    }

    const void* Default() const override
    {
        if constexpr (std::is_default_constructible_v<T>)
        {
            static const T& value = *new T(); // never destroyed: it may be needed until the very end
            return &value;
        }
        else
            return nullptr;
    }

    Any ToAny(const void* value) const override
    {
        if constexpr (IsStorableInAny<T>)
            return Any(*static_cast<const T*>(value));
        else
            return {};
    }

    bool FromAny(void* value, const Any& any) const override
    {
        if constexpr (IsRef<T>::value)
        {
            auto* object = dynamic_cast<typename T::Target*>(any.Object());
            if (object || any.IsNone())
                *static_cast<T*>(value) = object;
            return object || any.IsNone();
        }
        else if constexpr (IsStorableInAny<T>)
        {
            const T* typed = any.TryGet<T>();
            if (typed)
                *static_cast<T*>(value) = *typed;
            return typed != nullptr;
        }
        else
            return false;
    }

    bool ReadAny(const Json& json, Any& value, ReadContext& context) const override
    {
        if constexpr (std::is_default_constructible_v<T> && IsStorableInAny<T>)
        {
            T typed{};
            if (!ValueIo<T>::Read(json, typed, context))
                return false;
            value = Any(std::move(typed));
            return true;
        }
        else
            return false;
    }
    std::type_index Id() const override { return typeid(T); }
    std::string Name() const override { return ValueIo<T>::Name(); }
};

// Converts what the caller has into the argument of an operation.
double NumberIn(const Any& argument); // any kind of number; throws InvalidCast
template <class T>
struct ArgumentIn
{
    using Stored = T;
    static T From(const Any& argument)
    {
        if constexpr (std::is_arithmetic_v<T> && !std::is_same_v<T, bool>)
            if (!argument.Is<T>())
                return T(NumberIn(argument));
        return argument.Get<T>();
    }
};
template <class T>
struct ArgumentIn<T*>
{
    using Stored = Ref<std::remove_const_t<T>>;
    static T* From(const Any& argument) { return argument.TryGet<std::remove_const_t<T>>(); }
};
template <class T>
struct ArgumentIn<Ref<T>>
{
    using Stored = Ref<T>;
    static Ref<T> From(const Any& argument) { return argument.TryGet<T>(); }
};
template <>
struct ArgumentIn<Any>
{
    using Stored = Any;
    static const Any& From(const Any& argument) { return argument; }
};

template <class M>
bool MapIo<M>::Equal(const M& a, const M& b)
{
    if (a.size() != b.size())
        return false;
    for (const auto& [key, value] : a)
    {
        auto twin = b.find(key);
        if (twin == b.end() || !ValueTypeOf<V>().Equal(&value, &twin->second))
            return false;
    }
    return true;
}

// A plain member, at a fixed offset from the pointer that fields take.
class MemberField final : public Field
{
public:
    explicit MemberField(ptrdiff_t offset) : _offset(offset) {}

    bool Read(const Json& json, void* object, ReadContext& context) const override;
    void Write(const void* object, JsonWriter& writer, WriteContext& context) const override;
    void Copy(const void* from, void* to, CopyContext& context) const override;
    bool EqualIn(const void* a, const void* b) const override;
    bool HoldsDefault(const void* object) const override;
    void SetDefault(void* object) const override;
    Any Get(const void* object) const override;
    bool Set(void* object, const Any& value) const override;

private:
    const void* In(const void* object) const { return static_cast<const char*>(object) + _offset; }
    void* In(void* object) const { return static_cast<char*>(object) + _offset; }
    ptrdiff_t _offset;
};

template <class T, class Owner, class Value>
ptrdiff_t OffsetOf(Value Owner::*member)
{
    // Only addresses are computed; no object exists there.
    Value T::*memberOfT = member;
    alignas(T) static char storage[sizeof(T)];
    T* object = reinterpret_cast<T*>(storage);
    auto* start = static_cast<char*>(ToVoid(*object));
    return reinterpret_cast<char*>(std::addressof(object->*memberOfT)) - start;
}

template <class T, class Value, class Getter, class Setter>
class PropertyField final : public Field
{
public:
    PropertyField(Getter getter, Setter setter) : _getter(getter), _setter(setter) {}

    bool Read(const Json& json, void* object, ReadContext& context) const override
    {
        Value value = In(object);
        if (!ValueIo<Value>::Read(json, value, context))
            return false;
        std::invoke(_setter, FromVoid<T>(object), std::move(value));
        return true;
    }

    void Write(const void* object, JsonWriter& writer, WriteContext& context) const override
    {
        ValueIo<Value>::Write(In(object), writer, context);
    }

    void Copy(const void* from, void* to, CopyContext& context) const override
    {
        Value value = In(to);
        ValueIo<Value>::Copy(In(from), value, context);
        std::invoke(_setter, FromVoid<T>(to), std::move(value));
    }

    bool EqualIn(const void* a, const void* b) const override
    {
        const Value first = In(a), second = In(b);
        return Kind->Equal(&first, &second);
    }

    bool HoldsDefault(const void* object) const override
    {
        const Value value = In(object);
        return Kind->Default() && Kind->Equal(&value, Kind->Default());
    }

    void SetDefault(void* object) const override
    {
        if constexpr (std::is_default_constructible_v<Value>)
            std::invoke(_setter, FromVoid<T>(object), Value());
    }

    Any Get(const void* object) const override
    {
        const Value value = In(object);
        return Kind->ToAny(&value);
    }

    bool Set(void* object, const Any& any) const override
    {
        Value value = In(object);
        if (!Kind->FromAny(&value, any))
            return false;
        std::invoke(_setter, FromVoid<T>(object), std::move(value));
        return true;
    }

private:
    Value In(const void* object) const { return std::invoke(_getter, FromVoid<T>(object)); }

    Getter _getter;
    Setter _setter;
};

} // namespace detail

template <class T>
const ValueType& ValueTypeOf()
{
    static const detail::TypedValue<T> type;
    return type;
}

// The most common types are compiled once.
#define ENGINE_COMMON_VALUE(T) extern template const ValueType& ValueTypeOf<T>();
ENGINE_COMMON_VALUE(bool)
ENGINE_COMMON_VALUE(int)
ENGINE_COMMON_VALUE(int64_t)
ENGINE_COMMON_VALUE(float)
ENGINE_COMMON_VALUE(double)
ENGINE_COMMON_VALUE(std::string)
ENGINE_COMMON_VALUE(std::vector<int>)
ENGINE_COMMON_VALUE(std::vector<float>)
ENGINE_COMMON_VALUE(std::vector<std::string>)
#undef ENGINE_COMMON_VALUE

template <class T>
template <class Owner, class Value>
TypeBuilder<T>& TypeBuilder<T>::Field(const char* name, Value Owner::*member, int options)
{
    _type.AddMember(detail::OffsetOf<T>(member), name, ValueTypeOf<Value>(), options);
    return *this;
}

template <class T>
template <class Getter, class Setter>
TypeBuilder<T>& TypeBuilder<T>::Property(const char* name, Getter getter, Setter setter, int options)
{
    using Value = std::remove_cvref_t<std::invoke_result_t<Getter, const T&>>;
    _type.AddField(std::make_unique<detail::PropertyField<T, Value, Getter, Setter>>(getter, setter), name,
                   ValueTypeOf<Value>(), options);
    return *this;
}

template <class T>
template <class Owner, class R, class... Args>
TypeBuilder<T>& TypeBuilder<T>::Operation(std::string name, R (Owner::*method)(Args...))
{
    static_assert(sizeof...(Args) <= 1, "Data can pass one argument at most");
    engine::Operation operation;
    operation.Name = std::move(name);
    if constexpr (sizeof...(Args) == 1)
    {
        using Argument =
            detail::ArgumentIn<std::remove_cvref_t<std::tuple_element_t<0, std::tuple<Args...>>>>;
        if constexpr (HasValueIo<typename Argument::Stored>)
            operation.Argument = &ValueTypeOf<typename Argument::Stored>();
        operation.Call = [method](Tracked& object, const Any& argument) {
            (dynamic_cast<T&>(object).*method)(Argument::From(argument));
        };
        operation.TakesArgument = true;
    }
    else
        operation.Call = [method](Tracked& object, const Any&) { (dynamic_cast<T&>(object).*method)(); };
    _type._ownOperations.push_back(std::move(operation));
    return *this;
}

} // namespace engine

#include "engine/core/WiredCall.h"
