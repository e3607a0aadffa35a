/*
 * Drives one drum: light, motion and curve go to three animators, and looks are set symbol by
 * symbol. Init has to run before the first spin, SpinStart prepares each spin, and OnBounceState
 * picks the closing bounce by chance. Three public fields are set from outside: isFree chooses the
 * bounce lists, while waitingScatter and waitingReelEffectPresetIndex decide in Highlight which
 * symbols keep their look.
 */
namespace SlotGame.Machine.S1040;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A drum with a light of its own. The machine, not the reel, says what its symbols look like.</summary>
public sealed partial class VerticalReel1040 : VerticalReel3D
{
    const string INTEGER_VISUAL = "visual", INTEGER_COLOR = "color", INTEGER_CURVE = "curveType";

    public int reelIndex;

    /// <summary>From which side the drum is seen.</summary>
    public int curveType;

    /// <summary>An animator is in one state at a time, so colour, motion and curve have one each.</summary>
    [Plays(INTEGER_COLOR)]
    public Animator reelAnim;

    [Plays(INTEGER_VISUAL)]
    public Animator visualAnim;

    [Plays(INTEGER_CURVE)]
    public Animator curveAnim;
    public ReelShaker1040 shaker;
    public ReelEffectPlayer1040 reelEffectPlayer;
    public float[] bounceDurationList = [];
    public float[] bounceFreeDurationList = [];
    public Curve[] bounceAnimationCurveList = [];
    public Curve[] bounceFreeAnimationCurveList = [];

    [NotAuthored]
    public bool waitingScatter;

    [NotAuthored]
    public int waitingReelEffectPresetIndex = SlotMachine1040.NoPreset;

    [NotAuthored]
    public bool isFree;

    float originSlowdownRelativeY;

    public ReelVisual CurrentVisual { get; private set; }

    public ReelColor CurrentColor { get; private set; }

    public Transform CachedTransform => Transform;

    /// <summary>Main and hidden ones, the lowest first.</summary>
    public IReadOnlyList<Symbol> Symbols => symbols;

    public void Init()
    {
        // Kept because SpinStart overwrites slowdownRelativeY. Run again after a free SpinStart,
        // this would save 0, and regular spins would lose their distance too.
        originSlowdownRelativeY = slowdownRelativeY;
        reelAnim.ResetAllTriggers();
        curveAnim.SetInt(INTEGER_CURVE, curveType);
        SetVisual(ReelVisual.Idle);
        SetColor(ReelColor.Idle);
        HighlightMainSymbol(true);
    }

    public void SetVisual(ReelVisual visual) => visualAnim.SetInt(INTEGER_VISUAL, (int)(CurrentVisual = visual));

    public void SetColor(ReelColor color) => reelAnim.SetInt(INTEGER_COLOR, (int)(CurrentColor = color));

    public void SpinStart(bool free)
    {
        // OnBounceState multiplies by this value, so a free spin has a distance of 0 to move; a
        // regular one gets the saved distance back.
        slowdownRelativeY = free ? 0 : originSlowdownRelativeY;
        SetColor(free ? ReelColor.FreeSpin : ReelColor.Spin);
        if (free)
            FreeGoodSpinReady();
    }

    /// <summary>On the drum, where lines have to find it.</summary>
    public override Vector3 GetMainSymbolWoldPosition(int mainIndex) =>
        Transform.TransformPoint(new Vector3(0, radius * MathF.Sin(GetSymbolLocalPositionY(CalculateMainIndex(mainIndex)) / radius), 0));

    public void HighlightMainSymbol(bool disableSubSymbols)
    {
        // Null makes ForeachMainSymbol fall back to Highlight, which spares symbols that are to
        // keep their look.
        ForeachMainSymbol(null);
        if (disableSubSymbols)
            SetVisualAllSubSymbols(SymbolVisualType.Disable, defaultVisualIndex);
    }

    /// <param name="action">Without one the symbols are lit.</param>
    public void ForeachMainSymbol(Action<Symbol>? action)
    {
        for (int row = 0; row < mainSymbolsLength; row++)
            (action ?? Highlight)(GetMainSymbol(row));
    }

