/*
 * Builds the cabinet of Lucky Lion Dance: a theme, and a callback that fills in the machine's
 * fields and adds its parts. The small lion jumps off his drum, the great lion is a hidden
 * template the size of one reel, and trails and glitter accompany the coins. Clip names given here
 * are the triggers that the two lion components set, so both sides have to change together.
 */
namespace Pelmora.Content.S1063;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1063;

/// <summary>Lucky Lion Dance: the lion waits on his drum beside the reels, leaps onto the first one and dances for the coins.</summary>
public static class Looks1063
{
    /// <summary>
    /// Icon names; the head also serves as hero and as the Lion symbol, the whole dancer only
    /// beside the reels.
    /// </summary>
    const string Head = "dancing-lion", Dancer = "lion-dancer";

    /// <summary>Of the coins, from the least.</summary>
    static readonly Tone[] enamels = [Tone.Red, Tone.Red, Tone.Green, Tone.Blue, Tone.Purple, Tone.Gold];

    /// <summary>
    /// Zip pairs pays and enamels by position, which gives keys such as "Coin 25". These must equal
    /// the symbol names in the sheet.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1063>(Sheet1063.Sheet, new Theme("Lucky Lion Dance")
    {
        Scenery = Scenery.DragonTemple,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Lacquer,
        Ground = ReelGround.Paper,
        Letters = LetterSet.Gilded,
        Typeface = Typeface.Brush,
        Weather = Weather.Confetti,
        Mood = Mood.Eastern,
        Main = Color.Hex("c81c1c"),
        Accent = Color.Hex("ffd83a"),
        Hero = Head,
        Drawings = Sheet1063.CoinPays.Zip(enamels).ToDictionary(coin => $"Coin {coin.First}", coin => Art1063.DrawingOfCoin(coin.Second)),
        Icons = new()
        {
            ["Dragon"] = "dragon-face:gold",
            ["Envelope"] = "red-envelope",
            ["Lion"] = Head,
        },
        Stones = new() { ["Ingot"] = Tone.Green, ["Lion"] = Tone.Gold },
        Banners = new() { ["Lion"] = "COLLECT" },
    }, cabinet =>
    {
        SlotMachine1063 machine = cabinet.Machine;
        machine.normalReelGroup = machine.reelGroup;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        machine.dimmedSymbolData.onColor = Color.Hex("9a8484");
        machine.useLineFormatSummary = true;
        machine.summary = "EACH COIN POINT PAYS {0}";
        // The summary quotes the pay of one coin point, so it needs the number of lines in a bet,
        // here 25.
        machine.summaryLines = cabinet.Sheet.Lines.Length;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // Covers the window one step above the reel ground and stays hidden until it is needed.
        machine.reelShade = cabinet.Item.Sprite(Art.White(), SortingOrders.ReelGround + 1, "shade").Sized(window.X, window.Y).Tinted(Color.Hex("3a0a10").WithAlpha(0.72f)).Hidden().SceneObject;
        machine.fuLionFeatureExtraSymbolInterval = 0.35f;
        machine.fuLionFeatureChangeDpAfterDelay = machine.fuLionFeatureChangeDpDelay = 0.5f;
        machine.coinDropSound = machine.Sound(Sounds.Coin);
        machine.coinCollectSound = machine.Sound(Sounds.Collect);
        // Only the first reel gets nudge timings, as it is the one the lion fills. The cast fails
        // if that reel is not a VerticalReel.
        VerticalReel first = (VerticalReel)machine.reelGroup.reelInfoList[0].reel;
        first.nudgeInterval = 0.25f;
        first.nudgeDuration = 0.3f;
        first.nudgeCurve = Curves.Ease(Ease.InOutCubic);
        DressSymbols(cabinet);
        AddCharacter(cabinet);
        AddLion(cabinet);
        AddTrail(cabinet);
        AddAnticipation(cabinet);
        cabinet.AddMascot("red-paper-lantern", isRight: true, 160, pedestal: 110);
    });

    static void DressSymbols(Cabinet<SlotMachine1063> cabinet)
    {
        // The lion's own symbol is left out, so it is never dimmed.
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols.Where(symbol => symbol.Id != Sheet1063.Lion))
        {
            Symbol symbol = cabinet.Symbol(sheet.Id);
            // Ordinary symbols can be darkened; coins skip that and get their enamel and amount
            // instead.
            if (!symbol.isBonus)
            {
                symbol.Add<DimmedSymbol1063>();
                continue;
            }
            // The index counts from the first coin, so each bonus symbol must be a coin and have
            // an entry in enamels.
            symbol.Wears(Art1063.Coin(enamels[sheet.Id - Sheet1063.FirstCoin]));
            symbol.Add<CoinVisual>().coinText = symbol.AddCoinAmount(Fonts.White);
        }
    }

    static void AddCharacter(Cabinet<SlotMachine1063> cabinet)
    {
        const int Order = SortingOrders.Frame + 6;
        Vector2 leap = new(205, 60);
        NormalFuLionCharacter1063 lion = cabinet.Machine.normalFuLionCharacter = cabinet.Machine.Child<NormalFuLionCharacter1063>("lion").At(-505, -80);
        lion.Add<BottomAnchor>();
        // Hangs on the lion and not on the body, so the drum stays behind when he leaps.
        lion.Sprite(Art.Icon("drum", 150), Order - 1, "drum").At(0, -112);
        Transform body = lion.Child<Transform>("body");
        body.Sprite(Art.Icon(Dancer, 196), Order).At(0, 10).Swaying(5, 1.4f);
        // In JumpDown the body rises until 0.25 seconds, lands at 0.5 and has shrunk to nothing at
        // 0.55, which leaves the place free for the great lion. JumpReturn starts from the same
        // leap offset and brings him back to the drum. The offset is multiplied by Placing.Unit
        // for the position tracks.
        lion.anim = lion.AnimateFromRest(
            new Clip("Reset"),
            new Clip("JumpDown", 1.1f).Along(body, AnimatedProperty.PositionX, (0, 0), (0.5f, leap.X * Placing.Unit))
                .Along(body, AnimatedProperty.PositionY, (0, 0), (0.25f, 2), (0.5f, leap.Y * Placing.Unit)).Along(body, AnimatedProperty.Scale, (0, 1), (0.25f, 1.25f), (0.55f, 0), (1.1f, 0)),
            new Clip("JumpReturn", 0.5f).Move(body, leap, Vector2.Zero).Scale(body, 0.3f, 1, Ease.OutBack));
    }

    static void AddLion(Cabinet<SlotMachine1063> cabinet)
    {
        const int Order = SortingOrders.WinningSymbol + 10;
        // One cell wide and as high as all rows, so the banner covers the first reel exactly.
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);
        FuLionSymbol1063 lion = cabinet.Machine.fuLionSymbolPref = cabinet.Machine.Child<FuLionSymbol1063>("great lion").Hidden();
        // Everything hangs on the banner, so Intro and Outro unroll and close the whole lion by
        // its height alone, while the head can pulse separately.
        Transform banner = lion.Child<Transform>("banner"), head = banner.Child<Transform>("head").At(0, 92);
        SpriteRenderer silk = banner.Add<ScrollTexture1063>().renderer = banner.Sprite(Art1063.Silk(reel), Order, "silk");
        // A material of its own with the scroll shader, whose offset ScrollTexture1063 moves each
        // frame.
        silk.SharedMaterial = new() { Shader = "scroll" };
        banner.Sprite(Art1063.Hem(reel), Order + 1);
        head.Light(Art.Rays(), cabinet.Theme.Accent, 250, Order + 2).Turning(6);
        head.Sprite(Art.Icon(Head, 178), Order + 5).Swaying(9, 0.8f);
        Transform gift = banner.Child<Transform>("gift").At(0, -62).Floating(5, 0.8f);
        gift.Sprite(Art.Icon("ingot", 104), Order + 4).At(0, -26);
        // The drawing is a left arm, so the one on the right is mirrored.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            gift.Sprite(Art1063.Arm(), Order + 3, "arm").At(side * 43, 34).FlipX = side > 0;
        lion.sumText = banner.Signboard(cabinet.Theme, 146, 56, Order + 5).At(0, -152).Letters("COLLECT", 27, Order + 6).Sized(118, 34).ShowsTotal();
        lion.Burst(26, 700).SortingOrder = Order + 7;
        lion.Sound(Sounds.Boom).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
        // Intro and both hits lead back to the looping Reel. Outro leads nowhere and leaves the
        // banner at height 0.
        lion.anim = lion.AnimateFromRest(
            new Clip("Intro", 0.7f).Along(banner, AnimatedProperty.ScaleY, (0, 0), (0.3f, 1)).Scale(head, 0.2f, 1, Ease.OutBack).Then("Reel"),
            new Clip("Reel", 0.8f).Pulse(head, 1.06f).Loops(),
            new Clip("Hit_CollectAll", 0.3f).Pulse(head, 1.15f).Then("Reel"),
            new Clip("Hit_CollectFinal", 0.8f).Pulse(head, 1.3f).Then("Reel"),
            new Clip("Outro", 0.3f).Along(banner, AnimatedProperty.ScaleY, (0, 1), (0.3f, 0)));
    }

    static void AddTrail(Cabinet<SlotMachine1063> cabinet)
    {
        SlotMachine1063 machine = cabinet.Machine;
        machine.fuLionTrailEffectPref = machine.Flight(Art.Coin(), cabinet.Theme.Accent, 76, 0.4f).Hidden();
        machine.fuLionTrailEffectPref.presets[0].endDuration = 0.1f;
        // Two parents keep resting trails apart from those in flight.
        machine.fuLionTrailEffectPoolRoot = machine.Child<Transform>("idle trails").SceneObject;
        machine.fuLionTrailEffectRoot = machine.Child<Transform>("trails").SceneObject;
    }

    /// <summary>Once the lion is there, gold glitters over the reels that may still bring coins.</summary>
    static void AddAnticipation(Cabinet<SlotMachine1063> cabinet)
    {
        // ReelEffectElement1063 reads this layout from the reel group and would find none without
        // it.
        cabinet.Machine.reelGroup.Add<VerticalReelGroupLayout>().spaceX = 0;
        ReelEffectPreset preset = cabinet.AddAnticipation(SymbolKinds.Scatter, 2);
        // Has to sit beneath the ReelEffect, through which the element finds its reels.
        ReelEffectElement1063 glitter = cabinet.Machine.GetComponentInChildren<ReelEffect>()!.Child<ReelEffectElement1063>("glitter").Hidden();
        glitter.particle = glitter.Sparkles(100, 100, 90).With(sparks => sparks.sprites = [Art.TurningCoin(0), Art.Star(), Art.TurningCoin(2)]);
        glitter.particle.SharedMaterial = new();
        glitter.particle.SortingOrder = SortingOrders.Frame - 1;
        glitter.loopParticles = [glitter.particle];
        preset.template = glitter.SceneObject;
        // The element works out its own position over several reels, so the preset must not move
        // it to a single one.
        preset.controlPositionX = false;
        preset.duration = 0.45f;
    }
}
