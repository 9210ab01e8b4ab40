// Suggests the next resource to players from level 4 on: when they have given a job, the price bubble of another resource nearby opens
// automatically, so that one tap gives the next job. For a resource with a successor, the successor's bubble opens after the job instead.
// After five suggestions in a row, the player has to choose again.
#pragma once

#include "game/objects/resources/Mineral.h"

class HarvestSuggestion {
public:
    // Whether a suggestion may follow after this resource.
    static bool ShouldSuggest(const Mineral& mineral);
    // Opens the price bubble of a suitable resource nearby, if there is one.
    static void SuggestAfter(Mineral& mineral);
    // Opens the price bubble of a harvested resource's successor.
    static void Offer(Mineral& successor);

    // Resources that a helper is going to harvest are not suggested.
    static void MarkAsTaken(Mineral& mineral);
    static void MarkAsFree(const Mineral& mineral);
    static void MarkAllAsFree();
    static std::vector<Handle<Mineral>> Taken();

private:
    static std::vector<Handle<Mineral>> Candidates(const Mineral& mineral);
    static void Open(Mineral& mineral);
};
