namespace Pelmora.Desktop;

using System.Net.Sockets;
using Keltro.Net;
using Keltro.Popup;
using Keltro.Scene;
using Pelmora.Content;
using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.Server.Players;

/// <summary>The game from its first scene on. Unless it plays on another server, it brings one along.</summary>
sealed class Game : IDisposable
{
    readonly CommandLine line;
    readonly DrawingProcess drawing = new(ContentStore.UsualFolder);
    readonly ProgramContent content;
    readonly GameServer? server;
    readonly Task listening = Task.CompletedTask;

    /// <summary>Gets content and server ready on other threads, while the window opens.</summary>
    /// <param name="clock">The host's, so that server and game have the same time.</param>
    /// <exception cref="FormatException">The other server can't be used; with words for the player.</exception>
    /// <param name="arrange">Changes how the server is set up.</param>
    public Game(CommandLine line, Func<DateTimeOffset> clock, Func<ServerOptions, ServerOptions>? arrange = null)
    {
        this.line = line;
        drawing.Prepare();
        content = new ProgramContent(ContentStore.UsualFolder, drawing.Draw, names => drawing.DrawAhead(names, Haste.Ahead));
        if (line.Server is { } other)
        {
            ServerSettings.Current.MoveTo(other);
            return;
        }
        if (line.IsWholeGame)
        {
            drawing.DrawAhead(content.Store.MissingOf(FirstHour.Beginning), Haste.Soon);
            drawing.DrawAhead(content.Store.MissingOf(FirstHour.Later), Haste.Ahead);
        }
        ServerOptions options = OptionsFor(line, content.Store, clock);
        server = new GameServer(arrange?.Invoke(options) ?? options);
        listening = Task.Run(server.Start);
    }

    /// <summary>The one that it has brought along.</summary>
    public GameServer? Server => server;

    /// <summary>False for some seconds of the very first start, while the title is being drawn.</summary>
    public bool CanBegin => content.IsFirstDone;

    /// <param name="testScene">Takes the place of the first scene.</param>
    public void Begin(TestScene? testScene = null)
    {
        content.WaitForFirst();
        Scenes.Source = content.FindScene;
        try { listening.GetAwaiter().GetResult(); }
        catch (Exception problem) when (problem is IOException or SocketException)
        {
            throw new NotSupportedException($"The game can't reach its own server on this machine; perhaps a firewall forbids it. {problem.Message}", problem);
        }
        if (server is not null)
            ServerSettings.Current.MoveTo(new Uri(server.Address));
        Scenes.Loaded += GiveBackMemory;
        content.Store.LargeOneDrawn += GiveBackMemory;
        StandIns.DeviceLinks.LaunchUrl = line.Link ?? "";
        BaseScene.OnRuntimeMethodLoad();
        if (line.HasTools)
        {
            content.WaitForAll();
            DeveloperOverlay.Open();
        }
        if (testScene is not null)
            TestSceneStart.Begin(testScene);
        else if (line is { Slot: { } slot, Bench: null })
            SlotStage.Begin(slot);
        else
            Scenes.Load(SceneSystem.SplashScene);
    }

    /// <summary>Between two scenes nothing moves but the loading screen, so nobody notices the time that it takes.</summary>
    static void GiveBackMemory(string scene)
    {
        // These pictures are more than half of all that would else stay on the graphics side inside a machine.
        string title = TitleContent.Bundle.Name, lobby = LobbyScenes.Bundle.Name, posters = MachinePosters.Bundle.Name;
        TextureStore.Resting = scene switch
        {
            SceneSystem.SplashScene or SceneSystem.IntroScene => [],
            SceneSystem.LoadingScene => [lobby, posters],
            SceneSystem.LobbyScene => [title],
            _ => [title, lobby, posters],
        };
        if (scene == SceneSystem.LoadingScene)
            GiveBackMemory();
    }

    static void GiveBackMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);

        // Drawings leave much behind that only their finalizers free.
        GC.WaitForPendingFinalizers();
        SystemLibraries.GiveBackFreedMemory();
    }

    public static ServerOptions OptionsFor(CommandLine line, ContentStore content, Func<DateTimeOffset> clock) => new()
    {
        DataFolder = Path.Combine(Folders.Root, "server"),
        Clock = clock,
        Seed = line.Seed,
        Bundles = content,
        IsForDevelopers = line.IsForDevelopers,
        OpenMachine = line.Machine,
        // These ways lead past the lobby, where a newcomer would get his coins.
        Newcomer = line.TestScene is not null ? Tester.Receive : line is { Slot: null, Bench: null } ? null : ReceiveAtMachine,
    };

    /// <summary>Who asks for a machine wants to see that machine first, and no news of the house.</summary>
    static void ReceiveAtMachine(Player newcomer)
    {
        Welcome.SkipLessons(newcomer);
        newcomer.Settings[VipOpenPopup.KEY_IS_VIP_OPENED] = "1";
    }

    public void Dispose()
    {
        server?.Stop().GetAwaiter().GetResult();
        drawing.Dispose();
    }
}
