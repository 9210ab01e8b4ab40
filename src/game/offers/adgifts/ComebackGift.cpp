#include "game/offers/adgifts/ComebackGift.h"

#include "backend/player/VyrNotificationData.h"
#include "game/catalog/KnownItems.h"
#include "game/core/JsonHelper.h"
#include "game/save/player/NotedGift.h"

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
        return KnownItems::Of(JsonHelper::ArrayFromJson<CountObject>(note.substr(note.find('|') + 1)), "the gift for coming back");
    } catch (const JsonError& error) {
        LogWarning(std::string("[ComebackGift] unreadable: ") + error.what());
        return {};
    }
}

void Owe(const std::string& note, const std::function<void()>& onOwed) {
    const RewardBatch gift =
        NotedGift::Settle(note, {ItemsIn(note), std::string(source), std::string(Constants::GroupVyr::PUSH_NOTI)}, true);
    if (!gift) return;
    if (gift->items.empty()) DataWrapperReward::Take(gift);  // an empty gift needs no tap
    else onOwed();
}

void OweWhatWasClaimed(const std::vector<NotificationDataItem>& listed, const std::function<void()>& onOwed) {
    for (const std::string& note : NotedGift::AllThatBegin(noteStart)) {
        const auto isListed = [&](const auto& each) { return IsGift(each) && NoteOf(each) == note; };
        if (std::ranges::none_of(listed, isListed)) Owe(note, onOwed);
    }
}

void ClaimOne(const NotificationDataItem& gift, std::function<void()> onOwed) {
    NotedGift::Note({NoteOf(gift)}, [gift, onOwed = std::move(onOwed)](bool isSaved) {
        if (!isSaved) return;
        VyrNotificationData::ClaimNotificationData(gift.id,
                                                   [note = NoteOf(gift), onOwed](const std::optional<NotificationDataItem>& claimed) {
                                                       if (claimed) Owe(note, onOwed);
                                                   });
    });
}
}

void ComebackGift::Claim(std::function<void()> onOwed) {
    VyrNotificationData::GetNotificationDatas([onOwed = std::move(onOwed)](const std::vector<NotificationDataItem>& listed) {
        OweWhatWasClaimed(listed, onOwed);
        const auto gift = std::ranges::find_if(listed, &IsGift);
        if (gift != listed.end()) ClaimOne(*gift, onOwed);
    });
}

RewardBatch ComebackGift::Owed() { return DataWrapperReward::GetLatest(source); }
