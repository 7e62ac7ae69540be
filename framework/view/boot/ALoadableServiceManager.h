#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/view/boot/IHasLoadingRoutine.h"

namespace velk
{

// A service that must load something first. It is registered once loading has finished.
template <class T>
class ALoadableServiceManager : public ABaseServiceManager<T>, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<ALoadableServiceManager>& type)
    {
        type.template Base<ABaseServiceManager<T>>().template Implements<IHasLoadingRoutine>();
    }

    Routine LoadingRoutine() final
    {
        this->ApplyDestroyProtectionType();
        co_await LoadingRoutineInternal();
        this->OnLoaded();
    }

protected:
    virtual Routine LoadingRoutineInternal() = 0;
};

} // namespace velk
