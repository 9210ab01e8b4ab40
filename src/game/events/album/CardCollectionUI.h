// The page of one theme, with all its cards. Its arrows leaf through the nine themes; a card can be taken up and looked at closely.
#pragma once

#include "game/events/album/CardThemeElement.h"
#include "game/events/album/CardUI.h"
#include "runtime/sound/Sound.h"

class CardCollectionUI : public Component {
public:
    void Show(int theme);
    void OnClickNext() { Leaf(1); }
    void OnClickPrevious() { Leaf(-1); }
    void ShowCardDetail(int slot);
    void HideCardDetail();

private:
    void Leaf(int direction);
    void ShowTab();

    std::vector<Handle<CardUI>> cards;
    Handle<CardThemeElement> cardTheme;  // the heading
    std::vector<Handle<SceneObject>> dots;
    Handle<CardUI> cardShow;
    Handle<Image> bgShowDetail;
    Handle<SceneObject> textDetail;
    Sound leafClip;
    int currentTheme = 1;
    double clickTimeStamp = -1;
    Handle<CardUI> cardCache;  // the one that was taken up
    DESCRIBE(CardCollectionUI, Component, cards, cardTheme, dots, cardShow, bgShowDetail, textDetail, leafClip, OnClickNext,
             OnClickPrevious, ShowCardDetail, HideCardDetail)
};
