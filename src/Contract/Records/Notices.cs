namespace Keltro;

using System.Globalization;

/// <summary>A notice that the operator put up.</summary>
public class AdminNoticeData
{
    public uint id;
    public int pos;
    public string? img;
    public string? btn;
    public string? rolling_banner_img;
    public string? rolling_banner_btn;
    public long start_ts;
    public long end_ts;
    public int target1;
    public int target2;
    public string? link;
    public string? ver;
    public bool is_popup_visible;
    public bool is_time_remaining_visible;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture,
            $"id : {id}, pos : {pos}, img : {img}, btn : {btn}, start_ts : {start_ts}, end_ts : {end_ts}, ") +
        string.Create(CultureInfo.InvariantCulture,
            $"target1 : {target1}, target2 : {target2}, link : {link}, ver : {ver}");
}

/// <summary>A notice about an event that counts wins.</summary>
public class AdminEventData : AdminNoticeData
{
    public string? win_type;
    public long cur;
    public long win_count;
    public long reward;
}

/// <summary>A time in which the game or one machine is closed.</summary>
public class MaintenanceData
{
    public const string ID_APP = "app";

    public long start;
    public long end;
    public string? id;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture,
            $"id: {id}, start: {start}, end: {end}");
}

/// <summary>A version of the client and the pictures that announce it.</summary>
public class VersionData
{
    public string? ver;
    public string? img;
    public string? rolling_banner_img;
    public bool is_popup_visible;
}

/// <summary>What the client must know of the server.</summary>
public class ServerInfoData
{
    public string? tz;
}

/// <summary>The content version in force.</summary>
public class GetAssetFileData
{
    public string? asset_file;
}
