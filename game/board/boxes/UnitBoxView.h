#pragma once

#include "engine/ui/Image.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// The picture of a box in a window.
class UnitBoxView : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<UnitBoxView>& type);

    int Quality() const { return _quality; }
    void SetQuality(int quality);

protected:
    void OnGameModeLinked() override { Refresh(); }

private:
    void Refresh();

    Ref<Image> _boxImage;
    int _quality = 0;
    bool _setNativeSize = false;
};

} // namespace game
