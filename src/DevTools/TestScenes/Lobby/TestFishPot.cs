/*
 * Declares a scene without buttons or popups; its component does nothing.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;

public sealed class TestFishPot : Component
{
    public static readonly TestScene Layout = TestScene.Of<TestFishPot>("An empty scene") with { OpensPopups = false };
}
