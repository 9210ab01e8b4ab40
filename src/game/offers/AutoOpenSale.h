// On each arrival on the home island one offer that is due may greet the player: a sale, else the full piggy bank, else the
// growth fund. The herald finds the moment.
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
