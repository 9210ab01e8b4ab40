// Somebody who plays the egg mine with his eyes open: he looks ahead over one swing of the claw, chooses the richest thing that is
// first in line for a tenth of a second, and waits for the middle of that time.
#pragma once

#include "minigames/eggminer/EggField.h"

struct MinerEye {
    static constexpr double swing = 2 * std::numbers::pi / EggsMiner::Shot::rotateSpeed;
    static constexpr double glance = 0.02;  // seconds between two looks
    static constexpr double longEnough = 0.1;

    static int WorthOf(const EggsMiner::Egg& egg) {
        using EggsMiner::TypeEgg;
        return egg.typeEgg == TypeEgg::Egg_magic ? 60 : egg.typeEgg == TypeEgg::Egg_mystery ? 20 : egg.point;
    }
    // What a shot at that time would bring.
    static std::shared_ptr<EggsMiner::Egg> FirstInLine(EggsMiner::EggField field, double gameSeconds) {
        EggsMiner::Shot shot(EggsMiner::Shot::AngleAt(gameSeconds));
        return shot.Fly(field, 1.2f);
    }

    struct Moment {
        double wait = 0;
        double inLine = 0;  // seconds
        int worth = -1;     // below 0: there is none
    };
    static Moment BestMoment(const EggsMiner::EggField& field, double now) {
        // Rabbits of every look are copies, so an egg is known by its place in the field.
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
