namespace SlotGame.Machine;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The line on a keno board that tells what to do and what is happening. Each machine's states go on where the common ones end.</summary>
public abstract class RollingMessage : Component
{
    const string Red = "#FF0000";
    const int PICK_3 = 0, PICK_9 = 1, PICK_10 = 2, HIT = 3, HITS = 4, HIT_WAIT = 5;

    protected static readonly string[] prompts = ["MARK 4-10 SPOTS AND PRESS PLAY!", "MARK 10 SPOTS FOR GRAND JACKPOT!", "MATCH 10 SPOTS FOR THE GRAND JACKPOT!"];

    public Animator anim;
    public Text commonMsg;

    /// <summary>Of lines with red words, which would sink into the dark ground.</summary>
    public TextStyle redStyle = new();

    /// <summary>The jackpots' names, by grade.</summary>
    public SceneObject[] jackpotObj = [];

    protected int currentState;

    /// <summary>What takes the place of {0}.</summary>
    protected long number;

    string message = "";

    public enum JackpotKind
    {
        Grand = 0,
        Major = 1,
        Minor = 2,
    }

    TextStyle PlainStyle => field ??= commonMsg.Style;

    /// <summary>By state.</summary>
    protected abstract string[] msgGroups { get; }

    /// <summary>The state of the grand jackpot, which the other two follow.</summary>
    protected abstract int JACKPOT_INDEX { get; }

    public virtual void OnPickCountUpdate(int pickCount) =>
        Show(pickCount < KenoSheet.FewestMarks ? PICK_3 : pickCount < KenoSheet.MostMarks ? PICK_9 : PICK_10);

    public virtual void OnHitCountUpdate(int hitCount)
    {
        number = hitCount;
        Show(hitCount < 2 ? HIT : HITS);
    }

    public virtual void OnSpinEndHitWaiting() => Show(HIT_WAIT);

    public virtual void OnJackpot(int jackpotIndex)
    {
        if (Enum.IsDefined((JackpotKind)jackpotIndex))
            Show(JACKPOT_INDEX + jackpotIndex);
    }

    public virtual void OnIdle() => commonMsg.Content = message;

    public virtual void SetMessage()
    {
        commonMsg.Content = message = StringUtils.Format(msgGroups[currentState], $"{number}");
        TextStyle plain = PlainStyle;
        commonMsg.Style = message.Contains(Red) ? redStyle : plain;
        ShowJackpot(currentState - JACKPOT_INDEX);
    }

    public void ShowJackpot(int jpIndex) => jackpotObj.ShowOnly(jpIndex);

    public void HideJackpot() => ShowJackpot(-1);

    protected void Show(int state)
    {
        currentState = state;
        SetMessage();
    }

    protected override void Start() => HideJackpot();
}
