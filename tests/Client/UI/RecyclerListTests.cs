/*
 * Checks a scrolling list that shows many entries with few objects. Letters supplies the entries
 * and notes each call of the list in Story: "?" for measuring, "+" for showing and "-" for letting
 * go, after the index. Most tests make a list with NewList, change the provider or call GoTo, and
 * compare these words or the places that Shown reads. The list is 400 wide and entries mostly 100,
 * so four fill it. Changed entries are noticed as frames run.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

public sealed class RecyclerListTests : InterfaceTest
{
    /// <summary>Entries with a letter each, and sizes if they differ.</summary>
    sealed class Letters(Story story, string entries) : IRecyclingItemProvider
    {
        public string Entries { get; set; } = entries;

        public Func<char, float> Length { get; init; } = static _ => 100;

        public int Created { get; private set; }

        public int GetItemsCount() => Entries.Length;

        public RectTransform CreateItem()
        {
            Created++;
            return (RectTransform)new SceneObject("item", rect: true).Transform;
        }

        public void RemoveItem(int index)
        {
            story.Add($"remove:{index}");
            Entries = Entries.Remove(index, 1);
        }

        /// <summary>
        /// The width set here is what the list lays the entry out with; the name isn't set until
        /// OnItemEnable, so Shown relies on that call.
        /// </summary>
        public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item)
        {
            story.Add($"{index}?");
            item.SizeDelta = new Vector2(Length(Entries[index]), 100);
            return new RecyclerListView.InitializationItemInfo(item);
        }

        public void OnItemEnable(int index, RectTransform item)
        {
            story.Add($"{index}+");
            item.Name = Entries[index].ToString();
        }

        public void OnItemDisable(int index, RectTransform item) => story.Add($"{index}-");
    }

    RecyclerListView NewList(Letters letters)
    {
        RecyclerListView list = NewUi<RecyclerListView>(400, 400);
        list.ItemProvider = letters;
        Host.Step();
        return list;
    }

    /// <summary>
    /// Gives the left edge of each active object, counted from the left side of the list: positions
    /// start at its centre, so half of its 400 is added. Adding 0f turns a rounded -0 into 0, which
    /// would otherwise print as "-0".
    /// </summary>
    static string Shown(RecyclerListView list) => string.Join(' ', list.Content.Children
        .Where(c => c.SceneObject.ActiveSelf).OrderBy(c => c.LocalPosition.X)
        .Select(c => FormattableString.Invariant($"{c.Name}@{MathF.Round(c.LocalPosition.X + ((RectTransform)c).Rect.XMin + 200) + 0f}")));

    [Fact]
    public void Entries_are_measured_shown_and_let_go_in_order()
    {
        Letters letters = new(Story, "abc");
        RecyclerListView list = NewList(letters);
        // An entry is shown and let go once for measuring, then those that fit are shown for good.
        // When five more arrive below, only the new ones are measured and 3 fills the free place.
        Assert.Equal("0? 0+ 0- 1? 1+ 1- 2? 2+ 2- 0+ 1+ 2+", Story.Take());
        Assert.Equal("a@0 b@100 c@200", Shown(list));
        letters.Entries = "abcdefgh";
        Host.Step();
        Assert.Equal("3? 3+ 3- 4? 4+ 4- 5? 5+ 5- 6? 6+ 6- 7? 7+ 7- 3+", Story.Take());
        list.GoTo(2);
        // A jump without duration lets go of what is shown, from the end, before it shows four
        // entries from the target on.
        Assert.Equal("3- 2- 1- 0- 2+ 3+ 4+ 5+", Story.Take());
        letters.Entries = "abcd";
        Host.Step();
        // Entries past the new end go first, the last one before the others. The list then settles
        // back to the start, as four entries just fill it.
        Assert.Equal("5- 4-", string.Join(' ', Story.Take().Split(' ')[..2]));
        Host.Run(1);
        Assert.Equal("a@0 b@100 c@200 d@300", Shown(list));
    }

    [Fact]
    public void An_object_that_leaves_at_one_end_comes_back_at_the_other()
    {
        RecyclerListView list = NewList(new Letters(Story, "abcdefgh"));
        list.GoTo(1, 0.5f);
        Story.Take();
        Host.Run(0.6);
        // On a slow way 4 comes into sight before 0 is wholly out, so five objects are in use for
        // a while.
        Assert.Equal("4+ 0-", Story.Take());
        // Two entries are passed within 0.02 s; each must still be shown or let go exactly once.
        list.GoTo(3, 0.02f);
        Host.Run(0.1);
        Assert.Equal("1- 5+ 6+ 2-", Story.Take());
    }

    /// <summary>A narrow entry that stays in sight says nothing of how long the way is.</summary>
    [Fact]
    public void The_way_to_an_entry_out_of_sight_leads_past_others_of_any_size()
    {
        RecyclerListView list = NewList(new Letters(Story, "abcdefghijkl") { Length = letter => letter == 'a' ? 10 : 100 });
        list.margin = new BaseListView.Margin(0, 0, 100, 0);
        list.GoToFirst();
        list.GoTo(5, 0.3f);
        Host.Run(1);
        // Entry 5 is f. It rests at 100 and not at 0 because of the margin, which leaves e in
        // sight before it.
        Assert.Equal("e@0 f@100 g@200 h@300", Shown(list));
    }

    [Fact]
    public void A_removed_entry_shows_the_others_anew_under_their_new_places()
    {
        Letters letters = new(Story, "abcdefgh");
        RecyclerListView list = NewList(letters);
        list.onListItemPositionChanged.Add(item => Assert.Equal(100, item.size.X));
        Story.Take();
        list.RemoveItem(2);
        // The provider removes the entry first, then the list renews what it shows: "2- 2+" is d,
        // which moved from 3 to 2, and "3+" is e filling the gap at the end.
        Assert.Equal("remove:2 2- 0- 0+ 1- 1+ 2- 2+ 3+", Story.Take());
        Assert.Equal("a@0 b@100 d@200 e@300", Shown(list));
        letters.Entries = "bdefgh";
        // Tells the list of a removal the provider has already made, so RemoveItem of the provider
        // isn't called. An index out of range is ignored.
        list.RemoveItemInfo(0);
        list.RemoveItemInfo(77);
        Host.Run(1);
        Assert.Equal("b@0 d@100 e@200 f@300", Shown(list));
        List<int> placed = [];
        list.onListItemPositionChanged.Add(item => placed.Add(item.index));
        list.GoTo(2);
        // The four entries in sight and the neighbour before them are told, each once.
        Assert.Equal([1, 2, 3, 4, 5], placed.Order());
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.3f)]
    public void An_entry_can_shrink_before_it_goes(float duration)
    {
        Letters letters = new(Story, "abcdef");
        RecyclerListView list = NewList(letters);
        RectTransform item = list.GetActiveItem(1)!;
        list.RemoveItem(1, RecyclerListView.RemoveType.ScaleDown, duration, EasingFunction.Ease.Linear);
        if (duration > 0)
        {
            Host.Run(duration / 2);
            // Halfway the entry is still there and shrinks in width only. The provider loses it
            // when the time is up, or within the call if the duration is 0.
            Assert.Equal(("abcdef", 1), (letters.Entries, item.LocalScale.Y));
            Assert.InRange(item.LocalScale.X, 0.4f, 0.6f);
            Host.Run(duration / 2 + 0.05);
        }
        Assert.Equal(("acdef", "a@0 c@100 d@200 e@300"), (letters.Entries, Shown(list)));
        // Objects are used again, so a shrunken one must get its full scale back.
        Assert.All(list.Content.Children, c => Assert.Equal(Vector3.One, c.LocalScale));
    }

    [Fact]
    public void Entries_have_sizes_of_their_own()
    {
        RecyclerListView list = NewList(new Letters(Story, "aBcDeFg") { Length = c => char.IsUpper(c) ? 150 : 60 });
        // Places add up from the widths: 0, 60, 60 + 150 = 210, 210 + 60 = 270. At the end they
        // count back from 400: g at 340, F at 190, e at 130 and D at -20, partly cut off.
        Assert.Equal("a@0 B@60 c@210 D@270", Shown(list));
        list.GoToLast();
        Host.Step();
        Assert.Equal("D@-20 e@130 F@190 g@340", Shown(list));
    }

    [Fact]
    public void Another_owner_starts_the_list_anew()
    {
        Letters first = new(Story, "abcdefgh");
        RecyclerListView list = NewList(first);
        list.GoTo(4);
        Host.Step();
        Story.Take();
        // Setting the same provider again changes nothing; another one lets go of the shown
        // entries within the assignment.
        list.ItemProvider = first;
        Assert.Equal("", Story.Take());
        list.ItemProvider = new Letters(Story, "");
        Assert.Equal("7- 6- 5- 4-", Story.Take());
        Host.Step();
        Assert.Equal((0, ""), (list.GetCount(), Shown(list)));
        ((Letters)list.ItemProvider).Entries = "uvwxyz";
        Host.Step();
        Assert.Equal("u@0 v@100 w@200 x@300", Shown(list));
        list.GoTo(2);
        // Returns to entry 0 at once, without waiting for a frame.
        list.ResetAllItems();
        Assert.Equal((0, "u@0 v@100 w@200 x@300"), (list.TargetIndex, Shown(list)));
        list.ItemProvider = null;
        Host.Step();
        Assert.Equal(0, list.GetCount());
    }

    [Fact]
    public void Ten_thousand_entries_need_a_handful_of_objects()
    {
        Letters letters = new(new Story(), new string('x', 10_000));
        RecyclerListView list = NewList(letters);
        for (int i = 0; i < 3; i++)
        {
            list.GoToLast(0.5f);
            Host.Run(0.6);
            Assert.Equal(9_999, list.GetLastActiveItemIndex());
            list.GoToFirst(0.5f);
            Host.Run(0.6);
            Assert.Equal(0, list.GetFirstActiveItemIndex());
        }
        // Four objects fill the view and up to two more cover the way. Three trips there and back
        // must not add to them.
        Assert.InRange(letters.Created, 4, 6);
    }

    [Fact]
    public void A_list_on_its_way_makes_no_garbage()
    {
        RecyclerListView list = NewList(new Letters(new Story(), new string('x', 1000)));
        // Silent notes nothing, so what is counted below comes from the list and the engine and
        // not from the words of Letters.
        list.ItemProvider = new Silent();
        list.GoTo(200, 2);
        // A first stretch lets objects be made and code be compiled. The next GoTo also starts
        // before the count, so only the moving itself is measured: at most 200 bytes a frame over
        // 100 frames, on this thread.
        Host.Run(1);
        list.GoTo(400, 2);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Host.Step(100);
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 100, 0, 200);
    }

    sealed class Silent : IRecyclingItemProvider
    {
        public int GetItemsCount() => 1000;

        public RectTransform CreateItem()
        {
            // Four pictures to an object make the list move more than bare rectangles.
            SceneObject item = new("item", rect: true);
            for (int i = 0; i < 4; i++)
                new SceneObject("picture", item.Transform).AddComponent<Image>();
            return (RectTransform)item.Transform;
        }

        public void RemoveItem(int index) { }

        public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

        public void OnItemEnable(int index, RectTransform item) { }

        public void OnItemDisable(int index, RectTransform item) { }
    }

    [Fact]
    public void Placing_tells_where_an_entry_is_and_how_siblings_lie()
    {
        RecyclerListView list = NewList(new Letters(Story, "abcdefgh"));
        Story.Take();
        // The position is the middle of the entry, -150 for the first, so adding 150 gives 0. A
        // frame in which nothing moves still tells the places, including entry 4 just past the
        // right side.
        list.onListItemPositionChanged.Add(item => Story.Add($"{item.index}@{item.position.X + 150}"));
        Host.Step();
        Assert.Equal("0@0 1@100 2@200 3@300 4@400", Story.Take());
        list.onListItemPositionChanged.RemoveAll();
        list.GoTo(3);
        Story.Take();
        list.onListItemSiblingOrderChanged.Add(item => Story.Add($"{item.index}:{item.order}"));
        list.GoTo(2);
        Assert.Contains("5:Last", Story.Take());
        // Read without sorting, so this is the true order of the siblings: it must follow the
        // entries even after a jump backwards.
        Assert.Equal("c d e f", string.Join(' ', list.Content.Children.Select(c => c.Name)));
    }
}
