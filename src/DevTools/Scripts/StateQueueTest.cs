/*
 * Runs three states through a StateQueue: A only adds B and C, which just wait. Nothing here calls
 * the coroutines; each is named after its state with Coroutine behind it, so rename both together.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Nibo.System;
using Pelmora.Engine;

/// <summary>A state that queues two others.</summary>
public sealed class StateQueueTest : Component
{
    StateQueue<MyType> stateQueue;

    public enum MyType
    {
        A = 0,
        B = 1,
        C = 2,
    }

    public MyType CurrentState => stateQueue.CurrentState;

    public void Run() => stateQueue.Add(MyType.A);

    /// <summary>
    /// Run and CurrentState use the queue, so neither works before Start.
    /// </summary>
    protected override void Start() => stateQueue = new StateQueue<MyType>(this);

    IEnumerator ACoroutine()
    {
        stateQueue.Add(MyType.B);
        stateQueue.Add(MyType.C);
        yield break;
    }

    IEnumerator BCoroutine()
    {
        yield return Wait.Seconds(1);
    }

    IEnumerator CCoroutine()
    {
        yield return Wait.Seconds(5);
    }
}
