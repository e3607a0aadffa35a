/*
 * Runs the wiping bonus from the first touch to the payout. Initialize must come before each
 * round; scratchSurface then reports progress, and once enough is wiped ClearScratchRoutine blocks
 * input, claims the bonus and shows the coins. After that it fetches the state of the ocean
 * bonuses and calls onComplete. The sponge in the other half of the class shares blockPanel,
 * scratchSurface and the eraser's position.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The dirty glass of the aquarium, which pays coins for being wiped.</summary>
public partial class CleanBonusView : Component
{
    public SceneObject blockPanel;
    public Camera targetCamera;
    public CanvasGroup scratchRoot;
    public float scratchFadeInTime = 0.3f;
    public float scratchFadeOutTime = 0.3f;
    public ScratchSurface scratchSurface;
    public float scratchProgress = 0.75f;
    public SceneObject startText;
    public SceneObject clearRoot;
    public Text coinText;
    public float coinDuration = 0.18f;
    public float clearTime = 2;
    public SceneObject coinEffectPos;
    public float coinEffectDelay = 0.3f;
    public SoundPlayer coinSFX;

    Routine? clearRoutine;
    Action? onEarnCoins, onComplete;

    public void Initialize(Action? onEarnCoins, Action? onComplete)
    {
        this.onEarnCoins = onEarnCoins;
        this.onComplete = onComplete;
        // Allows a new claim; without this ClearScratch would do nothing in a second round.
        clearRoutine = null;
        clearRoot.SetActive(false);
        blockPanel.SetActive(false);
        startText.SetActive(true);
        scratchRoot.alpha = 0;
        scratchRoot.TweenFade(1, scratchFadeInTime);
        // Position and target are set together, else the sponge would glide back to its old
        // target.
        eraser.Position = targetEraserPos = new Vector3(0, 0, Transform.Position.Z);
        isPointerDown = false;
        scratchSurface.inputEnabled = true;
    }

    public void OnProgress(float progress)
    {
        // At the default of 0.75 three quarters are enough, so the player needn't find the last
        // spots.
        if (progress >= scratchProgress)
            ClearScratch();
    }

    /// <summary>
    /// The routine is kept even after it has ended, so further progress reports in the same round
    /// can't claim again.
    /// </summary>
    public void ClearScratch() => clearRoutine ??= StartRoutine(ClearScratchRoutine());

    public void OnComplete() => onComplete?.Invoke();

    protected override void Awake()
    {
        scratchSurface.camera = targetCamera;
        scratchSurface.OnProgress += OnProgress;
    }

    /// <summary>
    /// Resets the surface on leaving, so that the next showing doesn't begin with the old wiping.
    /// </summary>
    protected override void OnDisable() => scratchSurface.Reset();

    IEnumerator ClearScratchRoutine()
    {
        // Input is closed before the claim is sent, so nothing is wiped while the answer is
        // awaited.
        blockPanel.SetActive(true);
        scratchSurface.inputEnabled = false;
        IRequest<OceanBonusClaimResponse> claim = NetworkSystem.HTTPRequester.OceanBonusClaim("clean");
        yield return claim.WaitForResponse();
        if (!claim.isSuccess)
        {
            // Without a confirmed claim no coins are shown or added; OnComplete is handed to the
            // popup instead of being called here.
            Popups.NetworkError(ErrorPopup.ActionType.None, OnComplete);
            yield break;
        }
        clearRoot.SetActive(true);
        scratchRoot.TweenFade(0, scratchFadeOutTime);
        // Runs beside this routine. With the default times the coins start after 0.3 s, well
        // before the wait of 2 s ends and the news is asked for. An answer without data counts as
        // 0 coins.
        StartRoutine(CoinEffectRoutine(claim.data!.data?.bonus ?? 0));
        yield return Wait.Seconds(clearTime);
        IRequest<OceanBonusResponse> news = NetworkSystem.HTTPRequester.OceanBonus();
        yield return news.WaitForResponse();
        // A failure here is passed over, as the bonus is already claimed; the round completes
        // either way.
        if (news.isSuccess)
            NetworkSystem.HTTPHandler.Do(news.data!);
        OnComplete();
    }

    IEnumerator CoinEffectRoutine(long bonus)
    {
        onEarnCoins?.Invoke();
        // Sets 0 at once, so that the count up to the bonus doesn't begin at the last round's
        // number.
        coinText.SetNumber(0L, true);
        coinText.SetNumber(bonus, true, coinDuration, EasingFunction.Ease.Linear);
        yield return Wait.Seconds(coinEffectDelay);
        if (SceneObject.FindFirst<TopUI>() is not { } topUI)
        {
            // With no TopUI for the coins to fly to, the bonus is added to the balance here;
            // otherwise CoinFlight gets the amount and this method leaves the balance alone.
            MyInfo.Coin += bonus;
            yield break;
        }
        coinSFX.Play();
        CoinFlight.Start(topUI, coinEffectPos.Transform.FlatPosition(), bonus);
    }
}
