/*
 * Plays the end of the jackpot pick as a coroutine. Finish marks the win, lets RevealRest turn
 * over what is still hidden, sinks the symbols one after another and then calls ShowResult.
 * Collect, by button or by the delayed autoplay call, ends it by passing the coins to onFinishEnd.
 * The steps share jackpotIndex, which selects the prize, its background and the symbols that stay
 * bright, and winInfo, which is set in Finish and lets Collect go through.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The rest is revealed, the symbols sink away, and the jackpot waits to be collected.</summary>
partial class PickBonus1013
{
    const float DuckTime = 0.3f;

    /// <summary>A serpentine from the lowest row up.</summary>
    static readonly int[] leavingOrder = [8, 9, 10, 11, 7, 6, 5, 4, 0, 1, 2, 3];

    public float finishDelay = 1;
    /// <summary>
    /// Twelve symbols start 0.1 apart, so the last starts at 1.1 and lands at 1.5 with a duration
    /// of 0.4. The loop ends at 1.2 and the end delay of 0.5 covers the rest; a longer duration
    /// needs a longer delay.
    /// </summary>
    public float bubbleOutroInterval = 0.1f;
    public float bubbleOutroDuration = 0.4f;
    public float bubbleOutroRelativePosY = -600;
    public Ease bubbleOutroEase = Ease.OutQuint;
    public float bubbleOutroEndDealy = 0.5f;
    public Color bubbleDisableColor = Color.Hex("586480");
    public float resultEndDelay = 1.5f;
    public SoundPlayer hitSFX;
    public SoundPlayer resultSFX;
    public SceneObject resultRoot;
    public SceneObject topResult;
    public SceneObject resultGrandBG;
    public SceneObject resultMajorBG;
    public SceneObject resultMinorBG;
    public SceneObject resultMiniBG;
    public Text resultCoinText;
    public Button collectButton;

    Action? onFinishStart;
    Action<long>? onFinishEnd;
    PickInfo? winInfo;

    /// <summary>
    /// The order must match the kinds that jackpotIndex counts, since the index picks the
    /// background.
    /// </summary>
    SceneObject[] ResultGrounds => [resultGrandBG, resultMajorBG, resultMinorBG, resultMiniBG];

    public void Collect()
    {
        // Drops a pending autoplay call, so a click by hand does not lead to a second payout.
        CancelCalls(nameof(Collect));
        if (winInfo is null)
            return;
        // Undoes the volume change made in Finish, with the same depth and sounds.
        SoundSystem.Instance.RestoreWholeVolume(SlotMachine1013.SoundDepth, DuckTime, 0, SlotMachine1013.AllSounds);
        resultSFX.Stop();
        collectButton.SceneObject.SetActive(false);
        onFinishEnd?.Invoke(winInfo.coin);
    }

    IEnumerator Finish()
    {
        yield return Wait.Seconds(finishDelay);
        onFinishStart?.Invoke();
        isPlay = false;
        PickInfo won = winInfo = Infos[jackpotIndex];
        won.Play(won.jackpotSkel, Hit, HitIdle);
        won.jackpotText.SceneObject.SetActive(false);
        RevealRest(won);
        hitSFX.Play();
        yield return Wait.Seconds(resultEndDelay);
        resultSFX.Play();
        SoundSystem.Instance.TurnDownWholeVolume(SlotMachine1013.SoundDepth, DuckTime, 0, SlotMachine1013.AllSounds);
        foreach (int index in leavingOrder)
        {
            // The target is worked out from the symbol's present height, so each one sinks by the
            // same distance whatever its row.
            Transform symbol = pickSymbolList[index].symbol!.Transform;
            symbol.TweenLocalMoveY(symbol.LocalPosition.Y + bubbleOutroRelativePosY, bubbleOutroDuration).SetEase(bubbleOutroEase);
            yield return Wait.Seconds(bubbleOutroInterval);
        }
        yield return Wait.Seconds(bubbleOutroEndDealy);

        // The camera passes below on its way back.
        foreach (SymbolInfo sunken in pickSymbolList)
            sunken.symbol!.color = Color.White.WithAlpha(0);
        ShowResult(won.coin);
    }

    void RevealRest(PickInfo won)
    {
        // Collects what is needed to bring each kind up to Needed. With 4 kinds, 3 needed and 12
        // symbols, having shown 0, 0, 0 and 2 leaves 1, 1, 1, 2, 2, 3, 3, 3 for the 8 hidden
        // places. The list is complete before the first Reveal, and its length must cover the
        // hidden symbols or rest[next++] runs out of range.
        List<int> rest = [.. Enumerable.Range(0, Kinds).SelectMany(kind => Enumerable.Repeat(kind, Needed - ShownKinds.Count(shown => shown == kind)))];
        Chance.Shuffle(rest);
        for (int index = 0, next = 0; index < pickSymbolList.Length; index++)
        {
            if (pickSymbolList[index].jpIndex < 0)
                Reveal(index, rest[next++]);
            SkeletonGraphic symbol = pickSymbolList[index].symbol!;
            if (pickSymbolList[index].jpIndex == jackpotIndex)
                symbol.SetAnimation(0, won.name + Idle, true);
            else
                symbol.color = bubbleDisableColor;
        }
    }

    void ShowResult(long coins)
    {
        resultRoot.SetActive(true);
        topResult.SetActive(true);
        topPick.SetActive(false);
        ResultGrounds.ShowOnlyAt(jackpotIndex);
        collectButton.SceneObject.SetActive(true);
        resultCoinText.SetNumber(coins, true);
        // Autoplay takes the same way as a click, after a delay that leaves the result in view.
        if (enableAutoPlay)
            CallLater(nameof(Collect), autoPlayDelay);
    }

    void HideResult()
    {
        resultRoot.SetActive(false);
        topResult.SetActive(false);
        // No ground has index -1, so all four are switched off.
        ResultGrounds.ShowOnlyAt(-1);
        resultCoinText.SetNumber(0, true);
        resultCoinText.Content = "";
    }
}
