namespace Keltro.Ocean;

using SlotGame;

/// <summary>Knows which fish a sea's hidden story brings.</summary>
public class SeaHiddenStorySystem : SceneSingleton<SeaHiddenStorySystem>
{
    public void Initialize()
    {
    }
}
