// All editions of the run. They are made before the player's data is loaded, for their records belong to his save.
#pragma once

#include "game/core/GameManager.h"
#include "minigames/kit/Edition.h"

class Editions : public GameManager {
public:
    void Initialize() override;

    static const std::vector<std::unique_ptr<Edition>>& All();
    // By the name of its event. Throws for one that there is not.
    static Edition& Get(std::string_view eventName);

private:
    std::vector<std::unique_ptr<Edition>> editions;
};

// A game's editions, one for each of its rows:
//
//     static const EditionRegistration registration(smashRows, [](const SmashRow& row) { return std::make_unique<SmashEdition>(row); });
class EditionRegistration {
public:
    template<class Rows, class Make> EditionRegistration(const Rows& rows, Make make) {
        Add([&rows, make](auto& editions) {
            for (const auto& row : rows) editions.push_back(make(row));
        });
    }

private:
    static void Add(std::function<void(std::vector<std::unique_ptr<Edition>>&)> maker);
};
