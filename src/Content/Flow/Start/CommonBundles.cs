namespace Pelmora.Content;

/// <summary>Clients ask for these before they show the title. What all screens share comes with the program, so they hold nothing.</summary>
public static class CommonBundles
{
    public static readonly ContentBundle[] All = [new("common_textures", _ => { }), new("common_fonts", _ => { })];
}
