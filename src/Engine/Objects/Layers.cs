namespace Pelmora.Engine;

/// <summary>The 32 drawing and hit-test layers by name. The game names its own at the start.</summary>
public static class Layers
{
    static readonly string[] names = new string[32];

    static Layers() => names[0] = "Default";

    public static void Define(int index, string name) => names[index] = name;

    /// <summary>-1 for an unknown or empty name.</summary>
    public static int IndexOf(string? name) => string.IsNullOrEmpty(name) ? -1 : Array.IndexOf(names, name);

    /// <summary>The bits of these layers; an unknown name stands for layer 31.</summary>
    public static int Mask(params ReadOnlySpan<string?> layers)
    {
        int mask = 0;
        foreach (string? layer in layers)
            mask |= 1 << (IndexOf(layer) & 31);
        return mask;
    }

    public const int Everything = -1;
}

/// <summary>The order in which groups of drawings lie over each other, by name.</summary>
public static class SortingLayers
{
    static string[] names = ["Default"];

    /// <summary>Names the layers from back to front.</summary>
    public static void Define(params ReadOnlySpan<string> order) => names = order.ToArray();

    /// <summary>An unknown name sorts like "Default".</summary>
    public static int IndexOf(string? name)
    {
        int index = Array.IndexOf(names, name);
        return index >= 0 ? index : Math.Max(0, Array.IndexOf(names, "Default"));
    }
}
