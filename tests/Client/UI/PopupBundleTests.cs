/*
 * Checks popups that come out of asset bundles: how a bundle is fetched and released, what happens
 * when it or the popup can't be had, and what is reported then. The constructor puts one bundle on
 * a shelf that answers downloads, holding a proper popup and a plain object. Watch notes the
 * events of a popup under a letter, and Run lets time pass and returns the notes in order. A
 * single Host.Step, by contrast, stops while the download is still under way.
 */
namespace Pelmora.Tests;

using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

public sealed class PopupBundleTests : PopupTest
{
    const string Url = "http://cdn/popup_a";

    readonly BundleShelf shelf = new();

    public PopupBundleTests()
    {
        SceneObject template = SceneObject.Blueprint("APopup", rect: true);
        template.AddComponent<WakingPopup>();
        shelf.Add(Url, "popup_a", template, SceneObject.Blueprint("Plain"));
    }

    static AssetBundleSystem Bundles => AssetBundleSystem.Instance;

    public override void Dispose()
    {
        base.Dispose();
        shelf.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_popup_fetches_its_bundle_and_lets_go_of_it(bool isAsync)
    {
        PopupObject<WakingPopup> popup = Watch(Queue.Open<WakingPopup>(Url, "popup_a", "APopup")!, "A");
        if (isAsync)
            popup.Async();
        Host.Step();
        // The popup counts as open while its bundle is still on the way, and the indicator covers
        // the wait.
        Assert.Equal((true, true), (Queue.IsOpen("APopup"), Indicator.IsActiveAndEnabled));
        Assert.Equal("init:A open:A", Run());
        // The popup has to sit below its own canvas, named after it, when Awake runs.
        Assert.Equal("APopup", popup.GetPopup()!.wokenUnder);
        // Nobody else holds the bundle, so it is released once the popup has been made.
        Assert.Null(Bundles.GetLoadedAssetBundle("popup_a"));
        Assert.Null(Queue.Open<WakingPopup>("popup_a", "APopup")!.GetPopup());
    }

    [Fact]
    public void A_bundle_that_others_use_stays()
    {
        Watch(Queue.Open<WakingPopup>(Url, "popup_a", "APopup")!.Async(), "A");
        Host.Step();
        AssetBundle? mine = null;
        // Asks for the same bundle while the popup's download is under way. This second holder has
        // to keep it loaded when the popup lets go of its share.
        Bundles.Load(AssetBundleLoadType.Load, Url, "popup_a", (_, bundle) => mine = bundle, null, AssetBundleSystem.VersionManagementType.None);
        Run();
        Watch(Queue.Open<WakingPopup>(Url, "popup_a", "APopup")!, "B");
        // Opened without an address, this popup relies on the bundle being loaded already.
        Watch(Queue.Open<WakingPopup>("popup_a", "APopup")!, "C");
        Assert.Equal("init:B open:B init:C open:C", Run());
        Assert.Same(mine, Bundles.GetLoadedAssetBundle("popup_a"));

        Queue.AddCachedPopup<WakingPopup>(mine!, "APopup");
        PopupBehaviour kept = Queue.GetCachedPopup("APopup")!;
        Queue.AddCachedPopup<WakingPopup>(mine!, "APopup");
        Assert.Same(kept, Queue.GetCachedPopup("APopup"));
        // Still empty, so Awake has not run on the cached popup; waking without a parent would
        // have left "nothing".
        Assert.Equal("", ((WakingPopup)kept).wokenUnder);
        PopupObject<WakingPopup> popup = Watch(Queue.Open<WakingPopup>(mine!, "APopup")!.Cache(), "D");
        Run();
        Assert.Same(kept, popup.GetPopup());
    }

    [Theory]
    [InlineData("http://cdn/nothing", "popup_b", "APopup")]
    [InlineData(Url, "popup_a", "Missing")]
    [InlineData(Url, "popup_a", "Plain")]
    public void A_popup_that_can_not_be_had_reports_its_end(string url, string bundle, string name)
    {
        Watch(Queue.Open<WakingPopup>(url, bundle, name)!, "A");
        Watch(Queue.Open<WakingPopup>(Url, "popup_a", "APopup")!, "B");
        // The failed popup still reports its closing and leaves the queue, or B would wait behind
        // it for good.
        Assert.Equal("error:A closing:A close:A init:B open:B", Run(3));
        // B is the one left in the queue. An object without a popup is logged as an error, the
        // other two failures are not.
        Assert.Equal((1, name == "Plain" ? 1 : 0), (Queue.Count, TakeErrors().Length));
    }

    /// <summary>The game tells of a lost connection by itself, but neither twice nor when something else is wrong.</summary>
    [Theory]
    [InlineData("http://cdn/nothing", "popup_b", false, "lost")]
    [InlineData("http://cdn/nothing", "popup_b", true, "error")]
    [InlineData(Url, "popup_a", false, "")]
    public void A_popup_that_does_not_come_is_told_of_once(string url, string bundle, bool isHandled, string story)
    {
        PopupObject<WakingPopup> popup = Queue.Open<WakingPopup>(url, bundle, "Missing")!.OnLost(() => Story.Add("lost"));
        if (isHandled)
            popup.OnError(() => Story.Add("error"));
        Assert.Equal(story, Run(3));
        TakeErrors();
    }

    /// <summary>Whoever tests content hears of its gaps, and of nothing that a bad line keeps back.</summary>
    [Fact]
    public void A_popup_is_missed_unless_its_bundle_is_lost_on_the_way()
    {
        BundleManifest manifest = new();
        manifest.Add("popup_a.bundle", default);
        // Listed in the manifest but never put on the shelf, so the fetch fails although the
        // content is said to exist.
        manifest.Add("popup_lost.bundle", default);
        BundleWriter list = new("assetbundles_1", default);
        list.Add(BundleManifest.Path, manifest);
        shelf.Add("http://cdn/any/1/assetbundles_1", list);
        shelf.Add("http://cdn/any/1/popup_a.bundle", "popup_a", SceneObject.Blueprint("Other"));
        // The "any" here and the "1" in the next call recur in the paths on the shelf; if they
        // differ, neither the manifest nor the bundle is found.
        Bundles.Initialize(false, "any", null, new NetConfig(0, 1, 0), AssetBundleSystem.VersionManagementType.Hash);
        Bundles.SetupRemoteManifest("http://cdn", "1", "", "1", Assert.True);
        Run();
        using MissList misses = new();
        Queue.Open<WakingPopup>("http://cdn", "popup_a", "NotInBundle");
        Queue.Open<WakingPopup>("http://cdn", "popup_lost", "Lost");
        Queue.Open<WakingPopup>("http://cdn", "popup_unknown", "InNoBundle");
        Run(3);
        // The name is the first quoted part of each line. The lost bundle is absent, as the
        // manifest knows it; the unknown one counts as a gap in the content.
        Assert.Equal(["NotInBundle", "InNoBundle"], misses.Lines.Select(line => line.Split('"')[1]));
    }

    [Fact]
    public void A_download_that_nobody_waits_for_any_more_leaves_nothing()
    {
        Watch(Queue.Open<WakingPopup>(Url, "popup_a", "APopup")!, "A");
        Host.Step();
        // Cleared in the middle of the download, whose arrival must then neither open the popup,
        // keep the bundle nor hold back input.
        Queue.Clear(true, true);
        Assert.Equal("", Run());
        Assert.Null(Bundles.GetLoadedAssetBundle("popup_a"));
        Assert.True(IsInputFree);
    }

    public sealed class WakingPopup : PopupBehaviour
    {
        [NotAuthored] public string wokenUnder = "";

        /// <summary>
        /// Keeps the parent's name at the moment of waking, which can't be read off the popup
        /// later. An empty string means that Awake has not run.
        /// </summary>
        protected override void Awake() => wokenUnder = Transform.Parent?.Name ?? "nothing";
    }
}
