// A plate on the table: free, or with one dish that can be taken back. It is named after the dish, and "Slot" while it is free.
#pragma once

#include "runtime/ui/Image.h"

class SlotEating : public Component {
public:
    void Init(std::string foodId);
    const std::string& Id() const { return id; }
    bool HasFood() const { return !id.empty(); }
    void OnEating() { Init(""); }
    void OnClickCancel();
    void SetHighlightActive(bool on) { highlight->SetActive(on); }

    std::function<void()> onClickCancel;

private:
    std::string id;
    Handle<Image> icon;
    Handle<SceneObject> free, btnCancel, highlight;
    DESCRIBE(SlotEating, Component, icon, free, btnCancel, highlight, OnClickCancel)
};
