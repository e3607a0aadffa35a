/*
 * Runs the link from taking over the reels to paying what they hold. InitiailizeEnter comes first,
 * since it stores the managers and makes the grid, and Initialize then sets up the cells. Each
 * respin goes through SpinStart, SpinPreStop, SpinStop and SpinEnd, and LinkEnd gives the reels
 * back. SPIN_ORDER keeps the full order of the cells for paying, while grid.Free shrinks as cells
 * get a value, and only the cells left in it go on spinning. SpinEnd either adds retriggers or,
 * when the link is over, collects the held symbols one by one.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Plays a link on one-cell reels, one server spin for each respin, and collects its symbols at the end.</summary>
public sealed class LinkFeature1052 : Component
{
    const string RETRIGGER_SYMBOL_ID = "35";
    const string defaultReelStrip =
        "1,1,1,5,3,7,7,2,1,1,9,3,6,7,6,14,1,1,6,3,7,7,7,6,6,4,4,4,7,6,2,7,7,2,7,7,2,7,7,2,2,6,6,6,6,7,11,2,7,4,7,6,6,9,2,1,7,1,5,1,1,6,6,3,4,21,1,3,7,7,1,9,1,6,1,7,7,2,1,7";

    const SymbolVisualType resultVisual = SymbolVisualType.Etc2;

    /// <summary>Seconds before the first column stops, and before each further one.</summary>
    const float FirstStop = 0.7f, NextStop = 0.22f;

    public SlotMachine1052 slotMachine;
    public ReelGroup reelGroup;
    public ReelStripFeed feed;
    public LinkHUD1052 linkHUD;
    public string spin_orders = "";
    public StickyManager1052 stickyManager;
    public SceneObject reelAppearFx;
    [Plays("LinkStart", "ReelAppear")] public Animator bgLinkLinkFxAnim;
    public CoinFlights coinFlights;
    public float initDelayTime = 0.05f, spinStartDelayTime = 0.15f, spinEndDelayTime = 0.2f, resultSymbolTime = 0.05f, resultEndDelayTime = 0.8f, resultStartDelayTime = 0.7f;
    public float appearTime = 0.433f, retriggerTime = 0.8f, appearFxTime = 2, bottomUIOpenTime = 0.5f;
    public SoundPlayer resultSounds, reelFXSound, jackpotBellSound, appearSound;

    ExtraInfo1052 extraInfo;
    LinkSymbolManager1052 linkSymbolManager;
    LinkGrid grid;
    List<int> SPIN_ORDER = [];
    /// <summary>
    /// True once the entry effect has played or is to be left out, so that SpinStart plays it at
    /// most once per link.
    /// </summary>
    bool isLinkAppearFx;
    int appearingCount;

    public void InitiailizeEnter(LinkSymbolManager1052 linkSymbolManager, ExtraInfo1052 extraInfo)
    {
        this.linkSymbolManager = linkSymbolManager;
        this.extraInfo = extraInfo;
        grid = new LinkGrid(slotMachine, reelGroup, Sheet1052.Columns);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    /// <param name="startOtherFeature">False when the player comes back into the link.</param>
    public IEnumerator Initialize(List<string>? startSymsList, bool startOtherFeature)
    {
        yield return null;
        isLinkAppearFx = !startOtherFeature;
        if (startSymsList is not null)
            yield return Wait.Seconds(initDelayTime);
        grid.TakeOver();
        SetupSpinOrder();
        SetupReelGroup(startSymsList);
        foreach (int cell in SPIN_ORDER)
        {
            // Not waited for, so the cells are set up side by side. RemoveSpinOrder may shorten
            // grid.Free here because the loop runs over SPIN_ORDER, a list of its own.
            StartRoutine(stickyManager.OnSticky(grid.ReelAt(cell), cell, 0, true));
            RemoveSpinOrder(cell);
        }
        linkHUD.OnStart(extraInfo.GetRemainRespinCount());
        bgLinkLinkFxAnim.ResetAllTriggers();
        if (!isLinkAppearFx)
            bgLinkLinkFxAnim.SetTrigger("LinkStart");
    }

    public IEnumerator SpinStart()
    {
        if (!isLinkAppearFx)
        {
            reelAppearFx.SetActive(true);
            bgLinkLinkFxAnim.SetTrigger("ReelAppear");
            reelFXSound.Play();
            yield return Wait.Seconds(appearFxTime);
            reelAppearFx.SetActive(false);
            isLinkAppearFx = true;
        }
        grid.SpinFreeCells();
        // The delays add up: with 0.7 and 0.22 the columns stop after about 0.7, 0.92, 1.14
        // seconds and so on.
        grid.JoinColumns(column => column == 0 ? FirstStop : NextStop);
        yield return Wait.Seconds(spinStartDelayTime);
        linkHUD.SetCount();
    }

    public void SpinPreStop()
    {
        if (slotMachine.Info.IsReelChanged)
            grid.Feed(feed, defaultReelStrip);
    }

    public void SpinStop()
    {
        slotMachine.SetCachedJackpot();
        grid.StopFreeCells();
    }

    public IEnumerator SpinEnd()
    {
        // What has just landed has to be held before it can be collected.
        while (appearingCount > 0)
            yield return null;
        // A board without a free cell is paid at once, even if respins are left, as there is
        // nothing more to spin.
        yield return !slotMachine.Info.IsLinkRespinEnd && grid.Free.Count > 0 ? OnRetrigger() : OnResult();
        yield return Wait.Seconds(spinEndDelayTime);
    }

    public void LinkEnd()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        grid.Release();
    }

    void SetupSpinOrder()
    {
        // Needs whole numbers between commas, such as "3, 0, 7"; spaces are trimmed, and int.Parse
        // throws on anything else.
        SPIN_ORDER = [.. spin_orders.Split(',', StringSplitOptions.TrimEntries).Select(int.Parse)];
        grid.Free.Clear();
        grid.Free.AddRange(SPIN_ORDER);
    }

    void SetupReelGroup(List<string>? startSymsList)
    {
        grid.Feed(feed, defaultReelStrip);
        grid.Initialize();
        List<string> ids = startSymsList ?? [.. (slotMachine.Info.GetSyms() ?? []).Select(id => $"{id}")];
        // Without exactly one id for each cell, nothing is put on the grid here. Scatters are
        // replaced by an ordinary symbol.
        if (ids.Count == reelGroup.Column)
            grid.Show(cell => ids[cell] == $"{Sheet1052.Scatter}" ? SlotMachine1052.DrawOrdinaryID() : ids[cell]);
    }

    void RemoveSpinOrder(int cell)
    {
        // A jackpot's value is below zero and holds its cell just as coins do; a cell with no
        // record or with 0 goes on spinning.
        if (extraInfo.GetRespinInfo(cell, 0) is { PayValue: not 0 })
            grid.Free.Remove(cell);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        if (change.reel.GetMainSymbol(0) is { isLink: true } symbol)
            StartRoutine(SetVisualAppear(change.reel, symbol, change.reelIndex));
        // Goes by the server's record and not by the symbol seen, so it runs for each reel that
        // has slowed down.
        RemoveSpinOrder(change.reelIndex);
    }

    IEnumerator SetVisualAppear(BaseReel reel, Symbol symbol, int cell)
    {
        // Has to be matched by the decrement at the end: if the routine stopped in between,
        // SpinEnd would never get past its wait.
        appearingCount++;
        appearSound.Play();
        symbol.SetVisual(SlotMachine1052.appearVisual, 0);
        symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SlotMachine1052.loopVisual, 0);
        yield return Wait.Seconds(appearTime);
        yield return StartRoutine(stickyManager.OnSticky(reel, cell, 0, false));
        appearingCount--;
    }

    IEnumerator OnRetrigger()
    {
        // Each match adds one spin, 0.8 seconds apart by default, so two on the board take the
        // counter from 0 to 2.
        foreach (Symbol symbol in Enumerable.Range(0, reelGroup.Column).Select(grid.SymbolAt).Where(symbol => symbol.id == RETRIGGER_SYMBOL_ID))
        {
            symbol.SetVisual(SymbolVisualType.Hit, 0);
            coinFlights.Fly(symbol.Transform.Position, linkHUD.count.Transform.Position);
            linkHUD.AddCount();
            yield return Wait.Seconds(retriggerTime);
        }
    }

    IEnumerator OnResult()
    {
        extraInfo.SetOverlapLinkJackpotList();
        yield return Wait.Seconds(resultStartDelayTime);
        slotMachine.OnLinkBottomUI();
        linkHUD.OnClose();
        yield return Wait.Seconds(bottomUIOpenTime);
        foreach (StickyManager1052.StickyLinkSymbol held in stickyManager.GetStickySymbols().OrderBy(held => SPIN_ORDER.IndexOf(held.ReelIndex)).ToArray())
        {
            if (extraInfo.GetRespinInfo(held.ReelIndex, 0) is { } record)
                yield return Collect(held.symbol, record);
            yield return Wait.Seconds(resultSymbolTime);
        }
        yield return Wait.Seconds(resultEndDelayTime);
    }

    IEnumerator Collect(LinkSymbol1052 symbol, ExtraInfo1052.RespinInfo record)
    {
        bool isWheel = record.PayValue == Sheet1052.WheelPay;
        // For a symbol that is not a wheel, 5000 pays 5000 coins, and -5 is the Mini grade, whose
        // coins are looked up below. A wheel takes its WheelValue through the same two cases.
        long coins = isWheel ? record.WheelValue : record.PayValue;
        // A wheel turns to its prize instead, and gets the result visual only if that prize is a
        // jackpot.
        if (!isWheel)
            ShowResult(symbol);
        else if (linkSymbolManager.GetLinkSymbolInfo(coins) is { } stop)
            yield return symbol.OnSpinResult(stop.id);
        if (coins < 0)
        {
            int grade = (int)coins;
            coins = isWheel ? slotMachine.GetCachedJackpotCoins(grade, record.JackpotValue) : extraInfo.GetOverlapLinkJackpot(grade);
            jackpotBellSound.Play();
            yield return slotMachine.OpenLinkJackpotPopup(grade, coins);
            ShowResult(symbol);
        }
        coinFlights.Fly(symbol.Transform.Position, slotMachine.linkBottomUI.coinText.Transform.Position);
        yield return slotMachine.SetLinkWinCoin(coins);
    }

    void ShowResult(LinkSymbol1052 symbol)
    {
        symbol.Symbol.SetVisual(resultVisual, 0);
        resultSounds.Play();
    }
}
