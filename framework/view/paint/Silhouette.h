#pragma once

#include "engine/core/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/Material.h"
#include "framework/core/Engine.h"

namespace velk
{

// Reduces its picture to its outline, filled with the picture's colour.
class Silhouette : public Component
{
public:
    void OnCreate() override
    {
        Component::OnCreate();
        Get<Image>()->SetMaterial(Assets::Load<Material>("Materials/Default/Fill"));
    }
};

} // namespace velk
