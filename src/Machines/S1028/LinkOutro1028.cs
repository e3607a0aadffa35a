/*
 * Plays the swarms once and hides itself again, while Open returns at once so that the caller can
 * time its own changes.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;

/// <summary>A swarm of lanterns, behind which the reels come back.</summary>
public sealed class LinkOutro1028 : Component
{
    public Particles[] linkOutroPtcs = [];
    public float particleStopTime = 1.5f, openDuration = 2;

    public void Open()
    {
        SceneObject.SetActive(true);
        StartRoutine(OpenRoutine());
    }

    IEnumerator OpenRoutine()
    {
        Array.ForEach(linkOutroPtcs, swarm => swarm.Play());
        yield return Wait.Seconds(particleStopTime);
        Array.ForEach(linkOutroPtcs, swarm => swarm.Stop());
        // With 1.5 and 2 the last lanterns get 0.5 s to fade; an openDuration below
        // particleStopTime gives no extra wait.
        yield return Wait.Seconds(Math.Max(0, openDuration - particleStopTime));
        SceneObject.SetActive(false);
    }
}
