/*
 * Draws one sea of the story map and turns a click on it into an event. Setup stores the values,
 * and OnEnable draws them through UpdateItem, which SetState also runs when the state changes
 * later. The thumbnail arrives through a callback, so its animation is asked for both by a redraw
 * and by the arrival, and starts once the thumbnail is there and the item is active. Delayed calls
 * wake the thumbnail and move the pre-secured share.
 */
namespace Keltro.Popup;

using System.Globalization;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>A sea on the map: open, locked or still to come.</summary>
public class StoryMapPopupListItem : Component
{
    public const string IdleTrigger = "Idle", LockTrigger = "Lock", UnlockTrigger = "Unlock", EmptyTrigger = "Empty";
    public const string IdleButtonTrigger = "IdleBT", TooltipButtonTrigger = "TooltipBT", LockButtonTrigger = "LockBT";

    const float ThumbnailWakeDelay = 1.5f;
    const int LevelLock = 1, ProgressLock = 2;

    public CanvasGroup thumbnailRoot;
    public Text seaNameText;
    public SceneObject selectView;
    [Plays(IdleTrigger, LockTrigger, UnlockTrigger, EmptyTrigger, IdleButtonTrigger, TooltipButtonTrigger, LockButtonTrigger)] public Animator animator;
    public SceneObject lockTooltip, bonusObject, updateObject, unlockLevelObject;
    public Text bonusText, presecuredValueText, unlockLevelText;
    public SceneObject star1, star2, star3;
    public AnimatorParser levelFadeAnimation, presecuredValueAnimation;
    /// <summary>They play when an animation switches them on.</summary>
    public SoundPlayer chainSFX, shakeSFX, unlockSFX;
    public SoundPlayer lockButtonSound, addPointSound;
    public string presecuredValuePrefix = "Pre-secured ";
    public float presecuredValueAnimationDelay = 0.5f;
    public float presecuredValueUpdateDuration = 0.6f;
    public string unlockLevelStr = "LV.";

    State state;
    bool isSelect, isThumbnailUpdated;
    int starCount;
    MySea? sea;
    Animator? thumbAnimator;
    /// <summary>The share of the story, in percent, that the fish which wait for this sea will cover.</summary>
    float presecuredValue;

    public event Action<int, State>? onItemClick;

    public enum State
    {
        Idle = 0,
        Update = 1,
        ComingSoon = 2,
        Unlocked = 3,
        Locked = 4,
    }

    public int ID { get; private set; }

    /// <summary>Draws nothing yet: an item draws itself whenever it is shown.</summary>
    public void Setup(int seaID, State state, bool isSelect, int starCount, MySea? sea)
    {
        ID = seaID;
        this.state = state;
        this.isSelect = isSelect;
        this.starCount = starCount;
        this.sea = sea;
    }

    public State GetState() => state;

    public void SetState(State state)
    {
        this.state = state;
        UpdateItem();
    }

    public void UpdateItem()
    {
        bonusObject.SetActive(false);
        updateObject.SetActive(state == State.Update);
        // A fresh unlock leaves the level label as it stands and starts its fade; switching the
        // label off here would cut that fade short.
        if (state == State.Unlocked)
            levelFadeAnimation.SetTrigger();
        else
            unlockLevelObject.SetActive(state == State.Locked && sea?.IsInLevelLock == true);
        unlockLevelText.Content = $"{unlockLevelStr}{sea?.UnlockLevel}";
        // The two states form one pattern, so the conditions after it hold for both: a locked or
        // coming sea shows its bonus if it is the next locked one and its data is there.
        // ShowBonusObject relies on that last check.
        if (state is State.Locked or State.ComingSoon && ID == MyInfo.Ocean.NextLockSeaID && sea is not null)
            ShowBonusObject();
        // A trigger that was set earlier and not yet used up could otherwise fire along with the
        // new one.
        animator.ResetAllTriggers();
        animator.SetTrigger(state switch { State.Idle => IdleTrigger, State.Unlocked => UnlockTrigger, State.Locked => LockTrigger, _ => EmptyTrigger });
        seaNameText.Content = state == State.ComingSoon ? "" : sea?.Name ?? "";
        // The flag is set when the thumbnail is requested, not when it arrives, so a redraw in
        // between does not request it again.
        if (isThumbnailUpdated)
            SetThumbnailAnimation();
        else
            RequestThumbnail();
        SetStars(starCount);
        selectView.SetActive(isSelect);
    }

