namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Keltro;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.AssetBundle;

/// <summary>
/// Shows a full sea without logging in: <c>--scene sea-1</c>. With "-intro", "-story" or "-food" behind that, it plays these;
/// <c>sea-kinds</c> lines up every model.
/// </summary>
public sealed class SeaStage : Component
{
    const string Kinds = "kinds";

    public int sea;
    public string show = "";
    public OceanView view = null!;

    public static IEnumerable<DeveloperScene> All =>
    [
        .. from plan in Seas.All
           from show in (string[])["", "intro", "story", "food"]
           select new DeveloperScene($"sea-{plan.Id}-{show}".TrimEnd('-'), () => Build(plan.Id, show)),
        new("sea-kinds", () => Build(1, Kinds)),
    ];

    public bool IsReady { get; private set; }

    public static SceneObject Build(int sea, string show = "")
    {
        SeaStage stage = Template.World<SeaStage>("sea stage");
        stage.sea = sea;
        stage.show = show;
        stage.view = stage.Aquarium().Hidden();
        return stage.SceneObject;
    }

    /// <summary>Gives the player this sea with these fish, by their numbers.</summary>
    public static void Stock(int sea, params (int Id, int Count)[] fish)
    {
        MyInfo.Ocean.UpdateSeaList([new SeaData { sea = sea }]);
        MyInfo.Ocean.UpdateSeaMine(new SeaMineData { sea = sea });
        MyInfo.Ocean.UpdateSeaItemList(sea, new SeaItemListData
        {
            placed = new SeaItemListItemsData
            {
                types = [.. fish.Select(kind => $"{FishKinds.Get(kind.Id).Type}")],
                ids = [.. fish.Select(kind => kind.Id)],
                cnts = [.. fish.Select(kind => kind.Count)],
            },
        });
    }

    protected override void Start()
    {
        ContentStore content = new(ContentStore.UsualFolder);
        content.MountBuiltIns();
        Web.Transport = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "sea-server"), Clock = () => Clock.UtcNow, Seed = 1, Newcomer = Pelmora.Server.Data.Welcome.SkipLessons, Bundles = content });
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        AppStartup.ProgramBegins();
        StartRoutine(Open(content.Version));
    }

    /// <summary>Sixty, which is as many as any sea holds.</summary>
    internal static (int Id, int Count)[] FullStock(int sea) => sea switch
    {
        1 => [(1, 10), (2, 6), (3, 10), (4, 6), (5, 6), (6, 5), (8, 4), (9, 3), (13, 3), (18, 2), (20, 2), (11, 1), (101, 1), (102, 1)],
        2 => [(7, 12), (10, 7), (12, 7), (14, 6), (15, 6), (17, 5), (4, 5), (16, 2), (21, 3), (22, 2), (23, 2), (24, 1), (103, 1), (104, 1)],
        _ => [(3, 10), (1, 10), (6, 8), (19, 5), (18, 5), (25, 4), (26, 5), (27, 4), (28, 3), (29, 3), (30, 1), (106, 1), (107, 1)],
    };

    IEnumerator Open(string version)
    {
        bool isLoaded = false;
        Stock(sea, show == Kinds ? [] : FullStock(sea));
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "sea", "", version, _ => FishSystem.Instance.Load(sea, _ => isLoaded = true, null));
        yield return Wait.Until(() => isLoaded);
        view.SceneObject.SetActive(true);
        view.Setup(sea, () => show == "intro");
        yield return Wait.Until(() => view.Sea is not null);
        if (show == Kinds)
        {
            LineUp();
            yield break;
        }
        view.UpdateFishes();
        view.SetSeaMode(SeaMode.Full);
        view.PlayBGM();
        view.ZoomIn(0);
        view.ZoomDefault(3);
        IsReady = true;
        yield return Wait.Seconds(4);
        if (show == "intro")
            yield return view.Sea!.ShowIntroRoutine();
        if (show == "story")
            yield return view.Sea!.ShowHiddenStoryRoutine();
        while (show == "food")
        {
            float depth = view.FlockRoot.GetCenterZOfSmallFlocks();
            FishFood food = view.FeedFishFood(depth + 0.75f, depth + 1);
            view.FlockRoot.SetFishFood(food, null);
            yield return Wait.Seconds(food.LifeTime * 2);
            view.ReturnFishFood(food);
        }
    }

    void LineUp()
    {
        const int Columns = 8;
        view.Sea!.DepthRoot.SceneObject.SetActive(false);
        view.Sea.npcRoot!.SceneObject.SetActive(false);
        foreach ((int i, FishKind kind) in FishKinds.All.Index())
        {
            Transform fish = FishSystem.Instance.GetFish(kind.Type, kind.Id, true)!.Transform;
            fish.LocalScale /= 260;
            fish.Position = new Vector3((i % Columns - 3.6f) * 1.48f, 2.8f - i / Columns * 1.12f, 0);
            fish.Euler = new Vector3(0, -100 + fish.Position.X * 5.5f, 0);
        }
    }
}
