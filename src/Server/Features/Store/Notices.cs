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
            .. from row in NoticeTable.All
                where row.IsOpen(call.Server.Options.Features)
                select Describe(call, row, row.Target == NoticeTable.Target.Slot ? NewestMachine(call) : 0),
        ],
    };

    static AdminNoticeData Describe(Call call, NoticeTable.Row row, int machine) => new()
    {
        id = machine > 0 ? (uint)machine : row.Id,
        pos = (int)row.Place,
        img = row.Picture,
        btn = row.Button,
        rolling_banner_img = row.Picture,
        rolling_banner_btn = row.Button,
        start_ts = call.Player.RegisteredAt,
        end_ts = Later.NextYear(call.Now),
        target1 = (int)row.Target,
        target2 = machine,
        link = "",
        ver = NoticeTable.LowestClient,
        is_popup_visible = true,
    };

    static int NewestMachine(Call call) => call.Server.Machines.All.Where(machine => machine.Sheet.UnlockLevel <= call.Player.Level).Max(machine => machine.Sheet.Id);
}
