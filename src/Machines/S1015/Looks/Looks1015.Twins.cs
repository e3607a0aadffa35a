/*
 * Builds the frames, tags and side effects for twin reels and the whirling pictures for wins, and
 * hands them to the machine. AddFrames makes one frame and one tag for each reel, in the order of
 * the reel list, so the machine can pick a tag by reel index. Each frame or tag holds one look per
 * grade, and the clips it plays are filled while those looks are built. AddDots prepares the
 * animator that DotEffect copies and gives the symbols the spawner that asks for it.
 */
namespace Pelmora.Content.S1015;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1015;

/// <summary>The frames of twin reels, and what whirls around winning symbols.</summary>
partial class Looks1015
{
    /// <summary>
    /// The index is the number of equal reels less one, as the machine passes its count minus 1:
    /// two twins take index 1, "TWINS", and five take index 4. The order must stay as it is, for
    /// both frames and tags.
    /// </summary>
    static readonly (Tone Tone, string Words)[] twinGrades = [(Tone.Grey, "ONE"), (Tone.Blue, "TWINS"), (Tone.Green, "3 ALIKE"), (Tone.Purple, "4 ALIKE"), (Tone.Red, "5 ALIKE")];

    static void AddFrames(Cabinet<SlotMachine1015> cabinet)
    {
        SlotMachine1015 machine = cabinet.Machine;
        // One cell wide and as many cells high as the main set has rows, in layout units.
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);
        CloneReelEffect effect = machine.cloneReelEffect = cabinet.Item.Child<CloneReelEffect>("twins");
        effect.items = [.. ReelPlaces(cabinet).Select(x => MakeFrame(effect, reel).At(x, 0))];
        // The effect works in engine units, so the width is converted here, while At and Sized
        // take layout units.
        effect.sideWidth = reel.X * Placing.Unit;
        machine.twinTags = [.. ReelPlaces(cabinet).Select(x => MakeTag(effect).At(x, reel.Y / 2 + 9))];
        Transform sides = effect.Child<Transform>("sides").Hidden();
        Clip dash = new("Dash", 1.1f);
        effect.sideEffectRoot = sides.SceneObject;
        effect.leftSideEffect = Side(-1);
        effect.rightSideEffect = Side(1);
        // Both calls of Side have added their tracks to the clip by now; it has to be complete
        // before it is handed over.
        sides.Animate(dash);
        // With the default outTime of 0.4, zooming in and out takes 1, 1.5 and 3 seconds, which is
        // just the machine's default pause for three, four and five reels. Change the one with the
        // other, or the next step cuts the zoom short.
        machine.cloneReelZoom3 = new() { ratio = 1.03f, inTime = 0.6f };
        machine.cloneReelZoom4 = new() { ratio = 1.05f, inTime = 1.1f };
        machine.cloneReelZoom5 = new() { ratio = 1.08f, inTime = 2.6f };

