// HUD icon of the piggy bank. Gems fly into it when the player spends energy or gems. When it is full, it is offered to the player.
#pragma once

#include "game/offers/OfferIcon.h"
#include "game/rewards/HudCounter.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Image.h"

class PiggyController : public OfferIcon, public Singleton<PiggyController> {
public:
    // Returns the full bank as an offer for the arrival at home, if it was not shown recently.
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
    Handle<SceneObject> highlight;  // visible while the bank is full
    Handle<Text> saleText;
    Handle<Image> progressBar;
    HudCounter shown{*this, [this](int gems) { ShowProgress(gems); }};
    Tween addProgressTween;
    bool isNew = false;  // true until the player first opens it
    DESCRIBE(PiggyController, OfferIcon, piggyIcon, highlight, saleText, progressBar, OnClickIcon)
};
