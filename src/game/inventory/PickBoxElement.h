// One of the choices in a pick box: a card with all its items.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/scene/Template.h"

class PickBoxElement : public Component {
public:
    // `onClickChoose` gets the card's index among its siblings, which is the index of its set.
    void InitData(const std::vector<CountObject>& data, std::function<void(int)> onClickChoose);
    void OnChoose() { onChoose(Object().ChildIndex()); }
    void OnClickChoose(bool isChoose) { highlightBg->SetActive(isChoose); }
    void EarnItem(const std::string& source);

private:
    Handle<SceneObject> highlightBg, listItems;
    Template itemTemplate;
    std::vector<CountObject> rewardDatas;
    std::function<void(int)> onChoose;
    DESCRIBE(PickBoxElement, Component, highlightBg, listItems, itemTemplate, OnChoose)
};
