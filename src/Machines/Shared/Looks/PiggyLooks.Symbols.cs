/*
 * Gives the piggies, the collect symbol and the wild their looks. AddSymbols picks the piggies
 * from the sheet, records their values for the machine and passes them one by one to AddPiggy,
 * which puts a nest, a figure from MakePig and a text for points on the symbol. AddPiggy then ties
 * visual types to the figure's clips by name, so a name used there must exist in MakePig. Hop and
 * Wobble supply the motions, and AddFramePig uses them as well.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;

/// <summary>Each piggy is one figure that plays all of its looks, so that they can follow each other.</summary>
partial class PiggyLooks<T>
{
    /// <summary>
    /// Heights from the cell's middle, before scaling by Placing.Unit: the pig stands 14 above it
    /// and the tag 41 below. AddLink uses TagHeight too, for where its trails start.
    /// </summary>
    const float PigHeight = 14, TagHeight = -41;

    /// <summary>What a piggy sits on, as large as a cell.</summary>
    protected abstract Sprite Nest(Tone tone);

    /// <summary>
    /// The order of the cases matters: a jackpot is told by its index before its worth is looked
    /// at. Otherwise worth 0 is gold, 199 blue, 200 purple and 500 red. A jackpot index must stay
    /// within the five gradeTones.
    /// </summary>
    static Tone ToneOf(SymbolSheet piggy) => piggy switch
    {
        { Jackpot: >= 0 } => gradeTones[piggy.Jackpot],
        { Worth: 0 } => Tone.Gold,
        { Worth: < 200 } => Tone.Blue,
        { Worth: < 500 } => Tone.Purple,
        _ => Tone.Red,
    };

    /// <summary>The ground of a piggy's points, or the name of its jackpot.</summary>
    static Sprite Tag(Tone tone, string words) => Art.Draw(new Picture($"piggy-tag-{tone}-{words}", 112, 42, c =>
    {
        // Three boxes lie on each other, shrunk by 0, 1.5 and 4.5, which leaves a dark edge and a
        // gold ring 3 wide around the ground. Without words the ground stays bare, and AddPiggy
        // lays the points' text over it.
        Shades gold = Shades.Of(Tone.Gold), ground = Shades.Of(tone);
        SKRect box = new(3, 3, 109, 39);
        c.Box(box, 16, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 15, Ink.Down(3, 39, gold.Shine, gold.Main, gold.Dark));
        c.Box(box.Grown(-4.5f), 12, Ink.Down(3, 39, ground.Dark, ground.Edge));
        if (words != "")
            Write(c, words, box.Grown(-9), 4);
    }));

    static void Write(SKCanvas c, string words, SKRect box, float edge)
    {
        using SKPath path = Lettering.Fit(words, box, spacing: 0.03f);
        // The outline goes first, so that the fill covers whatever part of it falls inside the
        // letters.
        c.Draw(path, Ink.Around(Ink.Night, edge));
        c.Draw(path, Ink.Down(box.Top, box.Bottom, SKColors.White, Ink.Rgb("ffe27a")));
    }

    /// <summary>
    /// Swings to one side at a quarter of the time and to the other at three quarters: 0.9 seconds
    /// and 4 degrees give 4 at 0.225, -4 at 0.675 and 0 at the end. It begins and ends upright, so
    /// it can loop without a jerk.
    /// </summary>
    static Clip Wobble(string name, float seconds, Component pig, float degrees, float swell = 1) => new Clip(name, seconds)
        .Along(pig, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, degrees), (seconds * 3 / 4, -degrees), (seconds, 0)).Pulse(pig, swell);

    static Clip Hop(string name, float seconds, Component pig, float height, float swell)
    {
        // The height is read from where the pig stands now, so it must be placed before its clips
        // are made; placed later, it would jump to the old ground.
        float ground = pig.Transform.LocalPosition.Y, top = ground + height * Placing.Unit;
        // Up at 30 percent of the time, down at 60, and squashed to 1.12 by 0.88 just after
        // landing, at 65. For 0.7 seconds that is 0.21, 0.42 and 0.455.
        return new Clip(name, seconds)
            .Along(pig, AnimatedProperty.PositionY, (0, ground), (seconds * 0.3f, top), (seconds * 0.6f, ground), (seconds, ground))
            .Along(pig, AnimatedProperty.ScaleX, (0, 1), (seconds * 0.3f, swell), (seconds * 0.65f, 1.12f), (seconds, 1))
            .Along(pig, AnimatedProperty.ScaleY, (0, 1), (seconds * 0.3f, swell), (seconds * 0.65f, 0.88f), (seconds, 1));
    }

    void AddSymbols()
    {
        SymbolSheet[] piggies = Array.FindAll(cabinet.Sheet.Symbols, symbol => symbol.Is(SymbolKinds.Link));
        // A Jackpot below 0 marks a piggy without one and is raised to 0 for the machine, while
        // ToneOf, AddPiggy and MakePig go by the sheet's own value.
        Machine.piggySymbolInfos = [.. piggies.Select(piggy => new PiggySymbolInfo { id = piggy.Key, dp = piggy.Worth, jackpotGrade = Math.Max(0, piggy.Jackpot) })];
        foreach (SymbolSheet piggy in piggies)
            AddPiggy(piggy);

        Symbol collect = cabinet.Symbol(PiggyRules.Collect);
        collect.isJackpot = false;
        collect.isExtra = true;
        cabinet.AddLook(PiggyRules.Collect, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLook(PiggyRules.Collect, SymbolVisualType.Etc2, Pose.Win);

        BackedWildSymbol wild = AddOwn<BackedWildSymbol>(cabinet.Symbol(PiggyRules.Wild));
        wild.symbol = cabinet.Symbol(PiggyRules.Wild);

        // A wild that has landed is no winning symbol yet: further forward, the rays would lie over it.
        wild.bgIdleOrder = wild.bgHitOrder = SortingOrders.Symbol - 1;
        wild.bg = wild.Sprite(Art.Rays(160), wild.bgIdleOrder, "ground").Tinted(Theme.Accent).Turning(10);
        wild.bg.MaskInteraction = MaskInteraction.VisibleInside;
    }

    void AddPiggy(SymbolSheet sheet)
    {
        // Within the piggy, above its figure whatever cell holds that.
        const int PointsOrder = 50;
        Symbol symbol = cabinet.Symbol(sheet.Id);
        // Earlier looks are cleared first, since from here on one figure plays them all.
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            symbol.WithoutLook(group.visualType);
        PiggySymbol piggy = AddOwn<PiggySymbol>(symbol);
        piggy.symbol = symbol;
        // When it wins, the nest rises above the other winning symbols but stays one order behind
        // the piggy's body.
        piggy.bgHitOrder = SortingOrders.WinningSymbol + 1;
        piggy.hitOrder = SortingOrders.WinningSymbol + 2;
        piggy.bg = symbol.Sprite(Nest(ToneOf(sheet)), piggy.bgIdleOrder, "nest");
        piggy.bg.MaskInteraction = MaskInteraction.VisibleInside;
        piggy.sortingGroup = symbol.Child<SortingGroup>("body");
        // MakePig names two of its clips after fields of this component, so the component has to
        // exist before the figure.
        piggy.skeletonAnimation = (SkeletonAnimation)MakePig(sheet, piggy).PutInto(piggy.sortingGroup);
        piggy.dpText = piggy.sortingGroup.Letters("", 29, PointsOrder, Fonts.White).At(0, TagHeight, 88, 34);
        piggy.collectEndSkeletonColor = Color.Hex("686078");
        piggy.collectEndValueColor = Color.Hex("9890a8");
        // Piggies without a jackpot get neither of these particles.
        if (sheet.Jackpot >= 0)
        {
            piggy.jackpotReadyPtc = symbol.Spray(16, 520, Art.Star());
            piggy.jackpotPtc = symbol.Spray(26, 900, Art.Gem(ToneOf(sheet)), Art.TurningCoin(1));
        }

        Look(SymbolVisualType.Idle, true, "Idle");
        Look(SymbolVisualType.Spin, true, "Idle");
        Look(SymbolVisualType.Disable, true, "Dim");
        Look(SymbolVisualType.Hit, true, "Hit", "Jackpot");
        Look(SymbolVisualType.Etc1, false, piggy.appearAnim, "Stick");
        Look(SymbolVisualType.Etc2, true, "Idle", "Glow", "Landed", "Loaded");
        Look(SymbolVisualType.Etc4, true, piggy.longSpinAnim);
        Look(SymbolVisualType.Etc5, false, "Send");
        Look(SymbolVisualType.Etc6, false, "Pay");

        // Makes one element per name, all pointing at the same figure, so a type with several
        // names offers several motions of one pig. Etc2 alone sets skeletonAddAnimation.
        void Look(SymbolVisualType type, bool loops, params string[] animations) => symbol.Look(type, [.. animations.Select(name => new SymbolVisualElement
        {
            currentType = SymbolVisualElementType.Skeleton,
            skeletonAnimation = piggy.skeletonAnimation,
            skeletonAnimationName = name,
            skeletonLoop = loops,
            skeletonAddAnimation = type == SymbolVisualType.Etc2,
        })]);
    }

    Figure MakePig(SymbolSheet sheet, PiggySymbol piggy)
    {
        Transform parts = SceneObject.Blueprint("pig").Transform;
        // Transparent to begin with and behind the pig: the order runs light 0, pig 1, tag 2.
        SpriteRenderer light = Light(parts, Color.Hex("ffe9a0").WithAlpha(0), 1.7f, 0);
        SpriteRenderer pig = parts.Sprite(Art.Icon(Theme.IconOf(sheet), 104), 1, "pig").At(0, PigHeight);
        parts.Sprite(Tag(ToneOf(sheet), sheet.Jackpot >= 0 ? sheet.Text : ""), 2, "tag").At(0, TagHeight);
        // The clips move the pig and the light but not the tag, so the points stay still and
        // readable. The long spin's wobble lasts half of the machine's duration, so its looping
        // look fits in two rounds.
        return new Figure("pig", parts).Moves(
            new Clip("Idle", 0.3f).Scale(pig, 1, 1),
            new Clip("Dim", 0.3f).Fade(pig, 0.55f, 0.55f),
            Lit(Hop("Hit", 0.7f, pig, 12, 1.1f)),
            Lit(Wobble("Jackpot", 0.4f, pig, 14, 1.3f)),
            Lit(Hop(piggy.appearAnim, 0.55f, pig, 16, 1.25f)),
            Lit(Hop("Stick", 0.5f, pig, 8, 1.35f)),
            Lit(Wobble("Glow", 0.9f, pig, 4, 1.06f)),
            Wobble("Landed", 1.6f, pig, 3, 1.03f),
            Lit(Wobble("Loaded", 0.6f, pig, 5, 1.08f)),
            Wobble(piggy.longSpinAnim, Machine.skeletonLongSpinDuration / 2, pig, 9, 1.05f),
            Lit(Hop("Send", 0.45f, pig, 22, 1.15f)),
            Lit(Wobble("Pay", 0.5f, pig, 18, 1.3f)));

        // The light peaks at 30 percent of the clip, the moment at which Hop reaches its top, and
        // is out again at the end.
        Clip Lit(Clip clip) => clip.Along(light, AnimatedProperty.Alpha, (0, 0), (clip.Seconds * 0.3f, 0.9f), (clip.Seconds, 0));
    }
}
