namespace Keltro.Popup;

/// <summary>How a reward item writes its value.</summary>
[Flags]
public enum SimpleRewardItemValueType
{
    Simple = 1,

    /// <summary>In full, with the name of what it counts.</summary>
    Verbose = 2,

    /// <summary>A fish shows its points, whatever its display would show.</summary>
    FishPoint = 4,
}
