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
            .. NoticeTable.All.Where(row => row.IsOpen(call.Server.Options.Features)).Select(row => new AdminNoticeData
            {
                id = row.Id,
                pos = (int)row.Place,
                img = row.Picture,
                btn = row.Button,
                rolling_banner_img = row.Picture,
                rolling_banner_btn = row.Button,
                start_ts = call.Player.RegisteredAt,
                end_ts = Later.NextYear(call.Now),
                target1 = (int)row.Target,
                target2 = row.Target == NoticeTable.Target.Slot ? NewestMachine(call) : 0,
                link = "",
                ver = "",
                is_popup_visible = true,
            }),
        ],
    };

    static int NewestMachine(Call call) => call.Server.Machines.All.Where(machine => machine.Sheet.UnlockLevel <= call.Player.Level).Max(machine => machine.Sheet.Id);
}
