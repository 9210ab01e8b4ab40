// Chooses the moment to throw the claw in the egg mine, as an attentive player does. Simulates one swing of the claw, picks the most
// valuable object that would be caught during at least a tenth of a second, and waits for the middle of that time.
#pragma once

#include "minigames/eggminer/EggField.h"

struct ClawTiming {
    static constexpr double swing = 2 * std::numbers::pi / EggsMiner::Shot::rotateSpeed;
    static constexpr double glance = 0.02;  // seconds between two simulated shots
    static constexpr double longEnough = 0.1;

    static int WorthOf(const EggsMiner::Egg& egg) {
        using EggsMiner::TypeEgg;
        return egg.typeEgg == TypeEgg::Egg_magic ? 60 : egg.typeEgg == TypeEgg::Egg_mystery ? 20 : egg.point;
    }
    // Returns what a shot at that time would catch.
    static std::shared_ptr<EggsMiner::Egg> FirstInLine(EggsMiner::EggField field, double gameSeconds) {
        EggsMiner::Shot shot(EggsMiner::Shot::AngleAt(gameSeconds));
        return shot.Fly(field, 1.2f);
    }

    struct Moment {
        double wait = 0;
        double inLine = 0;  // seconds during which the object would be caught
        int worth = -1;     // below 0: there is no such moment
    };
    static Moment BestMoment(const EggsMiner::EggField& field, double now) {
        // Each simulated shot uses a copy of the field with its own rabbits, so objects are identified by their index.
        const auto indexIn = [](const EggsMiner::EggField& in, const std::shared_ptr<EggsMiner::Egg>& egg) {
            return egg ? int(std::ranges::find(in.Eggs(), egg) - in.Eggs().begin()) : -1;
        };
        Moment best;
        EggsMiner::EggField walking = field.Copy();
        int seen = -1;
        double since = 0;
        for (double wait = 0; wait <= swing + glance; wait += glance) {
            EggsMiner::EggField trial = walking.Copy();
            const int index = wait > swing ? -1 : indexIn(trial, FirstInLine(trial, now + wait));
            if (index != seen) {
                if (seen >= 0 && wait - since >= longEnough)
                    if (const int worth = WorthOf(*field.Eggs()[std::size_t(seen)]); worth > best.worth)
                        best = {(since + wait) / 2, wait - since, worth};
                seen = index;
                since = wait;
            }
            walking.Walk(float(glance));
        }
        return best;
    }
};
