#include "game/shell/kit/Badge.h"

REGISTER(Badge)

void Badge::Show(int count) {
    number->SetText(count > 99 ? "99+" : std::to_string(count));
    Object().SetActive(count > 0);
}
