/*
 * Plays a keno round with balls: the pot is emptied as a spin starts, and the drawn numbers come
 * one by one as it ends. StartSpin goes ahead only if the keno manager allows it. SpinEndState
 * sends the first numbers straight to the pot and the last SpecialBallCount over their blocks on
 * the board. The pot keeps the balls until the next spin, so it can also tell which special ball
 * has hit.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A keno machine whose numbers come as balls that fall into a pot.</summary>
public abstract class KenoBallGame : KenoGame
{
    public KenoBallPot kenoBallPot;

    /// <summary>Its height is where special balls start.</summary>
    public RectTransform targetBallPos;

    /// <summary>They stay on the numbers of the special balls.</summary>
    public LastBallRing[] lastBallRings = [];

    /// <summary>Seconds after the draw, without and with a multiplier.</summary>
    public float spinEndWaitTime = 0.25f, spinEndHitWaitTime = 0.7f;

    /// <summary>Seconds before a win is shown.</summary>
    public float hitWaitTime = 0.2f;

    public SoundPlayer bgmBase;
    public SoundPlayer normalMatchSound;
    public SoundPlayer userPickSound;
    public SoundPlayer serverPickSound;

    /// <summary>
    /// Any other kind of line in rollingMsg makes this cast throw.
    /// </summary>
    protected BallRollingMessage BallMessage => (BallRollingMessage)rollingMsg;

    /// <summary>How many of the last balls are special.</summary>
    protected virtual int SpecialBallCount => 1;

    public override void StartSpin()
    {
        if (kenoManager.OnEnableSpinState())
        {
            base.StartSpin();
            return;
        }
        BallMessage.PlayAnimNotEnoughPick();
        // It would keep the board locked, and so wait for ever.
        if (autoSpin)
            EndAutoSpin();
    }

    public override void ShowHitBar(int count)
    {
        kenoUI.ShowHitBar(count);
        base.ShowHitBar(count);
    }

    public void OnNormalBlockMatch() => normalMatchSound.Play();

    public void OnServerPickBlock() => serverPickSound.Play();

    public virtual void OnUserPickBlock() => userPickSound.Play();

    protected override IEnumerator EnterState()
    {
        // Hooked up before the base state runs, so events raised while it enters are heard too.
        kenoManager.OnNormalMatch.Add(OnNormalBlockMatch);
        kenoManager.OnUserPickBlock.Add(OnUserPickBlock);
        kenoManager.OnServerPickBlock.Add(OnServerPickBlock);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        HideHitBar();
        // Starts the opening animation while the base state runs; the pot's collider stays on
        // until Release switches it off.
        kenoBallPot.SetFallOutOpen();
        yield return base.SpinStartState();
        // The base has gone back to IDLE, so no draw follows and the old balls stay in the pot.
        if (CurrentState == SlotMachineState.IDLE)
            yield break;
        rollingMsg.OnSpinEndHitWaiting();
        yield return kenoBallPot.Release();
    }

    protected override IEnumerator SpinEndState()
    {
        int[] numbers = DrawnNumbers;
        // With 20 numbers and 2 special balls this is 18: indices 0 to 17 drop into the pot, 18
        // and 19 visit the board and use lastBallRings 0 and 1.
        int firstSpecial = numbers.Length - SpecialBallCount;
        foreach ((int i, int number) in numbers.Index())
        {
            BeforeBall();
            KenoBlock block = kenoManager.GetBlock(number)!;
            Vector3 place = block.Transform.Position;
            if (i < firstSpecial)
            {
                kenoBallPot.ShowBall($"{number}", kenoManager.GetResultBlock(number));
            }
            else
            {
                // The ball starts in its block's column at the height of targetBallPos. Only the
                // first special ball goes to the left side. The wait ends after the pot's fixed
                // delay, while the ball may still be flying, and then the ring is put on.
                yield return kenoBallPot.ShowLastBall($"{number}", new Vector2(place.X, targetBallPos.Position.Y), new Vector2(place.X, place.Y), i == firstSpecial);
                lastBallRings[i - firstSpecial].PutOn(block);
            }
            yield return WaitForSeconds(resultOpenTime);
        }
        yield return WaitForSeconds(Multiplier >= 1 ? spinEndHitWaitTime : spinEndWaitTime);
        yield return base.SpinEndState();
    }

    protected virtual void BeforeBall() { }

    /// <summary>
    /// A special ball that missed doesn't count, and the answer holds only until Release empties
    /// the pot.
    /// </summary>
    protected override bool IsSpecialBall(int number) => kenoBallPot.IsLastHitBall(number);
}
