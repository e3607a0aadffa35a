/*
 * Plays the queued challenge changes one after another. Present takes each from the queue, fills
 * in its content, brings out the widget and its frame where needed, and runs Celebrate for a goal
 * in state CompleteNow. Celebrate pauses the slot machine, pays the reward, leads through the sea
 * popups if the type is Sea, closes the frame and finally sets the state to CompleteEnd. Once the
 * queue is empty the widget leaves, unless some type is in state Enable.
 */
namespace Keltro.Game;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.Effect;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;
using State = Keltro.User.MyChallenge.State;

partial class GameChallenge
{
    const int RewardPieces = 20;
    const int SeaStepUnlock = 10;
    const int SeaStepUnlocked = 20;

    /// <summary>Seconds that the frame takes to open or close.</summary>
    public float expandDelay = 0.5f;

    /// <summary>Seconds in which a reached goal is celebrated.</summary>
    public float completeDelay = 3;
    public float hideDelay = 1;
    [Plays("On", "Off")] public Animator rootAnimator;
    [Plays("Open", "Close")] public Animator frameAnimator;
    [Plays("Open", "Levelup")] public Animator contentAnimator;
    [Plays("Levelup", "Close")] public Animator characterAnimator;

    /// <summary>Where the reward flies from.</summary>
    public RectTransform boosterEffectContainer;
    public List<ChallengeContent> challengeContents = [];

    /// <summary>
    /// Changed in Expand together with the animation. Present and OnClickHandler go by it, so
    /// triggering the frame's animator elsewhere would make them disagree with what is seen.
    /// </summary>
    bool isExtand;

    public void Expand(bool open)
    {
        isExtand = open;
        frameAnimator.SetTrigger(open ? "Open" : "Close");
        if (open)
            contentAnimator.SetTrigger("Open");
    }

    IEnumerator Present()
    {
        // Changes that are queued during the waits below are taken by this same loop, so no second
        // routine is needed for them.
        while (queue.TryDequeue(out (ChallengeType challenge, State state) next))
        {
            // These two states have nothing to present, and must not bring out a hidden widget.
            if (next.state is State.Completed or State.Disable)
                continue;
            // Before anything opens, or it would open with what was told last.
            ShowContent(next.challenge);
            if (!root.ActiveInHierarchy)
            {
                root.SetActive(true);
                rootAnimator.SetTrigger("On");
            }
            if (!isExtand)
            {
                Expand(true);
                yield return Wait.Seconds(expandDelay);
            }
            if (next.state == State.CompleteNow)
                yield return Celebrate(next.challenge);
        }
        // One type in state Enable is enough to keep the widget on screen, with its frame left as
        // it is.
        if (Array.Exists(challengeTypes, type => challenge!.GetState(type) == State.Enable))
            yield break;
        // A widget that never came out skips the closing animation and its wait.
        if (root.ActiveSelf)
        {
            rootAnimator.SetTrigger("Off");
            yield return Wait.Seconds(hideDelay);
        }
        root.SetActive(false);
    }

    void ShowContent(ChallengeType type)
    {
        foreach (ChallengeContent content in challengeContents)
        {
            bool isShown = content.challenge == type;
            // Only the content that shows gets its level. A type without an entry in the list
            // hides the parts of all entries.
            if (isShown)
                content.lockText.Content = content.unlockText.Content = challenge!.GetLevel(type).ToString(CultureInfo.InvariantCulture);
            foreach (SceneObject part in content.contents)
                part.SetActive(isShown);
        }
    }

    /// <summary>The machine rests meanwhile.</summary>
    IEnumerator Celebrate(ChallengeType type)
    {
        contentAnimator.SetTrigger("Levelup");
        characterAnimator.SetTrigger("Levelup");
        // There may be no machine; the celebration then runs without a pause.
        SlotMachine? machine = SceneObject.FindFirst<SlotMachine>();
        machine?.Pause();
        yield return Wait.Seconds(completeDelay);

        yield return Reward(type);
        if (type == ChallengeType.Sea)
            yield return UnlockSeaComplete(machine);

        characterAnimator.SetTrigger("Close");
        Expand(false);
        yield return Wait.Seconds(expandDelay);
        // Looked at again through OrNull, since the waits and popups above leave time for the
        // machine to go.
        machine.OrNull()?.Resume();
        // The list comes before the event, so that a handler asking IsChallengeComplete already
        // gets the new answer.
        UpdateCompletedList();
        OnChallengeComplete?.Invoke(type);
        // OnChallengeChange ignores CompleteEnd, so this last step doesn't queue another
        // presentation.
        challenge!.SetState(type, State.CompleteEnd);
    }

    IEnumerator Reward(ChallengeType type)
    {
        long reward = challenge!.RewardCoin;
        // Below 1 there is neither a popup nor a flight of coins.
        if (reward < 1)
            yield break;
        yield return Popups.GameChallengeComplete(type).Async().WaitForClose();
        CollectRewardCoin(reward);
    }

    void CollectRewardCoin(long reward)
    {
        Vector3 start = boosterEffectContainer.Position;
        // The whole reward is added once, when the first piece arrives, and not in shares: 500
        // coins in 20 pieces still make a single addition of 500.
        EffectSystem.Instance.Coin(
            RewardPieces, new Vector2(start.X, start.Y), topUI.GetCoinIconPosition(), topUI.GetCoinIcon(),
            onFirstArrived: () => MyInfo.Coin += reward, onArrived: topUI.CoinIconAnimation);
    }

    /// <summary>The new sea may take the player away; the slot remembers how it was being played.</summary>
    static IEnumerator UnlockSeaComplete(SlotMachine? machine)
    {
        // Stored before the popups open, while the machine can still be asked for its bet and
        // spins. With no bar, or with auto spin off, the count is stored as 0.
        if (MyInfo.Tutorial.backToSlotAfterSwimmerTuto && machine.Exists())
        {
            BottomUI? bar = machine.MachineUI.OrNull();
            MyInfo.SlotGame.SetSlotPlayInfo(machine.GetID() ?? "", machine.Info.CurrentTotalBet, bar is { IsAutoSpin: true } ? bar.AutoSpinCount : 0);
        }
        KeltroGameLog.Quenlo.TutorialSeaStep(SeaStepUnlock);
        bool goesBack = false;
        yield return Popups.UnlockSea(result => goesBack = result).Async().WaitForClose();
        KeltroGameLog.Quenlo.TutorialSeaStep(SeaStepUnlocked);
        // goesBack starts as false, so what was stored above is kept only if the popup answers
        // true; otherwise it is cleared.
        if (goesBack)
            yield return Popups.BackToLobby().Async().WaitForClose();
        else
            MyInfo.SlotGame.ClearSlotPlayInfo();
    }

    /// <summary>What belongs to one kind of goal.</summary>
    [AuthoredRecord]
    public class ChallengeContent
    {
        public ChallengeType challenge;

        /// <summary>Both tell the goal's level.</summary>
        public Text lockText;
        public Text unlockText;
        public List<SceneObject> contents = [];
    }
}
