#include "engine/ui/Dropdown.h"

#include <algorithm>

#include "engine/core/Scene.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

namespace engine
{

void Dropdown::Describe(TypeBuilder<Dropdown>& type)
{
    type.Base<AControl>()
        .Implements<IPointerClickHandler>()
        .Field("options", &Dropdown::_options, Field::Main)
        .Field("value", &Dropdown::_value)
        .Field("label", &Dropdown::_label)
        .Field("list", &Dropdown::_list)
        .Field("item", &Dropdown::_item)
        .Field("onValueChanged", &Dropdown::OnValueChanged);
}

void Dropdown::OnCreate()
{
    if (_list)
        _list->SetActive(false);
    if (_item)
        _item->SetActive(false);
    SetValueSilently(_value);
}

void Dropdown::SetOptions(std::vector<std::string> options)
{
    Close();
    _options = std::move(options);
    SetValue(_value);
    Show();
}

void Dropdown::SetValue(int value)
{
    const int before = _value;
    SetValueSilently(value);
    if (_value != before)
        OnValueChanged.Dispatch(_value);
}

void Dropdown::SetValueSilently(int value)
{
    _value = std::clamp(value, 0, std::max(0, int(_options.size()) - 1));
    Show();
}

void Dropdown::Show()
{
    if (_label)
        _label->SetText(_options.empty() ? "" : _options[size_t(_value)]);
}

void Dropdown::OnPointerClick(PointerRecord&)
{
    if (!CanBeUsed())
        return;
    if (_open)
        Close();
    else
        Open();
}

void Dropdown::Open()
{
    if (_open || !_list || !_item)
        return;
    _open = true;
    for (int i = 0; i < int(_options.size()); ++i)
    {
        SceneObject& item = Instantiate(*_item, _item->Parent());
        if (auto* text = item.GetInChildren<AText>(true))
            text->SetText(_options[size_t(i)]);
        item.GetOrAdd<Button>().OnClick.Add({this, [this, i] { Choose(i); }});
        item.SetActive(true);
        _items.emplace_back(&item);
    }
    _list->SetActive(true);
}

void Dropdown::Choose(int option)
{
    Close();
    SetValue(option);
}

void Dropdown::Close()
{
    if (!std::exchange(_open, false))
        return;
    if (_list)
        _list->SetActive(false);
    for (const Ref<SceneObject>& item : std::exchange(_items, {}))
        Destroy(item);
}

void Dropdown::OnDisable()
{
    Close();
}

} // namespace engine
