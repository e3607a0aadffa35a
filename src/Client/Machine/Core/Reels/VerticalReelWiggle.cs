/*
 * Shifts the targets along x from their resting places by noise scaled with the reel's DeltaSpeed.
 * Start records those places and subscribes to the reel's states; the wind state starts the
 * coroutine and the stop state ends it.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Shakes objects sideways while the reel beside it turns, the more the faster it is.</summary>
public sealed class VerticalReelWiggle : Component
{
    public List<Transform> targetObjects = [];
    public float amplitude = 1;
    public float frequency = 1;

    /// <summary>A reel that moves more than this in a frame shakes them no more than that.</summary>
    public float diffLimit = 1;

    Vector3[] initialPositions = [];
    VerticalReel reel;
    Routine? routine;

    protected override void Start()
    {
        if (GetComponent<VerticalReel>() is not { } ownReel)
            return;
        reel = ownReel;
        // Matched to targetObjects by index, so that list mustn't shrink or be reordered
        // afterwards.
        initialPositions = [.. targetObjects.Select(target => target.LocalPosition)];
        reel.OnStateStart.Add(OnReelStateStart);
    }

    void OnReelStateStart(ReelState state)
    {
        if (state is not (ReelState.Wind or ReelState.Stop))
            return;
        // Ends an earlier shake first, or two would write the same positions.
        routine?.Stop();
        routine = state == ReelState.Wind ? StartRoutine(Wiggle()) : null;
    }

    IEnumerator Wiggle()
    {
        float span = reel.symbolSize.Y + reel.reelStrip.Length;
        float pivot = Chance.Range(0, span);
        while (true)
        {
            float moved = Math.Clamp(reel.DeltaSpeed, -diffLimit, diffLimit);
            pivot += moved;
            // Wraps round the span: with 10, 10.4 becomes 0.4 and -0.2 becomes 9.8.
            pivot += pivot < 0 ? span : pivot > span ? -span : 0;
            float shift = moved * amplitude * (Noise.Value(pivot / span * frequency, 1) - 0.5f);
            // Added to the recorded place, not the current one, so shifts don't pile up.
            for (int i = 0; i < initialPositions.Length; i++)
                targetObjects[i].LocalPosition = initialPositions[i] + new Vector3(shift, 0, 0);
            yield return null;
        }
    }
}
