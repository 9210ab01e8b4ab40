// Tells the player when something is wrong with the saved game, as soon as an island is there to read it on: a file that
// could not be read, or a disk that takes no more.
#pragma once

#include "runtime/scene/Component.h"

class SaveNotice : public Component {
public:
    void OnCreated() override;

private:
    void OnSaveDamaged(const std::string& file, bool isReplaced);
    void OnSaveFailed();
    void Tell(const std::string& key);
    Routine TellInTurn();

    std::vector<std::string> waiting;  // keys of texts
    RoutineHandle telling;
    DESCRIBE(SaveNotice, Component)
};
