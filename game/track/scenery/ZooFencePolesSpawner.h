#pragma once

#include "game/track/scenery/ZooBackgroundScaler.h"

namespace game
{

// Spreads poles evenly along a fence, whatever its length. Three permanent poles define where it begins and
// ends and how close two poles may be.
class AZooFencePolesSpawner : public Component
{
public:
    static void Describe(TypeBuilder<AZooFencePolesSpawner>& type);

    Ref<ZooBackgroundScaler> Scaler;
    Ref<SceneObject> ReferencePoleStart, ReferencePoleEnd, ReferencePoleNeighbor, PolesParent, PoleTemplate;
    int MaxNumPoles = 10;

    void OnStart() override;

protected:
    // Which coordinate runs along the fence.
    virtual int PrimaryAxis() const = 0;

private:
    void Refresh();
    int PoleCount(float length, float spacing) const;

    std::vector<Ref<SceneObject>> _poles; // those not needed are switched off
};

class ZooFencePolesSpawnerHorizontal : public AZooFencePolesSpawner
{
protected:
    int PrimaryAxis() const override { return 0; }
};

class ZooFencePolesSpawnerVertical : public AZooFencePolesSpawner
{
protected:
    int PrimaryAxis() const override { return 1; }
};

} // namespace game
