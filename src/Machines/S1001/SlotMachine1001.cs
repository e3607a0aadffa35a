/*
 * Shows the multiplier of a spin by covering full reels and counting them on a display. The spin
 * result only decides whether there is anything to show; which reels get covered is read from the
 * symbols that landed. The covers are laid before the base class ends the spin and stay until the
 * next spin starts or symbols are loaded, while the display already leaves when the result ends.
 */
namespace SlotGame.Machine.S1001;

using System.Collections;
using Pelmora.Engine;

/// <summary>Reels that are full of one symbol get a tall wild laid over them, and a display counts what that does to all wins.</summary>
public sealed class SlotMachine1001 : SlotMachine
{
    /// <summary>
    /// Each covered reel holds the spin up for 0.75 + 0.3 = 1.05 seconds, so five of them take
    /// 5.25.
    /// </summary>
    const float CoverTime = 0.75f, CountTime = 0.3f, FarewellTime = 0.5f;

    /// <summary>The tall symbol that is laid over a reel.</summary>
    public string stackedWildSymbolID = "";

    /// <summary>The symbol that must fill the reel.</summary>
    public string stackedWildSymbolTargetID = "";

    /// <summary>Raised for each reel that is covered.</summary>
    public BoundEvent onStackedWildHit = new();

    [Plays("Next", "End")] public Animator allWinsEffect;
    public SkeletonAnimation[] flagSkeletons = [];
    public float flagRegularTimeScale = 0.3f;
    public float flagFreeTimeScale = 1;

    /// <summary>
    /// Gates both the covering and the farewell, so the display is only sent away after a spin that
    /// could have shown it.
    /// </summary>
    public bool IsAllWinsMultiplay() => Info.SpinResult.AllWinsMultiplay > 0;

    public void ShowAllWinsMultiply() => allWinsEffect.SceneObject.SetActive(true);

    public void HideAllWinsMultiply() => allWinsEffect.SceneObject.SetActive(false);

    public void NextAllWinsMultiply() => allWinsEffect.SetTrigger("Next");

    public void EndAllWinsMyltiply() => allWinsEffect.SetTrigger("End");

    public void SetFlagTimeScale(float timeScale)
    {
        foreach (SkeletonAnimation flag in flagSkeletons)
            flag.timeScale = timeScale;
    }

    public override void LoadSymbols()
    {
        base.LoadSymbols();
        reelGroupHelper.RemoveAllStickySymbols();
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        // Any other mode leaves the flags at the speed they had.
        if (reelMode is ReelMode.Free or ReelMode.Regular)
            SetFlagTimeScale(reelMode == ReelMode.Free ? flagFreeTimeScale : flagRegularTimeScale);
    }

    protected override IEnumerator SpinStartState()
    {
        // The covers go before the base class starts the spin, or they would lie over the new one.
        reelGroupHelper.RemoveAllStickySymbols();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Waited for in full, so the base class goes on only when the last reel is covered and
        // counted.
        if (IsAllWinsMultiplay())
            yield return TransformStackedWildSymbols();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultEndState()
    {
        if (IsAllWinsMultiplay())
        {
            EndAllWinsMyltiply();
            // Hiding at once would cut off what the End trigger started.
            yield return Wait.Seconds(FarewellTime);
            HideAllWinsMultiply();
        }
        yield return base.ResultEndState();
    }

    IEnumerator TransformStackedWildSymbols()
    {
        for (int i = 0; i < reelGroup.Column; i++)
        {
            BaseReel reel = reelGroup.reelInfoList[i].reel;
            if (!IsFullOfTargets(reel))
                continue;
            // One symbol is fetched for each reel and the same instance is entered for every row,
            // at the reel's own position, so that it spans them all.
            Symbol wild = reel.symbolPool.Get(stackedWildSymbolID);
            for (int row = 0; row < reelGroup.Row; row++)
                reel.AddStickyMainSymbol(row, wild, reel.Transform.Position);
            onStackedWildHit.Invoke();
            reelGroupHelper.SetVisualSymbolsByID(stackedWildSymbolID, SymbolVisualType.Appear, 0, true, true);
            yield return Wait.Seconds(CoverTime);
            // The display has to be active before its animator gets the trigger. Later reels find
            // it shown and only count on: three full reels send Next three times.
            ShowAllWinsMultiply();
            NextAllWinsMultiply();
            yield return Wait.Seconds(CountTime);
        }
    }

    bool IsFullOfTargets(BaseReel reel)
    {
        for (int row = 0; row < reelGroup.Row; row++)
            if (reel.GetMainSymbol(row).id != stackedWildSymbolTargetID)
                return false;
        return true;
    }

    void OnSlotMachineStart() => HideAllWinsMultiply();
}
