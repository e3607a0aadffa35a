/*
 * Keeps task lists by id and runs one of them at a time as a routine. The end of a list, an
 * unknown id and a call from outside all lead to Stop, which ends the routines, tells the listener
 * and hides the object. Meanwhile Update draws the speech bubble after the figure.
 */
namespace Keltro.Lobby.NPC;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A figure that works through lists of moves and stops, with a speech bubble trailing it.</summary>
public partial class LobbyNPC : Component
{
    public SceneObject npc;
    public SkeletonPlayback skeletonAnimation;
    public SpeechBubble speechBubble;
    public float speechBubbleDeceleration = 0.1f;
    /// <summary>Added in every frame: the bubble settles at this, divided by the deceleration.</summary>
    public Vector2 speechBubbleOffset;

    readonly Dictionary<string, Task[]> taskDic = [];
    Action? onComplete;

    public void AddTasks(string id, Task[] tasks) => taskDic.TryAdd(id, tasks);

    public void RemoveTasks(string id) => taskDic.Remove(id);

    public virtual void Run(string id, Action? onComplete)
    {
        // Stop leaves the object inactive, so it is woken before a routine starts on it.
        SceneObject.SetActive(true);
        this.onComplete = onComplete;
        if (!taskDic.TryGetValue(id, out Task[]? tasks))
        {
            // An unknown id still reports completion, so a caller that waits for it is not left
            // hanging.
            Stop();
            return;
        }
        StopAllRoutines();
        StartRoutine(RunTasks(tasks));
    }

    public virtual void Stop()
    {
        StopAllRoutines();
        Tweens.Kill(npc.Transform);
        Action? listener = onComplete;
        // Cleared before the call, so a Stop from within the listener can't call it again.
        onComplete = null;
        listener?.Invoke();
        SceneObject.SetActive(false);
    }

    public void ResetSpeechBubblePosition() => UdpateSpeechBubblePosition(false);

    protected override void Update() => UdpateSpeechBubblePosition(true);

    void UdpateSpeechBubblePosition(bool useDeceleration)
    {
        Transform bubble = speechBubble.Transform;
        // A reset puts the bubble at the offset itself. With an offset of 5 and a deceleration of
        // 0.1 the gap then grows from 5 to 9.5 and on towards 50.
        bubble.Position = Vector3.Lerp(bubble.Position, npc.Transform.Position, useDeceleration ? speechBubbleDeceleration : 1) + new Vector3(speechBubbleOffset, 0);
    }

    IEnumerator RunTasks(Task[] tasks)
    {
        foreach (Task task in tasks)
        {
            if (task.resetSpeechBubble == Task.ResetSpeechBubbleType.Start)
                ResetSpeechBubblePosition();
            yield return task.Run();
            if (task.resetSpeechBubble == Task.ResetSpeechBubbleType.End)
                ResetSpeechBubblePosition();
        }
        Stop();
    }
}
