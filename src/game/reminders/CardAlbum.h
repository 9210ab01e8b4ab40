// The card album, as far as reminders care.
#pragma once

class CardAlbum {
public:
    virtual ~CardAlbum() = default;
    virtual bool IsAlbumEventActive() const = 0;
};
