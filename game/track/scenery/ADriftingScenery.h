#pragma once

#include <deque>

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/track/scenery/ProceduralStripSection.h"

namespace game
{

class AReferencedFloat;

// Scenery that drifts past endlessly. Sections that leave on the right come in again on the left.
class ADriftingScenery : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ADriftingScenery>& type);

    Ref<ProceduralStripSection> SectionTemplate;
    Ref<AReferencedFloat> SpeedSource; // canvas units a second
    Ref<SceneObject> VisibleRect;

    void OnFrame() override;

protected:
    // Chooses the look of a section that comes in. Returns how far its right edge lies behind that of the
    // `previous` section, which may be null.
    virtual float ConfigureSection(ProceduralStripSection& section,
                                   const ProceduralStripSection* previous) = 0;

private:
    void MoveAll(float distance);
    void SpawnNext();
    ProceduralStripSection& AcquireSection();
    float RightVisibleEdge() const { return VisibleRect ? VisibleRect->Size().x : 0; }

    std::deque<Ref<ProceduralStripSection>> _active, _pooled; // oldest first
    float _rightEdge = 0;
};

} // namespace game
