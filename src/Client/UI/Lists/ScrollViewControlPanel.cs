/*
 * Scrolls a view so that a chosen child of its content stands at the start, and enables the
 * buttons by how far the view is from either end. A button press finds the children in view, turns
 * that into a child index, and Move converts the child's edge into a normalized scroll position to
 * tween to. A drag by the player drops the remembered index and stops the tween. Each Update works
 * out the button states afresh.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Buttons beside a scroll view, which lead from one child of its content to the next.</summary>
public sealed class ScrollViewControlPanel : BaseListViewControlPanel<ScrollView>
{
    /// <summary>Of a hundredth of the content: so close to an end counts as there.</summary>
    const float ACTIVE_OFFSET_RATE = 0.005f;

    LayoutGroup? layout;

    /// <summary>
    /// A scroll view without its own viewport is measured by its own rect.
    /// </summary>
    RectTransform Viewport => target!.viewport.OrNull() ?? target.RectTransform;

    protected override void Initialize()
    {
        layout = target!.content.SceneObject.GetComponent<LineLayout>();
        // Runs both when a drag begins and when it ends, so a running tween does not pull against
        // the player's hand.
        target.SceneObject.AddComponent<DragEventListener>().onDrag = _ =>
        {
            currentItemIndex = -1;
            Tweens.Kill(target);
        };
    }

    protected override void Update()
    {
        if (target.Exists())
            UpdateButtons();
    }

    protected override void Run(ButtonBehaviour behaviour, float duration)
    {
        // Without children the last index would be -1, and Math.Clamp throws when its upper bound
        // is below its lower one.
        if (target is not { IsActiveAndEnabled: true } || target.content.ChildCount == 0)
            return;
        (int first, int visible) = FindVisible();
        int last = target.content.ChildCount - 1;
        currentItemIndex = behaviour switch
        {
            ButtonBehaviour.First => 0,
            ButtonBehaviour.Last => last,
            _ => Math.Clamp(Turn(behaviour, first, visible), 0, last),
        };
        Move(currentItemIndex, duration);
    }

    protected override void UpdateButtons()
    {
        RectTransform content = target!.content;
        // Also true for empty content, 0 of 0, which switches both buttons off.
        if (FindVisible().Count == content.ChildCount)
        {
            SetButtons(false, false);
            return;
        }
        // Comes to 0.5 divided by the content's length: 0.0005 of the scroll range for a length of
        // 1000.
        float edge = ACTIVE_OFFSET_RATE * 100 / (target.horizontal ? content.Size.X : content.Size.Y);
        // Vertical positions run from 1 at the top to 0 at the bottom, so they are turned round to
        // make 0 the start.
        float place = target.horizontal ? target.NormalizedPosition.X : 1 - target.NormalizedPosition.Y;
        SetButtons(place > edge, place < 1 - edge);
    }

    /// <summary>Brings a child to the start of the view.</summary>
    void Move(int index, float duration)
    {
        RectTransform content = target!.content, child = (RectTransform)content.GetChild(index);
        Vector2 hidden = content.Size - Viewport.Size;
        // The distance from the content's start to the child's edge, less the padding, as a share
        // of the hidden length. With content 1000 and view 400, an edge at 150 gives 150 / 600 =
        // 0.25 across, or 0.75 down. An edge at 700 is held at the far end.
        Vector2 goal = target.horizontal
            ? new Vector2(Share(child.LocalPosition.X + child.Rect.XMin - content.Rect.XMin - (layout?.padding.X ?? 0), hidden.X), 1)
            : new Vector2(0, 1 - Share(content.Rect.YMax - child.LocalPosition.Y - child.Rect.YMax - (layout?.padding.W ?? 0), hidden.Y));
        Tweens.Kill(target);
        target.TweenScroll(goal, duration);

        // Content that fits the view has nothing hidden, so this gives the start instead of
        // dividing by 0.
        static float Share(float part, float whole) => whole <= 0 ? 0 : Math.Clamp(part / whole, 0, 1);
    }

    /// <summary>The first child whose middle the player sees, and how many there are.</summary>
    (int First, int Count) FindVisible()
    {
        int first = -1, count = 0;
        RectTransform content = target!.content, view = Viewport;
        for (int i = 0; i < content.ChildCount; i++)
        {
            // Only the child's position point is tested, so a child can stick out of the view and
            // still count.
            Vector3 place = view.InverseTransformPoint(content.GetChild(i).Position);
            if (!view.Rect.Contains(new Vector2(place.X, place.Y)))
                continue;
            count++;
            if (first < 0)
                first = i;
        }
        // With nothing in view the first index is given as 0, not -1.
        return (Math.Max(0, first), count);
    }

    /// <summary>Tells when the player takes hold of the view and lets go.</summary>
    sealed class DragEventListener : Component, IDragBegin, IDragEnd
    {
        [NotAuthored] public Action<bool>? onDrag;

        public bool IsDrag { get; private set; }

        public void OnDragBegin(PointerEvent e) => Tell(true);

        public void OnDragEnd(PointerEvent e) => Tell(false);

        void Tell(bool isDrag)
        {
            // Set before the call, so a listener that reads IsDrag gets the new state.
            IsDrag = isDrag;
            onDrag?.Invoke(isDrag);
        }
    }
}
