/*
 * Registers the cells of the board's area as an obstacle for path finding and releases the same
 * cells again; a tap hides the arrows before the bound event runs.
 */
#include "game/quests/decor/NoticeBoard.h"

#include "game/island/IsometricPathFinding.h"
#include "game/objects/Bounce.h"
#include "game/story/ArrowFind.h"

REGISTER(NoticeBoard)

void NoticeBoard::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object()); }
void NoticeBoard::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object()); }

void NoticeBoard::OnClick() {
    ArrowFind::HideAll();
    Bounce(*avatar);
    onClick();
}
