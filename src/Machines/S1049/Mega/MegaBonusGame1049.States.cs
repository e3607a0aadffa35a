/*
 * Runs the bonus as a small state machine: Play stores the floors and starts RunStates, which runs
 * the routine named by currentState until IsPlaying goes false. NextState moves up a floor,
 * IdleState waits for a pick, SelectState reveals the items and adds up what they pay, and then
 * comes the next floor or EndState. The floor data already fixes what is found; the pick only
 * decides at which place it appears. Coins and multiples are summed apart and multiplied at the
 * end.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>Floor by floor: the pick, what it finds, and the sum.</summary>
partial class MegaBonusGame1049
{
    /// <summary>
    /// These strings start the routines by name, so each must match its method's name exactly;
    /// rename both together.
    /// </summary>
    public const string STATE_IDLE = "IdleState", STATE_NEXT = "NextState", STATE_SELECT = "SelectState", STATE_END = "EndState";

    public float multipleIncreaseDuration = 0.5f;
    public float coinIncreaseDuration = 1.5f;
    public float totalCoinIncreaseDuration = 4;
    public Vector3 multipleTrailOffset;
    public Vector3 coinTrailOffset;
    public float indicatorMoveDuration = 0.3f;
    public float autoPlayWaitingTime = 10;
    public float autoPlaySelectDelay = 1;
    public float itemOpenDuration = 0.3f;
    public float floorResultDelay = 0.5f;
    public float endDelay = 2;
    public SoundPlayer pickOneSFX;
    public SoundPlayer pickRandomSFX1;
    public SoundPlayer pickRandomSFX2;
    public SoundPlayer pickEndSFX;
    public SoundPlayer trailStartSFX;
    public SoundPlayer trailEndSFX;
    public SoundPlayer trailEndCoinSFX;
    public SoundPlayer trailEndMultipleSFX;
    public SoundPlayer resultMultipleStartSFX;
    public SoundPlayer resultCoinSFX;

    List<MegaBonusFloorInfo1049> megaBonusFloorList = [];
    string currentState = STATE_NEXT;
    int currentFloorIndex;
    int currentSelectIndex;
    long currentCoin;
    long currentMultiple;
    bool requestAutoPlay;
    bool enableAutoPlay;

    /// <summary>
    /// The scene may hold more items than the floor's data, and only the first ones are used. The
    /// slice is a new array of the same items, and a floor with fewer items than its data throws.
    /// </summary>
    MegaBonusGameItem1049[] CurrentItems => floorInfoList[currentFloorIndex].itemList[..megaBonusFloorList[currentFloorIndex].itemList.Count];

    /// <param name="requestAutoPlay">A player who leaves the first floor alone has all picks made for them.</param>
    public void Play(bool requestAutoPlay, List<MegaBonusFloorInfo1049> megaBonusFloorList)
    {
        // Ignored while hidden or already running, so a second call can't disturb a game in
        // progress.
        if (!SceneObject.ActiveInHierarchy || IsPlaying)
            return;
        IsPlaying = true;
        this.megaBonusFloorList = megaBonusFloorList;
        this.requestAutoPlay = requestAutoPlay;
        // NextState counts up before it reads, so -1 leads to floor 0.
        currentFloorIndex = currentSelectIndex = -1;
        enableAutoPlay = false;
        Transition(STATE_NEXT);
        StartRoutine(RunStates());
    }

    void Transition(string nextState) => currentState = nextState;

    IEnumerator RunStates()
    {
        yield return null;
        // Every state but EndState must call Transition before it ends, or the same one runs
        // again. EndState stops the loop by clearing IsPlaying.
        while (IsPlaying)
            yield return StartRoutine(currentState);
    }

    IEnumerator NextState()
    {
        if (++currentFloorIndex >= megaBonusFloorList.Count)
        {
            Transition(STATE_END);
            yield break;
        }
        float duration = currentFloorIndex == 0 ? 0 : indicatorMoveDuration;
        ClearStageAll();
        MoveIndicator(currentFloorIndex, duration);
        SelectStage(currentFloorIndex);
        yield return Wait.Seconds(duration);
        // The last floor gets no pick prompt. SelectState closes the prompt under the same
        // condition, so the two must stay in step.
        if (currentFloorIndex < megaBonusFloorList.Count - 1)
        {
            pickOneSFX.Play();
            pickOne.SceneObject.SetActive(true);
            pickOne.SetTrigger(PICK_ANIM_OPEN);
        }
        Transition(STATE_IDLE);
    }

    IEnumerator IdleState()
    {
        MegaBonusGameItem1049[] items = CurrentItems;
        int pick = -1;
        if (enableAutoPlay)
        {
            yield return Wait.Seconds(autoPlaySelectDelay);
        }
        else
        {
            foreach ((int place, MegaBonusGameItem1049 item) in items.Index())
            {
                item.SetInteractable(true);
                // Each pass of the loop has its own place, so every handler reports the item it
                // belongs to.
                item.onClick += () => pick = place;
            }
        }
        // Ends on a click or when auto play sets in, and is skipped when auto play was on already.
        for (float waited = 0; pick < 0 && !enableAutoPlay; waited += Clock.Delta)
        {
            yield return null;
            // Auto play can only start on the first floor, after the full waiting time, and a
            // click seen in the same frame wins over it. Once on, it stays on for the floors that
            // follow.
            enableAutoPlay = pick < 0 && requestAutoPlay && currentFloorIndex == 0 && waited >= autoPlayWaitingTime;
        }
        foreach (MegaBonusGameItem1049 item in items)
        {
            // The handlers write to this run's pick, so they are taken off before the items are
            // used again.
            item.RemoveListeners();
            item.SetInteractable(false);
        }
        currentSelectIndex = pick >= 0 ? pick : Chance.Range(0, items.Length);
        Transition(STATE_SELECT);
    }

    IEnumerator SelectState()
    {
        if (currentFloorIndex < megaBonusFloorList.Count - 1)
            pickOne.SetTrigger(PICK_ANIM_CLOSE);
        MegaBonusFloorInfo1049 floor = megaBonusFloorList[currentFloorIndex];
        MegaBonusGameItem1049[] items = CurrentItems;
        MegaBonusItemInfo1049 found = floor.itemList[floor.selectIndex];
        // Works on a copy, so the floor's own list stays as it was. The found item moves to the
        // picked place and the others keep their order: from A, B, C, D with selectIndex 2 and
        // pick 0 comes C, A, B, D.
        List<MegaBonusItemInfo1049> revealed = [.. floor.itemList];
        revealed.RemoveAt(floor.selectIndex);
        revealed.Insert(currentSelectIndex, found);
        bool isWinAll = found.bonusType == MegaBonusType.WinAll, isEnd = found.bonusType == MegaBonusType.End;
        Open(currentSelectIndex);
        (isEnd ? pickEndSFX : Chance.Pick([pickRandomSFX1, pickRandomSFX2])).Play();
        yield return Wait.Seconds(itemOpenDuration);
        foreach (int other in Enumerable.Range(0, items.Length).Where(place => place != currentSelectIndex))
        {
            Open(other);
            // The items not picked are dimmed, unless the pick wins them all.
            items[other].Dim(!isWinAll, true, 0);
        }
        characterSkeleton.PlayOnce(isEnd ? CHARACTER_ANIM_END : CHARACTER_ANIM_WIN, CHARACTER_ANIM_IDLE);
        yield return Wait.Seconds(itemOpenDuration + floorResultDelay);
        // A win-all pays each place in turn, left to right in the list; otherwise only the picked
        // one counts.
        foreach (int place in Enumerable.Range(0, items.Length).Where(place => isWinAll || place == currentSelectIndex))
        {
            // An end uncovered by a win-all also finishes the bonus, though the remaining places
            // are still paid.
            isEnd |= revealed[place].bonusType == MegaBonusType.End;
            yield return FloorResult(revealed[place], items[place]);
        }
        Transition(isEnd ? STATE_END : STATE_NEXT);

        void Open(int place)
        {
            items[place].OpenBonus(revealed[place].bonusType, revealed[place].value);
            items[place].SetNormalItemAnimation(false);
        }
    }

    IEnumerator FloorResult(MegaBonusItemInfo1049 entry, MegaBonusGameItem1049 item)
    {
        // Win-all and end entries pay nothing themselves, so they send no trail.
        if (entry.bonusType is not (MegaBonusType.coin or MegaBonusType.Multiple))
            yield break;
        bool isCoin = entry.bonusType == MegaBonusType.coin;
        if (isCoin)
            currentCoin += entry.origin;
        else
            currentMultiple += entry.origin;
        // The sum is added at once but shown only when the trail lands, so the callback keeps this
        // entry's total. Multiples add up too: 2 and then 3 give 5.
        long sum = isCoin ? currentCoin : currentMultiple;
        Vector3 target = isCoin ? coinText.Transform.Position + coinTrailOffset : multipleText.Transform.Position + multipleTrailOffset;
        MovableEffect effect = bonusTrailEffectPool!.Get();
        effect.Transform.SetParent(Transform, false);
        trailStartSFX.Play();
        effect.Play(item.Transform.Position, target, () => bonusTrailEffectPool.Return(effect), state =>
        {
            if (state != MovableEffect.State.EndEffect)
                return;
            trailEndSFX.Play();
            (isCoin ? trailEndCoinSFX : trailEndMultipleSFX).Play();
            if (isCoin)
                coinText.SetNumber(sum, true, coinIncreaseDuration, EasingFunction.Ease.Linear);
            else
                multipleText.SetNumber(sum, false, null, "x", multipleIncreaseDuration, EasingFunction.Ease.Linear);
        });
        MovableEffect.Preset preset = effect.GetPreset()!;
        // Waits for the flight but not for the closing effect: with 1.2 seconds in total and 0.4
        // at the end, the next step starts after 0.8.
        yield return Wait.Seconds(preset.TotalDuration - preset.endDuration);
    }

    IEnumerator EndState()
    {
        yield return Wait.Seconds(endDelay);
        // With no multiple found the coins stay as they are; multiplying by 0 would wipe them out.
        if (currentMultiple >= 1)
        {
            // Set before the trigger, so a reset that answers the animation isn't overwritten. The
            // loop below holds the result back until the flag is down.
            isMultipleAnimationPlay = true;
            multipleAnim.SetTrigger(MULTIPLE_ANIM_HIT);
            resultMultipleStartSFX.Play();
            while (isMultipleAnimationPlay)
                yield return null;
            resultCoinSFX.Play();
            Empty(multipleText);
            // Coins of 2000 and a multiple of 5 count up to 10000. Only the text gets the product;
            // currentCoin keeps the plain sum.
            coinText.SetNumber(currentMultiple * currentCoin, true, totalCoinIncreaseDuration, EasingFunction.Ease.Linear);
        }
        characterSkeleton.PlayFresh(CHARACTER_ANIM_WINEND);
        yield return Wait.Seconds(totalCoinIncreaseDuration);
        // Cleared after the count-up has had its time, which ends RunStates and lets Play start
        // again.
        IsPlaying = false;
    }
}
