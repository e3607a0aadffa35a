namespace Keltro.User;

/// <summary>Turns the kinds that the server names into members, in one way for everybody.</summary>
public static class SeaItemTypes
{
    public static SeaItemType FromName(string? name) => name switch
    {
        nameof(SeaItemType.f) => SeaItemType.f,
        nameof(SeaItemType.s) => SeaItemType.s,
        _ => SeaItemType.n,
    };
}
