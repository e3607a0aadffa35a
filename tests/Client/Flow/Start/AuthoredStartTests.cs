/*
 * Runs the start of the game against a server in the same process, with scenes and bundles from
 * the content folder. The constructor puts its own transport, scene source and server settings in
 * the global places and loads the splash scene, and Dispose puts the saved ones back. The tests
 * that play the start let the host's time run until some words are on the screen, then press them
 * with a simulated finger, so they meet labels and buttons as a player does.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.Scene;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;

/// <summary>The start with the content as players get it: what they see can be pressed, and does what it says.</summary>
public class AuthoredStartTests : GameTest
{
    /// <summary>Drawn pictures stay from run to run.</summary>
    static readonly string folder = Checkout.ContentFolder();

    /// <summary>
    /// Field initialisers run before any constructor body, the base's included, so these three hold
    /// the globals as they were before the test changed them.
    /// </summary>
    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;
    readonly Func<string, SceneObject?> source = Scenes.Source;
    readonly GameServer server;

    public AuthoredStartTests()
    {
        ProgramContent content = new(folder);
        content.WaitForFirst();
        server = new GameServer(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "server"),
            Clock = () => Host.UtcNow,
            Seed = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
            Bundles = content.Store,
        });
        (Web.Transport, Scenes.Source) = (server, content.FindScene);
        // A new object takes the place of the saved one before MoveTo is called, so the settings
        // that Dispose puts back keep their own address.
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        BaseScene.OnRuntimeMethodLoad();
        Scenes.Load(SceneSystem.SplashScene);
    }

    public override void Dispose()
    {
        // The base is torn down while this test's server and scenes are still in place; the
        // globals come back after that.
        base.Dispose();
        (Web.Transport, ServerSettings.Current, Scenes.Source) = (network, settings, source);
        GC.SuppressFinalize(this);
    }

    /// <summary>Or it would have to wait for all the rest.</summary>
    [Theory]
    [InlineData(SceneSystem.SplashScene)]
    [InlineData("LoadingIndicator")]
    public void The_first_picture_needs_no_other_bundle(string name)
    {
        SceneObject template = BuiltIn.Load<SceneObject>(name)!;
        Sprite?[] sprites = [.. template.GetComponentsInChildren<Image>(true).Select(image => image.Sprite), .. template.GetComponentsInChildren<Particles>(true).SelectMany(effect => effect.sprites)];
        // An image without a sprite yields null here, which is not "title", so an empty picture
        // fails too.
        Assert.All(sprites, sprite => Assert.Equal("title", sprite?.Address.Bundle));
        Assert.Empty(template.GetComponentsInChildren<Text>(true));
    }

    [Fact]
    public void A_failed_start_can_be_tried_again()
    {
        // The refusal has to hit the first try alone: the second PLAY AS GUEST must reach the
        // lobby, and nothing here takes the fault out.
        server.Faults.Add(new Fault(FaultKind.Refuse, "version") { Error = "no" });
        Host.Run(1);
        Assert.Equal(SceneSystem.SplashScene, Scenes.Active);
        PressWhenSeen("PLAY AS GUEST");
        PressWhenSeen("RELOAD");
        PressWhenSeen("PLAY AS GUEST");
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LobbyScene && !LoadingScreenSystem.Instance.IsLoading, 60));
    }

    [Fact]
    public void What_was_lost_is_told_before_the_lobby()
    {
        SlotGame.IO.DataLosses.Report("Your saved game was damaged");
        PressWhenSeen("PLAY AS GUEST");
        Assert.True(Host.RunUntil(() => Find("Your saved game was damaged") is not null, 60));
        // Ten more seconds without an answer show that the notice holds the start until OK is
        // pressed.
        Host.Run(10);
        Assert.NotEqual(SceneSystem.LobbyScene, Scenes.Active);
        PressWhenSeen("OK");
        Assert.True(Host.RunUntil(() => Scenes.Active == SceneSystem.LobbyScene, 60));
    }

    [Fact]
    public void A_question_has_an_answer_on_each_button()
    {
        Host.RunUntil(() => Find("PLAY AS GUEST") is not null, 60);
        // One question for each button, because an answer uses the popup up. "yes no" at the end
        // proves that each button ran its own action, and ran it once.
        Popups.WarningConfirm("Really?", "", false, () => Story.Add("yes"), () => Story.Add("no"));
        PressWhenSeen("YES");
        Host.Run(1);
        Popups.WarningConfirm("Really?", "", false, () => Story.Add("yes"), () => Story.Add("no"));
        PressWhenSeen("NO");
        Host.Run(1);
        Assert.Equal("yes no", Story.Take());
    }

    /// <summary>Puts a finger on the words, once they are on the screen and nothing lies over them.</summary>
    void PressWhenSeen(string words)
    {
        Text? label = null;
        Assert.True(Host.RunUntil(() => (label = Find(words)) is not null, 60), $"There is no \"{words}\" in {Scenes.Active}");
        Host.Run(1);
        // Taken after the extra second, so a label that was still moving is pressed where it
        // stands now.
        Vector3 seen = label!.Canvas!.camera!.WorldToScreen(label.Transform.Position);
        Vector2 place = new(seen.X, seen.Y);
        Host.Input.SetFinger(1, true, place);
        Host.Step(2);
        Host.Input.SetFinger(1, false, place);
        Host.Step(2);
    }

    /// <summary>
    /// The whole content must match, and hidden labels with the same words don't count. Null when
    /// there is none yet.
    /// </summary>
    static Text? Find(string words) => SceneObject.FindAll<Text>().Find(text => text.Content == words && text.SceneObject.ActiveInHierarchy);
}
