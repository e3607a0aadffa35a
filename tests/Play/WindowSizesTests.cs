/*
 * Checks the size of a new window and of one turned upright or back as pure arithmetic, without
 * opening a window.
 */
namespace Pelmora.Play.Tests;

using System.Numerics;
using Pelmora.Desktop;

public sealed class WindowSizesTests
{
    /// <summary>
    /// 1024 wide gives 870, which is 85 percent, while 3840 gives two thirds, 2560; fractions are
    /// cut off.
    /// </summary>
    [Theory]
    [InlineData(1024, 600, 870, 489)]
    [InlineData(1366, 768, 1160, 652)]
    [InlineData(1920, 1080, 1280, 720)]
    [InlineData(3840, 2160, 2560, 1440)]
    [InlineData(3440, 1440, 1706, 960)]
    [InlineData(1080, 1920, 918, 516)]
    [InlineData(0, 0, 1280, 720)]
    public void A_new_window_leaves_room_on_small_screens_and_grows_with_large_ones(int width, int height, int expectedWidth, int expectedHeight) =>
        Assert.Equal(new Vector2(expectedWidth, expectedHeight), WindowSizes.First(new(width, height)));

    /// <summary>
    /// Upright, 1280 has to fit into 993: 993 * 9 / 16 gives 558. A room of 0 by 0 sets no limit.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, true, 1766, 993, 558, 993)]
    [InlineData(1280, 720, true, 0, 0, 720, 1280)]
    [InlineData(558, 993, false, 1766, 993, 993, 558)]
    [InlineData(800, 800, true, 1766, 993, 600, 800)]
    public void A_turned_window_keeps_its_shape_and_fits(int width, int height, bool upright, int roomWidth, int roomHeight, int expectedWidth, int expectedHeight) =>
        Assert.Equal(new Vector2(expectedWidth, expectedHeight), WindowSizes.Turned(new(width, height), upright, new(roomWidth, roomHeight)));
}
