namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>How the host, the bar and the machine's own components hear of everything that happens.</summary>
partial class SlotMachine
{
    /// <summary>A state begins.</summary>
    public readonly BoundEvent<string> OnStateChange = new();

    public readonly BoundEvent<string> OnStateEnd = new();

    /// <summary>The win's counter runs to its coins, from 0 when told to.</summary>
    public readonly BoundEvent<(long coins, float duration, WinGrade winGrade, bool coinInit)> OnWinCoins = new();

    public readonly BoundEvent<(long coins, float duration)> OnTotalWinCoins = new();

    /// <summary>The player gets what was won.</summary>
    public readonly BoundEvent<long> OnEarnCoins = new();

    public readonly BoundEvent<long> OnEarnPearls = new();
    public readonly BoundEvent<long> OnEarnTickets = new();

    /// <summary>The player has paid for the spin.</summary>
    public readonly BoundEvent<long> OnPayCoins = new();

    /// <summary>The player can't afford the spin.</summary>
    public readonly BoundEvent OnMoreCoins = new();

    public readonly BoundEvent<(int index, long coins, bool isReset)> OnChangeJackpotCoins = new();
    public readonly BoundEvent<ReelMode> OnChangeReelMode = new();
    public readonly BoundEvent<(int current, int total)> OnChangeFreespins = new();
    public readonly BoundEvent<(int current, int remain)> OnChangeLinkRespins = new();

    /// <summary>The player has chosen; the server wants to know.</summary>
    public readonly BoundEvent<int> OnChoice = new();

    public readonly BoundEvent<bool> OnAutoSpin = new();
    public readonly BoundEvent<bool> OnFastSpin = new();
    public readonly BoundEvent OnShare = new();

    /// <summary>The host's own parts of the screen are to be shown or hidden.</summary>
    public readonly BoundEvent<(bool isOn, OutsideUIType uiType, bool animation)> OnUiActive = new();

    /// <summary>Whether the host's user interface takes touches.</summary>
    public readonly BoundEvent<bool> OnGameUiRaycast = new();

    public readonly BoundEvent<long> OnTotalBetChange = new();
    public readonly BoundEvent<long?> OnAverageBetChange = new();

    /// <summary>An action of a feature, for the server.</summary>
    public readonly BoundEvent<string> OnSpecialRequest = new();

    /// <summary>The server's answer to an action.</summary>
    public readonly BoundEvent<SpecialData> OnSpecialResponse = new();

    public readonly BoundEvent<int[]> OnKenoRequest = new();
    public readonly BoundEvent<bool> OnUseSpinUI = new();
    public readonly BoundEvent<bool> OnEnableSpinButton = new();
    public readonly BoundEvent<bool> OnEnableAutoSpinButton = new();

    /// <summary>From now on the result can be skipped.</summary>
    public readonly BoundEvent OnEnableSkip = new();

    public readonly BoundEvent OnForceStop = new();
    public readonly BoundEvent<(long coins, WinGrade winGrade)> OnBigWinOpened = new();
    public readonly BoundEvent<(long coins, WinGrade winGrade)> OnBigWinClosed = new();
    public readonly BoundEvent<(long coins, int jackpotGrade)> OnJackpotClosed = new();

    /// <summary>The reels are about to stop; where they stop can still be changed.</summary>
    public readonly BoundEvent OnReelGroupStopSpin = new();

    /// <summary>Other strips are in force.</summary>
    public readonly BoundEvent OnReelStripChanged = new();

    /// <summary>A reel's strip was replaced while it turned.</summary>
    public readonly BoundEvent<BaseReel> OnJumpReelStripChange = new();

    /// <summary>Another total bet is asked for.</summary>
    public readonly BoundEvent<long> OnTotalBetRequest = new();

    public readonly BoundEvent<string> OnSkinChange = new();
    public readonly BoundEvent OnPaytable = new();

    /// <summary>The machine can't go on.</summary>
    public readonly BoundEvent<(string title, string message)> OnError = new();

    public virtual void DispatchWinCoins(long coins, float duration, WinGrade winGrade, bool coinInit) =>
        OnWinCoins.Invoke((coins, duration, winGrade, coinInit));

    public virtual void DispatchTotalWinCoins(long coins, float duration) => OnTotalWinCoins.Invoke((coins, duration));

