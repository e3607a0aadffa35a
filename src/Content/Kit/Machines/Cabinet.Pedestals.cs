namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>What pots and signs stand on that would hover beside the reels.</summary>
partial class Cabinet<T>
{
    /// <param name="x">From the middle of the screen.</param>
    /// <param name="top">Where something stands on it.</param>
    public void AddPedestal(float x, float top, float width) => AddPedestal(Machine, x, top, width, SortingOrders.Background + 12);

    void AddPedestal(Component parent, float x, float top, float width, int order)
    {
        const float ToMiddle = 103;
        parent.Sprite(ThemeArt.Pedestal(Theme, width), order, "pedestal").At(x, top - ToMiddle);
    }
}
