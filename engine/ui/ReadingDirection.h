#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// Where a language is read from the right, what stands in this row begins there, too.
class ReadingDirection : public Component
{
public:
    static void Describe(TypeBuilder<ReadingDirection>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void Follow();

    std::vector<Ref<SceneObject>> _arrows; // point the other way
};

} // namespace engine
