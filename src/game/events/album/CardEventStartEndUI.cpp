#include "game/events/album/CardEventStartEndUI.h"

#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardThemeUI.h"
#include "game/save/TimeManager.h"

REGISTER(CardEventStartEndUI)

void CardEventStartEndUI::Show(bool isStart) {
    Open();
    startText->SetActive(isStart);
    endText->SetActive(!isStart);
    countdown->Object().SetActive(isStart);
    if (isStart) countdown->CountDownTo(TimeManager::UnixTimeNow() + CardAlbumRun::GetTimeRemain());
    closesAlbum = !isStart;
}

void CardEventStartEndUI::OnClickClose() {
    RunTweenClosePopup();
    if (std::exchange(closesAlbum, false) && CardThemeUI::IsShowing()) CardThemeUI::Instance()->OnClickClose();
}
