/*
 * Fills one board from a ClamHarvestClamInfo: the pickax count, the reward items, and the state
 * and label of the play buttons. UpdateContent keeps the info, the pool and the callback, because
 * PlayClick later reports the clam type through them and OnDisable gives the items back to the
 * pool. It can run again while the board is enabled, since it reuses the items it already holds.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>One kind of clam at the entrance: what it holds, and the pickaxes for it.</summary>
public class ClamHarvestPanelClamBoard : Component
{
    public VisibleToggle clamStateVisbleToggle;
    public RectTransform rewardLayoutGroup;
    public Text pickaxText;
    [Plays("Normal", "Dimmed")] public Animator animator;
    public List<Button> playButtons = [];
    public Text buttonText;
    public string playMessage = "LET'S PLAY";
    public string collectedMessage = "COLLECTED";

    readonly List<SimpleRewardItem> rewardItems = [];
    ClamHarvestClamInfo? clamInfo;
    SceneObjectPool<SimpleRewardItem>? rewardItemPool;
    Action<ClamHarvestClamType>? onPlayClick;

    public void Reset() => pickaxText.Content = "";

    public void UpdateContent(
        ClamHarvestClamInfo? clamInfo, SceneObjectPool<SimpleRewardItem> rewardItemPool, float itemOpenInterval, Action<ClamHarvestClamType>? onPlayClick)
    {
        this.clamInfo = clamInfo;
        this.rewardItemPool = rewardItemPool;
        this.onPlayClick = onPlayClick;
        if (clamInfo is null)
            return;

        bool isEmpty = clamInfo.IsAllClamsPicked;
        string look = isEmpty ? "Dimmed" : "Normal";
        pickaxText.Content = $"{clamInfo.pickax}";
        foreach ((int index, RewardInfo reward) in clamInfo.rewardableInfos.Index())
        {
            // Items held from an earlier call are reused and only missing ones are fetched: with 3
            // held and 5 rewards, indexes 3 and 4 take new ones.
            if (index == rewardItems.Count)
                rewardItems.Add(rewardItemPool.Get());
            SimpleRewardItem item = rewardItems[index];
            item.Transform.SetParent(rewardLayoutGroup, false);
            item.UpdateContent(reward, SimpleRewardItemValueType.Simple, default);
            // The value grows with the index, so with an interval of 0.1 the third item gets 0.2;
            // on an emptied board they all get 0.
            item.SetOpenTrigger(look, isEmpty ? 0 : itemOpenInterval * index, false);
        }
        animator.SetTrigger(look);
        clamStateVisbleToggle.TurnOnByNameInMultiple(isEmpty ? "Open" : "Close");
        playButtons.ForEach(button => button.Interactable = !isEmpty);
        buttonText.Content = isEmpty ? collectedMessage : playMessage;
    }

    public void PlayClick()
    {
        if (clamInfo is not null)
            onPlayClick?.Invoke(clamInfo.clamType);
    }

    protected override void OnDisable()
    {
        foreach (SimpleRewardItem item in rewardItems.Where(item => item.Exists()))
        {
            item.Reset();
            rewardItemPool!.Return(item);
        }
        // Forgets the returned items, so that the next UpdateContent fetches from the pool instead
        // of reusing items it has given up.
        rewardItems.Clear();
    }
}
