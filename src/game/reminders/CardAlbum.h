// The card album, as far as reminders care.
#pragma once

class CardAlbum {
public:
    virtual ~CardAlbum() = default;
    virtual bool HasPagesToFill() const = 0;
};
