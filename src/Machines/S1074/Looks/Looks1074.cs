/*
 * Dresses the S1074 machine and wires its parts together. Cabinet.Bundle gets the sheet, the theme
 * and a callback, which sets the machine's timings, hangs the sign and the wanted bill, dresses
 * each symbol, and then adds the train, the trail, the popups and the sounds. Badges makes the
 * multiplier view used by both symbols and trail, while the popup's bottles borrow their cracking
 * from the train's code. The machine and its components do the playing later; the code here only
 * fills their fields and binds events.
 */
namespace Pelmora.Content.S1074;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1074;
using SlotGame.Sound;

/// <summary>Bottle Express: a train stands on the cabinet, with five bottles on its wagon to be shot at.</summary>
public static partial class Looks1074
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1074>(Sheet1074.Sheet, new Theme("Bottle Express")
    {
        Scenery = Scenery.West,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Rigging,
        Frame = FrameStyle.Brass,
        Ground = ReelGround.Paper,
        Letters = LetterSet.Wood,
        Typeface = Typeface.Western,
        Setting = LogoSetting.Rising,
        Mood = Mood.Desert,
        Main = Color.Hex("6a2c1c"),
        Accent = Color.Hex("8affc8"),
        Hero = "Express",
        Icons = new()
        {
            ["Express"] = "locomotive + bottle-with-popping-cork@right",
            ["Bandit"] = "wolf + cowboy-hat@hat",
            ["Loot"] = "money-bag",
            ["Watch"] = "stopwatch:gold",
            ["Boot"] = "womans-boot",
            ["Dynamite"] = "firecracker",
            ["Bottle"] = "bottle-with-popping-cork",
        },
        Stones = new() { ["Dynamite"] = Tone.Gold, ["Bottle"] = Tone.Purple },
    }, cabinet =>
    {
        SlotMachine1074 machine = cabinet.Machine;
        machine.multipleFeatureSkip = true;
        machine.transformationMultipleTime = 0.8f;
        machine.symbolMultiplyDuration = 1.1f;
        // Hit ids are text, so the numeric ids of the sheet are written out as strings.
        machine.hitAnimationUpgradeSymbols = [.. Sheet1074.Best.Select(id => new SlotMachine1074.SymbolHitInfo { id = $"{id}" })];
        machine.AddFreeJingles();
        // The usual title gives way to a plaque on the left that carries the logo.
        cabinet.Title.Hidden();
        SpriteRenderer sign = machine.Sprite(ThemeArt.Plaque(cabinet.Theme), SortingOrders.Display - 1, "sign").At(-510, -32, 232, 146).Floating(3);
        // As a child of the plaque, with its local place kept, the logo floats along with it.
        machine.Sprite(Art.Logo(cabinet.Theme, 200, 112), SortingOrders.Display, "name").Transform.SetParent(sign.Transform, false);
        machine.Sprite(Art1074.Wanted(), SortingOrders.Frame + 1, "bill").At(522, -86).Turned(-3).Add<BottomAnchor>();
        cabinet.AddMascot("wolf + cowboy-hat@hat", isRight: true, 140);
        // Has to follow AddMascot, which makes the child looked up here. It is moved to within 2
        // of the bill's centre, so that the face fills the empty frame.
        machine.Transform.FindChild("mascot")!.At(522, -88);
        foreach (SymbolSheet symbol in cabinet.Sheet.Symbols)
            DressSymbol(cabinet, symbol);
        AddTrain(cabinet);
        AddTrail(cabinet);
        AddPopups(cabinet);

        machine.introSFX = machine.Sound(Sounds.Transition);
        machine.featureStartSFX = machine.Sound(Sounds.Unlock);
        machine.bottleTrailSFX = machine.Sound(Sounds.Fly);
        machine.multipleX2SFX = Cheers(Sounds.Collect);
        machine.multipleX3SFX = Cheers(Sounds.Magic);
        machine.multipleX5SFX = Cheers(Sounds.ChestOpen);
        machine.multipleX10SFX = Cheers(Sounds.LevelUp);

        // Two players of one clip, the second pitched up by 12 percent.
        SoundPlayer[] Cheers(SoundClip clip) => [machine.Sound(clip), machine.Sound(clip).With(sound => sound.pitch = 1.12f)];
    }, layout => layout with { Cell = new(140, 114), Center = new(0, -84) });

    /// <summary>A great win has rays behind it, and every win room for the multiplier.</summary>
    static void DressSymbol(Cabinet<SlotMachine1074> cabinet, SymbolSheet sheet)
    {
        Symbol symbol = cabinet.Symbol(sheet.Id);
        // The best symbols and those of a special kind get a hit look of their own; the rest keep
        // the look they have.
        if (Sheet1074.Best.Contains(sheet.Id) || sheet.Kinds != SymbolKinds.None)
        {
            Transform great = symbol.Child<Transform>("Great hit");
            great.Light(Art.Rays(), Color.Hex("ffd860"), 230, SortingOrders.WinningSymbol).Turning(4);
            SpriteRenderer picture = great.Sprite(Art.Symbol(cabinet.Theme, sheet, cabinet.Layout.Cell).Hit, SortingOrders.WinningSymbol + 2, "picture");
            // Both tracks end at scale 1 and turn 0, the values they start from, so the loop has
            // no jump.
            symbol.Look(SymbolVisualType.Hit, great.Animate(new Clip("Hit", 1)
                .Along(picture, AnimatedProperty.Scale, (0, 1), (0.2f, 1.28f), (0.7f, 1.18f), (1, 1))
                .Along(picture, AnimatedProperty.RotationZ, (0, 0), (0.25f, 6), (0.45f, -6), (0.65f, 3), (1, 0)).Loops()));
        }
        // Every symbol gets a hidden multiplier badge, since any of them may be part of a win.
        symbol.Add<MultiplySymbol1074>().multiplyView = Badges(symbol, SortingOrders.Frame + 9).At(40, 28).Hidden();
    }

    /// <summary>
    /// The clip scales the inner body, which leaves the view's own place and scale to the caller.
    /// The first entry of Bottles is skipped and so has no badge.
    /// </summary>
    static MultiplyView1074 Badges(Component parent, int order)
    {
        MultiplyView1074 view = parent.Child<MultiplyView1074>("multiplier");
        Transform body = view.Child<Transform>("body");
        view.InfoList = [.. Sheet1074.Bottles.Skip(1).Select(multiply =>
            new MultiplyView1074.Info { multiply = multiply, target = body.Sprite(Art1074.Badge(multiply), order).Hidden().SceneObject })];
        view.Animate(new Clip("Show").Scale(body, 1.7f, 1, Ease.OutBack));
        return view;
    }

    static void AddPopups(Cabinet<SlotMachine1074> cabinet)
    {
        cabinet.AddStartPopup<FreeSpinPopup1074>(SlotMachine1074.POPUP_FREEGAME_1074, "FREE SPINS", card =>
        {
            FreeSpinPopup1074 popup = card.Popup;
            card.Caption.Content = "A BOTTLE MULTIPLIES EVERY WIN";
            // Between the gates, which stay open at the sides.
            RectTransform row = card.Front.Box("bottles").At(0, -20).Scaled(0.93f);
            // Each shelf is centred under four bottles: -377.5 is midway between -520 and -235.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                row.Picture(Art1074.Shelf()).At(side * 377.5f, -312);
            // The first three stand at -520, -425 and -330, and the others at 330, 425 and 520.
            // The gap on each side is filled by an X10 bottle.
            popup.bottleAnimList = [.. ((int[])[2, 3, 5, 5, 3, 2]).Select((multiply, i) => PopupBottle(row, multiply).At(i * 95 + (i < 3 ? -520 : 45), -250))];
            // These two are not in bottleAnimList, so no shot is ever aimed at them and they stay
            // whole.
            PopupBottle(row, 10).At(-235, -250);
            PopupBottle(row, 10).At(235, -250);
            // The id is read from the popup, so the shake that CrackBottle asks for is found under
            // the same name.
            popup.Add<ShakeHelper>().shakeInfoList = [new() { id = popup.bottleShakeID, target = row, duration = 0.15f, strength = 12, vibrato = 30 }];
            popup.bottleShakeTrigger = popup.Add<ShakeTrigger>();
            popup.crackSFX = Shot(popup);
            // One shot for each listed bottle, from 0.85 s to 0.85 + 5 * 0.21 = 1.9 s. The popup's
            // shuffled queue, not the number of the shot, decides which bottle breaks.
            for (int shot = 0; shot < popup.bottleAnimList.Length; shot++)
                card.Open.Call(0.85f + 0.21f * shot, popup.CrackBottle);
        });
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet).ExtraSpins(SlotMachine1074.POPUP_EXTRA_1074));
        cabinet.AddResultPopup<ResultWinPopup1074>(SlotMachine1074.POPUP_RESULT_WIN_1074, "YOUR LOOT",
            card => card.Popup.totalFreeSpinText = card.AddCountSign(cabinet.Theme, "FREE SPINS"));
    }

    /// <summary>
    /// Like a bottle on the train, but made of pictures in a box and with no clips for being
    /// chosen.
    /// </summary>
    static Animator PopupBottle(Component row, int multiply)
    {
        RectTransform place = row.Box("bottle");
        return place.Animate(new Clip("Idle"), Cracking(
            place.Picture(Art1074.Bottle(multiply)), place.Picture(Art1074.Bottle(multiply, true)), place.Picture(Art1074.Sight()), Shards(place, multiply)));
    }

    /// <summary>
    /// The boom at 2.2 times its pitch becomes a short, sharp shot, for the train and the popup
    /// alike.
    /// </summary>
    static SoundPlayer Shot(Component owner) => owner.Sound(Sounds.Boom).With(sound => sound.pitch = 2.2f);
}
