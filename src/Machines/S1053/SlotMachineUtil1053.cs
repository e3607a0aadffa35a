/*
 * Gathers small helpers that this machine's features share: two coin formats, a grid conversion,
 * and extension methods for animators, scene objects, texts and reels. They keep no state of their
 * own and act directly on what they are given. The reel helpers go through Reels, and the two coin
 * value setters belong together: one writes to the strips, the other to the symbols already on the
 * reels.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

public static class SlotMachineUtil1053
{
    /// <summary>
    /// Built anew at each read, so a caller's change to one doesn't reach the others.
    /// </summary>
    public static StringUtils.KMBOption ShortCoins => StringUtils.DefaultKMBOption() with { minLength = 3, ignorZeroDecimalPoint = true };

    public static StringUtils.KMBOption FullCoins =>
        StringUtils.DefaultKMBOption() with { kiloStartingPoint = 9, ignorZeroDecimalPoint = true, startingValue = 10_000_000_000_000 };

    /// <summary>Row by row; null when the lengths don't fit.</summary>
    public static T[,]? ConvertArray1DTo2D<T>(T[] array, int rows, int cols)
    {
        // Checked first, so the loop below can't run outside the grid or leave cells unfilled.
        if (array.Length != rows * cols)
            return null;
        T[,] grid = new T[rows, cols];
        // With 5 columns, entry 7 lands in row 1, column 2.
        for (int i = 0; i < array.Length; i++)
            grid[i / cols, i % cols] = array[i];
        return grid;
    }

    /// <summary>A trigger that was never taken would otherwise strike later.</summary>
    public static void Fire(this Animator animator, string trigger)
    {
        animator.ResetAllTriggers();
        animator.SetTrigger(trigger);
    }

    public static void SetActive(this IEnumerable<Component> parts, bool isOn)
    {
        foreach (Component part in parts)
            part.SceneObject.SetActive(isOn);
    }

    /// <summary>Hides all for an index that isn't among them.</summary>
    public static void ShowOnly(this SceneObject[] objects, int index)
    {
        for (int i = 0; i < objects.Length; i++)
            objects[i].SetActive(i == index);
    }

    public static void CountTo(this WorldText[] texts, long coins, float duration)
    {
        // All texts get the same time, so they reach the amount together.
        foreach (WorldText text in texts)
            text.SetNumber(coins, ShortCoins, duration, EasingFunction.Ease.Linear);
    }

    /// <summary>
    /// Evaluated lazily, in the order of reelInfoList: a change to that list shows the next time
    /// the result is walked.
    /// </summary>
    public static IEnumerable<BaseReel> Reels(this ReelGroup group) => group.reelInfoList.Select(info => info.reel);

    public static void InitializeReels(this ReelGroup group)
    {
        foreach (BaseReel reel in group.Reels())
            reel.Initialize();
    }

    /// <summary>
    /// Strip entries are matched by symbol id, and an id without a pay keeps the value it has. This
    /// covers symbols that are still to roll in.
    /// </summary>
    public static void SetReelstripCoinValue(this ReelGroup group, Dictionary<string, long> pays)
    {
        foreach (ReelStrip strip in group.Reels().Select(reel => reel.reelStrip))
            for (int i = 0; i < strip.Length; i++)
                if (pays.TryGetValue(strip.GetID(i), out long pay))
                    strip.SetValue(i, $"{pay}");
    }

    /// <summary>
    /// Does the same for the symbols that the reels hold now, including those outside the visible
    /// rows as far as AllSymbolsLength counts them.
    /// </summary>
    public static void SetReelGroupCoinValue(this ReelGroup group, Dictionary<string, long> pays)
    {
        foreach (BaseReel reel in group.Reels())
            for (int i = 0; i < reel.AllSymbolsLength; i++)
                if (pays.TryGetValue(reel.GetSymbol(i).id, out long pay))
                    reel.GetSymbol(i).Value = $"{pay}";
    }

    public static Symbol Stick(this BaseReel reel, string id)
    {
        Symbol sticky = reel.AddStickyMainSymbol(0, id);
        // The new symbol is moved to the origin of its parent, so an offset it came with doesn't
        // shift it.
        sticky.Transform.LocalPosition = Vector3.Zero;
        return sticky;
    }
}
