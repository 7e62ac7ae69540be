#include "framework/data/storage/SaveObject.h"

#include "engine/base/Files.h"
#include "framework/data/storage/ADataStorage.h"

namespace velk
{

bool ASaveObject::Save()
{
    try
    {
        return _storage && _storage->Save();
    }
    catch (const FileError&)
    {
        return false; // the store stays dirty; if the next save fails too, that is logged
    }
}

void AJsonSaveObjectDirty::SetDirty(DirtyFlag flag)
{
    if (flag > _dirtyFlag)
        Change(flag);
}

void AJsonSaveObjectDirty::ClearDirty()
{
    if (IsDirty())
        Change(DirtyFlag::NoChange);
}

void AJsonSaveObjectDirty::Change(DirtyFlag flag)
{
    DirtyFlag previous = std::exchange(_dirtyFlag, flag);
    OnDirtyChangeEvent(*this, previous);
}

} // namespace velk
