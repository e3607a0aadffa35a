namespace Keltro.User;

/// <summary>The clam harvest as the screen's edge shows it.</summary>
public class ClamHarvestDisplayInfo
{
    public int pickax;
}
