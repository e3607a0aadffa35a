/*
 * Exercises the player's slot game state, reached through MyInfo.SlotGame: the lists it takes in,
 * lookup by id, the cards built for the lobby and the memory of new slots. Tests hand a list to
 * Update under a sort name and then query the same object, so what a query returns depends on the
 * updates before it. The memory of new slots also goes through local preferences, which is why one
 * test saves, restarts and loads. Cards depend on a catalogue put into BuiltIn, and Dispose
 * empties that again.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Skin;

public class SlotListTests : PlayerTest
{
    static MySlotGame Slots => MyInfo.SlotGame;

    [Fact]
    public void TheSlotPlayedLastLeadsTheListAndSlotsForNewerClientsAreLeftOut()
    {
        SlotData[] list = [Slot("1020"), Slot("1070", "new"), Slot("1033", ver: "9.9"), Slot("1034", ver: "soon"), Slot("1035", ver: "")];
        // Of the five slots, "9.9", "soon" and the empty version drop out, which leaves 1020 and
        // 1070. The last played 1020 is put in front without losing its own place, hence 1020,
        // 1020, 1070. A sort name without a list gets the same slots without that leading entry,
        // and LatestSort stays "hot".
        Slots.Update("hot", new SlotListData { last = Slot("1020"), list = list });
        Assert.Equal(["1020", "1020", "1070"], Slots.GetSlotDatas("hot").Select(slot => slot.slotid));
        Assert.Equal(["1020", "1070"], Slots.GetSlotDatas("never asked for").Select(slot => slot.slotid));
        Assert.Same(list[0], Slots.GetSlotData("1020"));
        Assert.Equal(("hot", true, false), (Slots.LatestSort, list[0].IsPlayed, list[1].IsPlayed));
    }

    [Fact]
    public void ASlotThatIsOnlyListedAsSpecialIsFoundByItsId()
    {
        Slots.Update("default", new SlotListData { list = [Slot("1070", "featured"), Slot("1071", "Christmas")] });
        Assert.Same(Slots.GetSlotData("1070_featured"), Slots.GetSlotData("1070"));
        // Two failed lookups would both be null and pass the comparison above, so the result is
        // also checked to be there.
        Assert.NotNull(Slots.GetSlotData("1070"));
        Assert.Null(Slots.GetSlotData("107"));
        Assert.True(Slots.ContainsSkin(SkinType.Christmas));
    }

    [Theory]
    [InlineData("1020", "normal", SlotCardTagType.None, SlotCardLockType.ByLevel)]
    [InlineData("1020", "featured", SlotCardTagType.Featured, SlotCardLockType.None)]
    [InlineData("1020", "new", SlotCardTagType.New, SlotCardLockType.None)]
    [InlineData("1020", "christmas", SlotCardTagType.Christmas, SlotCardLockType.None)]
    [InlineData("1021", "normal", null, null)]
    [InlineData("1022", "normal", null, null)]
    [InlineData("x", "normal", null, null)]
    public void CardsAreLockedByLevelUnlessTheyAreSpecial(string id, string mark, SlotCardTagType? tag, SlotCardLockType? lockType)
    {
        AddCatalogue(("1020", true), ("1021", false));
        MyInfo.Level = 10;
        // Level 10 is below the unlock level 30, so a normal slot is locked while a marked one is
        // open. No card is made for 1021, which the catalogue hides, for 1022, which it lacks, or
        // for "x", which is no number; both expected values are then null.
        SlotCardInfo? card = Slots.CreateSlotCardInfo(Slot(id, mark, unlock_level: 30));
        Assert.Equal((tag, lockType), (card?.tagType, card?.lockType));
    }

    [Fact]
    public void NewSlotsAreRememberedAsLongAsTheyAreNew()
    {
        Slots.Update("default", new SlotListData { list = [Slot("1070"), Slot("1070", "new"), Slot("1071", "new"), Slot("1072")] });
        Slots.IncreaseNewSlotPosterViewCount("1070");
        Slots.IncreaseNewSlotPopupViewCount(5, "1070");
        // This view counts for both entries of 1070: the one without a popup, kept under -1, goes
        // from 1 to 2, and the one for popup 5 gets its first.
        Slots.IncreaseNewSlotPosterViewCount("1070");
        Slots.IncreaseNewSlotPosterViewCount("1071");
        Assert.True(Slots.CheckAndCreateNewSlotInfo(5, "1071"));
        Assert.False(Slots.CheckAndCreateNewSlotInfo("1072"));
        Slots.SetNewSlotEnter("1070");
        Slots.SaveNewSlotInfoList();

        Restart();
        Enter();
        NewSlotInfo info = Assert.Single(Slots.GetNewSlotInfoListForValidPopupID("1070"));
        Assert.Equal((5, 1, 1, true), (info.popupID, info.popupViewCount, info.posterViewCount, info.isEnter));
        Assert.Equal((-1, 2), (Slots.GetNewSlotInfo("1070")!.popupID, Slots.GetNewSlotInfo("1070")!.posterViewCount));

        Slots.Update("default", new SlotListData { list = [Slot("1071", "new")] });
        Slots.RemoveOldNewGameInfoList();
        // Loading again after the removal shows that 1070 is gone from the stored list too, and
        // not just from memory.
        Slots.LoadNewSlotInfoList();
        Assert.Null(Slots.GetNewSlotInfo("1070"));
        Assert.NotNull(Slots.GetNewSlotInfo("1071"));
    }

    [Theory]
    [InlineData("not base 64!")]
    [InlineData("AQAAAA==")]
    [InlineData("/////w==")]
    public void AMemoryThatCannotBeReadBeginsAnew(string stored)
    {
        KeltroPrefs.SetLocalValue(MySlotGame.KEY_NEW_SLOT_INFO_LIST, stored);
        Slots.LoadNewSlotInfoList();
        Slots.Update("default", new SlotListData { list = [Slot("1070", "new")] });
        Assert.True(Slots.CheckAndCreateNewSlotInfo("1070"));
    }

    static SlotData Slot(string id, string mark = "normal", string ver = "1.0.0", int unlock_level = 1) =>
        new(id) { mark = mark, ver = ver, unlock_level = unlock_level };

    static void AddCatalogue(params (string Id, bool IsShown)[] slots)
    {
        // The catalogue is registered under its type name, and ids must be numeric because they
        // are parsed as int.
        SlotPresetList catalogue = new();
        catalogue.Items.AddRange(slots.Select(slot => new SlotPosterItem { id = int.Parse(slot.Id), name = "Slot " + slot.Id, show = slot.IsShown }));
        BuiltIn.Add(nameof(SlotPresetList), catalogue);
    }

    public override void Dispose()
    {
        BuiltIn.Clear();
        base.Dispose();
    }
}
