namespace SlotGame;

/// <summary>Something on the screen that the back key can close or leave.</summary>
public interface IBackable
{
    string name { get; }

    /// <summary>While false, a press does nothing at all.</summary>
    bool CanBack();

    void GoBack();
}
