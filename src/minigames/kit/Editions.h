// Owns all editions. They are created before the player's data is loaded, because their records are part of the save.
#pragma once

#include "game/core/GameManager.h"
#include "minigames/kit/Edition.h"

class Editions : public GameManager {
public:
    void Initialize() override;

    static const std::vector<std::unique_ptr<Edition>>& All();
    // Finds an edition by its event name. Throws if there is none.
    static Edition& Get(std::string_view eventName);

private:
    std::vector<std::unique_ptr<Edition>> editions;
};

// Registers the editions of a game, one for each row of its table:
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
