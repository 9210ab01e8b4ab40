// The piggy bank in the HUD: gems fly into it whenever the player spends, and when it is full it says so.
#pragma once

#include "game/offers/OfferIcon.h"
#include "game/rewards/HudCounter.h"
#include "game/story/Herald.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Image.h"

class PiggyController : public OfferIcon, public Singleton<PiggyController> {
public:
    // A full bank greets the player at home.
    std::optional<News> OfferOnLoadMap() const;
    void OnClickIcon();
    void HandleMessage(const Message& message) override;

private:
    void Begin() override;
    void Refresh() override;
    void OnSpend(const std::string& id, int amount);
    void ShowProgress(int gems);
    static News OfferOfFullBank();

    Handle<SceneObject> piggyIcon;
    Handle<SceneObject> highlight;  // while it is full
    Handle<Text> saleText;
    Handle<Image> progressBar;
    HudCounter shown{*this, [this](int gems) { ShowProgress(gems); }};
    Tween addProgressTween;
    bool isNew = false;  // not looked at since the quest that brought it
    DESCRIBE(PiggyController, OfferIcon, piggyIcon, highlight, saleText, progressBar, OnClickIcon)
};
