/*
 * Plays a count between two authored numbers on a text, either when Play is called or at the one
 * lifecycle moment chosen in playType.
 */
namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>An authored count on a text.</summary>
public sealed class SetNumberPlayer : Component
{
    public PlayType playType;
    public Text? text;
    public EasingFunction.Ease ease = EasingFunction.Ease.Linear;
    public string prefix = "";
    public string suffix = "";
    public long startValue;
    public long endValue;
    public float duration = 1;

    public enum PlayType
    {
        Manual = 0,
        Created = 1,
        Enable = 2,
        FirstFrame = 3,
    }

    public void Play()
    {
        // Ends a running count and stores startValue as the last number, from which the next line
        // counts. Without it a replay would start from whatever the text showed.
        text.SetNumber(startValue, true, prefix, suffix);
        text.SetNumber(endValue, true, prefix, suffix, duration, ease);
    }

    /// <summary>Shows the end value at once, or 0, without what stands around it.</summary>
    public void Stop(bool reset) => text.SetNumber(reset ? 0 : endValue, true);

    protected override void Awake() => PlayAt(PlayType.Created);

    protected override void OnEnable() => PlayAt(PlayType.Enable);

    protected override void Start() => PlayAt(PlayType.FirstFrame);

    void PlayAt(PlayType moment)
    {
        // Manual matches none of the three moments, so only a caller starts it.
        if (playType == moment)
            Play();
    }
}
