// The "new" badges of the build menu: on its cards, on its tabs, and on the HUD's build button while any tab has one. A
// level-up marks what it unlocks as new, and opening a tab marks that as seen. All of this is saved in the preferences.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/BuildMenu.h"
#include "runtime/scene/Singleton.h"

class NotiController : public Component, public Singleton<NotiController>, public IMessageHandle {
public:
    using TabBuilding = BuildMenu::Tab;

    static bool HasNews(TabBuilding tab);
    static void SetNotiBuilding(TabBuilding tab, bool isActive);
    static bool IsNew(TabBuilding tab, std::string_view cardId);
    void CheckNotiActive();  // updates the HUD's badge

    void OnRegistration();
    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;

private:
    static void AnnounceUnlocked(TabBuilding tab);
    static void MarkSeen(TabBuilding tab);

    Handle<SceneObject> buildingUINoti;
    std::string questSuggestLogin;  // has no effect: an icon in SettingPanel suggests signing in
    DESCRIBE(NotiController, Component, buildingUINoti)
};
