/*
 * Lets the player shift fish between two rows, the stock and the current sea, and counts the
 * shifts until they are sent. A fish that leaves one row arrives in OnPlaced or OnTakenBack, which
 * add it to the other row and call Count to note the change and redraw the capacity. Close,
 * OpenGrow and OpenItemDetail queue the sending ahead of what they are for, and LoadSeaItemMove
 * turns the diffs into one request. The first Open runs Init, on which the queue and the pools
 * depend.
 */
namespace Keltro.Popup;

using System.Globalization;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Moves fish between the stock and the sea. The server hears of all moves at once, when the player turns to something else.</summary>
public partial class InventoryPopup : PopupBackable
{
    public const string KEY_HOWTO_OPEN_COUNT = "k_hto_cnt";

    const float MessageTime = 3;

    public FishDetailPage fishDetailPage;
    public Inventory myInventory, seaInventory;
    public List<InventoryItem> inventoryItemRefs = [];
    public Transform spawnEffectRef;
    public Text capacityText;
    public MsgTooltip capacityTooltip;
    public float msgTooltipDelay = 0.4f;

    /// <summary>
    /// Net changes as seen from the sea: placing two of 101 and taking back one of 7 leaves 101 at
    /// 2 and 7 at -1. Swimmers are kept apart because a diff knows only ids, and the request has
    /// separate lists for them.
    /// </summary>
    readonly ItemCountDiff fishCountDiff = new(), swimmerCountDiff = new();
    StateQueue<InventoryPopupState>? stateQueue;
    InventoryItemPool<InventoryItem> inventoryItemPool;
    SceneObjectPool<Transform> spawnEffectPool;
    /// <summary>Whether a request has failed, so that only the server knows what is where.</summary>
    bool isUnsure;

    /// <summary>
    /// These numbers go into the log as they are, so renumbering would change what its entries
    /// mean.
    /// </summary>
    internal enum Logged
    {
        Detail = 1,
        Store = 2,
        Story = 3,
        Share = 4,
        TakenBack = 5,
        Placed = 6,
    }

    static MyOcean Ocean => MyInfo.Ocean;

    /// <summary>
    /// A fish placed and taken back leaves an entry of 0, which is no move. One kind at 1 and
    /// another at -1 do count, though their sum is 0.
    /// </summary>
    bool HasMoved => fishCountDiff.HasAnyChange() || swimmerCountDiff.HasAnyChange();

    public void Open()
    {
        if (stateQueue is null)
            Init();
        stateQueue!.Reset();
        Queue(InventoryPopupState.Reset, InventoryPopupState.LoadSeaItemList, InventoryPopupState.UpdateContent);
    }

    public override void Close()
    {
        // With the detail page open, this only leads back to the rows; it takes another call to
        // leave the popup.
        if (fishDetailPage.SceneObject.ActiveSelf)
            BackFromDetail();
        else
            Queue(InventoryPopupState.LoadSeaItemMove, InventoryPopupState.LoadSeaItemList, InventoryPopupState.LoadSeaItemListUnlock, InventoryPopupState.Release);
    }

    public override bool CanBack() => !Popups.IsLoading();

    public void OpenGrow()
    {
        LogButton(Logged.Store);
        Queue(InventoryPopupState.LoadSeaItemMove, InventoryPopupState.LoadSeaItemList, InventoryPopupState.OpenGrow);
    }

    public void OnFishStoryButtonClick() => LogButton(Logged.Story);

    public void OnFishShareButtonClick() => LogButton(Logged.Share);

    public void BackFromDetail()
    {
        capacityTooltip.Hide();
        fishDetailPage.SceneObject.SetActive(false);
    }

    public void OpenItemDetail(SeaItemType type, int id)
    {
        // The moves are sent even if the book has no entry for the kind, in which case no page
        // opens.
        Queue(InventoryPopupState.LoadSeaItemMove);
        if (Ocean.Book.GetBookInfo(type, id) is { } entry)
            stateQueue!.Add(InventoryPopupState.OpenDetail, entry);
    }

    public void OnFullOfSea(float delay = 0)
    {
        if (seaInventory.IsFullOfSea())
            capacityTooltip.Show(MsgSet.FullOfSea(Ocean.MaxCapacity), MessageTime, delay);
    }

