/*
 * Runs the link from set-up to clean-up on a grid where each cell is a reel of its own.
 * InitializeEnter has to come before Initialize, which fills the grid and holds the paying cells;
 * a respin then goes through SpinStart, SpinPreStop, SpinStop and SpinEnd, and LinkEnd gives the
 * grid back. Landing symbols come in beside that path through OnReelStateEnd, and SetVisualAppear
 * holds them. Both sides share stickyList, the free cells, appearingCount and isResetCount, so
 * SpinEnd waits for the landings before it chooses between another respin and the payout.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Plays the link on forty one-cell reels, with a server spin for each respin.</summary>
public sealed partial class LinkFeature1061 : Component
{
    const string WHEEL_SYMBOL_ID = "34", SYMBOL_ID_UNLOCK = "35", SYMBOL_ID_UPGRADE = "36", EMPTY_SYMBOL_ID = "0";
    const int COLUMN_COUNT = Sheet1061.Columns, NORMAL_REEL_CONVERT_COUNT = 20, STICKY_MAX_ORDER = 18;
    const SymbolVisualType loopVisual = SlotMachine1061.loopVisual, linkInVisual = SymbolVisualType.Etc3;

    /// <summary>Seconds before the first column stops, and before each further one.</summary>
    const float FirstStop = 0.6f, NextStop = 0.17f;

    static readonly int[] STICKY_ORDER_DEFAULT = [11, 12, 13, 14, 15, 16, 17, 18];

    public SlotMachine1061 slotMachine;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;
    public string defaultReelStrip = "";

    /// <summary>By row, from the top.</summary>
    public Transform[] stickyRoots = [];
    public SortingGroup[] stickyRootsOrder = [];
    public LinkHUD1061 purpleLinkHUD, normalLinkHUD;
    public LockRowManager1061 lockRowManager;
    public SceneObject spinPanel;

    /// <summary>Tell the powers of the purple, the red and the blue pot.</summary>
    public SceneObject[] powerSigns = [];
    public SoundPlayer appearSound;
    public float initDelayTime = 0.3f, initIntervalDelayTime = 0.5f, appearTime = 0.433f, spinStartDelayTime = 0.05f, spinEndDelayTime = 0.08f;
    public float retriggerTime = 0.35f, retriggerDelayTime = 0.5f;

    readonly List<StickySymbolInfo> stickyList = [];
    ExtraInfo1061 extraInfo;
    LinkSymbolManager1061 linkSymbolManager;
    LinkGrid grid;
    LinkHUD1061 currentLinkHUD;
    /// <summary>
    /// Set when a symbol lands in an open row, read by OnRetrigger and cleared at the end of
    /// SpinEnd.
    /// </summary>
    bool isResetCount;
    /// <summary>
    /// Landings not yet settled. SpinEnd can't go on while it is above 0.
    /// </summary>
    int appearingCount;

    public bool IsInitializeEnd { get; private set; }

    /// <summary>The cells that still turn, column by column.</summary>
    List<int> spinOrder => grid.Free;

    public void InitializeEnter(ExtraInfo1061 extraInfo, LinkSymbolManager1061 linkSymbolManager)
    {
        this.extraInfo = extraInfo;
        this.linkSymbolManager = linkSymbolManager;
        spinPanel.SetActive(false);
        grid = new LinkGrid(slotMachine, reelGroup, COLUMN_COUNT);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    /// <param name="startSymsList">The grid that has started the link; none when the player comes back into it.</param>
    public IEnumerator Initialize(List<string>? startSymsList)
    {
        bool init = startSymsList is not null;
        spinPanel.SetActive(true);
        IsInitializeEnd = isResetCount = false;
        foreach ((int row, SortingGroup root) in stickyRootsOrder.Index())
            root.sortingOrder = STICKY_ORDER_DEFAULT[row];
        // Each pot is one bit: a feature of 5 shows signs 0 and 2 and hides sign 1.
        foreach ((int pot, SceneObject sign) in powerSigns.Index())
            sign.SetActive(((int)extraInfo.CurrentPotFeature >> pot & 1) != 0);
        yield return null;

        lockRowManager.Initialize(extraInfo, this, init);
        grid.TakeOver();
        grid.Reset();
        SetupReels(startSymsList);
        currentLinkHUD = extraInfo.IncludePurplePot ? purpleLinkHUD : normalLinkHUD;
        StartRoutine(currentLinkHUD.Open(slotMachine.Info.LinkRespinRemainCount, init));
        yield return Wait.Seconds(initIntervalDelayTime);

        // Upgrade symbols are left out; what they added comes back through ResultUpgradeValue on
        // the other cells.
        foreach (int cell in grid.Order.Where(cell => grid.SymbolAt(cell).id != SYMBOL_ID_UPGRADE && PayValueOf(cell) != 0))
            SetStickySymbol(cell, true);
        ShowHeldCoins();
        StartRoutine(DrawLine());
        if (init && extraInfo.IncludeBluePot)
        {
            // The rows open for the player to see.
            while (slotMachine.IsStartPopupOpen)
                yield return null;
            yield return lockRowManager.SetIncludeBluePotDisable();
        }
        IsInitializeEnd = true;
        yield return Wait.Seconds(initDelayTime);
    }

    public IEnumerator SpinStart()
    {
        // Has to come before the cells turn: OnUpgradeClose lets go of the upgrade symbols, whose
        // cells may still be among the free ones.
        onUpgradeEnd?.Invoke();
        onUpgradeEnd = null;
        grid.SpinFreeCells();
        // The third column stops 0.6 + 0.17 + 0.17 = 0.94 seconds in.
        grid.JoinColumns(column => column == 0 ? FirstStop : NextStop);
        yield return Wait.Seconds(spinStartDelayTime);
        currentLinkHUD.CountDown();
    }

    public void SpinPreStop()
    {
        if (slotMachine.Info.IsReelChanged)
            grid.Feed(feed, defaultReelStrip);
    }

    public void SpinStop() => grid.StopFreeCells();

    public IEnumerator SpinEnd()
    {
        yield return Wait.Seconds(spinEndDelayTime);

        // Chains and pays go by what is held and open, so both have to be settled.
        while (appearingCount > 0 || lockRowManager.IsOpening)
            yield return null;
        yield return UpgradeSymbolAppear();
        ShowHeldCoins();
        // Another respin needs both a remaining count and a free cell; a full grid is paid out at
        // once, even with respins left.
        yield return !slotMachine.Info.IsLinkRespinEnd && spinOrder.Count > 0 ? OnRetrigger() : OnResult();
        yield return Wait.Seconds(spinEndDelayTime);
        // Cleared after OnRetrigger has read it, so that the next respin starts anew.
        isResetCount = false;
    }

    public void LinkEnd()
    {
        // Comes before Release, since it asks the grid which cells hold copies.
        RemoveStickySymbol();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        foreach (Component part in (Component[])[currentLinkHUD, spinPanel.Transform])
            part.SceneObject.SetActive(false);
        sumPanel.SetActive(false);
        grid.Release();
        chainController.Initialize();
        onUpgradeEnd = null;
    }

    /// <summary>What only passes by on a turning cell doesn't count.</summary>
    public List<Symbol> GetLinkSymbolToRow(int rowIndex) =>
    [
        .. Enumerable.Range(rowIndex * COLUMN_COUNT, COLUMN_COUNT)
            .Where(cell => grid.ReelAt(cell) is { IsSpinning: false, CurrentState: not ReelState.Slowdown }).Select(grid.SymbolAt).Where(symbol => symbol.isLink),
    ];

    /// <summary>
    /// The blue pot makes every row count, whatever the locks say.
    /// </summary>
    bool IsValidAppear(int cell) => extraInfo.IncludeBluePot || lockRowManager.IsValidLockRow(cell / COLUMN_COUNT);

    long PayValueOf(int cell) => extraInfo.GetRespinInfo(cell)?.PayValue ?? 0;

    void SetupReels(List<string>? startSymsList)
    {
        grid.Feed(feed, defaultReelStrip);
        grid.Initialize();
        // The start grid fills the cells from 20 on: cell 23 shows its symbol 3, while cell 19
        // gives index -1, finds nothing and shows a drawn ordinary symbol. Symbols known to the
        // manager are turned into normal link symbols.
        if (startSymsList is not null)
            grid.Show(cell => startSymsList.ElementAtOrDefault(cell - NORMAL_REEL_CONVERT_COUNT) is not { } id ? SlotMachine1061.DrawOrdinaryID()
                : linkSymbolManager.GetLinkSymbolInfo(id) is null ? id : LinkSymbolManager1061.ParseNormalLinkSymbolID(id));
        else if (slotMachine.Info.GetSyms() is { } syms && syms.Length == reelGroup.Column)
            grid.Show(cell => $"{syms[cell]}");

        foreach (int cell in grid.Order)
        {
            // The record wins over the symbol shown: a cell that pays but shows no link symbol
            // gets the one for its pay value, or a coin if none is known.
            if (!grid.SymbolAt(cell).isLink && PayValueOf(cell) != 0)
                grid.ReelAt(cell).ChangeMainSymbol(0, linkSymbolManager.GetLinkSymbolInfo(PayValueOf(cell))?.id ?? $"{Sheet1061.Coin}");
            if (LinkSymbolManager1061.GetLinkSymbol(grid.SymbolAt(cell)) is not { } link)
                continue;
            link.Show(PayValueOf(cell));
            if (startSymsList is not null)
                link.Symbol.SetVisual(linkInVisual, 0);
        }
    }

    /// <summary>A symbol with a wheel stays itself, so that its wheel turns on; others leave a copy over a blank cell.</summary>
    void SetStickySymbol(int cell, bool init)
    {
        var reel = (VerticalReel1061)grid.ReelAt(cell);
        Symbol sticky = reel.GetMainSymbol(0);
        // A second call for a held cell ends here, so it isn't entered in stickyList twice.
        if (reel.IsStickyMainSymbol(0) || !sticky.isLink || extraInfo.GetRespinInfo(cell) is not { } record)
            return;
        if (linkSymbolManager.GetLinkSymbolInfo(sticky.id) is { IsWheelType: true } or { IsUpgrade: true })
        {
            reel.AddStickyMainSymbol(0, sticky, sticky.Transform.Position).Transform.SetParent(reel.GetWheelReelTransform(), true);
            linkSymbolManager.UpdateShowingWheelSymbol_Link(LinkSymbolManager1061.GetLinkSymbol(sticky)!, cell);
        }
        else
        {
            // From here on sticky is the copy. It is given the root of its row, whose order
            // OnResult raises.
            sticky = grid.Hold(cell, stickyRoots[cell / COLUMN_COUNT], EMPTY_SYMBOL_ID);
            sticky.SetAdditionalSortingOrder(0);
        }
        sticky.AddSubstituteVisual(SymbolVisualType.Idle, 0, loopVisual, 0);
        sticky.SetVisual(SymbolVisualType.Idle, 0);
        LinkSymbol1061 link = LinkSymbolManager1061.GetLinkSymbol(sticky)!;
        // Resets the upgrade amount, so SetUpgradeValue has to follow it.
        link.Show(record.PayValue);
        // In play the chain adds its amount itself in UpgradeSymbolAppear; adding it here too
        // would show it twice.
        if (init)
            link.SetUpgradeValue(record.ResultUpgradeValue, false);
        stickyList.Add(new StickySymbolInfo(cell, link));
        // A symbol with no pay value, though held for now, stays among the free cells and turns
        // again.
        if (record.PayValue != 0)
            spinOrder.Remove(cell);
    }

    /// <summary>The copies go with the grid; a symbol that has stayed itself still belongs to its reel.</summary>
    void RemoveStickySymbol()
    {
        foreach (StickySymbolInfo held in stickyList.Where(held => !grid.Held.Contains(held.ReelIndex)))
            grid.ReelAt(held.ReelIndex).RemoveAllStickySymbols(false);
        stickyList.Clear();
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown && change.reel.GetMainSymbol(0) is { isLink: true } symbol)
            StartRoutine(SetVisualAppear(symbol, change.reelIndex));
    }

    IEnumerator SetVisualAppear(Symbol symbol, int cell)
    {
        appearingCount++;
        // Once set by one landing it stays set; a symbol behind a lock doesn't renew the respins.
        isResetCount |= IsValidAppear(cell);
        appearSound.Play();
        symbol.SetVisual(SlotMachine1061.appearVisual, 0);
        UpdateLockRow(symbol, cell);
        yield return Wait.Seconds(appearTime);
        // Coins behind a lock are held too, but an upgrade symbol there isn't. The row is tested
        // after the wait, so a lock opened meanwhile counts.
        if (symbol.id != SYMBOL_ID_UPGRADE || IsValidAppear(cell))
            SetStickySymbol(cell, false);
        // Looks the symbol up again, as holding may have changed what the cell shows.
        grid.SymbolAt(cell).SetVisual(loopVisual, 0);
        // Lowered before the last wait, which therefore doesn't hold up SpinEnd.
        appearingCount--;
        yield return Wait.Seconds(retriggerDelayTime);
    }

    void UpdateLockRow(Symbol symbol, int cell)
    {
        // A symbol behind a lock doesn't help to open one, and with the blue pot there is nothing
        // to open.
        if (extraInfo.IncludeBluePot || !IsValidAppear(cell))
            return;
        if (symbol.id == SYMBOL_ID_UNLOCK)
            lockRowManager.OnAppearUnlock();
        else
            lockRowManager.OnAppearSymbol(1);
    }

    IEnumerator OnRetrigger()
    {
        if (!isResetCount)
            yield break;
        currentLinkHUD.CountReset(slotMachine.Info.LinkRespinRemainCount);
        yield return Wait.Seconds(retriggerTime);
    }

    sealed record StickySymbolInfo(int ReelIndex, LinkSymbol1061 linkSymbol)
    {
        public bool isUpgrade => linkSymbol.Symbol.id == SYMBOL_ID_UPGRADE;
    }
}
