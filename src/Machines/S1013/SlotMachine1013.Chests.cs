/*
 * Runs the chest feature, from its opening banner to the payout. BonusStartState turns on
 * isRespinPlay, after which each slowing reel that shows a chest gets a sticky copy from AddChest;
 * a reel with a sticky symbol counts as held everywhere here. BonusResultState then opens the held
 * chests in reel order, adds up their values on the win display and celebrates. RestoreChests
 * rebuilds the same picture from the symbols on the reels, and SetRespinLook switches the looks of
 * the other symbols.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Chests stick while the other cells respin, and open one by one at the end.</summary>
partial class SlotMachine1013
{
    /// <summary>
    /// The same id as Sheet1013.Chest, in the text form that the symbol calls take.
    /// </summary>
    public const string BONUS_SYMBOL_ID = "11";

    /// <summary>
    /// The position of a value here is also the number of the chest's look for it.
    /// </summary>
    public static readonly long[] BONUS_INDEX_LIST = Sheet1013.Multipliers;
    /// <summary>
    /// Ids 1 to 10 cover corals, creatures and the wild; the chest and the scatter keep their
    /// looks.
    /// </summary>
    public static readonly string[] SYMBOLS_BONUSMODE_LIST = [.. Enumerable.Range(1, 10).Select(id => $"{id}")];

    /// <summary>A landed symbol rests in any of these.</summary>
    static readonly SymbolVisualType[] restingLooks = [SymbolVisualType.Idle, SymbolVisualType.Stop, SymbolVisualType.Appear];

    /// <summary>A chest that is held keeps its own look instead of these.</summary>
    static readonly SymbolVisualType[] looksBesideAWin = [SymbolVisualType.Idle, SymbolVisualType.Disable];

    public float startBonusDelay = 0.5f;
    public float startBonusDuration = 1.5f;
    public float claimBonusNormalInterval = 1;
    public float claimBonusBigInterval = 2;
    public float claimBonusEndDelay = 0.5f;
    public float claimBonusCoinTime = 0.3f;
    public long bonusBigValueMin = 10;
    public SceneObject startBonusView;
    public CoinFlights chestFlights;
    public SoundPlayer claimBonusNormalSFX;
    public SoundPlayer claimBonusBigSFX;
    public SoundPlayer respinSFX;
    public SoundPlayer chestAppearedSFX;

    /// <summary>
    /// Lets slowing reels hold their chests. Without it, chests in an ordinary spin would stick as
    /// well.
    /// </summary>
    bool isRespinPlay;
    bool isRespinStart;

    /// <summary>The reels without a chest.</summary>
    IEnumerable<int> bonusReelIndexList => Enumerable.Range(0, Info.ReelColumn).Where(index => !reelGroup.GetReel(index)!.ContainsStickySymbols());

    /// <summary>
    /// Each cell is a reel of its own, so the symbol's column serves as the reel index.
    /// </summary>
    public void OnReelEffecSymbolAppeared(ReelEffect.TriggeredInfo triggeredInfo) => AddChest(triggeredInfo.symbolInfo.column, true);

    public void OnReelStateEvent((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown && isRespinPlay)
            AddChest(change.reelIndex, true);
    }

    IEnumerator BonusStartState()
    {
        isRespinPlay = true;
        yield return Wait.Seconds(startBonusDelay);
        startBonusView.SetActive(true);
        respinSFX.Play();
        yield return Wait.Seconds(startBonusDuration);
        startBonusView.SetActive(false);
        NextState(FindStateBeforeEnd());
    }

    IEnumerator BonusResultState()
    {
        yield return Wait.Seconds(hitDelayTime);
        isRespinPlay = false;
        // What was won before this spin: with a total of 500 and 200 from this spin, it is 300. A
        // first chest worth 50 then shows 50 as the win and 350 as the total.
        long earlier = Info.TotalWinCoins - Info.SpinResult.WinCoinsTotal, sum = 0;
        // Taking the reels without a chest from all reels leaves the held ones. The array fixes
        // that choice before the first chest opens, as bonusReelIndexList looks at the reels anew
        // each time.
        foreach (int index in Enumerable.Range(0, Info.ReelColumn).Except(bonusReelIndexList).ToArray())
        {
            long multiplier = Info.GetExtraValue(EXTRAS_START_INDEX_BONUS + index);
            yield return OpenChest(reelGroup.GetReel(index)!.GetMainSymbol(0, true), multiplier);
            // A multiplier of 3 at a total bet of 200 adds 600.
            sum += multiplier * Info.CurrentTotalBet;
            ShowWin(sum, sum + earlier, claimBonusCoinTime, WinGrade.Normal);
            yield return Wait.Seconds(claimBonusEndDelay);
        }
        // The closing amounts come from the spin result and not from sum, which only feeds the
        // display between chests.
        yield return Celebrate(Info.SpinResult.WinCoinsFeature, Info.TotalWinCoins, false);
        DispatchTotalWinCoins(Info.TotalWinCoins, 0);
        NextState(FindStateBeforeEnd());
    }

    IEnumerator Celebrate(long coins, long total, bool countsUp) =>
        IsBigWin(coins) ? HitBigwin(GetWinGrade(coins), coins, total, countsUp, false) : HitNormal(GetWinGrade(coins), coins, total, countsUp, false);

    IEnumerator OpenChest(Symbol chest, long multiplier)
    {
        // With the default limit of 10, values from 10 to 100 get the longer wait, the other sound
        // and, if the chest has particles, the fountain.
        bool isBig = multiplier >= bonusBigValueMin;
        chest.SetVisual(SymbolVisualType.Etc1, 0);
        // The value 5 is fourth in the list and gives look 3. A value that is not listed gives -1,
        // which is raised to look 0.
        chest.SetVisual(SymbolVisualType.Etc3, Math.Max(0, Array.IndexOf(BONUS_INDEX_LIST, multiplier)));
        (isBig ? claimBonusBigSFX : claimBonusNormalSFX).Play();
        SceneObject? fountain = isBig ? chest.GetComponentInChildren<Particles>(true)?.SceneObject : null;
        fountain?.SetActive(true);
        yield return Wait.Seconds(isBig ? claimBonusBigInterval : claimBonusNormalInterval);
        fountain?.SetActive(false);
        chestFlights.Fly(chest.Transform.Position, BarPlace);
    }

    void SetRespinLook(bool isOn)
    {
        // The first symbol stands for all ten, since they are switched together. A call for the
        // look already in place ends here and adds nothing twice.
        if (isOn == Symbol.ContainsSubstituteVisualAtGlobal(SYMBOLS_BONUSMODE_LIST[0], SymbolVisualType.Idle, 0))
            return;
        foreach (string id in SYMBOLS_BONUSMODE_LIST)
            foreach (SymbolVisualType look in restingLooks)
                if (isOn)
                    Symbol.AddSubstituteVisualAtGlobal(id, look, 0, SymbolVisualType.Idle, 1);
                else
                    Symbol.RemoveSubstituteVisualAtGlobal(id, look, 0);

        // Only authored strips are chosen so; the server's take their place.
        if (!Info.IsFreespin && reelStripFeed.CurrentReelMode == (isOn ? ReelMode.Regular : ReelMode.Free))
            reelStripFeed.Feed(isOn ? ReelMode.Free : ReelMode.Regular);
    }

    void RestoreChests()
    {
        isRespinPlay = isRespinStart = true;
        // Old chests go first because AddChest skips a reel that already holds one.
        RemoveAllChests();
        for (int index = 0; index < Info.ReelColumn; index++)
            AddChest(index, false);
    }

    void AddChest(int index, bool withSound)
    {
        BaseReel reel = reelGroup.GetReel(index)!;
        // Makes repeated calls for a reel harmless: a held chest is not added again, and a reel
        // showing any other symbol is left alone.
        if (reel.ContainsStickySymbols() || !reel.GetMainSymbol(0).isBonus)
            return;
        if (withSound)
            chestAppearedSFX.Play();
        Symbol chest = reel.AddStickyMainSymbol(0, BONUS_SYMBOL_ID, reel.Transform.Position);
        chest.SetVisual(SymbolVisualType.Etc2, 0);
        chest.SetVisual(SymbolVisualType.Etc2, 1);
        foreach (SymbolVisualType look in looksBesideAWin)
            chest.AddSubstituteVisual(look, 0, SymbolVisualType.Etc2, 1);
        // Frames and reels share their index, so both lists must keep the same order.
        reelFrameInfoList[index].Show(true);
    }

    void RemoveAllChests()
    {
        foreach ((int index, ReelFrameInfo frame) in reelFrameInfoList.Index())
        {
            // Every frame is hidden, also where no chest is held; only the steps below depend on
            // one.
            frame.Show(false);
            BaseReel reel = reelGroup.GetReel(index)!;
            if (!reel.ContainsStickySymbols())
                continue;
            // The substitutes are taken off while the sticky chest can still be reached through
            // its reel, so this has to come before the removal.
            foreach (SymbolVisualType look in looksBesideAWin)
                reel.GetMainSymbol(0, true).RemoveSubstituteVisual(look, 0);
            reel.RemoveStickyMainSymbol(0, true);
        }
    }
}
