/*
 * Switches on the lock item that fits a card's lock and lets a press toggle it between idle and
 * explaining. UpdateContent picks the item; Click goes through SetState, which triggers the
 * animations and starts a timer whose end calls SetState again to go back to idle. The timer is
 * made in Awake, so SetState can't run before that.
 */
namespace Keltro.Lobby;

using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The lock on a card. Pressed, it explains itself for a while.</summary>
public class SlotCardLockPanel : Component
{
    public List<SlotCardLockItem> lockItems = [];
    public float explainDuration = 5;
    public SoundPlayer? lockSound;

    readonly EnumState<SlotCardLockPanelState> state = new();
    SimpleTimer timer = null!;
    SlotCardLockItem? selectedLockItem;

    public enum SlotCardLockPanelState
    {
        Idle = 0,
        Explain = 1,
    }

    public SlotCardLockPanelState State => state.CurrState;

    public void UpdateContent(SlotCardLockType lockType, int lockLevel)
    {
        SceneObject.SetActive(lockType != SlotCardLockType.None);
        // If no item has this type, nothing is selected: the panel is on with its items off, and a
        // press still plays the sound and the timer.
        selectedLockItem = lockType == SlotCardLockType.None ? null : lockItems.Find(item => item.type == lockType);
        foreach (SlotCardLockItem item in lockItems)
            item.SceneObject.SetActive(item == selectedLockItem);
        if (selectedLockItem is null)
            return;
        selectedLockItem.idleAnimation.OrNull()?.SetTrigger();
        if (selectedLockItem.text.Exists())
            selectedLockItem.text.Content = lockLevel.ToString(StringUtils.culture);
    }

    public void Click() => SetState(State == SlotCardLockPanelState.Idle ? SlotCardLockPanelState.Explain : SlotCardLockPanelState.Idle);

    public void SetState(SlotCardLockPanelState next)
    {
        state.Set(next);
        if (!state.IsStateChanged)
            return;
        if (next == SlotCardLockPanelState.Idle)
        {
            // Without ignoreEvent, onStop would call SetState(Idle) again from within this call.
            timer.Stop(ignoreEvent: true);
            selectedLockItem?.toIdleAnimation.OrNull()?.SetTrigger();
            return;
        }
        timer.Play(explainDuration);
        selectedLockItem?.toExplainAnimation.OrNull()?.SetTrigger();
        lockSound.OrNull()?.Play();
    }

    protected override void Awake()
    {
        timer = SceneObject.AddComponent<SimpleTimer>();
        (timer.playOnEnable, timer.ignoreStopEventOnDisable) = (false, true);
        timer.onStop.Add(() => SetState(SlotCardLockPanelState.Idle));
    }

    /// <summary>
    /// Goes round SetState, so that a panel being disabled triggers no animation; UpdateContent
    /// triggers the idle one when the card is filled again.
    /// </summary>
    protected override void OnDisable() => state.Set(SlotCardLockPanelState.Idle);
}
