#include "engine/core/Signal.h"

#include "engine/base/Log.h"

namespace engine::detail
{

void LogCallbackError(const char* where, const std::exception_ptr& error)
{
    try
    {
        std::rethrow_exception(error);
    }
    catch (const std::exception& e)
    {
        log::Error("[{}] {}", where, e.what());
    }
    catch (...)
    {
        log::Error("[{}] unknown error", where);
    }
}

} // namespace engine::detail
