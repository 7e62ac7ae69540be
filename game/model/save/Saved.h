#pragma once

#include "engine/core/Values.h"
#include "framework/data/storage/SaveObject.h"
#include "game/Framework.h"

namespace game
{

// A member of a save record. Assigning it also marks the record for saving; `Urgency` says how soon.
//
//     Saved<int> AppOpenCount{this};
//     record.AppOpenCount = record.AppOpenCount + 1;
template <class T, DirtyFlag Urgency = DirtyFlag::OnEndOfFrame>
class Saved
{
public:
    explicit Saved(AJsonSaveObjectDirty* record, T value = {}) : _record(record), _value(std::move(value)) {}
    Saved(const Saved&) = delete;

    operator const T&() const { return _value; }
    const T& Get() const { return _value; }
    const T* operator->() const { return &_value; }

    Saved& operator=(T value)
    {
        _value = std::move(value);
        _record->SetDirty(Urgency);
        return *this;
    }
    Saved& operator=(const Saved& other) { return *this = other._value; }

    // Changes the value in place.
    template <class Change>
    void Edit(Change change)
    {
        change(_value);
        _record->SetDirty(Urgency);
    }

    // Changes made here don't mark the record: for defaults, loading, and what may wait for the next save.
    T& Raw() { return _value; }

private:
    AJsonSaveObjectDirty* _record;
    T _value;
};

} // namespace game

template <class T, velk::DirtyFlag Urgency>
struct engine::ValueIo<game::Saved<T, Urgency>>
{
    using Member = game::Saved<T, Urgency>;
    static bool Read(const Json& json, Member& value, ReadContext& context)
    {
        return ValueIo<T>::Read(json, value.Raw(), context);
    }

    static void Write(const Member& value, JsonWriter& writer, WriteContext& context)
    {
        ValueIo<T>::Write(value.Get(), writer, context);
    }

    static void Copy(const Member& from, Member& to, CopyContext& context)
    {
        ValueIo<T>::Copy(from.Get(), to.Raw(), context);
    }
    static bool Equal(const Member& a, const Member& b) { return ValueTypeOf<T>().Equal(&a.Get(), &b.Get()); }
    static std::string Name() { return ValueIo<T>::Name(); }
};
