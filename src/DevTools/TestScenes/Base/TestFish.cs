namespace Pelmora.DevTools;

using Keltro.User;
using Pelmora.Engine;

static class TestFish
{
    /// <summary>The id of any fish in the player's book; that of the first fish while the book is empty.</summary>
    public static int Any() => MyInfo.Ocean.Book.GetBookInfoAtIndex(SeaItemType.f, Chance.Range(0, MyInfo.Ocean.Book.GetBookInfoCount(SeaItemType.f)))?.ID ?? 1;
}
