/*
 * Brings the shown pot up to the points that a spin reports. When they differ from myPoints,
 * GetStateBeforeEnd puts SevenPotAppearState before the end of the spin; it sends icons from the
 * sevens to the pot, and the first to land updates the text and then the carousel. The grade is
 * worked out from myPoints and the current bet, so it changes with either. SetupSeventPot has to
 * run first, because it loads myPoints and builds the pool of icons.
 */
namespace SlotGame.Machine.S1005;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The points that fly from the sevens into the pot, and the grade that they reach.</summary>
partial class SlotMachine1005
{
    /// <summary>Added to each copy of the icon's template.</summary>
    public sealed class PointIcon : Component
    {
        /// <summary>
        /// Looked up at first use and then kept, so an icon that comes back from the pool isn't
        /// searched again.
        /// </summary>
        public CurveMovement CurveMovement => field ??= GetComponent<CurveMovement>()!;
        public SkeletonAnimation SkeletonAnim => field ??= GetComponentInChildren<SkeletonAnimation>(true)!;
        public Particles Particles => field ??= GetComponentInChildren<Particles>(true)!;

        public bool ParticleEmission { set => Particles.emits = value; }
    }

    /// <summary>
    /// Has to match the name of the coroutine below and the text in the sheet's sevens scenario.
    /// </summary>
    const string STATE_SEVENPOT_APPEAR = "SevenPotAppearState";
    /// <summary>
    /// The coin index is the slot that the sheet calls Points.
    /// </summary>
    const int EXTRAS_INDEX_COIN = 0, IconCount = 5;

    public SoundPlayer seventPotAppearSoundPlayer;
    public SoundPlayer seventPotArrivalSoundPlayer;
    public SceneObject pointIconReference;
    public SceneObject pointIconPool;
    public SceneObject pointIconRoot;
    public float pointIconMoveDealy = 0.02f;
    public float pointTripleIconMoveDealy = 0.0065f;
    public string sevenSymbolID = "";
    public string tripleSevenSymbolID = "";
    public Vector3 sevenSymbolOffet;
    /// <summary>
    /// A triple seven sends three icons, each from its own offset to the symbol's position.
    /// </summary>
    public Vector3 tripleSymbolOffet0;
    public Vector3 tripleSymbolOffet1;
    public Vector3 tripleSymbolOffet2;
    public float potAnimationTime = 0.5f;

    /// <summary>
    /// Null until SetupSeventPot has run, so no icon can be launched before that.
    /// </summary>
    SceneObjectPool<PointIcon> pointIconOP = null!;

    /// <summary>As shown.</summary>
    long myPoints;

    /// <summary>
    /// Tests for any difference, not for a gain, so the state can also run when no seven lies on
    /// the reels.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        Info.IsValidExtra(EXTRAS_INDEX_COIN) && Info.GetExtraValue(EXTRAS_INDEX_COIN) != myPoints ? STATE_SEVENPOT_APPEAR
        : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    void SetupSeventPot()
    {
        if (Info.IsValidExtra(EXTRAS_INDEX_COIN))
            UpdateSevenPotText(Info.GetExtraValue(EXTRAS_INDEX_COIN), 0);
        pointIconOP = new(pointIconPool, IconCount, () => pointIconReference.Copy().AddComponent<PointIcon>(), true, true);
    }

    /// <summary>
    /// The assignment inside the call keeps myPoints and the text in step, so the pot's text should
    /// be changed only through here.
    /// </summary>
    void UpdateSevenPotText(long points, float animationTime) => gameHud.SetSevenPotText(myPoints = points, animationTime);

    /// <summary>
    /// At a bet of 100, up to 99 points are bronze, 100 to 199 silver, and 200 or more gold. The
    /// server's ReachedGrade draws the same borders.
    /// </summary>
    WheelGrade GetWheelGrade() =>
        myPoints < GetCurrentWheelPoint(WheelGrade.Silver) ? WheelGrade.Bronze : myPoints < GetCurrentWheelPoint(WheelGrade.Gold) ? WheelGrade.Silver : WheelGrade.Gold;

    /// <summary>
    /// The grade's number is its price in bets; a number below zero costs nothing.
    /// </summary>
    long GetCurrentWheelPoint(WheelGrade grade) => Math.Max(0, (int)grade) * Info.CurrentTotalBet;

    /// <summary>
    /// The points stay but the prices move: 200 points are gold at a bet of 100 and only silver at
    /// 200.
    /// </summary>
    void OnTotalBetChangeHandler(long totalBet) => UpdateWheelGrade();

    void UpdateWheelGrade(bool showImmediately = false)
    {
        WheelGrade grade = GetWheelGrade();
        // Also when the grade is in the centre already: the carousel may be on its way to another.
        wheelView.targetGrade = grade;
        wheelView.showImmediately = showImmediately;
        // Shows the price of the next grade. Gold has none, so it passes -1.
        gameHud.SetUpgradePotText(grade == WheelGrade.Gold ? -1 : GetCurrentWheelPoint(grade + 1), showImmediately ? 0 : potAnimationTime);
    }

