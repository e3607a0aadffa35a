/*
 * Keeps the clock, the slider, the speed buttons and the pause item of the viewer in step. Buttons
 * and slider both end in SetValue, which writes the new speed to all of them. The slider is polled
 * in each frame by a routine that runs only while the panel is on.
 */
namespace SlotGame.DeveloperTools;

using System.Collections;
using Pelmora.Engine;

/// <summary>Sets the speed of the game: by buttons, and below the usual one by a slider.</summary>
public sealed class TimeScaleContents : DeveloperToolsContents
{
    public Slider timeScaleSlider;
    public TimeScaleContentItem item;
    public float[] timeScales = [];
    public Text timeScaleText;

    readonly List<TimeScaleContentItem> items = [];
    float currentTimeScale;

    public override void Initialize() => SetupItems();

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        StopAllRoutines();
        if (!isOn)
            return;
        // Reads the clock anew on each opening. Forcing brings slider, buttons and text up to date
        // even if the speed equals the last one known here.
        SetValue(Clock.Scale, true);
        StartRoutine(UpdateTimeScaleAndSlider());
    }

    /// <summary>The template is the first button.</summary>
    public void SetupItems()
    {
        if (timeScales.Length == 0)
            item.SceneObject.Destroy();
        // A second call must not add buttons again, nor a second click handler to the template.
        if (items.Count > 0)
            return;
        foreach (float value in timeScales)
        {
            items.Add(items.Count == 0 ? item : item.CopyObject(item.Transform.Parent));
            items[^1].Initialize(value, SetValue);
        }
    }

    public void SetValue(float value) => SetValue(value, false);

    public void SetValue(float value, bool forceUpdate)
    {
        if (!forceUpdate && value == currentTimeScale)
            return;
        Clock.Scale = timeScaleSlider.Value = currentTimeScale = value;
        SetText(value);
        // The comparison is exact, so a speed that no button has leaves them all unlit.
        foreach (TimeScaleContentItem button in items)
            button.IsOn = button.TimeScale == value;
        UpdatePauseAndResumtItem();
    }

    public void SetText(float value) => timeScaleText.Content = TimeScaleContentItem.Describe(value);

    public void UpdatePauseAndResumtItem()
    {
        // Judged by the clock, so a speed of 0 turns the item into "Resume" whichever control set
        // it.
        bool isPaused = Clock.Scale == 0;
        viewer.SetItemName(DeveloperTools.ITEM_ID_PAUSE_AND_RESUME, isPaused ? "Resume" : "Pause");
        viewer.SetItemIcon(DeveloperTools.ITEM_ID_PAUSE_AND_RESUME, isPaused ? DeveloperToolsIcon.IconType.Play : DeveloperToolsIcon.IconType.Pause);
    }

    IEnumerator UpdateTimeScaleAndSlider()
    {
        while (true)
        {
            // The slider ends at 1, where it rests while a button has chosen more.
            float dragged = timeScaleSlider.Value;
            // At speed 4 the slider reads 1: the two differ, but neither is below 1, so the speed
            // stays. A drag to 0.537 sets 0.54, and a drag from 0.5 up to 1 counts because the
            // current speed is below 1.
            if (dragged != currentTimeScale && (currentTimeScale < 1 || dragged < 1))
                SetValue(MathF.Round(dragged * 100) / 100);
            yield return null;
        }
    }
}
