namespace SlotGame.DeveloperTools;

using System.Collections;
using Pelmora.Engine;

/// <summary>Reports the frame rate in each frame, as the average of the last sixty.</summary>
/// <param name="target">Runs the sampling.</param>
public sealed class FPS(Component? target, Action<int> onUpdate)
{
    const int FRAME_RANGE = 60;

    readonly int[] fpsBuffer = new int[FRAME_RANGE];
    int fpsBufferIndex;
    Routine? sampling;

    public void Start()
    {
        Stop();
        Array.Clear(fpsBuffer);
        fpsBufferIndex = 0;
        sampling = target.OrNull()?.StartRoutine(UpdateFps());
    }

    public void Stop() => sampling?.Stop();

    IEnumerator UpdateFps()
    {
        while (true)
        {
            fpsBuffer[fpsBufferIndex] = Clock.RealDelta > 0 ? (int)(1 / Clock.RealDelta) : 0;
            fpsBufferIndex = (fpsBufferIndex + 1) % FRAME_RANGE;
            onUpdate(fpsBuffer.Sum() / FRAME_RANGE);
            yield return null;
        }
    }
}
