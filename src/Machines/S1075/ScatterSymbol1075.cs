/*
 * Switches a landed scatter to its loop visual and back to idle, as the machine's reels stop.
 */
namespace SlotGame.Machine.S1075;

using Pelmora.Engine;

/// <summary>Lets a scatter that has landed tremble while the others are awaited.</summary>
public sealed class ScatterSymbol1075 : Component
{
    public Symbol symbol;
    public SymbolVisualType lockLoopVisual = SymbolVisualType.Etc1;

    bool isLockLoop;

    public void StartLockLoop()
    {
        // PlayLockLoop comes by again for each further reel, and a scatter that already trembles
        // must not have its visual set anew.
        if (isLockLoop)
            return;
        isLockLoop = true;
        symbol.SetVisual(lockLoopVisual, 0);
    }

    public void StopLockLoop()
    {
        isLockLoop = false;
        symbol.SetVisual(SymbolVisualType.Idle, 0);
    }

    protected override void OnEnable() => isLockLoop = false;
}
