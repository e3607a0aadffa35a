/*
 * Builds a machine's symbols from its sheet as hidden templates, which a pool lists by id.
 * MakeSymbols has MakeSymbol build each one: pictures become child objects, and Look files them in
 * visualGroups under the look that shows them. Blank and ordinary symbols return early, while the
 * special kinds go on to get a shine, an appearance of their own and perhaps a number. Child names
 * matter, since WithoutLook and AddWorth find objects by them.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Symbols of a machine with every look that its reels ask for.</summary>
public static class SymbolParts
{
    /// <summary>These are worth a second look even at rest.</summary>
    const SymbolKinds special = SymbolKinds.Wild | SymbolKinds.Scatter | SymbolKinds.Bonus | SymbolKinds.Link | SymbolKinds.Jackpot;

    /// <summary>The pool of all symbols of a sheet.</summary>
    public static SymbolPool MakeSymbols(this Component machine, MachineSheet sheet, Theme theme, Vector2 cell)
    {
        SymbolPool pool = machine.Child<SymbolPool>("symbols");
        Transform templates = pool.Child<Transform>("templates").Hidden();
        // The entry's id and the one that MakeSymbol sets both come from s.Id, so the pool entry
        // and its template agree.
        pool.symbolPoolInfoList = [.. sheet.Symbols.Select(s => new SymbolPoolInfo { id = $"{s.Id}", referenceObject = MakeSymbol(templates, s, theme, cell) })];
        return pool;
    }

    /// <summary>Shows these objects of the symbol for a look, the first for index 0. Together with others of that look if it has any.</summary>
    public static Symbol Look(this Symbol symbol, SymbolVisualType type, params ReadOnlySpan<Component> shown)
    {
        SymbolVisualElement[] elements = new SymbolVisualElement[shown.Length];
        // A sprite is kept as its renderer, anything else as a whole object, such as Hit with its
        // glow, plate and picture.
        for (int i = 0; i < shown.Length; i++)
            elements[i] = shown[i] is SpriteRenderer sprite
                ? new() { currentType = SymbolVisualElementType.Sprite, spriteRenderer = sprite }
                : new() { sceneObject = shown[i].SceneObject };
        return symbol.Look(type, elements);
    }

    /// <summary>Takes a look of the kit away, so that the next one of that kind has index 0.</summary>
    public static Symbol WithoutLook(this Symbol symbol, SymbolVisualType type)
    {
        // Without the group, a later Look starts a new one at index 0. Stop has no child of its
        // own, as it shows the Idle picture, so there only the group goes and nothing is hidden.
        symbol.visualGroups = [.. symbol.visualGroups.Where(group => group.visualType != type)];
        symbol.Transform.FindChild($"{type}")?.Hidden();
        return symbol;
    }

    public static Symbol Look(this Symbol symbol, SymbolVisualType type, params SymbolVisualElement[] elements)
    {
        // A further call for the same look adds behind what is there: if Idle holds two elements,
        // the next one gets index 2.
        if (Array.Find(symbol.visualGroups, g => g.visualType == type) is { } group)
            group.elements = [.. group.elements, .. elements];
        else
            symbol.visualGroups = [.. symbol.visualGroups, new() { visualType = type, elements = elements }];
        return symbol;
    }

    static Symbol MakeSymbol(Component holder, SymbolSheet sheet, Theme theme, Vector2 cell)
    {
        Symbol symbol = holder.Child<Symbol>($"{sheet.Id} {sheet.Name}");
        symbol.id = $"{sheet.Id}";
        (symbol.isWild, symbol.isScatter, symbol.isLink, symbol.isBonus) = (sheet.Is(SymbolKinds.Wild), sheet.Is(SymbolKinds.Scatter), sheet.Is(SymbolKinds.Link), sheet.Is(SymbolKinds.Bonus));
        (symbol.isJackpot, symbol.isMultiply, symbol.isBlank) = (sheet.Is(SymbolKinds.Jackpot), sheet.Is(SymbolKinds.Multiplier), sheet.Is(SymbolKinds.Blank));
        // A blank gets an empty object for Idle and no other look, and no art is asked for.
        if (symbol.isBlank)
            return symbol.Look(SymbolVisualType.Idle, symbol.Child<Transform>("Idle"));

        SymbolPictures art = Art.Symbol(theme, sheet, cell);
        // A tall symbol is centred over the cells that it fills upwards from its own. With a
        // height of 3 and cells of 100 the middle is (3 - 1) * 100 / 2 = 100, one cell up; with a
        // height of 1 it is 0.
        Vector2 middle = new(0, (sheet.Height - 1) * cell.Y / 2);
        // The names are those of the SymbolVisualType values, by which WithoutLook finds the child
        // to hide.
        SpriteRenderer idle = Picture(symbol, "Idle", art.Idle), dim = Picture(symbol, "Disable", art.Dim), blur = Picture(symbol, "Spin", art.Blur);
        foreach (SpriteRenderer picture in (ReadOnlySpan<SpriteRenderer>)[idle, dim, blur])
            picture.At(middle.X, middle.Y);
        // The order of the arguments sets the index: Idle has the normal picture at 0 and the dim
        // one at 1. The dim picture is one object in two groups, so a change to it shows in both
        // Idle and Disable.
        symbol
            .Look(SymbolVisualType.Idle, idle, dim)
            .Look(SymbolVisualType.Disable, dim)
            .Look(SymbolVisualType.Spin, blur)
            .Look(SymbolVisualType.Hit, MakeHit(symbol, sheet, theme, cell).At(middle.X, middle.Y));
        // Ordinary symbols come to rest on their Idle picture. The special ones get no Stop group
        // but an Appear group instead.
        if ((sheet.Kinds & special) == 0)
            return symbol.Look(SymbolVisualType.Stop, idle);
        AddShine(idle, art);
        symbol.Look(SymbolVisualType.Appear, MakeAppear(symbol, art).At(middle.X, middle.Y));
        // Has to come after Hit and Appear are made, since AddWorth looks up the pictures inside
        // them. A symbol with a text of its own gets no number.
        if (sheet.Worth > 0 && sheet.Text == "")
            AddWorth(symbol, cell.Y);
        return symbol;
    }

    /// <summary>A number on every look that rests.</summary>
    static void AddWorth(Symbol symbol, float size) =>
        symbol.Add<SymbolWorth>().texts = [.. new[] { "Idle", "Disable", "Hit/picture", "Appear/picture" }.Select(look =>
        {
            // A path that finds nothing fails right here, so renaming one of these children means
            // changing the list above too.
            SpriteRenderer picture = symbol.Transform.FindChild(look)!.GetComponent<SpriteRenderer>()!;
            return picture.Letters("9.99M", size * 0.27f, picture.SortingOrder + 1, Fonts.White).Sized(size * 0.6f, size * 0.3f);
        })];

    /// <summary>Now and then the symbol catches the light.</summary>
    static void AddShine(Component look, SymbolPictures art)
    {
        SpriteRenderer shine = look.Sprite(art.Appear, SortingOrders.Symbol + 1, "shine");
        (shine.SharedMaterial, shine.MaskInteraction) = (LightParts.Shining(), MaskInteraction.VisibleInside);
        // Unseen for the first 2.2 of 3.2 seconds, then up to 0.35 at 2.6 and back to 0, so the
        // loop has no jump.
        shine.Animate(new Clip("Idle", 3.2f).Along(shine, AnimatedProperty.Alpha, (0, 0), (2.2f, 0), (2.6f, 0.35f), (3.2f, 0)).Loops());
    }

    /// <summary>Over everything that doesn't win, the picture moves in its own way before its plate.</summary>
    static Transform MakeHit(Component symbol, SymbolSheet sheet, Theme theme, Vector2 cell)
    {
        // The layers count up from 40, above Dim at 20 and below Frame at 60: glow 40, plate 41,
        // picture 42, flash 43, word 44.
        const int Order = SortingOrders.WinningSymbol;
        SymbolPieces art = Art.PiecesOf(theme, sheet, cell);
        Transform hit = symbol.Child<Transform>("Hit");
        SpriteRenderer glow = hit.Sprite(Art.Glow(), Order).Tinted(theme.Accent.WithAlpha(0.8f)).Scaled(cell.X * Placing.Unit / 0.9f);
        if (!theme.HasLightReels)
            glow.SharedMaterial = LightParts.Shining();
        if (art.Plate is not null)
            hit.Sprite(art.Plate, Order + 1, "plate");
        // The flash is a child of the picture, so it follows the picture's motion without tracks
        // for it.
        SpriteRenderer picture = hit.Sprite(art.Picture, Order + 2, "picture"), flash = picture.Sprite(art.Flash, Order + 3, "flash");
        flash.SharedMaterial = LightParts.Shining();
        // Moving takes its points as shares of the clip, Along takes seconds. They only line up as
        // written because this clip lasts one second.
        Clip clip = new Clip("Hit", 1).Moving(theme.MotionOf(sheet), picture, flash).Along(glow, AnimatedProperty.Alpha, (0, 0.35f), (0.25f, 0.9f), (1, 0.35f));
        if (art.Word is not null)
            clip.Along(hit.Sprite(art.Word, Order + 4, "word"), AnimatedProperty.Scale, (0, 1), (0.3f, 1.08f), (1, 1));
        // What starts a feature jumps with its plate and word.
        if (art.Plate is not null && sheet.Is(SymbolKinds.Scatter | SymbolKinds.Bonus))
            clip.Along(hit, AnimatedProperty.Scale, (0, 1), (0.2f, 1.18f), (0.5f, 0.98f), (0.72f, 1.08f), (1, 1));
        if (theme.RankOf(sheet) == SymbolRank.Top || sheet.Is(SymbolKinds.Wild | SymbolKinds.Scatter | SymbolKinds.Bonus))
            AddBits(hit, theme, cell);
        // Comes last, because the tracks get their paths here. Along adds to the clip it is called
        // on, so the optional tracks above are included.
        hit.Animate(clip.Loops());
        return hit;
    }

    /// <summary>Small things of the theme's world fly out from behind the best symbols.</summary>
    static void AddBits(Transform hit, Theme theme, Vector2 cell)
    {
        Particles bits = hit.Bubbles(cell.X / 2, cell.Y, 9).Named("bits");
        bits.sprites = Art.Bits(theme);
        bits.startSize = new FloatRange(20, 36);
        bits.startSpeed = new FloatRange(110, 170);
        bits.startLifetime = new FloatRange(0.5f, 0.8f);
        bits.spread = 180;
        bits.prewarm = false;
        // Level 41 puts the bits over the glow at 40 and behind the picture at 42.
        bits.SortingOrder = SortingOrders.WinningSymbol + 1;
    }

    /// <summary>Jumps up and flashes as it comes to rest, and stays like that.</summary>
    static Transform MakeAppear(Component symbol, SymbolPictures art)
    {
        Transform appear = symbol.Child<Transform>("Appear");
        SpriteRenderer picture = appear.Sprite(art.Idle, SortingOrders.Symbol + 1, "picture"), flash = appear.Sprite(art.Appear, SortingOrders.Symbol + 2, "flash");
        flash.SharedMaterial = LightParts.Shining();
        AddShine(picture, art);
        // Not looped: it ends with the picture at its own size and the flash at alpha 0, which is
        // the state to rest in.
        appear.Animate(new Clip("Appear", 0.6f)
            .Along(picture, AnimatedProperty.Scale, (0, 0.85f), (0.18f, 1.16f), (0.36f, 0.97f), (0.5f, 1))
            .Scale(flash, 1, 1.35f, Ease.OutCubic).Fade(flash, 0.65f, 0, Ease.OutQuad));
        return appear;
    }

    /// <summary>Only to be seen within the reels' window.</summary>
    static SpriteRenderer Picture(Component symbol, string name, Sprite picture)
    {
        SpriteRenderer made = symbol.Sprite(picture, SortingOrders.Symbol, name);
        made.MaskInteraction = MaskInteraction.VisibleInside;
        return made;
    }
}
