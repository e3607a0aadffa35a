/*
 * Opens the lobby with as many cards as the scene's name asks for. Find reads the number from the
 * name and builds a stand that carries it. Start puts a server of its own behind Web and begins
 * the program, and then Open loads the manifest, the posters and the top bar, makes up a player
 * and a list of slots, and loads the lobby scene last, when all that data is in place.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Opens the lobby with any number of cards, for a player who hasn't logged in.</summary>
public sealed class LobbyStand : Component
{
    public const string Prefix = "lobby-";

    public int cards;

    /// <summary>The scene for a name such as "lobby-60"; null for any other.</summary>
    public static SceneObject? Find(string name)
    {
        // For "lobby-60" the count is 60; "lobby-" and "lobby-big" have no number and give null.
        if (!name.StartsWith(Prefix, StringComparison.Ordinal) || !int.TryParse(name.AsSpan(Prefix.Length), out int count))
            return null;
        LobbyStand stand = Template.World<LobbyStand>(name);
        stand.cards = count;
        return stand.SceneObject;
    }

    protected override void Start()
    {
        ContentStore content = new(ContentStore.UsualFolder);
        content.MountBuiltIns();
        Web.Transport = new GameServer(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "lobby-server"),
            Clock = () => Clock.UtcNow,
            Seed = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
            Bundles = content,
        });
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        AppStartup.ProgramBegins();
        StartRoutine(Open(content.Version));
    }

    IEnumerator Open(string version)
    {
        bool isReady = false;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "lobby", "", version, _ => isReady = true);
        yield return Wait.Until(() => isReady);
        // Each load is yielded, so the top bar starts only after the posters have ended.
        foreach (BaseLoadingItem step in (BaseLoadingItem[])[new ABLoadingItem(Keltro.Util.AssetBundleName.SLOT_POSTERS), new TopUILoadingItem()])
            yield return step.Load(null, _ => { });
        GamePosterSystem.Instance.Initialize();
        // Initialize has to come first, because the options are used here without a null check.
        GamePosterSystem.Instance.PosterOptions!.jackpotRollingInfoList = [.. Machines.Select(GiveJackpots)];
        MyInfo.Update(new UserData { coin = 12_345_678, spins = 100, level = new LevelData { current = 12, xp = 640, next_xp = 1000 } });
        MyInfo.Update(new SlotListData { list = [.. Enumerable.Range(0, cards).Select(MakeSlot)] }, MySlotGame.DEFAULT_ORDER);
        GamePosterSystem.Instance.Preload();
        Scenes.Load(SceneSystem.LobbyScene);
    }

    /// <summary>
    /// Asks for the list anew at each use, so it follows the presets as they are at that moment.
    /// </summary>
    static List<SlotPosterItem> Machines => MyInfo.SlotGame.SlotPresetList!.FindShown();

    /// <summary>To every machine, so that all cards have something to count.</summary>
    static JackpotRollingInfo GiveJackpots(SlotPosterItem machine, int number) => new()
    {
        slotID = $"{machine.id}",
        jackpotCount = 3 - number % 3,
        jackpotNames = ["GRAND", "MAJOR", "MINOR"],
    };

    /// <summary>There are fewer machines than cards, so they come again and again.</summary>
    static SlotData MakeSlot(int number)
    {
        // With 20 machines, card 23 gets place 3. At least one machine must be shown, as the
        // remainder by zero throws.
        int place = number % Machines.Count;
        string mark = number < 2 ? "new" : "normal";
        // Places 5, 11, 17 and so on need level 99, out of reach for the player's 12. The lock
        // goes by place and not by card, so a machine that comes again is locked again.
        return new SlotData($"{Machines[place].id}") { mark = mark, ver = "0.1", unlock_level = place % 6 == 5 ? 99 : 1, progs = [1_234_567_890, 12_345_678, 345_678] };
    }
}
