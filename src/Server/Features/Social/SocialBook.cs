namespace Pelmora.Server.Features.Social;

using System.Text.Json;
using Pelmora.Engine;

/// <summary>What lies between players: which sign-in leads to whose account, and who has invited whom.</summary>
public sealed class SocialBook
{
    KeptFile file = null!;

    /// <summary>Players by the sign-ins that lead to them, such as "FaceBook 1001".</summary>
    public Dictionary<string, long> Owners { get; set; } = [];

    /// <summary>The sign-in that a device has last used, by the id of the device's own player.</summary>
    public Dictionary<long, string> Devices { get; set; } = [];

    public List<Invitation> Invitations { get; set; } = [];

    public long LastInvitation { get; set; }

    public static SocialBook Open(string path)
    {
        KeptFile file = new(path);
        SocialBook book = Parse(file.Read(text => Parse(text) is not null)) ?? new SocialBook();
        book.file = file;
        return book;
    }

    public void Save() => file.Write(JsonSerializer.SerializeToUtf8Bytes(this));

    static SocialBook? Parse(byte[]? text)
    {
        try { return text is null ? null : JsonSerializer.Deserialize<SocialBook>(text); }
        catch (JsonException) { return null; }
    }
}
