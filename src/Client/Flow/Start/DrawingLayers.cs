namespace Keltro;

using Pelmora.Engine;

/// <summary>The layers that cameras tell apart. Those of the sea keep near and far things, and what the light falls on, separate.</summary>
public static class DrawingLayers
{
    public const string Default = "Default";
    public const string Loading = "Loading";
    public const string Popup = "S_Popup";
    public const string Effect = "Effect";
    public const string Tutorial = "Tutorial";
    public const string UI = "UI";
    public const string Fish = "Keltro_Fish";
    public const string BigFish = "Keltro_BigFish";
    public const string Land = "Keltro_Land";

    static readonly string[] all = [Default, Land, Fish, BigFish, UI, Loading, Popup, Effect, Tutorial];

    /// <summary>Sorting follows the same order, from back to front.</summary>
    public static void Define()
    {
        for (int i = 0; i < all.Length; i++)
            Layers.Define(i, all[i]);
        SortingLayers.Define(all);
    }
}
