/*
 * Runs the small reel inside a link symbol, along with the lamps and sounds that go with it. While
 * a wheel is enabled, Step turns its reel slowly; OnSpinResult ends that, spins the reel and stops
 * it on the wanted symbol. An upgrade symbol keeps its wheel hidden until OnSpinResult and hides
 * it again in SetRedCloseAnimation. Initialize sets up the strip once but rewrites the prize texts
 * on each call that gets past its guard. The handler added in Awake lets the frame follow the
 * symbol's visuals.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A link symbol with a small reel inside: a wheel spins it for its prize, an upgrade symbol for what it adds.</summary>
public sealed class LinkWheelSymbol1061 : LinkSymbol1061
{
    const SymbolVisualType wheelStartVisual = SymbolVisualType.Etc6, wheelLoopVisual = SymbolVisualType.Etc7, wheelEndVisual = SymbolVisualType.Etc8;

    /// <summary>
    /// Steps of two leave a free order for the inner reel: slot 3 gives 26, so the reel is drawn at
    /// 27 and the upgrade layer at 28. Slots run from 0 to 7.
    /// </summary>
    static readonly int[] sortingOrderContainer = [20, 22, 24, 26, 28, 30, 32, 34];

    public VerticalReel1061 reel;
    public string reelStrip = "";

    /// <summary>The ring of lamps; an upgrade symbol has none.</summary>
    public SkeletonAnimation? frame;
    public SceneObject wheel;
    public SortingGroup childReelSortingGroup;
    public SoundPlayer wheelSpinSound;
    public Curve slowdownAnimationCurve = Curve.Linear();
    public float spinDuration = 1, stopIntervalTime = 0.9f, moveTime = 1, wheelStartTime = 0.6f;

    readonly ReelStripHelper reelStripHelper = new();
    Routine? stepping;
    bool isInitialize;

    /// <summary>What the frame plays with a look, or null.</summary>
    public static string? FrameAnimationOf(SymbolVisualType look) => look switch
    {
        SymbolVisualType.Hit => "Hit",
        SymbolVisualType.Etc1 => "Appear",
        SymbolVisualType.Etc2 => "AppearLoop",
        SymbolVisualType.Etc3 => "LinkIn",
        SymbolVisualType.Etc4 => "Result",
        SymbolVisualType.Etc5 => "Upgrade",
        wheelStartVisual => RedOpen,
        wheelLoopVisual => RedLoop,
        wheelEndVisual => RedClose,
        SymbolVisualType.Etc9 => "Hit_Jackpot",
        _ => null,
    };

    /// <summary>It shows no number of its own, but its prizes go by the bet of the moment.</summary>
    public override void Show(long value) => Initialize();

    public override void ShowDP(string value)
    {
    }

    public override void OnSymbolAdded(int showingCount) => SortReel(showingCount);

    public override void OnSymbolAddedLink(int row, int reelOrder)
    {
        base.OnSymbolAddedLink(row, reelOrder);
        SortReel(row);
    }

    public override void SetRedCloseAnimation()
    {
        base.SetRedCloseAnimation();
        if (!upgradeSymbol)
            return;
        wheel.SetActive(false);
        Symbol.SetVisual(wheelEndVisual, 0);
    }

    public override IEnumerator OnSpinResult(string symbolID)
    {
        // Ends the idle stepping, so that it does not move the reel during the spin, and switches
        // the wheel on, without which Initialize would return at once.
        StopWheelReel(true);
        Initialize();
        Symbol.SetVisual(wheelStartVisual, 0);
        yield return Wait.Seconds(wheelStartTime);
        wheelSpinSound.Play();
        reel.StartSpin();
        Symbol.SetVisual(wheelLoopVisual, 0);
        yield return Wait.Seconds(spinDuration);
        // The strip must contain symbolID. With the default times the stop comes 1.6 seconds after
        // the start, and the routine goes on 0.9 seconds later.
        reel.StopSpin(reelStripHelper.FindStopIndexOnReelStrip(reel.reelStrip, [symbolID]));
        yield return Wait.Seconds(stopIntervalTime);
        // An upgrade symbol gets its closing visual from SetRedCloseAnimation instead.
        if (!upgradeSymbol)
            Symbol.SetVisual(wheelEndVisual, 0);
    }

    public void StopWheelReel(bool wheelActive)
    {
        stepping?.Stop();
        stepping = null;
        wheel.SetActive(wheelActive);
    }

    protected override void Awake()
    {
        base.Awake();
        Symbol.onVisualActivationChange += onVisualActivationChangeHandler;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // OnDisable stops the stepping and hides the wheel, so both are restored here each time
        // the symbol is enabled.
        wheel.SetActive(!upgradeSymbol);
        if (!upgradeSymbol)
            stepping = StartRoutine(Step());
    }

    protected override void OnDisable() => StopWheelReel(false);

    void onVisualActivationChangeHandler(Symbol symbol, SymbolVisualType visualType, bool activation)
    {
        // Visuals without a frame animation leave the frame as it is; only AppearLoop and the
        // wheel's loop repeat.
        if (activation && frame.Exists() && FrameAnimationOf(visualType) is { } animation)
            frame.SetAnimation(0, animation, visualType is SymbolVisualType.Etc2 or wheelLoopVisual);
    }

    void SortReel(int slot)
    {
        childReelSortingGroup.sortingOrder = sortingOrderContainer[slot] + 1;
        upgradeSorting.sortingOrder = childReelSortingGroup.sortingOrder + 1;
    }

    void Initialize()
    {
        // Texts need the machine's symbol manager, and an inactive wheel is left for a later call.
        if (!wheel.ActiveInHierarchy || GetComponentInParent<SlotMachine1061>() is not { } machine)
            return;
        ReelStrip strip = reel.reelStrip;
        if (!isInitialize)
        {
            isInitialize = true;
            strip.Setup(reelStrip.Split(','));
            // A random start keeps several wheels from showing the same prizes side by side.
            strip.Jump(Chance.Range(0, strip.Length));
            reel.Initialize();
        }
        // Both the strip and the symbols already on the reel are rewritten, since a bet change
        // would otherwise leave old amounts in view.
        for (int i = 0; i < strip.Length; i++)
            strip.SetValue(i, TextOf(strip.GetID(i)));
        for (int i = 0; i < reel.AllSymbolsLength; i++)
            reel.GetSymbol(i).Value = TextOf(reel.GetSymbol(i).id);
        reel.OnInitializeSymbolPosition();

        // Values of zero or less give an empty text; an upgrade symbol puts a plus before its
        // amount.
        string TextOf(string id) => machine.linkSymbolManager.GetValue(id) is > 0 and long coins ? $"{(upgradeSymbol ? "+" : "")}{CoinTexts.Amount(coins)}" : "";
    }

    IEnumerator Step()
    {
        yield return Wait.EndOfFrame;
        Initialize();
        // isInitialize is never cleared, so once under way the loop ends only when the routine is
        // stopped. If Initialize returned early on a fresh symbol, the loop does not start.
        while (isInitialize)
            yield return reel.MoveReel(-reel.symbolSize.Y, moveTime, slowdownAnimationCurve);
    }
}
