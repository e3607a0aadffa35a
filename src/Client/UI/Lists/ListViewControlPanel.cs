/*
 * Turns button presses into moves of the list, and after each update of the list sets the buttons
 * to the ways still open. Run keeps in currentItemIndex where a press led, so quick presses add up
 * while the list is still moving. OnListUpdate drops that place once something else moves the
 * list, and the next step starts from what is in sight.
 */
namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Buttons beside a list view.</summary>
public sealed class ListViewControlPanel : BaseListViewControlPanel<BaseListView>
{
    /// <summary>An end counts as reached although this much of it is still hidden.</summary>
    const float ACTIVE_OFFSET = 3;

    /// <summary>The list's target after the last press.</summary>
    int ownTarget;

    protected override void Initialize() => target!.onUpdate += OnListUpdate;

    protected override void OnDestroy()
    {
        if (target.Exists())
            target.onUpdate -= OnListUpdate;
    }

    protected override void Run(ButtonBehaviour behaviour, float duration)
    {
        if (target is not { IsInitialize: true, IsActiveAndEnabled: true, enableDrag: true } || target.GetActiveCount() == 0)
            return;
        switch (behaviour)
        {
            case ButtonBehaviour.First:
                currentItemIndex = 0;
                target.GoToFirst(duration);
                break;
            case ButtonBehaviour.Last:
                currentItemIndex = target.GetCount() - 1;
                target.GoToLast(duration);
                break;
            default:
                // Without an earlier press, Turn starts at a multiple of the step: with a step of
                // 3 and FirstOnPage at 4, 4 / 3 * 3 gives 3, and Next leads to 6.
                currentItemIndex = Math.Clamp(Turn(behaviour, target.FirstOnPage, target.GetActiveCount()), 0, target.GetCount());
                target.GoTo(currentItemIndex, duration);
                break;
        }
        // Read back after the move, since OnListUpdate takes any other target as a sign that
        // something else moved the list.
        ownTarget = target.TargetIndex;
    }

    protected override void UpdateButtons()
    {
        BaseListView list = target!;
        int count = list.GetCount(), visible = list.GetActiveCount();
        if (visible == 0 || visible == count)
            SetButtons(false, false);
        else if (list.bounce == BaseListView.Bounce.Infinity)
            SetButtons(true, true);
        else if (list.movement == BaseListView.Movement.Page)
            SetButtons(list.TargetIndex > 0, list.TargetIndex < count - 1);
        else
            SetButtons(list.HiddenBefore > ACTIVE_OFFSET, list.HiddenAfter > ACTIVE_OFFSET);
    }

    void OnListUpdate()
    {
        UpdateButtons();
        BaseListView list = target!;
        if (list.IsDragging || list.IsGliding || list.WasHalted || list.TargetIndex != ownTarget)
            currentItemIndex = -1;
    }
}
