// The wheel of fortune on the island. A tap opens it, and its bubble shows that today's free spin is available.
#pragma once

#include "game/farm/decorations/Decoration.h"
#include "runtime/scene/SceneEvent.h"

class PirateWheelDecoration : public Decoration {
public:
    // Restores the free spin of the island's wheel, on the first call of a day.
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
