#pragma once

#include <tuple>

#include "engine/core/Type.h"

// Reading, writing and copying of field values, by C++ type.
namespace engine
{

class SceneObject;

// References found while a template is copied: an object of the template gives its twin.
struct CopyContext
{
    virtual ~CopyContext() = default;
    virtual Tracked* TwinOf(Tracked* original) const = 0; // null: not part of the template
};

// How a value of type T travels. Specialised for each kind of field.
template <class T>
struct ValueIo
{
    static bool Read(const Json&, T&, ReadContext&) { return false; }
    static void Write(const T&, JsonWriter&, WriteContext&) {}
    static void Copy(const T& from, T& to, CopyContext&) { to = from; }
    static std::string Name() { return detail::ShortNameOf(typeid(T)); }
};

namespace detail
{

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
        if constexpr (std::equality_comparable<T>)
            return *static_cast<const T*>(a) == *static_cast<const T*>(b);
        else
            return false;
    }
    std::type_index Id() const override { return typeid(T); }
    std::string Name() const override { return ValueIo<T>::Name(); }
};

template <class T>
Any ToAny(const T& value)
{
    if constexpr (std::is_copy_constructible_v<T>)
        return Any(value);
    else
        return {};
}

template <class T, class Owner, class Value>
struct MemberField final : Field
{
    Value Owner::*Member;

    const Value& In(const void* object) const { return static_cast<const T*>(object)->*Member; }
    Value& In(void* object) const { return static_cast<T*>(object)->*Member; }

    bool Read(const Json& json, void* object, ReadContext& context) const override
    {
        return ValueIo<Value>::Read(json, In(object), context);
    }
    void Write(const void* object, JsonWriter& writer, WriteContext& context) const override
    {
        ValueIo<Value>::Write(In(object), writer, context);
    }
    void Copy(const void* from, void* to, CopyContext& context) const override
    {
        ValueIo<Value>::Copy(In(from), In(to), context);
    }
    bool EqualIn(const void* a, const void* b) const override { return this->Kind->Equal(&In(a), &In(b)); }
    Any Get(const void* object) const override { return ToAny(In(object)); }
    bool Set(void* object, const Any& value) const override
    {
        if constexpr (std::is_copy_assignable_v<Value>)
            if (const Value* typed = value.TryGet<Value>())
            {
                In(object) = *typed;
                return true;
            }
        return false;
    }
};

template <class T, class Value, class Getter, class Setter>
struct PropertyField final : Field
{
    PropertyField(Getter getter, Setter setter) : Getting(getter), Setting(setter) {}
    Getter Getting;
    Setter Setting;

    Value In(const void* object) const { return std::invoke(Getting, *static_cast<const T*>(object)); }

    bool Read(const Json& json, void* object, ReadContext& context) const override
    {
        Value value = In(object);
        if (!ValueIo<Value>::Read(json, value, context))
            return false;
        std::invoke(Setting, *static_cast<T*>(object), std::move(value));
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
        std::invoke(Setting, *static_cast<T*>(to), std::move(value));
    }
    bool EqualIn(const void* a, const void* b) const override
    {
        Value first = In(a), second = In(b);
        return this->Kind->Equal(&first, &second);
    }
    Any Get(const void* object) const override { return ToAny(In(object)); }
    bool Set(void* object, const Any& value) const override
    {
        const Value* typed = value.TryGet<Value>();
        if (typed)
            std::invoke(Setting, *static_cast<T*>(object), *typed);
        return typed != nullptr;
    }
};

} // namespace detail

template <class T>
const ValueType& ValueTypeOf()
{
    static const detail::TypedValue<T> type;
    return type;
}

template <class T>
template <class Owner, class Value>
TypeBuilder<T>& TypeBuilder<T>::Field(std::string name, Value Owner::*member, int options)
{
    auto field = std::make_unique<detail::MemberField<T, Owner, Value>>();
    field->Name = std::move(name);
    field->Kind = &ValueTypeOf<Value>();
    field->Options = uint8_t(options);
    field->Member = member;
    _type._ownFields.push_back(std::move(field));
    return *this;
}

template <class T>
template <class Getter, class Setter>
TypeBuilder<T>& TypeBuilder<T>::Property(std::string name, Getter getter, Setter setter, int options)
{
    using Value = std::remove_cvref_t<std::invoke_result_t<Getter, const T&>>;
    auto field = std::make_unique<detail::PropertyField<T, Value, Getter, Setter>>(getter, setter);
    field->Name = std::move(name);
    field->Kind = &ValueTypeOf<Value>();
    field->Options = uint8_t(options);
    _type._ownFields.push_back(std::move(field));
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
        using Argument = std::remove_cvref_t<std::tuple_element_t<0, std::tuple<Args...>>>;
        operation.Argument = typeid(Argument);
        operation.Call = [method](Tracked& object, const Any& argument) {
            (dynamic_cast<T&>(object).*method)(argument.template Get<Argument>());
        };
    }
    else
        operation.Call = [method](Tracked& object, const Any&) { (dynamic_cast<T&>(object).*method)(); };
    _type._ownOperations.push_back(std::move(operation));
    return *this;
}

} // namespace engine
