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

// Names one thing on the screen that looks different in each theme. Which asset it is counts, not its name.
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

// How one theme answers for an element.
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

// All answers of one kind. Two answers for one element make the whole table empty.
template <class ID, class T>
class GameModeElementTable
{
public:
    std::vector<GameModeElementDefinition<ID, T>> Definitions;

    // Null: the theme leaves the element as it is.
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
