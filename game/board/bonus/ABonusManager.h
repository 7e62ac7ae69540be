#pragma once

#include "engine/core/Delegate.h"
#include "framework/view/window/WindowDefinition.h"
#include "game/board/bonus/BonusWindowContext.h"
#include "game/shell/mode/AGameModeBehaviour.h"

namespace game
{

// One kind of bonus, and how often it comes compared with the others.
struct BonusTypeWithWeight
{
    static void Describe(TypeBuilder<BonusTypeWithWeight>& type);

    std::string BonusType; // name of the enum value
    int Weight = 0;
};

// Chooses a bonus, offers it in a window and grants it. Every kind comes once before chance decides.
class ABonusManager : public AGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<ABonusManager>& type);

    static constexpr double EarningsMultiplierSeconds = 60;
    static constexpr int NumGoldenBoxes = 4;

    // Undefined while no kind is known.
    static BonusType ChooseCargoType();
    // Calls `resultCallback` once the offer is taken or declined. A window that just closes doesn't call it.
    void ShowBonusWindow(BonusType cargoType, Action<const BonusWindowResult&> resultCallback = {});

    void OnCreate() override;

protected:
    virtual Ref<WindowDefinition> GetBonusWindowDefinition() = 0;

private:
    static void AddTypes(const std::vector<BonusTypeWithWeight>& types);
    void Grant(BonusType cargoType);

    std::vector<BonusTypeWithWeight> _defaultTypes; // used if the server sends none
};

} // namespace game
