namespace Keltro.Net.Client;

/// <summary>Answers "register".</summary>
public class RegisterResponse : ClientResponse
{
    public string? pwd;

    /// <summary>What the server has lost of this player, in words; null as a rule.</summary>
    public string? lost;
}

/// <summary>Answers "login".</summary>
public class LoginResponse : ClientResponse
{
    public TimeData? time;
    public long reg_ts;
}

/// <summary>Answers "fb_connect", "apple_connect" and "fb_disconnect".</summary>
public class PlatformConnectResponse : ClientResponse
{
    public string? required;
    public string? pwd;
}

/// <summary>Answers "user_delete".</summary>
public class UserDeleteResponse : ClientResponse
{
}

/// <summary>Answers "user_get".</summary>
public class GetSettingResponse : ClientResponse
{
    public string[]? keys;
    public string[]? values;
}

/// <summary>Settings of the player by field.</summary>
public class SettingResponse : GameResponse
{
    public SettingData? data;
}

/// <summary>Answers "target".</summary>
public class TargetResponse : ClientResponse
{
    public string? address;
    public string? type;
}

/// <summary>Answers "version".</summary>
public class VersionResponse : ClientResponse
{
    public VersionData? latest;
    public VersionData? min;
}

/// <summary>Answers "server_info".</summary>
public class ServerInfoResponse : ClientResponse
{
    public ServerInfoData? data;
}

/// <summary>Answers "get_asset_file".</summary>
public class GetAssetFileResponse : GameResponse
{
    public GetAssetFileData? data;
}

/// <summary>Answers "noti_check".</summary>
public class NotiCheckResponse : ClientResponse
{
    public MaintenanceData[]? check;
}
