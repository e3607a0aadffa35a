namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Short teases that announce a good result.</summary>
public class SignalEffect : Component
{
    public enum SignalPosition
    {
        Spin = 0,
        BigWin = 1,
    }

    /// <summary>Plays what fits the coming result, and ends at once when nothing does.</summary>
    public IEnumerator Play(SignalPosition position)
    {
        yield break;
    }

    public void StopAll()
    {
    }
}
