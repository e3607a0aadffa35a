namespace Pelmora.Play.Tests;

using Pelmora.Content;
using SkiaSharp;

/// <summary>The whole game, from the first picture to the machines and back, against its own server.</summary>
public sealed class JourneyTests
{
    const string Slot = "slot_";

    /// <summary>An empty screen has a handful, a plain one some dozens.</summary>
    const int FewestColours = 300;

    static readonly string root = Path.Combine(Path.GetTempPath(), "pelmora-tests", Guid.NewGuid().ToString("N"));

    /// <summary>Several go at a time, so each test finds its own on the way or done.</summary>
    static readonly SemaphoreSlim seats = new(Math.Clamp(Environment.ProcessorCount - 2, 1, 6));
    static readonly Lazy<Dictionary<string, Task>> journeys = new(() => Machines.Select(row => row.Data).ToDictionary(id => id, Travel));

    /// <summary>Those that have content.</summary>
    public static TheoryData<string> Machines => [.. ContentCheck.Bundles.Select(bundle => bundle.Name).Where(name => name.StartsWith(Slot) && int.TryParse(name[Slot.Length..], out _)).Select(name => name[Slot.Length..])];

    [Theory, MemberData(nameof(Machines))]
    public Task A_machine_can_be_played_from_the_lobby_and_left_again(string id) => journeys.Value[id];

    /// <summary>What a player sees lies in out/play afterwards.</summary>
    [Fact]
    public async Task A_first_visit_is_worth_looking_at()
    {
        string folder = Path.Combine(root, "first-visit");
        await GameProcess.Travel("first-visit", folder, "--size", "960x540");
        string album = Directory.CreateDirectory(Path.Combine(FindRepository(), "out", "play")).FullName;
        string[] pictures = Directory.GetFiles(Path.Combine(folder, "pictures"));
        Assert.Equal(["lobby", "lobby-again", "machine", "title", "win"], pictures.Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal));
        foreach (string picture in pictures)
        {
            File.Copy(picture, Path.Combine(album, Path.GetFileName(picture)), true);
            Assert.True(CountColours(picture) >= FewestColours, $"{picture} shows only {CountColours(picture)} colours");
        }
        Directory.Delete(folder, true);
    }

    static async Task Travel(string id)
    {
        await Task.Yield();
        await seats.WaitAsync();
        string folder = Path.Combine(root, id);
        try { await GameProcess.Travel(id, folder, "--headless"); }
        finally
        {
            seats.Release();
            Directory.Delete(folder, true);
        }
    }

    /// <summary>The program's own folder when it was built elsewhere.</summary>
    static string FindRepository()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Pelmora.slnx")))
                return folder.FullName;
        return AppContext.BaseDirectory;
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
