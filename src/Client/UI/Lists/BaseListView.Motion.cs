namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

partial class BaseListView
{
    /// <summary>How much a list that is pulled too far gives way.</summary>
    const float ELASTIC_DECELERATION_DRAG = 0.55f;

    /// <summary>The share of its swing that a list which has run over its end keeps in a frame.</summary>
    const float ELASTIC_DECELERATION_SCROLL_OFFSET = 0.64f;

    /// <summary>Shorter glides end at once, and so do returns that have come this close.</summary>
    const float ShortestGlide = 1.5f;
    const float ShortestReturn = 0.1f;
    const float Tolerance = 0.001f;

    float scrollVelocity;

    /// <summary>How far the list still glides, or has to move in this frame on its way to an item.</summary>
    float scrollOffset;

    /// <summary>Of the way to an item; no total means that there is none.</summary>
    float moveCurrentTime;
    float moveTotalTime;
    float prevMoveOffset;
    float lastHalfLength;

    /// <summary>1 forwards, -1 backwards, 0 before the first page was turned.</summary>
    int pageScrollDir;

    /// <summary>How far the list wants to move on, along the axis that it lies in.</summary>
    public float Velocity => (IsDragging ? dragOffset : scrollOffset) * (IsHorizontal ? 1 : -1);

    /// <summary>Moves by itself, but not on its way to an item.</summary>
    internal bool IsGliding => scrollOffset != 0 && moveTotalTime == 0;

    bool HasArrived => moveTotalTime > 0 && moveCurrentTime >= moveTotalTime;

    /// <summary>Ends all motion.</summary>
    public void Stop() => prevMoveOffset = moveCurrentTime = moveTotalTime = scrollVelocity = scrollOffset = 0;

    public bool IsStop()
    {
        return IsZero(dragOffset) && IsZero(scrollVelocity) && IsZero(scrollOffset);

        static bool IsZero(float value) => MathF.Abs(value) < 8 * float.Epsilon;
    }

    /// <summary>The list is on its way to an item.</summary>
    public bool IsEnabledMoveWithTime() => moveTotalTime != 0 && moveCurrentTime < moveTotalTime;

    protected override void LateUpdate()
    {
        if (currentDirection != direction)
        {
            RemoveAllActiveItems();
            currentDirection = direction;
            GoTo(0);
        }
        KeepPlaceAtStart();
        RemoveHiddenItems();
        if (activeItemIndexList.Count > 0)
        {
            Move();
            LayOutAgain();
        }
        if (activeItemIndexList.Count == 0)
            GoToLast();
        OrderItems();
        OrderRaycastLayer();
        onUpdate?.Invoke();
    }

    /// <summary>Places count from the middle, so a list whose size changes would slide away from its start.</summary>
    void KeepPlaceAtStart()
    {
        float length = HalfLength, change = lastHalfLength - length;
        bool hadNoSize = change == -length;
        lastHalfLength = length;
        if (change == 0 || hadNoSize || align != Align.Default)
            return;
        Vector3 shift = IsHorizontal ? new Vector3(change, 0, 0) : new Vector3(0, -change, 0);
        for (int i = 0; i < activeItemIndexList.Count; i++)
            itemInfoList[activeItemIndexList[i]].LocalPosition += shift;
    }

    void LayOutAgain()
    {
        if (GetFirstActiveItemIndex() is >= 0 and int first)
            SetItemsPosition(StartOf(itemInfoList[first]), first);
    }

    void Move()
    {
        float excess = CalculateOffsetByBounce();
        if (IsEnabledMoveWithTime())
            UpdateOffsetForMoveWithTime();
        if (IsDragging)
        {
            MoveItemsOnDragging(excess);
            if (excess == 0)
                MoveItemsOnBounce(CalculateOffsetByBounce());
        }
        else if (excess != 0 && !IsEnabledMoveWithTime())
        {
            MoveItemsOnBounce(excess);
        }
        else
        {
            Glide(excess != 0);
        }
    }

