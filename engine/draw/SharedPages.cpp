#include "engine/draw/SharedPages.h"

#include <algorithm>

#include "engine/base/Errors.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"

namespace engine::draw
{

SharedPages& GetSharedPages()
{
    static SharedPages pages;
    return pages;
}

uint8_t SharedPages::Add(Loader loader)
{
    auto slot = std::ranges::find_if(_pages, [](const Page& page) { return !page.Load; });
    if (slot == _pages.end())
    {
        if (_pages.size() == 255)
            throw Error("More than 255 pages of pictures and glyphs are in use");
        slot = _pages.emplace(slot);
    }
    *slot = {std::move(loader)};
    return uint8_t(slot - _pages.begin());
}

void SharedPages::Remove(uint8_t page)
{
    _pages[page] = {};
    while (!_pages.empty() && !_pages.back().Load)
        _pages.pop_back();
}

TextureSpec SharedPages::Spec() const
{
    return {.Size = glm::ivec2(Size >> _skippedLevels), .Pages = int(_capacity), .Levels = KeptLevels()};
}

TextureId SharedPages::Texture()
{
    if (_texture == TextureId::None)
    {
        _capacity = InitialCapacity;
        _texture = Graphics::Renderer().CreateTexture(Spec());
    }
    return _texture;
}

void SharedPages::Upload()
{
    Texture();
    if (MissingPlaces() > 0)
    {
        _capacity = std::max(_pages.size(), _capacity + CapacityStep);
        ReloadAll();
    }
    for (size_t i = 0; i < _pages.size(); ++i)
        if (_pages[i].Load && !_pages[i].IsLoaded)
        {
            _pages[i].IsLoaded = true;
            _pages[i].Load(uint8_t(i));
        }
}

void SharedPages::SetSkippedLevels(int levels)
{
    if (levels == _skippedLevels)
        return;
    _skippedLevels = levels;
    ReloadAll();
}

// Reads all pages into a new texture. The old one is released first: a small phone has no memory for both.
void SharedPages::ReloadAll()
{
    for (Page& page : _pages)
        page.IsLoaded = false;
    if (_texture != TextureId::None)
        Graphics::Renderer().ResetTexture(_texture, Spec());
}

void SharedPages::Clear()
{
    *this = {};
}

} // namespace engine::draw
