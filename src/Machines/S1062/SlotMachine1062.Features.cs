/*
 * Moves the machine between its modes, both on entry and after a spin. On entry, PostInitialize
 * rebuilds slotMode and the stored candy positions from the record, then EnterState brings back
 * totals and visuals. After a spin, GetStateBeforeEnd sends a newly hit candy to
 * StartMiniGameState, which switches slotMode and hands over to the link respin or free spin
 * states. Free games won by scatters get their mode only in FreespinStartState. Since slotMode
 * decides which grid of the record is read, the order of reads and mode changes matters
 * throughout.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How free games and small games begin, also for a player who comes back to one.</summary>
partial class SlotMachine1062
{
    /// <summary>
    /// Spelled like the coroutine StartMiniGameState, which nothing calls directly, so rename both
    /// together.
    /// </summary>
    const string MINI_GAME_START_STATE = "StartMiniGameState";

    public float miniGamePopupDelay = 0.8f, miniGameSetDelay = 0.7f, miniGameContinueDelay = 1, setFreeBackgroundDelay = 0.4f;
    public SoundPlayer introSFX, freePopupOpenSFX, candyFreePopupOpenSFX, scatterHit;

    protected override void PostInitialize(EnterData enterData)
    {
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        potTrailEffectPool = potTrailEffect.PoolOfCopies(potTrailEffectRoot, POT_TRAIL_EFFECT_MAX_NUM);
        foreach (MiniGame1062 game in (MiniGame1062[])[spinMatchMiniGame, collectWinMiniGame, upgradeWinMiniGame, majorWinMiniGame])
            game.Initialize(this);
        // Has to come before the lines below: GetExTotalFreeCoin, IsNowFreeGame and MiniGame all
        // depend on the slotMode that is restored here.
        RestoreModes();
        info1062.IgnoreFeatureCoin(GetExTotalFreeCoin());
        info1062.TotalScatterFreeCoins += enterData.free_coin;
        backgroundControl.pot.SetPot(potStep = GetPotStep());
        // A null list also differs from the cell count, so free games without a full grid of
        // symbols take theirs from the free grid of the record.
        if (IsNowFreeGame() && enterData.syms?.Length != Sheet1062.Cells)
            info1062.SetSymList(enterData.syms = [.. GetSymbolIDList(forceFree: true).Select(id => (int)id)]);

        // Reels that are hidden can't be filled.
        if (IsMiniGame(slotMode))
            InitializeMainReels();
        backgroundControl.Set(slotMode);
        MiniGame?.SetReelGroup();
        MiniGame?.SetReelStrip(enterData.reels);
        SetIgnorePayline();
        base.PostInitialize(enterData);
    }

    protected override IEnumerator EnterState()
    {
        introSFX.Play();
        if (MachineUI is not null)
            backgroundControl.SetWinPanel(MachineUI.Root);
        if (!IsMiniGame(slotMode))
        {
            SetCandySymbol();
            MakePopCandySymbolList();
            ShowAllPopped();
        }
        // Runs for free games too, not just small games; there MiniGame is null and its calls do
        // nothing.
        if (slotMode != SlotMode.Normal)
            yield return ContinueMiniGameRoutine();
        yield return base.EnterState();
    }

    /// <summary>
    /// A candy that starts something goes ahead of whatever the base class would choose, so
    /// scatters hit on the same spin have to wait.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        CheckStartMiniGame() ? MINI_GAME_START_STATE : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    protected override IEnumerator ScatterState()
    {
        bool hasScatters = GetScatterSymbolCount() >= SCATTER_COLLECT_NUM;
        // Silent only when an extra spin came without enough scatters, which means a candy gave
        // it.
        if (hasScatters || !Info.IsExtraSpin)
            scatterHit.Play();
        if (hasScatters)
            yield return base.ScatterState();
        else
            NextState(Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    /// <summary>
    /// A next mode of Normal means that no candy feature is due, so the free games belong to
    /// scatters. For candy free games StartMiniGameState has set Free already, and it must not be
    /// overwritten.
    /// </summary>
    protected override IEnumerator FreespinStartState()
    {
        if (GetNextSlotMode() == SlotMode.Normal)
            slotMode = SlotMode.Scatter;
        return base.FreespinStartState();
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        // Small games have shown their own popup in StartMiniGameState.
        if (!IsNowFreeGame())
            yield break;
        (slotMode == SlotMode.Scatter ? freePopupOpenSFX : candyFreePopupOpenSFX).Play();
        yield return WaitForClose(OpenOwnPopup<FreeStart1062>(POPUP_FREE_START, popup =>
        {
            backgroundControl.PlayFreeBgm();
            popup.Initialize(Info.FreespinTotalCount, holdType == HoldType.Off, useVibrate, true);
            popup.SetChangeBackgroundCallback(setFreeBackgroundDelay, () => backgroundControl.Set(slotMode));
        }));

        // The back key can close the popup before it has called back.
        if (backgroundControl.CurrentMode != slotMode)
            backgroundControl.Set(slotMode);
    }

    /// <summary>A candy has announced its free games itself.</summary>
    protected override IEnumerator ExtraspinState()
    {
        // SpinStartState noted the total when the spin began, so a different total now means that
        // spins were added.
        if (exFreespinTotalCount != Info.FreespinTotalCount)
            yield return base.ExtraspinState();
        else
            NextState(SlotMachineState.IDLE);
    }

    protected override IEnumerator OpenExtraSpinPopup()
    {
        // With 10 spins noted and 15 now, the popup shows 5. The new total is stored at once, so
        // the same 5 aren't announced again.
        int spins = Info.FreespinTotalCount - exFreespinTotalCount;
        exFreespinTotalCount = Info.FreespinTotalCount;
        return WaitForClose(OpenOwnPopup<FreeRetrigger1062>(POPUP_RETRIGGER, popup => popup.SetFreeNum(spins)));
    }

    protected override IEnumerator LinkRespinStartState()
    {
        if (slotMode == SlotMode.MajorWin)
            yield return majorWinMiniGame.SetCenterWildRoutine();
        yield return base.LinkRespinStartState();
    }

    /// <summary>
    /// Cell 0 is a valid candy and -1 means none. Outside of Free, a candy at cell 7 starts its
    /// feature only while another index is stored; once StartMiniGameState has stored 7, the check
    /// fails. In Free the stored index isn't looked at, only whether a small game is next.
    /// </summary>
    bool CheckStartMiniGame() =>
        GetCurrentCandyIndex() is >= 0 and int cell && (slotMode == SlotMode.Free ? IsMiniGame(GetNextSlotMode()) : cell != PopsInUse.CandyIndex);

    IEnumerator StartMiniGameState()
    {
        // Read before slotMode changes, because GetCurrentCandyIndex chooses the grid by slotMode.
        PopsInUse.CandyIndex = GetCurrentCandyIndex();
        // Kept so that UsesFreeGrid still finds the free grid while a small game interrupts free
        // games.
        exSlotMode = slotMode;
        slotMode = GetNextSlotMode();
        SetIgnorePayline();
        yield return Wait.Seconds(miniGamePopupDelay);
        if (IsMiniGame(slotMode))
        {
            // The board is set up while the popup is open. Waiting for the routine afterwards
            // keeps a quickly closed popup from starting the game on a board that isn't ready.
            Routine setting = StartRoutine(SetMiniGame());
            // SpinMatch (3) gives index 0 and MajorWin (6) gives 3, so the popups must stay in the
            // order of the enum.
            yield return WaitForClose(OpenOwnPopup<MiniGameStartPopup1062>(miniGamePopups[slotMode - SlotMode.SpinMatch]));
            yield return setting;
        }
        NextState(MiniGame is BoardGame1062 ? SlotMachineState.LINK_RESPIN_START : SlotMachineState.FREESPIN_START);
    }

    IEnumerator SetMiniGame()
    {
        yield return Wait.Seconds(miniGameSetDelay);
        backgroundControl.Set(slotMode);
        SetMiniGamePay();
        MiniGame!.Set();
        ShowSpinsLeft();
    }

    void ShowSpinsLeft() => MiniGame?.SetSpinText(slotMode == SlotMode.SpinMatch ? GetSpinMatchLeftSpinNum() : Info.LinkRespinRemainCount);

    /// <summary>
    /// The record never yields Scatter as a mode, so it is inferred from a running free spin.
    /// </summary>
    void RestoreModes()
    {
        basePops.CandyIndex = Read(Sheet1062.BaseCandy);
        freePops.CandyIndex = Read(Sheet1062.FreeCandy);
        slotMode = GetSlotMode(Read(Sheet1062.CurrentMode));
        if (slotMode == SlotMode.Normal && Info.IsFreespin)
            slotMode = SlotMode.Scatter;

        // Scatters on the base grid may still be waiting for a game of that grid.
        if (!IsMiniGame(slotMode) || freePops.CandyIndex < 0)
            return;
        // Tells which free games the small game interrupted: three or more scatters on the base
        // grid mean Scatter, fewer mean Free.
        exSlotMode = GetSymbolIDList(forceBase: true).Count(id => id == Sheet1062.Scatter) >= SCATTER_COLLECT_NUM ? SlotMode.Scatter : SlotMode.Free;
        exFreespinTotalCount = Read(Sheet1062.WaitingFreeTotal);
        // The record holds the spins left, not those played: 10 in total with 4 left gives 6.
        exFreespinCurrentCount = exFreespinTotalCount - Read(Sheet1062.WaitingFreeLeft);
    }

    IEnumerator ContinueMiniGameRoutine()
    {
        backgroundControl.Set(slotMode);
        // Free games started by a candy include the pay of that base candy, also while a small
        // game interrupts them. A negative index adds 0.
        if (slotMode == SlotMode.Free || exSlotMode == SlotMode.Free)
            info1062.TotalCandyFreeCoins += GetCadnyFreeTotalPay(basePops.CandyIndex);
        if (slotMode == SlotMode.SpinMatch)
        {
            info1062.TotalSpinMatchCoins += GetTriggerPay();
            spinMatchMiniGame.Set();
        }
        // Only after the additions above, since RunningTotal reads the sums they change.
        info1062.SetTotalCandyPay(true, RunningTotal);
        DispatchTotalWinCoins(RunningTotal, 0);
        SetMiniGamePay();
        (MiniGame as BoardGame1062)?.ContinueRoutine(GetLinkSymbolList(), GetLinkPayList());
        ShowSpinsLeft();
        yield return Wait.Seconds(miniGameContinueDelay);
    }
}
