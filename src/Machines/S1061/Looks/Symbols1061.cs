/*
 * Dresses the link symbols of the sheet and tells the link manager what they are. Add lists the
 * coins' types and jackpots, builds one pool of wheel prizes, and then has AddCoin give each coin
 * its figure and looks. AddCoin ends in one of three ways: AddWheel for wheels and firecrackers, a
 * text for jackpots, or AddAmount for the rest. ToneOf serves both the prizes and the coins, so
 * their colours agree.
 */
namespace Pelmora.Content.S1061;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1061;
using Kind = SlotGame.Machine.S1061.LinkSymbolManager1061.LinkSymbolType;

/// <summary>Coins in the colours of their pots and jackpots, and the wheels, keys and firecrackers among them.</summary>
static class Symbols1061
{
    const int TextOrder = 12;

    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];
    static readonly SymbolVisualType[] looks = [SymbolVisualType.Hit, .. Enumerable.Range(0, 9).Select(i => SymbolVisualType.Etc1 + i)];

    public static void Add(Cabinet<SlotMachine1061> cabinet)
    {
        SymbolSheet[] coins = Array.FindAll(cabinet.Sheet.Symbols, symbol => symbol.Is(SymbolKinds.Link));
        // The type is settled in order: a coin with a worth is DP, then come the two special ids,
        // and what is left is Jackpot. Jackpot types count down from -1, so grade 0 gives -1 and
        // grade 4 gives -5.
        cabinet.Machine.linkSymbolManager.linkSymbolInfoList = [.. coins.Select(coin => new LinkSymbolManager1061.LinkSymbolInfo
        {
            id = coin.Key,
            potType = (PotFeatureType)Sheet1061.PotOf(coin.Id),
            type = coin.Worth > 0 ? Kind.DP : coin.Id == Sheet1061.Unlock ? Kind.Unlock : coin.Id == Sheet1061.Upgrade ? Kind.Upgrade : Kind.Jackpot,
            jackpotType = IsWheel(coin) ? LinkSymbol1061.JackpotValueType.Wheel : (LinkSymbol1061.JackpotValueType)(-1 - coin.Jackpot),
        })];
        // Built before the loop, because AddCoin passes this one pool on to the wheels' reels.
        // Wheel and higher ids are kept out of it.
        SymbolPool prizes = cabinet.Machine.MakeWheelPrizes(coins.Where(coin => coin.Id < Sheet1061.Wheel), ToneOf);
        foreach (SymbolSheet coin in coins)
            AddCoin(cabinet.Symbol(coin.Id), coin, prizes);
        for (int id = 1; id <= Sheet1061.Wild; id++)
            cabinet.Symbol(id).Add<DimmedSymbol1061>();
    }

    /// <summary>
    /// Compares the twin and not the id, so a coin with another id whose twin is Wheel counts too.
    /// </summary>
    static bool IsWheel(SymbolSheet coin) => Sheet1061.TwinOf(coin.Id) == Sheet1061.Wheel;

    /// <summary>
    /// The pot's colour goes before jackpot and kind. PotOf gives a bit and its logarithm is the
    /// index: a bit of 2 gives 1, which is red.
    /// </summary>
    public static Tone ToneOf(SymbolSheet coin) => Sheet1061.PotOf(coin.Id) is > 0 and int pot ? Pots1061.Tones[int.Log2(pot)]
        : coin.Jackpot >= 0 ? gradeTones[coin.Jackpot]
        : coin.Id switch { Sheet1061.Wheel => Tone.Pink, Sheet1061.Unlock => Tone.Blue, Sheet1061.Upgrade => Tone.Red, _ => Tone.Gold };

    static void AddCoin(Symbol symbol, SymbolSheet sheet, SymbolPool prizes)
    {
        foreach (SymbolVisualGroup group in symbol.visualGroups)
            symbol.WithoutLook(group.visualType);
        // Firecrackers get the wheel class as well, because they too carry a reel; the tests for
        // LinkWheelSymbol1061 below cover both.
        LinkSymbol1061 link = IsWheel(sheet) || sheet.Id == Sheet1061.Upgrade ? symbol.Add<LinkWheelSymbol1061>() : symbol.Add<LinkSymbol1061>();
        link.unlockSymbol = sheet.Id == Sheet1061.Unlock;
        link.upgradeSymbol = sheet.Id == Sheet1061.Upgrade;
        link.sortingGroup = symbol.Add<SortingGroup>();
        link.idleOrder = SortingOrders.Symbol + 1;
        link.hitOrder = SortingOrders.WinningSymbol + 1;
        link.highlight = (SkeletonAnimation)MakeHighlight().PutInto(symbol).Hidden();
        link.figure = (SkeletonAnimation)MakeCoin(sheet).PutInto(symbol, 2);
        foreach (SymbolVisualType look in looks.Concat([SymbolVisualType.Idle, SymbolVisualType.Spin, SymbolVisualType.Disable]))
            symbol.Look(look, new SymbolVisualElement
            {
                currentType = SymbolVisualElementType.Skeleton,
                skeletonAnimation = link.figure,
                skeletonAnimationName = LinkWheelSymbol1061.FrameAnimationOf(look) ?? "Idle",
                skeletonLoop = look is SymbolVisualType.Hit or SymbolVisualType.Etc2 or SymbolVisualType.Etc7 or SymbolVisualType.Etc9,
            });

        link.upgradeSorting = symbol.Child<SortingGroup>("added").With(group => group.sortingOrder = 40);
        link.upgradeValueText = link.upgradeSorting.Letters("+9.99M", 28).At(0, -34, 110, 32);
        // dpBase is set in AddAmount alone, so the kinds that don't go there name it as left out.
        if (link is LinkWheelSymbol1061 || sheet.Jackpot >= 0)
            link.LeaveOut(nameof(link.dpBase));
        // A jackpot coin has a single text, and the five grade fields point to it, so whichever is
        // shown brings up the same letters. The key's amount sits 26 lower to leave room for its
        // emblem.
        if (link is LinkWheelSymbol1061 wheel)
            AddWheel(wheel, prizes);
        else if (sheet.Jackpot >= 0)
            link.grand = link.mega = link.major = link.minor = link.mini = symbol.Letters(sheet.Text, 36, TextOrder).Sized(118, 42).Hidden().SceneObject;
        else
            AddAmount(link, link.unlockSymbol ? -26 : 0);
    }

    static void AddAmount(LinkSymbol1061 link, float y)
    {
        link.dpBase = link.Sprite(Art.Pill(), TextOrder - 1, "base").At(0, y, 104, 38).SceneObject;
        link.coinTextType = CoinVisual.CoinTextType.Multiple;
        link.multipleCoinText.items = [link.Letters("9.99M", 33, TextOrder, Fonts.White).At(0, y, 92, 38), link.Letters("9.99M", 40, TextOrder).At(0, y, 108, 46).Hidden()];
        link.coinText = link.multipleCoinText.items[0];
    }

    static void AddWheel(LinkWheelSymbol1061 link, SymbolPool prizes)
    {
        Transform wheel = link.Child<Transform>("wheel").Scaled(0.88f).Hidden();
        link.wheel = wheel.SceneObject;
        link.childReelSortingGroup = wheel.Add<SortingGroup>().With(group => group.sortingOrder = 20);
        link.reel = wheel.AddPrizeReel<VerticalReel1061>(prizes);
        link.reel.wheelReel = link.reel.Child<Transform>("link symbols");
        link.reel.LeaveOut(nameof(link.reel.targetMask));
        link.reelStrip = link.upgradeSymbol ? "21,24,22,23,21,25,22" : "24,33,25,29,26,32,27,31,28,30";
        link.slowdownAnimationCurve = Curves.Ease(Ease.InOutCubic);
        // The firecracker has its reel by now and gets neither lettering nor lamps, so frame is
        // named as left out.
        if (link.upgradeSymbol)
        {
            link.LeaveOut(nameof(link.frame));
            return;
        }
        link.Letters("WHEEL", 21, 45).At(0, 38, 90, 24);
        Transform parts = SceneObject.Blueprint("frame").Transform;
        SpriteRenderer lamps = parts.Sprite(Art1061.Lamps(), 0, "lamps");
        // False sorts before true, so the clip of Etc2 comes first and the others keep their
        // order. Etc2 and Etc7 turn a fifth of a circle, at 72 and, in 0.12 seconds, 600 degrees a
        // second. Etc4 fades the lamps out.
        link.frame = (SkeletonAnimation)new Figure("frame", parts).Moves([.. looks.OrderBy(look => look != SymbolVisualType.Etc2).Select(look =>
            new Clip(LinkWheelSymbol1061.FrameAnimationOf(look)!, look == SymbolVisualType.Etc7 ? 0.12f : 1)
                .Turn(lamps, 0, look is SymbolVisualType.Etc2 or SymbolVisualType.Etc7 ? -72 : -360, Ease.Linear).Fade(lamps, 1, look == SymbolVisualType.Etc4 ? 0 : 1))]).PutInto(link, 8);
    }

    static Figure MakeCoin(SymbolSheet sheet)
    {
        Transform parts = SceneObject.Blueprint("coin").Transform, face = parts.Child<Transform>("face");
        SpriteRenderer light = parts.Light(Art.Glow(), Looks1061.Gold.WithAlpha(0), 190, 0);
        face.Sprite(Art1061.Coin(ToneOf(sheet)), 1, "disc");
        if (sheet.Id is Sheet1061.Unlock or Sheet1061.Upgrade)
            face.Sprite(Art.Icon(sheet.Id == Sheet1061.Unlock ? "old-key:gold" : "firecracker:gold", 76), 2, "emblem").At(0, sheet.Id == Sheet1061.Unlock ? 14 : 0);
        return new Figure("coin", parts).Moves(
            Beat("Idle", 1, 1, 0), Beat("AppearLoop", 1.8f, 1.03f, 0), Beat("Appear", 0.43f, 1.3f, 1), Beat("LinkIn", 0.5f, 1.2f, 0.8f), Beat("Hit", 0.5f, 1.16f, 1),
            Beat("Upgrade", 0.6f, 1.4f, 1), Beat("Result", 0.4f, 1.3f, 1), Beat("Hit_Jackpot", 0.33f, 1.35f, 1),
            Beat(LinkSymbol1061.RedOpen, 0.6f, 1.2f, 1), Beat(LinkSymbol1061.RedLoop, 0.25f, 1.08f, 1), Beat(LinkSymbol1061.RedClose, 0.3f, 1.15f, 0.6f));

        // The glow peaks at 35% of the clip and is gone at its end; for "Hit" that is 0.175 of 0.5
        // seconds. A scale of 1 and a glow of 0 keep "Idle" still.
        Clip Beat(string name, float seconds, float scale, float glow) =>
            new Clip(name, seconds).Pulse(face, scale).Along(light, AnimatedProperty.Alpha, (0, 0), (seconds * 0.35f, glow), (seconds, 0));
    }

    static Figure MakeHighlight()
    {
        Transform parts = SceneObject.Blueprint("highlight").Transform;
        SpriteRenderer red = parts.Sprite(Art.White(), 0, "red").Sized(152, 100).Tinted(Color.Hex("f0282000"));
        // The clips meet at an alpha of 0.8: opening ends there, the loop starts and ends there,
        // and closing leaves from there. Change them together, or the red will jump.
        return new Figure("highlight", parts).Moves(
            new Clip(LinkSymbol1061.RedOpen, 0.4f).Fade(red, 0, 0.8f),
            new Clip(LinkSymbol1061.RedLoop, 0.8f).Along(red, AnimatedProperty.Alpha, (0, 0.8f), (0.4f, 0.5f), (0.8f, 0.8f)),
            new Clip(LinkSymbol1061.RedClose, 0.3f).Fade(red, 0.8f, 0));
    }
}
