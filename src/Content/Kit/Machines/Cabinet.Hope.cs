/*
 * Sets up the suspense effect of the main reels: longer spins with light and sound once enough of
 * certain symbols have landed. AddHopes derives the cases for scatters and links from the sheet
 * and passes each to AddHope, which adds a preset to the one ReelEffect kept in hopes. The first
 * AddHope call creates that effect through MakeHopes and its light through MakeLight.
 * Item.baseReelGroup is read while this happens, so the reels have to be built before.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>What makes the player hope while the reels come to rest.</summary>
partial class Cabinet<T>
{
    const float HopeTime = 2.2f;

    ReelEffect? hopes;

    /// <summary>
    /// As soon as only one symbol of these kinds is missing, every further reel runs longer, in a light of its own. Free spins and links
    /// have theirs already.
    /// </summary>
    /// <param name="needed">How many symbols it takes.</param>
    public ReelEffectPreset AddHope(SymbolKinds kinds, int needed, bool oncePerReel = true)
    {
        ReelEffect effect = hopes ??= MakeHopes();
        // The first preset has the light made, and later ones share it as their template. A symbol
        // triggers when it has at least one of the given kinds.
        ReelEffectPreset preset = new()
        {
            template = effect.presets.Count > 0 ? effect.presets[0].template : MakeLight(effect), duration = HopeTime, startCount = needed, overPaylineOnly = false, oncePerColumn = oncePerReel,
            triggerSymbols = [.. Sheet.Symbols.Where(s => (s.Kinds & kinds) != 0).Select(s => new TriggerSymbol { id = $"{s.Id}" })],
            enabledColumns = [.. Enumerable.Repeat(true, Sheet.MainSet.Columns)], enabledRows = [.. Enumerable.Repeat(true, Sheet.MainSet.Rows)],
        };
        effect.presets.Add(preset);
        return preset;
    }

    void AddHopes()
    {
        // The index of the first count above zero, plus one, is the number of scatters needed:
        // counts of 0, 0, 8 give index 2 and so 3. Index 0 is left out because a single scatter
        // would leave nothing to wait for, and so is -1, when no count pays.
        if (Sheet.FreeSpins is { } free && Array.FindIndex(free.Counts, spins => spins > 0) is >= 1 and var index)
            AddHope(SymbolKinds.Scatter, index + 1);
        if (Sheet.Link is { } link && Sheet.Symbols.Any(s => s.Is(SymbolKinds.Link)))
            AddHope(SymbolKinds.Link, link.Needed, false);

        ReelSoundPlayer landing = Machine.Child<ReelSoundPlayer>("scatter sounds");
        (landing.useReelEffect, landing.reelGroup, landing.soundTriggerType) = (false, Item.baseReelGroup, ReelSoundPlayer.SoundTriggerType.SymbolCount);
        landing.symbolID = [.. Sheet.Symbols.Where(s => s.Is(SymbolKinds.Scatter)).Select(s => $"{s.Id}")];
        landing.soundBySymbolCount = [.. Enumerable.Range(1, 5).Select(count =>
            new ReelSoundPlayer.SoundBySymbolCount { SymbolAppearCount = count, AppearedSound = landing.Sound(Sounds.ScatterLand(count)) })];
    }

    ReelEffect MakeHopes()
    {
        ReelEffect effect = Item.Child<ReelEffect>("hopes");
        effect.reelGroup = Item.baseReelGroup;
        ReelEffectSoundPlayer sound = effect.Add<ReelEffectSoundPlayer>();
        (sound.soundPlayer, sound.useDuration) = (effect.Sound(Sounds.Anticipation), true);
        return effect;
    }

    /// <summary>A column of light around the reel, with sparks that rise in it.</summary>
    SceneObject MakeLight(Component effect)
    {
        (float width, float height) = (Layout.Cell.X, Layout.SizeOf(Sheet.MainSet).Y);
        Transform light = effect.Child<Transform>("light").Hidden();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Shine(light.Sprite(Art.Glow(), Orders.Frame - 1, "edge").At(side * width / 2, 0)).Transform.LocalScale = new(0.3f, height / 105, 1);
        Shine(light.Sprite(Art.Glow(), Orders.Frame - 1, "middle")).Transform.LocalScale = new(width / 80, height / 105, 1);
        Particles sparks = light.Sparkles(width * 0.9f, height, 26);
        sparks.SortingOrder = Orders.Frame - 1;
        // Starts and ends at scale 1, so the loop has no jump.
        light.Animate(new Clip("Shine", 0.5f).Along(light, AnimatedProperty.ScaleX, (0, 1), (0.25f, 1.06f), (0.5f, 1)).Loops());
        return light.SceneObject;

        // Tells the parts apart by name: "middle" gets the weaker alpha of 0.35, anything else
        // 0.9.
        SpriteRenderer Shine(SpriteRenderer part)
        {
            part.SharedMaterial = LightParts.Shining();
            return part.Tinted(Theme.Accent.WithAlpha(part.Name == "middle" ? 0.35f : 0.9f)).Twinkling(0.5f, 0.4f);
        }
    }
}
