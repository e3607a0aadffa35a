namespace orvane.Client.Util;

/// <summary>The stores that the platform can sell through.</summary>
public enum StoreOption
{
    GooglePlayStore = 0,
    AppleInAppStore = 1,
    OneStore = 2,
    Xsolla = 3,
    Palqo = 5,
    Deskora = 7,
    MicrosoftStore = 9,
    None = 100,
}