    public virtual void DispatchEarnCoins(long coins) => OnEarnCoins.Invoke(coins);

    public virtual void DispatchEarnPearls(long pearls) => OnEarnPearls.Invoke(pearls);

    public virtual void DispatchEarnTickets(long tickets) => OnEarnTickets.Invoke(tickets);

    public virtual void DispatchPayCoins(long coins) => OnPayCoins.Invoke(coins);

    public virtual void DispatchMoreCoins() => OnMoreCoins.Invoke();

    public virtual void DispatchChangeJackpotCoins(List<long> jackpotList) => DispatchChangeJackpotCoins(jackpotList, false);

    /// <param name="isReset">The jackpot was won and begins anew.</param>
    public virtual void DispatchChangeJackpotCoins(List<long> jackpotList, bool isReset)
    {
        for (int i = 0; i < jackpotList.Count; i++)
            OnChangeJackpotCoins.Invoke((i, jackpotList[i], isReset));
    }

    public virtual void DispatchChangeReelMode(ReelMode mode) => OnChangeReelMode.Invoke(mode);

    public virtual void DispatchChangeFreespins(int current, int total) => OnChangeFreespins.Invoke((current, total));

    public virtual void DispatchChangeLinkRespins(int current, int remain) => OnChangeLinkRespins.Invoke((current, remain));

    public virtual void DispatchChoice(int index) => OnChoice.Invoke(index);

    public virtual void DispatchChangeAutoSpin(bool isOn) => OnAutoSpin.Invoke(isOn);

    public virtual void DispatchChangeFastSpin(bool isOn) => OnFastSpin.Invoke(isOn);

    public virtual void DispatchShare() => OnShare.Invoke();

    public virtual void DispatchOutsideUiActive(bool isOn, OutsideUIType uiType, bool animation) =>
        OnUiActive.Invoke((isOn, uiType, animation));

    public virtual void DispatchGameUiRaycast(bool isOn) => OnGameUiRaycast.Invoke(isOn);

    public virtual void DispatchChangeTotalBet(long totalBet) => OnTotalBetChange.Invoke(totalBet);

    public virtual void DispatchChangeAverageBet(long? averageBet) => OnAverageBetChange.Invoke(averageBet);

    public virtual void DispatchSpecialRequest(string act) => OnSpecialRequest.Invoke(act);

    public virtual void DispatchKenoSpecialRequest(int[] extras) => OnKenoRequest.Invoke(extras);

    public virtual void DispatchUseSpinUI(bool value) => OnUseSpinUI.Invoke(value);

    public virtual void DispatchEnableSpinButton(bool value) => OnEnableSpinButton.Invoke(value);

    public virtual void DispatchEnableAutoSpinButton(bool value) => OnEnableAutoSpinButton.Invoke(value);

    public virtual void DispatchEnableSkip() => OnEnableSkip.Invoke();

    public virtual void DisaptchForceStop() => OnForceStop.Invoke();

    public virtual void DispatchHitBigwinOpened(long coins, WinGrade winGrade) => OnBigWinOpened.Invoke((coins, winGrade));

    public virtual void DispatchHitBigwinClosed(long coins, WinGrade winGrade) => OnBigWinClosed.Invoke((coins, winGrade));

    public virtual void DispatchJackpotClosed(long coins, int jackpotGrade) => OnJackpotClosed.Invoke((coins, jackpotGrade));

    public virtual void DispatchReelGroupStopSpin() => OnReelGroupStopSpin.Invoke();

    public virtual void DispatchReelStripChanged() => OnReelStripChanged.Invoke();

    public virtual void DispatchTryReelStripChange(BaseReel reel) => OnJumpReelStripChange.Invoke(reel);

    public virtual void DispatchTotalBetRequest(long totalBet) => OnTotalBetRequest.Invoke(totalBet);

    public virtual void DispatchSkinChange(string skin) => OnSkinChange.Invoke(skin);

    public virtual void DispatchPayTable() => OnPaytable.Invoke();

    /// <param name="debugOnly">Nobody needs to know.</param>
    public virtual void DispatchError(string title, string message, bool debugOnly)
    {
        if (!debugOnly)
            OnError.Invoke((title, message));
    }
}
