/*
 * Drives the player's ocean state with the data objects that server replies carry and asserts on
 * what MyInfo's ocean, feeding bonus and sea story then report. The tests start from the player
 * that PlayerTest's constructor sets up, so they share no progress. Seas and Items turn short
 * strings into data, and LoadBook fills the book where a test needs known fish. Event handlers add
 * to Story, and Story.Take gives what has come in since the last Take, so the order of updates and
 * Takes is part of each expectation.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.User;
using Pelmora.Engine;

public class OceanTests : PlayerTest
{
    static MyOcean Ocean => MyInfo.Ocean;

    /// <summary>
    /// A sea counts as latest with state 1 or 2, or with state 0 if it needs no level. In "12:2 5:2
    /// 0:0" that is sea 2, and sea 3 is both presecured and the next lock. With "12:2 0:0:free 0:0"
    /// sea 2 is the latest and still the next lock. If no sea is open, all three fall back to 1.
    /// </summary>
    [Theory]
    [InlineData("12:2 5:2 0:0", 2, 3, 3)]
    [InlineData("12:2 12:2", 7, 7, 7)]
    [InlineData("12:2 5:1 0:0", 2, 3, 3)]
    [InlineData("0:0 0:0", 1, 1, 1)]
    [InlineData("12:2 0:0:free 0:0", 2, 3, 2)]
    [InlineData("12:2 0:0:free", 2, 7, 2)]
    public void TheSeasToComeAreFoundByStepAndState(string seas, int latest, int presecured, int nextLock)
    {
        // The coming sea has number 7, well past the listed ones, so a 7 among the expected values
        // shows that the search ran beyond the list. "12:2 12:2" ends there for all three values,
        // "12:2 0:0:free" for the presecured one alone.
        Ocean.UpdateSeaComing(new SeaData { sea = 7 });
        Ocean.UpdateSeaList(Seas(seas));
        Assert.Equal((latest, presecured, nextLock), (Ocean.LatestSeaID, Ocean.PresecuredSeaID, Ocean.NextLockSeaID));
        // GetLatestSea has to find the coming sea too, though it isn't in the list given to
        // UpdateSeaList.
        Assert.Equal(latest, Ocean.GetLatestSea()!.ID);
    }

    /// <summary>
    /// 0 lets the player in. 1 comes when the sea or one before it still has state 0, as in "12:2
    /// 0:0 0:2", where sea 3 itself is open but sea 2 isn't. 2 comes when the states are fine but
    /// an earlier sea is unfinished: in "12:2 5:2 0:2" sea 2 is at step 5 of 12. An empty list
    /// refuses nothing for sea 1.
    /// </summary>
    [Theory]
    [InlineData("12:2 5:2 0:0", 1, 0)]
    [InlineData("12:2 5:2 0:0", 2, 0)]
    [InlineData("12:2 5:2 0:2", 3, 2)]
    [InlineData("12:2 5:2 0:0", 3, 1)]
    [InlineData("12:2 0:0 0:2", 3, 1)]
    [InlineData("0:0", 1, 1)]
    [InlineData("", 1, 0)]
    public void ASeaCanBeEnteredAfterTheOnesBeforeIt(string seas, int seaID, int refusal)
    {
        Ocean.UpdateSeaList(Seas(seas));
        Assert.Equal(refusal, Ocean.CanEnterThisSea(seaID));
    }

    /// <summary>
    /// Stars are whole fours of steps: 11 / 4 gives 2 and 12 / 4 gives 3.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(4, 1)]
    [InlineData(11, 2)]
    [InlineData(12, 3)]
    [InlineData(13, 3)]
    public void EveryFourthStepIsAStar(int step, int star)
    {
        Ocean.UpdateSeaList(Seas($"{step}:2"));
        Assert.Equal(star, Ocean.GetSeaAtIndex(0)!.Star);
    }

    [Fact]
    public void AGoalOfZeroIsNothingDone()
    {
        MySea sea = new();
        // No goal is given here, so it is 0, and dividing 5 by it would give infinity. It has to
        // count as 0 percent, which the second update then keeps as the previous value beside 5 of
        // 20, or 25.
        sea.Update(new SeaData { curr = 5 });
        sea.Update(new SeaData { curr = 5, all = 20 });
        Assert.Equal((0f, 25f, true), (sea.PresecuredInfo.prevValue, sea.PresecuredInfo.currValue, sea.PresecuredInfo.isValueChanged));
    }

    /// <summary>
    /// The two entries of f12 merge into 2 + 3 = 5, while its happiness stays the book's 8 for the
    /// kind and isn't multiplied by the count. f99 isn't in the book and is still listed, with
    /// happiness 0. The sea holds 5 + 1 + 1 = 7 items, and the unplaced ones, 2 + 3 = 5, are
    /// counted in the inventory alone.
    /// </summary>
    [Fact]
    public void ItemsThatTheBookDoesNotKnowOrThatComeTwiceAreCounted()
    {
        LoadBook();
        Ocean.UpdateSeaList(Seas("0:2"));
        // Sea 1 must be listed and made current first, since GetCurrentSea below is to give the
        // sea that gets the items.
        Ocean.UpdateSeaID(1);
        Ocean.UpdateSeaItemList(1, new SeaItemListData
        {
            sea = new SeaItemListSeaData { capa = 30 },
            placed = Items("f12x2 f99x1 f12x3 s4x1"),
            unplaced = Items("f5x2 s4x3"),
        });
        MySea sea = Ocean.GetCurrentSea()!;
        Assert.Equal("f12x5+8 f99x1+0 s4x1+0",
            string.Join(' ', Enumerable.Range(0, sea.ManageableItemInfoCount).Select(i => sea.GetManageableItemInfo(i)!).Select(Text)));
        Assert.Equal((7, 1, 30), (Ocean.CurrentFishCount, sea.SwimmerItemCount, Ocean.MaxCapacity));
        Assert.Equal((5, 3), (Ocean.Inventory.ManageableItemCount, Ocean.Inventory.SwimmerItemCount));

        static string Text(SeaItemInfo info) => $"{info.Type}{info.ID}x{info.Count}+{info.Happiness}";
    }

    /// <summary>
    /// Adding through SeaItemSync raises the count in this sea for both kinds, but only the swimmer
    /// becomes owned by it. The fish stays unowned with a count of 2.
    /// </summary>
    [Fact]
    public void ASwimmerIsOwnedAsSoonAsItIsBought()
    {
        LoadBook();
        Assert.Equal(12, Ocean.Book.GetFreeBookInfo(SeaItemType.f)!.ID);
        Assert.Null(Ocean.Book.GetFreeBookInfo(SeaItemType.s));
        // The provider is made before the book grows, so its ItemCount of 2 at the end shows that
        // it follows later updates of the book.
        BookInfoProvider provider = Ocean.Book.CreateFishBookInfoProvider();
        Ocean.SeaItemSync.Add(SeaItemType.f, 12, 2);
        Ocean.SeaItemSync.Add(SeaItemType.s, 4, 1);
        BaseBookInfo fish = provider.GetBookInfo(0), swimmer = Ocean.Book.GetBookInfo(SeaItemType.s, 4)!;
        Assert.Equal((false, 2, true, 1), (fish.IsOwned, fish.CountInThisSea, swimmer.IsOwned, swimmer.CountInThisSea));

        // With free_state 1 there is no free fish any more, though free_id still names 12.
        Ocean.Book.UpdateFishBookList(
            new FishBookListData { update_ts = 2, free_id = 12, free_state = 1, fishes = new FishBookList { ids = [12, 13] } });
        Assert.Equal((2, null), (provider.ItemCount, Ocean.Book.GetFreeBookInfo(SeaItemType.f)));
    }

    /// <summary>
    /// A diff compares the placed items at Begin with those at End and leaves out what stayed
    /// equal. From "f1x2 f2x1 f3x1" to "f1x5 f3x1 s4x1" this gives f1:3, f2:-1 and s4:1.
    /// </summary>
    [Fact]
    public void OneHostAtATimeFindsWhatHasChanged()
    {
        SceneObject store = new("store"), inventory = new("inventory");
        Ocean.UpdateSeaList(Seas("0:2"));
        Ocean.UpdateSeaID(1);
        Place("f1x2 f2x1 f3x1");
        Ocean.SeaItemDiff.OnUpdate += () =>
            Story.Add(string.Join(' ', Ocean.SeaItemDiff.Diffs.Select(diff => $"{diff.type}{diff.id}:{diff.count}")));

        Ocean.SeaItemDiff.Begin(store);
        Place("f1x5 f3x1 s4x1");
        // The store still holds the diff, so the inventory's Begin and End must neither report
        // anything nor move the starting point.
        Ocean.SeaItemDiff.Begin(inventory);
        Ocean.SeaItemDiff.End(inventory);
        Assert.Equal("", Story.Take());
        Ocean.SeaItemDiff.End(store);
        Assert.Equal("f1:3 f2:-1 s4:1", Story.Take());

        Ocean.SeaItemDiff.Begin(store);
        // A destroyed host can't call End any more. The next Begin has to take over from it, or no
        // later diff would ever be reported.
        store.DestroyNow();
        Ocean.SeaItemDiff.Begin(inventory);
        Place("f1x4 f3x1 s4x1");
        Ocean.SeaItemDiff.End(inventory);
        Assert.Equal("f1:-1", Story.Take());

        // Each call replaces the whole placed list of sea 1, so an item left out of the string is
        // gone.
        static void Place(string items) => Ocean.UpdateSeaItemList(1, new SeaItemListData { placed = Items(items) });
    }

    [Fact]
    public void VisitsAreStoredWithTheAccount()
    {
        // The part that is no number is dropped when the list is read, and it is missing from the
        // text written back below.
        KeltroPrefs.SetRemoteValue(MyOcean.KEY_VISIT, "1,x,2");
        Ocean.UpdateSeaID(3);
        Assert.True(Ocean.IsFirstVisitToCurrentSea);
        // Saying that the visit is no longer the first adds the current sea to the stored list,
        // and setting it to true takes the sea out again.
        Ocean.IsFirstVisitToCurrentSea = false;
        Assert.Equal("1,2,3", KeltroPrefs.GetRemoteValue(MyOcean.KEY_VISIT));
        Ocean.UpdateSeaID(1);
        Ocean.IsFirstVisitToCurrentSea = true;
        Assert.Equal("2,3", KeltroPrefs.GetRemoteValue(MyOcean.KEY_VISIT));
        Ocean.ClearSeaVisit();
        Assert.False(Ocean.ContainsVisitSea(2));

        Assert.Equal(0, Ocean.ReadLatestUnlockedSeaID());
        Ocean.WriteLatestUnlockedSeaID(4);
        Assert.Equal(4, Ocean.ReadLatestUnlockedSeaID());
    }

    /// <summary>
    /// The feeding time lies 2 seconds ahead, and waiting 4 passes it with certainty. The event
    /// must come once, when no seconds remain.
    /// </summary>
    [Fact]
    public void FishAreFedWhenTheirTimeHasCome()
    {
        MyOceanBonus bonus = MyInfo.OceanBonus;
        bonus.OnFeedReady += ready => Story.Add($"{ready}@{bonus.FeedRemainingSec}");
        bonus.Update(new OceanBonusData { feed = 0, feed_ts = Now + 2, clean_ts = Now + 600 });
        Assert.Equal((2, 600), (bonus.FeedRemainingSec, bonus.CleanRemainingSec));
        Wait(4);
        Assert.Equal("True@0", Story.Take());

        // This data has no feed_ts, which leaves it 0, and the fish have to count as ready at
        // once.
        bonus.Update(new OceanBonusData { feed = 500 });
        Assert.True(bonus.IsFeedReady);
    }

    /// <summary>
    /// An update overwrites only as many points as it brings: [100] changes the first of twelve and
    /// leaves the second at 2. GetTotalPoint gives the number of points, 12, not their sum, and the
    /// rewards stay at 12 times 10.
    /// </summary>
    [Fact]
    public void TheStoryKeepsWhatWasCollectedUntilItIsClaimed()
    {
        MySeaStory story = Ocean.CurrentSeaStory;
        story.onChangedCollectionCount += count => Story.Add(count);
        story.Update(new SeaStoryData { points = [.. Enumerable.Range(1, 12)], rewards = [.. Enumerable.Repeat(10L, 12)] });
        story.Update(new SeaStoryData { points = [100], not_claimed_point = 15 });
        Assert.Equal((100, 2, 12, 120), (story.GetPoint(0, 0), story.GetPoint(0, 1), story.GetTotalPoint(), story.GetAllRewards()));
        Assert.Equal(15, story.GetCollection()!.point);
        Assert.Equal("0 0", Story.Take());

        SeaStoryData collected = new()
        {
            prize = 9,
            collected = new SeaStoryCollectedData { point = 40, types = [1, 3], ids = [5, 6], cnts = [2, 1], news = [0, 1] },
        };
        story.Update(collected);
        // The same collection arriving again must neither double the count of 2 + 1 = 3 nor tell
        // it a second time.
        story.Update(collected);
        // The copy is taken before the claim and read after it, so it has to keep its items when
        // the story lets go of its own.
        MySeaStory.CollectionInfo copy = story.CloneCollection()!;
        Assert.True(story.ConsumeCollection());
        Assert.False(story.ConsumeCollection());
        Assert.Equal("3 0", Story.Take());
        Assert.Equal((40, 9, true, 3), (copy.point, copy.prize, copy.hasNewFish, copy.totalItemCount));
        Assert.Equal([new(SeaItemType.f, 5, 2, false), new(SeaItemType.s, 6, 1, true)], copy.items);
    }

    /// <summary>Seas from 1 on, each as step:state. Those that aren't free need a level that the player hasn't.</summary>
    static SeaData[] Seas(string seas) =>
        [.. seas.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((sea, i) => new SeaData
        {
            sea = i + 1,
            step = int.Parse(sea.Split(':')[0]),
            status = int.Parse(sea.Split(':')[1]),
            unlock_level = sea.EndsWith("free") ? 0 : 50,
        })];

    /// <summary>
    /// Reads "f12x5" as type f, id 12 and count 5, and spreads the items over three arrays that
    /// belong together by index. The type is exactly one letter and items are parted by one space.
    /// An empty string throws, as there is no letter to cut off.
    /// </summary>
    static SeaItemListItemsData Items(string items)
    {
        string[][] parts = [.. items.Split(' ').Select(item => item[1..].Split('x'))];
        return new SeaItemListItemsData
        {
            types = [.. items.Split(' ').Select(item => item[..1])],
            ids = [.. parts.Select(part => int.Parse(part[0]))],
            cnts = [.. parts.Select(part => int.Parse(part[1]))],
        };
    }

    /// <summary>
    /// Makes fish 12, worth 8 points, and swimmer 4 known to the book. The fish list leaves
    /// free_state at 0, so fish 12 is on offer for free, while the swimmers' free_state of 1 means
    /// that none is.
    /// </summary>
    static void LoadBook()
    {
        Ocean.Book.UpdateFishBookList(new FishBookListData { update_ts = 1, free_id = 12, fishes = new FishBookList { ids = [12], points = [8] } });
        Ocean.Book.UpdateSwimmerBookList(
            new SwimmerBookListData { update_ts = 1, free_state = 1, free_id = 4, swimmers = new SwimmerBookList { ids = [4] } });
    }
}
