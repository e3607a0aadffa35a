namespace Pelmora.Content;

/// <summary>What pots and signs stand on that would hover beside the reels.</summary>
partial class Cabinet<T>
{
    /// <param name="x">From the middle of the screen.</param>
    /// <param name="top">Where something stands on it.</param>
    public void AddPedestal(float x, float top, float width)
    {
        const float ToMiddle = 103;
        Machine.Sprite(ThemeArt.Pedestal(Theme, width), SortingOrders.Background + 12, "pedestal").At(x, top - ToMiddle);
    }
}
