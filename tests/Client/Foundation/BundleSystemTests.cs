/*
 * Checks how bundles are found through a manifest, downloaded, shared, retried, cached and
 * unloaded, and how assets and pools are taken from them. A Network with prepared replies takes
 * the place of the web. AddManifest fills it with the files of one version, SetUp makes the system
 * load that version's list, and Load and Run then put events and answers into Story as one line of
 * text. Most tests call SetUp first, because without a manifest a bundle's name is not looked up
 * at all.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using static SlotGame.AssetBundle.AssetBundleSystem;

public class BundleSystemTests : GameTest
{
    const string Cdn = "http://cdn/content";
    /// <summary>
    /// Has to match the platform and directory that are passed to Initialize and
    /// SetupRemoteManifest, since the replies are filed under these addresses.
    /// </summary>
    const string Folder = Cdn + "/android/release";

    readonly Network network = new();

    public BundleSystemTests()
    {
        // Both assemblies are needed before a bundle is written: the client's for its assets, this
        // one for Thing.
        AuthoredTypes.Register(typeof(AssetBundleSystem).Assembly);
        AuthoredTypes.Register(typeof(BundleSystemTests).Assembly);
        Web.Transport = network;
        AddManifest("5", "slot_7", "slot_common", "gone");
        // Leaves "gone" in the manifest but without a file, so that loading it gets a 404 rather
        // than an unknown name.
        network.Replies.Remove($"{Folder}/gone_{HashOf("gone", "5")}");
        Bundles.Initialize(true, "android", null, new NetConfig(0, 3, 0.333333f), VersionManagementType.Hash);
        Watch();
    }

    static AssetBundleSystem Bundles => AssetBundleSystem.Instance;

    public override void Dispose()
    {
        base.Dispose();
        Web.Transport = new HttpTransport();
    }

    /// <summary>
    /// Covers name and version, so the same bundle has another file name in version 6 than in
    /// version 5.
    /// </summary>
    static ContentHash HashOf(string name, string version) => ContentHash.Of(System.Text.Encoding.UTF8.GetBytes(name + version));

    void AddManifest(string version, params string[] names)
    {
        BundleManifest manifest = new();
        foreach (string name in names)
        {
            ContentHash hash = HashOf(name, version);
            manifest.Add($"{name}_{hash}", hash);
            SceneObject template = SceneObject.Blueprint("SlotMachine");
            // Tells later which bundle a copy came from: "slot_75" is slot_7 of version 5,
            // "slot_76" that of version 6.
            template.AddComponent<Thing>().label = name + version;
            template.AddComponent<SlotGame.Machine.SlotMachine>();
            BundleWriter writer = new(name, hash);
            // The paths are chosen for the look-up by short name: one with a second dot, and
            // further down another asset of a different type that is also called SlotMachine.
            writer.Add("Templates/SlotMachine.v2.data", template);
            writer.Add("Templates/SlotPreset.data", new SlotPreset { general = { id = 7, name = name } });
            writer.Add("Zoo/SlotMachine.data", new SlotPreset());
            network.Replies[$"{Folder}/{name}_{hash}"] = writer.ToArray();
        }
        // A second entry for slot_7 that has no file behind it. The loads of slot_7 only succeed
        // as long as the first entry is the one taken.
        manifest.Add($"slot_7_{HashOf("other", version)}", HashOf("other", version));
        // An entry with no hash in its name, to show that such a bundle is found by the bare name
        // as well.
        manifest.Add("plain" + DEFAULT_VARIANT, default);
        BundleWriter list = new("assetbundles_" + version, default);
        list.Add(BundleManifest.Path, manifest);
        network.Replies[$"{Folder}/assetbundles_{version}"] = list.ToArray();
    }

    /// <summary>
    /// Has to be called again after a restart, when there is a new system to listen to. The "!"
    /// marks a bundle that ships with the program.
    /// </summary>
    void Watch()
    {
        Bundles.OnStart += (url, builtIn) => Story.Add($"start:{Short(url)}{(builtIn ? "!" : "")}");
        Bundles.OnSuccess += url => Story.Add($"success:{Short(url)}");
        Bundles.OnFail += url => Story.Add($"fail:{Short(url)}");
    }

    /// <summary>
    /// Cuts an address down to its last part before the first underscore, so both slot_7 and
    /// slot_common appear as "slot".
    /// </summary>
    static string Short(string url) => url.Replace(Folder, "").Split('/')[^1].Split('_')[0];

    void SetUp(string version = "5")
    {
        // Null until the answer comes, so that a failure is not taken for a wait.
        bool? answer = null;
        Bundles.SetupRemoteManifest(Cdn, "release", "release ", version, success => answer = success);
        Assert.True(Host.RunUntil(() => answer is not null));
        Assert.True(answer);
        // Drops the events of the manifest's own download, so a test's story begins with its first
        // bundle.
        Story.Take();
    }

    /// <summary>
    /// Writes name, success and the bundle's name; a failure has no bundle and ends in a bare
    /// colon, as in "gone:False:".
    /// </summary>
    void Load(string name, AssetBundleLoadType type = AssetBundleLoadType.Load, VersionManagementType management = VersionManagementType.None) =>
        Bundles.Load(type, Cdn, name, (success, bundle) => Story.Add($"{name}:{success}:{bundle?.Name}"), null, management);

    string Run(double seconds = 2)
    {
        Host.Run(seconds);
        return Story.Take();
    }

    [Fact]
    public void A_bundle_is_fetched_once_for_all_who_ask_and_kept_until_unloaded()
    {
        SetUp();
        float progress = 0;
        Load("slot_7");
        Load("slot_7");
        // The third of four callers throws. The others must still get their answers, and the error
        // is logged instead of reaching them.
        Bundles.Load(AssetBundleLoadType.Load, Cdn, "slot_7", (_, _) => throw new InvalidOperationException("one caller's trouble"), p => progress = p, VersionManagementType.None);
        Load("slot_7");
        Assert.False(Bundles.IsLoadComplete("slot_7"));
        // Four callers, but one start and one success: they share a single download.
        Assert.Equal("start:slot success:slot slot_7:True:slot_7 slot_7:True:slot_7 slot_7:True:slot_7", Run());
        Assert.Contains("one caller's trouble", Assert.Single(TakeErrors()));
        Assert.Equal(1, progress);

        Load("slot_7");
        // A bundle that is already loaded is answered within the call, with no events and no time
        // passing.
        Assert.Equal("slot_7:True:slot_7", Story.Take());
        Assert.Equal(["assetbundles_5", "slot_7"], Bundles.GetAllLoadedAssetBundleNames());
        Bundles.Unload("slot_7", true);
        // Unloading a second time has no effect.
        Bundles.Unload("slot_7", true);
        Assert.Null(Bundles.GetLoadedAssetBundle("slot_7"));

        int requests = network.Requests.Count;
        Load("slot_7");
        Assert.Equal("start:slot success:slot slot_7:True:slot_7", Run());
        // The events come again, but no request went out: the bundle was kept from the first
        // download.
        Assert.Equal(requests, network.Requests.Count);
    }

    [Fact]
    public void Who_asked_later_gets_a_bundle_even_when_the_first_unloads_it_at_once()
    {
        SetUp();
        // Unloads the bundle in its own callback, before the second caller has had its turn. The
        // second must still be able to make a copy from it.
        Bundles.Load(AssetBundleLoadType.Load, Cdn, "slot_7", (_, _) => Bundles.Unload("slot_7", false), null, VersionManagementType.None);
        Bundles.Load(AssetBundleLoadType.Load, Cdn, "slot_7", (_, bundle) => Story.Add(bundle!.GetSceneObject("slotmachine", true)!.Name), null, VersionManagementType.None);
        Assert.EndsWith("SlotMachine(Clone)", Run());
    }

    [Fact]
    public void A_failing_bundle_is_tried_three_times()
    {
        SetUp();
        double begin = Clock.RealNow;
        Load("gone");
        Load("gone");
        // Stops at 0.95 seconds, or earlier if the bundle should load after all, since the
        // manifest alone makes a count of 1. By then all three tries have begun and nobody has
        // been told.
        Assert.True(Host.RunUntil(() => Bundles.GetAllLoadedAssetBundleNames().Length > 1 || Clock.RealNow - begin > 0.95));
        Assert.Equal("start:gone start:gone start:gone", Story.Take());
        // The failure falls into the next 0.3 seconds. It is one event for the bundle but an
        // answer for each of the two callers.
        Assert.Equal("fail:gone gone:False: gone:False:", Run(0.3));

        // Now something arrives at the address, but it is the bundle slot_7 and not "gone"; that
        // must count as a failure too.
        network.Replies[$"{Folder}/gone_{HashOf("gone", "5")}"] = network.Replies[$"{Folder}/slot_7_{HashOf("slot_7", "5")}"];
        Load("gone");
        Assert.EndsWith("fail:gone gone:False:", Run());
    }

    /// <summary>It has had all the time that a bundle may take.</summary>
    [Fact]
    public void A_server_that_does_not_answer_is_asked_once()
    {
        SetUp();
        network.Silent = $"{Folder}/gone_{HashOf("gone", "5")}";
        Load("gone");
        // One start only, whereas a 404 leads to three.
        Assert.Equal("start:gone fail:gone gone:False:", Run());
    }

    [Fact]
    public void A_listener_that_fails_keeps_nobody_waiting()
    {
        SetUp();
        List<float> progress = [];
        // This gauge throws whenever it is called. Its owner and the other caller must both get
        // their bundle, and the other's progress must go on.
        Bundles.Load(
            AssetBundleLoadType.Load, Cdn, "slot_7", (success, _) => Story.Add(success), _ => throw new InvalidOperationException("a broken gauge"),
            VersionManagementType.None);
        Bundles.Load(AssetBundleLoadType.Load, Cdn, "slot_7", (success, _) => Story.Add(success), progress.Add, VersionManagementType.None);
        Assert.EndsWith("True True", Run());
        Assert.NotEmpty(progress);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void An_unknown_name_fails_at_once()
    {
        SetUp();
        Load("popup_later");
        // A name that the manifest does not know is answered within the call; no download starts,
        // now or later.
        Assert.Equal("popup_later:False:", Story.Take());
        Assert.Equal("", Run());
    }

    [Fact]
    public void Before_there_is_a_manifest_the_address_is_taken_as_it_is()
    {
        // SetUp is left out on purpose. The address given to Load is then requested itself, with
        // no folder, file name or hash added.
        network.Replies[Cdn] = network.Replies[$"{Folder}/slot_7_{HashOf("slot_7", "5")}"];
        Load("anything");
        // The bundle goes by the name it was asked for, not by the one it was written with.
        Assert.Equal("start:content success:content anything:True:anything", Run());
        Load("cached", AssetBundleLoadType.DownloadOnly, VersionManagementType.Version);
        // Download only: it succeeds but gives no bundle, and the name does not count as loaded
        // afterwards.
        Assert.Equal("start:content success:content cached:True:", Run());
        Assert.False(Bundles.IsLoadComplete("cached"));
        Assert.Equal([Cdn, Cdn], network.Requests);
    }

    [Fact]
    public void An_aborted_load_ends_as_a_failure_after_all_its_tries()
    {
        List<string> story = [];
        Host.Patience = TimeSpan.FromMilliseconds(10);
        AssetBundleLoader loader = new AssetBundleLoader(AssetBundleLoadType.Load, Bundles, "http://cdn/slow", "slow")
            .OnStart(_ => story.Add("start")).OnComplete(data => story.Add($"{data.isSuccess}")).Load();
        // The second Load on a running loader adds no start of its own. Abort ends the request
        // that hangs, and the loader still goes through its three tries before it says False.
        loader.Load().Abort();
        Host.Run(2);
        Assert.Equal(["start", "start", "start", "False"], story);
        // With a version set beside it, even a proper hash does not count as valid.
        Assert.False(new AssetBundleLoader.Data { version = 1, hash = HashOf("a", "b") }.IsValidHash());
    }

    [Fact]
    public void Another_version_replaces_the_list()
    {
        int changes = 0;
        Bundles.OnDisplayVersionChanged += () => changes++;
        // An empty version is refused before anything is sent, and it does not count as a change.
        Assert.Contains("bundleVersion", Assert.Throws<InvalidOperationException>(() => Bundles.SetupRemoteManifest(Cdn, "release", "release ", "", null)).Message);
        Assert.Empty(network.Requests);
        AddManifest("6", "slot_7");
        // Nobody waits for this one. Version 6 is asked for right after it and has to win.
        Bundles.SetupRemoteManifest(Cdn, "release", "release ", "5", null);
        SetUp("6");
        SetUp("6");
        // Three changes for the three accepted calls, although the last two name the same version.
        Assert.Equal((3, "release 6", "assetbundles_6", "6"), (changes, Bundles.DisplayVersion, Bundles.RemoteManifestName, Bundles.BundleVersion));
        Load("slot_common");
        Load("slot_7");
        // slot_common was only in version 5, so it fails at once, while slot_7 is fetched anew
        // under its version 6 address.
        Assert.StartsWith("slot_common:False: start:slot", Run());
        Assert.Equal("slot_76", Bundles.GetLoadedAssetBundle("slot_7")!.GetAsset<Thing>("SlotMachine")!.label);
        Load("plain");
        Assert.Equal("start:plain.bundle", Story.Take());
        // Comes while "plain" is still on its way. The manifest's own bundle leaves the list as
        // well.
        Bundles.UnloadAll(true);
        Assert.Empty(Bundles.GetAllLoadedAssetBundleNames());
        Run();

        bool? answer = null;
        Bundles.SetupRemoteManifest(Cdn, "release", "release ", "7", success => answer = success);
        Run();
        // There is no list for version 7, and the caller must be told so: False, not null.
        Assert.False(answer);
    }

    [Fact]
    public void Assets_are_found_by_short_names_in_any_letter_case()
    {
        SetUp();
        Load("slot_7");
        Run();
        AssetBundle bundle = Bundles.GetLoadedAssetBundle("slot_7")!;
        // Folder and everything from the first dot on are cut off, so
        // "Templates/SlotMachine.v2.data" is found as "SlotMachine", but not as "SlotMachine.v2".
        Assert.True(bundle.ContainsAssetName("SLOTMACHINE"));
        Assert.False(bundle.ContainsAssetName("SlotMachine.v2"));
        // The preset in the Zoo folder has the same short name, but the first entry holds it. The
        // type asked for does not lead on to the second.
        Assert.Null(bundle.GetAsset<SlotPreset>("SlotMachine"));
        // Without copying, both calls give the template itself; with a parent, a new copy is made
        // beneath it.
        Assert.Same(bundle.GetSceneObject("SlotMachine", false), bundle.GetSceneObject("slotmachine", false));
        Transform parent = new SceneObject("parent").Transform;
        Assert.Equal("parent/SlotMachine(Clone)", bundle.GetSceneObject("SlotMachine", parent)!.Path);
        Assert.Null(bundle.GetSceneObject("none", parent));

        bundle.GetAssetAsync<SlotPreset>("SlotPreset", preset => Story.Add(preset!.general.id));
        bundle.GetAssetAsync<SlotPreset>("SlotMachine", preset => Story.Add(preset is null));
        bundle.GetSceneObjectAsync("SlotMachine", copy => Story.Add(copy!.Path), parent);
        bundle.GetSceneObjectAsync("none", copy => Story.Add(copy is null));
        // Two of the four calls find nothing. One of them says so within the call, the other only
        // as time passes.
        Assert.Equal("True", Story.Take());
        Host.Run(0.5);
        // Sorted, because the three remaining answers may come in any order.
        Assert.Equal(["7", "True", "parent/SlotMachine(Clone)"], Story.Take().Split(' ').Order(StringComparer.Ordinal));
    }

    [Fact]
    public void The_open_slot_is_made_from_its_bundle()
    {
        SetUp();
        Load("slot_common");
        Run();
        SlotGameAsset.Initialize(7);
        // The common bundle is enough for this part; without slot_7 the rest stays null and no
        // machine is made.
        Assert.Equal((null, null, "slot_common"), (SlotGameAsset.slotAsset, SlotGameAsset.slotPreset, SlotGameAsset.commonAsset!.Name));
        Assert.Null(SlotGameAsset.InstantiateSlotMachine(Bundles.Transform));
        Load("slot_7");
        Run();
        // Called again once the bundle is there, as the assets are looked up in Initialize. It
        // takes the slot as text or as a number.
        SlotGameAsset.Initialize("7");
        Assert.Equal("slot_7", SlotGameAsset.slotPreset!.general.name);
        Assert.Same(Bundles.Transform, SlotGameAsset.InstantiateSlotMachine(Bundles.Transform)!.Transform.Parent);
    }

    [Fact]
    public void A_template_is_pooled_once()
    {
        SetUp();
        AssetBundleTemplatePoolSystem<Thing> pool = AssetBundleTemplatePoolSystem<Thing>.Instance;
        void LoadPool(string bundle, string template) =>
            pool.LoadPool(Cdn, bundle, template, 2, success => Story.Add(success), percent => Story.Add($"{percent}%"));

        LoadPool("none", "SlotMachine");
        // A failed load leaves no pool behind, so Get has nothing to give and a later load may
        // still succeed.
        Assert.Equal("False", Story.Take());
        Assert.Null(pool.Get());
        LoadPool("slot_7", "SlotMachine");
        Assert.EndsWith("100% success:slot True", Run());
        // Neither name exists, yet this succeeds at once: the pool is already filled and the names
        // are no longer looked at.
        LoadPool("none", "none");
        Assert.Equal("100% True", Story.Take());

        // Unloads the bundles but keeps what was made from them, so the pool goes on working.
        Bundles.UnloadAll(false);
        Transform parent = new SceneObject("parent").Transform;
        // One more than the two that were asked for: the pool makes a further copy when it runs
        // empty, and hands all of them out active.
        Thing[] things = [pool.Get(parent)!, pool.Get(parent)!, pool.Get(parent)!];
        Assert.All(things, thing => Assert.Equal((true, "slot_75"), (thing.IsActiveAndEnabled, thing.label)));
        pool.Return(things[0]);
        // A returned copy leaves its borrower's parent and goes back below the pool's own object.
        Assert.Equal("SlotMachinePool", things[0].Transform.Parent!.Name);
    }

    [Fact]
    public void The_catalogue_answers_from_its_first_look()
    {
        SlotPresetList list = new();
        list.Items.AddRange([
            new SlotPosterItem { id = 1, show = true },
            new SlotPosterItem { id = 2, orientation = SlotOrientationType.Portrait },
            new SlotPosterItem { id = 3, show = true, orientation = SlotOrientationType.Portrait }]);
        Assert.Equal([1, 3], list.FindShown().Select(item => item.id));
        // Slot 2 is shown from now on, but the count stays at 2: the list found by the first call
        // is kept.
        list.Items[1].show = true;
        Assert.Equal(2, list.FindShown().Count);
        // Slot 1 has no shape set and counts as landscape. Slot 9 is not in the list: it counts as
        // in development and has neither shape.
        Assert.Equal(
            [(false, true, false), (false, false, true), (true, false, false)],
            new[] { 1, 2, 9 }.Select(id => (list.IsSlotInDev(id), list.IsLandscape(id), list.IsPortrait(id))));
    }

    [Fact]
    public void Bundles_that_ship_with_the_program_come_from_its_folder()
    {
        StreamingAssetBundles builtIn = new();
        builtIn.infos.Add(new StreamingAssetBundleInfo());
        // The short name ends at the first dot and the header at the first underscore:
        // "slot_common.bundle.x" gives "slot_common" and "slot".
        builtIn.infos[0].UpdateValue("slot_common.bundle.x", true);
        Assert.Equal("streaming: True, header: slot name: slot_common fullname: slot_common.bundle.x", $"{builtIn.infos[0]}");
        // The full name and the short name each have their own question; the short one is not
        // accepted as a full name.
        Assert.Equal((true, true, false), (builtIn.IsStreamingAsset("slot_common.bundle.x"), builtIn.IsStreamingAssetByName("slot_common"), builtIn.IsStreamingAsset("slot_common")));

        Restart();
        // The new system is told about the built-in bundles here, before the manifest is set up.
        Bundles.Initialize(false, "android", builtIn, null, VersionManagementType.Hash);
        Watch();
        SetUp();
        // The file in the program's folder has no hash in its name, unlike the one on the server.
        string address = new Uri($"{Folders.BuiltInBundles}/slot_common").AbsoluteUri;
        network.Replies[address] = network.Replies[$"{Folder}/slot_common_{HashOf("slot_common", "5")}"];
        Load("slot_common");
        Assert.Equal("start:slot! success:slot slot_common:True:slot_common", Run());
        Assert.Equal(address, network.Requests[^1]);
        // Found by its full name, and the question by short name follows the change.
        builtIn.SetStreamingAsset("slot_common.bundle.x", false);
        Assert.False(builtIn.IsStreamingAssetByName("slot_common"));
    }

    public class Thing : Component
    {
        /// <summary>
        /// Stored in the bundle with the template, so each copy carries it.
        /// </summary>
        public string label = "";
    }

    /// <summary>
    /// Answers by exact address from Replies and with a 404 for the rest. Requests lists each
    /// address in the order of asking, before it is known how the request ends.
    /// </summary>
    sealed class Network : IWebTransport
    {
        public readonly Dictionary<string, byte[]> Replies = [];
        public readonly List<string> Requests = [];

        /// <summary>The address at which patience ends.</summary>
        public string Silent { get; set; } = "";

        public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
        {
            lock (Requests)
                Requests.Add(request.Url);
            // Never answers by itself; only the caller's cancellation ends the wait, and it does
            // so with an exception.
            if (request.Url.EndsWith("slow"))
                await Task.Delay(Timeout.Infinite, stopped);
            // Ends as a request does whose time has run out, but without making the test wait for
            // it.
            if (request.Url == Silent)
                throw new OperationCanceledException();
            return Replies.TryGetValue(request.Url, out byte[]? body) ? new WebReply(200, body) : new WebReply(404, []);
        }
    }
}
