/*
 * Checks how the platform layer starts: the address list it fetches, the native calls and events
 * it sends out, its single host object, the language and country it reads from the system, and the
 * codes it keeps. Start installs the canned replies and runs CreateOrvaneHost to its answer
 * through Await. A test then compares what was recorded in Story and Sent with what the start left
 * in the static URLS and Util. Recording is switched on before Start, so that Story holds the
 * calls made during it.
 */
namespace Pelmora.Tests;

using Keltro.Net;
using orvane.Client;
using orvane.Client.Util;
using Pelmora.Engine;

using URLS = orvane.Client.Util.Util.OrvaneURLS;

public class StartTests : PlatformTest
{
    /// <summary>
    /// The reply depends on the end of the URL: the address lookup gets a fixed IP, every other
    /// request the given configuration. The pattern match turns a null or non-boolean result into
    /// false.
    /// </summary>
    bool Start(string configuration)
    {
        Answer = request => Json(request.Url.EndsWith("/address") ? "1.2.3.4" : configuration);
        return Await<object>(done => Util.CreateOrvaneHost(Zone.DEV, result => done(result))) is true;
    }

    [Fact]
    public void The_platform_learns_where_everything_is()
    {
        TellsNative = TellsEvents = true;
        ServerSettings.Current.BrowseWebList = ["https://a.test", "https://b.test"];

        Assert.True(Start("""{"terms":"https://t.test","selfAuth":"s","uppInfo":"u","palQoOpenClientID":"c","palQoWebLoginURL":"w","TZPCTransferURL":"p","quenloLogKey":"k"}"""));

        Assert.Equal(
            "orvane_util_getkit[kitName=Core_LogKit,version=1.5.2,gamecode=title] " +
            "SetTermsURL(https://t.test) SetUPPInfo(u) SetClientID(c) SetBrowseList(https://a.test+https://b.test) SetCallBackObject(OrvaneGameObject) " +
            "orvane_util_orvaneStart[gamecode=title]",
            Story.Take());
        Assert.Equal("https://server.test/orvane-client-config-url-list/title/Urlist", Sent[0].Url);
        // The selfAuth value fills two addresses, and the login address has the client ID
        // appended, so w and c become w?client_id=c.
        Assert.Equal(("https://t.test", "s", "s", "w?client_id=c", "title"),
            (URLS.TZTermsInfoURL, URLS.SelfAuthURL, URLS.OringCertURL, URLS.PalqoWebLoginURL, URLS.ProjectName));
        Assert.Matches("^p\\?I_GameCode=title&I_ConnectIP=&I_CountryCD=English&I_GameVersion=[0-9.]+&I_OS=1&[^ ]*&I_ChannelType=1004&I_PID=Has_No_PID&", URLS.TZPCTransferURL);
        Assert.Equal(("1.2.3.4", "k", Zone.DEV), (Util.GetIP, Util.QuenloLogKey, Util.GetZone));
    }

    [Theory]
    [InlineData("", "exception")]
    [InlineData("[]", "exception")]
    [InlineData("""{"notice":"n","error":"no such title"}""", "error")]
    public void A_configuration_with_an_error_ends_the_start(string configuration, string detail)
    {
        TellsNative = TellsEvents = true;
        Assert.False(Start(configuration));
        string story = Story.Take();
        Assert.Contains($"orvane_init_{detail}[{detail}=", story);
        Assert.DoesNotContain("SetTermsURL", story);
        // A configuration that reports an error still leaves its notice address behind; the two
        // that end in an exception leave an empty one.
        Assert.Equal(detail == "error" ? "n" : "", URLS.NoticeURL);
    }

    [Fact]
    public void There_is_one_host()
    {
        OrvaneHost host = Util.OrvaneObject;
        Assert.Equal(("OrvaneGameObject", host), (host.SceneObject.Name, Util.OrvaneObject));

        OrvaneHost second = New<OrvaneHost>();
        // The step lets the second host be removed while the first one stays. Once the first is
        // destroyed, the property hands out a different host.
        Host.Step();
        Assert.Equal((false, true), (second.Exists(), host.Exists()));
        host.SceneObject.DestroyNow();
        Assert.NotEqual(host, Util.OrvaneObject);
    }

    /// <summary>Variables, some of them with a name as Windows gives it.</summary>
    [Theory]
    [InlineData("", "EN", "US")]
    [InlineData("LANG=C.UTF-8", "EN", "US")]
    [InlineData("LANG=POSIX", "EN", "US")]
    [InlineData("LANG=sv_SE.UTF-8", "SV", "SE")]
    [InlineData("LANG=sv_SE.UTF-8 LC_MESSAGES=de_AT LC_ALL=", "DE", "AT")]
    [InlineData("LANG=sv_SE.UTF-8 LC_MESSAGES=de_AT LC_ALL=fa_IR", "FA", "IR")]
    [InlineData("LANG=ca_ES.UTF-8@valencia", "CA", "ES")]
    [InlineData("LANG=eo", "EO", "US")]
    [InlineData("LANG=zh-Hant-TW", "ZH", "TW")]
    [InlineData("LANG=es-419", "ES", "US")]
    [InlineData("LANG=fil-PH", "FIL", "PH")]
    [InlineData("LANG=de-DE_phoneb", "DE", "DE")]
    public void Language_and_country_come_from_the_system(string settings, string language, string country)
    {
        // A variable that is not listed reads as null, while LC_ALL= reads as empty, and then
        // LC_MESSAGES still wins over LANG and gives DE and AT. Spaces separate the settings, so a
        // value can't contain one.
        string name = DeviceLanguage.FindName(variable => settings.Split(' ').Select(setting => setting.Split('=')).FirstOrDefault(pair => pair[0] == variable)?[1]);
        Assert.Equal((language, country), DeviceLanguage.Read(name));
    }

    [Fact]
    public void Codes_are_kept_by_their_names()
    {
        Util.SetTwoLetterCountryCode(CountryCode.KR);
        Util.SetTwoLetterCurrencyCode(CurrencyCode.USD);
        Util.SetTwoLetterLanguageCode(LanguageCode.sq);
        Assert.Equal(("KR", "USD", "sq"), (Util.GetTwoLetterCountryCode, Util.GetTwoLetterCurrencyCode, Util.GetTwoLetterLanguageCode));
        Assert.Equal((410, 840, 392, 840, 8), ((int)CountryCode.KR, (int)CountryCode.US, (int)CountryCode.JP, (int)CurrencyCode.USD, (int)LanguageCode.an));
        // Seoul is nine hours ahead of universal time, so 23:00 on the first becomes 08:00 on the
        // second.
        Assert.Equal(new DateTime(2026, 1, 2, 8, 0, 0), Util.ToSeoulTime(new DateTime(2026, 1, 1, 23, 0, 0, DateTimeKind.Utc)));
    }
}
