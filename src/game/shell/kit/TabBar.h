// Tabs above the pages of a panel. Its children are the tabs, in the order of the pages.
#pragma once

#include "runtime/scene/StateMachine.h"

class TabBar : public Component {
public:
    void ShowTab(int index);
    int ShownTab() const { return pages->CurrentIndex(); }
    Event<int> onTabShown;

    void OnCreated() override;
    void OnEnabled() override { Mark(ShownTab()); }

private:
    void Mark(int index) const;

    Handle<StateMachine> pages;
    DESCRIBE(TabBar, Component, pages, ShowTab)
};
