/*
 * Runs the game's gallery scene as a process on an X screen made for the test, sends it clicks or
 * a request to close, and judges by the colours on that screen and the exit code. Each test waits
 * for the first picture before it acts. The game is killed in a finally block, which runs before
 * the screen under it is disposed.
 */
namespace Pelmora.Play.Tests.Alone;

using System.Diagnostics;

/// <summary>What a window hears of the mouse. These have the computer to themselves, since a click is short.</summary>
[CollectionDefinition(nameof(WindowTests), DisableParallelization = true), Collection(nameof(WindowTests))]
public sealed class WindowTests
{
    /// <summary>Touch pads and remote desktops press and let go in one moment, mostly while the game draws.</summary>
    [Fact]
    public void A_click_counts_however_short_it_is_unless_another_window_takes_it()
    {
        // Left, Middle and Right are places across the screen, at one height, where a star can be
        // lit.
        const int Left = 214, Middle = 300, Right = 387, Height = 257, Clicks = 10;
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only X has a mouse for tests");
        using TestScreen screen = new(1280, 720);
        using Process game = ShowGallery(screen, "--size", "1280x720");
        try
        {
            Assert.True(SpinWait.SpinUntil(() => HasStar(Middle), TimeSpan.FromMinutes(1)), "The window shows nothing");
            for (int click = 0; click < Clicks; click++)
            {
                // The places alternate, so each click has to light a star that the click before
                // didn't.
                int place = click % 2 == 0 ? Left : Right;
                screen.Click(place, Height);
                Assert.True(SpinWait.SpinUntil(() => HasStar(place), TimeSpan.FromSeconds(10)), $"click {click} was lost");
            }
            for (int click = 0; click < Clicks; click++)
            {
                // The last of the ten clicks went to Right, so a star at Middle could only come
                // from a click that the game took from the window above.
                screen.ClickWindowAbove(Middle, Height, TimeSpan.FromMilliseconds(150));
                Assert.False(SpinWait.SpinUntil(() => HasStar(Middle), TimeSpan.FromSeconds(0.5)), "The game took another window's click");
            }
        }
        finally { game.Kill(); }

        // Shifting by 16 leaves the red of a colour written as RRGGBB: F0C040 gives 240 and counts
        // as a star, 203040 gives 32 and doesn't.
        bool HasStar(int x) => screen.ColourAt(x, Height) >> 16 > 150;
    }

    /// <summary>On a small screen the window asks for less than the usual size.</summary>
    [Fact]
    public void A_click_hits_what_is_under_it_in_a_window_that_gets_another_size_than_it_asks_for()
    {
        const int Middle = 300, Right = 387, Height = 257;
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only X has a mouse for tests");
        using TestScreen screen = new(1024, 600);
        // Comes before the game starts, so that the window's first request for a size already
        // meets it.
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
        // Each round has its own screen and process, so the six can run at once without sharing a
        // window.
        Parallel.For(0, Windows, new() { MaxDegreeOfParallelism = Windows }, _ =>
        {
            using TestScreen screen = new(1280, 720);
            using Process game = ShowGallery(screen, "--size", "1280x720");
            try
            {
                Assert.True(SpinWait.SpinUntil(() => screen.ColourAt(640, 360) != 0, TimeSpan.FromMinutes(1)), "The window shows nothing");
                // The picture has only just appeared; the pause lets the game run on a little
                // before it is asked to close.
                Thread.Sleep(500);
                screen.CloseWindowAt(640, 360);
                // The game must end by itself: after a kill the exit code would say nothing about
                // the request.
                Assert.True(game.WaitForExit(TimeSpan.FromSeconds(10)), "The window stays open");
                Assert.Equal(0, game.ExitCode);
            }
            finally { game.Kill(); }
        });
    }

    static Process ShowGallery(TestScreen screen, params string[] options)
    {
        Process game = new() { StartInfo = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--scene", "gallery-interface", .. options]) };
        game.StartInfo.RedirectStandardOutput = true;
        // X programs open their windows on the display named here, so this keeps the game on the
        // test's screen.
        game.StartInfo.Environment["DISPLAY"] = screen.Name;
        game.Start();
        // The output is redirected, so somebody has to read it: once the pipe was full, the game
        // would stand still at its next line.
        _ = game.StandardOutput.ReadToEndAsync();
        return game;
    }
}
