/*
 * Drives the shared NumberCounter by key: T runs a count under a fixed id, with a callback that
 * writes each value to the label, and Y and U end the count of that same id.
 */
namespace Pelmora.DevTools;

using Keltro.Scene;
using Pelmora.Engine;
using SlotGame;

/// <summary>T starts a count, Y breaks it off, U completes it.</summary>
public sealed class NumberCounterTest : BaseScene
{
    const string CountId = "1";

    public long startVal = 1000;
    public long endVal = 9000;
    public float duration = 2;
    public EasingFunction.Ease ease = EasingFunction.Ease.Linear;
    [Authored(Optional = true)] public Text? shown;

    protected override void Update()
    {
        // Without a label the count still runs, but its values go nowhere.
        if (Input.WasPressed(Key.T))
            NumberCounter.Instance.Run(CountId, startVal, endVal, duration, ease, value => shown?.Content = $"{value}");
        if (Input.WasPressed(Key.Y))
            NumberCounter.Instance.Kill(CountId, false);
        if (Input.WasPressed(Key.U))
            NumberCounter.Instance.Kill(CountId, true);
    }
}
