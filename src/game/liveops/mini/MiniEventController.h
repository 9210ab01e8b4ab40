// A mini event in the HUD: the time that its discount has left. When it has run out, the player may have it once more,
// for a while; its popup sells that. What the discounts do is done where prices and times are made.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/liveops/mini/IMiniEventController.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/Herald.h"
#include "runtime/ui/Image.h"

class MiniEventController : public Component, public IMiniEventController, public IMessageHandle {
public:
    Routine IECheckEnable() override;
    std::string EventName() const override { return eventName; }
    void OnClick();

    void HandleMessage(const Message& message) override;

private:
    void Appear(const std::string& id);
    std::int64_t Duration() const;  // seconds
    void CountDown();
    void OnTimeUp();
    void Deactivate();
    void TellNews(std::vector<News>& news) const;
    void CountPlayedTime();
    void ShortenCrafts() const;
    bool IsCraftDiscount() const;

    std::vector<std::string> events;  // those that share this icon, such as one for each workshop
    std::string eventName;            // the one that is shown
    Handle<Image> picture;
    Handle<Text> textSale;  // optional
    Handle<TimeLeft> clock;
    DESCRIBE(MiniEventController, Component, events, picture, textSale, clock, OnClick)
};
