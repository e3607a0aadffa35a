namespace Pelmora.Desktop;

/// <summary>
/// Compares what the system tells of the button with what the window says at each look, and finds the clicks that it never showed:
/// those that were over between two looks, and all but the last of several in a row.
/// </summary>
public sealed class MissedClicks
{
    /// <summary>How many presses have been told of but not shown, or -1 when one was shown first.</summary>
    int open;
    bool isHeld, wasDown;

    /// <param name="isDown">Whether the window has the button down.</param>
    /// <param name="told">Presses (true) and releases since the last look. The window may only hear of them until the next one.</param>
    /// <returns>How many clicks of the looks before it has missed.</returns>
    public int Look(bool isDown, IEnumerable<bool> told)
    {
        if (isDown && !wasDown)
            open = Math.Max(open - 1, -1);
        wasDown = isDown;

        // Held without the window's knowledge: either it has just been let go, or another window has it.
        bool isHidden = isHeld && !isDown;
        int missed = isHidden ? 0 : Math.Max(open, 0);
        open -= missed;
        foreach (bool isPress in told)
        {
            open += isPress ? 1 : 0;
            isHeld = isPress;
            isHidden &= isPress;
        }
        if (isHidden)
            open = 0;
        return missed;
    }
}
