/*
 * Gives the machine's symbols their pictures and animations in code. Add walks through the symbols
 * of the sheet, keeps the ready looks of those up to Scatter, and hands the rest by id range to
 * DressCandy, DressSweet or DressDrop. These build looks with Still, Jump and Beat and register
 * them under the visual types by which the game asks for them. AddNumber and AddSugar attach the
 * components CandySymbol1062 and MatchSymbol1062 and fill in their fields. Several arrays are
 * indexed by an id's offset in its range, so their order is tied to Sheet1062.
 */
namespace Pelmora.Content.S1062;

using Keltro.Util;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1062;
using static Pelmora.Contract.Sheet1062;
using static SlotGame.Machine.SymbolVisualType;

/// <summary>The candies of the reels, and the symbols of the four small games.</summary>
static class Symbols1062
{
    /// <summary>
    /// Base order for the moving looks and the letters. Rays and glow add 1 and the picture adds 2,
    /// so the light stays behind the picture; letters add 8 and lie on top.
    /// </summary>
    const int Above = SortingOrders.WinningSymbol;

    /// <summary>
    /// Indexed by id - SpinMatch, so the entries must keep the order of the game candies' ids.
    /// </summary>
    public static readonly (string Name, string Icon, Tone Tone)[] Games =
        [("MATCH", "puzzle-piece", Tone.Blue), ("COLLECT", "honey-pot", Tone.Coral), ("UPGRADE", "sparkling-heart", Tone.Green), ("JEWEL", "crown", Tone.Purple)];

    /// <summary>As in the pay table. The last isn't named after its win: MAJOR is a jackpot here.</summary>
    public static readonly string[] Titles = ["SPIN MATCH", "COLLECT WIN", "UPGRADE WIN", "JEWEL WIN"];

    /// <summary>
    /// One tone for each id from FirstJackpot up to FirstFree. Sheet.Jackpots is read with the same
    /// offset, so both must stay in the same order.
    /// </summary>
    static readonly Tone[] jackpotTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    /// <summary>
    /// Indexed by the kind worked out in DressSweet and parallel to MatchPays. Kind 0 is the wild
    /// sweet.
    /// </summary>
    static readonly (string Icon, Tone Tone)[] sweets =
    [
        ("glowing-star", Tone.Deep), ("birthday-cake", Tone.Red), ("cupcake", Tone.Purple), ("doughnut", Tone.Blue), ("soft-ice-cream", Tone.Green),
        ("chocolate-bar", Tone.Gold), ("cookie", Tone.Teal), ("strawberry", Tone.White), ("lollipop", Tone.Coral), ("candy", Tone.Pink),
    ];

    public static void Add(Cabinet<SlotMachine1062> cabinet)
    {
        foreach (SymbolSheet sheet in Sheet.Symbols)
        {
            int id = sheet.Id;
            Symbol symbol = cabinet.Symbol(id);
            if (id <= Scatter)
            {
                // These symbols rest on the picture of their own Disable child, which therefore
                // has to exist on each of them.
                symbol.Look(Idle, symbol.Transform.FindChild("Disable")!.GetComponent<SpriteRenderer>()!);
                if (id >= Sheet1062.Wild)
                    cabinet.AddLook(id, Etc1, Pose.Appear, seconds: 0.5f);
                continue;
            }
            symbol.isBlank = false;
            // Drops the looks that the symbol came with, so that it shows just what the dressing
            // methods register.
            symbol.visualGroups = [];
            // Candies have to be picked out first: the range for sweets is open at the bottom and
            // would take their ids too.
            if (IsCandy(id))
                DressCandy(symbol, id);
            else if (id is < Collector or > Whole)
                DressSweet(symbol, id);
            else
                DressDrop(symbol, id);
        }
    }

