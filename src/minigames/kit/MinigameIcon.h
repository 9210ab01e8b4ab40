// The icon of a minigame in the HUD. Shows the remaining time, the number of tools or pieces, and the progress towards the next one.
// A tap opens the game. The icon is visible while the run can be played.
#pragma once

#include "game/offers/OfferIcon.h"
#include "minigames/kit/Edition.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class MinigameIcon : public OfferIcon {
public:
    static Handle<MinigameIcon> Of(const Edition& edition);

    void OnClick();
    void HandleMessage(const Message& message) override;

protected:
    void Begin() override;
    void Refresh() override;
    const Edition& GetEdition() const { return *edition; }

private:
    Routine OpenAfterTutorial();

    std::string eventName;
    Handle<Edition> edition;
    Handle<Slider> sliderProgress;  // optional, with its text
    Handle<Text> textProgress;
    std::string progressFormat = "{0}/{1}";
    double timeClick = -10;
    DESCRIBE(MinigameIcon, OfferIcon, eventName, sliderProgress, textProgress, progressFormat, OnClick)
};
