#pragma once

#include "engine/core/Signal.h"
#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

class ADataStorage;

// How soon a change must reach the disk. Higher is more urgent.
enum class DirtyFlag
{
    NoChange,
    Manual, // only when its owner saves
    OnApplicationPause,
    WithinOneSecond,
    OnEndOfFrame,
    Immediate // inside the call
};

// The record that one store writes to its file: its described fields, under their names.
class ASaveObject : public Tracked
{
public:
    // Sets every saved member to what a new player has.
    virtual void WriteDefaults() = 0;
    virtual void OnInitialized() {} // once, when its store is ready
    virtual void OnLoaded() {}      // after each load

    // Asks its store to save; false without a store.
    bool Save();

private:
    friend class ADataStorage;
    Weak<ADataStorage> _storage;
};

// A save object that reports when it has changed. Its urgency only rises until it is saved.
class AJsonSaveObjectDirty : public ASaveObject
{
public:
    Event<AJsonSaveObjectDirty&, DirtyFlag> OnDirtyChangeEvent; // (itself, previous flag)

    void SetDirty(DirtyFlag flag);
    void ClearDirty();
    bool IsDirty() const { return _dirtyFlag != DirtyFlag::NoChange; }
    DirtyFlag GetDirtyFlag() const { return _dirtyFlag; }

private:
    void Change(DirtyFlag flag);
    DirtyFlag _dirtyFlag = DirtyFlag::NoChange;
};

} // namespace velk
