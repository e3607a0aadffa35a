namespace SlotGame.Sound;

/// <summary>A short piece that rings out, however soon the count ends that it goes with.</summary>
public sealed class JinglePlayer : SoundPlayer
{
    public override void PlayWithDuration(float duration)
    {
        if (duration > 0)
            Play();
        else
            Stop();
    }
}
