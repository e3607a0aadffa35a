/*
 * Ties a button to one speed and hands that speed to the handler on a click; TimeScaleContents
 * sets IsOn to mark the speed in force.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A button for one speed of the game.</summary>
public sealed class TimeScaleContentItem : Component
{
    const float Highest = 30;

    public DisplayToggle toggle;
    public Text text;
    public Button button;

    public float TimeScale { get; private set; }

    public bool IsOn
    {
        get => toggle.IsOn;
        set => toggle.IsOn = value;
    }

    public void Initialize(float timeScale, Action<float> OnClick)
    {
        TimeScale = timeScale;
        text.Content = Describe(timeScale);
        button.clicked.Add(() => OnClick(TimeScale));
    }

    /// <summary>
    /// A speed of 2 reads "x 2"; 30 and above read "MAX".
    /// </summary>
    internal static string Describe(float timeScale) => timeScale >= Highest ? "MAX" : $"x {timeScale}";
}
