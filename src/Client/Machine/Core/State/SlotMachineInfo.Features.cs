namespace SlotGame.Machine;

/// <summary>How far free spins, respins and choices have come.</summary>
partial class SlotMachineInfo
{
    public enum RespinResultType
    {
        None = 0,
        PerSpin = 1,
        AllSpins = 2,
    }

    /// <summary>Free spins have begun and not won anything yet.</summary>
    protected bool isFirstWinInFreeGame;

    /// <summary>The record is that of a first free spin.</summary>
    protected bool isFirstSpinInFreeGame;

    /// <summary>The next spin is the first free spin.</summary>
    protected bool isReadyForFirstSpinInFreeGame;

    public bool IsFreespinStart { get; set; }

    /// <summary>New free spins begin while others are running.</summary>
    public bool IsFreespinRestart { get; set; }

    public bool IsFreespinEnd { get; set; }

    public bool IsFreespin { get; set; }

    public int FreespinTotalCount { get; set; }

    /// <summary>Free spins played.</summary>
    public int FreespinCurrentCount { get; set; }

    /// <summary>Running free spins have become more.</summary>
    public bool IsExtraSpin { get; set; }

    public int ExtraSpinCount { get; set; }

    public bool IsRespinStart { get; set; }

    public bool IsRespinEnd { get; set; }

    public bool IsRespin { get; set; }

    /// <summary>How the wins of respins are added up.</summary>
    public RespinResultType CurrentRespinResultType { get; set; }

    /// <summary>Link respins played.</summary>
    public int LinkRespinCurrentCount { get; set; }

    public int LinkRespinRemainCount { get; set; }

    public bool IsLinkRespinStart { get; set; }

    public bool IsLinkRespinEnd { get; set; }

    public bool IsLinkRespin { get; set; }

    /// <summary>Running link respins have become more.</summary>
    public bool IsExtraLinkRespin { get; set; }

    public bool IsFreeChoiceStart { get; set; }

    public bool IsFreeChoiceEnd { get; set; }

    public int SelectedChoice { get; set; }

    public virtual void SetFreespins(bool freeStart, int freeRemained, int freeTotal, bool isRespin, bool isLinkRespin)
    {
        bool wasRunning = IsFreespin, isStarting = freeStart && freeRemained == freeTotal;
        int played = freeTotal - freeRemained;
        IsFreespinRestart = isStarting && wasRunning;

        isFirstSpinInFreeGame = isReadyForFirstSpinInFreeGame && played == 1;
        if (isFirstSpinInFreeGame)
            isReadyForFirstSpinInFreeGame = false;
        else if (freeTotal > 0 && played == 0 && !IsFreespinRestart)
            isReadyForFirstSpinInFreeGame = true;

        if (isStarting && !wasRunning)
            isFirstWinInFreeGame = true;
        else if (freeTotal == 0)
            isFirstWinInFreeGame = false;

        FreespinTotalCount = freeTotal;
        FreespinCurrentCount = played;
        IsFreespinStart = isStarting && !isLinkRespin;
        IsFreespinEnd = freeTotal > 0 && freeRemained == 0 && !isRespin && !isLinkRespin;
        IsFreespin = freeTotal > 0 && (isRespin || isLinkRespin || freeRemained != 0);

        // They wait for the end of the link, which announces them again.
        if (isStarting && isLinkRespin)
            IsFreespin = isFirstWinInFreeGame = isFirstSpinInFreeGame = isReadyForFirstSpinInFreeGame = false;
    }

    public virtual void SetExtraSpins(int prevFreeTotal, int currentFreeTotal, int remainFree, bool isFreespinRestart)
    {
        if (!isFreespinRestart)
            ExtraSpinCount = prevFreeTotal > 0 ? currentFreeTotal - prevFreeTotal : 0;
        IsExtraSpin = !isFreespinRestart && ExtraSpinCount > 0;
    }

    /// <param name="respinCount">The kind of the respin that follows, or 0.</param>
    public virtual void SetRespin(bool respinStart, int respinCount)
    {
        IsRespinStart = respinStart;
        IsRespinEnd = IsRespin && respinCount == 0;
        IsRespin = respinCount > 0;
        if (!IsRespinEnd)
            CurrentRespinResultType = (RespinResultType)respinCount;
    }

    /// <param name="respinCount">Link respins played.</param>
    public virtual void SetLinkRespin(int respinCount, int respinRemainCount)
    {
        bool isOver = respinRemainCount == 0 && respinCount > 0;
        IsLinkRespinStart = respinCount == 0 && respinRemainCount > 0;
        IsLinkRespinEnd = isOver;
        IsExtraLinkRespin = respinCount > 0 && !isOver && respinRemainCount >= LinkRespinRemainCount;
        IsLinkRespin = respinRemainCount > 0;
        LinkRespinCurrentCount = respinCount;
        LinkRespinRemainCount = respinRemainCount;
    }

    /// <param name="choiceCount">How many choices are open.</param>
    public virtual void SetChoice(int choiceCount)
    {
        IsFreeChoiceStart = choiceCount > 0;
        IsFreeChoiceEnd = !IsFreeChoiceStart;
    }

    public virtual void SetChoice(int choiceCount, int selectedChoice)
    {
        SetChoice(choiceCount);
        SelectedChoice = selectedChoice;
    }
}
