// Popup after signing in to an account that has a save: the player keeps the device's save or the cloud's, and it replaces the other
// one. If the player closes the popup, nothing changes, and the next start asks again. An incomplete cloud save cannot be chosen.
#pragma once

#include "game/online/cloud/CloudSession.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Text.h"

struct GameData;

class ChooseDataPanel : public BasePopup<ChooseDataPanel> {
public:
    void Wait();  // shown while the cloud's save is loaded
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
    CloudSession session;  // the session in which `cloudGameData` was loaded
    Side selected = Side::None;
    DESCRIBE(ChooseDataPanel, Popup, textLevelLocal, textGemLocal, textLevelCloud, textGemCloud, textHint, highlightLocal, highlightCloud,
             panelWait, cloudFacts, cloudIncomplete, btnSave, OnClickLocal, OnClickCloud, OnClickRetry, OnClickSave)
};
