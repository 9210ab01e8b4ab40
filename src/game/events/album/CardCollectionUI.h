// The page of one theme, with all its cards. Arrows lead to the other themes. A tap on a card enlarges it.
#pragma once

#include "game/events/album/CardThemeElement.h"
#include "game/events/album/CardUI.h"
#include "runtime/sound/Sound.h"

class CardCollectionUI : public Component {
public:
    void Show(int theme);
    void OnClickNext() { TurnPage(1); }
    void OnClickPrevious() { TurnPage(-1); }
    void ShowCardDetail(int slot);
    void HideCardDetail();

private:
    void TurnPage(int direction);
    void ShowTab();

    std::vector<Handle<CardUI>> cards;
    Handle<CardThemeElement> cardTheme;  // heading of the page
    std::vector<Handle<SceneObject>> dots;
    Handle<CardUI> cardShow;
    Handle<Image> bgShowDetail;
    Handle<SceneObject> textDetail;
    Sound leafClip;
    int currentTheme = 1;
    double clickTimeStamp = -1;
    Handle<CardUI> cardCache;  // the card on the page that is shown enlarged
    DESCRIBE(CardCollectionUI, Component, cards, cardTheme, dots, cardShow, bgShowDetail, textDetail, leafClip, OnClickNext,
             OnClickPrevious, ShowCardDetail, HideCardDetail)
};
