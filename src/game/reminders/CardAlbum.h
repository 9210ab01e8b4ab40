// Interface to the card album, for the reminders: are there pages that the player can still fill? The album implements it.
#pragma once

class CardAlbum {
public:
    virtual ~CardAlbum() = default;
    virtual bool HasPagesToFill() const = 0;
};
