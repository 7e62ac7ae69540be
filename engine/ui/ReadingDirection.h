#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// Mirrors this row for languages that are read from right to left, so that its content also starts at the
// right.
class ReadingDirection : public Component
{
public:
    static void Describe(TypeBuilder<ReadingDirection>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void UpdateDirection();

    std::vector<Ref<SceneObject>> _arrows; // these are flipped as well
};

} // namespace engine
