namespace SlotGame.Machine.S1019;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Two reels merge, and then perhaps a third.</summary>
partial class SlotMachine1019
{
    /// <summary>The id of the cells that a big symbol covers.</summary>
    public string nullSymbolID = "";

    /// <summary>The strips of the merged reel, with commas between the ids.</summary>
    public string symbolChunks2X = "", symbolChunks3X = "";

    /// <summary>The separator before each reel.</summary>
    public DisplayToggle[] reelLines = [];
    public ExpandingLazer1019 expandingLazer;

    /// <summary>Before the first step, and after each.</summary>
    [Authored(Min = 3)] public float[] expandingDelays = [0.6f, 0.7f, 0.9f];
    public SoundPlayer expandingSFX2, expandingSFX3, expandingStopSFX;
    public Vector3 rootDefaltScale = Vector3.One, rootZoomScale = Vector3.One;
    public float inDuration = 0.3f, outDuration = 0.3f;
    public Ease inEase = Ease.OutCubic, outEase = Ease.OutCubic;

    readonly Dictionary<string, string> bigSymbolMap2x = MapBigSymbols(2), bigSymbolMap3x = MapBigSymbols(3);
    string[] bigReelStrip2x = [], bigReelStrip3x = [];
    BigSymbolReelMaker bigMaker;
    int startIndex = -1, bigSize = -1;
    SoundPlayer? expandingSFX;

    public static string BigID(int id, int size) => $"{size * 10 + id}";

    static Dictionary<string, string> MapBigSymbols(int size) => Enumerable.Range(1, Sheet1019.LastPlain).ToDictionary(id => $"{id}", id => BigID(id, size));

    bool IsBig(Symbol symbol) => bigSymbolMap2x.ContainsValue(symbol.id) || bigSymbolMap3x.ContainsValue(symbol.id);

    void SetupBigSymbols()
    {
        bigReelStrip2x = symbolChunks2X.Split(',');
        bigReelStrip3x = symbolChunks3X.Split(',');
        bigMaker = new BigSymbolReelMaker(this, reelGroup).SetNullSymbol(nullSymbolID);
    }

    /// <summary>Whether the last record has merged reels.</summary>
    bool ReadMerge()
    {
        bool isTold = Info.GetExtrasCount() >= Sheet1019.BigSize.End;
        startIndex = isTold ? (int)Sheet1019.BigReel.In(Info.extras) : -1;
        bigSize = isTold ? (int)Sheet1019.BigSize.In(Info.extras) : -1;
        return startIndex >= 0 && bigSize is 2 or 3;
    }

    /// <summary>Who comes back finds the big symbols of the last spin.</summary>
    void RestoreBigSymbols()
    {
        if (!ReadMerge())
            return;
        ShowReelLines(bigSize);
        bigMaker.SetBigSymbolIDMap(bigSize == 2 ? bigSymbolMap2x : bigSymbolMap3x).RestoreBigSymbols(startIndex, bigSize);
        StopBigSymbol();
    }

    IEnumerator Expand()
    {
        if (!ReadMerge())
            yield break;
        reelEffect.Disable(0);
        expandingLazer.Show(reelGroup.GetReel(startIndex)!.Transform.Position);
        expandingSFX = bigSize == 3 ? expandingSFX3 : expandingSFX2;
        expandingSFX.Play();
        yield return Wait.Seconds(expandingDelays[0]);
        for (int size = 2; size <= bigSize; size++)
        {
            ShowReelLines(size);
            bigMaker.SetReelStrip(size == 2 ? bigReelStrip2x : bigReelStrip3x).SetBigSymbolIDMap(size == 2 ? bigSymbolMap2x : bigSymbolMap3x).StartBigSymbol(startIndex, size);
            yield return expandingLazer.Up();
            yield return Wait.Seconds(expandingDelays[size - 1]);
        }
    }

    /// <summary>All but those between so many merged reels.</summary>
    void ShowReelLines(int merged)
    {
        for (int i = 0; i < reelLines.Length; i++)
            reelLines[i].SetOn(i <= startIndex || i >= startIndex + merged);
    }

    void EndExpansion(int reelIndex)
    {
        if (reelIndex != startIndex || expandingSFX is null)
            return;
        expandingSFX.Stop();
        expandingSFX = null;
        expandingLazer.Hide();
        expandingStopSFX.Play();
        if (inDuration <= 0 || rootZoomScale == rootDefaltScale)
            return;
        Tweens.Kill(root);
        root.TweenScale(rootZoomScale, inDuration).SetEase(inEase).OnComplete(() => root.TweenScale(rootDefaltScale, outDuration).SetEase(outEase));
    }

    void StopBigSymbol()
    {
        // A line can end on the first of the merged reels, so the empty cells of that one have to light their big symbol too.
        BaseReel first = reelGroup.GetReel(startIndex)!;
        for (int row = 0; row < first.AllSymbolsLength; row++)
            if (reelGroup.GetReel(startIndex + 1)!.GetSymbol(row).GetVisualDelegate() is { } big && big != first.GetSymbol(row))
                first.GetSymbol(row).SetVisualDelegate(big);
        bigMaker.StopBigSymbol(true);
        reelEffect.Enable(0);
    }
}
