#include "game/model/save/SlotsSO.h"

namespace game
{

void SlotDataSO::Describe(TypeBuilder<SlotDataSO>& type)
{
    type.Field("Item", &SlotDataSO::_content, Field::LeaveOutDefault).AfterRead(&SlotDataSO::ListenToContent);
}

void SlotDataSO::SetContent(Ref<ASlotItemSO> content)
{
    if (content == _content)
        return;
    if (_content)
        _content->SignalRequestSave.Remove({this, &SlotDataSO::Save});
    _content = std::move(content);
    ListenToContent();
    Save();
}

void SlotDataSO::ListenToContent()
{
    if (_content)
        _content->SignalRequestSave.Add({this, &SlotDataSO::Save});
}

void SlotsSO::Describe(TypeBuilder<SlotsSO>& type)
{
    type.Field("Slots", &SlotsSO::_slots)
        .Field("goldboxes", &SlotsSO::_numEnqueuedGoldCrates)
        .Field("qub", &SlotsSO::_queuedUnitBoxes);
}

SlotDataSO& SlotsSO::GetOrCreateSlot(int index, bool allowSave)
{
    if (index < 0)
        throw ArgumentOutOfRange("index", std::to_string(index));
    while (_slots.size() <= size_t(index))
        AddSlot(allowSave);
    return *_slots[size_t(index)];
}

SlotDataSO& SlotsSO::AddSlot(bool save)
{
    _slots.push_back(Make<SlotDataSO>());
    _slots.back()->SaveRequestSignal.Add({this, &SlotsSO::SaveSlots});
    if (save)
        SaveSlots();
    return *_slots.back();
}

void SlotsSO::RemoveSlot(SlotDataSO& slot, bool save)
{
    slot.SaveRequestSignal.Remove({this, &SlotsSO::SaveSlots});
    std::erase_if(_slots, [&](const Ref<SlotDataSO>& one) { return one == &slot; });
    if (save)
        SaveSlots();
}

void SlotsSO::EnqueueUnitBox(Ref<UnitBoxSO> box)
{
    _queuedUnitBoxes.push_back(std::move(box));
    SaveSlots();
}

Ref<UnitBoxSO> SlotsSO::DequeueUnitBox()
{
    if (_queuedUnitBoxes.empty())
        throw ArgumentOutOfRange("index", "0");
    Ref<UnitBoxSO> oldest = _queuedUnitBoxes.front();
    _queuedUnitBoxes.erase(_queuedUnitBoxes.begin());
    SaveSlots();
    return oldest;
}

void SlotsSO::SetNumEnqueuedGoldCrates(int crates)
{
    _numEnqueuedGoldCrates = crates;
    SaveSlots();
}

void SlotsSO::WriteDefaults()
{
    for (const Ref<SlotDataSO>& slot : _slots)
    {
        slot->SaveRequestSignal.Remove({this, &SlotsSO::SaveSlots}); // defaults need no saving
        slot->SetContent(nullptr);
    }
    _slots.clear();
    _numEnqueuedGoldCrates = 0;
    _queuedUnitBoxes.clear();
}

void SlotsSO::OnLoaded()
{
    std::erase(_queuedUnitBoxes, nullptr); // a damaged file may contain nulls
    for (Ref<SlotDataSO>& slot : _slots)
    {
        if (!slot)
            slot = Make<SlotDataSO>();
        slot->SaveRequestSignal.Add({this, &SlotsSO::SaveSlots});
    }
}

} // namespace game
