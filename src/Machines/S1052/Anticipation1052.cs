/*
 * Sets how long reels run on in an anticipation, and plays its sounds. SetDurations,
 * ResetDurations and ClearDurations write into the presets of the ReelEffect. The constructor
 * hooks into that effect and its reel group: when an effect appears the sound starts and Appeared
 * is raised, and when the last reel ends its slowdown the sound stops and Ended is raised.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The lengths and sounds of a reel group's anticipation: preset 0 for scatters, preset 1 for link symbols.</summary>
sealed class Anticipation1052
{
    const int ScatterPreset = 0, LinkPreset = 1;

    readonly SlotMachine1052 machine;
    readonly ReelEffect effect;
    readonly SoundPlayer sound, hitSound;
    readonly float reelEffectDuration;

    public Anticipation1052(SlotMachine1052 machine, ReelEffect effect, SoundPlayer sound, SoundPlayer hitSound)
    {
        this.machine = machine;
        this.effect = effect;
        this.sound = sound;
        this.hitSound = hitSound;
        // Read before anything here can overwrite it: ClearDurations sets the preset to 0, and
        // ResetDurations needs this value to bring it back.
        reelEffectDuration = effect.GetPreset(ScatterPreset).duration;
        effect.onReelEffecAppear.Add(shown => OnReelEffectAppear(shown.presetIndex));
        effect.ReelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    /// <summary>Told the preset, and whether its sound begins now.</summary>
    public event Action<int, bool>? Appeared;

    public event Action? Ended;

    float[] ReelDurations => effect.GetPreset(LinkPreset).reelDuration;

    /// <summary>A reel that is full of held link symbols has nothing to hope for, and is short.</summary>
    /// <param name="reels">How many, from the first one.</param>
    public void SetDurations(int reels)
    {
        for (int i = 0; i < reels; i++)
        {
            BaseReel reel = effect.ReelGroup.GetReel(i)!;
            // One row without a sticky link symbol is enough for the default duration. All is also
            // true for a reel without main symbols, which therefore counts as full.
            bool isFull = Enumerable.Range(0, reel.mainSymbolsLength).All(row => reel.IsStickyMainSymbol(row) && reel.GetMainSymbol(row, true).isLink);
            ReelDurations[i] = isFull ? machine.shortReelEffetcDuration : machine.defaultReelEffectDuration;
        }
    }

    public void ResetDurations() => SetAll(reelEffectDuration, machine.defaultReelEffectDuration);

    /// <summary>No reel runs longer after a tease.</summary>
    public void ClearDurations() => SetAll(0, 0);

    void SetAll(float scatter, float link)
    {
        effect.GetPreset(ScatterPreset).duration = scatter;
        Array.Fill(ReelDurations, link);
    }

    void OnReelEffectAppear(int presetIndex)
    {
        if (machine.IsSignalOn)
        {
            effect.HideAll(true);
            return;
        }
        // False when another reel's effect appears while the sound still plays, so the sound isn't
        // started over.
        bool begins = !sound.IsInPlay();
        if (begins)
            sound.Play();
        Appeared?.Invoke(presetIndex, begins);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        // Handled before the stop further down, since OnSymbolAppeared plays the hit sound only
        // while the anticipation sound is in play.
        foreach (ReelEffect.TriggeredInfo info in effect.GetTriggeredSymbols(change.reelIndex))
            OnSymbolAppeared(info.presetIndex, change.reel.GetMainSymbol(info.symbolInfo.row));
        // With five reels only index 4 gets past. Without a sound in play there is no anticipation
        // to end, and Ended isn't raised.
        if (change.reelIndex != effect.ReelColumns - 1 || !sound.IsInPlay())
            return;
        sound.Stop();
        Ended?.Invoke();
    }

    void OnSymbolAppeared(int presetIndex, Symbol symbol)
    {
        if (presetIndex == LinkPreset && symbol.isLink && sound.IsInPlay())
            hitSound.Play();
        if (presetIndex != ScatterPreset || !symbol.isScatter)
            return;
        symbol.SetVisual(SlotMachine1052.appearVisual, 0);
        // Queues the looping idle behind the current animation instead of cutting it off.
        symbol.GetVisualElement()?.skeletonAnimation.OrNull()?.AddAnimation(0, "idle", true);
    }
}
