/*
 * Latches calls made during a wipe as flags, and lets two coroutines wait on them and run
 * callbacks in a fixed order. Each coroutine clears its flags as it starts, so it must be running
 * before the wipe's first call. A call that comes before its turn stays latched until the
 * coroutine reaches it.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;

/// <summary>Turns the moments of the wipe into steps of the way into the link and out of it.</summary>
[Plays(Calls = [nameof(Transition), nameof(ShowBottomPanel), nameof(End)])]
public sealed class LinkTransitionListener1039 : Component
{
    bool callTransition;
    bool callShowBottomPanel;
    bool callEnd;

    public void Transition() => callTransition = true;

    public void ShowBottomPanel() => callShowBottomPanel = true;

    public void End() => callEnd = true;

    public void ResetFlag() => callEnd = callTransition = false;

    public IEnumerator ListenInEvent(Action onTransition, Action onBottomPanel)
    {
        // ResetFlag leaves this flag alone, so a call left from an earlier entry would open the
        // panel too soon.
        callShowBottomPanel = false;
        yield return AwaitTransition(onTransition);
        yield return Wait.Until(() => callShowBottomPanel);
        onBottomPanel();
        yield return Wait.Until(() => callEnd);
    }

    public IEnumerator ListenOutEvent(Action onTransition)
    {
        yield return AwaitTransition(onTransition);
        yield return Wait.Until(() => callEnd);
    }

    IEnumerator AwaitTransition(Action onTransition)
    {
        ResetFlag();
        yield return Wait.Until(() => callTransition);
        onTransition();
    }
}
