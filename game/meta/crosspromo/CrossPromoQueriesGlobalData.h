#pragma once

#include "engine/core/Object.h"
#include "game/Framework.h"

namespace game
{

struct CrossPromoQueryEntry
{
    static void Describe(TypeBuilder<CrossPromoQueryEntry>& type)
    {
        type.Field("package", &CrossPromoQueryEntry::PackageName, Field::Main);
    }
    std::string PackageName;
};

// A phone only answers questions about apps that the game has declared in advance. The tool that builds the
// package reads them here.
class CrossPromoQueriesGlobalData : public Asset
{
public:
    static void Describe(TypeBuilder<CrossPromoQueriesGlobalData>& type)
    {
        type.Base<Asset>().Field("packages", &CrossPromoQueriesGlobalData::CrossPromoEntries);
    }
    std::vector<CrossPromoQueryEntry> CrossPromoEntries;
};

} // namespace game
