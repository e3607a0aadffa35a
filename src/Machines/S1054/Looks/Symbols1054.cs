/*
 * Builds the looks of the symbols on the machine's sheet, in one pass that Add makes over them.
 * Coins and wilds become animated tiles with a body, a face and a single animator, and AddValue
 * then gives the coins their amount or jackpot word. The other symbols keep their first idle
 * picture and gain versions for standing in a frame, for a frame's wild and, dimmed, for the link.
 * The scatter and the LongRest symbol get their special looks after the loop.
 */
namespace Pelmora.Content.S1054;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1054;

/// <summary>What symbols look like under a frame, and the wilds and coins that spin in the frames.</summary>
static class Symbols1054
{
    /// <summary>
    /// Indexed by a coin's Jackpot grade, so the order must follow the sheet's jackpots: a Mini
    /// coin has grade 3 and gets Teal.
    /// </summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Teal];

    public static void Add(Cabinet<SlotMachine1054> cabinet)
    {
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols)
            if (sheet.Is(SymbolKinds.Link | SymbolKinds.Wild))
                AddTile(cabinet, sheet);
            else
                AddFramedLooks(cabinet, sheet);

        // The machine greets only hearts that can still win.
        cabinet.Symbol(Sheet1054.Scatter).WithoutLook(SymbolVisualType.Appear);
        // The landing pose moves from Appear to Etc1, so a heart shows it only when that look is
        // asked for.
        cabinet.AddLook(Sheet1054.Scatter, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLook(Sheet1054.Scatter, SymbolVisualType.Extra, Pose.Glow);
        cabinet.AddLook(Sheet1054.Scatter, SymbolVisualType.Hit, Pose.Win);
        Symbol rest = cabinet.Symbol(Sheet1054.LongRest);
        rest.Look(SymbolVisualType.Spin, rest.Child<Transform>("Spin"));
    }

    static SymbolPictures PicturesOf(Cabinet<SlotMachine1054> cabinet, int id) => Art.Symbol(cabinet.Theme, cabinet.Sheet.FindSymbol(id)!, cabinet.Layout.Cell);

