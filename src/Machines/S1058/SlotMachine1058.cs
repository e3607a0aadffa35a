/*
 * Presents a mega ball's result on top of the shared keno game. The ball's bounce and the board's
 * special hit come in as events with a number, and from them the message and the block on that
 * number are set. For a multiplied win, a popup then carries the multiplier from the block to the
 * bar, and the win counts up. The block stays on the board until the next spin, pick or erase
 * takes it off.
 */
namespace SlotGame.Machine.S1058;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Keno whose last ball, the mega ball, multiplies the win by the hits when it lands on a mark.</summary>
public sealed class SlotMachine1058 : KenoBallGame
{
    public const string POPUP_MULTIPLE = "MultiBlockPopup1058";

    public MultiBlock1058 multiBlock;

    /// <summary>Where the multiplier flies to; it follows the bar's win.</summary>
    public SceneObject bottomTarget;

    public float multiPopupOpenTime = 0.2f;

    /// <summary>Seconds after a result, unless spins follow each other by themselves.</summary>
    public float normalSpinInterval = 0.1f;

    RollingMessage1058 Message => (RollingMessage1058)rollingMsg;

    public void OnMegaBallBounce(int num)
    {
        // The ball missed, so the message tells the plain hits or a jackpot, without a multiplier.
        Message.OnMultiplier(kenoManager.GetHitCount());
        // The server sets no multiplier for a miss, but a jackpot's name can still appear on the
        // number.
        OnMultiBlock(num);
    }

    public void OnMegaBallHit(int num)
    {
        // A single hit would multiply by 1, which is nothing to show, so message and block are
        // left alone.
        if (Info.SpinResult.WinCoinsHit == 0 || kenoManager.GetHitCount() < Sheet1058.LowestMultiplier)
            return;
        Message.OnMegaMultiplier(kenoManager.GetHitCount());
        OnMultiBlock(num);
    }

    public void OnMultiBlock(int blockNum)
    {
        Vector3 place = kenoManager.GetBlock(blockNum)!.Transform.Position;
        // A jackpot comes first because it is not multiplied.
        if (Info.SpinResult.IsJackpot())
            multiBlock.OnPlayJackpot(Info.SpinResult.JackpotGrade, place);
        else if (Multiplier > 1)
            multiBlock.OnPlayMultiple(Multiplier, place);
    }

    public override void OnUserPickBlock()
    {
        // The old multiplier would otherwise still cover a number while the player marks new ones.
        multiBlock.OnStopImmediatly();
        base.OnUserPickBlock();
    }

    public override void DispatchErase()
    {
        multiBlock.OnStopImmediatly();
        base.DispatchErase();
    }

    /// <summary>Here the multiplied win counts up with the popup, not before it.</summary>
    public override IEnumerator HitNormal(
        KenoWinPopup.WinType winType, List<KenoWinPopupBall> ballRefs, long winCoinsOriginal, long winCoins, long totalWinCoinsOriginal, long totalWinCoins, long multiple)
    {
        // The unmultiplied win is shown first, and only after it the multiplied one.
        yield return CountOriginalWin(winCoinsOriginal, totalWinCoinsOriginal, multiple);
        if (multiple > 1)
            winSoundInfo = null;
        yield return CountUpInPopup(winType, ballRefs, winCoins, totalWinCoins);
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
    }

    protected override IEnumerator EnterState()
    {
        kenoManager.OnSpecialBallHit.Add(OnMegaBallHit);
        multiBlock.Initialize();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Not waited for, so the block shrinks away while the spin is already starting.
        StartRoutine(multiBlock.OnStop());
        yield return base.SpinStartState();
    }

    protected override void BeforeBall() => Message.OnHitCountPrevUpdate();

    protected override IEnumerator HitNormalState()
    {
        if (Multiplier > 1)
            yield return WaitForSeconds(hitWaitTime);
        yield return PresentWin(Multiplier);
    }

    /// <summary>
    /// Only a paid spin started by hand gets the short pause; free and automatic spins keep the
    /// base's.
    /// </summary>
    protected override float GetResultEndDelay() => Info.IsFreespin || autoSpin ? base.GetResultEndDelay() : normalSpinInterval;

    protected override IEnumerator OpenMultiplierPopup(long multiple)
    {
        yield return WaitForSeconds(multiPopupOpenTime);
        Message.FadeMultiText();
        // The bar's win can move, so its place is read for each flight; the depth stays that of
        // the target. Without a bar the target keeps its place.
        if (MachineUI.Exists())
            bottomTarget.Transform.Position = new Vector3(MachineUI.GetTotalWinCoinsPosition(), bottomTarget.Transform.Position.Z);
        // Set when the popup is initialized, and null until then, which the wait below allows for.
        KenoMultiplePopup1058? trail = null;
        bool isOver = false;
        PopupObject<KenoMultiplePopup1058>? request = OpenOwnPopup<KenoMultiplePopup1058>(POPUP_MULTIPLE, popup =>
            (trail = popup).Initialize(multiple, multiBlock.Transform.Position, bottomTarget.Transform.Position))?
            .OnClose(() => isOver = true)
            .OnError(() => isOver = true);
        // Goes on when the multiplier arrives, not when the popup has closed, so the win can count
        // while the faces still vanish. No request, an error or an early close also end the wait;
        // without them the round would hang.
        yield return Wait.Until(() => request is null || isOver || trail is { IsCloseStart: true });
    }

    protected override IEnumerable<string> OwnPopups => [POPUP_MULTIPLE];
}
