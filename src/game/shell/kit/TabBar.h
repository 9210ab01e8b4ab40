// Tabs above the pages of a panel. Each child is a tab, in the order of the pages.
#pragma once

#include "runtime/scene/StateMachine.h"

class TabBar : public Component {
public:
    void ShowTab(int index) { pages->ChangeToIndex(index); }

    void OnCreated() override;
    void OnEnabled() override { MarkShown(); }

private:
    void MarkShown();

    Handle<StateMachine> pages;
    DESCRIBE(TabBar, Component, pages, ShowTab)
};
