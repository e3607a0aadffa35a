/*
 * Each press raises currValue at once, and a delayed tween then brings the shown value up to it
 * through Show, which stores and prints every step.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;

/// <summary>A percentage that creeps after its value.</summary>
public sealed class TestUpdatingFloat : Component
{
    public float presecuredValueUpdateDelay = 0.5f;
    public float presecuredValueUpdateDuration = 0.6f;
    public float currValue;
    public Text presecuredValueText;
    public float addingValue = 0.005f;

    float presecuredValue;

    public void Do()
    {
        currValue += addingValue;
        Tweens.To(() => presecuredValue, Show, currValue, presecuredValueUpdateDuration).SetDelay(presecuredValueUpdateDelay).SetTarget(this);
    }

    protected override void Start() => Show(presecuredValue);

    void Show(float value)
    {
        presecuredValue = value;
        // Floor cuts to two decimals instead of rounding: 0.005 shows as 0% and 1.239 as 1.23%.
        presecuredValueText.Content = $"{MathF.Floor(value * 100) / 100:0.##}%";
    }
}
