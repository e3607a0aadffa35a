/*
 * Exercises ContentStore on a temporary folder: when it builds, what it reuses, and what a new
 * code version or a damaged file makes it do again. Several stores over the same Folder stand for
 * successive runs of the program, and their last argument is the version of the code. Fetch, from
 * the base class, reads a bundle by way of the manifest and checks its hash. Where the number of
 * builds matters, bundles come from Counted, which raises a counter whenever its recipe runs.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Engine;
using SkiaSharp;

public sealed class ContentStoreTests : ContentTest
{
    /// <summary>
    /// The test framework makes a new instance for each case, so this starts at zero every time.
    /// </summary>
    int builds;

    /// <summary>
    /// The counter goes up when the recipe runs, not when the bundle is declared.
    /// </summary>
    ContentBundle Counted(string text) => new("texts", bundle =>
    {
        builds++;
        bundle.AddText("greeting", text);
    });

    [Fact]
    public void Builds_what_is_asked_for_once()
    {
        ContentStore store = new(Folder, [Counted("hello")], "1");
        // Making a store builds nothing; the first request does.
        Assert.Equal(0, builds);
        Assert.Equal("hello", Fetch(store, "texts").Load<TextAsset>("greeting")!.Text);
        Fetch(store, "texts");
        // A second store on the same folder finds the file of the first, so the count stays at
        // one.
        Fetch(new ContentStore(Folder, [Counted("hello")], "1"), "texts");
        Assert.Equal(1, builds);
    }

    /// <summary>
    /// With success the other store fills this folder, which makes one build. With failure it
    /// builds into a subfolder where this store doesn't look, so a second build follows here.
    /// Without a try only the build here counts.
    /// </summary>
    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 2)]
    [InlineData(false, false, 1)]
    public void What_another_process_builds_isnt_built_here_unless_that_fails(bool tries, bool succeeds, int expected)
    {
        ContentStore store = new(Folder, [Counted("hello")], "1")
        {
            BuildElsewhere = name =>
            {
                if (tries)
                    new ContentStore(succeeds ? Folder : Path.Combine(Folder, "elsewhere"), [Counted("hello")], "1").Build(name);
                // This tells only that a build was tried. In the failing case it is true although
                // nothing arrived in Folder, so the store under test has to look for itself.
                return tries;
            },
        };
        Assert.Equal("hello", Fetch(store, "texts").Load<TextAsset>("greeting")!.Text);
        Assert.Equal(expected, builds);
        Assert.False(store.Build("nothing"));
    }

    [Fact]
    public void What_is_wanted_next_is_ordered_until_it_is_there()
    {
        // After ties this bundle to "texts": fetching that one is what orders this one.
        ContentBundle next = new("next", bundle => bundle.AddText("greeting", "again")) { After = "texts" };
        List<string> ordered = [];
        ContentStore store = new(Folder, [Counted("hello"), next], "1") { BuildAheadElsewhere = ordered.AddRange };
        Fetch(store, "texts");
        Assert.Equal(["next"], ordered);
        // Once "next" is built, fetching "texts" again must not order it a second time, so the
        // list keeps its single entry.
        store.Build("next");
        Fetch(store, "texts");
        Assert.Single(ordered);
    }

    [Fact]
    public void What_a_newcomer_will_see_is_known_by_name()
    {
        string[] all = [.. FirstHour.Beginning, .. FirstHour.Later];
        Assert.Equal(all, all.Distinct());
        // In an empty folder every known name is missing. MissingOf leaves out names it doesn't
        // know, as "nothing" shows below, so equality proves that all of these are known.
        Assert.Equal(all, new ContentStore(Folder).MissingOf(all));
        // The first of these a newcomer meets at level 7; others come much later.
        Assert.Empty(((string[])["popup_dailymission_reward", "popup_vip_levelup", "popup_social"]).Except(all));
        ContentStore store = new(Folder, [Counted("hello")], "1");
        Assert.Equal(["texts"], store.MissingOf(["texts", "nothing"]));
        store.BuildAll();
        Assert.Empty(store.MissingOf(["texts"]));
    }

    [Fact]
    public void A_served_picture_is_drawn_once_and_kept()
    {
        const string Face = "profile-1001";
        byte[] drawn = new ContentStore(Folder, [], "1").ReadPicture(Face)!;
        // Throws if the store tries to have the picture built, so the bytes can only pass if they
        // were kept from the first store.
        ContentStore later = new(Folder, [], "1") { BuildElsewhere = name => throw new InvalidOperationException($"{name} is there") };
        Assert.Equal(drawn, later.ReadPicture(Face));
        Assert.Null(later.ReadPicture("nothing"));
        Assert.Empty(later.MissingOf([Face]));
        // A picture kept under version "1" counts as missing for version "2".
        Assert.Equal([Face], new ContentStore(Folder, [], "2").MissingOf([Face]));
    }

    [Fact]
    public void Changed_code_changes_hash_and_version()
    {
        ContentStore before = new(Folder, [Counted("old")], "1"), after = new(Folder, [Counted("new")], "2");
        Assert.NotEqual(before.Version, after.Version);
        ContentHash old = Fetch(before, "texts").Hash;
        BundleFile bundle = Fetch(after, "texts");
        Assert.NotEqual(old, bundle.Hash);
        Assert.Equal("new", bundle.Load<TextAsset>("greeting")!.Text);
        // Fetching the new bundle has put the old one out of reach, even for a request with its
        // exact hash, and a single file is left at the top of the folder.
        Assert.Null(after.Read("window", "any", $"texts_{old}"));
        Assert.Single(Directory.GetFiles(Folder));
    }

    [Fact]
    public void An_edit_of_one_machine_redraws_that_machine_alone()
    {
        // Two pictures per machine: a gem that is the same in both, and a circle whose place
        // stands for an edit of the drawing code.
        static ContentBundle Machine(string name, float place) => new(name, bundle =>
        {
            bundle.Add("shared", Art.Gem(Tone.Red, 40));
            bundle.Add("own", Art.Draw(new Picture("own", 40, 40, c => c.DrawCircle(place, 20, 8, new SKPaint()))));
        });
        Dictionary<string, DateTime> Drawn(string codeVersion, float place)
        {
            new ContentStore(Folder, [Machine("edited", place), Machine("other", 20)], codeVersion).BuildAll();
            // Write times reveal redrawing: a file that was written again differs from its earlier
            // entry even if its name is the same.
            return Directory.GetFiles(Path.Combine(Folder, "material")).ToDictionary(file => Path.GetFileName(file), File.GetLastWriteTimeUtc);
        }

        Dictionary<string, DateTime> before = Drawn("1", 20);
        Assert.Equal(before, Drawn("2", 20));
        // Moving the circle from 20 to 21 may change one entry only, and that has to belong to the
        // edited machine.
        Assert.StartsWith("edited-", Assert.Single(Drawn("3", 21).Except(before)).Key);
    }

    [Fact]
    public void A_damaged_file_is_built_again()
    {
        Fetch(new ContentStore(Folder, [Counted("hello")], "1"), "texts");
        string file = Directory.GetFiles(Folder).Single();
        byte[] data = File.ReadAllBytes(file);
        // Flips one bit near the end, so the length stays right and only the content gives the
        // damage away.
        data[^40] ^= 1;
        File.WriteAllBytes(file, data);
        Assert.Equal("hello", Fetch(new ContentStore(Folder, [Counted("hello")], "1"), "texts").Load<TextAsset>("greeting")!.Text);
        Assert.Equal(2, builds);
    }

    [Fact]
    public void What_comes_with_the_program_is_not_for_download()
    {
        ContentBundle own = new("own", bundle => bundle.AddText("inside", "yes")) { IsBuiltIn = true };
        ContentStore store = new(Folder, [own, Counted("hello")], "1");
        BundleFile manifest = BundleFile.Open(store.Read("window", "any", "assetbundles_" + store.Version)!)!;
        // Two bundles were declared, but the manifest lists one: the built-in one is left out.
        Assert.Single(manifest.Load<BundleManifest>(BundleManifest.Path)!.FileNames);
        // BuiltIn is shared by the whole process, so it is emptied before mounting and again
        // afterwards.
        BuiltIn.Clear();
        store.MountBuiltIns();
        Assert.Equal("yes", BuiltIn.Load<TextAsset>("inside")!.Text);
        BuiltIn.Clear();
    }

    [Fact]
    public void Pictures_in_stock_are_shared_and_others_kept()
    {
        ContentBundle common = new("common", _ => { }) { Stock = () => Art.Gem(Tone.Red, 40) };
        ContentBundle machine = new("machine", bundle =>
        {
            SceneObject tree = SceneObject.Blueprint("tree");
            tree.AddComponent<SpriteRenderer>().Sprite = Art.Gem(Tone.Red, 40);
            new SceneObject("other", tree.Transform).AddComponent<SpriteRenderer>().Sprite = Art.Gem(Tone.Blue, 40);
            bundle.Add("tree", tree);
        })
        { LeansOn = [common] };
        ContentStore store = new(Folder, [common, machine], "1");
        Fetch(store, "common");
        BundleFile bundle = Fetch(store, "machine");
        Sprite[] gems = [.. bundle.Load<SceneObject>("tree")!.GetComponentsInChildren<SpriteRenderer>(true).Select(r => r.Sprite!)];
        // The red gem equals one in the stock of "common" and is taken from there; the blue one
        // isn't in stock and lands in the machine's own bundle.
        Assert.Equal(["common", "machine"], gems.Select(g => g.Address.Bundle));
        // Whatever the resolution of the texture, a gem asked for at 40 has to measure 40
        // hundredths of a unit.
        Assert.All(gems, gem => Assert.Equal(40, gem.Size.X / gem.PixelsPerUnit * 100));
        Assert.DoesNotContain(bundle.Paths, path => path.Contains("gem-red"));
    }
}