    static void DressCandy(Symbol symbol, int id)
    {
        // The wrapper's tone follows from the id alone, by the remainder, so new flavours shift
        // the tones of existing candies.
        Tone flavour = Art1062.Flavours[id % Art1062.Flavours.Length];
        // The arms rely on their order, since each one gives just the upper bound of its range.
        // SpinMatch + 1, for example, falls through to the third arm and reads Games[1], COLLECT.
        Sprite inside = id switch
        {
            < FirstFree => Art1062.Drop(jackpotTones[id - FirstJackpot], word: Sheet.Jackpots[id - FirstJackpot].Name.ToUpperInvariant()),
            < SpinMatch => Art1062.Drop(Tone.Gold, "sparkles", "FREE"),
            < FirstDirect => Art1062.Drop(Games[id - SpinMatch].Tone, Games[id - SpinMatch].Icon, Games[id - SpinMatch].Name),
            _ => Art1062.Drop(flavour),
        };
        SpriteRenderer wrapped = Still(symbol, Art1062.Wrapped(flavour));

        // As deep as the other symbols, so that it steps back with them behind the anticipation.
        wrapped.SortingOrder = SortingOrders.Symbol;
        Component landing = Jump(symbol, Art1062.Wrapped(flavour), 0.85f), open = Still(symbol, inside), shining = Beat(symbol, inside);
        Component popping = Jump(symbol, inside, 0.2f, true);
        symbol.Look(Idle, wrapped, shining, open, open).Look(Spin, wrapped).Look(Appear, landing).Look(Etc4, wrapped).Look(Disable, open)
            .Look(Etc1, popping).Look(Etc3, popping).Look(Hit, shining);
        CandySymbol1062 candy = AddNumber(symbol, IsFree(id) ? -6 : 0);
        candy.label.SetActive(false);
        // Lists the objects that show the candy still wrapped, as opposed to those that show what
        // is inside.
        candy.wrappers = [wrapped.SceneObject, landing.SceneObject];
        // Free candies get their second text at the end of this method; for the others the field
        // is declared as deliberately empty.
        if (!IsFree(id))
            candy.LeaveOut(nameof(candy.freeText));
        // Golden wrappers are built just for jackpots and free candies, whose ids lie below
        // SpinMatch.
        if (id >= SpinMatch)
            return;
        Sprite gold = Art1062.Wrapped(Tone.Gold);
        Component[] golden = [Jump(symbol, gold, 1.4f, true), Beat(symbol, gold), Still(symbol, gold)];
        symbol.Look(Etc2, golden);
        // The golden looks are wrappers as well, so they join the list after they have been built.
        candy.wrappers = [.. candy.wrappers, .. golden.Select(look => look.SceneObject)];
        if (IsFree(id))
            candy.freeText = candy.label.Transform.Letters("", 46, Above + 8, Fonts.White).At(0, 28);
    }

    static void DressSweet(Symbol symbol, int id)
    {
        const float Seam = 68;
        // Left and right halves alternate, so halving the offset gives both the same kind:
        // LeftWild + 4 and LeftWild + 5 are both kind 2. The remainder by Whole brings a whole
        // sweet down to the id of its half. Side is -1 for a left half, 1 for a right one and 0
        // for a whole one.
        int kind = (id % Whole - LeftWild) / 2, side = id > Whole ? 0 : id % 2 == 1 ? -1 : 1;
        Sprite picture = Art1062.Sweet(sweets[kind].Icon, sweets[kind].Tone, side);

        // The halves lean towards the seam of their pair, on which the whole one lies.
        Transform place = symbol.Child<Transform>("place").At(side == 0 ? Seam : -side * (Seam - Art1062.SweetWidth / 4 - 2), 0);
        // The look called gone has no picture, so showing it empties the cell while the symbol
        // stays in place.
        Component still = Still(place, picture), shining = Beat(place, picture), gone = place.Child<Transform>("gone");
        symbol.Look(Idle, still).Look(Spin, still).Look(Disable, still).Look(Etc1, Jump(place, picture, 1.15f, side == 0)).Look(Etc2, shining).Look(Etc3, gone).Look(Hit, shining);
        // The multiplier and the sugar belong to the pair as a whole, so halves end here.
        if (side != 0)
            return;
        shining.Letters($"X{MatchPays[kind]}", 46, Above + 8).At(74, -36);
        AddSugar(place, still, shining);
    }

    static void AddSugar(Transform place, Component still, Component shining)
    {
        // The grains stand 360 / 8 = 45 degrees apart on a circle of radius 70; grain 2, for
        // instance, lies at (0, 70).
        const int Grains = 8;
        MatchSymbol1062 sugar = place.Add<MatchSymbol1062>();
        Transform ring = sugar.root = place.Child<Transform>("sugar");
        Transform grains = ring.Child<Transform>("grains").Hidden();
        for (int i = 0; i < Grains; i++)
            grains.Light(Art.Sparkle(), Color.White, 44, Above + 6).At(70 * MathF.Cos(i * MathF.Tau / Grains), 70 * MathF.Sin(i * MathF.Tau / Grains));
        // Half a turn moves the ring by exactly four of its eight places, so the end of the clip
        // looks like its start and the loop shows no jump.
        sugar.animator = ring.Animate(
            new Clip(MatchSymbol1062.IDLE_TRIGGER).Hide(grains),
            new Clip(MatchSymbol1062.HIT_TRIGGER, 1.6f).Show(grains).Turn(grains, 0, -180, Ease.Linear).Loops());
        foreach ((Component look, string tell) in new[] { (still, nameof(sugar.SetIdle)), (shining, nameof(sugar.SetHit)) })
        {
            // The cue sits under the look it reports, and its clip fires the trigger at time 0.
            // That is how still calls SetIdle and shining calls SetHit without the sugar having to
            // watch the symbol.
            AnimationEventTrigger cue = look.Child<AnimationEventTrigger>("cue");
            cue.onTrigger.Bind(sugar, tell);
            cue.Animate(new Clip("Cue", 0.05f).Call(0, cue.Trigger));
        }
    }

