#include "game/shell/kit/TabBar.h"

#include "runtime/ui/Button.h"

REGISTER(TabBar)

void TabBar::OnCreated() {
    for (SceneObject* tab : Object().Children())
        tab->Get<Button>()->onClick.Bind(this, "ShowTab", std::to_string(tab->ChildIndex()));
}

void TabBar::ShowTab(int index) {
    pages->ChangeToIndex(index);
    Mark(index);
    onTabShown(index);
}

// The tab in front has its part "Chosen" shown.
void TabBar::Mark(int index) const {
    for (SceneObject* tab : Object().Children()) tab->Find("Chosen")->SetActive(tab->ChildIndex() == index);
}
