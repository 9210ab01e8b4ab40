/*
 * Lists the accounts as rows in a dialog and hands the ID of the tapped one, or an empty ID after
 * a cancel, to the caller's callback.
 */
#include "game/account/signin/AccountChooser.h"

#include "runtime/ui/Button.h"

REGISTER(AccountChooser)

void AccountChooser::Ask(const std::string& provider, const std::vector<CloudUser>& accounts,
                         std::function<void(const std::string&)> then) {
    const auto chooser = Open<AccountChooser>("account/AccountChooser");
    chooser->textTitle->SetKey("sign_in_" + provider);
    chooser->onAnswer = std::move(then);
    for (const CloudUser& account : accounts) {
        const Handle<SceneObject> row = Instantiate(chooser->row, &*chooser->rows);
        row->name = account.id;
        row->Find("Name")->Get<Text>()->SetText(account.displayName);
        row->Find("Mail")->Get<Text>()->SetText(account.email);
        // The ID is copied, since `accounts` belongs to the caller and may be gone when the player
        // taps.
        row->Get<Button>()->onClick.Add(&*chooser, [chooser, id = account.id] { chooser->Answer(id); });
    }
}

void AccountChooser::Answer(const std::string& id) {
    // If Close returns false, the answer is dropped and the callback does not run.
    if (Close()) onAnswer(id);
}
