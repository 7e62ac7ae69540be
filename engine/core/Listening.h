#pragma once

#include <memory>

#include "engine/core/Delegate.h"

namespace engine
{

// Listeners that are removed together: after `Clear` none of them is called any more, not even by a dispatch
// that is under way.
class Listening
{
public:
    // `signal` is anything with an `Add` for listeners.
    template <class Signal, class C, class Base, class R, class... Params>
    void Add(Signal&& signal, C* target, R (Base::*method)(Params...))
    {
        if (!_token)
            _token = std::make_unique<Token>();
        signal.Add({_token.get(), [call = Delegate<R(Params...)>(target, method)](Params... params) {
                        call(std::forward<Params>(params)...);
                    }});
    }

    void Clear() { _token.reset(); }

private:
    class Token : public Tracked
    {
    };
    std::unique_ptr<Token> _token;
};

} // namespace engine
