/*
 * Shows the clam's progress, keeps it locked below a certain level, and lets the player empty it
 * by a click. Start and LevelUP settle the lock; after that the end of each spin's result moves
 * the gauge through UpdateCurrentProgress of the base class. A click on a full clam runs
 * CollectRoutine, which pauses the machine while the popup is open and then shows the next quest
 * or takes the banner away.
 */
namespace Keltro.Game;

using System.Collections;
using System.Globalization;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The quest clam beside the machine, which opens when its goal is met.</summary>
public class QuestClamBanner : QuestBanner
{
    const string LockFlag = "Lock";
    const string UnlockTrigger = "Unlock";
    const string OnTrigger = "On";
    const int ButtonCollect = 10;

    /// <summary>Seconds in which the clam opens.</summary>
    const float PopupDelay = 0.4f;

    public SlantedText unlockLevelText;

    /// <summary>Draws attention to a goal that was met before the player came.</summary>
    [Plays(OnTrigger)] public Animator completeAlarm;

    long unlockLevel;
    bool isLocked;
    bool completeAlarmTriggered;

    /// <summary>The machine rests until the clam has been emptied.</summary>
    bool holdsMachine;

    protected override QuestProgress Quest
    {
        get
        {
            MyQuestClam clam = MyInfo.QuestClam;
            return new QuestProgress(
                clam.Current, clam.Max, clam.IsCompelte, MyQuestClam.GetMissionName(clam.CurrentMission),
                MyQuestClam.GetToolTipText(clam.CurrentMission), Shorten(clam.Max));
        }
    }

    public override void BannerStarted()
    {
        if (fullStatus.ActiveSelf && !completeAlarmTriggered)
            completeAlarm.SetTrigger(OnTrigger);
        // Set even when the goal isn't met yet, so a goal met later in play raises no alarm.
        completeAlarmTriggered = true;
    }

    public override void OnClickHandler()
    {
        // A locked clam only shakes: it neither collects nor explains the quest.
        PlaySound(isLocked);
        if (isLocked)
            Shake();
        else
            base.OnClickHandler();
    }

    /// <summary>Whether a new level has just opened the clam.</summary>
    public bool LevelUP()
    {
        // CheckUnlock overwrites the lock, and only the step from locked to open counts as news.
        bool wasLocked = isLocked;
        CheckUnlock();
        if (!wasLocked || isLocked)
            return false;
        // Must come before the progress update, which may set the trigger for a full clam that has
        // to survive.
        animator.ResetAllTriggers();
        UpdateCurrentProgress(0, false);
        tooltipAnimator.SetTrigger(UnlockTrigger);
        revealSound.Play();
        return true;
    }

    /// <summary>For events of animations.</summary>
    public void PauseSlotMachine() => HoldMachine(true);

    /// <inheritdoc cref="PauseSlotMachine"/>
    public void ResumeSlotMachine() => HoldMachine(false);

    protected override void Start()
    {
        // A clam that is still locked stays even without a quest, to show the level that opens it.
        if (IsPlaySlotDone && MyInfo.Level >= MyInfo.QuestClam.UnlockLevel && !MyInfo.QuestClam.HasQuest)
        {
            Deactivate(false);
            return;
        }
        CheckUnlock();
        UpdateCurrentProgress(0, false);
        slot.OrNull()?.OnStateChange.Add(OnStateChangeHandler);
    }

    protected virtual void OnStateChangeHandler(string state)
    {
        if (state == SlotMachineState.RESULT_END && SceneObject.ActiveInHierarchy && IsPlaySlotDone && !isLocked)
            UpdateCurrentProgress(gaugeDuration, true);
    }

    protected override IEnumerator CollectRoutine()
    {
        KeltroGameLog.Quenlo.ButtonSlot(ButtonCollect);
        animator.SetTrigger(OpenTrigger);
        PauseSlotMachine();
        MyQuestClam clam = MyInfo.QuestClam;
        yield return Popups.QuestClam(clam.CurrentMission, clam.Max).SetDelay(PopupDelay).Async().WaitForClose();
        animator.SetTrigger(CloseTrigger);
        ResumeSlotMachine();
        // Asked only after the popup has closed, since this decides between the next quest and
        // leaving.
        if (clam.HasQuest)
            UpdateCurrentProgress(0, false);
        else
            Deactivate(true);
    }

    /// <summary>What the banner does ends with it, and nobody else would let the machine go.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        ResumeSlotMachine();
    }

    void HoldMachine(bool value)
    {
        // The collecting routine, animation events and OnDisable may all call this. Only a real
        // change reaches the machine, so OnDisable doesn't end a pause that this banner didn't
        // begin.
        if (holdsMachine == value)
            return;
        holdsMachine = value;
        slot.OrNull()?.SetPause(value);
    }

    void CheckUnlock()
    {
        unlockLevel = MyInfo.QuestClam.UnlockLevel;
        // The level itself is enough: with an unlock level of 10, level 9 is locked and reads
        // "LV.10", and level 10 is open.
        isLocked = MyInfo.Level < unlockLevel;
        animator.SetBool(LockFlag, isLocked);
        if (isLocked)
            unlockLevelText.text = string.Create(CultureInfo.InvariantCulture, $"LV.{unlockLevel}");
    }
}
