/*
 * Gives the machine's special symbols their looks: pumpkins, doors, keys, jackpots and other
 * powers. AddSymbols sorts each symbol of the sheet by its flags and passes it to one method,
 * which builds a figure with named clips or adds a ready look, and ties the clips to visual types.
 * Where a type has several clips, their order matters, as they are told apart by position. Door
 * and pumpkin are separate figures whose clips share DoorTime or RattleTime, so that a pumpkin can
 * land while a door opens over it.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;
using SkiaSharp;

/// <summary>Pumpkins, crypt doors, and the symbols with powers.</summary>
partial class Castle1039
{
    /// <summary>Seconds in which a door opens, and for which it rattles first when it hides something great.</summary>
    const float DoorTime = 0.55f, RattleTime = 1.2f;

    /// <summary>
    /// Shared by the tag and the value written on it, so that the letters stay on the tag when it
    /// moves.
    /// </summary>
    const float TagHeight = -42;

    static Sprite Tag(Tone tone) => Art.Draw(new Picture($"pumpkin-tag-{tone}", 128, 50, c =>
    {
        Shades ground = Shades.Of(tone);
        using SKPath wings = Shapes.Svg("M2 8 Q14 14 22 4 H106 Q114 14 126 8 Q118 20 124 32 Q114 32 106 46 H22 Q14 32 4 32 Q10 20 2 8 Z");
        // The dark outline goes first and is half covered by the filling, so just its outer part
        // remains to set the tag off.
        c.Draw(wings, Ink.Around(Ink.Night, 4));
        c.Draw(wings, Ink.Down(4, 46, ground.Dark, ground.Edge));
        c.Draw(wings, Ink.Line(ground.Light, 2.5f));
    }));

    /// <summary>The left wing of a pointed door.</summary>
    Sprite DoorWing => Art.Draw(new Picture("crypt-wing", Cell.X / 2, Cell.Y, c => DrawWing(c, Cell)));

    /// <summary>The closed door as the reels show it, on a square of 100.</summary>
    public static void DrawDoor(SKCanvas c)
    {
        const float Wide = 130, High = 112, Middle = 50;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            c.Save();
            // The wing is drawn from its outer edge inwards. Side 1 starts at -15 and reaches the
            // middle at 50; side -1 starts at 115 and is mirrored back to 50. The door thus stands
            // out of the square of 100 by 15 on the left and right, and by 6 above and below.
            c.Translate(Middle - side * Wide / 2, Middle - High / 2);
            c.Scale(side, 1);
            // DrawWing paints its stone frame beyond the middle, and without this clip one half
            // would cover the other.
            c.ClipRect(new SKRect(0, 0, Wide / 2, High));
            DrawWing(c, new Vector2(Wide, High));
            c.Restore();
        }

        using SKPath mark = Lettering.Fit("?", new SKRect(Middle - 26, 10, Middle + 26, 86));
        CardLetters.Jewel(c, mark, Shades.Of(Tone.Green), Shades.Of(Tone.Gold));
    }

    static void DrawWing(SKCanvas c, Vector2 cell)
    {
        float right = cell.X / 2, bottom = cell.Y - 3;
        Shades wood = Shades.Of(Ink.Rgb("7a34c8")), iron = Shades.Of(Tone.Gold);
        // The frame runs 12 past the middle edge, more than its corner radius of 10, so no rounded
        // corner shows where the two wings meet.
        c.Box(new SKRect(3, 3, right + 12, bottom), 10, Ink.Down(0, bottom, Ink.Rgb("4a4068"), Ink.Rgb("1c1434")));
        using SKPath wing = Shapes.Traced($"M{right} 7 Q20 12 14 58 V{bottom} H{right} Z");
        c.Draw(wing, Ink.Around(iron.Dark, 6));
        c.Draw(wing, Ink.Down(0, bottom, wood.Light, wood.Main, wood.Dark));
        c.Within(wing, () =>
        {
            // Planks are counted from the middle edge outwards, so the joints of both wings mirror
            // each other. With the edge at 65 the lines fall at 65, 48 and 31.
            for (float x = right; x > 14; x -= 17)
                c.DrawLine(x, 0, x, bottom, Ink.Line(wood.Edge, 2));
            foreach (float y in (ReadOnlySpan<float>)[40, cell.Y - 28])
            {
                c.Box(new SKRect(8, y, right - 26, y + 9), 4, Ink.Down(y, y + 9, iron.Light, iron.Dark));
                c.Disc(26, y + 4.5f, 2.5f, Ink.Fill(iron.Edge));
            }
        });
    }

    void AddSymbols()
    {
        foreach (SymbolSheet sheet in Sheet.Symbols)
        {
            Symbol symbol = cabinet.Symbol(sheet.Id);
            symbol.isJackpot = sheet.Id is >= Sheet1039.MiniSymbol and <= Sheet1039.GrandSymbol;
            symbol.isExtra = sheet.Id is Sheet1039.Mystery or Sheet1039.MysteryPumpkin;
            symbol.isBonus = sheet.Id == Sheet1039.MoreSpins;
            // The first match wins, so a symbol with two of these flags is built by the earlier
            // branch. Pumpkins and doors lose all their looks because a figure replaces them;
            // jackpots and powers lose just the one for Stop. A symbol that pays and has none of
            // these flags keeps what the cabinet gave it.
            if (symbol.isLink)
                AddPumpkin(symbol.WithoutLooks(), sheet);
            else if (symbol.isExtra)
                AddDoor(symbol.WithoutLooks());
            else if (symbol.isJackpot)
                AddJackpotSymbol(symbol.WithoutLook(SymbolVisualType.Stop), sheet);
            else if (symbol.isBlank)
                symbol.Look(SymbolVisualType.Spin, symbol.Child<Transform>("Spin"));
            else if (sheet.Pays.Length == 0)
                AddPower(symbol.WithoutLook(SymbolVisualType.Stop), sheet);
        }
    }

    void AddPower(Symbol symbol, SymbolSheet sheet)
    {
        // The key needs two looks at once and so gets its own figure; the other powers share one
        // ready pose for appearing.
        if (sheet.Id == Sheet1039.Key)
        {
            AddKey(symbol, sheet);
            return;
        }
        cabinet.AddLook(sheet.Id, SymbolVisualType.Etc1, Pose.Appear);
        if (symbol.isMultiply)
            symbol.Add<MultiplierSymbol1039>().multiplierValue = sheet.Multiplier;
    }

    /// <summary>Both looks are asked for at once: the key jumps, and then glows.</summary>
    void AddKey(Symbol symbol, SymbolSheet sheet)
    {
        symbol.Add<UnlockSymbol1039>();
        SkeletonAnimation key = symbol.AddFigure(Art.Symbol(Theme, sheet, Cell), (picture, flash) =>
        [
            new Clip("Jump", 0.5f).Pulse(picture, 1.3f).Flaring(flash),
            new Clip("Glow", 1).Pulse(picture, 1.04f).Flaring(flash, 0.3f),
        ]);
        symbol.Plays(key, SymbolVisualType.Etc1, "Jump").Plays(key, SymbolVisualType.Etc2, FigureLook.ThenLooped("Glow"));
    }

    void AddJackpotSymbol(Symbol symbol, SymbolSheet sheet)
    {
        MiddleJackpotSymbol1039 middle = symbol.Add<MiddleJackpotSymbol1039>();
        // The clip names are read from the component itself, so it can ask for them by the same
        // names later. It must be added before the figure is built.
        middle.skeletonAnimation = symbol.AddFigure(Art.Symbol(Theme, sheet, Cell), (picture, flash) =>
        [
            new Clip(middle.appearAnim, 0.5f).Pulse(picture, 1.12f).Flaring(flash, 0.6f),
            new Clip(middle.longSpinAnim, 0.35f).Rocking(picture, 4, 1.05f).Flaring(flash, 0.3f),
        ]);
        symbol.Plays(middle.skeletonAnimation, SymbolVisualType.Etc1, middle.appearAnim)
            .Plays(middle.skeletonAnimation, SymbolVisualType.Etc2, FigureLook.Looped(middle.longSpinAnim), FigureLook.ThenLooped(middle.longSpinAnim));
    }

    void AddDoor(Symbol symbol)
    {
        Transform parts = SceneObject.Blueprint("door").Transform, body = parts.Child<Transform>("body");
        SpriteRenderer light = parts.Light(Art.Glow(), magic.WithAlpha(0), 260, 3);
        // Each hinge lies on an outer edge, with the wing a quarter cell inwards from it. In a
        // cell 160 wide the left hinge is at -80 and its wing covers -80 to 0. Scaling a hinge to
        // 0 folds the wing outwards. The right wing is the left one flipped.
        Transform[] hinges = [.. ((int[])[-1, 1]).Select(side => body.Child<Transform>("hinge").At(side * Cell.X / 2, 0)
            .With(hinge => hinge.Sprite(DoorWing, 0).At(-side * Cell.X / 4, 0).FlipX = side > 0))];
        SpriteRenderer mark = body.Sprite(LinkEffects.Words("?", 70, 92, Tone.Green), 2, "mark").At(0, -6);
        // The rattle has 17 keys, 0.075 seconds apart, that swing to alternate sides and grow:
        // 0.25, -0.5, 0.75 and so on to 3.75. The first and last are 0, so the door stands
        // straight before it opens.
        SkeletonAnimation door = (SkeletonAnimation)new Figure("door", parts).Moves(
            new Clip("Idle", 1.4f).Pulse(mark, 1.1f),
            Opening("Open", 0),
            Opening("Rattle", RattleTime).Along(body, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 17).Select(i => (RattleTime * i / 16, i % 16 == 0 ? 0f : (i % 2 * 2 - 1) * i / 4f))]))
            .PutInto(symbol, SortingOrders.Symbol);
        symbol.Plays(door, SymbolVisualType.Hit, "Open", "Rattle");
        // Relies on Hit being the first type given to a symbol without looks, which makes it group
        // 0. Another type added before it would be raised to DoorOrder in its place.
        foreach (SymbolVisualElement opening in symbol.visualGroups[0].elements)
        {
            opening.changeSortingOrder = true;
            opening.sortingOrder = DoorOrder;
        }

        foreach (SymbolVisualType type in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Spin, SymbolVisualType.Disable])
            symbol.Plays(door, type, FigureLook.Looped("Idle"));

        Clip Opening(string name, float start)
        {
            // All times count from the start, so one description serves both clips. At 0 the mark
            // is gone by 0.2 and the wings fold from 0.1 to 0.55; after a rattle the same happens
            // from 1.2 to 1.75.
            float end = start + DoorTime;
            Clip clip = new Clip(name, end).Scale(mark, 1, 0, Ease.InBack, start, start + 0.2f)
                .Along(light, AnimatedProperty.Alpha, (0, 0), (start + 0.15f, 0.9f), (end, 0));
            foreach (Transform hinge in hinges)
                clip.Along(hinge, AnimatedProperty.ScaleX, (start + 0.1f, 1), (end, 0));
            return clip;
        }
    }

    void AddPumpkin(Symbol symbol, SymbolSheet sheet)
    {
        bool isJackpot = sheet.Jackpot >= 0, isSum = sheet.Id == Sheet1039.SumPumpkin;
        LinkSymbol1039 pumpkin = symbol.Add<LinkSymbol1039>();
        // A grade of 0 or more marks a jackpot pumpkin, and this is tested before the sum. What is
        // neither counts as normal.
        pumpkin.linkType = isJackpot ? LinkSymbol1039.LinkType.Jackpot : isSum ? LinkSymbol1039.LinkType.Sum : LinkSymbol1039.LinkType.Normal;
        pumpkin.jackpotGrade = sheet.Jackpot;
        pumpkin.useChangeColor = !isJackpot;
        pumpkin.collectValueColor = candlelight;
        pumpkin.collectEndColor = Color.Hex("9890a8");
        // A jackpot pumpkin has its name painted on the tag, so it gets no text for a value and no
        // change of colour.
        if (isJackpot)
            pumpkin.LeaveOut(nameof(pumpkin.dpText));
        else
            pumpkin.dpText = symbol.Letters("", 40, PointsOrder, Fonts.White).At(0, TagHeight, 96, 46);

        SkeletonAnimation figure = pumpkin.skeletonRenderer = (SkeletonAnimation)MakePumpkin(sheet, isJackpot ? gradeTones[sheet.Jackpot] : isSum ? Tone.Teal : Tone.Purple)
            .PutInto(symbol, SortingOrders.WinningSymbol);
        // Positions within a type matter: in Etc1, 0 lands at once, 1 waits for a door and 2 for a
        // rattling one. Etc3 names "Jump" twice because two positions play it, so removing the
        // repeat would shift those after it.
        symbol.Plays(figure, SymbolVisualType.Idle, "Idle").Plays(figure, SymbolVisualType.Spin, "Idle").Plays(figure, SymbolVisualType.Disable, "Idle")
            .Plays(figure, SymbolVisualType.Hit, "Jump", FigureLook.ThenLooped("Laugh"))
            .Plays(figure, SymbolVisualType.Etc1, "Land", "Door", "Rattled door")
            .Plays(figure, SymbolVisualType.Etc2, FigureLook.ThenLooped("Flicker"), FigureLook.ThenLooped("Laugh"), FigureLook.ThenLooped("Blaze"))
            .Plays(figure, SymbolVisualType.Etc3, "Collect", "Jump", FigureLook.ThenLooped("Flicker"), "Jump", FigureLook.ThenLooped("Blaze"))
            .Plays(figure, SymbolVisualType.Etc4, "Gulp", "Send", FigureLook.Looped("Laugh"))
            .Plays(figure, SymbolVisualType.Etc5, "Land")
            .Plays(figure, SymbolVisualType.Etc6, "Jump");
    }

    Figure MakePumpkin(SymbolSheet sheet, Tone tone)
    {
        Transform parts = SceneObject.Blueprint("pumpkin").Transform;
        // An ordinary purple pumpkin glows in the theme's accent colour. Others take the colour of
        // their tone, as would a jackpot pumpkin whose tone is purple.
        Color fire = tone == Tone.Purple && sheet.Jackpot < 0 ? Theme.Accent : ColorOf(tone);

        // No higher than a cell: a pumpkin that waits below the window would shine into it.
        SpriteRenderer aura = parts.Sprite(Art.Glow(), 0).Sized(190, Cell.Y).Tinted(fire);
        aura.SharedMaterial = LightParts.Shining();
        SpriteRenderer head = parts.Sprite(Art.Icon(Theme.IconOf(sheet), 118), 1, "head").At(0, 10);
        // The pale ghost pumpkin would be a white blob in the others' light.
        SpriteRenderer flash = head.Light(Art.Glow(), Color.Hex(sheet.Id == Sheet1039.SumPumpkin ? "1c4860" : "fff0b0").WithAlpha(0), 150, 2);
        SpriteRenderer tag = parts.Sprite(Tag(tone), 3, "tag").At(0, TagHeight);
        if (sheet.Jackpot >= 0)
            tag.Sprite(LinkEffects.Words(sheet.Text, 104, 40), 4);
        // The door clips delay the landing by 0.2 after the door begins to open: "Door" starts at
        // 0.2 and "Rattled door" at 1.2 + 0.2 = 1.4. The pumpkin therefore jumps while the wings
        // are folding. A change to the door's timing has to be matched here.
        return new Figure("pumpkin", parts).Moves(
            new Clip("Idle").Scale(head, 1, 1),
            Landing("Land", 0),
            Landing("Door", 0.2f),
            Landing("Rattled door", RattleTime + 0.2f),
            new Clip("Jump", 0.5f).Pulse(head, 1.3f).Flaring(flash),
            new Clip("Laugh", 0.45f).Rocking(head, 9, 1.12f).Flaring(flash, 0.5f),
            new Clip("Flicker", 1.2f).Rocking(head, 2.5f, 1.03f).Along(aura, AnimatedProperty.Alpha, (0, 0.7f), (0.3f, 1), (0.5f, 0.6f), (0.8f, 0.9f), (1.2f, 0.7f)),
            new Clip("Blaze", 0.7f).Rocking(head, 4, 1.08f).Pulse(aura, 1.3f).Flaring(flash, 0.45f),
            new Clip("Gulp", 0.3f).Pulse(head, 1.25f).Flaring(flash),
            new Clip("Send", 0.35f).Rocking(head, 14, 0.88f),
            new Clip("Collect", 0.55f).Along(head, AnimatedProperty.Scale, (0, 1), (0.15f, 1.35f), (0.55f, 0.85f)).Flaring(flash)
                .Fade(head, 1, 0.45f, start: 0.2f).Fade(aura, 1, 0));

        // The head swells, dips below its size and settles, over half a second from the start. For
        // a start of 1.4 the peak is at 1.54, the dip at 1.72 and the end at 1.9. Until the start
        // the flash is held at 0, so nothing shines early.
        Clip Landing(string name, float start) => new Clip(name, start + 0.5f)
            .Along(head, AnimatedProperty.Scale, (start, 1), (start + 0.14f, 1.35f), (start + 0.32f, 0.93f), (start + 0.5f, 1))
            .Along(flash, AnimatedProperty.Alpha, (start, 0), (start + 0.14f, 1), (start + 0.5f, 0));
    }
}
