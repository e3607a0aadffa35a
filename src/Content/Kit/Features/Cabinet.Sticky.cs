namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Symbols that are held, and symbols that are counted.</summary>
partial class Cabinet<T>
{
    /// <summary>Lifts a symbol above the others and gives it a ground that fills its cell, so that nothing is seen to spin below it.</summary>
    /// <remarks>Comes after its further looks have been added.</remarks>
    public void AddStickyGround(int id, Color color)
    {
        const int Lift = 4;
        Symbol symbol = Symbol(id);
        foreach (SpriteRenderer part in symbol.GetComponentsInChildren<SpriteRenderer>(true).Where(part => part.SortingOrder < SortingOrders.Dim))
            part.SortingOrder += Lift;
        foreach (SkeletonAnimation look in symbol.GetComponentsInChildren<SkeletonAnimation>(true).Where(look => look.sortingOrder < SortingOrders.Dim))
            look.sortingOrder += Lift;
        symbol.Sprite(Art.White(), SortingOrders.Symbol + Lift - 1, "held ground").Sized(Layout.Cell.X, Layout.Cell.Y).Tinted(color).MaskInteraction = MaskInteraction.VisibleInside;
    }

    /// <summary>Tells on each jackpot's plate how many symbols win it.</summary>
    /// <param name="icon">Stands for those symbols.</param>
    /// <param name="size">Beyond the usual one, the icon rises above its number.</param>
    public void AddJackpotCounts(string icon, float size = 46)
    {
        foreach ((Image plate, Contract.JackpotSheet jackpot) in JackpotPlates.Zip(Sheet.Jackpots).Where(pair => pair.Second.Symbols > 0))
        {
            RectTransform badge = plate.Box("count").At(24 - plate.RectTransform.Size.X / 2, 22);
            badge.Picture(Art.Icon(icon, size)).At(0, (size - 46) / 2);
            badge.Label($"{jackpot.Symbols}", 27).At(0, 2);
        }
    }
}
