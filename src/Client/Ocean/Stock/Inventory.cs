namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>A row of fish; a touch sends one of them to the other row.</summary>
public class Inventory : Component
{
    public RectTransform contentRoot;
    public ScrollView scrollRect;
    public SoundPlayer touchFishSound;

    readonly Dictionary<string, InventoryItem> items = [];
    readonly List<Transform> spawnEffects = [];
    InventoryItemPool<InventoryItem> inventoryItemPool;
    SceneObjectPool<Transform>? spawnEffectPool;
    long capacity = int.MaxValue;
    Inventory opponentInventory;
    Action? onFullOfSea;
    Action<SeaItemType, int>? onFullOfUniqueSwimmer, onItemRemove, onItemDetail;

    public void UpdateItems(
        InventoryItemPool<InventoryItem> pool, IEnumerable<ManageItemCount> records, long capacity, Inventory opponent, Action? onFullOfSea,
        Action<SeaItemType, int>? onFullOfUniqueSwimmer, Action<SeaItemType, int>? onItemRemove, Action<SeaItemType, int>? onItemDetail, HashSet<string>? newFishes)
    {
        inventoryItemPool = pool;
        opponentInventory = opponent;
        this.capacity = capacity;
        this.onFullOfSea = onFullOfSea;
        this.onFullOfUniqueSwimmer = onFullOfUniqueSwimmer;
        this.onItemRemove = onItemRemove;
        this.onItemDetail = onItemDetail;
        foreach (ManageItemCount record in records)
            AddItem(record).SetNew(newFishes?.Contains(MyAlarms.MakeKeyOfNewFish(record.type, record.id)) == true);
        ScrollToStart();
    }

    public void RemoveOne(InventoryItem entry)
    {
        (SeaItemType type, int id, _, _) = entry.FishCount;
        touchFishSound.Play();
        if (onFullOfSea is not null && opponentInventory.IsFullOfSea())
        {
            onFullOfSea();
        }
        else if (onFullOfUniqueSwimmer is not null && opponentInventory.IsFullOfUniqueSwimmer(type, id))
        {
            onFullOfUniqueSwimmer(type, id);
        }
        else
        {
            entry.RemoveOne();
            entry.SetNew(false);
            onItemRemove?.Invoke(type, id);
        }
    }

    public void AddOne(SeaItemType type, int id, SceneObjectPool<Transform> spawnEffectPool)
    {
        this.spawnEffectPool = spawnEffectPool;
        InventoryItem entry = Find(type, id) ?? AddItem(new ManageItemCount(type, id, 0, false));
        entry.AddOne();
        entry.SetCount(InventoryItem.GrowTime);
        entry.SetNew(false);
        if (entry.FishCount.count > 1 && entry.Transform.SiblingIndex == 0)
            return;
        entry.Transform.SetAsFirstSibling();
        Transform effect = spawnEffectPool.Get();
        spawnEffects.Add(effect);
        entry.ScaleUp(effect);
        Tweens.Delay(InventoryItem.GrowTime, () => ReturnSpawnEffect(effect)).SetTarget(this);
        ScrollToStart();
    }

    public InventoryItem? Find(SeaItemType type, int id) => items.GetValueOrDefault(SeaItemInfo.MakeKey(type, id));

    public void DetailItem(InventoryItem entry)
    {
        entry.SetNew(false);
        onItemDetail?.Invoke(entry.FishCount.type, entry.FishCount.id);
    }

    public void ReturnItem(InventoryItem entry)
    {
        ManageItemCount record = entry.FishCount;
        entry.Clear();
        items.Remove(SeaItemInfo.MakeKey(record.type, record.id));
        inventoryItemPool.Return(record.sizeGrade, entry);
    }

    public bool IsFullOfSea() => items.Values.Sum(entry => entry.FishCount.count) >= capacity;

    public bool IsFullOfUniqueSwimmer(SeaItemType type, int id) => type == SeaItemType.s && Find(type, id) is not null;

    public void Clear()
    {
        foreach (InventoryItem entry in items.Values.ToArray())
            ReturnItem(entry);
    }

    protected override void OnDisable()
    {
        foreach (Transform effect in spawnEffects.ToArray())
            ReturnSpawnEffect(effect);
    }

    InventoryItem AddItem(ManageItemCount record)
    {
        InventoryItem entry = items[SeaItemInfo.MakeKey(record.type, record.id)] = inventoryItemPool.Get(record.type, record.id, record.sizeGrade);
        entry.Transform.SetParent(contentRoot, false);
        entry.Setup(record, this);
        return entry;
    }

    void ReturnSpawnEffect(Transform effect)
    {
        if (spawnEffects.Remove(effect) && effect.Exists())
            spawnEffectPool?.Return(effect);
    }

    void ScrollToStart()
    {
        scrollRect.Stop();
        contentRoot.AnchoredPosition = Vector2.Zero;
    }
}
