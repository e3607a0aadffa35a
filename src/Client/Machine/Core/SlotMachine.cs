namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The base of every slot machine.</summary>
public partial class SlotMachine : Component
{
}
