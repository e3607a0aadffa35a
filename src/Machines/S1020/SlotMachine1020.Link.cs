/*
 * Leads the machine into the link and back. LinkFeatureStartState lights the coins, has EnterLink
 * swap the reels when the gate calls back, waits for the start button and then runs the link to
 * its end; LinkFeatureEndState shows the win and has LeaveLink swap the reels again. No field
 * holds the mode: GetCurrentReelGrouopType reads it from whether the link's object is active, and
 * spins and fast spin are routed by that. Both states keep spinEnabled false while the picture
 * changes.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The way into the link and out of it.</summary>
partial class SlotMachine1020
{
    const float ButtonFadeTime = 0.3f, ButtonLeaveTime = 0.2f, AfterWinTime = 1;

    /// <summary>The cabinet, which steps back in the link to make room for its panel.</summary>
    public Transform root;
    public float rootMainY = 0.13f, rootFeatureY = -0.19f;
    public float rootMainScale = 1.13f, rootFeatureScale = 0.92f;
    /// <summary>
    /// From the start of the gate's closing animation to the moment the cabinet moves back.
    /// </summary>
    public float rootMainScaleDelay = 0.3f;
    /// <summary>How long the start button waits, unless features wait for the player.</summary>
    public float rootFeatureAutoStartDelay = 5;
    public float rootMainMoveDuration = 2, rootFeatureMoveDuration = 2;
    public LinkFeature linkFeature;
    public LinkFeatureGateAnimation linkFeatureGateAnim;
    public LinkFeatureHUD linkFeatureHUD;
    public float coinLightStartDelay = 0.3f, coinLightEndDelay = 0.8f, coinLightInterval = 0.14f;
    public CanvasGroup featureStartButton;
    public SoundPlayer gateSound, gateCloseSound, gateOpenSound, linkFeatureHitSFX;

    bool featureStartTrigger;

    public enum ReelGroupType
    {
        Main = 0,
        Link = 1,
    }

    public void OnFeatureStartTrigger() => featureStartTrigger = true;

    public ReelGroupType GetCurrentReelGrouopType() => linkFeature.SceneObject.ActiveInHierarchy ? ReelGroupType.Link : ReelGroupType.Main;

    static Vector3 ScaleOf(float scale) => new(scale, scale, 1);

    bool IsLinkFeatureTrigger() => Info.SpinResult.WinCoinsFeature > 0;

    IEnumerator LinkFeatureStartState()
    {
        // A press kept from an earlier link would end the wait for the button at once, so it is
        // cleared here.
        featureStartTrigger = spinEnabled = false;
        reelGroup.ClearExtraStopDelayTimes();
        StopRepeatWinningLines(true);
        HideDimPanel();
        reelGroupHelper.SetVisualSymbolsByID(coinSymbolID, SymbolVisualType.Appear, 0, true, true);
        linkFeatureHitSFX.Play();
        yield return Wait.Seconds(coinLightStartDelay);
        yield return CoinLightEffect(reelGroup, coinSymbolID, coinLightInterval);
        yield return Wait.Seconds(coinLightEndDelay);

        DispatchWinCoins(0, 0, WinGrade.None, true);
        ChangeSubstitueSymbolVisualsByReelGroupType(ReelGroupType.Link);
        ReelBgm.Stop();
        gateCloseSound.Play();
        linkFeatureGateAnim.StartAnimation(_ => EnterLink());
        // The swap happens in the gate's callback, so the state waits for its result and not for a
        // set time, however long the animation takes to get there.
        yield return Wait.Until(() => GetCurrentReelGrouopType() == ReelGroupType.Link);
        yield return WaitForStartButton();

        gateOpenSound.Play();
        linkFeatureHUD.Show();
        // Undoes the pause that EnterLink put on the gate while the button was waiting.
        linkFeatureGateAnim.Resume();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        MoveRoot(rootFeatureScale, rootFeatureY, rootFeatureMoveDuration);
        yield return Wait.Seconds(rootFeatureMoveDuration);

        bonusBgm.Play();
        // Has to come before Play, since StartSpin drops each request while this is false.
        spinEnabled = true;
        DispatchUseSpinUI(true);
        yield return linkFeature.Play();
        NextState(LINK_FEATURE_END_STATE);
    }

    IEnumerator LinkFeatureEndState()
    {
        spinEnabled = false;
        DispatchUseSpinUI(false);
        // A link whose last coin is the Grand gets the jackpot's own show, with the music stopped
        // before it; any other win plays over the music, which stops afterwards.
        if (coinManager.GetLastCoinInfo() is { Jackpot: CoinRecord.Grand } grand)
        {
            bonusBgm.Stop();
            yield return HitJackpot(CoinRecord.Grand, grand.Coin, Info.TotalWinCoins, false);
        }
        else
        {
            yield return this.HitFeatureWin();
            bonusBgm.Stop();
        }
        yield return Wait.Seconds(AfterWinTime);

        ChangeSubstitueSymbolVisualsByReelGroupType(ReelGroupType.Main);
        gateSound.Play();
        // The callback swaps the reels, while the state itself goes by time: by default 0.3 + 2 =
        // 2.3 s pass before spins are allowed again.
        linkFeatureGateAnim.EndAnimation(_ => LeaveLink());
        yield return Wait.Seconds(rootMainScaleDelay);
        MoveRoot(rootMainScale, rootMainY, rootMainMoveDuration);
        ReelBgm.Play();
        yield return Wait.Seconds(rootMainMoveDuration);
        spinEnabled = true;
        NextState(FindStateAfterFeature());
    }

    void EnterLink()
    {
        linkFeatureGateAnim.Pause();
        SwitchReelGroup(ReelGroupType.Link);
        // The link gets the ids now shown on the main reels, along with the bet and the coins it
        // starts from.
        linkFeature.Initialize(Info.CurrentTotalBet, coinSymbolID, coinManager, coinHelper, GetCurrentSymbolList(), Info.finalJackpotCoins);
        linkFeature.autoSpin = true;
        // Copied here because OnFastSpinHandler passes a change on only while the link is active.
        linkFeature.fastSpin = fastSpin;
    }

    void LeaveLink()
    {
        SwitchReelGroup(ReelGroupType.Main);
        linkFeatureHUD.Hide();
        HideDimPanel();
    }

    IEnumerator WaitForStartButton()
    {
        featureStartButton.SceneObject.SetActive(true);
        // A fade still running from an earlier link would go on changing the alpha that is set
        // next.
        Tweens.Kill(featureStartButton);
        featureStartButton.alpha = 0;
        featureStartButton.TweenFade(1, ButtonFadeTime);
        // Ends on a press. Time alone ends it only if EnableAutoClose is set, after 5 s by
        // default; otherwise the button waits as long as the player does.
        for (float time = 0; !featureStartTrigger && (time < rootFeatureAutoStartDelay || !EnableAutoClose); time += Clock.Delta)
            yield return null;
        Tweens.Kill(featureStartButton);
        featureStartButton.TweenFade(0, ButtonLeaveTime).OnComplete(() => featureStartButton.SceneObject.SetActive(false));
    }

    void MoveRoot(float scale, float y, float scaleTime)
    {
        root.TweenScale(ScaleOf(scale), scaleTime).SetEase(Ease.OutQuint);
        root.TweenLocalMoveY(y, rootFeatureMoveDuration).SetEase(Ease.OutQuint);
    }

    /// <summary>
    /// Keeps exactly one of the two groups active, which GetCurrentReelGrouopType depends on.
    /// </summary>
    void SwitchReelGroup(ReelGroupType type)
    {
        reelGroup.SceneObject.SetActive(type == ReelGroupType.Main);
        linkFeature.SceneObject.SetActive(type == ReelGroupType.Link);
    }

    List<string> GetCurrentSymbolList() => [.. reelGroup.ListShown().Select(symbol => symbol.id)];

    /// <summary>
    /// For the link, symbols other than the coin are put to rest through the pool of reel 0. On the
    /// way back the substitutes are removed everywhere before the symbols are set to idle.
    /// </summary>
    void ChangeSubstitueSymbolVisualsByReelGroupType(ReelGroupType type)
    {
        if (type == ReelGroupType.Link)
        {
            reelGroup.GetReel(0)!.symbolPool.RestAllBut(id => id == coinSymbolID, SymbolVisualType.Idle, 1);
            return;
        }
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    /// <summary>
    /// Lights the coins reel by reel. The interval passes after each reel, with or without a coin
    /// on it, so five reels at 0.14 s take 0.7 s.
    /// </summary>
    static IEnumerator CoinLightEffect(ReelGroup reels, string coinID, float interval)
    {
        foreach (ReelGroup.ReelInfo info in reels.reelInfoList)
        {
            for (int row = 0; row < reels.Row; row++)
                if (info.reel.GetMainSymbol(row) is var symbol && symbol.id == coinID)
                    symbol.SetVisual(SymbolVisualType.Etc1, 0);
            yield return Wait.Seconds(interval);
        }
    }

    void OnFastSpinHandler(bool isOn)
    {
        if (GetCurrentReelGrouopType() == ReelGroupType.Link)
            linkFeature.fastSpin = isOn;
    }
}
