#pragma once

#include "engine/core/Object.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class WindowPreloadSetting
{
    Preload = 0,       // loaded while the game starts, kept after closing
    LoadAndStore = 1,  // loaded when first opened, kept after closing
    LoadAndDestroy = 2 // loaded when opened, destroyed after closing
};

// What becomes of a kept window while it is closed.
enum class WindowHidingBehaviour
{
    Hide = 0, // stays active but invisible
    Deactivate = 1
};

// Names a window and says how it is loaded and kept.
class WindowDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<WindowDefinition>& type);

    std::string ID;
    std::string ResourcePath; // its template's name; if empty, the window's id
    WindowPreloadSetting PreloadSetting = WindowPreloadSetting::LoadAndDestroy;
    WindowHidingBehaviour PoolingBehaviour = WindowHidingBehaviour::Hide;

    void OnLoad() override;
};

// What a window returns when it closes.
struct WindowReturnData
{
    Ref<velk::WindowDefinition> WindowDefinition;
    int UniqueID = 0;
    Any Result; // may be empty

    template <class T>
    bool TryCastResult(T& result) const
    {
        const T* typed = Result.TryGet<T>();
        result = typed ? *typed : T();
        return typed != nullptr;
    }
};

// A fixed value that content gives a window: its result for the back key, or its context.
class ACustomReturnValue : public Asset
{
public:
    static void Describe(TypeBuilder<ACustomReturnValue>& type);
    virtual Any GetValue() const = 0;
};

template <class T>
class CustomReturnValue : public ACustomReturnValue
{
public:
    static void Describe(TypeBuilder<CustomReturnValue>& type)
    {
        type.template Base<ACustomReturnValue>().Field("value", &CustomReturnValue::Value, Field::Main);
    }
    Any GetValue() const override { return Value; }
    T Value{};
};

class BoolReturnValue : public CustomReturnValue<bool>
{
};
class IntReturnValue : public CustomReturnValue<int>
{
};
class StringReturnValue : public CustomReturnValue<std::string>
{
};

} // namespace velk
