// A plate in the dining table's popup: free, or with one dish, which can be taken back. The object is named after the dish, or "Slot".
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
