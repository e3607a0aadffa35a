/*
 * Checks content that is loaded from asset bundles, and the jackpot table. A shelf serves made-up
 * bundles under their addresses, AssetBundleSystem loads them while Host.Run passes time, and then
 * the poster or icon system is initialized and asked. Initialize has to come after the load, as it
 * is what makes the content available.
 */
namespace Pelmora.Tests;

using Keltro;
using Pelmora.Engine;
using SlotGame.AssetBundle;
using SlotGame.Skin;

/// <summary>Posters and icons out of their bundles.</summary>
public sealed class BundleServiceTests : HudTest
{
    readonly BundleShelf shelf = new();

    public override void Dispose()
    {
        base.Dispose();
        shelf.Dispose();
    }

    /// <summary>
    /// Puts one blueprint for each template name on the shelf, loads the bundle and waits 0.3
    /// seconds for it to arrive.
    /// </summary>
    void Load(string name, params string[] templates)
    {
        shelf.Add($"http://cdn/{name}", name, [.. templates.Select(template => SceneObject.Blueprint(template, rect: true))]);
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, $"http://cdn/{name}", name, null, null, AssetBundleSystem.VersionManagementType.None);
        Host.Run(0.3);
    }

    [Fact]
    public void Posters_are_lent_out_and_a_few_of_each_are_kept()
    {
        GamePosterSystem posters = GamePosterSystem.Instance;
        // The first download has failed.
        posters.Initialize();
        Assert.Null(posters.Get("1042", SkinType.None));
        Load("slot_posters", "Poster1042", "Poster1042_Christmas", "Poster1020");
        // Initializing again after the failed first try must pick up the bundle.
        posters.Initialize();
        // A skin without a poster of its own falls back to the plain one, as 1020 does for
        // Christmas.
        Assert.Equal(("Poster1042_Christmas", "Poster1020"), (posters.Get("1042", SkinType.Christmas)?.ID, posters.Get("1020", SkinType.Christmas)?.ID));
        Assert.Null(posters.Get("7", SkinType.None));

        // The pool keeps three returned posters of an ID. The fourth is destroyed, which takes
        // effect with the next step, and a later Get lends a kept one instead of making another.
        GamePoster[] four = [.. Enumerable.Range(0, 4).Select(_ => posters.Get("1042", SkinType.None)!)];
        foreach (GamePoster poster in four)
            posters.Return(poster);
        Host.Step();
        Assert.Equal((3, 1), (posters.CountPosterPool("Poster1042"), four.Count(poster => !poster.Exists())));
        Assert.Contains(posters.Get("1042", SkinType.None), four);
    }

    [Fact]
    public void Icons_are_found_by_the_first_number_of_their_names()
    {
        Texture texture = new(4, 4, new byte[64]);
        BundleWriter writer = new("icon_profile", default);
        writer.Add("pages/03", texture);
        // "icon_12_big5" counts as 12, not 5. "frame" has no number and "art/coin-9" isn't found
        // as 9, so two icons remain.
        foreach (string name in (string[])["icon_7", "icon_12_big5", "frame", "art/coin-9"])
            writer.Add(name, new Sprite(texture, new Rect(0, 0, 4, 4)));
        shelf.Add("http://cdn/icons", writer);
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, "http://cdn/icons", "icon_profile", null, null, AssetBundleSystem.VersionManagementType.None);
        Host.Run(0.3);

        ProfileIconSystem icons = ProfileIconSystem.Instance;
        icons.Initialize(success => Story.Add(success), null);
        Assert.Equal(("True", 2), (Story.Take(), icons.AssetCount));
        Assert.Equal((true, true, false), (icons.Get(7).Exists(), icons.Get(12).Exists(), icons.Get(9).Exists()));
        // The missing icon is answered first although it was asked for second, so the order of
        // answers isn't the order of requests.
        icons.GetAsync(12, icon => Story.Add(icon!.Name));
        icons.GetAsync(3, icon => Story.Add(icon is null));
        Host.Run(0.1);
        Assert.Equal("True icon_12_big5", Story.Take());
    }

    [Fact]
    public void Jackpots_come_from_the_table_row_by_row()
    {
        RawJackpotRollingTable table = new();
        // The first row of a slot wins, so "again" is ignored. jackpot_count limits the names to
        // two, which leaves out "NONE". The list isn't in the table's order: 1005 comes first.
        table.Add([
            new() { slot_id = "1042", slot_name = "B", jackpot_count = 2, jackpot_name1 = "MAJOR", jackpot_name2 = "MINI", jackpot_name3 = "NONE" },
            new() { slot_id = "1005", slot_name = "A" },
            new() { slot_id = "1042", slot_name = "again", jackpot_count = 1, jackpot_name1 = "OTHER" }]);
        GamePosterOptions options = new();
        options.UpdateJackpotRollingInfo(table);
        JackpotRollingInfo info = options.GetJackpotRollingInfo("1042")!;
        Assert.Equal(("B", "MAJOR MINI", JackpotRollingType.QuickHit), (info.slotName, string.Join(' ', info.jackpotNames), info.JackpotType));
        Assert.Equal(("1005", null), (options.jackpotRollingInfoList[0].slotID, options.GetJackpotRollingInfo("7")));
    }
}