    /// <param name="wasTooFar">The list was beyond its end before.</param>
    void Glide(bool wasTooFar)
    {
        float way = scrollOffset;
        MoveItemsOnScrolling();
        // One long step may pass the end of the list, which only shows once the last item has been placed.
        if (moveTotalTime > 0)
            LayOutAgain();
        float excess = CalculateOffsetByBounce();
        if (IsEnabledMoveWithTime())
        {
            // An item near the end can't come to the start of the list: the way ends with the list. One that leads back goes on.
            bool mayGoOn = excess * way >= 0;
            if (mayGoOn)
                return;
            Stop();
            if (!wasTooFar)
                MoveItems(excess, false, true);
            return;
        }
        if (HasArrived)
            Stop();
        if (movement == Movement.Page)
            GoTo(GetValidPageIndex(), align, pageMoveTime);
        if (!wasTooFar)
            MoveItemsOnBounce(excess);
    }

    /// <param name="offset">Along the list.</param>
    void MoveItems(float offset, bool isDragging, bool isBounce)
    {
        Vector3 shift = IsHorizontal ? new Vector3(offset, 0, 0) : new Vector3(0, -offset, 0);
        for (int i = 0; i < activeItemIndexList.Count; i++)
        {
            BaseListItemInfo item = itemInfoList[activeItemIndexList[i]];
            item.LocalPosition = (item.LocalPosition + shift) with { Z = 0 };
        }
        onMoveItems?.Invoke(IsHorizontal ? offset : -offset, isDragging, isBounce);
    }

    void MoveItemsOnDragging(float excess)
    {
        if (excess != 0 && bounce == Bounce.Clamped)
        {
            MoveItems(excess, true, true);
            return;
        }
        if (excess != 0)
            dragOffset = Resist(dragOffset);
        float offset = dragOffset * DECELERATION_RATE;
        dragOffset -= offset;
        MoveItems(offset, true, excess != 0);
    }

    /// <summary>What is left of a pull beyond the end. Very long ones would come out longer than they are.</summary>
    float Resist(float pull)
    {
        float length = MathF.Abs(pull), room = HalfLength, share = length * ELASTIC_DECELERATION_DRAG / (1.5f * room);
        return share < 1 ? MathF.CopySign(MathF.Min(length, room * (1 / (1 - share) - 1)), pull) : pull;
    }

    void MoveItemsOnScrolling()
    {
        if (scrollOffset == 0)
            return;
        float offset = scrollOffset;
        if (MathF.Abs(offset) < ShortestGlide)
            scrollVelocity = scrollOffset = 0;
        // On the way to an item it is worked out anew in each frame, and tells until then that the list moves.
        else if (moveTotalTime > 0)
            scrollVelocity = 0;
        else
            scrollOffset = offset = Motion.SmoothDamp(scrollOffset, 0, ref scrollVelocity, scrollInertia, Clock.RealDelta);
        MoveItems(offset, false, false);
    }

    /// <summary>How far the items have to move back because the list lies beyond one of its ends.</summary>
    float CalculateOffsetByBounce()
    {
        if (bounce == Bounce.Infinity || activeItemIndexList.Count == 0)
            return 0;
        float excess = 0;
        if (activeItemIndexList[0] == 0)
            excess = MathF.Min(0, StartLine(align) - StartOf(itemInfoList[0]));
        if (excess == 0 && activeItemIndexList[^1] == GetCount() - 1)
            excess = MathF.Max(0, EndLine(align) - EndOf(itemInfoList[^1]));
        return MathF.Abs(excess) <= Tolerance ? 0 : excess;
    }

    void MoveItemsOnBounce(float excess)
    {
        if (excess == 0)
            return;
        if (bounce == Bounce.Clamped)
        {
            scrollVelocity = scrollOffset = dragOffset = 0;
            MoveItems(excess, false, true);
            return;
        }
        float place = Motion.SmoothDamp(scrollOffset - excess, 0, ref scrollVelocity, elasticInertia, Clock.RealDelta);
        scrollOffset *= ELASTIC_DECELERATION_SCROLL_OFFSET;
        if (MathF.Abs(place) < ShortestReturn)
            place = scrollVelocity = scrollOffset = 0;
        MoveItems(place + excess, false, true);
    }

    /// <summary>The page that lies at the start of the list: the present one or one of its neighbours.</summary>
    int GetValidPageIndex()
    {
        if (activeItemIndexList.Count == 0)
            return -1;
        int index = Math.Min(targetIndex, GetCount() - 1);
        BaseListItemInfo item = itemInfoList[index];
        float middle = StartLine(align) + LengthOf(item) / 2;
        return StartOf(item) > middle ? Math.Max(0, index - 1) : EndOf(item) < middle ? Math.Min(GetCount() - 1, index + 1) : index;
    }
}
