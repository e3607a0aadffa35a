namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Names the music for a reel mode. Its operations are bound to what tells the mode.</summary>
public sealed class BgmChangingTrigger : Component
{
    public BoundEvent<string> onBgmChanging = new();

    public void OnRegular(bool value) => Change(value, "regular");

    public void OnFree(bool value) => Change(value, "free");

    void Change(bool value, string music)
    {
        if (value)
            onBgmChanging.Invoke(music);
    }
}
