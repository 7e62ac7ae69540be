#pragma once

#include "engine/core/Signal.h"
#include "engine/core/Type.h"
#include "game/Framework.h"
#include "game/model/save/BonusType.h"

namespace game
{

// What a slot of the board holds, as saved.
class ASlotItemSO : public Tracked
{
public:
    static void Describe(TypeBuilder<ASlotItemSO>&) {}
    virtual ~ASlotItemSO() = 0; // only its kinds can be made

    Signal<> SignalRequestSave;
    void Save() { SignalRequestSave.Dispatch(); }
};
inline ASlotItemSO::~ASlotItemSO() = default;

class ABoxSO : public ASlotItemSO
{
public:
    static void Describe(TypeBuilder<ABoxSO>& type) { type.Base<ASlotItemSO>(); }

    // One special box at a time: does this one come although others are there?
    virtual bool IgnoreOtherSpawnedBoxes() const { return false; }
    // Do the others come although this one is there?
    virtual bool IsBoxIgnoredByOthers() const { return false; }

protected:
    ABoxSO() = default;
};

class UnitSO : public ASlotItemSO
{
public:
    static void Describe(TypeBuilder<UnitSO>& type);

    explicit UnitSO(int level = 1) : Level(level) {}

    int Level; // 1 is the lowest. A change reaches the disk with the next save

    bool IsEarning() const { return _isEarning; } // it is on the track
    void SetIsEarning(bool earning);

private:
    bool _isEarning = false;
};

// Which look a box has; as saved.
enum BoxQuality
{
    FreeBox = 0,
    ShopBox = 1,
    GoldenBox = 2,
    RateBox = 3,
    PromoCodeBox = 4,
    BoostBox = 5
};

class UnitBoxSO : public ABoxSO
{
public:
    static void Describe(TypeBuilder<UnitBoxSO>& type);

    explicit UnitBoxSO(int unitLevel = 1, int boxQuality = 0) : UnitLevel(unitLevel), BoxQuality(boxQuality)
    {
    }

    int64_t TimeStamp = 0; // kept for older files
    int UnitLevel;
    int BoxQuality; // see the values above

    bool IgnoreOtherSpawnedBoxes() const override { return true; }
    bool IsBoxIgnoredByOthers() const override { return true; }
};

class BoostBoxSO : public ABoxSO
{
public:
    static void Describe(TypeBuilder<BoostBoxSO>& type);

    explicit BoostBoxSO(BonusType cargo = BonusType::Undefined);

    int64_t TimeStamp; // UTC seconds since 1970
    BonusType CargoType;
};

class RateBoxSO : public ABoxSO
{
public:
    static void Describe(TypeBuilder<RateBoxSO>& type);
};

class PromoCodeBoxSO : public ABoxSO
{
public:
    static void Describe(TypeBuilder<PromoCodeBoxSO>& type);
};

} // namespace game
