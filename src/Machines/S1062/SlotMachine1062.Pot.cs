/*
 * Shows the pot filling up and bursting, and adds chance-driven teases. When a reel stops, its
 * wilds send trails to the pot, and each arrival may raise potStep towards the step in the record.
 * A mystery spin is framed by BeginMistery before the reels go on and EndMistery after them, which
 * empties the pot. The teases before big wins and on ordinary spins change nothing but the show.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pot that wilds fill, the mystery spin that bursts it, and two teases.</summary>
partial class SlotMachine1062
{
    const int POT_TRAIL_EFFECT_MAX_NUM = 15, MISTERY_SIGNAL_EFFECT_INDEX = 0, MAX_PERCENT = 100;

    public SceneObject potTrailEffectRoot;
    public MovableEffect potTrailEffect;
    public SpriteRenderer dimmedPanel;
    public float fakePotDelay = 0.9f, beforeBigWinDelay = 1.4f, setMisteryReelDelay = 1.3f, setAfterMisteryReelDelay = 1.2f, dimmedPanelFadeTime = 0.3f, dimmedPanelAlpha = 0.7f;
    public int fakePotPercent = 3, beforeBigWinDelayPercent = 40, potUpgradePercent = 50;
    public SoundPlayer wildTrailSFX, wildTrailEndSFX, beforeBigWinSFX;
    public SoundPlayer[] candyPotSFX = [];

    /// <summary>
    /// Filled in PostInitialize, which must have run before a reel can send trails.
    /// </summary>
    SceneObjectPool<MovableEffect> potTrailEffectPool;

    /// <summary>As it is shown, which may lag behind the record.</summary>
    int potStep;

    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool hitSymbols)
    {
        if (Happens(beforeBigWinDelayPercent))
        {
            backgroundControl.ShowBeforeBigWin();
            beforeBigWinSFX.Play();
            yield return Wait.Seconds(beforeBigWinDelay);
            backgroundControl.HideBeforeBigWIn();
        }
        yield return base.HitBigwin(winGrade, winCoins, totalWinCoins, hitSymbols);
    }

    /// <summary>
    /// The upper bound is exclusive, as the array index in BeginMistery also needs. A percent of 3
    /// therefore succeeds on 0, 1 and 2, 0 never does and 100 always does.
    /// </summary>
    static bool Happens(int percent) => Chance.Range(0, MAX_PERCENT) < percent;

    void SendWildTrails(Symbol[] wilds)
    {
        foreach (Symbol wild in wilds)
        {
            wild.SetVisual(SymbolVisualType.Etc1, 0);
            // Last means the last wild of this one reel, since the method is called per reel.
            // Without wilds the loop never reads the last element.
            ShowPotTrailEffect(wild.Transform.Position, wild == wilds[^1]);
        }
    }

    void ShowPotTrailEffect(Vector3 startPos, bool isLast)
    {
        MovableEffect trail = potTrailEffectPool.Get();
        wildTrailSFX.Play();
        trail.Play(startPos, backgroundControl.GetPotPosition(), () => potTrailEffectPool.Return(trail), state =>
        {
            if (state == MovableEffect.State.EndEffect)
                OnTrailArrived(isLast);
        });
    }

    void OnTrailArrived(bool isLast)
    {
        wildTrailEndSFX.Play();
        int before = potStep;
        // The shown step never passes the recorded one. From 1 with 3 recorded, an earlier trail
        // moves to 2 or stays; the last moves to 2 if the chance succeeds and straight to 3 if
        // not. A gap of one is thus always closed by the last trail.
        if (potStep < GetPotStep())
            potStep = Happens(potUpgradePercent) ? potStep + 1 : isLast ? GetPotStep() : potStep;
        if (potStep == before)
            backgroundControl.pot.SavePot();
        else
            backgroundControl.pot.UpgradePot(potStep);
    }

    /// <summary>Only on spins that could have been a mystery spin.</summary>
    IEnumerator FakePot()
    {
        if (slotMode != SlotMode.Normal || !Happens(fakePotPercent))
            yield break;
        backgroundControl.pot.FakePot();
        yield return Wait.Seconds(fakePotDelay);
    }

    IEnumerator BeginMistery()
    {
        skipResult = false;
        backgroundControl.pot.HitPot();
        candyPotSFX[Chance.Range(0, candyPotSFX.Length)].Play();
        SignalEffect!.ForcePlayOnce(SignalEffect.SignalPosition.Spin, MISTERY_SIGNAL_EFFECT_INDEX);
        StartRoutine(SignalEffect.Play(SignalEffect.SignalPosition.Spin));
        // The fade is part of the delay: 1.3 with a fade of 0.3 waits 1.0 first, then 0.3. Keep
        // the fade time below the delay.
        yield return Wait.Seconds(setMisteryReelDelay - dimmedPanelFadeTime);
        dimmedPanel.TweenFade(dimmedPanelAlpha, dimmedPanelFadeTime);
        yield return Wait.Seconds(dimmedPanelFadeTime);
    }

    IEnumerator EndMistery()
    {
        yield return Wait.Seconds(setAfterMisteryReelDelay);
        // Sets the shown step and the picture together, so trails that arrive later count up from
        // 0.
        backgroundControl.pot.SetPot(potStep = 0);
        dimmedPanel.TweenFade(0, dimmedPanelFadeTime);
    }
}