    static void DressDrop(Symbol symbol, int id)
    {
        // Collector and CentreWild need arms of their own before the wider ones: the last arm
        // reads arrays of three entries, and CentreWild comes right after the three jewels.
        Sprite picture = id switch
        {
            Collector => Art1062.Drop(Tone.Gold, "honey-pot"),
            < FirstUpgrade => Art1062.Drop(Art1062.Flavours[id % Art1062.Flavours.Length]),
            < FirstHigh => Art.Icon("red-heart", Art1062.Size),
            CentreWild => Art1062.Drop(Tone.Gold, "lollipop", "WILD"),
            _ => Art1062.Drop(((Tone[])[Tone.Purple, Tone.Pink, Tone.Blue])[id - FirstHigh], ((string[])["crown", "gem-stone:ruby", "ring"])[id - FirstHigh]),
        };
        Component still = Still(symbol, picture), shining = Beat(symbol, picture), jump = Jump(symbol, picture, 0.8f), burst = Jump(symbol, picture, 1.35f, true);
        symbol.Look(Idle, still).Look(Spin, still).Look(Disable, still).Look(Appear, burst, jump).Look(Etc1, symbol.Child<Transform>("gone")).Look(Hit, shining);
        // Jewels and the centre wild carry no number and take no part in collecting or upgrading,
        // so they need none of the looks below.
        if (id >= FirstHigh)
            return;
        symbol.Look(Etc8, id is Collector or >= FirstUpgrade ? shining : Still(symbol, picture), still)
            .Look(Etc2, shining).Look(Etc4, burst).Look(Etc5, jump).Look(Etc6, burst).Look(Etc7, jump).Look(Etc9, burst);
        AddNumber(symbol, id == Collector ? -26 : 0).LeaveOut(nameof(CandySymbol1062.freeText), nameof(CandySymbol1062.wrappers));
    }

    static CandySymbol1062 AddNumber(Symbol symbol, float y)
    {
        CandySymbol1062 candy = symbol.Add<CandySymbol1062>();
        Transform label = symbol.Child<Transform>("label");
        candy.label = label.SceneObject;
        candy.numText = label.Letters("", 38, Above + 8, Fonts.White).At(0, y, 100, 44);
        return candy;
    }

    static SpriteRenderer Still(Component parent, Sprite picture) =>
        parent.Sprite(picture, SortingOrders.Symbol + 1, "still").With(still => still.MaskInteraction = MaskInteraction.VisibleInside);

    static Transform Jump(Component parent, Sprite picture, float from, bool bursts = false)
    {
        Transform look = parent.Child<Transform>("jump");
        // The picture overshoots to 1.18, dips to 0.96 and settles at 1. With from above 1 it
        // shrinks in at first instead of growing.
        Clip clip = new Clip("Jump", 0.45f).Along(look.Sprite(picture, Above + 2, "picture"), AnimatedProperty.Scale, (0, from), (0.16f, 1.18f), (0.3f, 0.96f), (0.45f, 1));
        if (bursts)
        {
            SpriteRenderer rays = look.Light(Art.Rays(), Color.Hex("fff0b0"), 300, Above + 1);
            clip.Scale(rays, 0.3f, 1.1f).Fade(rays, 1, 0, Ease.InQuad).Turn(rays, 0, 40);
        }
        look.Animate(clip);
        return look;
    }

    static Transform Beat(Component parent, Sprite picture)
    {
        Transform look = parent.Child<Transform>("beat");
        look.Light(Art.Glow(), Color.Hex("ffd86ab0"), 210, Above + 1);
        // The clip loops, so this look goes on beating until another one replaces it.
        look.Animate(new Clip("Beat", 0.8f).Pulse(look.Sprite(picture, Above + 2, "picture"), 1.07f).Loops());
        return look;
    }
}
