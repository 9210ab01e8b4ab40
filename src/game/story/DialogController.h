// Shows dialogs: a box with up to four portraits, the speaker's name and one line at a time. A tap shows the next
// line. Every dialog is played once per player. The HUD is hidden meanwhile, and OnCompleteDialog is sent at the end.
#pragma once

#include "game/catalog/quests/DialogData.h"
#include "game/shell/popups/QueueShowManager.h"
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
    static constexpr int creationOrder = -5;  // before tutorials and helpers, which can start dialogs at once
    // Prefix of a quest's dialog in the popup queue. The dialog's id follows.
    static constexpr std::string_view questCommand = "activate_dialog_q";

    // Queues a dialog and marks it as played. Completes at once if the dialog is empty, played or not translated. If the
    // player leaves before it is shown, a quest's dialog is shown at the next visit; any other can be requested again.
    void Show(const std::string& dialogId, bool isDialogOfQuest = false) { Queue(dialogId, isDialogOfQuest, &QueueShowManager::Show); }
    // Puts the dialog at the front of the queue, for a character who has just appeared.
    void ShowNext(const std::string& dialogId) { Queue(dialogId, false, &QueueShowManager::ShowFirst); }
    // Shows the dialog now, without the queue. If it is refused, it completes on the next frame, when the next tutorial step is listening.
    void ShowInTutorial(std::string dialogId);
    void Activate();
    void ShowNextDialog();
    void OnClickSkip() { CompleteDialog(); }
    void CompleteDialog();

    static bool HasDialogTranslation(std::string_view dialogId);
    static bool IsAnybodySpeaking();
    // Returns whether the dialog is waiting or being shown. Does not find the dialogs of quests.
    static bool IsQueued(const std::string& dialogId);
    bool ConditionCompleteQueueShow() const { return !popup->IsActiveSelf(); }
    const std::string& CurrentDialogId() const { return currentDialogId; }  // empty when none is shown
    SceneObject& Popup() const { return *popup; }

    std::function<void()> onComplete;  // called once, when the next dialog ends or is refused by Show
    Event<> onShow;                    // a queued dialog has opened
    static inline PerRun<Event<>> onInitialize;

    void OnCreated() override;
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void Queue(const std::string& dialogId, bool isDialogOfQuest, decltype(&QueueShowManager::Show) atItsPlace);
    void OpenBox();
    void AddPortrait(int characterId);
    void AddLeadAsPartner();
    void Begin();
    void Emphasise(int characterId, int emotion);
    void ShowPortrait(std::size_t slot, int emotion);
    void Report(const std::string& dialogId);
    void RecoverHiddenDialog();

    // One entry per slot.
    std::vector<Handle<Animator>> characterAnimators;
    std::vector<Handle<Image>> imageCharacters;
    std::vector<Handle<Image>> bgNameCharacters;
    std::vector<Handle<Text>> textNameCharacters;

    std::vector<CharacterInfo> characterInfos;  // indexed by CharacterName
    Handle<Text> textDialog;
    Handle<SceneObject> popup;
    Sound nextSentencesSound;
    Handle<Animator> animator;

    std::string currentDialogId;
    std::vector<DialogData> dialogsData;
    std::size_t currentDialogIndex = 0;  // index of the next line
    std::vector<int> characters;         // the character in each slot
    RoutineHandle pendingHide;
    double nextCheck = 0;
    DESCRIBE(DialogController, Component, characterAnimators, imageCharacters, bgNameCharacters, textNameCharacters, characterInfos,
             textDialog, popup, nextSentencesSound, animator, ShowInTutorial, ShowNextDialog, OnClickSkip)
};
