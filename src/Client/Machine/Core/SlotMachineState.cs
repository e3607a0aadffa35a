namespace SlotGame.Machine;

/// <summary>The states of the base machine. Each is the name of the routine that runs it.</summary>
public static class SlotMachineState
{
    public const string NONE = "";
    public const string ENTER = "EnterState";
    public const string IDLE = "IdleState";
    public const string SPIN_START = "SpinStartState";
    public const string SPIN_UPDATE = "SpinUpdateState";
    public const string SPIN_PRESTOP = "SpinPreStopState";
    public const string SPIN_STOP = "SpinStopState";
    public const string SPIN_END = "SpinEndState";
    public const string RESULT_START = "ResultStartState";
    public const string HIT = "HitState";
    public const string HIT_WIN = "HitNormalState";
    public const string HIT_BIGWIN = "HitBigwinState";
    public const string HIT_JACKPOT = "HitJackpotState";
    public const string SCATTER = "ScatterState";
    public const string RESPIN_START = "RespinStartState";
    public const string RESPIN_END = "RespinEndState";
    public const string FREESPIN_START = "FreespinStartState";
    public const string FREESPIN_END = "FreespinEndState";
    public const string CHOICE_START = "ChoiceStartState";
    public const string CHOICE_END = "ChoiceEndState";
    public const string EXTRA_SPIN = "ExtraspinState";
    public const string RESULT_END = "ResultEndState";
    public const string LINK_RESPIN_SCATTER = "LinkRespinScatterState";
    public const string LINK_RESPIN_START = "LinkRespinStartState";
    public const string LINK_RESPIN_END = "LinkRespinEndState";

    /// <summary>What every spin goes through, also one that wins little or nothing.</summary>
    public static readonly HashSet<string> Everyday =
        [IDLE, SPIN_START, SPIN_UPDATE, SPIN_PRESTOP, SPIN_STOP, SPIN_END, RESULT_START, HIT, HIT_WIN, RESULT_END];

    /// <summary>Soon over, or covered by a popup: after it the player can spin again, or a series goes on by itself.</summary>
    public static readonly HashSet<string> Passing =
    [
        SPIN_UPDATE, SPIN_PRESTOP, SPIN_STOP, SPIN_END, RESULT_START, HIT, HIT_WIN, HIT_BIGWIN, HIT_JACKPOT, SCATTER, RESPIN_START, RESPIN_END,
        FREESPIN_START, FREESPIN_END, RESULT_END, LINK_RESPIN_SCATTER, LINK_RESPIN_START, LINK_RESPIN_END,
    ];

    /// <summary>Of keno machines.</summary>
    public const string KENO_PICK = "KenoPickState";
    public const string BUY_FEATURE = "BuyFeatureState";
}
