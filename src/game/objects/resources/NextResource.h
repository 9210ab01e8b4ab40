// Experienced players harvest in a row: after each job the bubble of the next tree or rock nearby opens by itself, so that
// one tap hands over the next job. After five in a row the player chooses again.
#pragma once

#include "game/objects/resources/Mineral.h"

class NextResource {
public:
    // Whether this one may be followed by a suggestion.
    static bool ShouldSuggest(const Mineral& mineral);
    // Opens the bubble of the next one near it, if there is any.
    static void SuggestAfter(Mineral& mineral);
    // Opens that of a successor.
    static void Offer(Mineral& successor);

    // Those with a job are never suggested.
    static void MarkAsTaken(Mineral& mineral);
    static void MarkAsFree(const Mineral& mineral);
    static void MarkAllAsFree();
    static std::vector<Handle<Mineral>> Taken();

private:
    static std::vector<Handle<Mineral>> Candidates(const Mineral& mineral);
    static void Open(Mineral& mineral);
};
