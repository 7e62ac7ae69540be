#pragma once

#include "engine/sound/Audio.h"
#include "game/Framework.h"

namespace game
{

class AttributionLicense : public Asset
{
public:
    static void Describe(TypeBuilder<AttributionLicense>& type)
    {
        type.Base<Asset>().Field("attribution", &AttributionLicense::Attribution, Field::Main);
    }
    std::string Attribution;
};

// A piece of music and its attribution.
struct AttributedSong
{
    static void Describe(TypeBuilder<AttributedSong>& type)
    {
        type.Field("song", &AttributedSong::SongAudioClip, Field::Main)
            .Field("author", &AttributedSong::AuthorAttribution)
            .Field("license", &AttributedSong::LicenseAttribution);
    }

    Ref<AudioClip> SongAudioClip;
    std::string AuthorAttribution;
    Ref<AttributionLicense> LicenseAttribution; // may be null
};

} // namespace game
