#pragma once

#include <string>
#include <vector>

#include "engine/ui/Control.h"

namespace engine
{

class AText;

// One of several options. A tap opens the list under it, made from copies of `item`.
class Dropdown : public AControl, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<Dropdown>& type);

    // Dispatched only if the value really changes, before the call returns.
    Signal<int> OnValueChanged;

    const std::vector<std::string>& Options() const { return _options; }
    void SetOptions(std::vector<std::string> options);
    int Value() const { return _value; }
    void SetValue(int value); // clamped
    void SetValueSilently(int value);

    bool IsOpen() const { return _open; }
    void Open();
    void Close();

    void OnCreate() override;
    void OnPointerClick(PointerRecord& pointer) override;
    void OnDisable() override;

private:
    void Show();
    void Choose(int option);

    std::vector<std::string> _options;
    int _value = 0;
    bool _open = false;
    Ref<AText> _label;
    Ref<SceneObject> _list; // active while open
    Ref<SceneObject> _item; // inside the list; with a button and a text
    std::vector<Ref<SceneObject>> _items;
};

} // namespace engine
