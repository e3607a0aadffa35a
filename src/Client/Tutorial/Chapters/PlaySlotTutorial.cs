namespace Keltro.Tutorial;

using Pelmora.Engine;

/// <summary>The chapter of the first spins.</summary>
public class PlaySlotTutorial : Component
{
    /// <summary>Up to how many spins the chapter is still due.</summary>
    public const int VALID_SPINS = 1;
}
