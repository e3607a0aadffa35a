namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame;

/// <summary>What a card shows while its slot is locked for one reason.</summary>
public class SlotCardLockItem : Component
{
    public SlotCardLockType type;

    /// <summary>The level that opens the slot.</summary>
    public Text? text;
    public AnimatorParser? toIdleAnimation;
    public AnimatorParser? toExplainAnimation;
    public AnimatorParser? idleAnimation;
}
