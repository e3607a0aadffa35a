/*
 * Runs a keno round on top of the slot machine. StartSpin without arguments reads the marks, locks
 * the board, sends the marks if they differ from the last finished spin and enters KENO_PICK.
 * SpecialResponse clears IsPickWaiting, after which KenoPickState calls StartSpin(bool) to check
 * the coins and go to SPIN_START; StopSpin then takes the result. GiveUpPick is the way out when
 * the marks get no answer. Members that deal with reels are overridden to do nothing.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>A machine with a board of numbers in place of reels. Marks that have changed go to the server before the spin.</summary>
public partial class Keno : SlotMachine
{
    const int POPUP_BALL_COUNT = 10;

    /// <summary>Where the saved marks lie in the extras.</summary>
    public int userInputStartIndex;

    /// <summary>
    /// How many entries of the extras are marks, counted from userInputStartIndex.
    /// </summary>
    public int userInputCount;
    public KenoManager kenoManager;
    public KenoWinPopupBall popupBallRef;
    public SceneObject popupBallRoots;

    public BoundEvent OnErase = new();
    public BoundEvent OnQuickPick = new();

    protected readonly List<int> userInputList = [];
    /// <summary>
    /// Made by KenoSetup when the machine is entered, so it is null before that.
    /// </summary>
    protected SceneObjectPool<KenoWinPopupBall> popupBallOP;

    /// <summary>The marks are sent, and not answered yet.</summary>
    public bool IsPickWaiting { get; private set; }

    public KenoBottomUI? KenoUI => MachineUI as KenoBottomUI;
    public KenoManager KenoManager => kenoManager;
    public int UserInputCount => userInputCount;

    public override void StartSpin()
    {
        // While a round is running, a start is taken as a wish to skip the result.
        if (CurrentState != SlotMachineState.IDLE)
        {
            SkipResult();
            return;
        }
        // Comes before the marks are read, so that a spin held by a pause uses those present when
        // it goes ahead.
        PutSpinOffWhilePaused();
        if (pauseStateTransition)
            return;
        kenoManager.GetUserPickInfo(userInputList);
        // Without marks there is no spin, and the machine stays idle.
        if (userInputList.Count == 0)
            return;

        // The player may have gone on marking while a pause held the spin.
        kenoManager.OnDispatchLockUserInput(true);
        // The request sets IsPickWaiting, so it must precede KENO_PICK, whose coroutine would
        // otherwise find nothing to wait for. With unchanged marks it passes through at once.
        if (!kenoManager.IsSameInputValue())
            DispatchKenoSpecialRequest([.. userInputList]);
        NextState(SlotMachineState.KENO_PICK);
    }

    /// <summary>Spins once the server has the marks.</summary>
    public new void StartSpin(bool isPaid)
    {
        if (!IsInitialized() || CurrentState != SlotMachineState.KENO_PICK)
            return;
        Info.isPaid = isPaid;
        if (!isPaid || HasEnoughCoinsForSpin())
        {
            NextState(SlotMachineState.SPIN_START);
            return;
        }
        // Auto spin ends before the return to IDLE, so that the machine doesn't become idle with
        // it still on.
        EndAutoSpin();
        DispatchMoreCoins();
        NextState(SlotMachineState.IDLE);
    }

    public override void StopSpin(SpinData spinData)
    {
        // A result that isn't accepted changes nothing here.
        if (!AcceptSpin(spinData))
            return;
        PayForSpin();
        Info.SetData(spinData, machineGroup.EnabledCount, reelGroup.Column, reelGroup.mainSymbolsLength, includeFeatureToLineWin);
        DispatchChangeJackpotCoins(Info.jackpotCoins);
        // Ends the wait in SpinStartState.
        NextState(SlotMachineState.SPIN_UPDATE);
    }

    /// <summary>
    /// The answer's content isn't read; its arrival is enough.
    /// </summary>
    public void SpecialResponse(SpecialData data) => IsPickWaiting = false;

    /// <summary>The marks were refused or lost: there is no spin, and the board is the player's again.</summary>
    public void GiveUpPick()
    {
        // The sent marks were already forgotten by the request, so even the same ones will be sent
        // again.
        IsPickWaiting = false;
        EndAutoSpin();
        NextState(SlotMachineState.IDLE);
    }

    public void SetKenoDimd(bool active) => kenoManager.OnDimd(active);

    public virtual void DispatchErase() => OnErase.Invoke();

    public virtual void DispatchQuickPick() => OnQuickPick.Invoke();

    public override void DispatchKenoSpecialRequest(int[] extras)
    {
        IsPickWaiting = true;
        // Until SpinEndState saves them anew, no marks count as known to the server.
        kenoManager.ForgetPrevPickList();
        base.DispatchKenoSpecialRequest(extras);
    }

    public override void DispatchChangeAutoSpin(bool isOn)
    {
        kenoManager.OnDispatchLockAutoSpin(isOn);
        base.DispatchChangeAutoSpin(isOn);
    }

    public override void SaveSymbols(bool includeStickySymbol) { }

    public override void LoadSymbols() { }

    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual) { }

    protected override void ReelStripJumpToStartIndex(EnterData enterData) { }

    protected override void UpdateEnableReelGroupList() { }

    protected override IEnumerator ChangeReels()
    {
        yield break;
    }

    protected override IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        yield break;
    }

    protected virtual void KenoSetup()
    {
        SetKenoGroup();
        SetPopupBalls();
    }

    /// <summary>
    /// Restores saved marks only if the extras hold more entries than userInputCount. With a start
    /// of 1 and a count of 10, 11 extras give entries 1 to 10; 10 extras give an empty board.
    /// </summary>
    protected virtual void SetKenoGroup() => kenoManager.Initialize(
        userInputCount < Info.GetExtrasCount() ? [.. Info.extras.Skip(userInputStartIndex).Take(userInputCount).Select(mark => (int)mark)] : []);

    protected virtual void SetPopupBalls() => popupBallOP = new(popupBallRoots, POPUP_BALL_COUNT, () => popupBallRef.CopyObject(), true, true);

    protected override void SetupUI(RectTransform? container, MachineUiType uiType, int layoutIndex, SlotOrientationType orientationType)
    {
        base.SetupUI(container, uiType, layoutIndex, orientationType);
        // KenoUI looks at MachineUI, so it is asked after the base setup. With another kind of bar
        // it is null, and no buttons are connected.
        KenoUI?.OnQuickPick.Add(DispatchQuickPick);
        KenoUI?.OnErase.Add(DispatchErase);
    }

    protected override void OnStartButtonClicked()
    {
        // Locks the board at the press itself, before the base acts on it.
        kenoManager.OnDispatchLockUserInput(true);
        base.OnStartButtonClicked();
    }

    protected override void OnDestroy()
    {
        // There is no pool if the machine goes before it was entered.
        popupBallOP?.Release();
        base.OnDestroy();
    }
}
