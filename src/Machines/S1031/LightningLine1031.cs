/*
 * Draws one lightning bolt at a time between a point beneath the grid and a cell. A round starts
 * with HideLightning, which restores the full strike time and clears the strike count.
 * StartLightning then shows a bolt and hands back how long it stands, and the caller waits that
 * out before InitializeProgressMaterials clears the bolt for the next one. The count rises only at
 * the end of the routine, so strikes must not overlap.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Lightning between a cell and the win, a little quicker with every strike. It stands one step below the grid's middle column.</summary>
public sealed class LightningLine1031 : Component
{
    const string shaderProgress = "_Progress", shaderFactor = "_Factor";
    const float RatePerScale = 10;

    /// <summary>From one cell to the next.</summary>
    public float interval = 1.3f;
    public LineRenderer lineRenderer;
    public Particles dotStartParticle, dotEndParticle;
    public float defaultProgressDuration = 0.4f, progressDurationMin = 0.15f, elapseTimeInterval = 0.02f, factorDuration = 0.2f;
    public Ease factorEase = Ease.InQuad;
    public ResolutionTransform resolutionTr;
    /// <summary>How far the end moves for every tenth by which the machine has shrunk.</summary>
    public float endPointInterval = -0.3f;

    float progressDuration;
    int showCount;

    public void HideLightning()
    {
        SceneObject.SetActive(false);
        InitializeProgressMaterials();
        lineRenderer.PointCount = 0;
        showCount = 0;
        progressDuration = defaultProgressDuration;
    }

    public void InitializeProgressMaterials()
    {
        Tweens.Kill(lineRenderer.Material);
        lineRenderer.Material.SetFloat(shaderProgress, 1);
        lineRenderer.Material.SetFloat(shaderFactor, 0);
        dotEndParticle.Stop();
    }

    public void StartLightning(int cell, Vector3 startPosition, out float duration)
    {
        SceneObject.SetActive(true);
        // The cut grows with the strikes already shown and is taken from the last duration, not
        // from the default: 0.4, 0.38, 0.34, 0.28, 0.2, and then the minimum of 0.15.
        duration = progressDuration = Math.Max(progressDurationMin, Math.Min(progressDuration - elapseTimeInterval * showCount, defaultProgressDuration));
        StartRoutine(ShowLightning(ChainController1031.TilePos.Of(cell), startPosition));
    }

    IEnumerator ShowLightning(ChainController1031.TilePos tile, Vector3 startPosition)
    {
        // A scale of 0.9 gives a rate of 1, which moves the end by -0.3.
        float resolutionRate = (1 - resolutionTr.Transform.LocalScale.X) * RatePerScale;
        Vector3 lineEndPos = new(0, endPointInterval * resolutionRate, 0);
        dotStartParticle.Transform.Position = startPosition;
        dotStartParticle.Play();
        dotEndParticle.Play();
        // The middle column gets x 0. A tile with y 0 is one step up, since the line's origin is a
        // row beneath the grid.
        lineRenderer.SetPoints([lineEndPos, new(interval * (tile.x - CoinManager1031.ROW_COUNT / 2), interval * (tile.y + 1), 1)]);
        yield return Wait.Seconds(progressDuration);
        lineRenderer.Material.TweenFloat(shaderFactor, 1, factorDuration).SetEase(factorEase);
        yield return Wait.Seconds(factorDuration);
        showCount++;
    }
}
