/*
 * Builds what the symbols show during the bonus, above all the pig: waiting, being broken by the
 * hammer, and as the prize left behind. DressSymbols hangs these looks on the symbols under their
 * visual types, and the other methods each build one hidden object with its own sprites and clips.
 * Pink and golden pigs share the same code and differ by isGolden, which for a broken pig or a
 * prize comes from the value.
 */
namespace Pelmora.Content.S1030;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The looks of symbols in the bonus.</summary>
partial class Looks1030
{
    const string PinkPig = "pig-face", GoldenPig = "pig-face:gold";
    const int PigOrder = SortingOrders.WinningSymbol;
    const float PigSize = 108;

    /// <summary>So light a picture turns pale in gold.</summary>
    static Color Gilding => Color.Hex("ffcc40");

    /// <summary>The hammer hangs longer over a golden pig.</summary>
    static float BlowTime(bool isGolden) => isGolden ? 0.6f : 0.25f;

    static void DressSymbols(Cabinet<SlotGame.Machine.S1030.SlotMachine1030> cabinet)
    {
        // Each symbol needs a child named Disable with a sprite, which is used again for Etc2.
        foreach (Symbol symbol in cabinet.Sheet.Symbols.Select(sheet => cabinet.Symbol(sheet.Id)))
            symbol.Look(SymbolVisualType.Etc2, symbol.Transform.FindChild("Disable")!.GetComponent<SpriteRenderer>()!);

        SymbolVisualGroup resting = Array.Find(cabinet.Symbol(Sheet1030.Scatter).visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
        // Only the first resting element is kept, so the group must exist and hold at least one;
        // the glow is then added beside it.
        resting.elements = resting.elements[..1];
        cabinet.AddLook(Sheet1030.Scatter, SymbolVisualType.Idle, Pose.Glow);

        // The present Hit look goes first, because the loops below supply that type with one look
        // for each value.
        Symbol pig = cabinet.Symbol(Sheet1030.Pig).WithoutLook(SymbolVisualType.Hit);
        Transform pink = Waiting(pig, false), golden = Waiting(pig, true);
        // Two types share one object in each colour, so a change to it shows in both.
        pig.Look(SymbolVisualType.Etc6, pink).Look(SymbolVisualType.Etc3, pink).Look(SymbolVisualType.Etc5, golden).Look(SymbolVisualType.Etc4, golden);
        foreach (int value in Sheet1030.Values)
            pig.Look(SymbolVisualType.Hit, Breaking(pig, value));
        // The prizes follow after all breaking pigs and in the same order: with n values, the one
        // at index i comes as breaking look i and as prize n + i. Parent leads from the breathing
        // prize back to the hidden child "won", which is the look as a whole.
        foreach (int value in Sheet1030.Values)
            pig.Look(SymbolVisualType.Hit, Prize(pig.Child<Transform>("won").Hidden(), value).Breathing(0.1f, 0.7f).Parent!);
    }

    static SpriteRenderer PigBody(Transform look, bool isGolden, int order) =>
        look.Sprite(Art.Icon(isGolden ? GoldenPig : PinkPig, PigSize), order, "body").Tinted(isGolden ? Gilding : Color.White);

    /// <summary>Turns about, and trembles before the hammer.</summary>
    static Transform Waiting(Symbol pig, bool isGolden)
    {
        Transform look = pig.Child<Transform>("waiting").Hidden();
        look.Light(isGolden ? Art.Rays() : Art.Glow(), Color.Hex(isGolden ? "ffd04a" : "ff6ab0"), 190, PigOrder).Turning(5);
        SpriteRenderer body = PigBody(look, isGolden, PigOrder + 1);
        // Turn plays once and hands over to Tremble, which starts and ends at 0 so that its loop
        // has no jump.
        look.Animate(
            new Clip("Turn", 0.45f).Scale(body, isGolden ? 1.8f : 1.3f, 1, Ease.OutBack).Turn(body, isGolden ? 360 : 0, 0).Then("Tremble"),
            new Clip("Tremble", 0.4f).Along(body, AnimatedProperty.RotationZ, (0, 0), (0.1f, 4), (0.3f, -4), (0.4f, 0)).Loops());
        return look;
    }

    static Transform Breaking(Symbol pig, int value)
    {
        // Prize tests for the same 100, so the two have to change together or a pink pig could
        // leave a golden prize.
        bool isGolden = value >= 100;
        float blow = BlowTime(isGolden);
        Transform look = pig.Child<Transform>("breaking").Hidden(), prize = Prize(look, value), arm = look.Child<Transform>("arm").At(70, -10);
        // The body lies above the prize, whose layers reach PigOrder + 3, and hides it until the
        // blow; the hammer lies above both.
        SpriteRenderer body = PigBody(look, isGolden, PigOrder + 4);
        arm.Sprite(Art.Icon("hammer", 104), PigOrder + 5).At(-30, 50);
        Particles coins = look.Burst(isGolden ? 26 : 9, isGolden ? 700 : 420).Hidden();
        coins.startLifetime = new FloatRange(0.5f, 0.9f);
        coins.SortingOrder = PigOrder + 1;
        // All times hang on the blow. For a pink pig it falls at 0.25: the arm is drawn back until
        // 0.16, strikes at 0.25 and is gone at 0.35, while the prize swells to 1.45 at 0.39 and
        // settles at 0.6.
        look.Animate(new Clip("Break", blow + 0.35f)
            .Along(arm, AnimatedProperty.RotationZ, (0, 0), (blow - 0.09f, -55), (blow, 30)).Hide(arm, blow + 0.1f)
            .Scale(body, 1, 1.2f, Ease.InQuad, 0, blow).Hide(body, blow).Show(coins, blow)
            .Along(prize, AnimatedProperty.Scale, (0, 0), (blow, 0), (blow + 0.14f, 1.45f), (blow + 0.35f, 1)));
        return look;
    }

    static Transform Prize(Transform look, int value)
    {
        Transform prize = look.Child<Transform>("prize");
        prize.Light(Art.Glow(), Color.Hex(value >= 100 ? "ffc83a" : "ff6ab0"), 170, PigOrder);
        prize.Sprite(value >= 100 ? Art.Star(Tone.Gold, 132) : Art.Coin(96), PigOrder + 2);
        prize.Letters($"{value}", 54, PigOrder + 3, Fonts.White).Sized(116, 62);
        return prize;
    }
}
