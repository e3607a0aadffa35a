/*
 * Pins down rules of the plain records: what a Result counts as success, which channels have an
 * id, and how the SDK settings are put together from the server settings.
 */
namespace Pelmora.Tests;

using Keltro.Net;
using orvane.Client;
using orvane.Client.Info;
using orvane.Client.Util;

public class PlatformRecordTests : NetworkTest
{
    [Fact]
    public void Only_the_code_decides_about_success()
    {
        // Neither an odd detail code nor the message spoils a success, and a detail code of 0 does
        // not make one.
        Assert.True(new Result(Result.ErrorCode.Success, 123456, "odd").IsSuccess());
        Assert.False(new Result(Result.ErrorCode.Unknown, 0, "").IsSuccess());
        Assert.Equal(
            "orvane Result :: ThisAPINotSupportOnTargetPlatform DetailCode :: 101012 Message :: m",
            new Result((Result.ErrorCode)1012, 101012, "m").ToString());
    }

    [Fact]
    public void Channels_without_a_name_have_none()
    {
        PlayerCIDInfo info = new() { GoogleID = "g", PAlqoID = "p", UserID = "u" };
        Assert.Equal(("g", "p", "u"), (info.GetCID(Platform.Google), info.GetCID(Platform.Palqo), info.GetCID(Platform.UserID)));
        Assert.All([Platform.TZPCAuth, Platform.PCFaceBook, Platform.None], platform => Assert.Null(info.GetCID(platform)));
    }

    [Fact]
    public void The_first_environment_holds()
    {
        ServerSettings.Current.Real = new() { FacebookAppId = "live", AdsAndroidGameId = "5" };
        ServerSettings.Current.Qa = new() { FacebookAppId = "own", AdsAndroidGameId = "3" };
        ServerSettings.Current.AttributionApi = "key";
        Assert.Null(SDKConfig.GetCurrentSdkInfo);
        SDKConfig.Initialize(SDKConfig.SDKType.Real);
        // The second call changes nothing: the current settings remain those of Real.
        SDKConfig.Initialize(SDKConfig.SDKType.Qa);
        // A value outside the enum gives the dev settings.
        SDKConfig.SDKInfo real = SDKConfig.GetCurrentSdkInfo!, qa = SDKConfig.GetSdkInfo(SDKConfig.SDKType.Qa), dev = SDKConfig.GetSdkInfo((SDKConfig.SDKType)9);

        Assert.Equal((1, 0, 2), (real.orvaneZoneIndex, qa.orvaneZoneIndex, dev.orvaneZoneIndex));
        // The app id of Real holds for all three, so "own" from Qa is not used. The attribution
        // key goes to Real alone, while dev shares the game id 3 with Qa.
        Assert.Equal(("live", "live", "live"), (real.facebookAppID, qa.facebookAppID, dev.facebookAppID));
        Assert.Equal(("key", "", ""), (real.attributionAPI, qa.attributionAPI, dev.attributionAPI));
        Assert.Equal(("5", "3", "3"), (real.GetEngineProjectInfo.GetGameID, qa.GetEngineProjectInfo.GetGameID, dev.GetEngineProjectInfo.GetGameID));
        Assert.Same(real.GetEngineProjectInfo, real.GetEngineProjectInfo);
    }
}
