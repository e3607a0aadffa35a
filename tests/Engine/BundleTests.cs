/*
 * Exercises bundles from writing to closing, against a fake network instead of a server. The
 * constructor packs a template, an asset and a text into the bundle slot_7 and puts its bytes in
 * the fake's replies. Tests then go through Fetch, which starts a download and runs the host until
 * it is done, or open written bytes directly. Replacing the host stands for a second run of the
 * program, so what is found afterwards must come from disk. The transport is shared static state,
 * set in the constructor and put back in Dispose.
 */
namespace Pelmora.Engine.Tests;

public class BundleTests : EngineTest
{
    /// <summary>
    /// Written into slot_7 and expected by Fetch unless told otherwise, so a plain Fetch matches; a
    /// test that wants a mismatch passes another hash.
    /// </summary>
    static readonly ContentHash hash = ContentHash.Of("inputs"u8);

    readonly FakeNetwork network = new();

    public BundleTests()
    {
        // Prices and PriceTag are declared in this assembly, so it is registered before they are
        // written to a bundle or read from one.
        AuthoredTypes.Register(typeof(BundleTests).Assembly);
        Web.Transport = network;
        SceneObject template = SceneObject.Blueprint("SlotMachine");
        template.AddComponent<TemplateTests.Simple>().label = "from the bundle";
        Prices prices = new() { Name = "Prices", values = [1, 2, 3] };
        BundleWriter writer = new("slot_7", hash);
        // Added with capitals and out of alphabetical order on purpose: the first test expects the
        // paths lower-cased and sorted.
        writer.Add("Machines/SlotMachine.data", template);
        writer.Add("Machines/Prices.data", prices);
        // The umlaut takes two bytes in UTF-8, so a mix-up of encodings or of character and byte
        // counts would show.
        writer.AddText("Notes/ReadMe.txt", "hällo");
        network.Replies["http://cdn/slot_7"] = writer.ToArray();
    }

    public override void Dispose()
    {
        // The base class ends first, while the fake is still in place; then the static transport
        // is put back, or later tests would talk to this test's fake.
        base.Dispose();
        Web.Transport = new HttpTransport();
    }

    /// <summary>
    /// Returns a finished download whether it succeeded or failed, so callers check Bundle or Error
    /// themselves. Without an expected hash it asks for the one slot_7 was written with.
    /// </summary>
    BundleDownload Fetch(string url = "http://cdn/slot_7", ContentHash? expected = null)
    {
        BundleDownload download = BundleDownload.Start(url, new BundleKey(expected ?? hash));
        // Even a bundle already in the cache must not be done right after Start, so callers can
        // rely on having to wait.
        Assert.False(download.IsDone);
        Assert.True(Host.RunUntil(() => download.IsDone));
        return download;
    }

    [Fact]
    public void A_bundle_is_downloaded_once_and_kept_over_two_runs()
    {
        BundleDownload first = Fetch();
        Assert.Equal((false, 1), (first.IsFromCache, network.Requests));
        BundleFile bundle = first.Bundle!;
        Assert.Equal(["machines/prices.data", "machines/slotmachine.data", "notes/readme.txt"], bundle.Paths);
        SceneObject machine = bundle.Load<SceneObject>("machines/slotmachine.data")!;
        // The template is a blueprint, so the component is read from a copy of it, as a game would
        // use it.
        Assert.Equal("from the bundle", machine.Copy().GetComponent<TemplateTests.Simple>()!.label);
        // The capitals differ from the listed path, which shows that lookups ignore case.
        Assert.Equal([1, 2, 3], bundle.Load<Prices>("Machines/Prices.data")!.values);
        Assert.Equal("hällo", bundle.Load<TextAsset>("notes/readme.txt")!.Text);
        // A path that exists but holds another type gives null, just like the unknown path after
        // it, not an exception.
        Assert.Null(bundle.Load<Prices>("notes/readme.txt"));
        Assert.Null(bundle.Load<Prices>("nowhere"));

        // A new host begins the second run. The bundle must now come from the cache, and the
        // request count stays at 1.
        Host.Dispose();
        Host = new HeadlessHost();
        Assert.True(Fetch().IsFromCache);
        Assert.Equal(1, network.Requests);
    }

