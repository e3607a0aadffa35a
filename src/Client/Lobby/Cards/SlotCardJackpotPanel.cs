namespace Keltro.Lobby;

using System.Collections;
using Pelmora.Engine;
using SlotGame;

/// <summary>The jackpots of a slot, shown in turn on its card while they creep upwards.</summary>
public class SlotCardJackpotPanel : Component
{
    const int FramesPerStep = 3;

    /// <summary>How fast the jackpots grow, one entry for each.</summary>
    public List<SlotCardJackpotIncresingValue> incresingValues = [];
    public List<SlotCardJackpotItem> items = [];

    /// <summary>Only their lengths count: while a line turns, the next one waits.</summary>
    public AnimatorParser? toRevealAnimation;
    public AnimatorParser? toHideAnimation;

    /// <summary>Seconds that a line stays.</summary>
    public float waitDuration = 2;

    /// <summary>Belongs to the card's info, so that a copy of the card goes on from there.</summary>
    long[] jackpotProgs = [];
    JackpotRollingInfo? jackpotRollingInfo;
    SlotCardJackpotItem? item;
    Routine? rollingRoutine;
    Routine? progressRoutine;

    int LineCount => jackpotRollingInfo?.jackpotCount ?? 0;

    public void UpdateContent(string slotID, long[]? jackpotProgs, JackpotRollingInfo? info)
    {
        this.jackpotProgs = jackpotProgs ?? [];
        jackpotRollingInfo = info;
        item = jackpotProgs is { Length: > 0 } && info is { JackpotType: not JackpotRollingType.None } ? items.Find(i => i.type == info.JackpotType) : null;
        foreach (SlotCardJackpotItem other in items)
            other.SceneObject.SetActive(other == item);
        SceneObject.SetActive(item is not null);
        if (item is null)
            return;
        for (int i = 0; i < LineCount; i++)
        {
            ShowValue(i);
            if (i < item.titleTexts.Count)
                item.titleTexts[i].Content = info!.jackpotNames.ElementAtOrDefault(i) ?? "";
        }
        foreach (SlotCardJackpotIncresingValue speed in incresingValues)
            speed.value = Chance.Range(speed.min, speed.max) / Clock.TargetFrameRate;
        StopRolling();
        StartRolling();
    }

    public void StartRolling()
    {
        rollingRoutine = StartRoutine(Roll());
        progressRoutine = StartRoutine(Progress());
    }

    public void StopRolling()
    {
        StopRoutine(rollingRoutine);
        StopRoutine(progressRoutine);
        rollingRoutine = progressRoutine = null;
    }

    protected override void OnDisable() => StopRolling();

    /// <summary>Shows one line after the other. Where it stands is remembered with the slot, not with the card.</summary>
    IEnumerator Roll()
    {
        List<Animator> lines = item!.rollingTextAnimators;
        if (lines.Count == 0)
            yield break;
        Wait turning = Wait.Seconds(MathF.Max(LengthOf(toRevealAnimation), LengthOf(toHideAnimation))), resting = Wait.Seconds(waitDuration);
        int current = jackpotRollingInfo!.currIndex % lines.Count;
        foreach (Animator line in lines)
            Play(line, SlotCardJackpotItemState.Hide);
        Play(lines[current], SlotCardJackpotItemState.Reveal);
        jackpotRollingInfo.currIndex = current;
        while (lines.Count > 1)
        {
            yield return turning;
            yield return resting;
            Play(lines[current], SlotCardJackpotItemState.ToHide);
            current = (current + 1) % lines.Count;
            Play(lines[current], SlotCardJackpotItemState.ToReveal);
            jackpotRollingInfo.currIndex = current;
        }
    }

    /// <summary>Lets the jackpots grow, with a rest now and then.</summary>
    IEnumerator Progress()
    {
        int frameRate = Clock.TargetFrameRate;
        while (true)
        {
            if (Chance.Range(0, 2 * frameRate) == 0)
            {
                for (int rest = Chance.Range(frameRate, 2 * frameRate); rest > 0; rest--)
                    yield return null;
                continue;
            }
            for (int i = 0; i < LineCount; i++)
            {
                if (i < jackpotProgs.Length && i < incresingValues.Count)
                    jackpotProgs[i] += incresingValues[i].value;
                ShowValue(i);
            }
            for (int i = 0; i < FramesPerStep; i++)
                yield return null;
        }
    }

    void ShowValue(int line)
    {
        if (line < item!.valueTexts.Count)
            item.valueTexts[line].Content = (line < jackpotProgs.Length ? jackpotProgs[line] : 0).ToComma();
    }

    static float LengthOf(AnimatorParser? animation) => animation.OrNull()?.Duration ?? 0;

    static void Play(Animator line, SlotCardJackpotItemState state) => line.SetTrigger(state.ToString());

    [AuthoredRecord]
    public class SlotCardJackpotIncresingValue
    {
        /// <summary>Three times the coins of a second, drawn anew for every card.</summary>
        public int min = 600;
        public int max = 1200;

        /// <summary>What is added in one step.</summary>
        [NotAuthored] public int value;
    }
}
