/*
 * Holds plain records that carry facts about the player, the device, promotions and player groups
 * between the platform and the game. The fields are public and can be written, and nothing here
 * checks them. Util fills three of the records from its replies: CountryInfo in GetCountry,
 * PlayerCIDInfo in GetPlayerCIDInfo and DeviceLoginInfo in LoginToDevicePlatform. PlayerCIDInfo
 * also looks up its own fields by login channel through GetCID.
 */
namespace orvane.Client.Info;

using Pelmora.Contract;
using orvane.Client.Util;

/// <summary>Where the backend has located the player.</summary>
public class CountryInfo
{
    public string? CountryCode = "";
    /// <summary>
    /// GetCountry sets this to null when the country is known and leaves it empty when it isn't, so
    /// a reader has to expect both.
    /// </summary>
    public string? CountryCurrency = "";
    public string? ContinentCode = "";
}

public class PlayerDeviceIDInfo
{
    public string? AndroidDeviceID;
    public string? IOSDeviceID;
}

/// <summary>What every login channel calls the player who is logged in.</summary>
public class PlayerCIDInfo
{
    public string? PID;
    public string? DeviceID;
    public string? EmailID;
    public string? FaceBookID;
    public string? GoogleID;
    public string? TZGoogleID;
    public string? IosGameCenterID;
    public string? IosGoogleID;
    public string? IosAppleID;
    public string? UserID;
    public string? PAlqoID;
    public PlayerDeviceIDInfo DeviceIDInfo = new();
    /// <summary>
    /// A copy of the account's whole list of links, so it also has those whose kind fills none of
    /// the fields above.
    /// </summary>
    public List<LinkedIdentity> Models = [];

    /// <summary>Null for a channel that has no such name.</summary>
    public string? GetCID(Platform platform) => platform switch
    {
        Platform.Google => GoogleID,
        Platform.FaceBook => FaceBookID,
        Platform.EMail => EmailID,
        Platform.Device => DeviceID,
        Platform.IosGameCenter => IosGameCenterID,
        Platform.UserID => UserID,
        Platform.IosGoogle => IosGoogleID,
        Platform.IosApple => IosAppleID,
        Platform.Palqo => PAlqoID,
        _ => null,
    };
}

/// <summary>How the sign-in to the device's own games service went.</summary>
public class DeviceLoginInfo
{
    public Platform DevicePlatform = Platform.Google;
    /// <summary>
    /// False until set, so a record from the empty constructor reads as a failed sign-in.
    /// </summary>
    public bool IsLoginSuccess;
    public string? Error;

    public DeviceLoginInfo()
    {
    }

    public DeviceLoginInfo(Platform devicePlatform, bool isLoginSuccess, string? error)
    {
        DevicePlatform = devicePlatform;
        IsLoginSuccess = isLoginSuccess;
        Error = error;
    }
}

/// <summary>One page that advertises something.</summary>
public class PromotionInfoData
{
    public string? title;
    /// <summary>
    /// Stays at -1 until a priority is given.
    /// </summary>
    public int priority = -1;
    public string? url;
    public string? language;
    public string? gameName;
    public string? gameId;
    public bool isGetURl;

    public override string ToString() =>
        string.Create(System.Globalization.CultureInfo.InvariantCulture, $"title :: {title}, priority :: {priority}, url :: {url}, isGetURI :: {isGetURl}");
}

public class SegmentData(string segmentKey, int segmentValue)
{
    public string SegmentKey = segmentKey;
    public int SegmentValue = segmentValue;
}

/// <summary>What the game's former publisher calls the player.</summary>
public class TZPlayerInfo
{
    /// <summary>
    /// These names start as empty text, while those in PlayerCIDInfo start as null, so a test for a
    /// missing name differs between the two.
    /// </summary>
    public string? TZPID = "";
    public string? TZDeviceID = "";
    public string? TZGoogleCID = "";
    public string? TZFaceBookCID = "";
    public string? TZFaceBookBusinessCID = "";
    public string? TZFaceBookLinkCID = "";
    public string? TZTansoroCID = "";
    public string? TZiOSGameCenterCID = "";
    public string? TZiOSAppleCID = "";
    public string? TZiOSAppleIDToken = "";
    public string? TZPcCID = "";
}
