namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Belongs to the board that tells what a feature has won. If that sum is also counted where it arose, or in the big win that follows, the
/// board shows it at once and makes room soon.
/// </summary>
public sealed class SingleCount : Component
{
    public const string LAND = "Collect";

    /// <summary>The player has seen the sum grow.</summary>
    public bool wasCounted;

    /// <summary>Seconds that the board then stays.</summary>
    public float stay = 2.4f;

    /// <summary>Lets the sum land without its count.</summary>
    [Plays(LAND)] public Animator number;

    ResultWinPopup board;
    float usualCount;
    float usualStay;
    bool isBrief;

    protected override void Awake()
    {
        board = GetComponent<ResultWinPopup>()!;
        usualCount = board.countingDuration;
        usualStay = board.popupAutoCloser.duration;
    }

    protected override void OnEnable()
    {
        isBrief = wasCounted || SceneObject.FindFirst<SlotMachine>() is { WillCelebrateTotal: true };
        board.countingDuration = isBrief ? 0 : usualCount;
        board.popupAutoCloser.duration = isBrief ? stay : usualStay;
    }

    void OnAnimatorOpen()
    {
        if (isBrief)
            number.SetTrigger(LAND);
    }
}
