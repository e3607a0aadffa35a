/*
 * Runs the small prize reel inside a held symbol. OnAppear shows it after a delay, OnWheelStart
 * keeps it turning without end, and OnSpinResult spins it once and stops it on the given symbol.
 * The delay and the turning share wheelRoutine, so starting one stops the other, and StopWheelReel
 * ends either before the result spin. The reel's strip is set up on first use, and its amounts are
 * written again on later ones.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A link symbol with a small reel inside, which turns while the symbol is held and stops on its prize when the link pays.</summary>
public sealed class LinkReelSymbol1052 : LinkSymbol1052
{
    const SymbolVisualType wheelStartVisual = SymbolVisualType.Etc7, wheelLoopVisual = SymbolVisualType.Etc8, wheelEndVisual = SymbolVisualType.Etc9;

    public VerticalReel1052 reel;
    public Curve slowdownAnimationCurve = Curve.Linear();
    public string reelStrip = "";
    public SceneObject wheel;
    [Plays("WheelStart", "WheelLoop", "WheelEnd")] public Animator wheelAnimator;
    public float moveTime = 1, spinDuration = 1.4f, stopIntervalTime = 1.3f, wheelStartTime = 0.6f, wheelAppearDelayTime = 0.3f;
    public SoundPlayer wheelSpinSound, resultSpinSound;

    readonly ReelStripHelper reelStripHelper = new();
    Routine? wheelRoutine;
    bool isInitialize;

    /// <summary>It shows no number of its own.</summary>
    public override void Show(long value)
    {
    }

    public override void OnAppear() => Run(ShowWheelLater());

    public void OnWheelStart()
    {
        if (!IsActiveAndEnabled)
            return;
        ShowWheel();
        Run(Turn());
    }

    public void StopWheelReel(bool wheelActive)
    {
        if (wheelRoutine is not null)
        {
            wheelSpinSound.Stop();
            wheelRoutine.Stop();
            wheelRoutine = null;
            // The turning may have been cut off between two cells, so the symbols are put back in
            // place.
            reel.OnInitializeSymbolPosition();
        }
        wheel.SetActive(wheelActive);
    }

    public int GetReelStripIndex() => reel.reelStrip.CurrentIndex;

    public void SetReelStripIndex(int index)
    {
        Initialize();
        reel.reelStrip.Jump(index);
        for (int i = 0; i < reel.AllSymbolsLength; i++)
        {
            // The extra symbols before the visible ones are counted off: with a half length of 1
            // and index 10, the entries are 9, 10, 11 and so on.
            ReelStrip.Info entry = reel.reelStrip.GetInfo(index + i - reel.SubSymbolsHalfLength);
            reel.ChangeSymbol(i, entry.id).Value = entry.value ?? "";
        }
    }

    public override IEnumerator OnSpinResult(string symbolID)
    {
        StopWheelReel(true);
        ShowWheel();
        Symbol.SetVisual(wheelStartVisual, 0);
        resultSpinSound.Play();
        yield return Wait.Seconds(wheelStartTime);
        reel.StartSpin();
        Symbol.SetVisual(wheelLoopVisual, 0);
        yield return Wait.Seconds(spinDuration);
        // The id has to be on the strip. The feature passes the kind whose value equals the prize,
        // so the reel stops on what is paid.
        reel.StopSpin(reelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, [symbolID]));
        Symbol.SetVisual(wheelEndVisual, 0);
        yield return Wait.Seconds(stopIntervalTime);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        wheel.SetActive(false);
        reel.SetPosition();
    }

    protected override void OnDisable() => StopWheelReel(false);

    protected override void onVisualActivationChangeHandler(SymbolVisualType visualType)
    {
        base.onVisualActivationChangeHandler(visualType);
        if (visualType == SymbolVisualType.Spin)
            StopWheelReel(false);
        else if (visualType is wheelStartVisual or wheelLoopVisual or wheelEndVisual)
            wheelAnimator.SetTrigger(visualType switch { wheelStartVisual => "WheelStart", wheelLoopVisual => "WheelLoop", _ => "WheelEnd" });
    }

    /// <summary>The amounts are written each time, since the bet may have changed.</summary>
    void Initialize()
    {
        ReelStrip strip = reel.reelStrip;
        if (!isInitialize)
        {
            strip.Setup(reelStrip.Split(','));
            // Done once, so later calls keep the place where the reel stands.
            strip.Jump(Chance.Range(0, strip.Length));
            reel.Initialize();
            isInitialize = true;
        }
        LinkSymbolManager1052 manager = GetComponentInParent<SlotMachine1052>()!.linkSymbolManager;
        // A jackpot kind has a negative value and gets no text; an id that no kind has counts as
        // 0.
        for (int i = 0; i < strip.Length; i++)
            strip.SetValue(i, manager.GetValue(strip.GetID(i)) is >= 0 and long coins ? coins.ToKMB(kmbOption) : "");
    }

    void ShowWheel()
    {
        wheel.SetActive(true);
        // Has to come before the index is read below; the call inside SetReelStripIndex would be
        // too late on first use.
        Initialize();
        SetReelStripIndex(GetReelStripIndex());
        reel.OnInitializeSymbolPosition();
    }

    void Run(IEnumerator routine)
    {
        wheelRoutine?.Stop();
        wheelRoutine = StartRoutine(routine);
    }

    IEnumerator ShowWheelLater()
    {
        yield return Wait.Seconds(wheelAppearDelayTime);
        ShowWheel();
    }

    IEnumerator Turn()
    {
        yield return Wait.EndOfFrame;
        wheelSpinSound.Play();
        // Moves one symbol height at a time and ends only when the routine is stopped.
        while (true)
            yield return reel.MoveReel(-reel.symbolSize.Y, moveTime, slowdownAnimationCurve);
    }
}
