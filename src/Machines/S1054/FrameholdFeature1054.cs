/*
 * Gives each framed cell a reel of its own and brings the results into the main reels.
 * InitializeFeature reads positions and results, feeds the reels and prepares the stops;
 * StartFeature spins them and, if enough coins land, stores the frames for the link; ResultStart
 * makes the main symbols take on the look of the frames. The two Clear methods work through the
 * lists that ResultStart filled. For a link, GetFrameInfo hands over the frames and
 * ConversionFrameReel lays them out again. Cell numbers are the reel indexes of frameholdReelGroup
 * throughout.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Spins the framed cells on reels of their own, and lays what they stop on over the main reels.</summary>
public sealed class FrameholdFeature1054 : Component
{
    const int WILD_SYMBOL_ID = Sheet1054.Wild;
    const float DisappearTime = 0.3f;

    public SlotMachine1054 slotMachine;
    public ReelConverter reelConverter;
    public ReelGroup frameholdReelGroup;
    public ReelStripFeed reelStripFeed;
    public SoundPlayer sfxFrameSpin, sfxAppearNormalSymbol;
    public SoundPlayer[] sfxAppearDirectPaySymbol = [];
    public float firstSpinStopDelayTime = 0.5f;

    /// <summary>The main symbols wear the result.</summary>
    [NotAuthored] public bool isFrameResult;

    readonly ReelStripHelper reelStripHelper = new();
    readonly List<Symbol> cachedSubstituteVisualSymbolList = [], cachedVisualDelegateSymbolList = [];
    readonly Stack<Dictionary<SymbolPosition, int>> frameInfoHistory = [];

    /// <summary>By cell; -1 where there is no frame.</summary>
    readonly int[] framespinResultArray = [.. Enumerable.Repeat(-1, Sheet1054.Cells)];
    List<ReelStopInfo> reelStopInfoList = [];
    /// <summary>
    /// Framed cells in the order in which they spin, which need not be the order of their numbers.
    /// </summary>
    List<int> spinOrderList = [];
    /// <summary>
    /// Coins heard since InitializeFeature. It picks the sound of the next coin and is capped at
    /// LinkCoins - 1, so later coins repeat the last sound.
    /// </summary>
    int directPaySymbolAppearSFXIndex;

    bool isLinkRespin => framespinResultArray.Count(id => Sheet1054.IsCoin(id)) >= Sheet1054.LinkCoins;

    public void InitializeFeature()
    {
        directPaySymbolAppearSFXIndex = 0;
        // Results come first, then the strips. The stops below are searched on those strips and
        // the coin values are written onto them, so both must follow FeedReels.
        SetupFrameholdResult();
        FeedReels();
        foreach ((int cell, ReelGroup.ReelInfo info) in frameholdReelGroup.reelInfoList.Index())
            info.reel.SceneObject.SetActive(spinOrderList.Contains(cell));
        reelStopInfoList = [.. spinOrderList.Select(cell => new ReelStopInfo(0, cell, FindStop(ReelAt(cell).reelStrip, framespinResultArray[cell]), 0))];
        slotMachine.coinManager.UpdateDPCoins(frameholdReelGroup);
    }

    /// <summary>The results belong to the frames in the order of their cells.</summary>
    public void SetupFrameholdResult()
    {
        spinOrderList = [.. slotMachine.GetFrameholdPositionList().Select(SlotMachine1054.ConvertSymbolPositionToReelIndex)];
        // Wipes the cells framed last time, so that their old results do not count towards
        // isLinkRespin.
        Array.Fill(framespinResultArray, -1);
        // Sorted cells are paired with results: frames on 7, 2 and 5 with results 10, 0 and 12
        // give 10 to cell 2, 0 to cell 5 and 12 to cell 7. Zip ends with the shorter list, so a
        // cell without a result stays at -1.
        foreach ((int cell, long id) in spinOrderList.Order().Zip(slotMachine.GetFrameholdResultList()))
            framespinResultArray[cell] = (int)id;
    }

    public IEnumerator StartFeature()
    {
        if (spinOrderList.Count == 0)
            yield break;
        spinOrderList.ForEach(cell => GetFrameSymbol(cell).SetVisual(SymbolVisualType.Idle, 0));
        sfxFrameSpin.Play();
        frameholdReelGroup.StartSpin(spinOrderList);
        yield return Wait.Seconds(firstSpinStopDelayTime);
        frameholdReelGroup.StopSpin(reelStopInfoList);
        while (frameholdReelGroup.IsBusy)
            yield return null;
        sfxFrameSpin.Stop();
        yield return null;
        if (isLinkRespin)
            frameInfoHistory.Push(GetCurrentFrameInfo());
    }

    public void EndFeature() => Array.ForEach(frameholdReelGroup.reelInfoList, info => info.reel.SceneObject.SetActive(false));

    public void ResultStart()
    {
        isFrameResult = true;
        foreach (int cell in spinOrderList)
        {
            Symbol symbol = slotMachine.GetBaseSymbol(SlotMachine1054.ConvertReelIndexToBaseReelPosition(cell));
            bool isWild = framespinResultArray[cell] == WILD_SYMBOL_ID;
            int look = (int)(isWild ? SymbolVisualIndex.FrameWild : SymbolVisualIndex.FrameNormal);
            if (isWild)
            {
                symbol.SetVisualDelegate(GetFrameSymbol(cell));
                cachedVisualDelegateSymbolList.Add(symbol);
            }
            // Hit is redirected to the frame look except for a wild over a symbol whose id ends in
            // LONG_SYMBOL_ID, which keeps its own Hit. Idle is redirected in both cases.
            if (!isWild || !symbol.id.EndsWith(SlotMachine1054.LONG_SYMBOL_ID, StringComparison.Ordinal))
                symbol.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Hit, look);
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Idle, look);
            symbol.SetVisual(SymbolVisualType.Idle, 0);
            cachedSubstituteVisualSymbolList.Add(symbol);
        }
        reelConverter.SetCustomDelegateTrigger();
    }

    /// <summary>Coins make way for what lies below them; those of a link come back when it begins.</summary>
    public IEnumerator DisappearFrameReelEffect()
    {
        ShowCoins(SymbolVisualType.Etc9);
        yield return Wait.Seconds(DisappearTime);
    }

    public void ClearVisualDelegateSymbols()
    {
        foreach (Symbol symbol in cachedVisualDelegateSymbolList)
        {
            // The wild on top may have been dimmed by a win.
            symbol.SetVisual(SymbolVisualType.Idle, 0);
            // Comes after the reset, which has to reach the frame's symbol while it still stands
            // in.
            symbol.ClearVisualDelegate();
        }
        cachedVisualDelegateSymbolList.Clear();
    }

    public void ClearCachedSubstituteVisualSymbols(bool isLockVisual, bool isSetIdle)
    {
        foreach (Symbol symbol in cachedSubstituteVisualSymbolList)
        {
            // Idle is set while its substitute is still there, so a lock is taken on the frame
            // look. Once the substitute is gone, isSetIdle asks for Idle again, now without it.
            symbol.SetVisual(SymbolVisualType.Idle, 0);
            if (isLockVisual)
                symbol.LockVisual();
            symbol.RemoveSubstituteVisual(SymbolVisualType.Idle, 0);
            if (isSetIdle)
                symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
        cachedSubstituteVisualSymbolList.Clear();
    }

    /// <summary>The frames that have won the link. A player who has left meanwhile gets them from the extras.</summary>
    public Dictionary<SymbolPosition, int> GetFrameInfo()
    {
        // Each stored link is handed out once, the newest first.
        if (frameInfoHistory.TryPop(out Dictionary<SymbolPosition, int>? frames))
            return frames;
        SetupFrameholdResult();
        return GetCurrentFrameInfo();
    }

    public void ConversionFrameReel(Dictionary<SymbolPosition, int> frameInfo)
    {
        FeedReels();
        for (int cell = 0; cell < Sheet1054.Cells; cell++)
        {
            SymbolPosition position = SlotMachine1054.ConvertReelIndexToBaseReelPosition(cell);
            // A cell without a frame reads as 0, the same as a result of 0, and its reel is
            // hidden. A wild hides its reel too, but shows on the main symbol; other ids appear on
            // the frame reel.
            int id = frameInfo.GetValueOrDefault(position);
            ReelAt(cell).SceneObject.SetActive(id is not (0 or WILD_SYMBOL_ID));
            if (id == WILD_SYMBOL_ID)
                slotMachine.GetBaseSymbol(position).SetVisual(SymbolVisualType.Idle, (int)SymbolVisualIndex.FrameWild);
            else if (id != 0)
                ReelAt(cell).ChangeMainSymbol(0, $"{id}").SetVisual(SymbolVisualType.Etc8, 0);
        }
    }

    public void HitDPSymbol() => ShowCoins(SymbolVisualType.Etc5);

    BaseReel ReelAt(int cell) => frameholdReelGroup.GetReel(cell)!;

    Symbol GetFrameSymbol(int cell) => ReelAt(cell).GetMainSymbol(0);

    /// <summary>
    /// A result of 0 names no symbol to look for, so the reel stops anywhere on the strip.
    /// </summary>
    int FindStop(ReelStrip strip, int id) => id == 0 ? Chance.Range(0, strip.Length) : reelStripHelper.FindStopIndexOnReelStrip(strip, [$"{id}"]);

    Dictionary<SymbolPosition, int> GetCurrentFrameInfo() => spinOrderList.ToDictionary(SlotMachine1054.ConvertReelIndexToBaseReelPosition, cell => framespinResultArray[cell]);

    void FeedReels()
    {
        reelStripFeed.Feed([.. Enumerable.Repeat(string.Join(',', Sheet1054.Unpack(slotMachine.extraDataManager.frameReelsRawData)), Sheet1054.Cells)]);
        foreach (BaseReel reel in frameholdReelGroup.reelInfoList.Select(info => info.reel))
        {
            // The cells share one strip, so a random start keeps them from all standing at the
            // same place.
            reel.reelStrip.Jump(Chance.Range(0, reel.reelStrip.Length));
            reel.Initialize();
        }
    }

    void ShowCoins(SymbolVisualType look)
    {
        // Reels without a frame are fed from the same strip and can hold coins too, so hidden ones
        // are left out.
        foreach (Symbol coin in frameholdReelGroup.ListShown().Where(symbol => symbol.isLink && symbol.SceneObject.ActiveInHierarchy))
            coin.SetVisual(look, 0);
    }

    /// <param name="symbolIndex">Counts the hidden rows too.</param>
    bool IsCoveredFrameWild(int reelIndex, int symbolIndex) => slotMachine.baseReelGroup.GetReel(reelIndex) is { } reel && reel.IsMainSymbol(symbolIndex)
        && framespinResultArray[SlotMachine1054.ConvertSymbolPositionToReelIndex(new(reelIndex, symbolIndex - reel.SubSymbolsHalfLength))] == WILD_SYMBOL_ID;

    void OnSlotMachineAwake()
    {
        // The index passed in counts hidden rows, so IsCoveredFrameWild takes SubSymbolsHalfLength
        // off first: with 1 hidden row above, index 3 means row 2.
        reelConverter.LongSymbolCondition = IsCoveredFrameWild;
        frameholdReelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    /// <summary>Each further coin rings higher.</summary>
    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        (change.reel.GetMainSymbol(0).isLink ? sfxAppearDirectPaySymbol[Math.Min(directPaySymbolAppearSFXIndex++, Sheet1054.LinkCoins - 1)] : sfxAppearNormalSymbol).Play();
        // The spin sound is shared, so it ends only with the last cell in spin order.
        if (change.reelIndex == spinOrderList[^1])
            sfxFrameSpin.Stop();
    }
}
