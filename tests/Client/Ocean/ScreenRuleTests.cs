/*
 * Checks small rules of the lobby and sea screens directly on their views, without playing through
 * the game. Bar first stores a sea story in MyInfo.Ocean, then builds a progress bar of three
 * pages with four markers each; a test calls Initialize on it, and Markers reads the first page
 * back through click events. The collection mode is static, so its test reads it by reflection
 * before and after Restart.
 */
namespace Pelmora.Tests;

using System.Reflection;
using Keltro;
using Keltro.Lobby;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>Rules of the aquarium's screens that the journeys pass by.</summary>
public class ScreenRuleTests : PlayerTest
{
    [Fact]
    public void MovesAreSentInTheOrderInWhichTheyBegan()
    {
        ItemCountDiff diff = new();
        foreach ((int id, int change) in ((int, int)[])[(101, 1), (7, -1), (55, -1), (7, 1), (101, 1)])
            diff.Write(id, change);
        // Item 101 adds up to 1 + 1 = 2 and item 7 to -1 + 1 = 0. An item keeps the place of its
        // first move and stays listed even at zero.
        Assert.Equal(new ItemCountDiffSummary("101,7,55", "2,0,-1"), diff.Summarize());
        diff.Write(7, 1);
        diff.Write(7, -1);
        // The earlier 2 of item 101 no longer counts, so Summarize has emptied the record; what
        // was written since cancels out.
        Assert.False(diff.HasAnyChange());
    }

    [Theory]
    [InlineData(100, 250, 0, 0.625f, "End End Idle Idle", 50)]
    [InlineData(100, 400, 1, 1, "End End End End", 100)]
    [InlineData(100, 1500, 2, 1, "End End End End", 0)]
    [InlineData(0, 0, 2, 0, "End End End End", 0)]
    public void TheBarShowsWhereTheStoryStands(long step, long point, int page, float share, string markers, long missing)
    {
        SeaStoryProgressBar bar = Bar(step);
        // Starts at a page that doesn't exist, so a missing event shows up. The handler has to be
        // attached before Initialize, which raises the event.
        int shown = -1;
        bar.onChapterChange += (chapter, _) => shown = chapter;
        bar.Initialize(point);
        // With targets at 100, 200 and so on, 250 points fill 250 / 400 = 0.625 of the first page
        // and lack 50 to the third target. Reaching 400 exactly turns to the next page. Targets
        // that are all zero must give a share of 0 rather than a division by zero.
        Assert.Equal((page, share, markers, missing), (shown, bar.pages[0].mainSlider.Value, Markers(bar), bar.GetNextTarget().remainPoint));
    }

    [Theory, InlineData(7, 3, 2, 1 / 3f), InlineData(5, 0, 0, 0)]
    public void HappinessIsShownAsStarsAndARest(int happiness, int full, int stars, float rest)
    {
        SeaHappinessView view = New<SeaHappinessView>();
        SceneObject[] lamps = [view.star1 = new("1"), view.star2 = new("2"), view.star3 = new("3")];
        view.progressBar = new SceneObject("bar", rect: true).AddComponent<Slider>();
        // Setup leaves one point out so that UpdateHappiness has to add it: 6 + 1 = 7 makes two
        // full stars of 3 and a rest of 1/3. A full value of 0 lights no star.
        view.Setup(happiness - 1, full);
        view.UpdateHappiness(1);
        Assert.Equal(stars, lamps.Count(star => star.ActiveSelf));
        Assert.Equal(rest, view.progressBar.Value, 0.001f);
    }

    [Fact]
    public void FishThatLedToTheNextSeaAreForgottenWhenTheGameStartsAnew()
    {
        New<OceanManager>().SetCollectionMode(OceanManager.SeaStoryCollectionMode.NextSea);
        FieldInfo mode = typeof(OceanManager).GetField("currCollectionMode", BindingFlags.NonPublic | BindingFlags.Static)!;
        Assert.Equal(OceanManager.SeaStoryCollectionMode.NextSea, mode.GetValue(null));
        Restart();
        Assert.Equal(OceanManager.SeaStoryCollectionMode.None, mode.GetValue(null));
    }

    [Fact]
    public void AMarkerRestsOnlyAfterItWasPaid()
    {
        SeaStoryProgressBar bar = Bar(100);
        bar.Initialize(150);
        bar.SetMainValue(350, 1, Ease.Linear, true, true, true);
        Host.Run(1.2);
        // Page 0, marker 1 is the target at 200. After ResetState it rests in End, while the
        // target at 300, passed but not paid, stays Reached.
        bar.SetBonusState(0, 1, SeaStoryBonusState.Complete);
        bar.ResetState();
        Assert.Equal(("End End Reached Idle", "350 / 400"), (Markers(bar), bar.pages[0].progressText!.Content));
    }

    static SeaStoryProgressBar Bar(long step)
    {
        // Twelve targets, one for each marker on the three pages, stand at multiples of step.
        MyInfo.Ocean.CurrentSeaStory.Update(new SeaStoryData { points = [.. Enumerable.Range(1, 12).Select(number => number * step)] });
        SeaStoryProgressBar bar = Template.Ui<SeaStoryProgressBar>();
        bar.listView = bar.Pages<SlotGame.UI.ListView>(500, 100);
        bar.pages = [Page(), Page(), Page()];
        return bar.CopyObject();

        SeaStoryChapterView Page()
        {
            SeaStoryChapterView page = bar.Item<SeaStoryChapterView>("page", 500, 100);
            page.mainSlider = page.Child<Slider>("gauge");
            page.mainSliderEffect = page.Child<Particles>("effect");
            page.progressText = page.Child<Text>("text");
            // Each marker has a clip for every bonus state, named after the state.
            page.markers = [.. Enumerable.Range(0, 4).Select(_ => page.Box("marker").Animate([.. Enum.GetNames<SeaStoryBonusState>().Select(name => new Clip(name))]))];
            return page;
        }
    }

    /// <summary>
    /// Clicks the four markers of the first page and collects the state that each click reports. A
    /// handler stays attached afterwards but writes to its own list, so a second call isn't
    /// disturbed.
    /// </summary>
    static string Markers(SeaStoryProgressBar bar)
    {
        List<SeaStoryBonusState> states = [];
        bar.onBonusClick += (_, _, state, _) => states.Add(state);
        for (int step = 0; step < 4; step++)
            bar.pages[0].BonusClick(step);
        return string.Join(' ', states);
    }
}
