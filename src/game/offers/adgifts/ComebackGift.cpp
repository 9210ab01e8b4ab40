#include "game/offers/adgifts/ComebackGift.h"

#include "backend/player/VyrNotificationData.h"
#include "game/catalog/KnownItems.h"
#include "game/core/JsonHelper.h"
#include "game/save/player/OneTimeGift.h"

namespace {
constexpr const char* giftKey = "push_reward_comeback";
constexpr std::string_view source = "push_reward", noteStart = "comeback_gift_";

// "comeback_gift_<id>|<items as JSON>"
std::string NoteOf(const NotificationDataItem& notification) {
    return std::string(noteStart) + notification.id + "|" + notification.customData.at(giftKey);
}

bool IsGift(const NotificationDataItem& notification) { return notification.customData.contains(giftKey); }

std::vector<CountObject> ItemsIn(const std::string& note) {
    try {
        return KnownItems::Filter(JsonHelper::ArrayFromJson<CountObject>(note.substr(note.find('|') + 1)), "the gift for coming back");
    } catch (const JsonError& error) {
        LogWarning(std::string("[ComebackGift] unreadable: ") + error.what());
        return {};
    }
}

void AddPending(const std::string& note, const std::function<void()>& onPending) {
    const RewardBatch gift =
        OneTimeGift::Claim(note, {ItemsIn(note), std::string(source), std::string(Constants::GroupVyr::PUSH_NOTI)}, true);
    if (!gift) return;
    if (gift->items.empty()) DataWrapperReward::Take(gift);  // an empty gift needs no tap
    else onPending();
}

void AddPendingClaimed(const std::vector<NotificationDataItem>& listed, const std::function<void()>& onPending) {
    for (const std::string& note : OneTimeGift::FindByPrefix(noteStart)) {
        const auto isListed = [&](const auto& each) { return IsGift(each) && NoteOf(each) == note; };
        if (std::ranges::none_of(listed, isListed)) AddPending(note, onPending);
    }
}

void ClaimOne(const NotificationDataItem& gift, std::function<void()> onPending) {
    OneTimeGift::Note({NoteOf(gift)}, [gift, onPending = std::move(onPending)](bool isSaved) {
        if (!isSaved) return;
        VyrNotificationData::ClaimNotificationData(gift.id,
                                                   [note = NoteOf(gift), onPending](const std::optional<NotificationDataItem>& claimed) {
                                                       if (claimed) AddPending(note, onPending);
                                                   });
    });
}
}

void ComebackGift::Claim(std::function<void()> onPending) {
    VyrNotificationData::GetNotificationDatas([onPending = std::move(onPending)](const std::vector<NotificationDataItem>& listed) {
        AddPendingClaimed(listed, onPending);
        const auto gift = std::ranges::find_if(listed, &IsGift);
        if (gift != listed.end()) ClaimOne(*gift, onPending);
    });
}

RewardBatch ComebackGift::GetPending() { return DataWrapperReward::GetLatest(source); }
