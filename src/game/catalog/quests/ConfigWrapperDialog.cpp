/*
 * Reads every text of the group "Dialogs" as a JSON array of dialogs and keeps them in one table,
 * searched by id.
 */
#include "game/catalog/quests/ConfigWrapperDialog.h"

#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"

void ConfigWrapperDialog::LoadConfig() {
    for (const std::string& text : TextAssetHolder::GetAllTextAssetsContent("Dialogs"))
        dialogs.Add(JsonHelper::ArrayFromJson<DialogWrapper>(text), &DialogWrapper::id);
}

const std::vector<DialogData>& ConfigWrapperDialog::GetDialogById(std::string_view id) {
    // Static, because a reference to it is returned.
    static const std::vector<DialogData> emptyDialog(1);
    const auto dialog = Instance().dialogs.Find(id);
    return dialog ? dialog->dialogs : emptyDialog;
}