    public void Click()
    {
        // The answer is 0 when nothing bars the way, 1 for the level lock and 2 for the progress
        // lock. Seas that are not locked count as 0 and get neither tooltip nor shake.
        int obstacle = state == State.Locked ? MyInfo.Ocean.CanEnterThisSea(ID) : 0;
        if (state == State.Idle)
            animator.SetTrigger(IdleButtonTrigger);
        if (obstacle == ProgressLock)
            animator.SetTrigger(TooltipButtonTrigger);
        if (obstacle == LevelLock)
        {
            ShakeLock();
            lockButtonSound.Play();
        }
        // Listeners hear of clicks in every state, locked seas included, so they have to go by the
        // state that is passed along.
        onItemClick?.Invoke(ID, state);
    }

    public void ShakeLock() => animator.SetTrigger(LockButtonTrigger);

    public void OnUpdateButtonClicked() => GetComponentInParent<StoryMapPopup>()?.OnUpdateButtonClick();

    public void SetStars(int count)
    {
        star1.SetActive(count > 0);
        star2.SetActive(count > 1);
        star3.SetActive(count > 2);
    }

    public void AnimatePresecuredValue()
    {
        presecuredValueAnimation.SetTrigger();
        addPointSound.Play();
        // The tween writes through ShowPresecured, which stores the value as well as drawing it,
        // so the count starts from the share on display. The sea must not be null here.
        Tweens.To(() => presecuredValue, ShowPresecured, sea!.PresecuredInfo.currValue, presecuredValueUpdateDuration).SetEase(Ease.OutSine).SetTarget(this);
    }

    protected override void OnEnable()
    {
        ResetSounds();
        // ID 0 means that Setup has not filled this item yet, so there is nothing to draw.
        if (ID != 0)
            UpdateItem();
    }

    protected override void OnDisable()
    {
        ResetSounds();
        lockTooltip.SetActive(false);
    }

    void ResetSounds()
    {
        // The objects are switched off on showing and on hiding alike, so that a sound left on by
        // an interrupted animation does not start by itself at the next showing.
        foreach (SoundPlayer sound in (ReadOnlySpan<SoundPlayer>)[chainSFX, shakeSFX, unlockSFX])
            sound.SceneObject.SetActive(false);
    }

    void ShowBonusObject()
    {
        SeaPresecuredInfo secured = sea!.PresecuredInfo;
        bonusObject.SetActive(true);
        bonusText.Content = sea.Bonus.ToComma();
        presecuredValueText.SceneObject.SetActive(ID == MyInfo.Ocean.PresecuredSeaID);
        // After a change the previous share is shown first, and the delayed call moves it to the
        // current one.
        ShowPresecured(secured.isValueChanged ? secured.prevValue : secured.currValue);
        if (secured.isValueChanged && ID == MyInfo.Ocean.PresecuredSeaID)
            CallLater(nameof(AnimatePresecuredValue), presecuredValueAnimationDelay);
    }

    void ShowPresecured(float percent)
    {
        presecuredValue = percent;
        // Rounds down to two decimals, so a share just short of the whole does not read as full:
        // 99.999 shows as 99.99%. The backslash keeps the percent sign plain text; without it the
        // format would multiply the number by 100.
        presecuredValueText.Content = presecuredValuePrefix + (MathF.Floor(percent * 100) / 100).ToString(@"0.##\%", CultureInfo.InvariantCulture);
    }

    void RequestThumbnail()
    {
        isThumbnailUpdated = true;
        SeaThumbnailSystem thumbnails = SeaThumbnailSystem.Instance;
        if (state == State.ComingSoon)
            thumbnails.GetComingSoon(ShowThumbnail);
        else
            thumbnails.Get(ID, thumbnail =>
            {
                if (thumbnail is null)
                    thumbnails.GetEmpty(ShowThumbnail);
                else
                    ShowThumbnail(thumbnail);
            });
    }

    void ShowThumbnail(SceneObject? thumbnail)
    {
        thumbAnimator = thumbnail?.GetComponent<Animator>();
        thumbnail?.PutInto(thumbnailRoot.Transform);
        SetThumbnailAnimation();
    }

    void SetThumbnailAnimation()
    {
        // An inactive item stops here, and OnEnable comes back to this step through UpdateItem.
        if (!thumbAnimator.Exists() || !IsActiveAndEnabled)
            return;
        // Drops a call still waiting from an earlier redraw, so that the thumbnail is not
        // triggered twice.
        CancelCalls(nameof(TriggerThumbnail));
        CallLater(nameof(TriggerThumbnail), state == State.Unlocked ? ThumbnailWakeDelay : 0);
    }

    /// <summary>
    /// Reads the state when the call fires, not when it was planned, so a change during the wait
    /// counts.
    /// </summary>
    void TriggerThumbnail() => thumbAnimator.OrNull()?.SetTrigger(state is State.Idle or State.Unlocked ? "On" : "Off");
}
