namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// All lengths and places here are counted along the list, from the middle of its content to the right or downwards, so
/// that rows and columns are one thing.
/// </summary>
partial class BaseListView
{
    readonly List<int> tempActiveList = [];

    /// <summary>How much of the first item is out of sight; without limit when all of it is.</summary>
    internal float HiddenBefore => GetFirstActiveItemIndex() > 0 ? float.PositiveInfinity : -HalfLength - StartOf(itemInfoList[0]);

    internal float HiddenAfter => GetLastActiveItemIndex() < GetCount() - 1 ? float.PositiveInfinity : EndOf(itemInfoList[^1]) - HalfLength;

    /// <summary>The first item that reaches beyond the place where items come to rest.</summary>
    internal int FirstOnPage => activeItemIndexList.Find(index => EndOf(itemInfoList[index]) > StartLine(align) + Tolerance);

    float HalfLength => Along(content.Size) / 2;

    float Along(Vector2 size) => IsHorizontal ? size.X : size.Y;

    float LengthOf(BaseListItemInfo item) => Along(item.Size);

    float StartOf(BaseListItemInfo item) =>
        IsHorizontal ? item.LocalPosition.X - item.Size.X * item.Pivot.X : -item.LocalPosition.Y - item.Size.Y * (1 - item.Pivot.Y);

    float EndOf(BaseListItemInfo item) => StartOf(item) + LengthOf(item);

    /// <summary>Where the item that the list shows first begins at rest.</summary>
    float StartLine(Align align) =>
        (align == Align.Default ? -HalfLength : GetFirstItem() is { } first ? LengthOf(first) / -2 : 0) + (IsHorizontal ? margin.left : margin.up);

    /// <summary>Where the last item ends at rest.</summary>
    float EndLine(Align align) =>
        (align == Align.Default ? ContentLength() - HalfLength : GetLastItem() is { } last ? LengthOf(last) / 2 : 0) - (IsHorizontal ? margin.right : margin.down);

    /// <summary>How much of the list its items fill.</summary>
    float ContentLength()
    {
        float room = HalfLength * 2, sum = 0;
        for (int i = 0; i < itemInfoList.Count; i++)
        {
            sum += LengthOf(itemInfoList[i]) + space;
            if (sum > room)
                return room;
        }
        return sum - (itemInfoList.Count > 0 ? space : 0);
    }

    /// <summary>Lays out the list outwards from one item, of which it is known where it begins.</summary>
    void SetItemsPosition(float start, int anchorIndex)
    {
        RemoveHiddenItems();
        tempActiveList.Clear();
        PlaceItems(start, anchorIndex, 1);
        PlaceItems(start, anchorIndex - 1, -1);
        for (int i = activeItemIndexList.Count - 1; i >= 0; i--)
            if (!tempActiveList.Contains(activeItemIndexList[i]))
                RemoveActiveItem(activeItemIndexList[i]);
        activeItemIndexList.Sort();
    }

    /// <summary>Before others come, so that these can take over their objects.</summary>
    void RemoveHiddenItems()
    {
        for (int i = activeItemIndexList.Count - 1; i >= 0; i--)
            if (!IsInSight(itemInfoList[activeItemIndexList[i]]))
                RemoveActiveItem(activeItemIndexList[i]);
    }

    /// <summary>Goes on until an item is past the edge of the list; what lies before the other edge is passed over.</summary>
    void PlaceItems(float edge, int index, int step)
    {
        for (int visited = 0; visited < GetCount(); visited++, index += step)
        {
            if (bounce == Bounce.Infinity)
            {
                index = Wrap(index);
                if (tempActiveList.Contains(index))
                    return;
            }
            else if (index < 0 || index >= GetCount())
            {
                return;
            }
            BaseListItemInfo item = itemInfoList[index];
            Place(item, step > 0 ? edge : edge - space - LengthOf(item));
            bool isAfterMiddle = StartOf(item) > 0;
            bool isBeyondMiddle = step > 0 ? isAfterMiddle : !isAfterMiddle;
            if (IsInSight(item))
            {
                tempActiveList.Add(index);
                AddActiveItem(index);
            }
            else if (isBeyondMiddle)
            {
                return;
            }
            edge = step > 0 ? EndOf(item) + space : StartOf(item);
        }
    }

    void Place(BaseListItemInfo item, float start)
    {
        Vector2 size = item.Size, pivot = item.Pivot;
        item.LocalPosition = IsHorizontal
            ? new Vector3(start + size.X * pivot.X, size.Y * (pivot.Y - 0.5f), 0)
            : new Vector3(size.X * (pivot.X - 0.5f), -start - size.Y * (1 - pivot.Y), 0);
    }

    /// <summary>The gap after an item counts as part of it.</summary>
    bool IsInSight(BaseListItemInfo item) => StartOf(item) < HalfLength - Tolerance && EndOf(item) + space > Tolerance - HalfLength;

    int Wrap(int index) => (index % GetCount() + GetCount()) % GetCount();

    /// <summary>Lets the items in sight cover each other as asked. Moving siblings costs, so it is only done when they aren't in order.</summary>
    void OrderItems()
    {
        int count = activeItemIndexList.Count;
        bool isOrdered = forceSiblingOrder == SiblingOrder.None;
        for (int i = 0; i < count && !isOrdered; i++)
        {
            int place = forceSiblingOrder == SiblingOrder.First ? count - 1 - i : content.ChildCount - count + i;
            if (itemInfoList[activeItemIndexList[i]].GetSiblingIndex() != place)
                break;
            isOrdered = i == count - 1;
        }
        for (int i = 0; i < count && !isOrdered; i++)
        {
            if (forceSiblingOrder == SiblingOrder.First)
                itemInfoList[activeItemIndexList[i]].SetAsFirstSibling();
            else
                itemInfoList[activeItemIndexList[i]].SetAsLastSibling();
        }
    }

    void OrderRaycastLayer()
    {
        int place = IsStop() ? 0 : Transform.ChildCount - 1;
        if (raycastLayer.Transform.SiblingIndex != place)
            raycastLayer.Transform.SiblingIndex = place;
    }
}
