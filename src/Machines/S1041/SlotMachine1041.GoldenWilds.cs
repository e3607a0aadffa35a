/*
 * Lays gold over reels whose collection is full and takes it off when their bonus count has run
 * out. SetupGoldenWilds creates one GoldenWild1041 per reel, and UpdateGoldenWilds compares a list
 * of collection infos with what is shown. Its ignore flags let SpinStopState show from the current
 * list first and hide from the previous one later.
 */
namespace SlotGame.Machine.S1041;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The gold that lies over a reel for as long as it is wild.</summary>
partial class SlotMachine1041
{
    const int GOLDEN_SYMBOL_ID_MIN = 18;

    public float goldenWildShowDelayWhenAutoSpin = 0.15f;

    [Plays(GoldenWild1041.TRIGGER_IDLE, GoldenWild1041.TRIGGER_OFF)]
    public Animator goldenWildFrontTemplate;

    [Plays(GoldenWild1041.TRIGGER_IDLE, GoldenWild1041.TRIGGER_OFF)]
    public Animator goldenWildBackTemplate;
    public float goldenWildInterval = 0.25f;
    public float goldenWildHideDuration = 0.5f;
    public SoundPlayer goldenWildStartSFX;

    GoldenWild1041[] goldenWildList = [];

    void SetupGoldenWilds()
    {
        goldenWildList = new GoldenWild1041[Info.ReelColumn];
        for (int i = 0; i < goldenWildList.Length; i++)
        {
            goldenWildList[i] = new SceneObject(StringUtils.Format("GoldenWild({0})", $"{i}"), Transform).AddComponent<GoldenWild1041>();
            goldenWildList[i].Initialize(reelGroup.GetReel(i)!, goldenWildFrontTemplate, goldenWildBackTemplate, goldenWildHideDuration);
        }
        UpdateGoldenWilds(immediately: true, ignoreShow: false, ignoreHide: false, checkGoldenSymbols: true);
    }

    void UpdateGoldenWilds(bool immediately, bool ignoreShow, bool ignoreHide, bool checkGoldenSymbols) =>
        UpdateGoldenWilds(currCollectionInfoList, immediately, ignoreShow, ignoreHide, checkGoldenSymbols);

    void UpdateGoldenWilds(CollectionInfo[] infoList, bool immediately, bool ignoreShow, bool ignoreHide, bool checkGoldenSymbols)
    {
        for (int i = 0; i < infoList.Length; i++)
        {
            GoldenWild1041 wild = goldenWildList[i];
            bool isFull = infoList[i] is { bonusCount: >= 0, goldbarCount: CollectionHUD1041.MAX_GOLDBAR_COUNT };
            // Full bars with a bonusCount of 0 show a hidden wild, and the same values hide it on
            // a later call unless ignoreHide is set. The else keeps one call from doing both to a
            // reel.
            if (!wild.IsShow && isFull && !ignoreShow && (!checkGoldenSymbols || ContainsGoldenSymbolsInReel(i)))
                ShowGoldenWild(wild, immediately);
            else if (wild.IsShow && infoList[i].bonusCount <= 0 && !ignoreHide)
                (immediately ? wild.HideImmediately : (Action)wild.Hide)();
        }
    }

    void ShowGoldenWild(GoldenWild1041 wild, bool immediately)
    {
        if (immediately)
        {
            wild.ShowImmediately();
            return;
        }
        // Spins that start by themselves hold the gold back a little, and the sound gets the same
        // delay to stay in step.
        float delay = SpinsByItself ? goldenWildShowDelayWhenAutoSpin : 0;
        wild.Show(goldenWildInterval, delay);
        goldenWildStartSFX.PlayWithDelay(delay);
    }

    void HideAllGoldenWilds()
    {
        foreach (GoldenWild1041 wild in goldenWildList)
            wild.HideImmediately();
    }

    /// <summary>
    /// All main symbols have to be golden, not just one: ids 18, 27 and 28 pass, but a single "12"
    /// or an id that is no number fails the reel.
    /// </summary>
    bool ContainsGoldenSymbolsInReel(int reelIndex) => ListMainSymbols(reelIndex).All(symbol => int.TryParse(symbol.id, out int id) && id >= GOLDEN_SYMBOL_ID_MIN);
}
