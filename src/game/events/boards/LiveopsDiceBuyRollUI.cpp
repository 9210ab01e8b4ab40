#include "game/events/boards/LiveopsDiceBuyRollUI.h"

#include "game/core/Constants.h"
#include "game/events/boards/DiceBoardUI.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(LiveopsDiceBuyRollUI)

void LiveopsDiceBuyRollUI::Show() {
    const auto& board = LiveopsDiceNoelController::Instance();
    if (!board.IsOpen()) return;
    Open();
    textRollCount->SetText(std::to_string(board.Throws()));
    price->Show(Constants::ID::GEM_ID, LiveopsDiceNoelController::ROLL_PRICE);
}

void LiveopsDiceBuyRollUI::OnClickBuyGem() {
    auto& board = LiveopsDiceNoelController::Instance();
    if (!board.IsOpen()) return OnClickClose();
    if (!board.BuyThrows()) return ShopPanel::Instance()->Show();
    const CountObject throws{LiveopsConstants::DICE_NOEL_ROLL_ID, LiveopsDiceNoelController::ROLL_PER_PURCHASE};
    ItemProp::Spawn({throws}, ItemProp::OnScreen(*propSpawn), true);
    textRollCount->SetText(std::to_string(board.Throws()));
    OnClickClose();
}

void LiveopsDiceBuyRollUI::OnClickHome() {
    OnClickClose();
    if (const auto board = DiceBoardUI::Current()) board->OnClickHome();
}
