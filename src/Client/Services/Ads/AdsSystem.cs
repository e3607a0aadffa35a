namespace Keltro;

using SlotGame;

/// <summary>Ads that the player watches for a reward.</summary>
public class AdsSystem : CanvasSingleton<AdsSystem>
{
    public void Load()
    {
    }

    public void Load(AdsPlacement placement)
    {
    }

    public bool IsLoaded(AdsPlacement placement) => false;

    public void Show(AdsPlacement placement, Action<AdsPlacement, AdsState>? onAdsStateChanged) =>
        onAdsStateChanged?.Invoke(placement, AdsState.FailedToShow);
}
