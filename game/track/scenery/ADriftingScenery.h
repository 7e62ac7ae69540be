#pragma once

#include <deque>

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/track/scenery/ProceduralStripSection.h"

namespace game
{

class AReferencedFloat;

// Scenery that drifts past without an end. What has left on the right comes in on the left again.
class ADriftingScenery : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ADriftingScenery>& type);

    Ref<ProceduralStripSection> SectionTemplate;
    Ref<AReferencedFloat> SpeedSource; // canvas units a second
    Ref<SceneObject> VisibleRect;

    void OnFrame() override;

protected:
    // Chooses the looks of a section that comes in. Answers how far its right edge lies behind that of the
    // one `before` it, which may be none.
    virtual float Dress(ProceduralStripSection& section, const ProceduralStripSection* before) = 0;

private:
    void MoveAll(float distance);
    void SpawnNext();
    ProceduralStripSection& TakeSection();
    float RightVisibleEdge() const { return VisibleRect ? VisibleRect->Size().x : 0; }

    std::deque<Ref<ProceduralStripSection>> _active, _pooled; // oldest first
    float _rightEdge = 0;
};

} // namespace game
