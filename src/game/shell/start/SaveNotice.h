// Tells the player about problems with the save: a damaged file, or a failed write. Messages wait until an island is loaded and
// they can be read.
#pragma once

#include "runtime/scene/Component.h"

class SaveNotice : public Component {
public:
    void OnCreated() override;

private:
    void OnSaveDamaged(const std::string& file, bool isReplaced);
    void OnSaveFailed();
    void QueueNotice(const std::string& key);
    Routine ShowNotices();

    std::vector<std::string> waiting;  // text keys
    RoutineHandle showing;
    DESCRIBE(SaveNotice, Component)
};
