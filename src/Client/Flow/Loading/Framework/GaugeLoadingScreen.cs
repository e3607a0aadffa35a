namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;

/// <summary>A loading screen whose gauge runs smoothly and is seen to get full before the screen goes.</summary>
public abstract class GaugeLoadingScreen<T> : BaseLoadingScreen<T> where T : LoadingResult, new()
{
    public Slider gauge;
    public Text gaugeText;

    /// <summary>Seconds from empty to full at the fastest.</summary>
    public float gaugeDuration = 1.5f;

    /// <summary>The gauge never looks quite empty.</summary>
    public float gaugeShowMin = 0.01f;
    public float gaugeShowMax = 1;

    float currentGaugeValue;
    float targetGaugeValue;
    Routine? filling;

    public override void Run(string sceneName)
    {
        base.Run(sceneName);
        targetGaugeValue = 0;
        UpdateGauge(0);
        StopRoutine(filling);
        filling = StartRoutine(Fill());
    }

    protected override void OnProgress(int progress) => targetGaugeValue = progress / 100f;

    /// <summary>After a failed step the gauge stands still, and the screen waits for the game to start anew.</summary>
    protected override IEnumerator Execute(T result)
    {
        yield return base.Execute(result);
        while (currentGaugeValue < 1)
            yield return null;
    }

    protected virtual void UpdateGauge(float value) => gauge.Value = Math.Clamp(value, gaugeShowMin, gaugeShowMax);

    IEnumerator Fill()
    {
        currentGaugeValue = 0;
        float step = 1 / gaugeDuration / Clock.TargetFrameRate;
        while (true)
        {
            currentGaugeValue = Math.Min(currentGaugeValue + step, targetGaugeValue);
            UpdateGauge(currentGaugeValue);
            gaugeText.Content = string.Create(CultureInfo.InvariantCulture, $"{(int)(currentGaugeValue * 100)}%");
            yield return null;
        }
    }
}
