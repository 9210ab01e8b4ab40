// Who says what in the dialogs of quests, tutorials and islands.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/quests/DialogData.h"

class ConfigWrapperDialog : public ConfigWrapper<ConfigWrapperDialog> {
public:
    void LoadConfig() override;

    // An unknown dialog has one empty line.
    static const std::vector<DialogData>& GetDialogById(std::string_view id);

private:
    Records<DialogWrapper> dialogs;
};
