// Chooses the offer that is shown after each arrival on the home island: a sale, otherwise the full piggy bank,
// otherwise the growth fund. The NewsQueue decides when to show it.
#pragma once

#include "game/story/NewsQueue.h"

class AutoOpenSale : public Component {
public:
    void OnCreated() override { NewsQueue::onCollectNews->Add(this, &AutoOpenSale::AddNews); }

private:
    void AddNews(std::vector<News>& news);
    static std::optional<News> FirstDue();

    bool hasShownOffer = false;
    DESCRIBE(AutoOpenSale, Component)
};