        // A ninja cuts down the edge of the twins.
        SceneObject Side(int side)
        {
            Transform place = sides.Child<Transform>("side");
            SpriteRenderer cut = place.Light(Art.Glow(), Color.White, 60, SortingOrders.Frame + 5);
            SpriteRenderer ninja = place.Sprite(Art.Icon(side < 0 ? Ninja : $"{Ninja}:flip", 130), SortingOrders.Frame + 6);
            // The cut grows from nothing to the reel's height within a quarter of a second and
            // fades out, while the ninja drops from the upper edge to 60 above the lower one and
            // vanishes from 0.8 on.
            dash.Along(cut, AnimatedProperty.ScaleY, (0, 0), (0.25f, reel.Y / 90)).Fade(cut, 1, 0, Ease.InQuad)
                .Move(ninja, new(0, reel.Y / 2), new(0, 60 - reel.Y / 2), Ease.OutBack, 0, 0.4f).Fade(ninja, 1, 0, Ease.Linear, 0.8f);
            return place.SceneObject;
        }
    }

    static CloneReelEffectItem MakeFrame(Component parent, Vector2 reel)
    {
        CloneReelEffectItem item = parent.Child<CloneReelEffectItem>("frame").Hidden();
        Clip open = new("Open", 0.3f), end = new(CloneReelEffectItem.End, CloneReelEffectItem.EndTime);
        // All grades share the two clips. Their looks are children that the item can switch by
        // grade, so tracks of a hidden grade do no harm.
        item.bgList = [.. twinGrades.Select(grade =>
        {
            Transform look = item.Child<Transform>(grade.Words);
            Color color = Shades.Of(grade.Tone).Light.ToColor();
            SpriteRenderer ground = look.Sprite(Art.White(), SortingOrders.ReelGround + 3).Sized(reel.X, reel.Y).Tinted(color);
            SpriteRenderer halo = look.Halo(SortingOrders.Frame + 2).Sized(reel.X + 56, reel.Y + 56).Tinted(color);
            open.Fade(ground, 1, 0.6f).Fade(halo, 0, 1);
            end.Fade(ground, 0.6f, 0).Fade(halo, 1, 0);
            return look.SceneObject;
        })];
        // The list above is built at once and not lazily, so both clips hold the tracks of all
        // five grades here.
        item.root = item.Animate(open, end);
        return item;
    }

    static CloneReelEffectItem MakeTag(Component parent)
    {
        CloneReelEffectItem item = parent.Child<CloneReelEffectItem>("tag").Hidden();
        Transform body = item.Child<Transform>("body");
        item.bgList = [.. twinGrades.Select(grade =>
        {
            SpriteRenderer tag = body.Sprite(Art.Plate(grade.Tone), SortingOrders.Frame + 3).At(0, 0, 180, 60).Scaled(0.75f);
            tag.Letters(grade.Words, 36, SortingOrders.Frame + 4, Fonts.White).At(0, 2);
            return tag.SceneObject;
        })];
        item.root = item.Animate(
            new Clip("Open", 0.3f).Scale(body, 0, 1, Ease.OutBack), new Clip(CloneReelEffectItem.End, CloneReelEffectItem.EndTime).Scale(body, 1, 0, Ease.InBack, 0, 0.25f));
        return item;
    }

    static void AddDots(Cabinet<SlotMachine1015> cabinet)
    {
        const int Dots = 4;
        DotEffect effect = cabinet.Machine.dotEffect = cabinet.Machine.Child<DotEffect>("dots");
        Transform template = effect.Child<Transform>("template").Hidden();
        Sprite[] pictures = [ThrowingStar(), Art.Icon("cherry-blossom", 32), Art.Icon("fire:sapphire", 36)];
        Transform[] rings = [.. pictures.Select(picture =>
        {
            Transform ring = template.Child<Transform>("ring").Hidden();
            // Four arms are turned by 0, 90, 180 and 270 degrees, each with its picture 62 out
            // from the centre, so turning the ring makes the pictures circle.
            for (int i = 0; i < Dots; i++)
                ring.Child<Transform>("arm").Turned(i * 360f / Dots).Sprite(picture, SortingOrders.WinningSymbol + 6).At(0, 62);
            return ring;
        })];
        // One weight for each picture, in the same order: the star comes in 5 of 10 draws, the
        // blossom in 3 and the flame in 2. A new picture needs a weight here, or it is never
        // drawn.
        effect.weightList = [5, 3, 2];
        effect.effectRefrence = template.Animate(
        [
            new Clip("Rest").ShowOnly(rings),
            .. rings.Select((ring, i) => new Clip($"Whirl{i}", 1.6f).ShowOnly(rings, ring).Turn(ring, 0, -360, Ease.Linear).Loops()),
        ]);
        // DotEffect counts variants from 1, so the value 1 leads to Whirl0 and 3 to Whirl2. The
        // loop index alone would be one off.
        for (int i = 0; i < rings.Length; i++)
            effect.effectRefrence.Leads("Rest", $"Whirl{i}", DotEffect.Effect, i + 1);
        // The spawner sits on each symbol's reference object, where it finds the symbol among its
        // parents and serves as the parent of the effect.
        foreach (SlotGame.Machine.SymbolPoolInfo info in cabinet.Symbols.symbolPoolInfoList)
            info.referenceObject.Child<DotEffectSpawner>("dots");
    }

    static Sprite ThrowingStar() => Art.Draw(new Picture("throwingstar", 38, 38, c =>
    {
        using SKPath star = Shapes.Star(19, 19, 17, 4, 0.36f);
        // The dark shape goes first, so that the bright star drawn next leaves just its rim
        // visible.
        c.Draw(star, Ink.Around(Ink.Night, 3));
        c.Draw(star, Ink.Down(2, 36, SKColors.White, Ink.Rgb("9aa8c8")));
        c.Disc(19, 19, 3, Ink.Fill(Ink.Night));
    }));
}
