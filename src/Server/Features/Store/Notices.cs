/*
 * Lists the notices for the client: first the operator's announcements, then the rows of the
 * notice table whose features are open. Describe turns a row into a notice, and WithAddresses
 * completes the picture and link addresses of both sorts. LeadTo asks the same announcements about
 * a single machine. MayPopUp holds back popups on the first day even where headlines aren't
 * rationed.
 */
namespace Pelmora.Server.Features.Store;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Requests;

/// <summary>Tells of what is there. A notice about machines leads to the newest.</summary>
static class Notices
{
    public static AdminNoticeResponse Answer(Call call) => new()
    {
        data =
        [
            .. Announcements.Read(call.Server).notices.OfType<AdminNoticeData>().Select(notice => WithAddresses(call.Server, notice)),
            .. from row in NoticeTable.All
                where row.IsOpen(call.Server.Options.Features)
                select WithAddresses(call.Server, Describe(call, row, row.Target == NoticeTable.Target.Slot ? NewestMachine(call) : 0)),
        ],
    };

    /// <summary>Whether the operator invites players to a machine.</summary>
    public static bool LeadTo(ServerContext server, int machine) => Announcements.Read(server).notices.OfType<AdminNoticeData>()
        .Any(notice => notice.target1 == (int)NoticeTable.Target.Slot && notice.target2 == machine);

    /// <summary>On his first day a player has enough to take in; the banner tells him all the same.</summary>
    public static bool MayPopUp(Call call, Headline kind) => !Headlines.IsFirstDay(call) && Headlines.MayPopUp(call, kind);

    /// <summary>
    /// A machine of 0 means that the notice isn't about one. Otherwise its number becomes the
    /// notice's id and the ending of the picture's name, so 12 gives the id 12 and a name ending in
    /// "-12". A row with a page sends no main picture, but its banner is still derived from that
    /// name.
    /// </summary>
    static AdminNoticeData Describe(Call call, NoticeTable.Row row, int machine)
    {
        string picture = machine > 0 ? $"{row.Picture}-{machine}" : row.Picture;
        return new()
        {
            id = machine > 0 ? (uint)machine : row.Id,
            pos = (int)row.Place,
            img = row.Page == "" ? picture : "",
            btn = row.Button,
            rolling_banner_img = NoticeTable.BannerOf(picture),
            rolling_banner_btn = row.Button,
            start_ts = call.Player.RegisteredAt,
            end_ts = Later.NextYear(call.Now),
            target1 = (int)row.Target,
            target2 = machine,
            link = row.Page,
            ver = NoticeTable.LowestClient,
            is_popup_visible = row.PopsUp && MayPopUp(call, Headline.Notice),
        };
    }

    /// <summary>
    /// Changes the notice it is given and returns that same object. Only a link that begins with a
    /// slash gets the server's root in front; null, empty and complete links stay as they are.
    /// </summary>
    static AdminNoticeData WithAddresses(ServerContext server, AdminNoticeData notice)
    {
        notice.img = server.PictureUrl(notice.img ?? "");
        notice.rolling_banner_img = server.PictureUrl(notice.rolling_banner_img ?? "");
        if (notice.link is ['/', ..])
            notice.link = server.Root + notice.link;
        return notice;
    }

    /// <summary>
    /// The highest id among the machines unlocked at the player's level counts as the newest. At
    /// least one must be unlocked, since Max throws on an empty sequence.
    /// </summary>
    static int NewestMachine(Call call) => call.Server.Machines.All.Where(machine => machine.Sheet.UnlockLevel <= call.Player.Level).Max(machine => machine.Sheet.Id);
}
