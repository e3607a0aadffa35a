namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Darkens the reels behind a feature or a win.</summary>
public class DimPanel : Component
{
    /// <summary>How many pictures the panel fades; a panel without any is not used.</summary>
    public int GetCount() => 0;

    public void Show()
    {
    }

    public void Hide()
    {
    }
}
