// Icon of a mini event in the HUD, with the time left. After the event's end, the player can buy a shorter second run
// in its popup (MiniEventUI). The discounts themselves are applied where prices and times are calculated.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/liveops/mini/IMiniEventController.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/NewsQueue.h"
#include "runtime/ui/Image.h"

class MiniEventController : public Component, public IMiniEventController, public IMessageHandle {
public:
    Routine IECheckEnable() override;
    std::string EventName() const override { return eventName; }
    void OnClick();

    void HandleMessage(const Message& message) override;

protected:
    // Reports a value to the operator, as "<event>_<name>".
    virtual void Count(const std::string& name, int value = 1) const;

private:
    void Appear(const std::string& id);
    std::int64_t Duration() const;  // seconds
    void CountDown();
    void OnTimeUp();
    void Deactivate();
    void AddNews(std::vector<News>& news) const;
    void CountPlayedTime();
    void ShortenCrafts() const;
    bool IsCraftDiscount() const;

    std::vector<std::string> events;  // the events that share this icon, for example one per workshop
    std::string eventName;            // the event shown
    Handle<Image> picture;
    Handle<Text> textSale;  // optional
    Handle<TimeLeft> clock;
    DESCRIBE(MiniEventController, Component, events, picture, textSale, clock, OnClick)
};
