#include "game/shell/kit/TabBar.h"

#include "runtime/ui/Button.h"

REGISTER(TabBar)

void TabBar::OnCreated() {
    for (SceneObject* tab : Object().Children()) tab->Get<Button>()->onClick.Bind(this, "ShowTab", std::to_string(tab->ChildIndex()));
    pages->onChanged.Add(this, &TabBar::MarkShown);
}

// Each tab has a child "Chosen", which is shown for the current page only.
void TabBar::MarkShown() {
    for (SceneObject* tab : Object().Children()) tab->Find("Chosen")->SetActive(tab->ChildIndex() == pages->CurrentIndex());
}
