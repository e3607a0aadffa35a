/*
 * Swaps the three middle columns for one big reel during free spins and back again afterwards.
 * SetupBigReelInfo has to come first, as it fills the strip and makes the entry that FreeSpinSetup
 * adds to the reel group; FreeSpinClear takes it out again. In between, StopWithBigReel finds
 * where the big reel has to stop, and once it stands the covered reels are given its symbol so
 * that they can still be read cell by cell. The list of those linked symbols lasts until the next
 * spin starts or the free spins are cleared.
 */
namespace SlotGame.Machine.S1023;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The reel that takes the place of the middle three in free spins.</summary>
partial class SlotMachine1023
{
    /// <summary>Makes the id of a symbol's big form.</summary>
    public const string BigEnding = "_1";

    /// <summary>
    /// Middle one of the three covered columns. The result, the symbol shown at the switch and the
    /// list for the link are read from this column on behalf of the big reel.
    /// </summary>
    const int FIXED_REEL_INDEX = 2;

    public VerticalReel bigReel;
    public OverrideSpinData bigReelSpinData = new(), regularReelSpinData = new();
    /// <summary>The ids of the small forms, with commas between them.</summary>
    public string bigReelStripDefalut = "";
    public float fadeReelTime = 0.5f;
    public float freeSpinFirstReelInterval = 0.75f, freeSpinMidReelInterval = 0.2f, freeSpinLastReelInterval = 0.15f;
    public float bigReelForceStopSlowdownDuration = 0.3f;
    public SoundPlayer bigReel_stop_sound, bigSymbol_appear_sound, scatter_appear_sound;

    readonly List<int> reelIndexesByBigReel = [1, 2, 3];
    /// <summary>
    /// Covered symbols that now show themselves through the big one. Whatever is linked has to be
    /// listed here, since clearing goes by this list alone.
    /// </summary>
    readonly List<Symbol> bigReelDelegateSymbols = [];
    ReelGroup.ReelInfo bigReelInfo;
    float originFirstReelInterval, originLastReelInterval, bigReelSlowdownDuration;

    Symbol BigSymbol => bigReel.GetMainSymbol(0);

    /// <summary>
    /// A lazy query: the reels are looked up in the group on each pass, and the group must still
    /// know indexes 1 to 3 while the big reel stands in for them.
    /// </summary>
    IEnumerable<BaseReel> CoveredReels => reelIndexesByBigReel.Select(index => reelGroup.GetReel(index)!);

    /// <summary>
    /// A "7" at index 2 of the result gives "7_1".
    /// </summary>
    static string BigIdIn(int[] syms) => $"{syms[FIXED_REEL_INDEX]}{BigEnding}";

    /// <summary>From one opacity to another, for the pictures and texts that show. A reel that has faded away is off before they get their own back.</summary>
    static void Fade(Component reel, float from, float to, float time)
    {
        foreach (SpriteRenderer sprite in reel.GetComponentsInChildren<SpriteRenderer>(false).Where(sprite => sprite.Name == "Idle"))
        {
            sprite.Color = sprite.Color.WithAlpha(from);
            sprite.TweenFade(to, time).OnComplete(() => End(() => sprite.Color = sprite.Color.WithAlpha(1)));
        }
        foreach (WorldText text in reel.GetComponentsInChildren<WorldText>(false))
        {
            text.Color = text.Color.WithAlpha(from);
            text.TweenFade(to, time).OnComplete(() => End(() => text.Color = text.Color.WithAlpha(1)));
        }

        // Runs once for each picture or text whose tween is done, with the same outcome each time.
        // A reel with nothing to fade never gets here, so the callers of CrossFade set the final
        // state themselves.
        void End(Action restore)
        {
            reel.SceneObject.SetActive(to > 0);
            restore();
        }
    }

    void SetupBigReelInfo()
    {
        // A strip of "3,7" becomes the ids "3_1" and "7_1". The strip has to be filled before the
        // reel is initialized.
        bigReel.reelStrip.Setup([.. bigReelStripDefalut.Split(',').Select(id => id + BigEnding)]);
        bigReel.Initialize();
        bigReelInfo = new ReelGroup.ReelInfo { reel = bigReel, stopIntervalDefault = freeSpinMidReelInterval };
    }

    IEnumerator FreeSpinSetup(float time)
    {
        LinkHUDAnimator.SetTrigger(LINK_HUD_NORMAL_TOFREE_TRIGGER);
        // Neither scatters nor coins can be counted reel by reel now.
        for (int preset = 0; preset < reelEffect.presets.Count; preset++)
            reelEffect.Disable(preset);
        reelGroup.AddReelSet(reelIndexesByBigReel, bigReelInfo, CoinManager1023.BigReelIndex);
        bigReel.SceneObject.SetActive(true);
        // The big reel opens with what the middle cell showed, so the change of reels looks
        // smooth: "7" turns into "7_1". A symbol without a big form gives the big wild, and so
        // does a coin, because a big coin is what starts the link in free spins.
        string shown = reelGroup.GetReel(FIXED_REEL_INDEX)!.GetMainSymbol(1).id + BigEnding;
        bigReel.ChangeMainSymbol(0, bigReel.symbolPool.Contains(shown) && shown != bigCoinSymbolID ? shown : wildBigSymbolID);
        yield return CrossFade(true, time);
        // Needed even after the fade, since CrossFade leaves at once when the time is 0.
        foreach (BaseReel reel in CoveredReels)
            reel.SceneObject.SetActive(false);
        SetMotion(freeSpinFirstReelInterval, freeSpinLastReelInterval);
    }

