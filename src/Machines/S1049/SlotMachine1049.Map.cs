/*
 * Sends trails from landed high symbols to the map gauge, and plays the map bonus once the gauge
 * is full. SpinEndState starts PlayAllMapTrailEffects beside the rest of the spin, and
 * isMapTrailEffectPlaying tells later states whether it still runs. When bonusMapTrigger is set,
 * GetStateBeforeEnd leads to BonusMapState, which moves the marker one step and then pays through
 * PlayMegaBonus or PayMapPrize. The map is drawn from PrevFeatureInfo, where the step hasn't been
 * taken yet, while the winnings come from CurrentFeatureInfo.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>High symbols fill the gauge, and a full gauge takes a step on the map.</summary>
partial class SlotMachine1049
{
    public BonusMap1049 bonusMap;
    public MapHUD1049 mapHUD;
    public MegaBonusGame1049 megaBonusGame;
    public MegaBonusIntro1049 megaBonusIntro;
    public SceneObject mapTrailRoot;
    public MovableEffect mapTrailEffectRef;
    public float normalBonusCloseDelay = 0.5f;
    public float mapBonusTriggerNoneHitDuration = 2;
    public float mapBonusTriggerHitDuration = 0.3f;
    public float mapNormalMapOpenDelay = 1;
    public float mapNormalMapMoveAfterDelay = 1;
    public SoundPlayer pickBGM;
    public SoundPlayer mapSymbolTrailSFX;
    public SoundPlayer mapSymbolTrailEndSFX;

    SceneObjectPool<MovableEffect> mapTrailEffectPool = null!;
    /// <summary>
    /// True from the first trail until the gauge has been told its new value, so waiting on it
    /// covers the gauge's fill time after a trigger too.
    /// </summary>
    bool isMapTrailEffectPlaying;
    /// <summary>
    /// Set from the spin's feature info in SpinUpdateState and cleared at the end of BonusMapState.
    /// </summary>
    bool bonusMapTrigger;

    /// <summary>
    /// Needs SetupFeatureInfo to have run, since ShowChapter reads CurrentFeatureInfo.
    /// </summary>
    void SetupBonusMap()
    {
        bonusMap.Initialize();
        bonusMap.Close(false);
        mapHUD.UpdateGauge(false);
        ShowChapter();
        mapHUD.onBonusMapOpen += OpenCurrentBonusMap;
    }

    void SetupMapTrailEffect() => mapTrailEffectPool = mapTrailEffectRef.PoolOfCopies(mapTrailRoot, TrailPoolSize);

    void ShowChapter() => mapHUD.SetChapter(CurrentFeatureInfo.CurrentMapChapter, CurrentFeatureInfo.CurrentMapIndex);

    void OpenCurrentBonusMap()
    {
        // The player may look at the map between regular spins, but not while reels turn or free
        // spins are left to play.
        if (Info.IsFreespin || CurrentState != SlotMachineState.IDLE)
            return;
        ShowOutside(false);
        // The outside buttons and the game's own touches stay off until the map calls back.
        bonusMap.Open(CurrentFeatureInfo, true, true, () => ShowOutside(true));

        void ShowOutside(bool isOn)
        {
            DispatchOutsideUiActive(isOn, OutsideUIType.Top, true);
            DispatchOutsideUiActive(isOn, OutsideUIType.Side, true);
            DispatchGameUiRaycast(isOn);
        }
    }

    void OnTotalBetChangeHandler(long totalBet) => CloseOpenMap();

    void CloseOpenMap()
    {
        if (bonusMap.IsOpen)
            bonusMap.Close(false);
    }

    IEnumerator PlayAllMapTrailEffects()
    {
        isMapTrailEffectPlaying = true;
        // Copied before the first wait: without a trigger ResultEndState lets the next spin begin
        // while trails still fly, and UpdateFeautreInfo would then swap the values underneath.
        bool isTriggered = bonusMapTrigger;
        long gauge = CurrentFeatureInfo.CurrentMapGauge, goal = CurrentFeatureInfo.GoalMapGauge;
        float waitTime = 0;
        // Columns that are nudged are left out, as they are for the vault symbols.
        foreach (ReelCell cell in ReelCell.AllOf(GetCurrentReelGroup()).Where(cell => cell.Landed.id == ID_SYMBOL_HIGH && !CurrentFeatureInfo.IsNudge(cell.Column)))
        {
            MovableEffect effect = mapTrailEffectPool.Get();
            effect.Play(cell.Landed.Transform.Position, new Vector3(mapHUD.GetTrailPosition(), 0), () => mapTrailEffectPool.Return(effect));
            // Time until the trail arrives, without its fading end: a total of 1.2 with an end of
            // 0.4 gives 0.8. It stays 0 when no high symbol landed, which skips the sounds but
            // still updates the gauge.
            waitTime = effect.GetPreset()!.TotalDuration - effect.GetPreset()!.endDuration;
        }
        if (waitTime > 0)
        {
            mapSymbolTrailSFX.Play();
            yield return Hold(waitTime);
            mapSymbolTrailEndSFX.Play();
        }
        if (isTriggered)
        {
            mapHUD.FullGauge(true);
            yield return Wait.Seconds(mapHUD.gaugeDuration);
            mapHUD.WinGauge();
        }
        else
        {
            mapHUD.UpdateGauge(gauge, goal, true);
        }
        isMapTrailEffectPlaying = false;
    }

    IEnumerator WaitForEndOfMapTrailEffect()
    {
        while (isMapTrailEffectPlaying)
            yield return null;
    }

    IEnumerator BonusMapState()
    {
        yield return WaitForAllTrails();
        // Both amounts are read before the long waits and handed on to whichever bonus pays them.
        long win = CurrentFeatureInfo.MapFeatureWinCoins, total = Info.TotalWinCoins;
        yield return Hold(GetPauseBeforeMap());
        bonusMap.Open(PrevFeatureInfo, false, false, null);
        yield return Hold(mapNormalMapOpenDelay);
        // The map was opened at the previous index, so the marker is seen walking from there:
        // index 3 moves to 4.
        bonusMap.MoveTo(PrevFeatureInfo.CurrentMapIndex + 1, null);
        yield return Hold(bonusMap.moveDuration);
        yield return Hold(mapNormalMapMoveAfterDelay);
        yield return CurrentFeatureInfo.IsMegaFeatureTrigger ? PlayMegaBonus(win, total) : PayMapPrize(win, total);
        PlayBGM();
        // Must come before the next state is looked for, because GetStateBeforeEnd answers
        // BONUS_MAP_STATE as long as the trigger is set and the map would play again.
        bonusMapTrigger = skipResult = false;
        NextState(FindStateBeforeEnd());
    }

    /// <summary>The full gauge is admired for the same time, whether a jingle has filled some of it or not.</summary>
    float GetPauseBeforeMap()
    {
        // With the default durations, no win waits 2 seconds and a win above Normal 0.3. A normal
        // win with a jingle of 0.5 waits 1.5 + 0.3 = 1.8, and a jingle longer than 2 leaves just
        // the 0.3.
        SpinResult result = Info.SpinResult;
        if (result.WinGrade != WinGrade.Normal)
            return result.WinGrade == WinGrade.None ? mapBonusTriggerNoneHitDuration : mapBonusTriggerHitDuration;
        float jingle = winSoundPlayer?.GetInfo(result.WinCoinsHit, Info.CurrentTotalBet)?.duration ?? 0;
        return Math.Max(0, mapBonusTriggerNoneHitDuration - jingle) + mapBonusTriggerHitDuration;
    }

    IEnumerator PlayMegaBonus(long win, long total)
    {
        yield return WaitForClose(OpenOwnPopup<FeaturePopup>(POPUP_MAP_MEGA_START_1049, popup => popup.Initialize(EnableAutoClose, false), dimming: 0));
        // The change of scene is done in the intro's callback, and WaitForHide holds the game back
        // until the intro is gone.
        megaBonusIntro.Show(() =>
        {
            bonusMap.Close(false);
            megaBonusGame.Show(PrevFeatureInfo.CurrentMapChapter);
            StopRepeatWinningLines(true);
            ResetVaultBonusSymbols();
        });
        yield return megaBonusIntro.WaitForHide();
        pickBGM.Play();
        megaBonusGame.Play(holdType == HoldType.Off, CurrentFeatureInfo.MegaBonusFloorInfoList);
        while (megaBonusGame.IsPlaying)
            yield return null;
        yield return WaitForClose(OpenOwnPopup<ResultWinPopup>(POPUP_MAP_MEGA_RESULT_1049, popup =>
            popup.Initialize(win, EnableAutoClose, ShareAction), dimming: 0));
        megaBonusIntro.Show(() =>
        {
            mapHUD.ResetGauge();
            megaBonusGame.Hide();
        });
        yield return megaBonusIntro.WaitForHide();
        ShowChapter();
        WinGrade grade = GetWinGrade(win);
        // One celebration or the other, unlike PayMapPrize, where a big win follows the normal
        // one.
        yield return IsBigWin(grade) ? HitBigwin(grade, win, total, true, false) : HitNormal(grade, win, total, true, false);
    }

    IEnumerator PayMapPrize(long win, long total)
    {
        bool haveCoinsMoved = false;
        PopupObject<MapResultWinPopup1049>? result = OpenOwnPopup<MapResultWinPopup1049>(POPUP_MAP_RESULT_1049, popup =>
            popup.Initialize(MachineUI, PrevFeatureInfo.CurrentMapChapter, win, () => haveCoinsMoved = true), dimming: 0);
        // A popup that closes or fails without moving its coins must also set the flag, or the
        // loop below would never end.
        result?.OnClose(() => haveCoinsMoved = true).OnError(() => haveCoinsMoved = true);
        yield return result?.WaitForStartClosing();
        mapHUD.ResetGauge();
        bonusMap.Close(false);
        // The map is already closed while the coins may still be flying; the win is counted after
        // they have moved. Without a popup there is nothing to wait for.
        while (result is not null && !haveCoinsMoved)
            yield return null;
        ShowChapter();
        WinGrade grade = GetWinGrade(win);
        yield return HitNormal(grade, win, total, true, false);
        if (IsBigWin(grade))
            yield return HitBigwin(grade, win, total, false, false);
        yield return Wait.Seconds(normalBonusCloseDelay);
    }
}
