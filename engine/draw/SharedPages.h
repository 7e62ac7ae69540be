#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "engine/draw/Texture.h"

namespace engine::draw
{

// The one texture whose pages hold atlases and glyphs, so that everything on them is drawn together. A page
// gets its place at once and its pixels at the next upload; in headless games it never needs any.
class SharedPages
{
public:
    static constexpr int Size = 1024; // reference pixels
    static constexpr int Levels = 3;  // mip levels; areas don't bleed into each other on any of them
    // New pages take the places of those that aren't visible. More room is needed only if all are visible,
    // and then all are read again, which holds up a slow phone for a moment. Only boards full of tanks need
    // it.
    static constexpr size_t InitialCapacity = 24, CapacityStep = 8;

    // Sends all levels of the page. Called again when the pages change their scale.
    using Loader = std::function<void(uint8_t page)>;
    uint8_t Add(Loader loader);
    void Remove(uint8_t page);
    // The number of pages that the texture has no place for.
    int MissingPlaces() const { return int(_pages.size()) - int(_capacity); }
    bool HasRoomFor(uint8_t page) const { return page < _capacity; }

    TextureId Texture();
    void Upload();

    // 1: every page is kept at half its size, because the window shows nothing larger.
    int SkippedLevels() const { return _skippedLevels; }
    void SetSkippedLevels(int levels);
    // A window that small is usually drawn in software. Choosing among levels at every pixel would cost it a
    // sixth of its speed, and few pictures are small enough to show the difference.
    int KeptLevels() const { return _skippedLevels > 0 ? 1 : Levels; }

    void Clear();

private:
    TextureSpec Spec() const;
    void ReloadAll();

    struct Page
    {
        Loader Load; // empty: the place is free
        bool IsLoaded = false;
    };
    std::vector<Page> _pages;
    TextureId _texture = TextureId::None;
    size_t _capacity = 0; // pages the texture has
    int _skippedLevels = 0;
};

SharedPages& GetSharedPages();

} // namespace engine::draw
