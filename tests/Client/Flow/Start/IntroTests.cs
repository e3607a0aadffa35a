/*
 * Checks what the intro scene settles before the player can press anything: the environment, the
 * services of others and the picture of the title. The constructor registers an intro scene whose
 * attribution component writes down its start, and answers the "target" request with what a test
 * has put into the field of that name. Tests therefore set their answers and services before
 * Begin, and look at the global state and the title screen afterwards.
 */
namespace Pelmora.Tests;

using System.Text;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Scene;
using Nibo;
using Pelmora.Engine;

/// <summary>What is settled before the title, and which title that is.</summary>
public class IntroTests : StartTest
{
    /// <summary>
    /// Static because TestAttribution has no reference to the test. It outlives a test, so the
    /// constructor clears it.
    /// </summary>
    static readonly List<string> started = [];

    /// <summary>
    /// The members of the JSON answer without ret and braces. While it is empty, the hook returns
    /// null and makes no answer of its own.
    /// </summary>
    string target = "";

    public IntroTests()
    {
        started.Clear();
        IntroScene intro = Wired.Template<IntroScene>(SceneSystem.IntroScene);
        intro.attributionComponent = intro.SceneObject.AddComponent<TestAttribution>();
        BuiltIn.Add(SceneSystem.IntroScene, intro.SceneObject);
        ServerSettings.Current.AttributionApi = "key";
        ServerSettings.Current.AttributionSecret = "secret";
        Intercept = request => target != "" && NameOf(request) == "target" ? new WebReply(200, Encoding.UTF8.GetBytes($$"""{"ret":0,{{target}}}""")) : null;
    }

    /// <summary>
    /// The type is matched by case: "live" gives zone 1 and starts the attribution, while "LIVE"
    /// gets zone 2 like a type that is not known. "qa" and "stage" share zone 0.
    /// </summary>
    [Theory]
    [InlineData("live", 1, "key secret")]
    [InlineData("LIVE", 2, "")]
    [InlineData("qa", 0, "")]
    [InlineData("stage", 0, "")]
    [InlineData("", 2, "")]
    public void The_server_chooses_the_environment_once(string type, int zone, string attribution)
    {
        target = $"\"type\":\"{type}\",\"address\":\"\"";
        string address = Address.API;
        Begin();
        Assert.Equal((zone, attribution, address), (SDKConfig.GetCurrentSdkInfo!.orvaneZoneIndex, string.Join(',', started), Address.API));

        // The second intro is told another type and another address. The zone stays, so "qa" keeps
        // 0 even though "live" would give 1, but the address is followed.
        target = "\"type\":\"live\",\"address\":\"http://127.0.0.1/api?moved\"";
        SceneSystem.LoadIntro();
        Host.Run(3);
        Assert.Equal((zone, "http://127.0.0.1/api?moved"), (SDKConfig.GetCurrentSdkInfo!.orvaneZoneIndex, Address.API));
    }

    [Theory]
    [InlineData("Available", true)]
    [InlineData("UnavailableUpdating", false)]
    [InlineData(null, false)]
    public void Services_of_others_never_stop_the_start(string? status, bool isLogged)
    {
        // Initialize throws in every row, even in the one where analytics are available, so the
        // title must show in spite of it.
        OutsideServices.Current = new Troubled(status);
        Begin();
        Assert.Equal(isLogged, AnalyticsLog.enabled);
        Assert.True(Title.buttonRoot.ActiveInHierarchy);
        // The flag is static, so it would stay off for later tests.
        AnalyticsLog.enabled = true;
    }

    /// <summary>
    /// The first title that fits wins, which is why "third" is never shown. The first is passed
    /// over when its end is this very minute (0), when it has not begun (60), or when its slot 1012
    /// is under maintenance.
    /// </summary>
    [Theory]
    [InlineData(-60, 60, "", "first")]
    [InlineData(-60, 0, "", "second")]
    [InlineData(60, 120, "", "second")]
    [InlineData(-60, 60, "1012", "second")]
    public void The_title_is_that_of_the_day(int start, int end, string closedSlot, string shown)
    {
        Begin();
        IntroLoadingScreen screen = Title;
        // Titles change by the minute.
        long now = GlobalTime.Instance.GetTimeStamp() / 60 * 60;
        // Puts the clock on a full minute. TimeInfo knows no seconds, so an end of 0 is now
        // exactly the present time and tests the border.
        GlobalTime.Instance.Dispose();
        GlobalTime.Instance.SetTimeStamp(now);
        SceneObject first = new("first"), second = new("second"), third = new("third");
        screen.titleViews =
        [
            new() { target = first, slotID = "1012", startTime = Time(now + start * 60), endTime = Time(now + end * 60) },
            new() { target = second, startTime = Time(now - 3600), endTime = Time(now + 3600) },
            new() { target = third, startTime = Time(now - 3600), endTime = Time(now + 3600) },
        ];
        MaintenanceSystem.Instance.UpdateDatas([new() { id = closedSlot, start = now - 10, end = now + 1000 }]);
        screen.Run("");
        Assert.Equal(shown, string.Join(' ', screen.titleViews.Where(v => v.target!.ActiveSelf).Select(v => v.target!.Name)));
        Assert.False(screen.fallbackTitleView.ActiveSelf);
    }

    [Fact]
    public void Each_step_has_its_message()
    {
        Begin();
        List<string> told = [];
        Title.GuestLogin();
        Host.Step();
        // Looks at the message after each step and keeps it when it has changed. The list is empty
        // at first, so the first look adds an entry and told[^1] exists.
        Assert.True(Host.RunUntil(() =>
        {
            if (told.LastOrDefault() != Title.message.Content)
                told.Add(Title.message.Content);
            return told[^1] == "Ready to go on a trip to PELMORA CASINO.";
        }, 30));
        // The numbers come from the templates in LoadingScreens: "First " is counted to 2, then
        // "Then " starts on its 50.
        Assert.Equal(["First (1/2)", "First (2/2)", "Then (1/50)"], told.Take(3));
    }

    /// <summary>
    /// Gives the local date and time and drops the seconds, so only full minutes come through
    /// unchanged.
    /// </summary>
    static IntroLoadingScreen.TimeInfo Time(long timestamp)
    {
        DateTime local = DateTimeOffset.FromUnixTimeSeconds(timestamp).LocalDateTime;
        return new() { year = (uint)local.Year, month = (uint)local.Month, day = (uint)local.Day, hour = (uint)local.Hour, min = (uint)local.Minute };
    }

    sealed class TestAttribution : AttributionComponent
    {
        public override void StartSDK() => started.Add($"{apiKey} {apiSecret}");
    }

    /// <summary>
    /// Both methods throw at the call itself instead of returning a failed task; CheckAnalytics
    /// does so only without a status.
    /// </summary>
    sealed class Troubled(string? status) : OutsideServices
    {
        public override Task Initialize(string environmentName) => throw new InvalidOperationException(environmentName);

        public override Task<string> CheckAnalytics() => status is null ? throw new TimeoutException() : Task.FromResult(status);
    }
}
