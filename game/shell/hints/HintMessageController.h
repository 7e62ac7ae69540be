#pragma once

#include "engine/core/SpawnPool.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// One message of `HintMessagesManager`. Its animation ends with `Despawn`.
class HintMessageController : public Component, public ISpawnable
{
public:
    static void Describe(TypeBuilder<HintMessageController>& type);

    void SetTerm(const std::string& term);
    void SetColor(const Color& color);
    void SetSortingLayer(int layer);
    void Despawn();

    void OnLateFrame() override;

private:
    Ref<Localize> _messageLocalize;
    Ref<AText> _messageText;
    Ref<Canvas> _messageCanvas;
    // Messages at the edge of the screen drift to its middle. This is the share of the way that they cover
    // each frame.
    float _lerpToCenterParameter = 0;
};

} // namespace game
