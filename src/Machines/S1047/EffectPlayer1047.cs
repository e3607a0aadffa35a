/*
 * Flies pooled diamonds from the reels to the gauge, with one routine for each. OnSlotMachineAwake
 * has to make the pool before TrailGauge is used, and OnSlotMachineExit releases it. trailCount
 * holds how many are under way, and IsTrailGaugeComplete tells when it is back at 0.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Flies diamonds from the reels into the gauge.</summary>
public sealed class EffectPlayer1047 : Component
{
    public SceneObject gaugePoolRoot;
    public Dia1047 gaugeTemplate;
    public int gaugeSize = 10;
    public float gaugeMoveDelay;
    public float gaugeMoveDuration = 0.75f;
    public float gaugeMoveEndDelay = 0.1f;
    public Curve gaugeMoveCurve = Curve.Linear();
    public bool gaugeUseCurve;
    public float min = -0.5f;
    public float max = -1;
    public float gaugeReelIndexInterval = 0.05f;
    public float gaugeSymbolIndexInterval = 0.01f;
    public float gaugeEndFade;
    public Curve gaugeFadeCurve = Curve.Linear();
    public float gaugeEndScale;
    public Curve gaugeScaleCurve = Curve.Linear();

    SceneObjectPool<Dia1047>? poolGauge;
    int trailCount;

    public bool IsTrailGaugeComplete() => trailCount == 0;

    /// <param name="mainIndex">From the top. Diamonds further right and down set out later.</param>
    public void TrailGauge(Vector3 startPos, Vector3 endPos, int reelIndex, int mainIndex, Action? onStart, Action? onComplete) =>
        StartRoutine(TrailGaugeRoutine(startPos, endPos, reelIndex, mainIndex, onStart, onComplete));

    IEnumerator TrailGaugeRoutine(Vector3 startPos, Vector3 endPos, int reelIndex, int mainIndex, Action? onStart, Action? onComplete)
    {
        // Counted before the delay, so a diamond that hasn't set out yet already counts as under
        // way.
        trailCount++;
        Dia1047 dia = poolGauge!.Get();
        dia.Appear(startPos);
        // With the default intervals, reel 4 and row 2 add 0.2 + 0.02 = 0.22 seconds to
        // gaugeMoveDelay.
        yield return Wait.Seconds(gaugeMoveDelay + reelIndex * gaugeReelIndexInterval + mainIndex * gaugeSymbolIndexInterval);
        onStart?.Invoke();
        // Fade and scale share the duration of the flight, so waiting for the move alone is
        // enough.
        dia.Fade(gaugeEndFade, gaugeMoveDuration, gaugeFadeCurve);
        dia.Scale(gaugeEndScale, gaugeMoveDuration, gaugeScaleCurve);
        yield return gaugeUseCurve ? dia.CurveMove(endPos, gaugeMoveDuration, gaugeMoveCurve, min, max) : dia.Move(endPos, gaugeMoveDuration, gaugeMoveCurve);
        yield return Wait.Seconds(gaugeMoveEndDelay);
        // Both the count and the pool are settled before onComplete, so a callback for the last
        // diamond finds the trail complete.
        trailCount--;
        poolGauge.Return(dia);
        onComplete?.Invoke();
    }

    void OnSlotMachineAwake() => poolGauge = gaugeTemplate.PoolOfCopies(gaugePoolRoot, gaugeSize);

    void OnSlotMachineExit() => poolGauge?.Release();
}