    public void OnFullOfUniqueSwimmer(SeaItemType type, int id) => Popups.UniqueSwimmerWarning(FishSystem.Instance.GetFishName(type, id)).Async();

    public void SetCapacity(long current, long total) => capacityText.Content = string.Create(CultureInfo.InvariantCulture, $"<color=#00ffff>{current}</color>/{total}");

    /// <summary>
    /// Each callback may be null. onError comes before onComplete, and onComplete is called on
    /// success and failure alike.
    /// </summary>
    public void LoadSeaItemMove(Action<bool>? onLoading, Action<string>? onError, Action? onComplete)
    {
        if (!HasMoved)
        {
            onComplete?.Invoke();
            return;
        }
        (SeaItemType Type, int Id, int Count)[] moves =
        [
            .. fishCountDiff.Changes.Select(move => (SeaItemType.f, move.Id, move.Count)),
            .. swimmerCountDiff.Changes.Select(move => (SeaItemType.s, move.Id, move.Count)),
        ];
        // Summarize empties the diffs, which is why the moves were copied before. What the player
        // moves while the request is under way lands in the emptied diffs and goes out with the
        // next one.
        ItemCountDiffSummary fish = fishCountDiff.Summarize(), swimmers = swimmerCountDiff.Summarize();
        onLoading?.Invoke(true);
        NetworkSystem.HTTPRequester.SeaItemMove(Ocean.CurrentSeaID, fish.items, fish.item_cnts, swimmers.items, swimmers.item_cnts, reply =>
        {
            onLoading?.Invoke(false);
            if (reply is { isSuccess: true, ret: 0 })
            {
                // Only moves that the server took are noted here, so that later steps know the
                // list has to be read again.
                foreach ((SeaItemType type, int id, int count) in moves)
                    Ocean.SeaItemSync.Add(type, id, count);
            }
            else
            {
                // Count has already shifted the capacity with each move, so a refusal takes the
                // sum back: moves of 2 and -1 had added 1, and -1 undoes it.
                Ocean.UpdateCapacityOffset(-moves.Sum(move => move.Count), 0);
                isUnsure = true;
                onError?.Invoke(reply.error ?? "");
            }
            onComplete?.Invoke();
        });
    }

    internal static void LogButton(Logged button) => KeltroGameLog.Quenlo.ButtonInventory((int)button);

    protected override void OnApplicationPause(bool paused)
    {
        // Sent without a loading sign, as nobody is looking. On success the rows are already right
        // and nothing is queued; on failure they are read and drawn anew, without an error popup.
        if (paused)
            LoadSeaItemMove(null, _ => Queue(InventoryPopupState.LoadSeaItemList, InventoryPopupState.UpdateContent), null);
    }

    void Init()
    {
        stateQueue = new(this);
        fishDetailPage.Init();
        inventoryItemPool = new("InventoryItemPool", Transform, inventoryItemRefs);
        spawnEffectPool = spawnEffectRef.CreatePool("SpawnEffectPool", Transform, 1, autoPooling: true, autoActivating: true);
        spawnEffectRef.SceneObject.SetActive(false);
    }

    void Queue(params ReadOnlySpan<InventoryPopupState> states)
    {
        // Before the first Open there is no queue, and the states are dropped silently.
        foreach (InventoryPopupState state in states)
            stateQueue?.Add(state);
    }

    void OnPlaced(SeaItemType type, int id)
    {
        seaInventory.AddOne(type, id, spawnEffectPool);
        OnFullOfSea();
        LogButton(Logged.Placed);
        Count(type, id, 1);
    }

    void OnTakenBack(SeaItemType type, int id)
    {
        myInventory.AddOne(type, id, spawnEffectPool);
        capacityTooltip.Hide();
        LogButton(Logged.TakenBack);
        Count(type, id, -1);
    }

    /// <summary>
    /// Takes 1 for a fish put into the sea and -1 for one taken back. The capacity moves at once,
    /// ahead of the server's answer, and LoadSeaItemMove corrects it after a refusal. Each type
    /// other than s is counted as fish.
    /// </summary>
    void Count(SeaItemType type, int id, int change)
    {
        (type == SeaItemType.s ? swimmerCountDiff : fishCountDiff).Write(id, change);
        Ocean.UpdateCapacityOffset(change, 0);
        SetCapacity(Ocean.CurrentFishCount, Ocean.MaxCapacity);
    }
}
