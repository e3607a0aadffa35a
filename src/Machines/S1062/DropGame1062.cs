/*
 * Carries the flow shared by games whose drops have a pay each. SetDirectPay maps symbol ids to
 * pays, and ShowValue writes them on symbols as reels add them or cells hold them. In a spin,
 * SpinStartState comes first, then SpinPreStopState with the coming board, which sets isFullLink
 * and the cell to tease; OnReelStateEnd starts and stops that tease. OnHeld gathers the spin's
 * cells in landedCells for the subclass. LinkRespinEndState plays the double of a full board and
 * counts the pays into the win panel.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What collect win and upgrade win share: drops with values, the tease of the last cell, the double of a full board, the count.</summary>
public abstract class DropGame1062 : BoardGame1062
{
    const int LONG_SPIN_SYMBOL_NUM = 8, LONG_SPIN_SYMBOL_MAX_NUM = 9;
    const string EMPTY_SYMBOL_ID = "0";

    public SceneObject effectRoot;
    public ReelEffect reelEffect;
    public float afterDoubleUpDelay = 0.3f, doubleSymbolWinDelay = 0.4f, doubleWinDelay = 1, collectDPDelay = 0.35f, collectWinPanelDelay = 0.25f, dpTextDuration = 0.25f;
    public SoundPlayer dpSymbolAppearSFX, doubleUpSFX, endCollectSFX;

    protected readonly Dictionary<int, long> directPayDic = [];

    /// <summary>The cells that were held in this spin.</summary>
    protected readonly List<int> landedCells = [];

    protected bool isFullLink;
    bool isLongSpin;
    float reelEffectShowDelay;

    /// <summary>The cell that runs long, and the one that stops before it.</summary>
    int teased, teaseAfter = -1;

    /// <summary>Which of its held looks a symbol wears first.</summary>
    protected abstract int HeldLook { get; }

    public override void Initialize(SlotMachine1062 slotMachine)
    {
        base.Initialize(slotMachine);
        // SpinStartState overwrites this delay in the preset, so the first value is kept here for
        // Set to put back.
        reelEffectShowDelay = reelEffect.GetPreset(0).firstShowingDelay;
        foreach (BaseReel reel in Reels)
            reel.OnSymbolAdded.Add(added => ShowValue(added.symbol));
    }

    public void SetDirectPay(List<long> payList, List<long>? upgradePayList = null)
    {
        directPayDic.Clear();
        // Pays are given in the order of the ids: the third pay, k = 2, belongs to id FirstDrop +
        // 2. Without an upgrade list only drops get entries.
        foreach ((int k, long pay) in payList.Index())
            directPayDic[Sheet1062.FirstDrop + k] = pay;
        foreach ((int k, long pay) in (upgradePayList ?? []).Index())
            directPayDic[Sheet1062.FirstUpgrade + k] = pay;
    }

    public override void Set()
    {
        reelEffect.GetPreset(0).firstShowingDelay = reelEffectShowDelay;
        base.Set();
        isLongSpin = isFullLink = false;
        landedCells.Clear();
    }

    public override void ContinueRoutine(List<string> symbolIdList, List<long> payList)
    {
        base.ContinueRoutine(symbolIdList, payList);
        foreach ((int cell, Symbol held) in totalLinkSymbolList)
            CandyOf(held).SetNum(payList[cell], 0);
        // Restoring the cells ran OnHeld for each, which put them in landedCells; left there, they
        // would count as new in the next result.
        landedCells.Clear();
    }

    public override void SpinStartState()
    {
        base.SpinStartState();
        isLongSpin = false;
        reelEffect.type = spinOrder.Count == 1 ? ReelEffectType.ALWAYS : ReelEffectType.NONE;
        // With one cell left no other stops before it to start the tease, so the effect is set to
        // show without delay.
        if (spinOrder.Count == 1)
            reelEffect.GetPreset(0).firstShowingDelay = 0;
    }

    public void SpinPreStopState(List<string> symbolList)
    {
        int count = symbolList.Count(id => IsLinkSymbol(IdOf(id)));
        isFullLink = count == LONG_SPIN_SYMBOL_MAX_NUM;
        // Eight link symbols tease only if the empty cell stops last. With cells 1 and 8 spinning,
        // an empty 8 is teased once cell 1 ends its Spin state, while an empty 1 gives no tease.
        // At least one cell must still spin, or the index from the end throws.
        isLongSpin = isFullLink || count == LONG_SPIN_SYMBOL_NUM && symbolList.IndexOf(EMPTY_SYMBOL_ID) == spinOrder[^1];
        // Both cells are noted now because spinOrder shrinks as symbols are held.
        teaseAfter = isLongSpin && spinOrder.Count > 1 ? spinOrder[^2] : -1;
        teased = spinOrder[^1];
    }

    public IEnumerator LinkRespinEndState(List<long> payList)
    {
        int[] cells = [.. SPIN_ORDERS.Where(totalLinkSymbolList.ContainsKey)];
        if (isFullLink)
        {
            SetSpinText(0);
            doubleUpSFX.Play();
            yield return slotMachine.OpenDoubleUpPopup();
            yield return Wait.Seconds(afterDoubleUpDelay);
            ((DoublingFrame1062)frame).SetTwiceAllCoin();
            Array.ForEach(cells, cell => totalLinkSymbolList[cell].SetVisual(SymbolVisualType.Etc9, 0));
            yield return Wait.Seconds(doubleSymbolWinDelay);
            // The amounts come from payList by cell; nothing is multiplied here, so the list must
            // already hold the doubled pays.
            Array.ForEach(cells, cell => CandyOf(totalLinkSymbolList[cell]).SetNum(payList[cell], 0));
            yield return Wait.Seconds(doubleWinDelay);
        }
        long total = 0;
        foreach (int cell in cells)
        {
            totalLinkSymbolList[cell].SetVisual(SymbolVisualType.Hit, 0);
            endCollectSFX.Play();
            // The panel gets the running total: pays of 100 and 50 show 100, then 150.
            slotMachine.SetMiniGameWinPanel(total += payList[cell], collectWinPanelDelay);
            yield return Wait.Seconds(collectDPDelay);
        }
    }

    protected static CandySymbol1062 CandyOf(Symbol symbol) => symbol.GetComponent<CandySymbol1062>()!;

    protected static bool IsLinkDPSymbol(int id) => id is >= Sheet1062.FirstDrop and < Sheet1062.FirstUpgrade;

    protected static void Fly(SceneObjectPool<MovableEffect> pool, Vector3 from, Vector3 to)
    {
        MovableEffect effect = pool.Get();
        effect.Play(from, to, () => pool.Return(effect));
    }

    /// <summary>The held drops, or the other held symbols, of these cells in the order of their stops.</summary>
    protected Symbol[] ListHeld(IEnumerable<int> cells, bool drops) =>
        [.. SPIN_ORDERS.Intersect(cells).Select(cell => totalLinkSymbolList[cell]).Where(held => IsLinkDPSymbol(IdOf(held.id)) == drops)];

    protected override void OnHeld(int cell, Symbol held, Symbol below)
    {
        held.SetVisual(SymbolVisualType.Etc8, HeldLook);
        ShowValue(held);
        // The reel's own symbol stays under the held one, so its number is cleared lest two show.
        CandyOf(below).SetEmptyNum();
        landedCells.Add(cell);
    }

    /// <summary>The last cell is named here: the tease would look for it by the cells' numbers, not by the order of their stops.</summary>
    protected override void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel)
    {
        base.OnReelStateEnd(reelIndex, state, reel);
        if (state == ReelState.Spin && reelIndex == teaseAfter && !reelGroup.ignoreInterval)
            reelEffect.ShowWithDuration(0, teased, reelEffect.GetPreset(0).duration);
        else if (state == ReelState.Slowdown && reelIndex == teased)
            reelEffect.StopAll();
    }

    void ShowValue(Symbol symbol)
    {
        // A symbol without a direct pay is left as it is, and its candy isn't even looked up, so
        // it needs none.
        if (directPayDic.TryGetValue(IdOf(symbol.id), out long pay))
            CandyOf(symbol).SetNum(pay, 0);
    }
}
