namespace SlotGame.DeveloperTools;

/// <summary>Names the standard items of the menu, and hosts routines that go on while their panel is hidden.</summary>
public sealed class DeveloperTools : SceneSingleton<DeveloperTools>
{
    public const string ITEM_ID_FPS = "fps";
    public const string ITEM_ID_PAUSE_AND_RESUME = "pause_resume";
    public const string ITEM_ID_LOG = "log";
    public const string ITEM_ID_SYSTEM = "system";
    public const string ITEM_ID_TEST = "testaction";
    public const string ITEM_ID_TIMESCALE = "timescale";
}
