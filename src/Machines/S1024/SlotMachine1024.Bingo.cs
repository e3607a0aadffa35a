/*
 * Plays the bingo as two machine states. BingoStateStart zooms in, covers the screen with coins,
 * swaps the reel group for linkFeature and lets it play; BingoStateEnd applies the multiplier,
 * shows the win and swaps the reels back. Both call CoverWithCoins before ZoomOut, because the
 * first records the camera and the resting height that ZoomOut and OnDestroy rely on. While it
 * plays, linkFeature has OnDispatchWinCoinBingoCoin as its callback for coins, and the totals kept
 * there are completed by FeatureAllWinMultiplay.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The way into the bingo and out of it, and how its coins reach the bar.</summary>
partial class SlotMachine1024
{
    const float ReelFadeTime = 0.5f, AfterMultiplierTime = 0.5f;

    /// <summary>Half heights of the camera in a window of the usual shape; others zoom by the same share.</summary>
    public float cameraZoomInValue = 3.15f, cameraZoomOutValue = 3.6f;
    public Ease cameraZoomInEase = Ease.InOutQuad, cameraZoomOutEase = Ease.OutCubic;
    public float cameraZoomTime = 0.6f;
    public string coinSymbolID = "300";
    public LinkFeature1024 linkFeature;
    public SymbolPool linkFeatureSymbolPool;
    public float particlePullTime = 0.6f;
    public Particles particleCoin;
    public float linkStartDelayTime = 0.2f, linkInitializeTime = 0.2f, linkWinTime = 0.2f;
    public SceneObject bingoResultLineTrailParticle;
    public Text bingoWinText;
    public SoundPlayer linkIntroSound;

    /// <summary>Rises with each coin that is counted.</summary>
    public SoundPlayer bingoCoinSound;

    readonly ReelFader fader = new();
    Camera? mainCamera;
    Tween? zoom;
    float restingHalfHeight;
    /// <summary>
    /// The first is the total for the bar, with wins from outside the bingo included; the second
    /// sums the bingo's own coins for bingoWinText, outside free spins too.
    /// </summary>
    long bingoTotalWinCoin, freespinTotalCoin;
    int bingoMultiCount, countedCoins;

    /// <summary>The camera isn't the machine's, and may outlive it.</summary>
    protected override void OnDestroy()
    {
        // Killing the tween first keeps it from moving the camera after the height is put back.
        zoom?.Kill();
        // ZoomOut clears zoom when it completes, so a value here means that the camera was left
        // zoomed in or on its way.
        if (zoom is not null && mainCamera.Exists())
            mainCamera.HalfHeight = restingHalfHeight;
        base.OnDestroy();
    }

    IEnumerator BingoStateStart()
    {
        // The lines before could be skipped, and the bar goes on offering it.
        DispatchEnableSpinButton(false);
        bingoTotalWinCoin = freespinTotalCoin = countedCoins = 0;
        DispatchWinCoins(0, 0, WinGrade.None, true);
        yield return Wait.Seconds(linkStartDelayTime);
        SetActiveUI(false, GameUIType.Side, true);
        yield return CoverWithCoins(ReelBgm);

        ZoomOut();
        SetMultiplayCount();
        ShowSign(bingoSign);
        bingoWinText.SetNumber(0, true);
        linkFeature.SceneObject.SetActive(true);
        // SetMultiplayCount has to run before this, since the count is passed as a plain number
        // and a later change wouldn't reach linkFeature.
        linkFeature.Initialize(Info, GetCurrentSymbolList(), OnDispatchWinCoinBingoCoin, bingoMultiCount);
        linkFeature.FadeReelChange(0, 0);
        yield return Wait.Seconds(linkInitializeTime);
        FadeReelChange(0, ReelFadeTime);
        linkFeature.RestoreFadeObject();
        yield return Wait.Seconds(ReelFadeTime);

        // Switched off only after the wait for ReelFadeTime; any sooner and the fade would be cut
        // short.
        reelGroup.SceneObject.SetActive(false);
        linkFeature.SetupScatterReel();
        yield return linkFeature.SetCoinSymbolStart();
        SetAllSymbolDimd();
        bgmLink.Play();
        yield return Wait.Seconds(linkInitializeTime);
        yield return linkFeature.Play();
        NextState(BINGO_STATE_END);
    }

    IEnumerator BingoStateEnd()
    {
        DispatchUseSpinUI(false);
        DispatchEnableSpinButton(false);
        // The multiplier and the win are shown while the bingo is still on screen; the coins cover
        // the swap only afterwards.
        yield return FeatureAllWinMultiplay();
        linkFeature.MultiplyAnimatorEnd();
        yield return Wait.Seconds(linkWinTime);
        SetActiveUI(true, GameUIType.Side, true);
        yield return CoverWithCoins(bgmLink);

        ZoomOut();
        // BingoStateStart left the reels inactive and faded to 0, so they are switched on before
        // they fade back to 1.
        reelGroup.SceneObject.SetActive(true);
        FadeReelChange(1, ReelFadeTime);
        linkFeature.FadeReelChange(0, ReelFadeTime);
        yield return Wait.Seconds(ReelFadeTime);

        // The symbols are reset and the object hidden only when its fade has had its time, so
        // neither is seen as a jump.
        linkFeature.ResetSymbol();
        linkFeature.SceneObject.SetActive(false);
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        HideDimPanel();
        mouseSkeleton.FeatureEnd(CurrentReelMode);
        yield return Wait.Seconds(featureEndDelayTime);
        ReelBgm.Play();
        NextState(FindStateAfterFeature());
    }

    /// <summary>The camera draws near, the music ends, and coins fill the screen.</summary>
    IEnumerator CoverWithCoins(SoundPlayer music)
    {
        mainCamera = CameraFollower.FindCamera();
        // Without a camera the height falls back to cameraZoomOutValue and no tween is made. With
        // one, the height shrinks by 3.15 / 3.6 at the default values: 3.6 goes to 3.15, and 7.2
        // to 6.3.
        restingHalfHeight = mainCamera?.HalfHeight ?? cameraZoomOutValue;
        zoom = mainCamera?.TweenHalfHeight(restingHalfHeight * cameraZoomInValue / cameraZoomOutValue, cameraZoomTime).SetEase(cameraZoomInEase);
        linkIntroSound.Play();
        yield return Wait.Seconds(cameraZoomTime);
        music.Stop();
        particleCoin.Play();
        yield return Wait.Seconds(particlePullTime);
    }

    /// <summary>
    /// Clearing zoom at the end tells OnDestroy that nothing is left to restore.
    /// </summary>
    void ZoomOut() => zoom = mainCamera?.TweenHalfHeight(restingHalfHeight, cameraZoomTime).SetEase(cameraZoomOutEase).OnComplete(() => zoom = null);

    List<string> GetCurrentSymbolList() => [.. reelGroup.ListShown().Select(symbol => symbol.id)];

    void FadeReelChange(float alpha, float time) => fader.Fade(reelGroup, alpha, time);

    /// <summary>
    /// The last bingo win counts. A multiplier below 1 is raised to 1, and 0 means that the spin
    /// has no bingo win; FeatureAllWinMultiplay multiplies only from 2 on.
    /// </summary>
    void SetMultiplayCount() =>
        bingoMultiCount = Info.SpinResult.Wins.LastOrDefault(win => win.feature == Sheet1024.BingoFeature) is { } bingo ? Math.Max(1, bingo.multiply) : 0;

    void SetAllSymbolDimd()
    {
        linkFeatureSymbolPool.RestAllBut(id => id == coinSymbolID, SymbolVisualType.Disable, 0);
        linkFeature.SetAllSymbolReset();
    }

    void OnDispatchWinCoinBingoCoin(long coin, long collected, float duration)
    {
        const int Highest = 12;
        // TotalWinCoins already holds the bingo's full, multiplied win, so that is taken out and
        // the coins collected so far are put in. With a total of 1000, a bingo win of 600 and 200
        // collected, this gives 600.
        bingoTotalWinCoin = Info.TotalWinCoins + collected - Info.SpinResult.WinCoinsFeature;
        // The step is read before the count rises: the first coin plays step 0, and the thirteenth
        // and later ones stay at step 12.
        bingoCoinSound.PlayHigher(Math.Min(countedCoins++, Highest));
        AddBingoWin(coin, duration, WinGrade.None);
    }

    /// <summary>In free spins the bar's total waits for the multiplier.</summary>
    void AddBingoWin(long coins, float duration, WinGrade grade)
    {
        freespinTotalCoin += coins;
        bingoWinText.SetNumber(freespinTotalCoin, true, duration, EasingFunction.Ease.Linear);
        if (IsFree)
            DispatchWinCoins(freespinTotalCoin, duration, grade, false);
        else
            ShowWin(coins, bingoTotalWinCoin, duration, grade);
    }

    IEnumerator FeatureAllWinMultiplay()
    {
        long win = Info.SpinResult.WinCoinsFeature;
        // Graded by the whole multiplied win, so the multiplier's share is announced with the
        // final grade.
        WinGrade grade = GetWinGrade(win);
        yield return Wait.Seconds(winCoinDuration);
        if (bingoMultiCount >= 2)
        {
            yield return linkFeature.BingoResultPopup();
            // The coins have brought only the unmultiplied part. For a win of 600 at 3 times, 600
            // - 200 = 400 is added, which lifts a bar total of 600 to 1000. The division rounds
            // down, so a win of 100 at 3 times adds 67.
            long addition = win - win / bingoMultiCount;
            bingoTotalWinCoin += addition;
            AddBingoWin(addition, winCoinDuration, grade);
            bingoResultLineTrailParticle.SetActive(true);
            yield return Wait.Seconds(winCoinDuration + AfterMultiplierTime);
            bingoResultLineTrailParticle.SetActive(false);
        }
        if (IsFree)
            DispatchTotalWinCoins(bingoTotalWinCoin, winCoinDuration);
        // Free spins show the bingo's win by itself, with the running total passed beside it;
        // otherwise both numbers are the total.
        long shown = IsFree ? win : bingoTotalWinCoin;
        yield return IsBigWin(grade) ? HitBigwin(grade, shown, bingoTotalWinCoin, !IsFree, false) : HitNormal(grade, shown, bingoTotalWinCoin, !IsFree, false);
    }
}