    /// <summary>
    /// Also runs on entering the machine in the base game, with no FreeSpinSetup before it. The
    /// links to the big symbol are cut before the covered reels come back, or they would go on
    /// showing themselves through a reel that is about to be switched off.
    /// </summary>
    IEnumerator FreeSpinClear(float time)
    {
        for (int preset = 0; preset < reelEffect.presets.Count; preset++)
            reelEffect.Enable(preset);
        reelGroup.RemoveReelSet(reelIndexesByBigReel);
        ClearBigReelSymbolVisualDelegate();
        RestoreNormalCoinSymbols();
        foreach (BaseReel reel in CoveredReels)
            reel.SceneObject.SetActive(true);
        yield return CrossFade(false, time);
        bigReel.SceneObject.SetActive(false);
        SetMotion(originFirstReelInterval, originLastReelInterval);
    }

    IEnumerator CrossFade(bool toBig, float time)
    {
        if (time == 0)
            yield break;
        // The big reel's final opacity; the covered reels get the opposite. Towards the big reel
        // it goes from 0 to 1 while they go from 1 to 0.
        float big = toBig ? 1 : 0;
        // Fade looks for pictures named "Idle" among those that show, so all symbols go to that
        // look first.
        bigReel.SetVisualAllSymbols(SymbolVisualType.Idle, 0);
        Fade(bigReel, 1 - big, big, time);
        foreach (BaseReel reel in CoveredReels)
        {
            reel.SetVisualAllSymbols(SymbolVisualType.Idle, 0);
            Fade(reel, big, 1 - big, time);
        }
        yield return Wait.Seconds(time);
    }

    void SetMotion(float firstInterval, float lastInterval)
    {
        bigReel.SetOverrideSpinData(bigReelSpinData);
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            ((VerticalReel)info.reel).SetOverrideSpinData(regularReelSpinData);
        // Just the outer two entries change here. The values are either the free spin intervals or
        // the ones EnterState has saved.
        reelGroup.reelInfoList[0].stopIntervalDefault = firstInterval;
        reelGroup.reelInfoList[^1].stopIntervalDefault = lastInterval;
    }

    void RestoreNormalCoinSymbols()
    {
        foreach (Symbol coin in reelGroup.ListShown().Where(symbol => symbol.id == coinSymbolID && symbol.Value == ""))
            coin.Value = coinManager.GetRandomCoinValue(false);
    }

    /// <summary>
    /// Takes the place of the base stop state in free spins, so it has to wait for the reels and
    /// move on to SPIN_END itself. The big reel's stop and the coin values are put in before
    /// StopSpin sets the reels going towards them.
    /// </summary>
    IEnumerator StopWithBigReel()
    {
        int stop = reelStripHelper.FindStopIndexOnReelStrip(bigReel.reelStrip, [BigIdIn(Info.SpinResult.GetData()!.syms!)]);
        Info.SpinResult.AddStopInfo(new ReelStopInfo(0, CoinManager1023.BigReelIndex, stop, 0));
        coinManager.SetReelStripStopCoinValue();
        reelGroup.StopSpin(Info.SpinResult.ReelStopInfoList);
        while (reelGroup.IsBusy)
        {
            // Asked on each frame, because a forced stop can come while the reels are already
            // stopping. SpinStartState puts the usual duration back.
            if (reelGroup.ignoreInterval)
                bigReel.slowdownDuration = bigReelForceStopSlowdownDuration;
            yield return null;
        }
        NextState(SlotMachineState.SPIN_END);
    }

    /// <summary>The hidden reels take the big symbol's id, so that lines and scatters find it there, and show their looks through it.</summary>
    void SetBigReelSymbolVisualDelegate()
    {
        foreach (BaseReel reel in CoveredReels)
            for (int row = 0; row < reelGroup.Row; row++)
            {
                // Cuts the ending off, so "12_1" writes "12" into each row of the three reels;
                // with three rows that makes nine cells.
                Symbol hidden = reel.ChangeMainSymbol(row, BigSymbol.id[..^BigEnding.Length]);
                hidden.SetVisualDelegate(BigSymbol);
                bigReelDelegateSymbols.Add(hidden);
            }
    }

    void ClearBigReelSymbolVisualDelegate()
    {
        bigReelDelegateSymbols.ForEach(symbol => symbol.ClearVisualDelegate());
        bigReelDelegateSymbols.Clear();
    }

    /// <summary>
    /// A big coin is heard at the end of Stop, the reel itself and a scatter already at the end of
    /// Slowdown.
    /// </summary>
    void OnBigReelStateEnd(ReelState state)
    {
        if (state == ReelState.Stop && BigSymbol.id == bigCoinSymbolID)
            bigSymbol_appear_sound.Play();
        if (state != ReelState.Slowdown)
            return;
        bigReel_stop_sound.Play();
        if (BigSymbol.isScatter)
            scatter_appear_sound.Play();
    }
}
