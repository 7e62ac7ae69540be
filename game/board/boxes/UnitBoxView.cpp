#include "game/board/boxes/UnitBoxView.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/GameModeSkinIDs.h"

namespace game
{

void UnitBoxView::Describe(TypeBuilder<UnitBoxView>& type)
{
    type.Base<AAutoGameModeBehaviour>()
        .Field("image", &UnitBoxView::_boxImage)
        .Field("quality", &UnitBoxView::_quality)
        .Field("nativeSize", &UnitBoxView::_setNativeSize);
}

void UnitBoxView::SetQuality(int quality)
{
    _quality = quality;
    Refresh();
}

void UnitBoxView::Refresh()
{
    Ref<game::GameMode> mode = game::GameMode::Current();
    Ref<Sprite> sprite;
    if (!mode || !_boxImage || !mode->GameModeSkin()->GetBoxSkinByQuality(_quality).TryGetUISprite(sprite))
        return;
    _boxImage->SetSprite(sprite);
    if (_setNativeSize)
        _boxImage->SetNativeSize();
}

} // namespace game
