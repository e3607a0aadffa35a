namespace Pelmora.Server.Features.Seas;

using Pelmora.Engine;
using Pelmora.Server.Data.Seas;

/// <summary>The pictures that players have handed in, one for each sea of a player.</summary>
static class SeaPictures
{
    static readonly byte[][] beginnings = [[0xFF, 0xD8, 0xFF], [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]];

    /// <summary>Whether it is a PNG or JPEG picture that others could be shown.</summary>
    public static bool IsPicture(byte[] file) =>
        file.Length <= ContestTable.LargestPicture
        && Array.Exists(beginnings, beginning => file.AsSpan().StartsWith(beginning))
        && PictureFile.Read(file, ContestTable.MostPixels) is not null;

    /// <summary>The name is made of numbers alone, so that it can't lead anywhere else.</summary>
    public static void Keep(string dataFolder, long player, int sea, byte[] picture) =>
        SafeFile.Write(PathOf(dataFolder, player, sea), picture);

    /// <summary>With its time, so that no cache holds on to a picture that was replaced.</summary>
    public static string NameOf(long player, ContestState.Entry entry) => $"entry-{player}-{entry.Sea}-{entry.Time}";

    /// <summary>Entries are there for everybody to see. Only the numbers of a name reach the path.</summary>
    public static WebReply? Serve(string dataFolder, string name) =>
        name.Split('-') is ["entry", string owner, string number, _] && long.TryParse(owner, out long player) && int.TryParse(number, out int sea)
        && SafeFile.Read(PathOf(dataFolder, player, sea)) is { } file
            ? new WebReply(200, file, file.AsSpan().StartsWith(beginnings[0]) ? "image/jpeg" : "image/png")
            : null;

    static string PathOf(string dataFolder, long player, int sea) => Path.Combine(dataFolder, "sea-pictures", $"{player}-{sea}");
}
