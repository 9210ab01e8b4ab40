#include "game/store/PurchaseSheet.h"

#include "game/catalog/offers/Pack.h"
#include "game/shell/kit/RewardRow.h"
#include "runtime/scene/Scene.h"

REGISTER(PurchaseSheet)

void PurchaseSheet::Ask(const Pack& pack, const std::string& price, std::function<void(bool)> then) {
    const auto sheet = Open<PurchaseSheet>("store/PurchaseSheet");
    const std::vector<CountObject> contents = pack.Contents();
    sheet->contents->Show(contents);
    if (contents.empty()) sheet->HideContents();
    sheet->textPrice->SetText(price);
    sheet->onAnswer = std::move(then);
}

void PurchaseSheet::HideContents() {
    constexpr float room = 106;
    contents->Object().Parent()->SetActive(false);
    sheet->SetSize(sheet->Size() - Vector2{0, room});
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
