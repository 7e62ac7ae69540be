#pragma once

#include "engine/core/Signal.h"
#include "engine/core/Type.h"
#include "game/Framework.h"
#include "game/model/save/BonusType.h"

namespace game
{

// The saved content of a slot on the board.
class ASlotItemSO : public Tracked
{
public:
    static void Describe(TypeBuilder<ASlotItemSO>&) {}
    virtual ~ASlotItemSO() = 0; // only derived classes can be created

    Signal<> SignalRequestSave;
    void Save() { SignalRequestSave.Dispatch(); }
};

inline ASlotItemSO::~ASlotItemSO() = default;

class ABoxSO : public ASlotItemSO
{
public:
    static void Describe(TypeBuilder<ABoxSO>& type) { type.Base<ASlotItemSO>(); }

    // Normally there is only one special box: does this one appear although others are there?
    virtual bool IgnoreOtherSpawnedBoxes() const { return false; }
    // Do others appear although this one is there?
    virtual bool IsBoxIgnoredByOthers() const { return false; }

protected:
    ABoxSO() = default;
};

class UnitSO : public ASlotItemSO
{
public:
    static void Describe(TypeBuilder<UnitSO>& type);

    explicit UnitSO(int level = 1) : Level(level) {}

    int Level; // 1 is the lowest. A change is written with the next save

    bool IsEarning() const { return _isEarning; } // it is on the track
    void SetIsEarning(bool earning);

private:
    bool _isEarning = false;
};

// The look of a box, as saved.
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
