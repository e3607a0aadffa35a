/*
 * Runs the game as a separate process and judges it by what reaches the screen. One test lets it
 * tour its scenes and counts colours in the saved pictures; the others open it on a TestScreen
 * through ShowGallery, send clicks or a close request, and poll pixel colours or the process for
 * the answer. Those others are skipped outside Linux and kill their game in a finally block,
 * before the screen it draws on is disposed.
 */
namespace Pelmora.Play.Tests;

using System.Diagnostics;
using SkiaSharp;

/// <summary>The whole game in a real window, every frame drawn.</summary>
public sealed class WindowTests
{
    /// <summary>An empty screen has a handful, a plain one some dozens.</summary>
    const int FewestColours = 300;

    /// <summary>Its pictures lie in out/tour afterwards.</summary>
    [Fact]
    public async Task A_first_visit_is_worth_looking_at()
    {
        await GameProcess.Travel("first-visit", "--size", "960x540");
        // Ordinal order follows the number at the start of each name, and a leftover or missing
        // picture fails the comparison below.
        string[] pictures = [.. Directory.GetFiles(Path.Combine(Checkout.Root, "out", "tour", "first-visit")).Order(StringComparer.Ordinal)];
        Assert.Equal(["01-title", "02-lobby", "03-machine", "04-win", "05-shop", "06-sea", "07-lobby-again"], pictures.Select(Path.GetFileNameWithoutExtension));
        foreach (string picture in pictures)
            Assert.True(CountColours(picture) >= FewestColours, $"{picture} shows only {CountColours(picture)} colours");
    }

    /// <summary>Touch pads and remote desktops press and let go in one moment, mostly while the game draws.</summary>
    [Fact]
    public void A_click_counts_however_short_it_is_unless_another_window_takes_it()
    {
        const int Left = 214, Middle = 300, Right = 387, Height = 257, Clicks = 10;
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only X has a mouse for tests");
        using TestScreen screen = new(1280, 720);
        using Process game = ShowGallery(screen, "--size", "1280x720");
        try
        {
            Assert.True(SpinWait.SpinUntil(() => HasStar(Middle), TimeSpan.FromMinutes(1)), "The window shows nothing");
            for (int click = 0; click < Clicks; click++)
            {
                // Click 0 goes left, click 1 right and so on: the star has to move each time, so a
                // lost click can't hide behind the one before.
                int place = click % 2 == 0 ? Left : Right;
                screen.Click(place, Height);
                Assert.True(SpinWait.SpinUntil(() => HasStar(place), TimeSpan.FromSeconds(10)), $"click {click} was lost");
            }
            for (int click = 0; click < Clicks; click++)
            {
                // The last click left the star on the right, so one in the middle could only come
                // from a click meant for the other window.
                screen.ClickWindowAbove(Middle, Height, TimeSpan.FromMilliseconds(150));
                Assert.False(SpinWait.SpinUntil(() => HasStar(Middle), TimeSpan.FromSeconds(0.5)), "The game took another window's click");
            }
        }
        finally { game.Kill(); }

        // The shift comes before the comparison and leaves the red part of a colour written as
        // RRGGBB.
        bool HasStar(int x) => screen.ColourAt(x, Height) >> 16 > 150;
    }

    /// <summary>On a small screen the window asks for less than the usual size.</summary>
    [Fact]
    public void A_click_hits_what_is_under_it_in_a_window_that_gets_another_size_than_it_asks_for()
    {
        const int Middle = 300, Right = 387, Height = 257;
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only X has a mouse for tests");
        using TestScreen screen = new(1024, 600);
        screen.HoldSizes();
        using Process game = ShowGallery(screen);
        try
        {
            Assert.True(SpinWait.SpinUntil(() => HasStar(Middle), TimeSpan.FromMinutes(1)), "The window shows nothing");
            screen.Click(Right, Height);
            Assert.True(SpinWait.SpinUntil(() => HasStar(Right), TimeSpan.FromSeconds(10)), "The click went elsewhere");
        }
        finally { game.Kill(); }

        bool HasStar(int x)
        {
            screen.ShowWindows();
            return screen.ColourAt(x, Height) >> 16 > 150;
        }
    }

    /// <summary>One that is obeyed proves little: the window shows a request for a moment only.</summary>
    [Fact]
    public void The_window_closes_at_the_first_request()
    {
        const int Windows = 6;
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only X sends requests for tests");
        // Each round has a screen and a game of its own, so up to six run side by side without
        // sharing a window.
        Parallel.For(0, Windows, new() { MaxDegreeOfParallelism = Windows }, _ =>
        {
            using TestScreen screen = new(1280, 720);
            using Process game = ShowGallery(screen, "--size", "1280x720");
            try
            {
                Assert.True(SpinWait.SpinUntil(() => screen.ColourAt(640, 360) != 0, TimeSpan.FromMinutes(1)), "The window shows nothing");
                Thread.Sleep(500);
                screen.CloseWindowAt(640, 360);
                Assert.True(game.WaitForExit(TimeSpan.FromSeconds(10)), "The window stays open");
                // ExitCode throws while the process still runs, so the wait above has to come
                // first.
                Assert.Equal(0, game.ExitCode);
            }
            finally { game.Kill(); }
        });
    }

    static Process ShowGallery(TestScreen screen, params string[] options)
    {
        Process game = new() { StartInfo = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--scene", "gallery-interface", .. options]) };
        game.StartInfo.RedirectStandardOutput = true;
        game.StartInfo.Environment["DISPLAY"] = screen.Name;
        game.Start();
        // The output is read and dropped, since a full pipe would block the game at its next
        // write.
        _ = game.StandardOutput.ReadToEndAsync();
        return game;
    }

    /// <summary>Colours that can be told apart, in one pixel of sixteen.</summary>
    static int CountColours(string picture)
    {
        using SKBitmap bitmap = SKBitmap.Decode(picture);
        HashSet<uint> colours = [];
        // A picture of 960 by 540 gives 240 * 135 = 32,400 samples. The mask drops alpha and the
        // low three bits of each channel, so reds of 200 and 207 count as one and 208 as another.
        for (int y = 0; y < bitmap.Height; y += 4)
            for (int x = 0; x < bitmap.Width; x += 4)
                colours.Add((uint)bitmap.GetPixel(x, y) & 0xf8f8f8);
        return colours.Count;
    }
}
