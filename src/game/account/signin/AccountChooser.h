// Stands in for a provider's sign-in dialog: the player picks one of its test accounts.
#pragma once

#include "game/shell/platform/SystemDialog.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Text.h"
#include "services/account/Auth.h"

class AccountChooser : public SystemDialog {
public:
    // `then` receives the account's ID; an empty one after "Cancel".
    static void Ask(const std::string& provider, const std::vector<CloudUser>& accounts, std::function<void(const std::string&)> then);
    void Cancel() { Answer(""); }

private:
    void Answer(const std::string& id);

    Handle<Text> textTitle;
    Handle<SceneObject> rows;
    Template row;
    std::function<void(const std::string&)> onAnswer;
    DESCRIBE(AccountChooser, SystemDialog, textTitle, rows, row, Cancel)
};
