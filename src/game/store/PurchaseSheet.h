// The payment dialog of the test store. Shows the pack and its price, and says that no money is involved. After
// "Buy", it shows a spinner until the store has answered.
#pragma once

#include "game/shell/platform/SystemDialog.h"
#include "runtime/ui/Text.h"

class RewardRow;
struct Pack;

class PurchaseSheet : public SystemDialog {
public:
    static void Ask(const Pack& pack, const std::string& price, std::function<void(bool buys)> then);
    static void Dismiss();

    void Answer(bool buys);

private:
    void HideContents();  // for packs without items: their contents are known only to the event that sells them

    Handle<SceneObject> sheet;
    Handle<RewardRow> contents;
    Handle<Text> textPrice;
    Handle<SceneObject> choice;
    Handle<SceneObject> waiting;
    std::function<void(bool)> onAnswer;
    DESCRIBE(PurchaseSheet, SystemDialog, sheet, contents, textPrice, choice, waiting, Answer)
};
