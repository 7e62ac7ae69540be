#pragma once

#include "game/meta/crosspromo/ACrossPromoRotation.h"

namespace game
{

class CrossPromoButton;

struct CrossPromoButtonConfig
{
    static void Describe(TypeBuilder<CrossPromoButtonConfig>& type);

    float ExposureSeconds = 60, CooldownSeconds = 120;
};

// Cycles the main game's promotion button through our other games. Hidden if their videos are shown instead.
class CrossPromoButtonController : public ACrossPromoRotation
{
public:
    static void Describe(TypeBuilder<CrossPromoButtonController>& type);

    void OnCreate() override;
    void OnEnable() override;
    void OnShow() override;
    void OnHide() override;

protected:
    Saved<int>& PackageIndex() const override;
    Saved<DateTime>& ExposureStart() const override;
    DateTime Now() const override;
    float ExposureSeconds() const override { return _config.ExposureSeconds; }
    float CooldownSeconds() const override { return _config.CooldownSeconds; }
    void ShowPackage(const Ref<Package>& package, bool isNew) override;

private:
    void StartOrStop(); // depending on the mode
    void OnPicturesFetched(const Ref<Package>& package);

    CrossPromoButtonConfig _config;
    Ref<CrossPromoButton> _button;
    Ref<Package> _requestedPackage; // its pictures may still be loading
    int _failCounter = 0;           // games in a row whose pictures failed to load
};

} // namespace game
