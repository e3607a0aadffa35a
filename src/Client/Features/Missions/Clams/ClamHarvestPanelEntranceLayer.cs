/*
 * Shows the gold and silver boards and turns the harvest's time state into texts, a toggle and
 * button animations. Init builds the one item pool that both boards draw from, so it must run
 * before UpdateContent. While the layer is enabled, OnTimeUpdate follows Harvest.onTimeUpdate, and
 * UpdateContent also calls it before filling the boards. dayState and animState remember what was
 * last shown, so that a trigger fires only on a change.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

using AnimState = ClamHarvestPanelEntranceLayerAnimState;

public enum ClamHarvestPanelEntranceLayerAnimState
{
    None = 0,
    ButtonOn = 1,
    ButtonOnImmed = 2,
    ButtonOff = 3,
}

/// <summary>Both kinds of clam with their rewards, and the time until the harvest begins or ends.</summary>
public class ClamHarvestPanelEntranceLayer : BaseClamHarvestPanelLayer
{
    const int RewardsAtFirst = 12;

    [Plays("ButtonOn", "ButtonOnImmed", "ButtonOff")] public Animator animator;
    public VisibleToggle timeVisibleToggle;
    public Text startRemainingTimeText;
    public Text endRemainingTimeText;
    public float itemOpenInterval = 0.1f;
    public ClamHarvestPanelClamBoard goldClamBoard;
    public ClamHarvestPanelClamBoard silverClamBoard;
    public RectTransform rewardItemPoolRoot;
    public SimpleRewardItem rewardItemRef;

    SceneObjectPool<SimpleRewardItem> rewardItemPool;
    ClamHarvestTimeState dayState;
    AnimState animState = AnimState.ButtonOff;
    /// <summary>
    /// Set once ButtonOn has been played; from then on the buttons come on with ButtonOnImmed,
    /// until Reset(true) clears it.
    /// </summary>
    bool playButtonOnOnce;

    public Action<ClamHarvestClamType>? OnPlayClick { get; set; }

    public override void Init()
    {
        rewardItemRef.SceneObject.SetActive(false);
        rewardItemPool = rewardItemRef.CreatePool("RewardItemPool", rewardItemPoolRoot, RewardsAtFirst, autoPooling: true, autoActivating: true);
    }

    public override void Reset(bool isBeginning)
    {
        playButtonOnOnce &= !isBeginning;
        startRemainingTimeText.Content = endRemainingTimeText.Content = "";
        goldClamBoard.Reset();
        silverClamBoard.Reset();
    }

    public override IEnumerator UpdateContent()
    {
        OnTimeUpdate();
        goldClamBoard.UpdateContent(Harvest.GoldClamInfo, rewardItemPool, itemOpenInterval, OnPlayClick);
        silverClamBoard.UpdateContent(Harvest.SilverClamInfo, rewardItemPool, itemOpenInterval, OnPlayClick);
        yield break;
    }

    public void OnTimeUpdate()
    {
        UpdateAnimState(Harvest.ReadDayState());
        // UpdateAnimState has just stored the new state in dayState. None leaves the toggle as it
        // was, and TimesUp also shows "InProgress".
        if (dayState != ClamHarvestTimeState.None)
            timeVisibleToggle.TurnOnByNameInMultiple(dayState == ClamHarvestTimeState.Wait ? "Wait" : "InProgress");
        startRemainingTimeText.Content = TimeText(Harvest.StartRemainingSec);
        endRemainingTimeText.Content = TimeText(Harvest.EndRemainingSec);
    }

    protected override void OnEnable() => Harvest.onTimeUpdate += OnTimeUpdate;

    protected override void OnDisable()
    {
        Harvest.onTimeUpdate -= OnTimeUpdate;
        // Forgetting the state makes the first update after enabling count as a change from None,
        // so that the buttons are turned on again.
        dayState = ClamHarvestTimeState.None;
        animState = AnimState.ButtonOff;
    }

    void UpdateAnimState(ClamHarvestTimeState nextDayState)
    {
        // None to InProgress gives ButtonOn the first time and ButtonOnImmed after the layer is
        // disabled and enabled again. InProgress to InProgress keeps animState, so nothing is
        // triggered.
        AnimState next = (dayState, nextDayState) switch
        {
            (ClamHarvestTimeState.InProgress, ClamHarvestTimeState.TimesUp) => AnimState.ButtonOff,
            (ClamHarvestTimeState.None or ClamHarvestTimeState.Wait, ClamHarvestTimeState.InProgress) => playButtonOnOnce ? AnimState.ButtonOnImmed : AnimState.ButtonOn,
            _ => animState,
        };
        dayState = nextDayState;
        playButtonOnOnce |= next == AnimState.ButtonOn;
        // The enum member's name is the trigger's name, so renaming a member would break its
        // animation.
        if (next != animState)
            animator.SetTrigger(next.ToString());
        animState = next;
    }
}
