/*
 * Plays the small reel that reveals a riddle bubble's jackpot. The caller copies the component,
 * runs OnStart with the cell's position and the id to stop on, and destroys the copy afterwards.
 * OnStart builds the strip, spins it once and returns when the reel has closed; the result is
 * settled beforehand. Its substitute looks are global, and clearing them at the end also clears
 * those of others, which the caller must set again.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Spins in the cell of a riddle bubble, and stops on the jackpot that it pays.</summary>
public sealed class LinkRandomReel1048 : Component
{
    public const string TRIGGER_OFF = "off", TRIGGER_ONOFF = "onoff";
    public const SymbolVisualType idleVisual = SymbolVisualType.Etc6, appearVisual = SymbolVisualType.Etc7, spinVisual = SymbolVisualType.Etc8;

    const string DEFAULT_SYMBOL_ID = "17";
    const int reelStripDeckCount = 5;

    public ReelGroup reelGroup;

    [Plays(TRIGGER_ONOFF)]
    public Animator anim;

    public VerticalReel1048 reel;
    public string[] reelStripSymbols = [];

    [Plays(TRIGGER_OFF)]
    public Animator reelEffect;

    public float spinStartDelayTime = 0.3f;
    public float spinEndDelayTime = 0.6f;

    public bool IsEnded { get; private set; }

    public IEnumerator OnStart(Vector3 position, string stopSymbolID)
    {
        Transform.Position = position;
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(true);
        reelEffect.SceneObject.SetActive(true);
        anim.SetBool(TRIGGER_ONOFF, true);
        IsEnded = false;
        // While it spins, each jackpot symbol shows its spin look in place of the idle and the
        // spinning one.
        foreach (string id in reelStripSymbols)
        {
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Idle, 0, spinVisual, 0);
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Spin, 0, spinVisual, 0);
        }

        // Comes before the looks below are set, because it initializes the reel's symbols.
        SetupReelStrip();
        reel.GetMainSymbol(0).SetVisual(idleVisual, 0);
        reel.GetSymbol(0).SetVisual(LinkFeature1048.emptyVisual, 0);
        yield return Wait.Seconds(spinStartDelayTime);

        reelGroup.StartSpin();
        // Gives the spin one frame to start before it is told where to stop.
        yield return null;
        reelGroup.StopSpin([new ReelStopInfo(0, 0, new ReelStripHelper().FindStopIndexOnReelStrip(reel.reelStrip, [stopSymbolID]), 0)]);
        // Holds until the reel stands still, so that the frame does not close over a moving reel.
        yield return Wait.While(() => reelGroup.IsBusy);

        anim.SetBool(TRIGGER_ONOFF, false);
        yield return Wait.Seconds(spinEndDelayTime);
        reelEffect.SetTrigger(TRIGGER_OFF);
        IsEnded = true;
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
    }

    protected override void Awake() => reelGroup.OnStateEnd.Add(e =>
    {
        // When the reel has come to rest, the symbol it stopped on plays its appear look.
        if (e.state == ReelState.Slowdown)
            e.reel.GetMainSymbol(0).SetVisual(appearVisual, 0);
    });

    void SetupReelStrip()
    {
        // The riddle symbol comes first, followed by five rounds of the jackpots: with five ids
        // the strip has 26 symbols. Jump(0) then starts it on the riddle symbol.
        reel.reelStrip.Setup([DEFAULT_SYMBOL_ID, .. Enumerable.Repeat(reelStripSymbols, reelStripDeckCount).SelectMany(deck => deck)]);
        reel.reelStrip.Jump(0);
        // Done by hand after the strip is filled, because the builder turns the reel's automatic
        // initialization off.
        reel.Initialize();
    }
}

/// <summary>A reel that is made long after the machine has told its reels to start.</summary>
public sealed class VerticalReel1048 : VerticalReel
{
    protected override void Start() => OnSlotMachineStart();
}
