#include "devtools/tools/PrototypeParts.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/ui/Graphic.h"

namespace devtools
{

using namespace engine;

void InitCube::OnStart()
{
    Component::OnStart();
    Owner().SetLocalScale(Owner().LocalScale() * random::Range(0.1f, 2.f));
    if (auto* graphic = Get<Graphic>())
        graphic->SetColor({0, 0, random::Range(0.f, 1.f)});
}

void ScaleToFit::OnFrame()
{
    const SceneObject* parent = Owner().Parent();
    if (!parent || !parent->IsRectangle() || !Owner().IsRectangle())
        return;
    const glm::vec2 size = Owner().Size(), available = parent->Size();
    if (size.x > 0 && size.y > 0)
        Owner().SetLocalScale(std::min(available.x / size.x, available.y / size.y));
}

} // namespace devtools
