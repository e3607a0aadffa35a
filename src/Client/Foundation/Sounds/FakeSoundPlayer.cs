namespace SlotGame.Sound;

/// <summary>Stands where a player is expected and nothing is to be heard by itself; it still plays what it is told to by name.</summary>
public sealed class FakeSoundPlayer : SoundPlayer
{
    public override void Play() { }
}
