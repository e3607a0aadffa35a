namespace Keltro.Game;

using Pelmora.Engine;

/// <summary>Everything around the machine while it is played.</summary>
public partial class GameUI : Component
{
}
