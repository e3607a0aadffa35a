namespace SlotGame.Machine.S1042;

using System.Collections;

/// <summary>A reel that moves by single steps.</summary>
public sealed class VerticalReel1042 : VerticalReel
{
    public float moveTime = 1;

    public IEnumerator ReelNext() => MoveReel(-symbolSize.Y, moveTime, slowdownAnimationCurve);

    /// <summary>It is made long after the machine has told its reels to start.</summary>
    protected override void Start() => OnSlotMachineStart();
}
