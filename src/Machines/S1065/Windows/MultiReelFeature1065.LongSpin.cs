/*
 * Builds suspense in free spins by delaying the remaining reels and marking the next one to stop.
 * SpinPreStop reads the coming grids, finds where enough jackpot symbols have fallen and sets the
 * delays. As each reel slows down, OnReelStateStart looks for the next delayed reel and moves the
 * effect there, or hides it. Reels are numbered across the sets as set * MAX_REEL_NUM + column.
 * The music is lowered while the effect plays, and HideReelEffect, which ends it, restores the
 * volume.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Once a jackpot is near, the reels that are left run longer, one after another.</summary>
partial class MultiReelFeature1065
{
    public SceneObject longSpinObject;
    public float setLongSpinBgmValue = 0.3f, longSpinExtraDelay = 1.1f, showLongSpinDelay = 0.2f;

    /// <summary>So many jackpot symbols begin it.</summary>
    public int longSpinJackpotNum = 4;

    public SoundPlayer sfxLongSpin;

    bool isLongSpin;

    /// <summary>The set whose reels are stopping.</summary>
    int longSpinReelIdx;

    /// <summary>
    /// Set and column of the first delayed reel; meaningful only while isLongSpin is true.
    /// </summary>
    int startLongSpinReelItemIdx, startLongSpinReelColum;

    public void SpinPreStop(List<int[]> grids)
    {
        isLongSpin = false;
        int first = FindFirstSlowReel(grids);
        // When no reel qualifies, first lies past the last set, so the loop does not run and
        // isLongSpin stays false.
        for (int place = first; place < unlockReelNum * MAX_REEL_NUM; place++)
        {
            (int set, int column) = Math.DivRem(place, MAX_REEL_NUM);
            // A sticky column is skipped in each set, since it holds still and a delay would have
            // nothing to extend.
            if (stickyWildList[column] > 0)
                continue;
            reelGroupList[set].SetExtraStopDelayTime(column, longSpinExtraDelay);
            if (!isLongSpin)
                (startLongSpinReelItemIdx, startLongSpinReelColum) = (set, column);
            isLongSpin = true;
        }
    }

    public void ForceStop()
    {
        // Clearing the flag also stops a ShowReelEffect that is still in its opening wait, as it
        // checks the flag afterwards.
        isLongSpin = false;
        HideReelEffect();
        reelGroupList.ForEach(group => group.ClearExtraStopDelayTimes());
    }

    public void SpinEndState() => HideReelEffect();

    protected override void OnDisable()
    {
        // Gives the music its full allowed volume back if disabled mid-effect, but only while the
        // sound system still exists.
        if (SoundSystem.InstanceOrNull is not null)
            SlotMachine1065.SetBgmVolume(1);
    }

    /// <summary>Counted over all sets; beyond the last reel when there is none.</summary>
    int FindFirstSlowReel(List<int[]> grids)
    {
        int count = 0;
        for (int set = 0; set < exUnlockReelNum; set++)
        {
            List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(grids[set], MAX_REEL_NUM, MAX_SYMBOL_NUM / MAX_REEL_NUM);
            for (int column = 0; column < MAX_REEL_NUM; column++)
            {
                count += columns[column].Count(id => id == JACKPOT_SYMBOL_ID);
                // Returns the place after the reel that completes the count. With five columns and
                // a threshold of 4, three symbols in set 0 and a fourth in set 1, column 1 give 1
                // * 5 + 1 + 1 = 7, which is set 1, column 2.
                if (count >= longSpinJackpotNum && column < MAX_REEL_NUM - 1)
                    return set * MAX_REEL_NUM + column + 1;
            }
        }
        return MAX_UNLOCK_NUM * MAX_REEL_NUM;
    }

    void OnReelStateStart(int set, int column, ReelState state)
    {
        if (state != ReelState.Slowdown || !isLongSpin)
            return;
        longSpinReelIdx = set;

        // Sticky reels never slow down, so the one that stops next may lie further on.
        int next = set * MAX_REEL_NUM + column + 1;
        // With five columns, set 0, column 3 slowing and column 4 sticky, next goes from 4 to 5,
        // which is set 1, column 0. At least one column must be free of sticky wilds, or the loop
        // would not end.
        while (stickyWildList[next % MAX_REEL_NUM] > 0)
            next++;
        // Reels before the first delayed one get no effect, though isLongSpin is already true
        // while they stop.
        bool isReached = next >= startLongSpinReelItemIdx * MAX_REEL_NUM + startLongSpinReelColum;
        if (isReached && longSpinReelIdx < exUnlockReelNum && GetNextReel(next / MAX_REEL_NUM, next % MAX_REEL_NUM) is { } reel)
            StartRoutine(ShowReelEffect(reel));
        else
            HideReelEffect();
    }

    BaseReel? GetNextReel(int set, int column)
    {
        // Starts at the given column in the first set and at column 0 in those after it. Null
        // means no delayed reel is left, and the caller hides the effect.
        for (; set < MAX_UNLOCK_NUM; set++, column = 0)
            for (; column < MAX_REEL_NUM; column++)
                if (reelGroupList[set].GetExtraStopDelayTime(column) > 0)
                    return reelGroupList[set].GetReel(column);
        return null;
    }

    IEnumerator ShowReelEffect(BaseReel reel)
    {
        yield return Wait.Seconds(showLongSpinDelay);
        // Things may have changed during the wait: the reel may have stopped, or ForceStop may
        // have cleared the flag.
        if (!reel.IsBusy || !isLongSpin)
            yield break;
        // The sound runs on while the effect moves from reel to reel, so it is started, and the
        // music lowered, only when it is not already playing.
        if (!sfxLongSpin.IsInPlay())
        {
            SlotMachine1065.SetBgmVolume(setLongSpinBgmValue);
            sfxLongSpin.Play();
        }
        // Centres on the middle row: with three symbols, 3 / 2 gives row 1.
        longSpinObject.Transform.Position = reel.GetMainSymbolWoldPosition(reel.mainSymbolsLength / 2);
        longSpinObject.SetActive(true);
    }

    void HideReelEffect()
    {
        sfxLongSpin.Stop();
        longSpinObject.SetActive(false);
        SlotMachine1065.SetBgmVolume(1);
    }
}
