namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Whether all rewards of a collector look alike, or as their skin index says.</summary>
public enum ItemType
{
    Single = 0,
    Multiple = 1,
}

/// <summary>How often a collector's open sound plays.</summary>
public enum OpenSoundType
{
    PlayOnce = 0,
    PlayPerItem = 1,
}

/// <summary>
/// Shows a list of rewards and hands them to the player. Its user calls <see cref="Init"/> once, then for each showing
/// <see cref="Reset"/>, <see cref="Setup"/>, <see cref="OpenRoutine"/> and <see cref="CollectRoutine"/>.
/// </summary>
public partial class SimpleRewardItemCollector : Component, IRewardShow
{
    public const string TRIGGER_OPEN = "Open";
    public const string TRIGGER_COLLECT = "Collect";
    const int ItemsAtFirst = 3;

    /// <summary>Holds the borrowed bars.</summary>
    public RectTransform uiRoot;
    public RectTransform layoutGroup;
    public RectTransform itemPoolRoot;
    public ItemType rewardItemType;
    public SimpleRewardItem? itemRef;
    public MultipleRewardItemInfo itemRefList = new();
    public float openInterval = 0.1f;
    public OpenSoundType openSoundType;
    public SoundPlayer? openSfx;
    public float showDelay = 0.3f;
    public float hideDelay = 0.3f;

    readonly Dictionary<string, List<SimpleRewardItem>> itemDic = [];
    readonly List<SimpleRewardItem> allItems = [];
    SceneObjectPoolGroup<SimpleRewardItem>? rewardItemPoolGroup;
    bool areBooked;

    public TopUI? TopUI { get; private set; }

    public GameBottomUI? BottomUI { get; private set; }

    public bool RunAsFake { get; set; }

    public bool CanOpen => allItems.Count > 0;

    public bool HasUnbookedReward => CanOpen && !areBooked;

    public void Init()
    {
        rewardItemPoolGroup = new(itemPoolRoot.SceneObject);
        if (rewardItemType == ItemType.Single)
            itemRefList.items = [itemRef!];
        for (int i = 0; i < itemRefList.items.Length; i++)
        {
            SimpleRewardItem reference = itemRefList.items[i];
            if (!reference.SceneObject.IsBlueprint)
                reference.SceneObject.SetActive(false);
            rewardItemPoolGroup.Add(PoolID(i), reference, ItemsAtFirst, autoPooling: true);
            itemDic[PoolID(i)] = [];
        }
    }

    /// <summary>Borrows the bars and lays the rewards out. The list is left in the order of the items.</summary>
    public void Setup(List<RewardInfo> rewardInfos, SimpleRewardItemValueType itemValueType, bool isKeepLayout)
    {
        TopUI ??= TopUISystem.Instance.Get(uiRoot, isLandscape: true, bgVisible: false);
        TopUI.IsKeepLayout = isKeepLayout;
        RewardThrow.Prepare(TopUI);
        BottomUI ??= GameBottomUISystem.Instance.Get(uiRoot);
        BottomUI.Reset();
        BottomUI.Setup(rewardInfos);

        areBooked = false;
        RewardInfoOrder.SortByRewardOrder(rewardInfos);
        foreach (RewardInfo info in rewardInfos)
        {
            // A look that isn't authored gives way to the first.
            string id = PoolID(rewardItemType == ItemType.Multiple && itemDic.ContainsKey(PoolID(info.skinIndex)) ? info.skinIndex : 0);
            SimpleRewardItem item = rewardItemPoolGroup!.Get(id)!;
            item.Transform.SetParent(layoutGroup, false);
            item.UpdateContent(info, itemValueType, MyInfo.VipClass.Type);
            itemDic[id].Add(item);
            allItems.Add(item);
        }
    }

    /// <summary>Takes the items away. The bars stay borrowed.</summary>
    public void Reset()
    {
        foreach ((string id, List<SimpleRewardItem> items) in itemDic)
        {
            foreach (SimpleRewardItem item in items)
                rewardItemPoolGroup!.Return(id, item);
            items.Clear();
        }
        allItems.Clear();
        openSfx.OrNull()?.SceneObject.SetActive(false);
        TopUI.OrNull()?.Hide(false);
    }

    /// <summary>Gives the bars back.</summary>
    public void Release()
    {
        if (TopUI.Exists())
        {
            TopUI.IsKeepLayout = false;
            TopUISystem.InstanceOrNull?.Return(TopUI);
        }
        if (BottomUI.Exists())
            GameBottomUISystem.InstanceOrNull?.Return(BottomUI);
        TopUI = null;
        BottomUI = null;
    }

    public void UpdateVisible(int index, bool visible) => allItems.ElementAtOrDefault(index)?.SceneObject.SetActive(visible);

    /// <summary>Opens the items one after another.</summary>
    /// <param name="getOpenInterval">Seconds after a reward until the next one opens.</param>
    public IEnumerator OpenRoutine(
        Func<RewardInfo, float>? getOpenInterval = null, Func<RewardInfo, string>? getOpenTrigger = null, Action<RewardInfo>? onOpen = null)
    {
        PlayOpenSound(OpenSoundType.PlayOnce);
        for (int i = 0; i < allItems.Count; i++)
        {
            SimpleRewardItem item = allItems[i];
            if (!item.SceneObject.ActiveSelf)
                continue;
            if (i > 0)
                yield return Wait.Seconds(getOpenInterval?.Invoke(allItems[i - 1].RewardInfo!) ?? openInterval);
            item.SetOpenTrigger(getOpenTrigger?.Invoke(item.RewardInfo!) ?? TRIGGER_OPEN, 0, true);
            PlayOpenSound(OpenSoundType.PlayPerItem);
            onOpen?.Invoke(item.RewardInfo!);
        }
    }

    static string PoolID(int index) => index.ToString(CultureInfo.InvariantCulture);

    void PlayOpenSound(OpenSoundType moment)
    {
        if (openSoundType != moment || !openSfx.Exists())
            return;
        openSfx.SceneObject.SetActive(true);
        openSfx.Play();
    }

    /// <summary>The items by skin index.</summary>
    [AuthoredRecord]
    public class MultipleRewardItemInfo
    {
        public SimpleRewardItem[] items = [];
    }
}
