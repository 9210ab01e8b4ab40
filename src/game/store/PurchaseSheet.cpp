#include "game/store/PurchaseSheet.h"

#include "game/catalog/offers/Pack.h"
#include "game/shell/kit/RewardRow.h"
#include "runtime/scene/Scene.h"

REGISTER(PurchaseSheet)

void PurchaseSheet::Ask(const Pack& pack, const std::string& price, std::function<void(bool)> then) {
    const auto sheet = Open<PurchaseSheet>("store/PurchaseSheet");
    sheet->contents->Show(pack.Contents());
    sheet->textPrice->SetText(price);
    sheet->onAnswer = std::move(then);
}

void PurchaseSheet::Dismiss() {
    for (const auto& sheet : Scenes::FindAll<PurchaseSheet>()) sheet->Close();
}

void PurchaseSheet::Answer(bool buys) {
    if (!onAnswer) return;
    choice->SetActive(!buys);
    waiting->SetActive(buys);
    std::exchange(onAnswer, nullptr)(buys);
}
