/*
 * Sets up the machine, plays its entrance and keeps the symbols outside the window hidden while
 * the reels rest. EnterState hooks the reel events, hides those symbols and calls SetupBonus; in
 * regular mode it then waits for Intro, and last it shows or hides the side panel for the current
 * mode. From then on the two reel handlers show the outer symbols for each spin and hide them
 * again.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Keys fill a gauge that opens a pick of boxes. In free spins wilds stick, and light totems for more spins and higher wins.</summary>
public sealed partial class SlotMachine1018 : SlotMachine
{
    /// <summary>The symbols just below and above the window.</summary>
    const int FIRST_SYMBOL_INDEX = 0, LAST_SYMBOL_INDEX = 4;

    public float sideUIDefaultPosY = 15;
    public float sideUIIntroPosY = -650;

    /// <summary>Across, the reels move with their cabinet; up and down, they move within it.</summary>
    public float reelGroupDefalutPosX = -0.85f;
    public float reelGroupDefalutPosY = 0.239f;
    public float reelGroupFreePosX;
    public float reelGroupPickBonusPosY = -4.4f;
    public float introTime = 2.2f;
    public float reelIntroMoveTime = 0.5f;
    public float reelIntroDelayTime = 0.1f;
    public Ease introEase = Ease.OutBack;
    public float introEaseOverShoot = 1.2f;
    public SceneObject introObject;
    public SoundPlayer normalBGM;

    public void ScatterSymbolAppear(ReelEffect.TriggeredInfo info) =>
        reelGroup.GetReel(info.symbolInfo.column)!.GetMainSymbol(info.symbolInfo.row).SetVisual(SymbolVisualType.Etc1, 0);

    /// <summary>
    /// The music stays silent until Intro starts it, once the reels are on their way up.
    /// </summary>
    protected override void Awake()
    {
        base.Awake();
        normalBGM.Stop();
    }

    /// <summary>
    /// The pick is checked only if the base finds no fault. The base must report a fault for null
    /// data, because the extras are read here without a null check.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1018.FindPickFault(spinData!.extras);

    protected override IEnumerator EnterState()
    {
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        HideSubSymbol();
        // Must come before ChangeEnvReelMove, which uses the CanvasGroup that is fetched here.
        SetupBonus();
        if (CurrentReelMode == ReelMode.Regular)
            yield return Intro();
        ChangeEnvReelMove(CurrentReelMode);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        reelGroup.intervalType = Info.IsFreespin ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        yield return base.IdleState();
    }

    static void ShowSubSymbols(BaseReel reel, bool isShown)
    {
        reel.GetSymbol(FIRST_SYMBOL_INDEX).SceneObject.SetActive(isShown);
        reel.GetSymbol(LAST_SYMBOL_INDEX).SceneObject.SetActive(isShown);
    }

    /// <summary>
    /// The outer symbols are needed only while the reel turns, when they scroll into view. They
    /// appear as Wind starts and go as Slowdown ends.
    /// </summary>
    static void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Wind)
            ShowSubSymbols(change.reel, true);
    }

    static void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Slowdown)
            ShowSubSymbols(change.reel, false);
    }

    void HideSubSymbol()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            ShowSubSymbols(info.reel, false);
    }

    /// <summary>
    /// Moves each reel by itself and leaves the group where it is. Everything is put below first,
    /// so that nothing stands in place while introObject plays.
    /// </summary>
    IEnumerator Intro()
    {
        Transform side = bonusSideUIAnimator.Transform;
        Transform[] reels = [.. reelGroup.reelInfoList.Select(info => info.reel.Transform)];
        foreach (Transform reel in reels)
            reel.LocalPosition = reel.LocalPosition with { Y = reelGroupPickBonusPosY };
        side.LocalPosition = side.LocalPosition with { Y = sideUIIntroPosY };
        introObject.SetActive(true);
        yield return Wait.Seconds(introTime);
        introObject.SetActive(false);
        foreach (Transform reel in reels)
        {
            Rise(reel, reelGroupDefalutPosY);
            // The reels overlap: each starts 0.1 s after the one before and rises for 0.5 s. The
            // side panel starts 0.1 s after the last reel, so waiting for the panel covers the
            // reels too.
            yield return Wait.Seconds(reelIntroDelayTime);
        }
        normalBGM.Play();

        // No spin may begin on reels that are still rising.
        yield return Rise(side, sideUIDefaultPosY);

        Tween Rise(Transform part, float height) => part.TweenLocalMoveY(height, reelIntroMoveTime).SetEase(introEase, introEaseOverShoot);
    }

    void ChangeEnvReelMove(ReelMode mode)
    {
        // Only the alpha changes, so the panel's object stays active in free spins.
        sideUICanvasGroup.alpha = mode == ReelMode.Free ? 0 : 1;
        if (mode == ReelMode.Free)
            RestoreFreeSpins();
    }
}
