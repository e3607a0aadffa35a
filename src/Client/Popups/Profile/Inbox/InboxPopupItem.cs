/*
 * Drives a reusable row of the inbox. Init has to run once first, since it records the size that
 * Clear restores; then SetUp empties the row, stores the message and builds its look, buttons and
 * countdown. Clicks leave the row through OnExecute and OnDelete, so the listener does the actual
 * work. Disabling the row clears it, which drops the message, the tween, the download and the
 * countdown together.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;

/// <summary>Shows one message of the inbox after another, as the list scrolls.</summary>
public partial class InboxPopupItem : Component
{
    const string TRIGGER_OPEN = "Open";
    const string TRIGGER_EXPIRED = "Expired";
    const float HideTime = 0.3f;

    public CanvasGroup group;
    public RectTransform rewardStartPos;
    [Plays(TRIGGER_OPEN, TRIGGER_EXPIRED)] public Animator? mysteryBox;
    public float mysteryBoxDuration = 1;
    public Text expireText;
    public SceneObject expireObject;
    public Button loginButton;
    public Button collectButton;
    public Button sendButton;
    public Button sentButton;
    public Button expiredButton;
    public Button deleteButton;

    Vector2 originSize;
    Tween? tween;
    DownloadSystem.ID downloadID;
    Routine? expireRoutine;

    public event Action<InboxPopupItem>? OnExecute;

    public event Action<InboxPopupItem>? OnDelete;

    public int ItemIndex { get; set; }

    public InboxItemData? Data { get; private set; }

    public InboxItemType ItemType { get; private set; }

    bool HasBox => mysteryBox.Exists() && mysteryBox.SceneObject.ActiveInHierarchy;

    public void Init()
    {
        originSize = RectTransform.Size;
        deleteButton.clicked.Add(DeleteItem);
    }

    public void SetUp(InboxItemData data, VipClassType vipClassType)
    {
        // Clear sets Data to null, so it has to come before the new message is stored. The update
        // methods below read Data and ItemType, so they follow.
        Clear();
        Data = data;
        ItemType = (InboxItemType)data.type;
        // Hide leaves a row transparent and locked; both are undone here for its next message.
        group.alpha = 1;
        SetInteraction(true);
        UpdateBG();
        UpdateIcon(data);
        UpdateLables();
        message.Content = $"{data.msg} ";
        UpdateRewardIcon(data, vipClassType);
        UpdateButtons(data);
        UpdateExpire();
    }

    public void Clear()
    {
        Data = null;
        // A hiding tween that went on running would shrink and fade the row under its next
        // message.
        tween?.Kill();
        tween = null;
        // A zero size means that Init hasn't recorded one yet, as when the row is disabled before
        // Init.
        if (originSize != Vector2.Zero)
            RectTransform.SizeDelta = originSize;
        if (!downloadID.IsEmpty)
            DownloadSystem.InstanceOrNull?.Abort(downloadID);
        downloadID = default;
        if (HasBox)
            mysteryBox!.Rebind();
        StopExipreRoutine();
    }

    public void SetInteraction(bool value) => group.interactable = value;

    public IEnumerator PlayAnim()
    {
        // The box opens just for a season gift with a random reward and a visible box; otherwise
        // the routine ends at once and the caller doesn't wait.
        if (ItemType != InboxItemType.SeasonGift || Data?.rwd != RewardData.RANDOM || !HasBox)
            yield break;
        mysteryBox!.SetTrigger(TRIGGER_OPEN);
        yield return Wait.RealSeconds(mysteryBoxDuration);
    }

    public IWaitable Hide()
    {
        // The countdown is stopped so that it can't change the buttons while the row shrinks. The
        // tween is both returned for waiting and kept for Clear to kill.
        StopExipreRoutine();
        SetInteraction(false);
        return tween = new Sequence()
            .Append(RectTransform.TweenSize(originSize with { Y = 0 }, HideTime).SetEase(Ease.InOutCirc))
            .Join(group.TweenFade(0, HideTime).SetEase(Ease.OutExpo));
    }

    public void Sent() => ShowButton(sentButton);

    public Vector2 GetRewardStartPos() => rewardStartPos.FlatPosition();

    /// <summary>
    /// Seconds left: an xpr of 1000 at time 997 gives 3. Without a message or an expiry the result
    /// is negative too, so callers check xpr before they take that as expired.
    /// </summary>
    public long GetExpireRemainSec() => (Data?.xpr ?? 0) - GlobalTime.Instance.GetTimeStamp();

    public bool IsDeletable() => deleteButton.SceneObject.ActiveInHierarchy;

    public void ExecucteItem()
    {
        // From here on the message can't turn to its expired look while the listener handles it.
        StopExipreRoutine();
        OnExecute?.Invoke(this);
    }

    public void DeleteItem() => OnDelete?.Invoke(this);

    public void UpdateExpire()
    {
        expireObject.SetActive(Data is { xpr: > 0 });
        // SetUp and OnEnable both come here, so a running countdown is stopped before another
        // starts.
        StopExipreRoutine();
        if (expireObject.ActiveSelf)
            expireRoutine = StartRoutine(UpdateExpireTime());
    }

    /// <summary>The list may fill a view before it shows it.</summary>
    protected override void OnEnable() => UpdateExpire();

    protected override void OnDisable() => Clear();

    void UpdateButtons(InboxItemData data)
    {
        // An expired message shows expiredButton whatever its kind. An xpr of 0 means no expiry
        // and goes on to the other cases.
        if (data.xpr >= 1 && GetExpireRemainSec() <= 0)
            ShowButton(expiredButton);
        else if (ItemType == InboxItemType.FacebookLogin)
            ShowButton(loginButton);
        else
            ShowButton(InboxItemData.IsCollectableItem(data.type) ? collectButton : sendButton);
        deleteButton.SceneObject.SetActive(InboxItemData.IsDeletableItem(data.type));
    }

    void ShowButton(Button shown)
    {
        foreach (Button button in (Button[])[loginButton, collectButton, sendButton, sentButton, expiredButton])
            button.SceneObject.SetActive(button == shown);
    }

    void StopExipreRoutine()
    {
        StopRoutine(expireRoutine);
        expireRoutine = null;
    }

    IEnumerator UpdateExpireTime()
    {
        while (GetExpireRemainSec() is > 0 and var seconds)
        {
            expireText.Content = $"EXPIRES IN {seconds.ToSummaryDHMS("")}";
            yield return Wait.RealSeconds(1);
        }
        expireText.Content = "EXPIRED";
        if (HasBox)
            mysteryBox!.SetTrigger(TRIGGER_EXPIRED);
        // Data is set here, because the countdown starts just for a message with an expiry and
        // Clear stops it when it drops the message.
        UpdateButtons(Data!);
    }
}