    /// <summary>
    /// With isFreespinStart the lit scatters stay lit; otherwise every main symbol goes to Stop.
    /// </summary>
    public void StopHighlightScatter(bool isFreespinStart) => ForeachMainSymbol(symbol =>
    {
        if (!isFreespinStart || !IsLitScatter(symbol))
            symbol.SetVisual(SymbolVisualType.Stop, defaultVisualIndex);
    });

    /// <summary>They have brought nothing.</summary>
    public void RestStars() => ForeachMainSymbol(symbol =>
    {
        if (IsLitScatter(symbol))
            symbol.SetVisual(SymbolVisualType.Stop, defaultVisualIndex);
    });

    public void DisableSymbolAll() => SetVisualAllSymbols(SymbolVisualType.Disable, 0);

    /// <summary>The main symbols only.</summary>
    public void DisableAllSymbol() => SetVisualAllMainSymbols(SymbolVisualType.Disable, 0);

    public void DisableSymbolExceptScatter() => Disable(symbol => !symbol.isScatter);

    /// <summary>And except wilds, which stand in for sevens.</summary>
    public void DisableSymbolExceptSeven() => Disable(symbol => !symbol.isExtra && !symbol.isWild);

    /// <summary>
    /// Any index other than BonusPreset counts as one for sevens.
    /// </summary>
    public void DisableSymbolExceptReelEffectTarget(int presetIndex)
    {
        if (presetIndex == SlotMachine1040.BonusPreset)
            DisableSymbolExceptScatter();
        else
            DisableSymbolExceptSeven();
    }

    /// <summary>
    /// Duration and curve are drawn separately, so any pairing can come up. An empty list falls
    /// back to the single bounceDuration or bounceAnimationCurve.
    /// </summary>
    protected override IEnumerator OnBounceState()
    {
        float[] durations = isFree ? bounceFreeDurationList : bounceDurationList;
        Curve[] curves = isFree ? bounceFreeAnimationCurveList : bounceAnimationCurveList;
        float duration = durations.Length > 0 ? Chance.Pick(durations) : bounceDuration;
        Curve curve = curves.Length > 0 ? Chance.Pick(curves) : bounceAnimationCurve;
        yield return MoveReel(slowdownRelativeY * currentSpinDirection, duration, curve, swapVisualOnBounce);
    }

    /// <summary>
    /// Empty, like the overrides after it, so that the base class cannot replace looks the machine
    /// has set, such as dark symbols, at these steps of the motion.
    /// </summary>
    protected override void SetStartSpintSymbolVisual() { }

    protected override void SetSpinStateStartSymbolVisual() { }

    protected override void SetSlowDownStateStartSymbolVisual() { }

    protected override void SetSlowDownStateEndSymbolVisual() { }

    protected override void SetBounceStateEndSymbolVisual() { }

    /// <summary>
    /// A scatter counts as lit while its visual is Etc1, the look that Shake and the start of free
    /// spins give it.
    /// </summary>
    static bool IsLitScatter(Symbol symbol) => symbol.isScatter && symbol.currentVisual.visualType == SymbolVisualType.Etc1;

    void Highlight(Symbol symbol)
    {
        // Without a wait, or while waiting for the bonus, lit scatters are left alone. While
        // waiting for sevens, extras already at Stop are left alone instead, and a lit scatter
        // goes back to Stop. Under another preset nothing is spared.
        bool keepsLook = !waitingScatter || waitingReelEffectPresetIndex == SlotMachine1040.BonusPreset
            ? IsLitScatter(symbol)
            : waitingReelEffectPresetIndex == SlotMachine1040.SevenPreset && symbol.isExtra && symbol.currentVisual.visualType == SymbolVisualType.Stop;
        if (!keepsLook)
            symbol.SetVisual(SymbolVisualType.Stop, defaultVisualIndex);
    }

    /// <summary>
    /// Goes through hidden symbols as well as main ones. The callers pass a test for the symbols to
    /// darken, not for those to keep.
    /// </summary>
    void Disable(Func<Symbol, bool> isWanted)
    {
        foreach (Symbol symbol in symbols.Where(isWanted))
            symbol.SetVisual(SymbolVisualType.Disable, 0);
    }
}
