#pragma once

#include <optional>
#include <unordered_map>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Log.h"
#include "engine/ui/Sprite.h"
#include "framework/data/values/TransformSnapshot.h"
#include "game/Framework.h"

namespace game
{

// Identifies a thing on the screen that each theme shows differently. The key is the asset, not its name.
class GameModeElementID : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeElementID>& type) { type.Base<Asset>(); }
};

class GameModeColorID : public GameModeElementID
{
};

class GameModeSpriteID : public GameModeElementID
{
public:
    static void Describe(TypeBuilder<GameModeSpriteID>& type) { type.Base<GameModeElementID>(); }
};

class GameModeRectTransformID : public GameModeElementID
{
};

// One theme's value for an element.
template <class ID, class T>
struct GameModeElementDefinition
{
    Ref<ID> Key;
    T Value;
};

using GameModeColorDefinition = GameModeElementDefinition<GameModeColorID, Color>;
using GameModeSpriteDefinition = GameModeElementDefinition<GameModeSpriteID, Ref<Sprite>>;
using GameModeRectTransformDefinition =
    GameModeElementDefinition<GameModeRectTransformID, RectTransformSnapshot>;

// All values of one kind. If an element is defined twice, the whole table stays empty.
template <class ID, class T>
class GameModeElementTable
{
public:
    std::vector<GameModeElementDefinition<ID, T>> Definitions;

    // Returns null if the theme leaves the element as it is.
    const T* Find(const ID* id) const
    {
        if (!_byKey)
            Build();
        auto found = _byKey->find(id);
        return found == _byKey->end() ? nullptr : &found->second;
    }

private:
    void Build() const
    {
        _byKey.emplace();
        for (const auto& definition : Definitions)
            if (definition.Key && !_byKey->emplace(definition.Key.Get(), definition.Value).second)
            {
                log::Warning("[AGameModeSkin] {} is defined twice; the theme's table stays empty",
                             definition.Key->Name());
                _byKey->clear();
                return;
            }
    }

    mutable std::optional<std::unordered_map<const ID*, T>> _byKey;
};

} // namespace game
