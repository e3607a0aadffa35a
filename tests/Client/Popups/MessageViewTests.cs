/*
 * Runs the message popups against real bundles, which an in-process GameServer delivers in place
 * of the web transport. The constructor prepares built-in content, server address, popup system
 * and bundle manifest, in that order, and waits until the manifest is there, because the popups
 * are fetched through it. Tests open a popup by a short name, act on it through simulated touches,
 * the back key or passing time, and read the outcome from Story. Dispose puts the shared transport
 * and settings back for other tests.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Net;
using Keltro.Popup;
using Keltro.UI;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;

/// <summary>The messages as players get them: opened by name from their bundles, and ended by a finger, a key, or time.</summary>
public class MessageViewTests : GameTest
{
    const string Cross = "close", Anywhere = "";

    /// <summary>Drawn pictures stay from run to run.</summary>
    static readonly ContentStore content = new(
        Checkout.ContentFolder("messages"),
        [SharedBundle.Bundle, MessagePopups.UniqueWarning, StockPopups.Bundle, MessagePopups.MissionPassOpen, MessagePopups.TidorBlitz, MessagePopups.CollectAll, MessagePopups.Highlight],
        $"{typeof(MessagePopups).Module.ModuleVersionId} {typeof(Popups).Module.ModuleVersionId}");

    /// <summary>
    /// Field initializers run before the constructor body, so these two hold the values from before
    /// the constructor replaces them.
    /// </summary>
    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;

    public MessageViewTests()
    {
        AuthoredTypes.Register(typeof(Popups).Assembly);
        content.MountBuiltIns();
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        // The server takes its time from Host, so its clock moves with the simulated one, and the
        // fixed seed makes runs repeatable.
        Web.Transport = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "server"), Clock = () => Host.UtcNow, Seed = 1, Newcomer = Pelmora.Server.Data.Welcome.SkipLessons, Bundles = content });
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        AssetBundleSystem.Instance.Initialize(false, "android", null, new NetConfig(0, 1, 0), AssetBundleSystem.VersionManagementType.Hash);
        bool isReady = false;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "any", "", content.Version, success => isReady = success);
        // The callback reports success later, while Host runs; a manifest that fails leaves
        // isReady false and stops the test here.
        Assert.True(Host.RunUntil(() => isReady));
    }

    public override void Dispose()
    {
        // The base class is torn down first, while the replaced transport and settings are still
        // in place.
        base.Dispose();
        (Web.Transport, ServerSettings.Current) = (network, settings);
        BuiltIn.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Each message is opened three times: ended by its button, ended by the back key, and left
    /// alone for 30 seconds. The expected text holds "ok" just where the button confirms something,
    /// so closing "all" by its cross gives "close" alone. The last column tells whether time ends
    /// it.
    /// </summary>
    [Theory]
    [InlineData("unique", "OK", "close", true)]
    [InlineData("howto", "GOT IT!", "close", false)]
    [InlineData("pass", "LET'S GO!", "close", true)]
    [InlineData("blitz", "GOT IT!", "close", false)]
    [InlineData("all", "COLLECT ALL", "ok close", false)]
    [InlineData("all", Cross, "close", false)]
    [InlineData("highlight", Anywhere, "close", false)]
    public void A_message_ends_as_the_player_wants(string name, string button, string told, bool goesByItself)
    {
        Open(name);
        Host.Run(1);
        Press(button);
        Assert.Equal(told, Ended());

        Open(name);
        Host.Run(1);
        // The back key has to give "close" without "ok" in all cases, even for the message that
        // collects rewards.
        BackButtonSystem.Instance.Back();
        Assert.Equal("close", Ended());

        Open(name);
        Host.Run(30);
        // Ended can't be used here, as it demands an empty popup system and some messages are
        // meant to be still open.
        Assert.Equal(goesByItself ? "close" : "", Story.Take());
    }

    [Fact]
    public void A_warning_names_who_is_there_already()
    {
        PopupObject<InstantMessagePopup> request = Popups.UniqueSwimmerWarning("Captain Coral");
        Assert.True(Host.RunUntil(() => request.GetPopup().Exists(), 20));
        Assert.Equal("\" Captain Coral \"", request.GetPopup()!.messageText!.Content);
    }

    /// <summary>Whatever lies between it and the screen has its own scale.</summary>
    [Fact]
    public void A_highlighted_part_shows_where_it_was_and_as_large()
    {
        RectTransform bar = (RectTransform)new SceneObject("bar", rect: true).Transform, origin = bar.Box("level", 200, 50).At(90, 40);
        // The tiny scale on the parent makes the origin's world size differ from its local size; a
        // copy that took over just the local values would show up at another place and size.
        bar.LocalScale = new Vector3(0.007f);
        HighlightObjectInfo info = new(origin, HighlightVisibleType.Alpha, true);
        PopupObject<HighlightPopup> request = Popups.Highlight(info, null);
        Assert.True(Host.RunUntil(() => request.GetPopup().Exists(), 20));
        Host.Run(0.5);
        Assert.Equal(Corner(origin), Corner(info.clonedTransform!));

        // The upper right corner in world space depends on position, size and scale together, so
        // comparing this one point covers them all. Rounding to four decimals takes up float
        // error.
        static (double, double) Corner(RectTransform rect)
        {
            Vector3 corner = rect.TransformPoint(new Vector3(rect.Rect.Max, 0));
            return (Math.Round(corner.X, 4), Math.Round(corner.Y, 4));
        }
    }

    void Open(string name)
    {
        switch (name)
        {
            case "unique": Watch(Popups.UniqueSwimmerWarning("Captain Coral")); break;
            case "howto": Watch(Popups.InventoryHowto()); break;
            case "pass": Watch(Popups.MissionPassOpen()); break;
            case "blitz": Watch(Popups.TidorBlitzInfo()); break;
            case "all": Watch(Popups.MissionPassCollectAll(() => Story.Add("ok"))); break;
            case "highlight":
                RectTransform part = (RectTransform)new SceneObject("part", rect: true).Transform;
                // This popup is given its own callback that writes "close", so Watch is told not
                // to add a second one, which would record the word twice.
                Watch(Popups.Highlight(new HighlightObjectInfo(part, HighlightVisibleType.Active, true), () => Story.Add("close")), tellsItself: true);
                break;
        }
    }

    void Watch<T>(PopupObject<T> request, bool tellsItself = false) where T : PopupBehaviour
    {
        if (!tellsItself)
            request.OnClose(() => Story.Add("close"));
        // Loading from the bundle takes time, so this waits up to 20 seconds until the popup is
        // there, active and enabled.
        Assert.True(Host.RunUntil(() => request.GetPopup() is { IsActiveAndEnabled: true }, 20), "The popup doesn't open");
    }

    string Ended()
    {
        // One second leaves room for a closing animation; the count then proves that nothing is
        // left open.
        Host.Run(1);
        Assert.Equal(0, PopupSystem.Instance.Count);
        return Story.Take();
    }

    /// <summary>Puts a finger on a button with these words or this name, or somewhere on the popup.</summary>
    void Press(string button)
    {
        PopupBehaviour popup = SceneObject.FindFirst<PopupBehaviour>()!;
        // An empty name means a point 300 right of and 200 above the popup's own origin. Otherwise
        // exactly one button must match by object name or by its text, since Single throws on none
        // or several.
        Vector3 goal = button == Anywhere ? popup.Transform.TransformPoint(new Vector3(300, 200, 0)) : MiddleOf(
            popup.GetComponentsInChildren<Button>().Single(b => b.Name == button || b.GetComponentInChildren<Text>()?.Content == button).RectTransform);
        Vector3 seen = PopupSystem.Instance.Camera.WorldToScreen(goal);
        Vector2 place = new(seen.X, seen.Y);
        Host.Input.SetFinger(1, true, place);
        // The finger stays down for two steps before it is lifted at the same place, so that down
        // and up are seen in separate steps.
        Host.Step(2);
        Host.Input.SetFinger(1, false, place);
        Host.Step(2);
    }

    static Vector3 MiddleOf(RectTransform rect) => rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
}
