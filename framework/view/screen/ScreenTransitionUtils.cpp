#include "framework/view/screen/ScreenTransitionUtils.h"

#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{
namespace
{

template <class Picture>
Ref<Picture> GetOrCreate(const char* name)
{
    auto windows = AGame::Service<WindowManager>();
    if (!windows || !windows->BottomUI)
        return nullptr;
    SceneObject* object = windows->BottomUI->Find(name);
    if (!object)
    {
        object = &SceneObject::New(name, windows->BottomUI, true);
        object->SetAnchors({0, 0}, {1, 1});
        object->SetSizeDelta({0, 0});
        object->Add<Picture>().SetEnabled(false);
    }
    object->SetAsLastSibling();
    return object->Get<Picture>();
}

} // namespace

Ref<Image> ScreenTransitionUtils::GetOrCreateImage()
{
    return GetOrCreate<Image>("ScreenTransitionImage");
}

Ref<RawImage> ScreenTransitionUtils::GetOrCreateRawImage()
{
    return GetOrCreate<RawImage>("ScreenTransitionRawImage");
}

} // namespace velk
