/*
 * Keeps a pool of cards for each size grade, keyed by the grade as text and made when that grade
 * is first asked for. Get and Return clamp the grade alike, so a card finds its own pool again if
 * it is returned with the grade it was fetched with.
 */
namespace Keltro.Lobby;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Spare cards, by the size of the fish that they are made for.</summary>
public class InventoryItemPool<T> where T : Component
{
    const int MadeAhead = 5;

    readonly List<T> itemRefs;
    readonly SceneObjectPoolGroup<T> poolGroup;

    public InventoryItemPool(string rootName, Transform parent, List<T> itemRefs)
    {
        this.itemRefs = itemRefs;
        poolGroup = new(new SceneObject(rootName, parent, rect: true) { Layer = parent.SceneObject.Layer });
    }

    public T Get(SeaItemType type, int id, int sizeGrade)
    {
        int grade = Known(sizeGrade);
        if (!poolGroup.Contains($"{grade}"))
            poolGroup.Add($"{grade}", itemRefs[grade - 1], MadeAhead, autoPooling: true);
        T card = poolGroup.Get($"{grade}")!;
        card.Name = $"{typeof(T).Name}{grade}_{type}_{id}";
        card.SceneObject.SetActive(true);
        return card;
    }

    public bool Return(int sizeGrade, T component) => poolGroup.Return($"{Known(sizeGrade)}", component);

    /// <summary>
    /// With three prefabs, grade 0 becomes 1 and grade 5 becomes 3, so that grade - 1 is a valid
    /// index. The list must not be empty, as Clamp throws when its upper bound is below 1.
    /// </summary>
    int Known(int sizeGrade) => Math.Clamp(sizeGrade, 1, itemRefs.Count);
}
