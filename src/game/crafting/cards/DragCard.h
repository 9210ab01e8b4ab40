// The card of a recipe or a dish, which can be tapped or dragged. Its template is built on `crafting/Card`, and the
// object is named after the item.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

class DragCard : public Component, public IMessageHandle, public IPointerTarget {
public:
    const std::string& ID() const { return id; }
    virtual void OnClick() { onClick(); }
    virtual void OnDrag() { onDrag(); }
    void SetSelectionActive(bool on) { select->SetActive(on); }
    void Hide();

    void OnPointerClick() override;
    bool TakesDrags() const override { return true; }
    void OnDragBegin() override;
    void OnDrag(Vector2) override {}
    void OnPointerEnter() override;
    void OnPointerExit() override;

    std::function<void()> onClick, onDrag;

protected:
    void Show(std::string itemId);
    void ShowCount(int count);

    Handle<Image> icon;
    Handle<Text> countText;

private:
    std::string id;
    Handle<Text> nameText;
    Handle<SceneObject> select;
    DESCRIBE(DragCard, Component, icon, countText, nameText, select)
};
