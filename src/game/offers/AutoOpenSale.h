// Chooses the offer that is shown after each arrival on the home island: a sale, otherwise the full piggy bank,
// otherwise the growth fund. The Herald decides when to show it.
#pragma once

#include "game/story/Herald.h"

class AutoOpenSale : public Component {
public:
    void OnCreated() override { Herald::onAsk->Add(this, &AutoOpenSale::TellNews); }

private:
    void TellNews(std::vector<News>& news);
    static std::optional<News> FirstDue();

    bool hasGreeted = false;
    DESCRIBE(AutoOpenSale, Component)
};
