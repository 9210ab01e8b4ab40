#include "game/story/DialogController.h"

#include "game/catalog/quests/ConfigWrapperDialog.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Strings.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Button.h"

REGISTER(DialogController)

namespace {
constexpr int leadCharacter = int(CharacterName::Peter);
constexpr double secondsToDisappear = 0.5;
constexpr float listenerScale = 0.85f;
constexpr Color speakerTint{1, 1, 1, 1}, listenerTint{0.6f, 0.6f, 0.6f, 1};

// Flags in the save for dialogs that wait in the queue. A quest dialog's flag also contains the island where the quest was completed.
constexpr std::string_view dialogCommand = "activate_dialog_";
constexpr std::string_view unheard = "unheard_dialog_", unheardOfQuest = "unheard_quest_dialog_";

std::string UnheardHere() { return std::string(unheardOfQuest) + std::to_string(DataWrapperInfo::CurrentMap().id) + "_"; }

std::vector<std::string> TakeFlags(std::string_view thatBeginWith) {
    const auto isMeant = [thatBeginWith](const std::string& flag) { return flag.starts_with(thatBeginWith); };
    std::vector<std::string>& flags = DataController::Data().flags;
    std::vector<std::string> taken;
    std::ranges::copy_if(flags, std::back_inserter(taken), isMeant);
    std::erase_if(flags, isMeant);
    return taken;
}

// Characters on the right look to the left.
Vector2 OrientationOf(std::size_t slot) { return {slot == 1 || slot == 2 ? -1.0f : 1.0f, 1}; }
}

void DialogController::OnCreated() {
    Register(this);
    popup->SetActive(false);
    for (const std::string& flag : TakeFlags(unheard)) DataWrapperTutorialDialog::ForgetDialog(flag.substr(unheard.size()));
    onInitialize->Invoke();
}

void DialogController::OnFirstFrame() {
    const std::string here = UnheardHere();
    for (const std::string& flag : TakeFlags(here)) {
        const std::string dialogId = flag.substr(here.size());
        DataWrapperTutorialDialog::ForgetDialog(dialogId);
        Show(dialogId, true);
    }
}

bool DialogController::HasDialogTranslation(std::string_view dialogId) {
    const std::vector<DialogData>& lines = ConfigWrapperDialog::GetDialogById(dialogId);
    return !lines.empty() && GameUtils::ContainTranslateText(lines.front().dialogTranslationKey);
}

bool DialogController::IsAnybodySpeaking() {
    return HasInstance() && !Instance()->currentDialogId.empty() && Instance()->popup->IsActiveSelf();
}

bool DialogController::IsQueued(const std::string& dialogId) {
    return QueueShowManager::Instance()->Exists(
        [&](const QueueCommand& turn) { return turn.name == std::string(dialogCommand) + dialogId; });
}

void DialogController::Queue(const std::string& dialogId, bool isDialogOfQuest, decltype(&QueueShowManager::Show) atItsPlace) {
    if (DataWrapperTutorialDialog::HasDialogPlayed(dialogId) || !HasDialogTranslation(dialogId)) return Report(dialogId);
    DataWrapperTutorialDialog::CompleteDialog(dialogId);
    const std::string flag = (isDialogOfQuest ? UnheardHere() : std::string(unheard)) + dialogId;
    DataController::Data().flags.push_back(flag);
    const Handle<DialogController> self = this;
    ((*QueueShowManager::Instance()).*atItsPlace)(
        std::string(isDialogOfQuest ? questCommand : dialogCommand) + dialogId,
        [self, dialogId, flag] {
            std::erase(DataController::Data().flags, flag);
            DataController::SaveData(false);
            self->currentDialogId = dialogId;
            self->Activate();
        },
        [self] { return !self || self->ConditionCompleteQueueShow(); });
}

void DialogController::Activate() {
    VyrController::Instance()->LogFunnelFTUE(currentDialogId + "_start");
    OpenBox();
    Begin();
    onShow();
}

void DialogController::ShowInTutorial(std::string dialogId) {
    const bool isPlayed = DataWrapperTutorialDialog::HasDialogPlayed(dialogId), isUntranslated = !HasDialogTranslation(dialogId);
    if (isPlayed || isUntranslated) {
        const auto word = [](bool flag) { return flag ? "true" : "false"; };
        LogError("No dialog " + dialogId + " or has been shown or no translation : " +
                 Format("{0} {1} {2}", {word(dialogId.empty()), word(isPlayed), word(isUntranslated)}));
        DelayInvoke([dialogId] { MessageManager::SendMessage({QenMessageType::OnCompleteDialog, dialogId}); });
        return;
    }
    currentDialogId = std::move(dialogId);
    DataWrapperTutorialDialog::CompleteDialog(currentDialogId);
    OpenBox();
    AddLeadAsPartner();
    Begin();
}

