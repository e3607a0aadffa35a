/*
 * Connects the controls of the settings tab with the stored settings, the sound, the notifications
 * and the sign-ins. Reset shows the present values and remembers them in originValues;
 * UpdateContent then attaches the listeners, through which changes take effect. When the tab is
 * disabled, the listeners go and SaveChangedValues stores what differs from originValues. Sign-ins
 * are passed to the popup, which later calls Reset again.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Notification;
using Keltro.Platform;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>What can be set on this device. It takes effect at once, and is stored when the tab is left.</summary>
public sealed partial class GameSettingPopupSystem : BaseGameSettingPopupLayer
{
    const float SecondTry = 0.1f;

    public ScrollView scrollRect;
    public ContentFitter scrollRectContentSizeFitter;
    public Text bgmText;
    public Text soundText;
    public Slider bgmSlider;
    public Slider soundSlider;

    // Not every device has something to switch with these.
    public SliderToggle? vibrateToggle;
    public SliderToggle? alwaysScreenOnToggle;
    public SliderToggle? notificationsToggle;
    public SliderToggle? broadcastAlarmToggle;
    public ButtonToggle? facebookLoginToggle;
    public ButtonToggle? appleLoginToggle;

    [NotAuthored] public Action<PlatformLoginType, bool>? OnPlatformLoginToggled;

    bool testPlatformLoginButtons;
    /// <summary>
    /// Kept so that a new request can stop the one still running.
    /// </summary>
    Routine? scrollReset;

    /// <summary>Lets the sign-in switches be tried out: they do nothing then.</summary>
    public bool TestPlatformLoginButtons { set => testPlatformLoginButtons = value; }

    static MySettings Settings => MyInfo.Settings;

    public override void Reset()
    {
        originValues.Clear();
        bgmSlider.Value = Settings.BgmVolume;
        // Called directly, because the listeners may not be attached yet. The label and the volume
        // limit are then right in any case.
        OnBgmChanged(bgmSlider.Value);
        soundSlider.Value = Settings.SoundVolume;
        OnSoundChanged(soundSlider.Value);
        vibrateToggle.OrNull()?.UpdateValue(Settings.Vibrate, false, false);
        alwaysScreenOnToggle.OrNull()?.UpdateValue(Settings.AlwaysScreenOn, false, false);
        // Asks the notification system, as this switch has no value in Settings.
        notificationsToggle.OrNull()?.UpdateValue(NotificationSystem.Instance.IsEnabled, false, true);
        broadcastAlarmToggle.OrNull()?.UpdateValue(Settings.BroadcastAlarm, false, false);
        ResetLogin(facebookLoginToggle, FacebookLogin.Instance);
        ResetLogin(appleLoginToggle, AppleLogin.Instance);
        appleLoginToggle.OrNull()?.SceneObject.SetActive(AppService.Store == Keltro.Store.iOS);
        // Must come last. Read any earlier, the values written above would look like changes made
        // by the player.
        originValues = GetCurrentValues();
        ResetScrollRect();
    }

    public override IEnumerator UpdateContent()
    {
        // The popup refreshes the same tab more than once; without this, each handler would be
        // attached again and run several times per change.
        RemoveListeners();
        AddListeners();
        ResetScrollRect();
        yield break;
    }

    public void OnBgmChanged(float value)
    {
        bgmText.Content = ToPercent(value);
        SoundSystem.Instance.BgmVolumeLimit = value;
    }

    public void OnSoundChanged(float value)
    {
        soundText.Content = ToPercent(value);
        SoundSystem.Instance.SfxVolumeLimit = value;
    }

    public void OnAlwaysScreenOnChanged(bool isOn) => World.Current!.Services.KeepsAwake = isOn;

    public void OnNotificationsChanged(bool isOn)
    {
        NotificationSystem.Instance.SetEnable(isOn);
        // The switch shows what the system reports, not what was asked for. If it is turned on but
        // IsEnabled stays false, it goes back to off.
        notificationsToggle!.UpdateValue(NotificationSystem.Instance.IsEnabled, true, true);
    }

    /// <summary>
    /// The toggle can't be null when its own listener calls this, as AddListeners skips missing
    /// ones.
    /// </summary>
    public void OnFacebookLoginChanged(bool isOn) => ToggleLogin(facebookLoginToggle!, PlatformLoginType.Facebook, isOn);

    public void OnAppleLoginChanged(bool isOn) => ToggleLogin(appleLoginToggle!, PlatformLoginType.Apple, isOn);

    /// <summary>For the switch itself, so that the device obeys at once.</summary>
    public void Vibrate(bool value) => Settings.Vibrate = value;

    /// <summary>Shows the list from its beginning.</summary>
    public void ResetScrollRect()
    {
        // Reset and UpdateContent both ask for this shortly after one another, and only the last
        // routine should move the list.
        scrollReset?.Stop();
        scrollReset = StartRoutine(ResetScrollRectRoutine());
    }

    protected override void OnDisable()
    {
        // Detached first, so that nothing reacts to the controls while the values are read and
        // stored.
        RemoveListeners();
        SaveChangedValues(originValues, GetCurrentValues());
    }

    void AddListeners()
    {
        bgmSlider.changed.Add(OnBgmChanged);
        soundSlider.changed.Add(OnSoundChanged);
        alwaysScreenOnToggle.OrNull()?.OnValueChanged.Add(OnAlwaysScreenOnChanged);
        notificationsToggle.OrNull()?.OnValueChanged.Add(OnNotificationsChanged);
        facebookLoginToggle.OrNull()?.OnValueChanged.Add(OnFacebookLoginChanged);
        appleLoginToggle.OrNull()?.OnValueChanged.Add(OnAppleLoginChanged);
    }

    void RemoveListeners()
    {
        bgmSlider.changed.Remove(OnBgmChanged);
        soundSlider.changed.Remove(OnSoundChanged);
        alwaysScreenOnToggle.OrNull()?.OnValueChanged.Remove(OnAlwaysScreenOnChanged);
        notificationsToggle.OrNull()?.OnValueChanged.Remove(OnNotificationsChanged);
        facebookLoginToggle.OrNull()?.OnValueChanged.Remove(OnFacebookLoginChanged);
        appleLoginToggle.OrNull()?.OnValueChanged.Remove(OnAppleLoginChanged);
    }

    /// <summary>The switch rests until the popup has seen to the sign-in and reads everything anew.</summary>
    void ToggleLogin(ButtonToggle toggle, PlatformLoginType type, bool isOn)
    {
        // Returns before the switch is disabled, so it can be pressed again and again.
        if (testPlatformLoginButtons)
            return;
        // ResetLogin enables it again, once the refresh queued by the popup reaches Reset.
        toggle.Enabled = false;
        OnPlatformLoginToggled?.Invoke(type, isOn);
    }

    /// <summary>
    /// Places the list at once and looks again a frame later. If something has moved it from 0 by
    /// then, it waits SecondTry and places it once more.
    /// </summary>
    IEnumerator ResetScrollRectRoutine()
    {
        PlaceList();
        yield return null;
        if (scrollRect.content.AnchoredPosition.Y == 0)
            yield break;
        yield return Wait.Seconds(SecondTry);
        PlaceList();
    }

    void PlaceList()
    {
        // Rebuilt first, so that the position is the last thing written.
        scrollRectContentSizeFitter.GetComponent<LayoutGroup>()?.Rebuild();
        scrollRect.content.AnchoredPosition = scrollRect.content.AnchoredPosition with { Y = 0 };
    }

    /// <summary>
    /// Shows the real sign-in state, so a sign-in that failed puts the switch back.
    /// </summary>
    static void ResetLogin(ButtonToggle? toggle, IPlatformLogin login)
    {
        if (!toggle.Exists())
            return;
        toggle.UpdateValue(login.IsLoggedIn, true);
        toggle.Enabled = true;
    }

    /// <summary>
    /// The cast cuts off the fraction instead of rounding: 0.5 gives 50, 0.999 gives 99, and only 1
    /// gives 100. No percent sign is added.
    /// </summary>
    static string ToPercent(float value) => $"{(int)(value * 100)}";
}
