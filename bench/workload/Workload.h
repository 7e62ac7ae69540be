#pragma once

#include <string>

#include "bench/workload/Track.h"
#include "engine/ui/Text.h"

namespace workload
{

class Racer;

// The fixed load that other engines are measured with, too: a board, racing units, a HUD with tweens, and a
// save every second. Its screen is 1080 x 1920, y down.
class Workload : public engine::Component
{
public:
    int Scale = 1; // 10 means ten times as many units, drawn smaller
    std::string SaveFile;

    Workload();
    ~Workload() override;

    void OnCreate() override;
    void OnFrame() override;

    void PayLap(int level);
    long long Coins() const { return _coins; }
    const Track& Road() const { return _road; }

private:
    engine::SceneObject& AddUnit(int level, glm::vec2 position);
    void AddBoard();
    void AddRacers();
    void AddHud();
    void Save();

    Track _road = Track::Rounded({110, 330}, {970, 1500}, 150);
    std::vector<engine::Ref<Racer>> _racers;
    engine::Ref<engine::Text> _coinLabel;
    long long _coins = 0;
    int _framesSinceSave = 0;
    std::string _saved; // kept, so that its memory is reused
};

} // namespace workload