    [Fact]
    public void Damage_is_noticed_on_the_way_and_in_the_cache()
    {
        byte[] sound = network.Replies["http://cdn/slot_7"];
        // Spreads the damage over the file from byte 0 on. With 700 bytes the step is 100 and
        // bytes 0, 100 up to 600 are hit in turn; Math.Max keeps the step from becoming 0 and the
        // loop from never ending.
        for (int at = 0; at < sound.Length; at += Math.Max(1, sound.Length / 7))
        {
            // A copy, because the sound bytes are needed unchanged for the next round and for the
            // checks after the loop.
            byte[] damaged = [.. sound];
            // Flips a single bit, the smallest damage there can be.
            damaged[at] ^= 1;
            network.Replies["http://cdn/slot_7"] = damaged;
            BundleDownload failed = Fetch();
            Assert.Null(failed.Bundle);
            Assert.NotEqual("", failed.Error);
        }
        // A download that ends 40 bytes early must be refused as well.
        network.Replies["http://cdn/slot_7"] = sound[..^40];
        Assert.Null(Fetch().Bundle);
        network.Replies["http://cdn/slot_7"] = sound;
        // The bytes are sound here, but they carry another hash than the one asked for, so they
        // don't count as the wanted bundle.
        Assert.Null(Fetch(expected: ContentHash.Of("another version"u8)).Bundle);
        // Succeeds after all those failures, so none of them left anything that stands in the way
        // of a good download.
        Assert.NotNull(Fetch().Bundle);

        // Exactly one file may be there, the one from the good fetch; refused downloads must leave
        // none behind.
        string file = Assert.Single(Directory.GetFiles(Folders.BundleCache));
        File.WriteAllBytes(file, sound[..^1]);
        // The count is taken here because the failed fetches above already raised it.
        int requests = network.Requests;
        BundleDownload again = Fetch();
        Assert.NotNull(again.Bundle);
        // The shortened cache file is rejected and the bundle fetched anew, which costs one
        // request and still succeeds.
        Assert.Equal((false, requests + 1), (again.IsFromCache, network.Requests));
    }

    [Fact]
    public void A_missing_bundle_fails_and_an_aborted_one_ends()
    {
        // The fake answers 404 with an empty body for an address that has no reply.
        Assert.Equal("HTTP 404", Fetch("http://cdn/none").Error);
        // The fake never answers addresses ending in "slow", so only Abort can end this download.
        // The host must still run until the download is done.
        BundleDownload aborted = BundleDownload.Start("http://cdn/slow", null);
        aborted.Abort();
        Assert.True(Host.RunUntil(() => aborted.IsDone));
        Assert.Equal("Aborted", aborted.Error);
    }

    [Fact]
    public void Closing_keeps_what_was_taken_unless_it_is_to_go_too()
    {
        BundleFile bundle = Fetch().Bundle!;
        Prices prices = bundle.Load<Prices>("machines/prices.data")!;
        bundle.Close(false);
        // Closing with false leaves loaded assets alive, yet the bundle itself hands out nothing
        // more.
        Assert.True(prices.Exists());
        Assert.Null(bundle.Load<Prices>("machines/prices.data"));

        // The closed bundle can't be used again, so another one is fetched before closing with
        // true, which destroys the loaded asset too.
        bundle = Fetch().Bundle!;
        prices = bundle.Load<Prices>("machines/prices.data")!;
        bundle.Close(true);
        Assert.False(prices.Exists());
    }

