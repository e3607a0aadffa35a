namespace SlotGame.UI;

using Pelmora.Engine;

partial class BaseListView : IDragBegin, IDrag, IDragEnd
{
    /// <summary>The share of what the finger is ahead that the items follow in a frame.</summary>
    const float DECELERATION_RATE = 0.3f;

    float dragPosition;

    /// <summary>How far the finger is ahead of the items.</summary>
    float dragOffset;
    float latestMove;
    long latestMoveFrame;

    public bool IsDragging { get; private set; }

    /// <summary>1 towards earlier items, -1 towards later ones, 0 before the first drag.</summary>
    public float LatestDragDirection { get; private set; }

    void IDragBegin.OnDragBegin(PointerEvent e) => OnBeginDrag(e);

    void IDragEnd.OnDragEnd(PointerEvent e) => OnEndDrag(e);

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (!enableDrag)
            return;
        moveCurrentTime = moveTotalTime = prevMoveOffset = 0;
        if (e.Button != MouseButton.Left || !IsActiveAndEnabled || FindPointer(e) is not { } pointer)
            return;
        dragPosition = pointer;
        IsDragging = true;
    }

    /// <summary>A finger that leaves the list at one of its ends lets it go there.</summary>
    public virtual void OnDrag(PointerEvent e)
    {
        if (!enableDrag || !IsDragging || e.Button != MouseButton.Left || !IsActiveAndEnabled || FindPointer(e) is not { } pointer)
            return;
        if (MathF.Abs(pointer) >= HalfLength)
        {
            OnEndDrag(e);
            e.Dragged = null;
            return;
        }
        latestMove = pointer - dragPosition;
        latestMoveFrame = Clock.Frame;
        dragOffset += latestMove;
        dragPosition = pointer;
        LatestDragDirection = dragOffset > 0 ? 1 : -1;
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (!enableDrag || !IsDragging || e.Button != MouseButton.Left)
            return;
        float rest = FindPointer(e) is { } pointer ? pointer - dragPosition : 0;
        if (movement == Movement.Default)
            scrollOffset = (dragOffset + rest) * DECELERATION_RATE;
        dragOffset = 0;
        IsDragging = false;
        if (movement == Movement.Page)
            TurnPage(rest + (Clock.Frame - latestMoveFrame <= 1 ? latestMove : 0));
    }

    void TurnPage(float lastMove)
    {
        if (MathF.Abs(lastMove) < MathF.Abs(pageSensitivity))
            return;
        pageScrollDir = lastMove < 0 ? 1 : -1;
        GoTo(targetIndex + pageScrollDir, align, pageMoveTime);
    }

    /// <summary>Where the pointer is along the list. The first finger counts: a second one doesn't make the list jump.</summary>
    float? FindPointer(PointerEvent e) =>
        Pointers.ToLocal(content, Input.MousePosition, e.PressCamera, out global::System.Numerics.Vector2 local) ? IsHorizontal ? local.X : -local.Y : null;
}
