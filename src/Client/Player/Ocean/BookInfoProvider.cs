namespace Keltro.User;

/// <summary>Hands a book to a list view. It reads the book itself, so the view sees later changes.</summary>
public class BookInfoProvider(List<BaseBookInfo> infos)
{
    public SeaItemType ItemType { get; } = infos.Count > 0 ? infos[0].Type : SeaItemType.n;

    public int ItemCount => infos.Count;

    public BaseBookInfo GetBookInfo(int index) => infos[index];
}
