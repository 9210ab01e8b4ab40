#include "game/shell/kit/TabBar.h"

#include "runtime/ui/Button.h"

REGISTER(TabBar)

void TabBar::OnCreated() {
    for (SceneObject* tab : Object().Children()) tab->Get<Button>()->onClick.Bind(this, "ShowTab", std::to_string(tab->ChildIndex()));
    pages->onChanged.Add(this, &TabBar::MarkShown);
}

// The tab in front has its part "Chosen" shown.
void TabBar::MarkShown() {
    for (SceneObject* tab : Object().Children()) tab->Find("Chosen")->SetActive(tab->ChildIndex() == pages->CurrentIndex());
}
