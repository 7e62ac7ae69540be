#pragma once

#include <stdexcept>
#include <string>

// Typed exceptions for broken rules. The engine catches them around each hook, routine step and callback,
// logs them, and the frame goes on.
namespace engine
{

class Error : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

// A reference was used after its object was destroyed, or before it was set.
class NullReference : public Error
{
public:
    NullReference() : Error("Object reference not set to an instance of an object") {}
    using Error::Error;
};

class ArgumentError : public Error
{
public:
    using Error::Error;
};

class ArgumentNull : public ArgumentError
{
public:
    explicit ArgumentNull(const std::string& name)
        : ArgumentError("Value cannot be null. Parameter name: " + name)
    {
    }
};

class ArgumentOutOfRange : public ArgumentError
{
public:
    explicit ArgumentOutOfRange(const std::string& name)
        : ArgumentError("Specified argument was out of the range of valid values. Parameter name: " + name)
    {
    }
    ArgumentOutOfRange(const std::string& name, const std::string& value)
        : ArgumentError("Specified argument was out of the range of valid values. Parameter name: " + name +
                        ". Actual value was " + value)
    {
    }
};

class InvalidCast : public Error
{
public:
    using Error::Error;
};

class FormatError : public Error
{
public:
    using Error::Error;
};

class OverflowError : public Error
{
public:
    using Error::Error;
};

class NotImplemented : public Error
{
public:
    NotImplemented() : Error("The method or operation is not implemented.") {}
    using Error::Error;
};

} // namespace engine
