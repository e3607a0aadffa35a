namespace Pelmora.Server.Data;

using System.Text;
using Keltro;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>
/// What the operator has to tell beyond the tables. It stands in a file in the server's data folder, which is read with every question,
/// so that it can be changed while the server runs. Without the file there is nothing to tell.
/// </summary>
public sealed class Announcements
{
    public const string FileName = "announcements.json";

    /// <summary>Each with the id "app" or a machine's number, and Unix seconds.</summary>
    public MaintenanceData[] maintenance = [];

    /// <summary>Older clients are asked to update.</summary>
    public string latest_version = "";

    /// <summary>Older clients can't play.</summary>
    public string lowest_version = "";

    /// <summary>The ids of players who can't log in.</summary>
    public long[] blocked = [];

    /// <summary>Before those of the table. Their pictures are given by name; a link that begins with a slash leads to this server.</summary>
    public AdminNoticeData[] notices = [];

    public static Announcements Read(ServerContext server)
    {
        try
        {
            byte[]? text = SafeFile.Read(Path.Combine(server.Options.DataFolder, FileName));
            return text is null ? new() : Wire.Read<Announcements>(Encoding.UTF8.GetString(text));
        }
        catch (WireException e)
        {
            Log.Warning($"{FileName} can't be read: {e.Message}");
            return new();
        }
    }
}
