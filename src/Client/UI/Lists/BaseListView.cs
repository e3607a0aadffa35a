namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// A row or column of items that the player drags, flicks and pages through. Its content rect stays where it is: the items
/// move inside it, and only those in sight are active.
/// </summary>
[NeedsRectTransform]
public abstract partial class BaseListView : Component
{
    /// <summary>The player may drag the list.</summary>
    public bool enableDrag = true;
    public Direction direction;
    public Align align;
    public Margin margin;

    /// <summary>The gap between neighbours.</summary>
    public float space;
    public Movement movement;

    /// <summary>Timed moves follow <see cref="animationCurve"/> instead of slowing down evenly.</summary>
    public bool useAnimationCurve;
    public Curve animationCurve = Curve.Linear();

    /// <summary>About how long the list glides on after it was let go, in seconds.</summary>
    public float scrollInertia = 0.34f;
    public Bounce bounce = Bounce.Elastic;

    /// <summary>Which way the items in sight cover each other.</summary>
    public SiblingOrder forceSiblingOrder;

    /// <summary>About how long the list takes to come back when it was pulled too far, in seconds.</summary>
    public float elasticInertia = 0.135f;

    /// <summary>How long turning a page takes, in seconds.</summary>
    public float pageMoveTime = 0.45f;

    /// <summary>The smallest last movement of the finger that turns a page.</summary>
    public float pageSensitivity = 3;

    protected readonly List<BaseListItemInfo> itemInfoList = [];

    /// <summary>The items in sight, by their places in the list.</summary>
    protected readonly List<int> activeItemIndexList = [];
    RectTransform content;
    RaycastLayer raycastLayer;
    Direction currentDirection;
    int targetIndex;

    /// <summary>With the place of the item that the list goes to.</summary>
    public event Action<int>? onTargetIndexChanged;

    /// <summary>At the end of every frame's update.</summary>
    public event Action? onUpdate;

    /// <summary>Whenever items are shifted: by how much, whether by a drag, and whether because the list was pulled too far.</summary>
    public event Action<float, bool, bool>? onMoveItems;

    public enum Direction
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public enum Align
    {
        Default = 0,
        Center = 1,
    }

    /// <summary>What happens at the ends of the list.</summary>
    public enum Bounce
    {
        Clamped = 0,
        Elastic = 1,

        /// <summary>After the last item comes the first.</summary>
        Infinity = 2,
    }

    public enum Movement
    {
        Default = 0,

        /// <summary>The list only rests with an item at its start.</summary>
        Page = 1,
    }

    public enum SiblingOrder
    {
        None = 0,
        First = 1,
        Last = 2,
    }

    /// <summary>How far inside the list its first and last items rest.</summary>
    public record struct Margin(float up, float down, float left, float right);

    public RectTransform Content => content;

    public bool IsInitialize { get; private set; }

    /// <summary>A touch has ended its last movement, wherever that was to lead.</summary>
    internal bool WasHalted { get; private set; }

    public int TargetIndex
    {
        get => targetIndex;
        set
        {
            if (targetIndex == value)
                return;
            targetIndex = value;
            onTargetIndexChanged?.Invoke(value);
        }
    }

    protected bool IsHorizontal => direction == Direction.Horizontal;

    /// <summary>Makes the list usable before its object is active for the first time. Only the first call counts.</summary>
    public virtual void Initialize()
    {
        if (IsInitialize)
            return;
        IsInitialize = true;
        currentDirection = direction;
        onTargetIndexChanged?.Invoke(targetIndex);
        content = AddLayer("Content");
        raycastLayer = AddLayer("RaycastLayer").SceneObject.AddComponent<RaycastLayer>();
        raycastLayer.OnDown += _ => Halt();
        raycastLayer.Transform.SetAsFirstSibling();
        LateUpdate();
    }

    public int GetCount() => itemInfoList.Count;

    public int GetActiveCount() => activeItemIndexList.Count;

    /// <summary>The item's rect while it is in sight.</summary>
    public RectTransform? GetActiveItem(int index) => IsItemActive(index) ? itemInfoList[index].rt : null;

    public bool IsItemActive(int index) => activeItemIndexList.Contains(index);

    /// <summary>-1 when none is in sight.</summary>
    public int GetFirstActiveItemIndex() => activeItemIndexList.Count > 0 ? activeItemIndexList[0] : -1;

    /// <summary>-1 when none is in sight.</summary>
    public int GetLastActiveItemIndex() => activeItemIndexList.Count > 0 ? activeItemIndexList[^1] : -1;

    public BaseListItemInfo? GetFirstItem() => GetItemInfo(0);

    public BaseListItemInfo? GetLastItem() => GetItemInfo(GetCount() - 1);

    public BaseListItemInfo? GetItemInfo(int index) => index >= 0 && index < GetCount() ? itemInfoList[index] : null;

    /// <summary>Brings the list up to date now instead of at the end of the frame.</summary>
    public virtual void ForceUpdate() => LateUpdate();

    protected virtual void AddActiveItem(int index)
    {
        if (IsItemActive(index) || GetItemInfo(index) is not { } item)
            return;
        activeItemIndexList.Add(index);
        item.SetActive(true, index);
    }

    protected virtual void RemoveActiveItem(int index)
    {
        if (!IsItemActive(index) || GetItemInfo(index) is not { } item)
            return;
        item.SetActive(false, index);
        activeItemIndexList.Remove(index);
    }

    protected void RemoveAllActiveItems()
    {
        while (activeItemIndexList.Count > 0)
            RemoveActiveItem(activeItemIndexList[^1]);
    }

    /// <summary>After an item came or went: what lies behind it has another place now.</summary>
    protected void ShiftActiveItems(int from, int by)
    {
        for (int i = 0; i < activeItemIndexList.Count; i++)
            if (activeItemIndexList[i] >= from)
                activeItemIndexList[i] += by;
    }

    /// <summary>Gives the rect fixed anchors without changing its size, since from now on the list places it.</summary>
    protected static void SetDrivenRect(RectTransform rect)
    {
        Vector2 size = rect.Size;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.SizeDelta = size;
    }

    protected override void Awake() => Initialize();

    /// <summary>Where the player can't move the list himself, he couldn't bring it to its goal either.</summary>
    void Halt()
    {
        if (!enableDrag)
            return;
        Stop();
        WasHalted = true;
    }

    protected override void OnDisable()
    {
        IsDragging = false;
        dragOffset = 0;
    }

    RectTransform AddLayer(string name) => ((RectTransform)new SceneObject(name, Transform, rect: true) { Layer = SceneObject.Layer }.Transform).Stretch();
}
