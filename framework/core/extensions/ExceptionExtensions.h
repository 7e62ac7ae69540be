#pragma once

#include <exception>
#include <utility>
#include <vector>

#include "framework/core/Engine.h"

namespace velk
{

// An exception and those nested in it (std::throw_with_nested), outermost first. Empty for null.
inline std::vector<std::exception_ptr> InnerExceptionsAndSelf(std::exception_ptr exception)
{
    std::vector<std::exception_ptr> chain;
    while (exception)
    {
        chain.push_back(exception);
        try
        {
            std::rethrow_exception(std::exchange(exception, nullptr));
        }
        catch (const std::nested_exception& outer)
        {
            exception = outer.nested_ptr();
        }
        catch (...)
        {
            // Nothing is nested in this one.
        }
    }
    return chain;
}

} // namespace velk
