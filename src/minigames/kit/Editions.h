// All editions of the run. They are made before the player's data is loaded, for their records belong to his save.
//
//     static const EditionRegistration smash([]() -> std::unique_ptr<Edition> { return std::make_unique<SmashEdition>(row); });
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

class EditionRegistration {
public:
    using Maker = std::unique_ptr<Edition> (*)();
    explicit EditionRegistration(Maker maker);
};
