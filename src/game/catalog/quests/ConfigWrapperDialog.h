// The dialogs of quests, tutorials and islands.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/quests/DialogData.h"

class ConfigWrapperDialog : public ConfigWrapper<ConfigWrapperDialog> {
public:
    void LoadConfig() override;

    // Returns a single empty line for an unknown dialog.
    static const std::vector<DialogData>& GetDialogById(std::string_view id);

private:
    Records<DialogWrapper> dialogs;
};
