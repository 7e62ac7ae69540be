#pragma once

#include "devtools/tools/FPSCounter.h"

namespace devtools
{

// Writes the counter's average into the world text on the same object, which is drawn above its picture.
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