    /// <summary>
    /// The wait lets the pot's text finish its change before the carousel turns.
    /// </summary>
    IEnumerator UpdateWheelGrade(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        UpdateWheelGrade();
    }

    IEnumerator SevenPotAppearState()
    {
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        HideDimPanel();
        StopRepeatWinningLines(true);
        // Read once at the start, because the icons land later and Arrive uses this value.
        long points = Info.GetExtraValue(EXTRAS_INDEX_COIN);
        bool isFirstArrival = true, hasSevens = false;
        for (int column = 0; column < reelGroup.Column; column++)
            for (int row = 0; row < reelGroup.mainSymbolsLength; row++)
            {
                Symbol symbol = reelGroup.GetReel(column)!.GetMainSymbol(row);
                bool isTriple = symbol.id == tripleSevenSymbolID;
                if (!isTriple && symbol.id != sevenSymbolID)
                    continue;
                hasSevens = true;
                symbol.SetVisual(SymbolVisualType.Etc2, 0);
                symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc2, 0);
                foreach (Vector3 offset in isTriple ? (Vector3[])[tripleSymbolOffet0, tripleSymbolOffet1, tripleSymbolOffet2] : [sevenSymbolOffet])
                {
                    // The depth comes from the icons' root, so that they fly in its plane and not
                    // in that of the reels; the offset is added after that.
                    LaunchIcon(symbol.Transform.Position with { Z = pointIconRoot.Transform.Position.Z } + offset, Arrive);
                    // Waits only between launches. The flights are routines of their own and go on
                    // while this state finishes.
                    yield return Wait.Seconds(isTriple ? pointTripleIconMoveDealy : pointIconMoveDealy);
                }
            }
        // Without an icon nothing would land, and the pot would keep its old value.
        if (!hasSevens)
            Arrive();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        // Brings back the dimming and the winning lines that were stopped at the top, if the spin
        // won on them.
        if (Info.SpinResult.WinCoinsHit > 0 && ValidRepeatWinningLines())
        {
            ShowDimPanel();
            StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, paylineIgnoreType);
        }
        NextState(FindStateAfterFeature());

        void Arrive()
        {
            // Every icon calls this, but the first already shows the whole new total, so the
            // others must not start the count again.
            if (!isFirstArrival)
                return;
            isFirstArrival = false;
            UpdateSevenPotText(points, potAnimationTime);
            StartRoutine(UpdateWheelGrade(potAnimationTime));
        }
    }

    void LaunchIcon(Vector3 from, Action onArrival)
    {
        PointIcon icon = pointIconOP.Get();
        // The parent comes first: the position and scale set afterwards then hold whatever the
        // icon had in the pool.
        icon.Transform.SetParent(pointIconRoot.Transform, false);
        icon.Transform.Position = from;
        icon.Transform.LocalScale = Vector3.One;
        // The last flight switched the particles off, so a reused icon needs them on again.
        icon.ParticleEmission = true;
        icon.SkeletonAnim.SetAnimation(0, "entry", false);
        seventPotAppearSoundPlayer.Play();
        // The target takes the icon's own depth, so the flight stays in one plane.
        StartRoutine(FlyIcon(icon, new Vector3(gameHud.GetSevenPotPos(), from.Z), onArrival));
    }

    IEnumerator FlyIcon(PointIcon icon, Vector3 target, Action onArrival)
    {
        // The icon grows to double size in the first half of the flight and shrinks back in the
        // second, so it is largest midway and lands at its normal size.
        float half = icon.CurveMovement.duration / 2;
        yield return Wait.Seconds(0.5f);
        icon.CurveMovement.Move(target);
        icon.SkeletonAnim.timeScale = 2;
        icon.SkeletonAnim.SetAnimation(0, "move", false);
        yield return icon.Transform.TweenScale(new Vector3(2, 2, 1), half).SetEase(Ease.InCirc);
        yield return icon.Transform.TweenScale(Vector3.One, half).SetEase(Ease.OutCirc);
        icon.SkeletonAnim.timeScale = 1;
        icon.SkeletonAnim.SetAnimation(0, "arrival", false);
        seventPotArrivalSoundPlayer.Play();
        yield return Wait.Seconds(0.2f);
        icon.ParticleEmission = false;
        yield return Wait.Seconds(0.3f);
        // Comes one second plus the flight's duration after the launch: 0.5 before the flight, 0.2
        // and 0.3 after it.
        onArrival();
        yield return Wait.Seconds(0.5f);
        // Returned last, since the routine must not touch an icon that another launch may have
        // taken.
        pointIconOP.Return(icon);
    }
}