    /// <summary>Idle in a frame, as a frame's wild, and in the link; the last two also as the link begins.</summary>
    static void AddFramedLooks(Cabinet<SlotMachine1054> cabinet, SymbolSheet sheet)
    {
        Symbol symbol = cabinet.Symbol(sheet.Id);
        // A blank symbol has no picture to load. The null travels through Make, which then leaves
        // out the picture layer.
        SymbolPictures? art = sheet.Is(SymbolKinds.Blank) ? null : PicturesOf(cabinet, sheet.Id);
        SymbolPictures wild = PicturesOf(cabinet, Sheet1054.Wild);
        SymbolVisualGroup idle = Array.Find(symbol.visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
        // Only the first idle element stays, because the Look call below hands over three more
        // whose order matters: framed, as a wild, dimmed. AddTile passes the wild's idle elements
        // in the same order.
        idle.elements = idle.elements[..1];
        Transform framed = Make("framed", art?.Idle), dim = Make("in link", art?.Dim), asWild = Make("wild", art?.Idle, wild.Idle), dimWild = Make("dim wild", art?.Dim, wild.Dim);
        Put(framed, Art.Glow(), SortingOrders.Symbol - 1).Tinted(Looks1054.Gold.WithAlpha(0.5f));
        symbol.Look(SymbolVisualType.Idle, framed, asWild, dim).Look(SymbolVisualType.Etc3, dim).Look(SymbolVisualType.Etc4, dimWild);

        // A long symbol goes on above a wild that covers its foot.
        Transform Make(string name, Sprite? picture, Sprite? cover = null)
        {
            Transform look = symbol.Child<Transform>(name).Hidden();
            // Under a cover, the picture of a one-cell symbol would be hidden anyway and is left
            // out. The offset lifts a long picture from its foot to its middle: with a height of 3
            // it is (3 - 1) / 2, one whole cell, and with a height of 1 it is zero.
            if (picture is not null && (cover is null || sheet.Height > 1))
                Put(look, picture, SortingOrders.Symbol).At(0, (sheet.Height - 1) * cabinet.Layout.Cell.Y / 2);
            if (cover is null)
                return look;
            // Three orders above the picture and one below the cover, so that the wild's tile
            // hides the foot of a long symbol.
            Put(look, Art1054.Tile(Tone.Purple, cabinet.Layout.Cell), SortingOrders.Symbol + 3);
            Put(look, cover, SortingOrders.Symbol + 4);
            return look;
        }

        static SpriteRenderer Put(Component look, Sprite picture, int order) => look.Sprite(picture, order).With(sprite => sprite.MaskInteraction = MaskInteraction.VisibleInside);
    }

    static void AddTile(Cabinet<SlotMachine1054> cabinet, SymbolSheet sheet)
    {
        // In the end all coins are paid, and the board isn't to go dark over a win.
        const float PaidShade = 0.35f;
        Symbol symbol = cabinet.Symbol(sheet.Id);
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            symbol.WithoutLook(group.visualType);
        bool isWild = sheet.Id == Sheet1054.Wild;
        Transform root = symbol.Child<Transform>("tile"), body = root.Child<Transform>("body"), face = body.Child<Transform>("face");
        // A grade of 0 or more marks a jackpot coin and picks its tone; coins with a negative
        // grade are green. The wild is tested first.
        body.Sprite(Art1054.Tile(isWild ? Tone.Purple : sheet.Jackpot >= 0 ? gradeTones[sheet.Jackpot] : Tone.Green, cabinet.Layout.Cell), 3, "ground");
        face.Sprite(isWild ? PicturesOf(cabinet, sheet.Id).Idle : Art.Coin(92), 4, "picture");
        SpriteRenderer light = body.Light(Art.Glow(), Color.White.WithAlpha(0), 150, 5);
        // Order 9 puts the shade above the coin's words at 7 and its multiple at 8. It stays
        // hidden until the Paid or Dim clip shows it.
        SpriteRenderer shade = body.Sprite(Art.White(), 9, "shade").Sized(cabinet.Layout.Cell.X, cabinet.Layout.Cell.Y).Tinted(Color.Hex("04140cb0")).Hidden();
        // One table feeds both the animator and the looks. A clip's name is also its trigger, so
        // the names must differ from one another.
        Dictionary<SymbolVisualType, Clip> clips = new()
        {
            [SymbolVisualType.Idle] = new("Idle"),
            [SymbolVisualType.Appear] = Beat("Appear", 0.4f, 1.18f),
            [SymbolVisualType.Hit] = Beat("Hit", 0.6f, 1.15f).Loops(),
            [SymbolVisualType.Etc5] = Beat("Won", 0.45f, 1.15f).Loops(),
            [SymbolVisualType.Jackpot] = Beat("Jackpot", 0.28f, 1.25f).Loops(),
            [SymbolVisualType.Multiply] = Beat("Multiply", 1.7f, 1.2f),
            [SymbolVisualType.Etc1] = Beat("Paid", 0.35f, 1.25f).Show(shade).Fade(shade, 0, PaidShade, start: 0.15f),
            [SymbolVisualType.Etc8] = new Clip("Back", 0.4f).Scale(body, 0, 1, Ease.OutBack),
            [SymbolVisualType.Etc9] = new Clip("Gone", 0.3f).Scale(body, 1, 0, Ease.InBack),
            [SymbolVisualType.Disable] = new Clip("Dim").Show(shade),
        };
        Animator animator = root.AnimateFromRest([.. clips.Values]);
        foreach ((SymbolVisualType look, Clip clip) in clips)
            symbol.Look(look, Playing(clip.Name));
        symbol.Look(SymbolVisualType.Spin, Playing("Idle"));
        // These three go with the Idle look that the loop has added. The wild looks the same on
        // the reels and in a frame, and is dimmed only in the link.
        if (isWild)
            symbol.Look(SymbolVisualType.Idle, Playing("Idle"), Playing("Idle"), Playing("Dim"));
        else
            AddValue(symbol, sheet, face);

        // The light peaks at 35% of the beat and is out again at its end: for Appear, 0.4 seconds
        // long, alpha reaches 0.5 at 0.14 seconds.
        Clip Beat(string name, float seconds, float scale) =>
            new Clip(name, seconds).Pulse(face, scale).Along(light, AnimatedProperty.Alpha, (0, 0), (seconds * 0.35f, 0.5f), (seconds, 0));

        SymbolVisualElement Playing(string trigger) => new() { currentType = SymbolVisualElementType.Animator, animator = animator, animatorTrigger = trigger };
    }

    static void AddValue(Symbol symbol, SymbolSheet sheet, Transform face)
    {
        DirectPaySymbol1054 coin = symbol.Add<DirectPaySymbol1054>();
        coin.symbol = symbol;
        coin.jackpotGrade = sheet.Jackpot;
        face.Sprite(Art.Pill(), 6, "base").Sized(104, 38);
        WorldText words = face.Letters(sheet.Jackpot >= 0 ? sheet.Text : "9.99M", 33, 7, sheet.Jackpot >= 0 ? null : Fonts.White).Sized(94, 38);
        // A coin with an amount hands its text to the component, to be changed later. A jackpot
        // coin keeps the sheet's word and gets a badge instead. Each branch names in LeaveOut just
        // the fields it doesn't set.
        if (sheet.Jackpot < 0)
        {
            coin.text = words;
            coin.LeaveOut(nameof(coin.multiple), nameof(coin.multipleNum));
            return;
        }
        Transform badge = face.Child<Transform>("badge").At(38, -35).Hidden();
        badge.Sprite(Art.Icon("red-heart", 44), 7);
        coin.multiple = badge.SceneObject;
        // One hidden text for each entry of Looks1054.Multiples, in that order, so a position in
        // the array stands for a multiple.
        coin.multipleNum = [.. Looks1054.Multiples.Select(words => badge.Letters(words, 21, 8, Fonts.White).Sized(34, 24).Hidden().SceneObject)];
        coin.LeaveOut(nameof(coin.text));
    }
}
