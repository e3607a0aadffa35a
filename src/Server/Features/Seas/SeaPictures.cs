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
        SafeFile.Write(Path.Combine(dataFolder, "sea-pictures", $"{player}-{sea}"), picture);
}
