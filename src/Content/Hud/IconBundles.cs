namespace Pelmora.Content;

using Pelmora.Contract;

/// <summary>Small pictures that the game asks for by number.</summary>
public static class IconBundles
{
    /// <summary>How many portraits a player can choose from, from 1.</summary>
    const int Portraits = 24;

    public static readonly ContentBundle Profiles = new("icon_profile", bundle =>
    {
        for (int number = 1; number <= Portraits; number++)
            bundle.Add($"profile_{number}", Art.Portrait(number));
    });
}
