// The wheel of fortune as it stands on the island. A tap opens it, and its bubble tells that today's free spin waits.
#pragma once

#include "game/farm/decorations/Decoration.h"
#include "runtime/scene/SceneEvent.h"

class PirateWheelDecoration : public Decoration {
public:
    // The first call on a new date gives the island's wheel its free spin back.
    static void ResetNewDay();

    void Init(Vector2Int cell) override;
    void OnClick() override;
    void HandleMessage(const Message& message) override;

private:
    void ResetOnNewDay();
    void ShowFreeSpin();

    SceneEvent onOpenWheel;
    DESCRIBE(PirateWheelDecoration, Decoration, onOpenWheel)
};
