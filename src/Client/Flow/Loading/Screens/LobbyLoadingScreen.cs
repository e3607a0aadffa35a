/*
 * Covers the return to the lobby with a canvas group that fades in, stays while the steps run, and
 * fades out. Enter records the lobby as the player's position, starts the dot animation and clears
 * the global skin once the fade is over. SetupLoadingItems lists the requests and bundle steps,
 * and Exit holds the finished screen briefly before the fade-out. The animation runs beside all
 * this as a routine of its own, kept in a field so that the next Enter can stop it.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Skin;

/// <summary>The way back to the slot lobby. Only what may have changed meanwhile is asked for.</summary>
public sealed class LobbyLoadingScreen : BaseLoadingScreen<LoadingResult>
{
    const float EXIT_DELAY = 0.3f;
    const float DotInterval = 0.3f;

    static readonly string[] texts = ["LOADING  .", "LOADING  . .", "LOADING  . . ."];

    public CanvasGroup canvasGroup;
    public float fadeInDuration = 0.2f;
    public float fadeOutDuration = 0.7f;
    public Text loadingText;

    Routine? animating;

    protected override void Awake() => canvasGroup.alpha = 0;

    protected override IEnumerator Enter()
    {
        MyInfo.Position = MyInfo.POSITION_LOBBY_SLOT;
        // The animation has no end of its own, and two at once would write the same text by turns.
        StopRoutine(animating);
        animating = StartRoutine(StartLoadingAnimation());
        // A fade-out still under way would pull alpha back to 0 against the new fade, so it goes
        // before alpha is set.
        Tweens.Kill(canvasGroup);
        canvasGroup.alpha = 0;
        canvasGroup.TweenFade(1, fadeInDuration);
        ScreenSystem.Instance.SetLandscape();
        yield return Wait.Seconds(fadeInDuration);
        // Settles on full opacity, even if the tween is a frame short when the wait ends.
        canvasGroup.alpha = 1;
        Skin.SetGlobalSkin(SkinType.None);
    }

    protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(LoadingResult result)
    {
        List<BaseLoadingItem> items = [];
        if (!AssetBundleSystem.Instance.DevelopMode)
            items.Add(LoadingRequests.AssetFile());
        items.AddRange(
        [
            new ABManifestLoadingItem(),
            LoadingRequests.UserCoreWithAlarms(),
            LoadingRequests.SlotList(GamePosterSystem.Instance.Preload),
            LoadingRequests.CasinoBonus(),
            LoadingRequests.RewardCenter(),
            LoadingRequests.WelcomeBackClaim(),
            LoadingRequests.Coupon(),
            LoadingRequests.Offer(),
            LoadingRequests.Notice(),
            LoadingRequests.Event(),
            LoadingRequests.Mission(),
            LoadingRequests.SeaStory(),
            new ABSeaThumbnailLoadingItem(),
            new ShopLoadingItem(),
        ]);
        return items;
    }

    protected override IEnumerator Exit()
    {
        yield return Wait.RealSeconds(EXIT_DELAY);
        canvasGroup.TweenFade(0, fadeOutDuration);
        yield return Wait.Seconds(fadeOutDuration);
    }

    IEnumerator StartLoadingAnimation()
    {
        Wait pause = Wait.Seconds(DotInterval);
        // Runs until the routine is stopped. The remainder walks the three texts in a ring: i = 4
        // gives 4 % 3 = 1, the text with two dots.
        for (int i = 0; ; i++)
        {
            loadingText.Content = texts[i % texts.Length];
            yield return pause;
        }
    }
}
