namespace Pelmora.Desktop;

/// <summary>
/// Compares what the system tells of the button with what the window says at each look, and finds the clicks that it never showed:
/// those that were over between two looks, and all but the last of several in a row.
/// </summary>
public sealed class MissedClicks
{
    /// <summary>By how many presses the system is ahead of the window. Below 0 the window is: it has shown one that is still to be told of.</summary>
    int lead;
    bool isHeld, wasDown;

    /// <param name="isDown">Whether the window has the button down.</param>
    /// <param name="told">Presses (true) and releases since the last look. The window may only hear of them until the next one.</param>
    /// <returns>How many clicks of the looks before it has missed.</returns>
    public int Look(bool isDown, IEnumerable<bool> told)
    {
        if (isDown && !wasDown)
            lead = Math.Max(lead - 1, -1);
        wasDown = isDown;

        // Held without the window's knowledge: either it has just been let go, or another window has it.
        bool isHidden = isHeld && !isDown;
        int missed = isHidden ? 0 : Math.Max(lead, 0);
        lead -= missed;
        foreach (bool isPress in told)
        {
            lead += isPress ? 1 : 0;
            isHeld = isPress;
            isHidden &= isPress;
        }
        if (isHidden)
            lead = 0;
        return missed;
    }
}
