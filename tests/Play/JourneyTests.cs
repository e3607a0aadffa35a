namespace Pelmora.Play.Tests;

using SkiaSharp;

/// <summary>The whole game, from the first picture to the machines and back, against its own server.</summary>
public sealed class JourneyTests
{
    /// <summary>An empty screen has a handful, a plain one some dozens.</summary>
    const int FewestColours = 300;

    static readonly string root = Path.Combine(Path.GetTempPath(), "pelmora-tests", Guid.NewGuid().ToString("N"));

    /// <summary>What a player sees lies in out/play afterwards.</summary>
    [Fact]
    public async Task A_first_visit_is_worth_looking_at()
    {
        string folder = Path.Combine(root, "first-visit");
        await GameProcess.Travel("first-visit", folder, "--size", "960x540");
        string album = Directory.CreateDirectory(Path.Combine(Checkout.Root, "out", "play")).FullName;
        string[] pictures = Directory.GetFiles(Path.Combine(folder, "pictures"));
        Assert.Equal(["lobby", "lobby-again", "machine", "title", "win"], pictures.Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal));
        foreach (string picture in pictures)
        {
            File.Copy(picture, Path.Combine(album, Path.GetFileName(picture)), true);
            Assert.True(CountColours(picture) >= FewestColours, $"{picture} shows only {CountColours(picture)} colours");
        }
        Directory.Delete(folder, true);
    }

    /// <summary>Colours that can be told apart, in one pixel of sixteen.</summary>
    static int CountColours(string picture)
    {
        using SKBitmap bitmap = SKBitmap.Decode(picture);
        HashSet<uint> colours = [];
        for (int y = 0; y < bitmap.Height; y += 4)
            for (int x = 0; x < bitmap.Width; x += 4)
                colours.Add((uint)bitmap.GetPixel(x, y) & 0xf8f8f8);
        return colours.Count;
    }
}
