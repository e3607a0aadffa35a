namespace SlotGame.UI;

using Pelmora.Engine;

partial class BaseListView
{
    /// <summary>Brings an item to the start of the list, over so many seconds or at once. An endless list counts on from its last item.</summary>
    /// <param name="align">Only for moves at once.</param>
    public void GoTo(int index, Align align, float time)
    {
        if (GetCount() == 0)
            return;
        Stop();
        WasHalted = false;
        TargetIndex = bounce == Bounce.Infinity ? Wrap(index) : Math.Clamp(index, 0, GetCount() - 1);
        if (time > 0)
        {
            moveTotalTime = time;
            return;
        }
        RemoveAllActiveItems();
        SetItemsPosition(StartLine(align), targetIndex);
        float excess = CalculateOffsetByBounce();
        if (excess == 0)
            return;
        MoveItems(excess, false, true);
        LayOutAgain();
    }

    public void GoTo(int index) => GoTo(index, align, 0);

    public void GoTo(int index, float time) => GoTo(index, align, time);

    public void GoTo(int index, Align align) => GoTo(index, align, 0);

    public void GoToFirst(float time = 0) => GoTo(0, align, time);

    public void GoToLast(float time = 0) => GoTo(GetCount() - 1, align, time);

    public void GoToNext(float time = 0) => GoToNext(align, time);

    public void GoToNext(Align align, float time = 0) => GoToNeighbour(1, align, time);

    public void GoToPrev(float time = 0) => GoToPrev(align, time);

    public void GoToPrev(Align align, float time = 0) => GoToNeighbour(-1, align, time);

    void GoToNeighbour(int step, Align align, float time)
    {
        pageScrollDir = step;
        GoTo(targetIndex + step, align, time);
    }

    /// <summary>Works out how far the list has to move in this frame on its way to the target.</summary>
    void UpdateOffsetForMoveWithTime()
    {
        float start = FindStartOfTarget(), goal = StartLine(align);
        moveCurrentTime = Math.Min(moveCurrentTime + Clock.Delta, moveTotalTime);
        if (HasArrived)
        {
            scrollOffset = goal - start;
            prevMoveOffset = 0;
            return;
        }
        float time = moveCurrentTime / moveTotalTime, from = start - prevMoveOffset;
        float share = useAnimationCurve ? Math.Clamp(animationCurve.Evaluate(time), 0, 1) : Easing.Evaluate(Ease.OutQuint, time);
        scrollOffset = from + (goal - from) * share - start;
        prevMoveOffset += scrollOffset;
    }

    /// <summary>Out of sight, the target's place follows from the sizes of what lies between; an endless list counts with that of the first item in sight.</summary>
    float FindStartOfTarget()
    {
        if (IsItemActive(targetIndex))
            return StartOf(itemInfoList[targetIndex]);
        if (activeItemIndexList.Count == 0)
            return 0;
        int first = activeItemIndexList[0], steps = targetIndex - first;
        float start = StartOf(itemInfoList[first]);
        if (bounce == Bounce.Infinity)
        {
            steps = pageScrollDir > 0 ? Wrap(steps) : pageScrollDir < 0 ? -Wrap(-steps) : 0;
            return start + (LengthOf(itemInfoList[first]) + space) * steps;
        }
        for (int i = first; i < targetIndex; i++)
            start += LengthOf(itemInfoList[i]) + space;
        for (int i = first - 1; i >= targetIndex; i--)
            start -= LengthOf(itemInfoList[i]) + space;
        return start;
    }
}
