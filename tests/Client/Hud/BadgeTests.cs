/*
 * Checks the small marks that tell a player something is waiting, and the counter that sums up a
 * group of them. A test builds badges, changes the player's data in MyInfo and compares the
 * badge's state, its text and the changes it reported to Story. Badges subscribe to that data
 * rather than being asked, so the tests also cover hidden badges, ones that never woke, and the
 * end of the subscription when the object is destroyed.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using FlagType = Keltro.Lobby.Badge.FlagType;

public sealed class BadgeTests : HudTest
{
    /// <summary>
    /// The fields are set inside the callback of Make, and the handler is added after it, so Story
    /// holds just the changes that come once the badge is ready.
    /// </summary>
    Badge MakeBadge(FlagType type, Transform? parent = null)
    {
        Badge badge = Make<Badge>(made =>
        {
            made.flagType = type;
            made.flagObejct = new SceneObject("mark", made.Transform, rect: true);
            made.countText = new SceneObject("count", made.Transform, rect: true).AddComponent<Text>();
        }, parent);
        badge.onChanged += (changed, isOn) => Story.Add($"{changed}:{isOn}");
        return badge;
    }

    /// <summary>
    /// Each row gives the badge's type, the change, whether the badge is on and its text. Counts
    /// above nine read "9+", and feed has no number. Clams show their count of 5 before the harvest
    /// starts, but turn the badge on once the start has passed. The undefined type 5 stays off with
    /// no text.
    /// </summary>
    public static TheoryData<FlagType, Action, bool, string> Waiting => new()
    {
        { FlagType.Inbox, () => MyInfo.Alarms.UpdateInbox(12), true, "9+" },
        { FlagType.NewMessages, () => MyInfo.Alarms.UpdateInbox(3), true, "3" },
        { FlagType.AppearNewFish, () => MyInfo.Alarms.UpdateBookNewFishes(new FishBookListData { new_fishes = [4, 5] }), true, "2" },
        { FlagType.OnFeed, () => MyInfo.OceanBonus.Update(new OceanBonusData { feed = 5, feed_ts = Now }), true, "" },
        { FlagType.ClamHarvest, () => GiveClams(Now + 50), false, "5" },
        { FlagType.ClamHarvest, () => GiveClams(Now - 5), true, "5" },
        { FlagType.DailyMission, () => MyInfo.DailyMission.Update(Now, new DailyMissionData { n = 1 }), true, "1" },
        { (FlagType)5, () => MyInfo.Alarms.UpdateInbox(12), false, "" },
    };

    static void GiveClams(long start)
    {
        MyInfo.ClamHarvest.Update(new ClamHarvestData { start_ts = start, end_ts = Now + 100 }, null);
        MyInfo.ClamHarvest.UpdateClamHarvestDisplayInfo(5);
    }

    [Theory, MemberData(nameof(Waiting))]
    public void A_badge_tells_what_is_waiting(FlagType type, Action happens, bool isOn, string count)
    {
        // The badge has to exist before the change, since it is the reported change that is
        // checked, not just the state.
        Badge badge = MakeBadge(type);
        happens();
        Assert.Equal((isOn, count), (badge.IsOn(), badge.countText!.Content));
        Assert.Equal(isOn ? $"{type}:True" : "", Story.Take());
        if (Enum.IsDefined(type))
            Assert.Equal(isOn, badge.flagObejct!.ActiveSelf);
    }

    [Fact]
    public void A_badge_follows_while_it_is_hidden_and_ends_with_its_object()
    {
        Badge badge = MakeBadge(FlagType.Inbox);
        // Hiding doesn't end the subscription; destroying the object does.
        badge.SceneObject.SetActive(false);
        MyInfo.Alarms.UpdateInbox(2);
        MyInfo.Alarms.UpdateInbox(0);
        Assert.Equal("Inbox:True Inbox:False", Story.Take());
        badge.SceneObject.DestroyNow();
        MyInfo.Alarms.UpdateInbox(2);
        Assert.Equal("", Story.Take());
    }

    /// <summary>A closed menu's badges are counted without ever waking.</summary>
    [Fact]
    public void A_badge_that_never_woke_ends_with_its_object_too()
    {
        SceneObject menu = new("menu", rect: true);
        // The menu is inactive before the badge is added, so the badge doesn't wake. It must still
        // report changes and let go of the data when the menu is destroyed, without relying on
        // having been awake.
        menu.SetActive(false);
        Badge badge = MakeBadge(FlagType.Inbox, menu.Transform);
        Assert.False(badge.IsOn());
        MyInfo.Alarms.UpdateInbox(2);
        Assert.Equal("Inbox:True", Story.Take());
        menu.DestroyNow();
        MyInfo.Alarms.UpdateInbox(0);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void A_counter_tells_how_many_badges_of_its_group_are_on()
    {
        BadgeCounter counter = Make<BadgeCounter>(made =>
        {
            made.root = new SceneObject("root", made.Transform, rect: true);
            made.countText = new SceneObject("count", made.Transform, rect: true).AddComponent<Text>();
            foreach (FlagType type in (FlagType[])[FlagType.Inbox, FlagType.NewMessages, FlagType.OnFeed, FlagType.DailyMission])
                new SceneObject($"{type}", made.Transform, rect: true).AddComponent<Badge>().flagType = type;
        });
        counter.onCountChange.Add(count => Story.Add(count));
        // One update turns on both Inbox and NewMessages. Each of the two reports, and the data is
        // complete by then, so the count is 2 both times rather than 1 and then 2.
        MyInfo.Alarms.UpdateInbox(7);
        Assert.Equal(("2", true, "2 2"), (counter.countText!.Content, counter.root!.ActiveSelf, Story.Take()));
        // At zero the text still changes, but the root is hidden.
        MyInfo.Alarms.UpdateInbox(0);
        Assert.Equal(("0", false), (counter.countText.Content, counter.root.ActiveSelf));
    }
}
