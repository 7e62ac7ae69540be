#pragma once

#include "framework/data/regeneration/RegeneratingCurrency.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

class ABaseSlotController;

// Chooses the unit that a video gives. The best levels have a daily allowance, and offers have a cooldown.
class FreeUnitOfferManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<FreeUnitOfferManager>& type);

    static constexpr const char* FreeUnitPrimaryId = "free_unit_primary";
    static constexpr const char* FreeUnitSecondaryId = "free_unit_secondary";
    static constexpr const char* FreeUnitInstantId = "free_unit_instant";
    static constexpr const char* UseInstantLimitId = "use_instant_free_unit_limit";

    Signal<> RefreshSignal; // the offer may have changed or ended

    bool IsFreeUnitAvailable() const { return GetBestAvailableFreeUnitLevel() > 0; }
    bool IsFreeUnitReady() const { return IsFreeUnitAvailable() && CooldownRemaining() <= 0; }
    int GetBestAvailableFreeUnitLevel() const; // -1 if there is none
    // An offer replaces a price only while a video is available.
    static bool HasVideo();
    bool IsOfferedInShop(int level) const;
    float CooldownRemaining() const; // from 1 down to 0
    bool UseInstantFreeUnitLimit() const { return _useInstantFreeUnitLimit; }
    int NumInstantFreeUnitsRemaining() const; // -1: no limit

    // Puts the unit on the board as soon as a slot is free: the reward for a video is never lost.
    void GrantFreeUnit(int level, int boxQuality, bool isInstant, glm::vec3 origin,
                       Ref<ABaseSlotController>& slot);
    void StartCooldown(float seconds = -1); // negative: the usual duration
    void ForceRefresh();

    void OnCreate() override;
    void OnFrame() override;

protected:
    void Initialize() override;
    void ResetState() override;

private:
    Ref<RegeneratingCurrency> MakeLimit(const std::string& id, int max) const;
    static void Spend(RegeneratingCurrency& limit);
    void OnVideoAvailabilityChanged() { RefreshSignal.Dispatch(); }

    Ref<RegeneratingCurrency> _primaryFreeUnitLimit, _secondaryFreeUnitLimit, _instantFreeUnitLimit;
    float _cooldownDuration = 20; // seconds
    bool _useInstantFreeUnitLimit = false;
    bool _isCoolingDown = false;
    double _cooldownStart = 0, _cooldownEnd = 0; // as measured by Time::UnscaledNow
};

} // namespace game
