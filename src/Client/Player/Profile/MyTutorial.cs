namespace Keltro.User;

/// <summary>Which chapters of the tutorial are over and which are due.</summary>
public class MyTutorial : IDisposable
{
    public const string DEFAULT_TUTORIAL_SLOT_ID = "1020";

    public string tutorialSlotID = DEFAULT_TUTORIAL_SLOT_ID;

    public bool backToSlotAfterSwimmerTuto;

    public void Dispose()
    {
    }
}
