/*
 * Keeps the latest state of each ad placement, and passes changes on to the log, the sound and a
 * single callback. Load and Show give the placement's name to the service, which answers through
 * the IAdsListener methods; these turn the name back into a placement, and every change goes
 * through SetState. OnInitialize chooses the service and hands it this object as the listener.
 */
namespace Keltro;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Ads that the player watches for a reward.</summary>
public class AdsSystem : CanvasSingleton<AdsSystem>, IAdsListener
{
    readonly Dictionary<AdsPlacement, AdsState> adsStates = [];
    readonly bool testMode = true;
    AdsLog? adsLog;
    Action<AdsPlacement, AdsState>? onAdsStateChanged;

    /// <summary>The desktop's own films, unless another service is set before the layer is initialised.</summary>
    [field: NotAuthored]
    public IAdsService? Service { get; set; }

    public void Load()
    {
        if (Service is { IsInitialized: true })
            Load(AdsPlacement.RewardKey);
    }

    public void Load(AdsPlacement placement)
    {
        // A load that is under way isn't asked for twice. A placement without an entry counts as
        // AdsState.None and may load.
        if (placement == AdsPlacement.None || adsStates.GetValueOrDefault(placement) == AdsState.Load)
            return;
        SetState(placement, AdsState.Load);
        Service?.Load(placement.ToString());
    }

    public bool IsLoaded(AdsPlacement placement) => adsStates.GetValueOrDefault(placement) == AdsState.Loaded;

    /// <param name="onAdsStateChanged">Also hears of later loads, until somebody else shows an ad.</param>
    public void Show(AdsPlacement placement, Action<AdsPlacement, AdsState>? onAdsStateChanged)
    {
        string placementID = placement.ToString();
        // Digits at the end of the placement's name are cut off. RewardKey has none, so the ID 42
        // gives "42,RewardKey".
        string gamerID = $"{MyInfo.ID},{placementID.TrimEnd("0123456789".ToCharArray())}";
        // Stored before SetState, so that the new callback hears of Show and the former one
        // doesn't.
        this.onAdsStateChanged = onAdsStateChanged;
        KeltroGameLog.Attribution.AdsStart();
        KeltroGameLog.Analytics.AdsStart();
        SetState(placement, AdsState.Show);
        if (Service is null)
            OnAdFailedToShow(placementID);
        else
            Service.Show(placementID, gamerID);
    }

    public void ShowLog() => adsLog.OrNull()?.Show();

    public void OnAdLoaded(string placementID) => SetState(Parse(placementID), AdsState.Loaded);

    public void OnAdFailedToLoad(string placementID) => SetState(Parse(placementID), AdsState.FailedToLoad);

    public void OnAdFailedToShow(string placementID) => SetState(Parse(placementID), AdsState.FailedToShow);

    public void OnAdFinished(string placementID, AdsCompletion completion) => SetState(Parse(placementID), completion switch
    {
        AdsCompletion.Completed => AdsState.Completed,
        AdsCompletion.Skipped => AdsState.Skipped,
        _ => AdsState.Unknown,
    });

    protected override void OnInitialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        base.OnInitialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
        Service ??= new DesktopFilms(this);
        Service.Initialize(SDKConfig.GetCurrentSdkInfo?.GetEngineProjectInfo.adsAndroidGameID ?? "", testMode, this);
        adsLog = BuiltIn.Load<AdsLog>(nameof(AdsLog))?.CopyObject(root);
        adsLog?.Hide();
    }

    /// <summary>
    /// Array.Find gives None, the enum's zero, for a name that matches nothing. SetState drops
    /// None, so an unknown ID changes no state.
    /// </summary>
    static AdsPlacement Parse(string placementID) => Array.Find(Enum.GetValues<AdsPlacement>(), placement => placement.ToString() == placementID);

    void SetState(AdsPlacement placement, AdsState state)
    {
        if (placement == AdsPlacement.None)
            return;
        adsStates[placement] = state;
        adsLog.OrNull()?.UpdateValue(placement, state);
        // The next load starts inside this call. With a ready service the callback therefore hears
        // Load first and Completed after it, and the stored state is already Load by then:
        // listeners must go by the state they are given.
        if (state == AdsState.Completed)
            Load();
        // Sound stops for the showing, and each of its four endings must bring it back; the states
        // of loading leave it alone.
        if (state == AdsState.Show)
            SoundSystem.Instance.PauseAll();
        else if (state is AdsState.Completed or AdsState.FailedToShow or AdsState.Skipped or AdsState.Unknown)
            SoundSystem.Instance.ResumeAll();
        onAdsStateChanged?.Invoke(placement, state);
    }
}
