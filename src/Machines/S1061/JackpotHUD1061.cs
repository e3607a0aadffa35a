namespace SlotGame.Machine.S1061;

using Pelmora.Engine;

/// <summary>Marks the plate of a jackpot while it is collected.</summary>
public sealed class JackpotHUD1061 : Component
{
    public const string TRIGGER_HIT = "hit";

    /// <summary>The grand first.</summary>
    [Plays(TRIGGER_HIT)] public Animator[] jackpotObj = [];

    public void OnHit(int jackpotGrade) => jackpotObj[Math.Abs(jackpotGrade) - 1].SetTrigger(TRIGGER_HIT);

    public void OnIdle() => Array.ForEach(jackpotObj, plate => plate.ResetTrigger(TRIGGER_HIT));
}
