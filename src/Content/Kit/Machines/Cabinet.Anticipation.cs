/*
 * Sets up the slowing and lighting of reels when a feature is one symbol away, and the sounds of
 * landing scatters. AddAnticipations derives the standard cases from the sheet and calls
 * AddAnticipation for each; all of them become presets of one ReelEffect, made when first needed.
 * RaiseAnticipations then goes over the presets, so it has to run after they are added and after a
 * machine has changed any of them.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Anticipation: reels that could still complete a feature slow down and light up.</summary>
partial class Cabinet<T>
{
    /// <summary>
    /// Also the mark by which RaiseAnticipations knows a preset whose time nobody has changed.
    /// </summary>
    const float AnticipationTime = 2.2f;

    /// <summary>Each further reel of a spin holds its breath longer.</summary>
    static readonly float[] risingTimes = [1.4f, 1.9f, 2.6f];

    /// <summary>
    /// Null until the first preset is added, and for good if there is none.
    /// </summary>
    ReelEffect? anticipation;

    /// <summary>
    /// As soon as only one symbol of these kinds is missing, every further reel runs longer, in a light of its own. Free spins and links
    /// have theirs already.
    /// </summary>
    /// <param name="needed">How many symbols it takes.</param>
    public ReelEffectPreset AddAnticipation(SymbolKinds kinds, int needed, bool oncePerReel = true)
    {
        ReelEffect effect = anticipation ??= MakeAnticipation();
        System.Numerics.Vector2 window = Layout.SizeOf(Sheet.MainSet);
        // The light is one cell wide and as high as the window. Only the first preset makes it;
        // later ones share its template.
        ReelEffectPreset preset = new()
        {
            template = effect.presets.Count > 0 ? effect.presets[0].template : effect.AnticipationLight(Theme, window with { X = Layout.Cell.X }, window.X),
            duration = AnticipationTime,
            hideDelay = AnticipationParts.FarewellTime,
            startCount = needed,
            overPaylineOnly = false,
            oncePerColumn = oncePerReel,
            triggerSymbols = [.. Sheet.Symbols.Where(s => (s.Kinds & kinds) != 0).Select(s => new TriggerSymbol { id = $"{s.Id}" })],
            enabledColumns = [.. Enumerable.Repeat(true, Sheet.MainSet.Columns)],
            enabledRows = [.. Enumerable.Repeat(true, Sheet.MainSet.Rows)],
        };
        effect.presets.Add(preset);
        // Sound and KeepAlive find the preset by its index, so it must be in the list already.
        effect.AddSound(effect.presets.Count - 1);
        effect.KeepAlive(effect.presets.Count - 1);
        return preset;
    }

    /// <summary>Where the machine hasn't chosen other times.</summary>
    void RaiseAnticipations()
    {
        if (!Theme.Brings(Unasked.RisingAnticipation))
            return;
        // Without an effect the list is empty and nothing happens. A preset with another duration
        // or duration type keeps its own.
        foreach (ReelEffectPreset preset in anticipation?.presets ?? [])
            if (preset is { durationType: ReelEffectDurationType.Default, duration: AnticipationTime })
                (preset.durationType, preset.stepDuration) = (ReelEffectDurationType.Step, risingTimes);
    }

    void AddAnticipations()
    {
        if (Theme.Brings(Unasked.ScatterSounds))
            AddScatterSounds();
        if (!Theme.Brings(Unasked.Anticipation))
            return;
        // Counts begins with the spins for one scatter. With 0, 0, 8 the first hit is index 2, so
        // three are needed. Index 0 is left out, since a single scatter leaves nothing to wait
        // for, and so is -1, when no count gives spins.
        if (Sheet.FreeSpins is { } free && Array.FindIndex(free.Counts, spins => spins > 0) is >= 1 and var index)
            AddAnticipation(SymbolKinds.Scatter, index + 1).enoughCount = Sheet.EnoughScatters;
        if (Sheet.Link is { } link && Sheet.Symbols.Any(s => s.Is(SymbolKinds.Link)))
            AddAnticipation(SymbolKinds.Link, link.Needed, false);
        // The jackpot that takes the fewest symbols decides; those that take none are passed over.
        if (Sheet.Jackpots.Where(jackpot => jackpot.Symbols > 0).MinBy(jackpot => jackpot.Symbols) is { } easiest)
            AddAnticipation(SymbolKinds.Jackpot, easiest.Symbols, false);
    }

    /// <summary>
    /// Each count of scatters from one to five gets its own sound, tuned to the theme's pitch. The
    /// player goes by the count on the main reels and not by the reel effect, so it works without
    /// any anticipation.
    /// </summary>
    void AddScatterSounds()
    {
        ReelSoundPlayer landing = Machine.Child<ReelSoundPlayer>("scatter sounds");
        (landing.useReelEffect, landing.reelGroup, landing.soundTriggerType) = (false, Item.baseReelGroup, ReelSoundPlayer.SoundTriggerType.SymbolCount);
        landing.symbolID = [.. Sheet.Symbols.Where(s => s.Is(SymbolKinds.Scatter)).Select(s => $"{s.Id}")];
        landing.soundBySymbolCount = [.. Enumerable.Range(1, 5).Select(count =>
            new ReelSoundPlayer.SoundBySymbolCount { SymbolAppearCount = count, AppearedSound = landing.Sound(Sounds.ScatterLand(count)).With(bell => bell.pitch = Sounds.Tuning(Theme)) })];
    }

    /// <summary>
    /// Watches the main reels only, through baseReelGroup.
    /// </summary>
    ReelEffect MakeAnticipation()
    {
        ReelEffect effect = Item.Child<ReelEffect>("anticipation");
        effect.reelGroup = Item.baseReelGroup;
        return effect;
    }
}
