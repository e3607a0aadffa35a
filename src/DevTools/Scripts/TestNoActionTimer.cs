namespace Pelmora.DevTools;

using Nibo;
using Pelmora.Engine;

/// <summary>Lets the idle timer run out once.</summary>
public sealed class TestNoActionTimer : Component
{
    const float IdleSeconds = 10;

    public NoActionTimer noActionTimer;

    protected override void Start() => noActionTimer.Play(1, IdleSeconds);
}
