/*
 * Reads and changes what belongs to the player himself: balances, settings, profile and account.
 * ReadSettings, Profile and VipClasses are run as plain reads. The others go through
 * RequestDesk.Change, which saves the player after a reply and reverts him when a refusal is
 * thrown.
 */
namespace Pelmora.Server.Requests;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;

/// <summary>Balances, settings, profile and VIP class.</summary>
static class PlayerRequests
{
    const int MaxSettings = 500, MaxSettingLength = 4000, MaxSettingsLength = 40_000, MaxNickLength = 20, MaxUrlLength = 1000, NoPicture = -1;

    public static UserCoreResponse Core(Call call)
    {
        Player player = call.Player;
        return new UserCoreResponse
        {
            user = new UserData
            {
                coin = player.Coins,
                pearl = player.Pearls,
                ticket = player.Tickets,
                spins = player.Spins,
                level = Progress.Standing(player),
                vip_class = VipTable.ClassFor(player.VipPoints),
                vip_reset_ts = Later.NewYear(call.Now),
                pearl_booster_end_ts = player.PearlBoostEnds,
                alarms = new AlarmsData { inbox = Inbox.Count(call) },
            },
        };
    }

    /// <summary>
    /// Without keys, or with an empty list, all settings are returned. Unknown keys are left out,
    /// not refused, so the client must pair keys with values by position in the reply and not by
    /// what it asked: for a, x, b with x unknown, it gets a and b.
    /// </summary>
    public static GetSettingResponse ReadSettings(Call call)
    {
        Dictionary<string, string> settings = call.Player.Settings;
        string[] asked = call.Body.Texts("keys");
        string[] keys = [.. (asked.Length == 0 ? settings.Keys : asked.Where(settings.ContainsKey))];
        return new GetSettingResponse { keys = keys, values = [.. keys.Select(key => settings[key])] };
    }

    public static ClientResponse WriteSetting(Call call)
    {
        Dictionary<string, string> settings = call.Player.Settings;
        string key = call.Body.Text("key"), value = call.Body.Text("value");
        // A known setting may always be overwritten by a value that is no longer than the old one,
        // even when the limits are used up. Otherwise a new key needs a free place among the 500,
        // and the total has to fit: with 39,900 characters stored and a key of 10, a value of 90
        // makes exactly 40,000 and passes, while 91 is refused.
        bool isKnown = settings.TryGetValue(key, out string? before);
        // All of them are written with each move that the player makes.
        bool isRoom = isKnown && value.Length <= before!.Length
            || (settings.Count < MaxSettings || isKnown) && settings.Sum(pair => pair.Key.Length + pair.Value.Length) + key.Length + value.Length <= MaxSettingsLength;
        if (key == "" || key.Length > MaxSettingLength || value.Length > MaxSettingLength || !isRoom)
            throw Refusal.BadRequest("no room for the setting");
        settings[key] = value;
        return new ClientResponse();
    }

    public static ProfileResponse Profile(Call call)
    {
        Player player = call.Player;
        return new ProfileResponse
        {
            data = new ProfileData
            {
                nick = player.Nick,
                // A picture with an address takes the numbered one's place; with both, the client would mark two as chosen.
                pic_num = player.PictureUrl == "" ? player.Picture : NoPicture,
                pic_url = call.Server.RenewPictureUrl(player.PictureUrl),
                level = (int)player.Level,
                seas = call.Server.Options.Features.Ocean ? SeaMap.CountOpen(player) : 0,
                max_win = player.HighestWin,
                tot_win = player.TotalWin,
                clap_sent = player.ClapsSent,
                vip = VipTable.Standing(player.VipPoints),
                vip_reset = VipResets.Rules(player),
                vip_benefit = VipTable.Benefits,
            },
        };
    }

    public static ClientResponse ChangeProfile(Call call)
    {
        // Fields that are missing keep their present value, with one exception: a pic_num without
        // pic_url empties the address, since Profile shows the numbered picture only when there is
        // none. The nick is trimmed before its length is checked, so 20 letters with spaces around
        // them pass. All checks come before the first assignment.
        string nick = call.Body.Text("nick", call.Player.Nick).Trim();
        int picture = call.Body.Int("pic_num", call.Player.Picture);
        string url = call.Body.Text("pic_url", call.Body.Has("pic_num") ? "" : call.Player.PictureUrl);
        bool isPicture = url == "" || (Uri.TryCreate(url, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https");
        if (nick is "" or { Length: > MaxNickLength } || nick.Any(char.IsControl) || !isPicture || picture < 0 || url.Length > MaxUrlLength)
            throw Refusal.Rejected;
        call.Player.Nick = nick;
        call.Player.Picture = picture;
        call.Player.PictureUrl = url;
        return new ClientResponse();
    }

    public static VipClassListResponse VipClasses(Call call) => new() { classes = VipTable.Classes, rates = VipTable.Rates };

    /// <summary>The account can be had back for a while by logging in.</summary>
    public static UserDeleteResponse Delete(Call call)
    {
        call.Player.DeletionAskedAt = call.Now;
        call.Player.SessionDigest = "";
        return new UserDeleteResponse();
    }
}
