/*
 * Fills the banner area for the current sea and offers a coin for a rewarded ad. Each enabling and
 * each change of sea restarts the banner routine, which waits for the sea's asset bundle and
 * builds a banner only at full stars. The coin runs through stateQueue: CheckRewardCoin asks the
 * server, CheckEnd waits for the closing animation. Callers of CheckRewardCoin wait on the shared
 * waitForComplete.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Tutorial;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.CustomYield;

public enum LobbyBannerUiState
{
    None = 0,
    CheckRewardCoin = 1,
    CheckEnd = 2,
}

/// <summary>The aquarium's right side: the banner of a story that was told, and the coin that offers a film.</summary>
public class LobbyBannerUI : Component
{
    public const string BannerTemplate = "SeaMissionBanner";
    public const string CoinClosing = "Reward_Close";

    public Transform root;
    public float showingDelay = 1;
    public SceneObject rewardCoin;
    public Button rewardCoinButton;
    [Plays(CoinClosing)] public Animator rewardCoinAnimator;

    readonly WaitForComplete waitForComplete = new();
    StateQueue<LobbyBannerUiState> stateQueue;
    Routine? loadMissionBannerRoutine;
    /// <summary>
    /// Starts at -1, which matches no sea, so the first banner is not taken for one already set.
    /// </summary>
    int currentSeaID = -1;
    Action? onSeaMissionBannerSet;
    MyOcean? ocean;

    public bool IsLoadingBanner => loadMissionBannerRoutine is { IsDone: false };

    /// <summary>
    /// A new call replaces the callback and stops the routine of the call before. While the
    /// component is inactive no routine is started; OnEnable asks again for the current sea.
    /// </summary>
    public void SetSeaMissionBanner(int seaID, Action? onSet)
    {
        onSeaMissionBannerSet = onSet;
        if (!MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot))
            return;
        StopRoutine(loadMissionBannerRoutine);
        if (IsActiveAndEnabled)
            loadMissionBannerRoutine = StartRoutine(SetMissionBannerRoutine(seaID));
    }

    public WaitForComplete CheckRewardCoin()
    {
        // Once the offer has reached CheckEnd the server is not asked again. The other branch
        // reports done at once, so that a caller who yields on the result is not held up.
        if (stateQueue.CurrentState != LobbyBannerUiState.CheckEnd && AdsSystem.Instance.IsLoaded(AdsPlacement.RewardKey))
        {
            waitForComplete.Ready();
            stateQueue.Add(LobbyBannerUiState.CheckRewardCoin);
        }
        else
        {
            waitForComplete.Done();
        }
        return waitForComplete;
    }

    public void OnRewardCoinClick() => Popups.AdsReward().Async().OnClose(CloseSpentCoin);

    public void Show() => root.SceneObject.SetActive(true);

    public void Hide() => root.SceneObject.SetActive(false);

    public void OnCurrentSeaChanged(int id, string seaName, int star) => SetSeaMissionBanner(id, null);

    protected override void Awake()
    {
        stateQueue = new(this);
        rewardCoin.SetActive(false);
        rewardCoinButton.clicked.Add(OnRewardCoinClick);
    }

    protected override void Start()
    {
        ocean = MyInfo.Ocean;
        ocean.OnCurrentSeaChanged += OnCurrentSeaChanged;
    }

    protected override void OnEnable() => SetSeaMissionBanner(MyInfo.Ocean.CurrentSeaID, null);

    /// <summary>
    /// Unsubscribes from the very object that Start subscribed to, and does nothing if Start never
    /// ran.
    /// </summary>
    protected override void OnDestroy() => ocean?.OnCurrentSeaChanged -= OnCurrentSeaChanged;

    void CloseSpentCoin()
    {
        // While the reward is still available the coin stays; only a spent one plays its closing
        // animation, for which CheckEndRoutine is waiting.
        if (!MyInfo.AdsReward.Available)
            rewardCoinAnimator.OrNull()?.SetTrigger(CoinClosing);
    }

    IEnumerator SetMissionBannerRoutine(int seaID)
    {
        if (currentSeaID == seaID)
            yield break;
        foreach (Transform old in root.Children)
            old.SceneObject.Destroy();
        string bundle = Keltro.Util.AssetBundleName.Sea(seaID);
        // Only polls, once a frame; the loading itself must be started elsewhere.
        while (AssetBundleSystem.Instance.GetLoadedAssetBundle(bundle) is null)
            yield return null;
        // Leaves currentSeaID unset, so a later call for the same sea tries again. The callback is
        // not called on this path.
        if (MyInfo.Ocean.CurrentStar != MyOcean.MAX_STARS)
            yield break;
        if (AssetBundleSystem.Instance.GetLoadedAssetBundle(bundle)!.GetSceneObject(BannerTemplate, root) is { } banner)
        {
            banner.Transform.ToLayer(SceneObject.Layer);
            banner.GetComponent<SeaMissionBanner>()?.Setup(GetComponentInParent<OceanManager>()!.SetHiddenStoryReplay);
        }
        currentSeaID = seaID;
        onSeaMissionBannerSet?.Invoke();
    }

    IEnumerator CheckRewardCoinRoutine()
    {
        float begin = Clock.Now;
        rewardCoin.SetActive(false);
        IRequest<AdsCheckResponse> request = NetworkSystem.HTTPRequester.AdsCheck();
        yield return request.WaitForResponse();
        if (request.isSuccess)
        {
            MyInfo.AdsReward.Update(request.data!.data);
            // The delay counts from before the request: with showingDelay at 1, a reply after 0.4
            // seconds waits 0.6 more, and one after 1.5 seconds does not wait.
            yield return Wait.Until(() => Clock.Now - begin >= showingDelay);
            rewardCoin.SetActive(MyInfo.AdsReward.Available);
            if (MyInfo.AdsReward.Available)
                stateQueue.Add(LobbyBannerUiState.CheckEnd);
        }
        // Reached after a failed request too, or the caller would wait for ever.
        waitForComplete.Done();
    }

    IEnumerator CheckEndRoutine()
    {
        // A normalized time of 1 is the end of the closing animation; hiding the coin sooner would
        // cut it off.
        yield return Wait.Until(() => rewardCoinAnimator is { State: CoinClosing, NormalizedTime: >= 1 });
        rewardCoin.SetActive(false);
    }
}
