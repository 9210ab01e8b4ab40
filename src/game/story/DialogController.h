// The islanders talk: a box with up to four portraits, the speaker's name and one line at a time. A tap brings the next
// line. Each dialog plays once per player; the HUD makes room meanwhile, and OnCompleteDialog tells that it is over.
#pragma once

#include "game/catalog/quests/DialogData.h"
#include "game/core/ShowQueue.h"
#include "runtime/animation/Animator.h"
#include "runtime/scene/Singleton.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

struct CharacterInfo {
    std::string name;
    std::vector<Sprite> sprites;  // by emotion: calm, glad, sad, astonished
    FIELDS(CharacterInfo, name, sprites)
};

class DialogController : public Component, public Singleton<DialogController> {
public:
    static constexpr int creationOrder = -5;  // tutorials and helpers speak as soon as they are there
    // How the turn of a quest's dialog is named in the popup queue, before the dialog's id.
    static constexpr std::string_view questCommand = "activate_dialog_q";

    // Waits for its turn, and counts as played from now on. One that is empty, played or not translated completes at once.
    // Should the player leave before its turn, that of a quest is spoken at the next visit; any other may be asked for again.
    void Show(const std::string& dialogId, bool isDialogOfQuest = false) { Queue(dialogId, isDialogOfQuest, &ShowQueue::Show); }
    // Before all that waits already: for who has just been shown.
    void ShowNext(const std::string& dialogId) { Queue(dialogId, false, &ShowQueue::ShowFirst); }
    // Now, without the queue. A refused one completes on the next frame, when the step after this one listens.
    void ShowInTutorial(std::string dialogId);
    void Activate();
    void ShowNextDialog();
    void OnClickSkip() { CompleteDialog(); }
    void CompleteDialog();

    static bool HasDialogTranslation(std::string_view dialogId);
    static bool IsAnybodySpeaking();
    // It waits for its turn, or is being spoken. Not asked for those of quests.
    static bool IsQueued(const std::string& dialogId);
    bool ConditionCompleteQueueShow() const { return !popup->IsActiveSelf(); }
    const std::string& CurrentDialogId() const { return currentDialogId; }  // empty when none is shown
    SceneObject& Popup() const { return *popup; }

    std::function<void()> onComplete;  // once, when the next dialog ends or is refused by Show
    Event<> onShow;                    // a queued dialog has opened
    static inline PerRun<Event<>> onInitialize;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Queue(const std::string& dialogId, bool isDialogOfQuest, decltype(&ShowQueue::Show) atItsPlace);
    void OpenBox();
    void Seat(int characterId);
    void SeatLeadAsPartner();
    void Begin();
    void Emphasise(int characterId, int emotion);
    void ShowPortrait(std::size_t slot, int emotion);
    void Report(const std::string& dialogId);
    void TidyAfterHiddenBox();

    // One entry for each slot.
    std::vector<Handle<Animator>> characterAnimators;
    std::vector<Handle<Image>> imageCharacters;
    std::vector<Handle<Image>> bgNameCharacters;
    std::vector<Handle<Text>> textNameCharacters;

    std::vector<CharacterInfo> characterInfos;  // by CharacterName
    Handle<Text> textDialog;
    Handle<SceneObject> popup;
    Sound nextSentencesSound;
    Handle<Animator> animator;

    std::string currentDialogId;
    std::vector<DialogData> dialogsData;
    std::size_t currentDialogIndex = 0;  // of the next line
    std::vector<int> characters;         // who has which slot
    RoutineHandle pendingHide;
    double nextCheck = 0;
    DESCRIBE(DialogController, Component, characterAnimators, imageCharacters, bgNameCharacters, textNameCharacters, characterInfos,
             textDialog, popup, nextSentencesSound, animator, ShowInTutorial, ShowNextDialog, OnClickSkip)
};
