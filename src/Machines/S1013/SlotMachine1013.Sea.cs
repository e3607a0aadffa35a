/*
 * Slides the reel cells aside to show the sea, lets it grow, and pans the camera up to the jackpot
 * pick and back. On a plain spin SeaCollectionState only refreshes the HUD; when a pick was won it
 * leads to SeaUpgradeState, or straight to PickBonusState if the sea was at its top level before
 * the spin. These states rely on the home positions and camera place that EnterState records, and
 * on prevSeaLevel still holding the level from before the spin.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The reels make way for the sea when it grows, and the camera rises to the bubbles.</summary>
partial class SlotMachine1013
{
    const float DuckTime = 0.3f, RestoreTime = 1, PickTintTime = 0.3f, PickEndDelay = 1.5f;

    /// <summary>
    /// The cells leave in this order: cell 2 starts at once, cell 1 after 0.02 s, and cell 6 last
    /// after 8 * 0.02 = 0.16 s. Each index from 0 to 8 stands here once, so another number of cells
    /// needs another list.
    /// </summary>
    static readonly int[] leavingOrder = [2, 1, 0, 5, 4, 3, 8, 7, 6];

    public float introDuration = 1.2f;
    public float seaViewPosX = 3;
    public float seaViewMoveTime = 1.2f;
    public Curve seaViewMoveCurve = Curve.Linear();
    public float seaViewReelPosx = 11;
    public float seaViewReelMoveInTime = 0.6f;
    public float seaViewReelMoveOutTime = 1.2f;
    public float seaViewReelMoveInInterval = 0.05f;
    public float seaViewReelMoveOutInterval = 0.02f;
    public Curve seaViewReelMoveInCurve = Curve.Linear();
    public Curve seaViewReelMoveOutCurve = Curve.Linear();
    public float pickBonusStartDelay = 1.3f;
    public float pickBonusPosY = 12;
    public float pickBonusMoveInTime = 1.4f;
    public Curve pickBonusMoveInCurve = Curve.Linear();
    public float pickBonusMoveOutTime = 1;
    public Curve pickBonusMoveOutCurve = Curve.Linear();
    public float frontBgPosX = 11;
    public float frontBgMoveTime = 0.8f;
    public Curve frontBgCurve = Curve.Linear();
    public Color pickBgDisableColor = Color.Hex("8088a8");
    public SceneObject intro;
    public Transform frontBg;
    public SeaHUD1013 seaHUD;
    public MySea1013 mySea;
    public PickBonus1013 pickBonus;
    public SpriteRenderer pickBG1;
    public SpriteRenderer pickBG2;
    public SoundPlayer mySeaUpgradeSFX;

    /// <summary>By coral.</summary>
    public CoinFlights[] coralFlights = [];

    int prevSeaLevel;
    int prevCoralLevel;
    bool readyToUpdateSea;

    static Vector3 BarPlace => new(0, -3.1f, 0);

    /// <summary>
    /// Ends together with the tween, so a caller can yield it to wait for the move, or hand it to
    /// StartRoutine to let several moves overlap.
    /// </summary>
    public static IEnumerator MoveTo(Transform target, Vector3 pos, float duration, Curve animationCurve, bool useLocalPosition = true, float delay = 0)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return (useLocalPosition ? target.TweenLocalMove(pos, duration) : target.TweenMove(pos, duration)).SetEase(animationCurve);
    }

    IEnumerator Intro()
    {
        intro.SetActive(true);
        mySea.HideSeaNameText();
        PlaceViews(true);
        yield return Wait.Seconds(introDuration);
        foreach ((int i, ReelFrameInfo frame) in reelFrameInfoList.Index())
            StartRoutine(MoveTo(frame.cell, reelPostionList[i], seaViewReelMoveInTime, seaViewReelMoveInCurve, true, i * seaViewReelMoveInInterval));
        // This is also the wait for the cells: the ninth starts at 8 * 0.05 = 0.4 s and is home at
        // 1 s, within the sea's 1.2 s. Longer cell times would let the intro end while cells still
        // move.
        yield return SlideViews(0, 0);
        mySea.ShowSeaNameText();
        intro.SetActive(false);
    }

    IEnumerator SeaCollectionState()
    {
        if (Info.SpinResult.GetFeatureWinInfo(FEATURE_ID_PICK) is null)
        {
            UpdateSeaHUD();
            NextState(FindStateBeforeEnd());
            yield break;
        }
        // Takes the levels from before the spin, because SpinEndState has already put the new ones
        // into seaExtras. PickBonusState shows those later through UpdateSeaHUD.
        yield return seaHUD.WaitForUpdateHUD(prevSeaLevel, prevCoralLevel, int.MaxValue, int.MaxValue, int.MaxValue, 0);
        skipResult = false;
        NextState(prevSeaLevel == SEA_MAX_LEVEL ? STATE_PICK_BONUS : STATE_SEA_UPGRADE);
    }

    IEnumerator SeaUpgradeState()
    {
        seaHUD.SceneObject.SetActive(false);
        mySeaUpgradeSFX.Play();
        SoundSystem.Instance.TurnDownWholeVolume(SoundDepth, DuckTime, 0, AllSounds);
        SetActiveUI(false, GameUIType.All, true);
        mySea.HideSeaNameText();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        StopRepeatWinningLines(true);
        foreach ((int k, int reel) in leavingOrder.Index())
            StartRoutine(MoveTo(reelFrameInfoList[reel].cell, AsidePlaceOf(reel), seaViewReelMoveOutTime, seaViewReelMoveOutCurve, true, k * seaViewReelMoveOutInterval));
        yield return SlideViews(frontBgPosX, seaViewPosX);
        yield return mySea.Upgrade(seaExtras.seaLevel);
        SoundSystem.Instance.RestoreWholeVolume(SoundDepth, RestoreTime, 0, AllSounds);
        NextState(STATE_PICK_BONUS);
    }

    IEnumerator PickBonusState()
    {
        // The kind counts from EXTRAS_JACKPOT_GRAND, so 0 reads the grand prize and 3 the mini,
        // and -1 fails the range test. A prize of 0 is refused too, since PlayPick waits until it
        // is given an amount other than 0.
        long kind = Info.IsValidExtra(EXTRAS_JACKPOT_MINI) ? Info.GetExtraValue(EXTRAS_JACKPOT_TYPE) : -1;
        if (kind is >= 0 and < PickBonus1013.Kinds && Info.GetExtraValue(EXTRAS_JACKPOT_GRAND + (int)kind) > 0)
            yield return PlayPick((int)kind);
        else
            Log.Error($"{SceneObject.Path}: the pick has no jackpot of kind {kind}, and is skipped");
        // Cells, sea and front go home while the camera is still up, so that it comes down to
        // reels in their places. This also runs when the pick was skipped.
        PlaceViews(false);
        TintPickGround(Color.White);
        UpdateSeaHUD();
        yield return PanCamera(defaultCameraPos.Y, pickBonusMoveOutTime, pickBonusMoveOutCurve);
        pickBonus.Hide();
        seaHUD.SceneObject.SetActive(true);
        SetActiveUI(true, GameUIType.All, true);
        skipResult = false;
        DispatchEnableSpinButton(true);
        NextState(FindStateBeforeEnd());
    }

    IEnumerator PlayPick(int kind)
    {
        // The && binds before the ||, so this is true in a free spin with a count above 1, or at
        // the end of free spins. A pick of 500 then celebrates with Info.TotalWinCoins as its
        // total; otherwise the total is cleared first and becomes 500.
        bool isStacked = Info.IsFreespin && Info.FreespinCurrentCount > 1 || Info.IsFreespinEnd;
        if (!isStacked)
            DispatchTotalWinCoins(0, 0);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        OpenOwnPopup<PopupBehaviour>(POPUP_PICK_BONUS, dimming: 0)?.Async();
        yield return Wait.Seconds(pickBonusStartDelay);
        pickBonus.Show();
        yield return PanCamera(pickBonusPosY, pickBonusMoveInTime, pickBonusMoveInCurve);
        SetActiveUI(true, GameUIType.Machine, true);
        SetActiveUI(true, GameUIType.Top, true);
        DispatchEnableSpinButton(false);
        // The last callback given to Play writes this, perhaps already during the wait below; 0
        // means that nothing is won yet.
        long coins = 0;
        pickBonus.Play(
            holdType == HoldType.Off, kind, Info.GetExtraValue(EXTRAS_JACKPOT_GRAND), Info.GetExtraValue(EXTRAS_JACKPOT_MAJOR),
            Info.GetExtraValue(EXTRAS_JACKPOT_MINOR), Info.GetExtraValue(EXTRAS_JACKPOT_MINI), () => TintPickGround(pickBgDisableColor), won => coins = won);
        yield return Wait.Seconds(pickBonusStartDelay);
        while (coins == 0)
            yield return null;
        yield return Celebrate(coins, isStacked ? Info.TotalWinCoins : coins, true);
        yield return Wait.Seconds(PickEndDelay);
    }

    void TintPickGround(Color color)
    {
        pickBG1.TweenColor(color, PickTintTime);
        pickBG2.TweenColor(color, PickTintTime);
    }

    IEnumerator PanCamera(float height, float seconds, Curve curve)
    {
        if (camera.Exists())
            yield return MoveTo(camera.Transform, camera.Transform.Position with { Y = height }, seconds, curve, false);
    }

    /// <summary>
    /// Waits for the sea only, as the front's 0.8 s end within its 1.2 s. Both targets lie on the x
    /// axis, so y and z become 0.
    /// </summary>
    IEnumerator SlideViews(float frontX, float seaX)
    {
        StartRoutine(MoveTo(frontBg, Vector3.UnitX * frontX, frontBgMoveTime, frontBgCurve));
        yield return MoveTo(mySea.Transform, Vector3.UnitX * seaX, seaViewMoveTime, seaViewMoveCurve);
    }

    Vector3 AsidePlaceOf(int reel) => reelPostionList[reel] + Vector3.UnitX * seaViewReelPosx;

    void PlaceViews(bool showsSea)
    {
        foreach ((int i, ReelFrameInfo frame) in reelFrameInfoList.Index())
            frame.cell.LocalPosition = showsSea ? AsidePlaceOf(i) : reelPostionList[i];
        mySea.Transform.LocalPosition = Vector3.UnitX * (showsSea ? seaViewPosX : 0);
        frontBg.LocalPosition = Vector3.UnitX * (showsSea ? frontBgPosX : 0);
    }

    void UpdateSeaHUD() => seaHUD.UpdateHUD(seaExtras.seaLevel, seaExtras.coralLevel, seaExtras.coral1, seaExtras.coral2, seaExtras.coral3, seaExtras.minTotalBet);

    /// <summary>
    /// Runs on entry and once a result is finished. If it ran right after SpinEndState's update, a
    /// sea that has just reached the top would seem to have been there before, and would skip its
    /// upgrade.
    /// </summary>
    void RememberLevels()
    {
        prevSeaLevel = seaExtras.seaLevel;
        prevCoralLevel = seaExtras.coralLevel;
    }

    /// <summary>
    /// Sends a coral from each shown coral symbol to its item in the HUD, as long as that item
    /// isn't complete. The item's index picks both the symbol's id, counted from FirstCoral, and
    /// the entry in coralFlights, so that list has to follow the order of progress.Items.
    /// </summary>
    void FlyCorals()
    {
        if (isRespinPlay || SeaHUD1013.GetLock(seaExtras.minTotalBet, GetCurrentTotalBet()))
            return;
        foreach ((int coral, SeaProgress1013.CoralItem item) in seaHUD.progress.Items.Index().Where(pair => !pair.Item.IsSuccess))
            foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => symbol.id == $"{Sheet1013.FirstCoral + coral}"))
                coralFlights[coral].Fly(symbol.Transform.Position, item.image.Transform.Position);
    }
}
