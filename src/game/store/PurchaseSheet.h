// The test store's own window: what is bought, at what price, and that no money is involved. After "Buy" it stays, with
// a turning ring, until the store has answered.
#pragma once

#include "game/shell/platform/PlatformWindow.h"
#include "runtime/ui/Text.h"

class RewardRow;
struct Pack;

class PurchaseSheet : public PlatformWindow {
public:
    static void Ask(const Pack& pack, const std::string& price, std::function<void(bool buys)> then);
    static void Dismiss();

    void Answer(bool buys);

private:
    void HideContents();  // an event's own packs hold what only it knows, and has shown

    Handle<SceneObject> sheet;
    Handle<RewardRow> contents;
    Handle<Text> textPrice;
    Handle<SceneObject> choice;
    Handle<SceneObject> waiting;
    std::function<void(bool)> onAnswer;
    DESCRIBE(PurchaseSheet, PlatformWindow, sheet, contents, textPrice, choice, waiting, Answer)
};
