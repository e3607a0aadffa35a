namespace Pelmora.Engine;

/// <summary>Names that code may ask for in vain on this object and below it: their <see cref="Miss"/> is no fault.</summary>
public sealed class MeantMisses : Component
{
    public string[] names = [];

    /// <summary>Whatever the name.</summary>
    public bool coversAll;

    public static bool Covers(Component place, string name)
    {
        for (Transform? above = place.Transform; above is not null; above = above.Parent)
            if (above.GetComponent<MeantMisses>() is { } meant && (meant.coversAll || meant.names.Contains(name)))
                return true;
        return false;
    }
}
