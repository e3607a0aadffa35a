namespace Pelmora.Play.Tests;

using SkiaSharp;

/// <summary>The whole game in a real window, every frame drawn.</summary>
public sealed class VisitPictureTests
{
    /// <summary>An empty screen has a handful, a plain one some dozens.</summary>
    const int FewestColours = 300;

    /// <summary>Its pictures lie in out/tour afterwards.</summary>
    [Fact]
    public async Task A_first_visit_is_worth_looking_at()
    {
        await GameProcess.Travel("first-visit", "--size", "960x540");
        string[] pictures = [.. Directory.GetFiles(Path.Combine(Checkout.Root, "out", "tour", "first-visit")).Order(StringComparer.Ordinal)];
        Assert.Equal(["01-title", "02-lobby", "03-machine", "04-win", "05-shop", "06-sea", "07-lobby-again"], pictures.Select(Path.GetFileNameWithoutExtension));
        foreach (string picture in pictures)
            Assert.True(CountColours(picture) >= FewestColours, $"{picture} shows only {CountColours(picture)} colours");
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
