#pragma once

#include "devtools/tools/FPSCounter.h"

namespace devtools
{

// Writes the counter's average into the world text beside it, on top of the picture beside that.
class FPSDisplay : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<FPSDisplay>& type);

    int SortingLayer = 0;
    int SortingOrder = 1000;

    void OnStart() override;
    void OnFrame() override;

private:
    engine::Ref<FPSCounter> _counter;
    double _nextUpdate = 0; // on the unscaled clock
};

} // namespace devtools
