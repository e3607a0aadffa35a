/*
 * Checks that the button of an operator's notice leads where the notice says, from the lobby, the
 * sea and a machine. One table, links, drives both halves: Arrange writes a notice for each row
 * into the announcements file, and FollowAll later takes the rows of one place and presses their
 * buttons in the table's order. Run visits the three places in turn, and waits for each place to
 * come to rest only once its notices are dealt with, since they stand in front of it.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Popup;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using SlotGame.Popup;

using Place = Keltro.AdminNoticeSystem.PlacementType;

/// <summary>The operator announces a notice for each screen, and the player follows them all, one after the other.</summary>
sealed class NoticeLinksJourney(Traveller player) : SeaKeeper(player)
{
    /// <param name="Screen">What must be shown; none where the link leads nowhere from that place.</param>
    sealed record Link(Place Place, TargetToMove Target, Type? Screen, int Detail = 0);

    /// <summary>
    /// FollowAll waits for the notices in this order, and NoticeOf makes the id from the row's
    /// index, 100 for the first row and 112 for the last. Within one place a target may stand only
    /// once, because its name is all that tells one notice's button from another's.
    /// </summary>
    static readonly Link[] links =
    [
        new(Place.Lobby, TargetToMove.Inbox, typeof(GameProfilePopupInbox)),
        new(Place.Lobby, TargetToMove.PiggyBank, typeof(PiggyBankPopup)),
        new(Place.Lobby, TargetToMove.Grow, null, 1),
        new(Place.Lobby, TargetToMove.MissionPass, typeof(MissionPassPanel)),
        new(Place.Lobby, TargetToMove.DailyMission, typeof(DailyMissionPanel)),
        new(Place.Lobby, TargetToMove.ClamHarvest, typeof(ClamHarvestPanel)),
        new(Place.Lobby, TargetToMove.TidorBlitz, typeof(TidorBlitzPanel)),
        new(Place.Lobby, TargetToMove.VipBenefit, typeof(VipBenefitPopup)),
        new(Place.Lobby, TargetToMove.RewardsCenter, typeof(RewardsCenterPopup)),
        new(Place.Ocean, TargetToMove.Grow, typeof(FishStorePopup), 2),
        new(Place.Ocean, TargetToMove.OceanStory, typeof(StoryMapPopup), 1),
        new(Place.Slot, TargetToMove.Shop, typeof(ShopPopup)),
        new(Place.Slot, TargetToMove.DailyMission, typeof(DailyMissionPanel)),
    ];

    protected override bool MeetsMissions => true;

    public override ServerOptions Arrange(ServerOptions usual)
    {
        // WriteAllText creates the file but not its folder, so the folder has to be there first.
        Directory.CreateDirectory(usual.DataFolder);
        Announcements news = new() { notices = [.. links.Select(NoticeOf)] };
        File.WriteAllText(Path.Combine(usual.DataFolder, Announcements.FileName), Wire.Write(news));
        return usual;
    }

    public override void Prepare(Player newcomer)
    {
        base.Prepare(newcomer);
        // Read after base.Prepare, so that the level copied is the one the newcomer ends up with.
        newcomer.Missions.CountedLevel = newcomer.Level;
        newcomer.Missions.KnowsOpening = true;
    }

    public override void Run()
    {
        Player.Press("PLAY AS GUEST", LoadingTime);
        FollowAll(Place.Lobby);
        AwaitLobby();

        GoToSea();
        WipeGlass();
        // The sea can't come to rest under a notice, so here its arrival is told by the first
        // notice instead.
        AwaitSea(isThere: () => SceneObject.FindFirst<AdminNoticePopup>() is not null);
        FollowAll(Place.Ocean);
        AwaitSea();
        Answer(() => Popups.IosNotiConsent(), "LATER");
        Answer(() => Popups.IosAttConsent(), "CONTINUE");
        Answer(() => Popups.NotiSetting(), "OK");
        GoToLobby();

        BeginToEnter(1012);
        FollowAll(Place.Slot);
        AwaitMachine();
        CheckWallet();
    }

    /// <summary>
    /// The row at index 9, for example, gets id 109, the button "TO Grow" and 2 as its second
    /// target.
    /// </summary>
    static AdminNoticeData NoticeOf(Link link, int index) => new()
    {
        id = (uint)(100 + index),
        pos = (int)link.Place,
        img = "notice-rewards",
        btn = $"TO {link.Target}",
        end_ts = Beginning.AddDays(1).ToUnixTimeSeconds(),
        target1 = (int)link.Target,
        target2 = link.Detail,
        ver = NoticeTable.LowestClient,
        is_popup_visible = true,
    };

    void FollowAll(Place place)
    {
        foreach (Link link in links.Where(link => link.Place == place))
        {
            // All the notices share one popup class, so the wait is for the words on the button,
            // which show that it is this row's turn.
            Player.Await($"the notice of {link}", () => Player.CanPress($"TO {link.Target}"), LoadingTime);

            // Else it would come again with the next visit.
            Player.Press("not today", AwaitPopup<AdminNoticePopup>().dontShowToggle!, Patience);
            Press($"TO {link.Target}");
            // There is no screen to look at or close; the next row's wait shows that the game has
            // gone on.
            if (link.Screen is null)
                continue;
            Component? screen = null;
            // The type is known only at run time, so all components are searched for an instance
            // of it, and the find is kept for closing.
            Player.Await(link.Screen.Name, () => (screen = SceneObject.FindAll<Component>().Find(link.Screen.IsInstanceOfType)) is not null, Patience);
            Player.Look($"{place}-{link.Target}", 2);
            // The notices queue behind the screen that was opened; closing it lets the next one
            // come.
            Player.Check("the next notice waits", null, SceneObject.FindFirst<AdminNoticePopup>());
            screen!.GetComponentInParent<PopupBehaviour>()!.Close();
        }
    }

    /// <summary>Only phones ask these questions, so here they are put by hand.</summary>
    void Answer(Action ask, string words)
    {
        ask();
        Player.Await(words, () => Player.CanPress(words), Patience);
        Player.Look($"question-{words}", 1);
        Press(words);
        // No popup at all may be left, so a question must be put when nothing else is open.
        Player.Await("the question goes", () => PopupSystem.Instance.Count == 0, Patience);
    }
}
