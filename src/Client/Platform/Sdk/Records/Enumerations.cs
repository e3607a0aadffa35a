namespace orvane.Client.Util;

/// <summary>The ways to log in. Their names find the classes that know how.</summary>
public enum Platform
{
    Google = 0,
    FaceBook = 1,
    EMail = 2,
    Device = 3,
    IosGameCenter = 4,
    UserID = 5,
    IosGoogle = 6,
    IosApple = 7,
    Palqo = 8,
    TZPCAuth = 9,
    PCFaceBook = 10,
    None = 99,
}

/// <summary>Where the game was installed from.</summary>
public enum DownloadPlatform
{
    GooglePlay = 0,
    AppStore = 1,
    OneStore = 2,
    Portal = 3,
    APK = 4,
    MSStore = 5,
    None = 100,
}

public enum PushPlatform
{
    Google = 0,
    IOS = 1,
    None = 100,
}

/// <summary>Which of the maker's worlds the game belongs to.</summary>
public enum Zone
{
    QA = 0,
    REAL = 1,
    DEV = 2,
}
