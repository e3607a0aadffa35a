/*
 * Lends a small stock of item objects to list entries that come into sight and takes them back
 * when they leave. Each entry is first measured on a borrowed object in Initialize. After that
 * Show borrows one and restores the remembered size, pivot and position, and Hide stores them
 * again before giving it back. A null rt marks an entry without an object, and its properties then
 * answer from the cache.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

partial class RecyclerListView
{
    /// <summary>Item objects that nobody sees wait here.</summary>
    sealed class RecyclerListViewItemPool(IRecyclingItemProvider itemProvider, Transform list)
    {
        readonly SceneObject itemPoolRoot = MakeRoot(list);
        readonly Queue<RectTransform> queue = new();

        public RectTransform Get()
        {
            // Objects destroyed while they waited are dropped here, and a new one is made only
            // when no living one is left.
            while (queue.TryDequeue(out RectTransform? idle))
                if (idle.Exists())
                    return idle;
            RectTransform item = itemProvider.CreateItem();
            SetDrivenRect(item);
            return item;
        }

        public void Return(RectTransform item)
        {
            // The root is inactive, so whatever hangs under it stays out of sight.
            item.SetParent(itemPoolRoot.Transform, false);
            queue.Enqueue(item);
        }

        public void Release() => itemPoolRoot.Destroy();

        static SceneObject MakeRoot(Transform list)
        {
            SceneObject root = new("Pool Root", list, rect: true);
            root.SetActive(false);
            return root;
        }
    }

    /// <summary>One entry. It only has an object while it is in sight, and remembers what that was like.</summary>
    sealed class RecyclerListItemInfo : BaseListItemInfo
    {
        public int index;
        RecyclerListView list;
        Vector2 cachedSize;
        Vector2 cachedPivot;
        Vector3 cachedLocalPosition;

        public override Vector2 Size => rt?.Size ?? cachedSize;

        public override Vector2 Pivot => rt?.Pivot ?? cachedPivot;

        public override Vector3 LocalPosition
        {
            get => rt?.LocalPosition ?? cachedLocalPosition;
            set
            {
                if (rt is null)
                    cachedLocalPosition = value;
                else
                    rt.LocalPosition = value;
                // Raised for entries out of sight too, with the remembered size, so listeners can
                // follow places that have no object.
                list.onListItemPositionChanged.Invoke((index, new Vector2(value.X, value.Y), Size));
            }
        }

        /// <summary>Measures the entry on an object.</summary>
        public void Initialize(RecyclerListView list, int index)
        {
            this.list = list;
            this.index = index;
            // Entry records are pooled as well, so the place of an earlier use must not survive.
            cachedLocalPosition = default;
            RectTransform item = list.listViewItemPool.Get();
            item.SetParent(list.Content, false);
            item.SceneObject.SetActive(true);
            list.itemProvider!.OnItemInitialize(index, item);
            cachedSize = item.Size;
            cachedPivot = item.Pivot;
            // Given back at once, so the next entry can be measured on the same object.
            list.listViewItemPool.Return(item);
        }

        public override void SetActive(bool isOn, int index)
        {
            if (isOn)
                Show(index);
            else if (rt is not null)
                Hide(rt, index);
        }

        public override void SetAsFirstSibling()
        {
            base.SetAsFirstSibling();
            list.onListItemSiblingOrderChanged.Invoke((index, SiblingOrder.First));
        }

        public override void SetAsLastSibling()
        {
            base.SetAsLastSibling();
            list.onListItemSiblingOrderChanged.Invoke((index, SiblingOrder.Last));
        }

        void Show(int index)
        {
            if (rt is null)
            {
                rt = list.listViewItemPool.Get();
                // The object still has the shape of the entry that used it last.
                rt.SizeDelta = cachedSize;
                rt.Pivot = cachedPivot;
                rt.SetParent(list.Content, false);
                rt.LocalPosition = cachedLocalPosition;
            }
            // An item removed by shrinking goes back to the pool at scale 0 on one axis. Without
            // this the next entry to borrow it would be invisible.
            rt.LocalScale = Vector3.One;
            rt.SceneObject.SetActive(true);
            list.itemProvider!.OnItemEnable(index, rt);
        }

        void Hide(RectTransform item, int index)
        {
            // Read before the provider is told, so what OnItemDisable does to the object is not
            // remembered. Changes made by OnItemEnable are.
            cachedSize = item.Size;
            cachedPivot = item.Pivot;
            cachedLocalPosition = item.LocalPosition;
            list.itemProvider!.OnItemDisable(index, item);
            item.SceneObject.SetActive(false);
            list.listViewItemPool.Return(item);
            // Must come after the reads above; from here on the properties use the cache.
            rt = null;
        }
    }
}