void DialogController::OpenBox() {
    StopRoutine(pendingHide);
    dialogsData = ConfigWrapperDialog::GetDialogById(currentDialogId);
    popup->SetActive(true);
    UIHolder::Instance()->SubscribeUIInactiveFactor(Object());
    characters.clear();
    for (const auto& portrait : imageCharacters) portrait->Object().SetActive(false);
    for (const auto& plate : bgNameCharacters) plate->Object().SetActive(false);
    for (const DialogData& line : dialogsData)
        if (DataWrapperCharacter::IsCharacterUnlocked(CharacterName(line.characterId))) AddPortrait(line.characterId);
    if (characters.empty()) AddPortrait(leadCharacter);
}

void DialogController::AddPortrait(int characterId) {
    const std::size_t slot = characters.size();
    if (Contains(characters, characterId) || slot == imageCharacters.size()) return;
    characters.push_back(characterId);
    imageCharacters[slot]->Object().SetActive(true);
    textNameCharacters[slot]->SetText(characterInfos.at(std::size_t(characterId)).name);
    characterAnimators[slot]->Object().SetLocalScale(OrientationOf(slot));
    ShowPortrait(slot, 0);
}

// If the other speaker has not joined yet, the lead character takes their place, so that nobody talks to themselves.
void DialogController::AddLeadAsPartner() {
    const auto isAnother = [this](const DialogData& line) { return line.characterId != dialogsData.front().characterId; };
    if (characters.size() == 1 && std::ranges::any_of(dialogsData, isAnother)) AddPortrait(leadCharacter);
}

void DialogController::Begin() {
    currentDialogIndex = 0;
    ShowNextDialog();
    animator->Restart("Appear");
}

void DialogController::ShowNextDialog() {
    if (currentDialogId.empty()) return;
    if (currentDialogIndex >= dialogsData.size()) return CompleteDialog();
    const DialogData& line = dialogsData[currentDialogIndex++];
    Emphasise(line.characterId, line.emotion);
    textDialog->SetText(GameUtils::GetTranslateText(line.dialogTranslationKey));
    AudioManager::PlaySfx(nextSentencesSound);
}

void DialogController::Emphasise(int characterId, int emotion) {
    if (!Contains(characters, characterId)) characterId = Contains(characters, leadCharacter) ? leadCharacter : characters.front();
    for (std::size_t slot = 0; slot < characters.size(); ++slot) {
        const Handle<Animator> talking = characterAnimators[slot];
        SceneObject& figure = talking->Object();
        const bool speaks = characters[slot] == characterId, isAlone = characters.size() == 1;
        Tween::StopAll(&figure);
        Tween::StopAll(imageCharacters[slot].Peek());
        ColorTo(*imageCharacters[slot], speaks ? speakerTint : listenerTint, 0.3f);
        bgNameCharacters[slot]->Object().SetActive(speaks);
        talking->SetEnabled(isAlone);
        if (speaks) ShowPortrait(slot, emotion);
        if (isAlone) talking->Restart("Talk");
        else if (speaks) {
            figure.MoveToLast();
            ScaleTo(figure, OrientationOf(slot), 0.5f).Ease(EaseKind::OutBack).OnEnd([talking] { talking->SetEnabled(true); });
        } else ScaleTo(figure, OrientationOf(slot) * listenerScale, 0.5f);
    }
}

void DialogController::ShowPortrait(std::size_t slot, int emotion) {
    const std::vector<Sprite>& sprites = characterInfos.at(std::size_t(characters[slot])).sprites;
    if (sprites.empty()) return;
    imageCharacters[slot]->SetSprite(sprites[std::size_t(std::clamp(emotion, 0, int(sprites.size()) - 1))]);
    imageCharacters[slot]->SetNativeSize();
}

void DialogController::CompleteDialog() {
    if (currentDialogId.empty()) return;
    const std::string dialogId = std::exchange(currentDialogId, {});
    VyrController::Instance()->LogFunnelFTUE(dialogId + "_complete");
    UIHolder::Instance()->UnsubscribeUIInactiveFactor(Object());
    animator->Play("Disappear");
    pendingHide = DelayInvoke(
        [this, lastTap = Pointer::PressPosition()] {
            popup->SetActive(false);
            Button::NoteClick(Object().name, lastTap);  // one tap too many must not press the HUD button behind the box
        },
        secondsToDisappear);
    Report(dialogId);
}

void DialogController::Report(const std::string& dialogId) {
    if (const auto action = std::exchange(onComplete, {})) action();
    MessageManager::SendMessage({QenMessageType::OnCompleteDialog, dialogId});
}

void DialogController::OnFrame() {
    if (Clock::RealSeconds() < nextCheck) return;
    nextCheck = Clock::RealSeconds() + 1;
    if (!popup->IsActiveSelf()) RecoverHiddenDialog();
}

// Restores the UI if a tutorial has hidden the box in the middle of a dialog.
void DialogController::RecoverHiddenDialog() {
    const auto holder = UIHolder::Instance();
    if (!holder->IsUIActive()) holder->UnsubscribeUIInactiveFactor(Object());
    else if (!currentDialogId.empty() || animator->CurrentState() == "Appear") animator->Play("Disappear");
}
