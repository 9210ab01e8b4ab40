// Interface through which the reminders ask the card album.
#pragma once

class CardAlbum {
public:
    virtual ~CardAlbum() = default;
    virtual bool HasPagesToFill() const = 0;
};
