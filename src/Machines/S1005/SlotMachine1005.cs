/*
 * Runs the client side of the wheel. EnterState loads the pot and the carousel. When a choice is
 * due, ChoiceStartState opens the wheel, waits for the player's grade and the server's answer, and
 * stops on the wedge named there; ChoiceEndState presents the coins or leads into free spins, then
 * brings the reels back. Both read the answer from Info.choiceExtras, and FindFault checks it
 * beforehand.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Sevens fill a pot of points, which unlock the grades of a wheel. The wheel takes the place of the choice popup.</summary>
public sealed partial class SlotMachine1005 : SlotMachine
{
    const string ShowWheel = "ShowWheel", SpinWheel = "Spin", HitWheel = "Hit", ShowReel = "ShowReel", FreeLook = "Free", NormalLook = "Normal";

    [Plays(FreeLook, NormalLook)] public Animator bgAnimator;
    public GameHud1005 gameHud;
    public WheelView1005 wheelView;
    public WheelFeature wheelFeature;

    /// <summary>Its last animation has to hide the picker.</summary>
    [Plays(ShowWheel, SpinWheel, HitWheel, ShowReel)] public Animator wheelAnimator;

    public ReelEffect anticipation;
    public float wheelStopDelayTime = 0.5f;
    public float wheelEndDelayTime = 1;
    public float wheelOpeningDelay = 3;
    public SoundPlayer wheelIntro;
    public SoundPlayer wheelOutro;

    protected override void OnReelModeChanged(ReelMode reelMode) => bgAnimator.SetTrigger(reelMode == ReelMode.Free ? FreeLook : NormalLook);

    /// <summary>
    /// Asks for points of zero or more, a stop from 1 to the number of wedges, coins of zero or
    /// more and a fourth value. Missing extras fail too. The stop is checked here because it later
    /// picks a wedge by index.
    /// </summary>
    protected override string? FindFault(ChoiceData choiceData) => base.FindFault(choiceData) ??
        (choiceData.extras is not [>= 0, >= 1 and var stop, >= 0, _, ..] || stop > wheelFeature.wheel.items.Length ? "it names no wedge" : null);

    protected override IEnumerator EnterState()
    {
        // Before the grade is worked out, since that reads the points loaded here.
        SetupSeventPot();
        UpdateWheelGrade(true);
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // In free spins scatters bring nothing.
        if (Info.IsFreespin)
            anticipation.Disable(0);
        else
            anticipation.Enable(0);
        return base.SpinStartState();
    }

    protected override IEnumerator ChoiceStartState()
    {
        DispatchWinCoins(0, 0, WinGrade.None, true);
        wheelAnimator.SetTrigger(ShowWheel);
        yield return null;
        gameHud.ShowFeature();
        wheelIntro.Play();
        SetActiveUI(false, GameUIType.Machine, true);
        SetActiveUI(false, GameUIType.Side, true);
        bool isWheelEnded = false;
        // The wheel reports back through two callbacks: the chosen grade goes to OnGradeSelected,
        // and the end of the spin sets the flag that the last loop waits for.
        wheelFeature.Initialize(GetWheelGrade(), EnableAutoClose, myPoints, Info.CurrentTotalBet, OnGradeSelected, () => isWheelEnded = true);
        yield return Wait.Seconds(wheelOpeningDelay);
        wheelFeature.StartRoutine(wheelFeature.ShowOpeningRoutine());
        // The wheel keeps turning until the answer is there, because only the answer says where to
        // stop.
        while (!Info.IsFreeChoiceEnd)
            yield return null;
        yield return Wait.Seconds(wheelStopDelayTime);
        // The answer's points already lack the price of the grade, so the pot drops as the wheel
        // slows.
        UpdateSevenPotText(Sheet1005.Points.In(Info.choiceExtras), potAnimationTime);
        // The sheet counts wedges from 1 and the wheel's items from 0: stop 12 is item 11.
        wheelFeature.StopSpin((int)Sheet1005.Stop.In(Info.choiceExtras) - 1);
        while (!isWheelEnded)
            yield return null;
        NextState(SlotMachineState.CHOICE_END);
    }

    protected override IEnumerator ChoiceEndState()
    {
        // The price has been paid, so the carousel may have to go back to a lower grade.
        UpdateWheelGrade();
        wheelAnimator.SetTrigger(HitWheel);
        yield return Wait.Seconds(wheelEndDelayTime);
        if (!Info.IsFreespin)
            yield return PresentWheelCoins();
        yield return Wait.Seconds(wheelEndDelayTime);
        if (Info.IsFreespin)
            GetComponentInChildren<FeatureLook>()?.ChangeUnseen();
        wheelAnimator.SetTrigger(ShowReel);
        wheelOutro.Play();
        gameHud.ShowNormal();
        yield return Wait.Seconds(0.5f);
        // Only for free spins, because PresentWheelCoins has already shown the machine's controls
        // in the other case.
        if (Info.IsFreespin)
            SetActiveUI(true, GameUIType.Machine, true);
        SetActiveUI(true, GameUIType.Side, true);
        // The picker is hidden by the wheel animator's last animation. If that leaves it active,
        // this loop doesn't end.
        while (wheelFeature.SceneObject.ActiveSelf)
            yield return null;
        yield return Wait.Seconds(1);
        yield return base.ChoiceEndState();
    }

    IEnumerator PresentWheelCoins()
    {
        SetActiveUI(true, GameUIType.Machine, true);
        yield return Wait.Seconds(0.7f);
        long coins = Sheet1005.Coins.In(Info.choiceExtras);
        WinGrade grade = GetWinGrade(coins);
        skipResult = false;
        // The jackpot is asked first, so it gets its own show however large the coins are.
        yield return Sheet1005.IsJackpot.In(Info.choiceExtras) == 1 ? HitJackpot(0, coins, coins, false)
            : IsBigWin(coins) ? HitBigwin(grade, coins, coins, false)
            : HitNormal(grade, coins, coins, false);
        EarnCoins(coins);
        // The jackpot's worth after this win; zero or less leaves the shown one alone.
        if (Sheet1005.NextJackpot.In(Info.choiceExtras) is > 0 and long next)
            Info.SetJackpotCoins([next], null, null);
    }

    void OnGradeSelected(int index)
    {
        SetChoiceIndex(index);
        wheelAnimator.SetTrigger(SpinWheel);
    }
}
