// After signing in to an account that has a save: the player picks the device's game or the cloud's, and the other one gives
// way. Closing it changes neither, and the next start asks again. A cloud game that has not arrived whole cannot be picked.
#pragma once

#include "game/online/cloud/CloudSession.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Text.h"

struct GameData;

class ChooseDataPanel : public BasePopup<ChooseDataPanel> {
public:
    void Wait();  // while the cloud's game is loaded
    void CloseWaitPanel();
    void Show(std::shared_ptr<GameData> loaded);

    void OnClickLocal() { Select(Side::Device); }
    void OnClickCloud();
    void OnClickRetry();
    void OnClickSave();

private:
    enum class Side { None, Device, Cloud };
    void Select(Side side);
    bool IsCloudWhole() const;

    Handle<Text> textLevelLocal, textGemLocal, textLevelCloud, textGemCloud, textHint;
    Handle<SceneObject> highlightLocal, highlightCloud, panelWait, cloudFacts, cloudIncomplete;
    Handle<Button> btnSave;
    std::shared_ptr<GameData> cloudGameData;
    CloudSession session;  // whose it is
    Side selected = Side::None;
    DESCRIBE(ChooseDataPanel, Popup, textLevelLocal, textGemLocal, textLevelCloud, textGemCloud, textHint, highlightLocal, highlightCloud,
             panelWait, cloudFacts, cloudIncomplete, btnSave, OnClickLocal, OnClickCloud, OnClickRetry, OnClickSave)
};
