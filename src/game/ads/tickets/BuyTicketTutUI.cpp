/*
 * Gives a one-time ticket gift and opens the explanation when tickets arrive. Two saved flags keep
 * both from happening again in later sessions. Initialize subscribes before it gives the gift, so
 * that the popup is already listening when those tickets arrive.
 */
#include "game/ads/tickets/BuyTicketTutUI.h"

#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/QueueShowManager.h"

REGISTER(BuyTicketTutUI)

namespace {
constexpr const char* explainedFlag = "buy_ticket_tut";
constexpr const char* giftFlag = "old_user_ticket_ads";
constexpr int giftLevel = 6;
constexpr int giftedTickets = 2;

// Sets the flag, and returns whether it was not set before.
bool RaiseTicketFlag(const std::string& flag) {
    std::vector<std::string>& flags = DataController::Data().flags;
    if (Contains(flags, flag)) return false;
    flags.push_back(flag);
    DataController::SaveData(false);
    return true;
}
}

void BuyTicketTutUI::Initialize() {
    if (!DataController::IsLoaded()) return;
    if (!Contains(DataController::Data().flags, explainedFlag)) MessageManager::AddSubscriber(QenMessageType::OnReceiveItem, this);
    // The level is checked first, so a player at level 5 does not use up the flag and can still
    // get the gift later. The flag is saved before the tickets are given.
    if (DataWrapperInfo::Level() >= giftLevel && RaiseTicketFlag(giftFlag))
        Rewards::Give({{{Constants::ID::TICKET_ADS_ID, giftedTickets}}, "old_user"});
}

void BuyTicketTutUI::HandleMessage(const Message& message) {
    if (message.Get<std::string>(0) != Constants::ID::TICKET_ADS_ID) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnReceiveItem, this);
    RaiseTicketFlag(explainedFlag);
    // A player who has received tickets in another way no longer gets the gift.
    RaiseTicketFlag(giftFlag);
    QueueShowManager::Instance()->Show("buy_ticket_tut", [this] { Open(); }, [this] { return !IsActive(); });
}
