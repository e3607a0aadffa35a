namespace Pelmora.Server.Features.Seas;

using Pelmora.Engine;
using Pelmora.Server.Data.Seas;

/// <summary>The pictures that players have handed in, one for each sea of a player.</summary>
sealed class SeaPictures(string dataFolder)
{
    static readonly byte[][] beginnings = [[0xFF, 0xD8, 0xFF], [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]];

    /// <summary>Whether it is a PNG or JPEG picture that others could be shown.</summary>
    public static bool IsPicture(byte[] file) =>
        file.Length <= ContestTable.LargestPicture
        && Array.Exists(beginnings, beginning => file.AsSpan().StartsWith(beginning))
        && PictureFile.Read(file, ContestTable.MostPixels) is not null;

    public void Keep(long player, int sea, byte[] picture) => SafeFile.Write(PathOf(player, sea), picture);

    /// <summary>Null when there is none.</summary>
    public byte[]? Find(long player, int sea) => SafeFile.Read(PathOf(player, sea));

    /// <summary>Made of numbers alone, so that it can't lead anywhere else.</summary>
    string PathOf(long player, int sea) => Path.Combine(dataFolder, "sea-pictures", $"{player}-{sea}");
}
