/*
 * Marks the cells of a win with pooled objects, one for each place even where several paylines
 * cross. InitializeObjects has to run before DrawObjects, which ignores a payline that has no
 * entry in objectItems. Each entry lists the markers its payline uses, shared ones included, while
 * activatedObjectDic finds a marker by its place. ClearObjects returns the markers and empties
 * both records.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public partial class Paylines
{
    public ObjectType objectType;
    public DelegateType delegateType;

    /// <summary>Symbols that never get a marker.</summary>
    public List<string> invalidIdList = [];

    /// <summary>Seconds between two markers that come one after the other.</summary>
    public float sequentialInterval = 0.1f;

    readonly Dictionary<int, ObjectItem> objectItems = [];

    /// <summary>The markers by the places of their symbols.</summary>
    readonly Dictionary<Vector2, Transform> activatedObjectDic = [];
    SceneObjectPool<Transform>? paylineObjectPool;

    /// <summary>One marker for every cell to begin with.</summary>
    SceneObjectPool<Transform> ObjectPool => paylineObjectPool ??= CreatePool<Transform>(ReelColumns * reelGroup!.GetReel(0)!.mainSymbolsLength);

    void InitializeObjects()
    {
        _ = ObjectPool;
        objectItems.Clear();
        for (int i = 0; i < paylineDatas.Count; i++)
            objectItems[i] = new ObjectItem();
    }

    void ClearObjects()
    {
        foreach (ObjectItem item in objectItems.Values)
        {
            // A shared marker is in several lists, so one that is already inactive isn't returned
            // again.
            foreach (Transform marker in item.objects)
                if (marker.SceneObject.ActiveSelf)
                    ObjectPool.Return(marker);
            item.objects.Clear();
        }
        activatedObjectDic.Clear();
    }

    void DrawObjects(int paylineIndex, int length, bool reversePayline)
    {
        if (!objectItems.TryGetValue(paylineIndex, out ObjectItem? item))
            return;
        PaylineItem[] cells = [.. ListHitCells(paylineIndex, length, reversePayline)];
        if (objectType == ObjectType.SequentialByReel)
            StartRoutine(MarkOneByOne(item, cells));
        else
            foreach (PaylineItem cell in cells)
                Mark(item, cell);
    }

    IEnumerator MarkOneByOne(ObjectItem item, PaylineItem[] cells)
    {
        foreach (PaylineItem cell in cells)
        {
            Mark(item, cell);
            yield return Wait.Seconds(sequentialInterval);
        }
    }

    void Mark(ObjectItem item, PaylineItem cell)
    {
        Symbol symbol = GetMainSymbol(cell);
        // OnlyUse skips a symbol without a delegate, NotUse one that has it.
        Symbol? marked = delegateType switch
        {
            DelegateType.OnlyUse => symbol.delegateSymbol.OrNull(),
            DelegateType.NotUse when symbol.delegateSymbol.Exists() => null,
            _ => symbol,
        };
        // The id is that of the cell's own symbol, even when its delegate gets the marker.
        if (marked is null || invalidIdList.Contains(symbol.id))
            return;
        Vector3 place = marked.Transform.Position;
        // Depth is left out. Under OnlyUse, three cells with the same delegate give one key, hence
        // one marker that is listed three times.
        Vector2 key = new(place.X, place.Y);
        if (!activatedObjectDic.TryGetValue(key, out Transform? marker))
        {
            activatedObjectDic[key] = marker = ObjectPool.Get();
            marker.SetParent(Transform, false);
            // Only X and Y follow the symbol; the marker keeps its depth.
            marker.Position = place with { Z = marker.Position.Z };
        }
        item.objects.Add(marker);
    }
}
