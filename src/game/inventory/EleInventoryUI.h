// One item in the inventory, with how many the player owns. Before the player has reached its level, it is grey or hidden.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class EleInventoryUI : public Component, public IMessageHandle {
public:
    void Init(const std::string& itemId);
    const std::string& Id() const { return id; }
    void CheckUnlock();
    void UpdateQuantity();
    void ShowInfo();

    void HandleMessage(const Message&) override { UpdateQuantity(); }
    void OnEnabled() override;

private:
    Handle<Image> icon;
    Handle<Text> text;
    std::string id;
    DESCRIBE(EleInventoryUI, Component, icon, text, ShowInfo)
};