    [Fact]
    public void A_picture_comes_from_the_kept_file_even_after_that_was_removed_and_the_bundle_closed()
    {
        byte[] pixels = new byte[16 * 8 * 4];
        // A fixed seed gives the same pixels on each run of the test, so a failure can be
        // repeated.
        new Random(3).NextBytes(pixels);
        BundleWriter writer = new("art", hash);
        writer.Add("sheet", new Texture(16, 8, pixels));
        network.Replies["http://cdn/art"] = writer.ToArray();
        // Run 0 downloads the bundle, run 1 finds it in the cache.
        for (int run = 0; run < 2; run++)
        {
            BundleDownload download = Fetch("http://cdn/art");
            Assert.Equal(run > 0, download.IsFromCache);
            Texture sheet = download.Bundle!.Load<Texture>("sheet")!;
            // The cache is emptied after the load but before the pixels are first asked for, so
            // the texture must still get at its data without the file's entry in the folder.
            if (run > 0)
                BundleCache.Clear();
            download.Bundle.Close(false);
            // Pixels is read only now, after the bundle was closed; reading it earlier would
            // defeat the test.
            Assert.Equal(pixels, sheet.Pixels);
        }
    }

    [Fact]
    public void References_lead_into_other_open_bundles()
    {
        // The bundle holding the prices stays open, and the prices are not added to the shop
        // bundle, so the shop can only refer to them.
        Prices shared = Fetch().Bundle!.Load<Prices>("machines/prices.data")!;
        SceneObject template = SceneObject.Blueprint("shop");
        template.AddComponent<PriceTag>().prices = shared;
        BundleWriter writer = new("shop", default);
        writer.Add("shop", template);
        BundleFile shop = BundleFile.Open(writer.ToArray())!;
        // The very same object must come back, not an equal copy.
        Assert.Same(shared, shop.Load<SceneObject>("shop")!.Copy().GetComponent<PriceTag>()!.prices);
    }

    [Fact]
    public void The_manifest_lists_files_and_hashes()
    {
        BundleManifest manifest = new() { Name = "manifest" };
        manifest.Add("slot_7_00", hash);
        BundleWriter writer = new("assetbundles_1", default);
        writer.Add(BundleManifest.Path, manifest);
        BundleManifest read = BundleFile.Open(writer.ToArray())!.Load<BundleManifest>(BundleManifest.Path)!;
        Assert.Equal(["slot_7_00"], read.FileNames);
        Assert.Equal(hash, read.HashOf("slot_7_00"));
        // An unlisted name gives a zero hash instead of throwing.
        Assert.True(read.HashOf("other").IsZero);
    }

    [Fact]
    public void Preferences_take_any_key_and_survive_damage()
    {
        // Holds a null character, a lone surrogate that UTF-8 can't represent, an equals sign and
        // a line break, all of which would upset a plain text file of keys and values.
        const string odd = "a\0b\uFFFD\uD800=\n";
        Preferences.Set(odd, "välue");
        Preferences.Set("number", 42);
        Host.Step();
        Host.Dispose();
        Host = new HeadlessHost();
        Assert.Equal(("välue", 42), (Preferences.Get(odd), Preferences.Get("number", 0)));

        string file = Path.Combine(Folders.Persistent, "preferences");
        // Cutting three bytes off the end hurts only the entry set last. "number" then falls back
        // to the given 7, while the odd key before it keeps its value.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^3]);
        Host.Dispose();
        Host = new HeadlessHost();
        Assert.Equal(("välue", 7), (Preferences.Get(odd), Preferences.Get("number", 7)));
    }

    public class Prices : DataAsset
    {
        public int[] values = [];
    }

    public class PriceTag : Component
    {
        public Prices? prices;
    }

    /// <summary>
    /// Answers from Replies at once, except for addresses ending in "slow". Replies is looked up on
    /// each send, so a test can swap the bytes between two fetches.
    /// </summary>
    sealed class FakeNetwork : IWebTransport
    {
        public readonly Dictionary<string, byte[]> Replies = [];
        public int Requests;

        public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
        {
            // Counted before anything else, so failed and aborted requests count too; Interlocked
            // keeps the number right if sends overlap on several threads.
            Interlocked.Increment(ref Requests);
            if (request.Url.EndsWith("slow"))
                await Task.Delay(Timeout.Infinite, stopped);
            return Replies.TryGetValue(request.Url, out byte[]? body) ? new WebReply(200, body) : new WebReply(404, []);
        }
    }
}
