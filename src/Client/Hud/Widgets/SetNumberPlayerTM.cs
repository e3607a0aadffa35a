/*
 * Counts a text from startValue to endValue, at the moment that playType picks or when Play is
 * called. Awake, OnEnable and Start each report their moment to PlayAt, which plays only on a
 * match, so Manual leaves it to the caller.
 */
namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;
using Ease = SlotGame.EasingFunction.Ease;

/// <summary>An authored count on a styled text.</summary>
public class SetNumberPlayerTM : Component
{
    public PlayType playType;
    public StyledText? text;
    public Ease ease = Ease.Linear;
    public string prefix = "";
    public string suffix = "";
    public long startValue;
    public long endValue;
    public float duration = 1;
    public bool useKMB;
    public StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption();

    public enum PlayType
    {
        Manual = 0,
        WhenCreated = 1,
        WhenEnabled = 2,
        WhenStarted = 3,
    }

    public StyledText? Text => text;

    public void Play()
    {
        if (text.Exists())
            Play(startValue, endValue, duration, ease, prefix, suffix);
    }

    /// <summary>
    /// The values passed replace the authored ones for this run, but the number format still comes
    /// from useKMB and kmbOption.
    /// </summary>
    public void Play(long startValue, long endValue, float duration, Ease ease, string prefix, string suffix)
    {
        // A duration of 0 puts the start value there at once, so that the second call counts from
        // it and not from the number shown before.
        text.SetNumber(startValue, true, prefix, suffix, 0, ease, useKMB, kmbOption);
        text.SetNumber(endValue, true, prefix, suffix, duration, ease, useKMB, kmbOption);
    }

    /// <summary>Shows the end value at once, or 0, written out.</summary>
    public void Stop(bool reset) => text.SetNumber(reset ? 0 : endValue, true, prefix, suffix);

    protected override void Awake() => PlayAt(PlayType.WhenCreated);

    protected override void OnEnable() => PlayAt(PlayType.WhenEnabled);

    protected override void Start() => PlayAt(PlayType.WhenStarted);

    void PlayAt(PlayType moment)
    {
        if (playType == moment)
            Play();
    }
}
