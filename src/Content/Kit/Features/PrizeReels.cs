namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The small reel inside a symbol, and the prizes that pass by on it.</summary>
public static class PrizeReels
{
    /// <summary>A plate for each prize: with its name for a jackpot, else with the amount that its strip gives it.</summary>
    public static SymbolPool MakeWheelPrizes(this Component machine, IEnumerable<SymbolSheet> coins, Func<SymbolSheet, Tone> toneOf)
    {
        SymbolPool pool = machine.Child<SymbolPool>("wheel prizes");
        Transform templates = pool.Child<Transform>("templates").Hidden();
        pool.symbolPoolInfoList = [.. coins.Select(coin =>
        {
            Symbol prize = templates.Child<Symbol>($"prize {coin.Id}");
            prize.id = coin.Key;
            SpriteRenderer plate = prize.Sprite(Art.Plate(toneOf(coin)), 0).Sized(200, 112).Scaled(0.5f);
            prize.Look(SymbolVisualType.Idle, plate).Look(SymbolVisualType.Spin, plate);
            WorldText words = prize.Letters(coin.Text, 34, 1, Fonts.White).Sized(88, 40);
            if (coin.Jackpot < 0)
                prize.Add<CoinVisual>().coinText = words;
            return new SymbolPoolInfo { id = prize.id, referenceObject = prize };
        })];
        return pool;
    }

    /// <summary>In a window of its own, which shows one prize at a time. The symbol's code gives it a strip and initialises it.</summary>
    public static T AddPrizeReel<T>(this Transform glass, SymbolPool prizes) where T : VerticalReel, new()
    {
        Vector2 size = new(100, 60);
        glass.Sprite(Art.Well(), -2).Sized(size.X + 10, size.Y + 10);
        SceneObject clip = new("window", glass, true);
        ((RectTransform)clip.Transform).SizeDelta = size * Placing.Unit;
        clip.AddComponent<ClipRect>();
        T reel = new SceneObject("inside", clip.Transform).Transform.Child<T>("reel");
        reel.autoInitialize = BaseReel.InitializeType.None;
        reel.symbolPool = prizes;
        reel.symbolSize = size * Placing.Unit;
        reel.spinSpeed = 6;
        reel.slowdownRelativeY = -0.08f;
        return reel;
    }
}
