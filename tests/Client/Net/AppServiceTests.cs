/*
 * Checks the small services around the game: time texts, the version text and pages opened outside
 * the program. The constructor puts a recording Browser in place of the host's services, so a test
 * can read which pages would have opened.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.User;
using Nibo;
using Pelmora.Engine;

public class AppServiceTests : NetworkTest
{
    readonly Browser browser = new();

    public AppServiceTests()
    {
        Host.World.Services = browser;
        ServerSettings.Current.HelpCentre = "https://help.test";
        ServerSettings.Current.FanPage = ServerSettings.Current.StorePage = "";
    }

    /// <summary>
    /// The sign stands once, in front: -5.5 hours has hours -5 and minutes -30, yet gives "-05:30".
    /// </summary>
    [Theory]
    [InlineData(0, "+00:00")]
    [InlineData(9, "+09:00")]
    [InlineData(-5.5, "-05:30")]
    [InlineData(5.75, "+05:45")]
    public void The_time_zone_is_told_in_hours_and_minutes(double hours, string text) =>
        Assert.Equal(text, AppService.GetTimeZoneText(TimeSpan.FromHours(hours)));

    [Fact]
    public void The_games_time_has_no_summer()
    {
        // Before a time stamp is set the clock stands at Unix time 0, shown six hours behind UTC.
        // The July stamp is noon UTC and gives 06:00; with summer time it would be 07:00.
        Assert.Equal("1969-12-31 18:00:00", AppService.Now());
        GlobalTime.Instance.SetTimeStamp(1_783_080_000);
        Assert.Equal("2026-07-03 06:00:00", AppService.Now());
        Assert.Equal(AppService.ToCST(1_783_080_000), AppService.NowDate(1_783_080_000));
    }

    [Fact]
    public void The_version_names_server_and_program() => Assert.Equal($"Real {AppService.ApplicationVersion}", AppService.GetAppVersion());

    [Fact]
    public void Pages_open_outside_the_game()
    {
        MyInfo.ID = "12";
        AppService.SendEmailToSupport("help!");
        // Called before and after the fan page has an address; the first call must open nothing.
        AppService.GoToFanpage();
        ServerSettings.Current.FanPage = "https://fans.test/pelmora";
        AppService.GoToFanpage();
        // A local file, plain http and a bare program name are refused, so two pages remain in the
        // list.
        AppService.OpenUrl("file:///etc/passwd");
        AppService.OpenUrl("http://elsewhere.test");
        AppService.OpenUrl("calc.exe");
        AppService.OpenStore();

        Assert.Equal(["https://help.test/hc/en-us/requests/new?pid=12", "https://fans.test/pelmora"], browser.Pages);
    }

    sealed class Browser : HostServices
    {
        public List<string> Pages { get; } = [];

        public override bool OpenPage(Uri address)
        {
            // OriginalString keeps the text as it was given, where a normalised form could differ
            // from the expected one.
            Pages.Add(address.OriginalString);
            return true;
        }
    }
}
