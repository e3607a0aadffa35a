/*
 * Checks the extension methods that turn a number of seconds or minutes into display text. The
 * cases sit on both sides of the points where the format changes: zero, one day and two days. The
 * largest long is among them to show that nothing overflows.
 */
namespace Pelmora.Tests;

using SlotGame;

public class TimeTextTests
{
    const long Day = 86_400;

    /// <summary>
    /// The four formats differ in where they change. ToHMS lets hours grow past 24, ToNDaysLeft
    /// counts whole days from one day on, and ToSummaryDHMS keeps the clock until two days.
    /// ToSummeryDHM skips units that are zero: two days and 300 s give "2d 5m".
    /// </summary>
    [Theory]
    [InlineData(-5, "", "", "00:00:00", "over")]
    [InlineData(0, "", "", "00:00:00", "over")]
    [InlineData(5, "5s", "", "00:00:05", "00:00:05")]
    [InlineData(59, "59s", "", "00:00:59", "00:00:59")]
    [InlineData(120, "2m 0s", "2m", "00:02:00", "00:02:00")]
    [InlineData(3600, "1h 0m 0s", "1h", "01:00:00", "01:00:00")]
    [InlineData(3661, "1h 1m 1s", "1h 1m", "01:01:01", "01:01:01")]
    [InlineData(Day - 1, "23h 59m 59s", "23h 59m", "23:59:59", "23:59:59")]
    [InlineData(Day, "24h 0m 0s", "1d", "1DAYS LEFT", "24:00:00")]
    [InlineData(2 * Day - 1, "47h 59m 59s", "1d 23h", "1DAYS LEFT", "47:59:59")]
    [InlineData(2 * Day, "48h 0m 0s", "2d", "2DAYS LEFT", "2d")]
    [InlineData(2 * Day + 300, "48h 5m 0s", "2d 5m", "2DAYS LEFT", "2d 5m")]
    [InlineData(200_000, "55h 33m 20s", "2d 7h", "2DAYS LEFT", "2d 7h")]
    [InlineData(long.MaxValue, "2562047788015215h 30m 7s", "106751991167300d 15h", "106751991167300DAYS LEFT", "106751991167300d 15h")]
    public void Times_left(long seconds, string hms, string dhm, string days, string summary)
    {
        Assert.Equal(hms, seconds.ToHMS());
        Assert.Equal(dhm, seconds.ToSummeryDHM(2));
        Assert.Equal(days, seconds.ToNDaysLeft());
        Assert.Equal(summary, seconds.ToSummaryDHMS("over"));
    }

    /// <summary>
    /// 90,061 s are one day, one hour, one minute and one second; the second is not shown.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "1d")]
    [InlineData(2, "1d 1h")]
    [InlineData(3, "1d 1h 1m")]
    public void As_many_units_as_wanted(int units, string expected) => Assert.Equal(expected, 90_061L.ToSummeryDHM(units));

    /// <summary>
    /// Minutes are kept below 120. From there on whole hours are shown, rounded down, so 150 gives
    /// "2h".
    /// </summary>
    [Theory]
    [InlineData(0, "0min")]
    [InlineData(119, "119min")]
    [InlineData(120, "2h")]
    [InlineData(150, "2h")]
    [InlineData(1500, "25h")]
    public void Boosters_last(long minutes, string expected) => Assert.Equal(expected, minutes.ToBoosterRewardHM());

    [Fact]
    public void Without_a_message_the_clock_stops_at_zero() => Assert.Equal("00:00:00", 0L.ToSummaryDHMS(""));
}
