namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Keltro.Lobby;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Scene;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

/// <summary>
/// Goes to a machine without title and lobby, for those who work on what is around it: <c>--slot 1012</c>, or <c>--slot 1012-3</c> to
/// let it spin by itself, beginning with the third scenario of its sheet.
/// </summary>
public sealed class SlotStage : Component
{
    const float Pause = 0.8f;

    string slotID = "";
    int scenario = -1;

    public static void Begin(string slot)
    {
        SlotStage stage = new SceneObject("way to the machine").AddComponent<SlotStage>();
        stage.SceneObject.KeepAcrossScenes();
        string[] parts = slot.Split('-');
        stage.slotID = parts[0];
        if (parts.Length > 1 && int.TryParse(parts[1], out int wanted))
            stage.scenario = wanted;
    }

    protected override void Start() => StartRoutine(GoToMachine());

    IEnumerator GoToMachine()
    {
        yield return WaitingTitle.Show();
        LoadingScreenSystem.Instance.PreloadAndCaching(_ => { });
        bool isReady = false;
        yield return Load(ListSteps(), () => isReady = true);
        if (!isReady)
            yield break;
        SceneSystem.LoadGame(slotID, MakePoster(slotID));
        while (!SceneSystem.IsGameSceneInActive || LoadingScreenSystem.Instance.IsLoading)
            yield return null;
        StartRoutine(Load(ListStepsForLobby(), null));
        if (scenario >= 0)
            yield return Play(SceneObject.FindFirst<SlotMachine>()!);
    }

    static IEnumerator Load(BaseLoadingItem[] steps, Action? done)
    {
        foreach (BaseLoadingItem step in steps)
        {
            string? error = null;
            yield return step.Load(null, result => error = result.success ? null : $"{step.Name}: {result.error}");
            if (error is not null)
            {
                Log.Error(error);
                yield break;
            }
        }
        done?.Invoke();
    }

    /// <summary>What the title would load, as far as machines, and the rewards and purchases over them, need it.</summary>
    static BaseLoadingItem[] ListSteps()
    {
        IGameRequests server = NetworkSystem.HTTPRequester;
        HTTPHandler handler = NetworkSystem.HTTPHandler;
        return
        [
            new HTTPLoadingItem<GetAssetFileResponse>(() => server.GetAssetFile(AssetBundleName.ReadPlatformName()), handler.Do),
            new ABManifestLoadingItem(), new LoginLoadingItem(), new SettingsLoadingItem(),
            new HTTPLoadingItem<ProfileResponse>(() => server.Profile(), handler.Do),
            new ABFishLoadingItem(), new ABFishIconLoadingItem(), new ProfileIconLoadingItem(), new SeaProfileIconLoadingItem(), new SlotIconLoadingItem(),
            new ABLoadingItem(AssetBundleName.EFFECT), new TopUILoadingItem(), new GameBottomUILoadingItem(), new VipBonusBadgeLoadingItem(),
            LoadingRequests.Posters(1),
        ];
    }

    /// <summary>The rest of it, for who goes on to the lobby and the sea. What the popups of the first moment need comes first.</summary>
    static BaseLoadingItem[] ListStepsForLobby()
    {
        IGameRequests server = NetworkSystem.HTTPRequester;
        HTTPHandler handler = NetworkSystem.HTTPHandler;
        return
        [
            new NotificationInitializeLoadingItem(), new GameBottomUILoadingItem(), new VipBonusBadgeLoadingItem(),
            new PurchaseInitLoadingItem(), new AdsInitializingLoadingItem(),
            LoadingRequests.SeaList(), LoadingRequests.SeaMine(), LoadingRequests.FishBookList(), LoadingRequests.SwimmerBookList(),
            LoadingRequests.SeaItemList(), LoadingRequests.OceanBonus(),
            new HTTPLoadingItem<PiggyBankResponse>(() => server.PiggyBank(), handler.Do), new HTTPLoadingItem<VipResetResponse>(() => server.VipReset(), handler.Do),
            LoadingRequests.SeaStory(), new ABFishLoadingItem(), new ABFishIconLoadingItem(), LoadingRequests.ExtraBenefitsButtons(),
            new TutorialLoadingItem(), new ProfileFirstPicLoadingItem(),
        ];
    }

    /// <summary>As the card in the lobby would bring it along.</summary>
    static SlotCardSkin MakePoster(string slotID)
    {
        const float SizeInLobby = 1.1f;
        SlotCardSkin card = new SceneObject("poster", rect: true).AddComponent<SlotCardSkin>();
        card.posterRoot = new SceneObject("place", card.Transform, rect: true).Transform;
        card.posterRoot.LocalScale = new Vector3(SizeInLobby, SizeInLobby, 1);
        card.UpdateContent(null, new SlotCardInfo { slotData = new SlotData { slotid = slotID }, posterItem = new() });
        return card;
    }

    IEnumerator Play(SlotMachine machine)
    {
        while (machine.Exists())
        {
            if (machine.CurrentState == SlotMachineState.IDLE && !machine.IsPause())
            {
                yield return Wait.Seconds(Pause);
                CheatInfo.cheatkey = scenario > 0 ? scenario : -1;
                machine.StartSpin();
                yield return null;
                yield return null;
                (scenario, CheatInfo.cheatkey) = (0, -1);
            }
            yield return null;
        }
    }
}
