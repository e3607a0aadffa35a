namespace Pelmora.Server.Features.Social;

using System.Text.Json;
using Pelmora.Engine;

/// <summary>What lies between players: which sign-in leads to whose account, and who has invited whom.</summary>
public sealed class SocialBook
{
    string path = "";

    /// <summary>Players by the sign-ins that lead to them, such as "FaceBook 1001".</summary>
    public Dictionary<string, long> Owners { get; set; } = [];

    /// <summary>The sign-in that a device has last used, by the id of the device's own player.</summary>
    public Dictionary<long, string> Devices { get; set; } = [];

    public List<Invitation> Invitations { get; set; } = [];

    public long LastInvitation { get; set; }

    public static SocialBook Open(string path)
    {
        SocialBook? book = null;
        try
        {
            book = SafeFile.Read(path) is { } text ? JsonSerializer.Deserialize<SocialBook>(text) : null;
        }
        catch (JsonException e)
        {
            Log.Error($"{path} is damaged and was put aside: {e.Message}");
            File.Move(path, path + ".damaged", true);
        }
        book ??= new SocialBook();
        book.path = path;
        return book;
    }

    public void Save() => SafeFile.Write(path, JsonSerializer.SerializeToUtf8Bytes(this));
}
