namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>A ball of the keno win popup that jumps in when its turn comes.</summary>
[Plays(TRIGGER_PLAY)]
public abstract class ParadeBall : KenoWinPopupBall
{
    public const string TRIGGER_PLAY = "Play";

    public override void Play() => (hitBall.ActiveSelf ? hitBallAnim : freeHitBall.ActiveSelf ? freeHitBallAnim : null)?.SetTrigger(TRIGGER_PLAY);
}
