/*
 * Plays rows of written-out looks at a mouse button into MissedClicks and compares the sum of what
 * its Look calls return with the number of clicks that the window never showed as pressed.
 */
namespace Pelmora.Play.Tests;

using Pelmora.Desktop;

public class MissedClicksTests
{
    /// <param name="looks">For each whether the window shows the button down (+) or not (-), and what the system has told since: presses and releases.</param>
    [Theory]
    [InlineData("- -p + + -r - -", 0, "a usual click")]
    [InlineData("- + +p + - -r -", 0, "one that the window hears of first")]
    [InlineData("- -pr - -", 1, "one between two looks")]
    [InlineData("- -p -r - -", 1, "one that ends as the window looks")]
    [InlineData("- -prpr - -", 2, "two between two looks")]
    [InlineData("-p + +rp + + -r - -", 1, "the second of a double click, held")]
    [InlineData("- -prp + -r - -", 1, "the first of a double click")]
    [InlineData("-p + +rpr - - -", 1, "the second of a double click, short")]
    [InlineData("- -p - - - -r - -", 0, "one that another window has taken")]
    [InlineData("- -p - - -r - -pr - -", 1, "a short one after that")]
    [InlineData("- +p + -r - -", 0, "a usual click that both hear of at once")]
    [InlineData("- +prp + -r - -", 1, "the first of a double click, at once")]
    [InlineData("- +p +rp + -r - -", 1, "the second of a double click, at once")]
    [InlineData("- +p -rpr - -", 1, "the second of a double click, short, at once")]
    [InlineData("- +p - - -pr - -", 1, "a short one after one that the window has given up")]
    public void Only_clicks_that_the_window_never_showed_are_missed(string looks, int expected, string kind)
    {
        // One counter sees the whole row, because a press and its release may lie in different
        // looks, as in "-p -r".
        MissedClicks clicks = new();
        // The first character of a word is the window's view, the rest are the system's changes in
        // order, true for a press. So "-prpr" is one look with the button up and the changes true,
        // false, true, false, and a lone "-" is a look without changes.
        int missed = looks.Split(' ').Sum(look => clicks.Look(look[0] == '+', look[1..].Select(change => change == 'p')));
        Assert.True(expected == missed, $"{kind}: {missed}");
    }
}
