#pragma once

#include "engine/ui/Layout.h"
#include "game/Framework.h"

namespace game
{

// A column that stacks upwards: the last child on top.
class VerticalLayoutGroupInverted : public VerticalLayoutGroup
{
public:
    VerticalLayoutGroupInverted();

protected:
    bool IsReversed() const override { return true; }
};

} // namespace game
