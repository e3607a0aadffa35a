/*
 * Checks the order in which candies pop and which candy halves may join on machine 1062.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine.S1062;

public sealed class CandyTests1062
{
    /// <summary>
    /// With five cells to a row, 10, 6, 2 is one diagonal from the third row to the first.
    /// </summary>
    [Fact]
    public void Candies_pop_diagonal_by_diagonal() => Assert.Equal([0, 5, 1, 10, 6, 2, 11, 7, 3, 12, 8, 4, 13, 9, 14], Sheet1062.ListPopOrder());

    /// <summary>
    /// A left half matches the right half one number higher, as 43 does 44; 41 and 42 match any
    /// partner tried here.
    /// </summary>
    [Theory]
    [InlineData("43", "44", true)]
    [InlineData("43", "46", false)]
    [InlineData("45", "44", false)]
    [InlineData("41", "48", true)]
    [InlineData("45", "42", true)]
    public void Halves_match_their_own_and_the_wild(string left, string right, bool matches) => Assert.Equal(matches, SpinMatch1062.IsMatchSymbol(left, right));
}
