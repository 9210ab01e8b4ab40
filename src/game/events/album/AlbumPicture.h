// Shows the picture of the current collection, such as "Icons/easter.png". If there is none, the template's picture stays.
#pragma once

#include "runtime/scene/Component.h"

class AlbumPicture : public Component {
public:
    void OnEnabled() override;

private:
    DESCRIBE(AlbumPicture, Component)
};
