// Tabs above the pages of a panel. Its children are the tabs, in the order of the pages.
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
