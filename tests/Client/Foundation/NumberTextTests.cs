/*
 * Checks how numbers and small texts are turned into display strings, whatever culture the device
 * has set. Two tables pair values with expected texts, and one theory walks both for each listed
 * culture after making it current; Dispose puts the earlier culture back. The other tests cover
 * rounding up to leading digits, forcing a unit on long wins, filling placeholders and building
 * one text inside another.
 */
namespace Pelmora.Tests;

using System.Globalization;
using SlotGame;
using KMBOption = SlotGame.StringUtils.KMBOption;

public sealed class NumberTextTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so this reads the culture before the test body
    /// replaces it.
    /// </summary>
    readonly CultureInfo before = CultureInfo.CurrentCulture;

    public void Dispose() => CultureInfo.CurrentCulture = before;

    public static TheoryData<CultureInfo> Cultures => [CultureInfo.InvariantCulture, OtherCulture.German, OtherCulture.Arabic, OtherCulture.Swedish, OtherCulture.Indian];

    /// <summary>
    /// Left-out arguments mean zero, false or null, so a row names only what it varies. A null unit
    /// lets the value choose its unit, while -1 asks for none: 123,456,789 is then written in full.
    /// </summary>
    static KMBOption Option(
        int kilo = 0, bool space = false, int length = 0, bool noDecimals = false, bool noZeros = false, long from = 0, int? unit = null) => new()
        {
            kiloStartingPoint = kilo,
            space = space,
            minLength = length,
            ignoreDecimalPointUnderKilos = noDecimals,
            ignorZeroDecimalPoint = noZeros,
            startingValue = from,
            forceKMBUnitIndex = unit,
        };

    /// <summary>
    /// Digits are cut, not rounded: 1999 gives 1K or 1.99K, and 999,999 stays 999K. The general
    /// form shows up to three digits and drops zero decimals, so 10,050 becomes 10K. T is the
    /// largest unit, so bigger values get commas before it. Negative values are written out in
    /// full, down to long.MinValue, which has no positive counterpart in a long.
    /// </summary>
    static readonly (long Value, string Default, string General)[] shortened =
    [
        (0, "0", "0"), (9, "9", "9"), (999, "999", "999"), (1000, "1K", "1K"), (1200, "1K", "1.2K"), (1234, "1K", "1.23K"),
        (1999, "1K", "1.99K"), (9999, "9K", "9.99K"), (12_345, "12K", "12.3K"), (10_050, "10K", "10K"), (100_900, "100K", "100K"),
        (123_456, "123K", "123K"), (999_999, "999K", "999K"), (1_000_000, "1M", "1M"), (1_234_567, "1M", "1.23M"),
        (1_004_000, "1M", "1M"), (999_999_999, "999M", "999M"), (1_234_567_890, "1B", "1.23B"), (1_234_567_890_123, "1T", "1.23T"),
        (999_999_999_999, "999B", "999B"), (1_000_000_000_000_000, "1,000T", "1,000T"), (1_234_567_890_123_456, "1,234T", "1,234T"),
        (long.MaxValue, "9,223,372T", "9,223,372T"), (-1, "-1", "-1"), (-12_345, "-12,345", "-12,345"),
        (long.MinValue, "-9,223,372,036,854,775,808", "-9,223,372,036,854,775,808"),
    ];

    /// <summary>
    /// The length counts digits and is filled with decimals: 5 at length 3 is 5.00, but 1234 at
    /// length 9 ends at 1.234K. A kilo start of 1 delays each unit by one digit, so 1,234 stays
    /// whole and 12,345 becomes 12K; -5 acts like 0. Forced units count from 0 for K, and 7 ends at
    /// T. Values below the starting value ignore even a forced unit.
    /// </summary>
    static readonly (long Value, KMBOption Option, string Text)[] optional =
    [
        (5, Option(length: 3), "5.00"), (12, Option(length: 3), "12.0"), (123, Option(length: 3), "123"), (0, Option(length: 2), "0.0"),
        (5, Option(length: 3, noDecimals: true), "5"), (5, Option(length: 3, noZeros: true), "5"), (1200, Option(length: 3, noDecimals: true), "1.20K"),
        (1200, Option(length: 3), "1.20K"), (1234, Option(length: 9), "1.234K"), (1_000_000, Option(length: 9, noZeros: true), "1M"),
        (1_020_000, Option(length: 9, noZeros: true), "1.02M"),
        (1234, Option(kilo: 1), "1,234"), (1234, Option(kilo: 1, length: 8), "1,234.000"), (12_345, Option(kilo: 1), "12K"), (1_234_567, Option(kilo: 1), "1,234K"),
        (12_345_678, Option(kilo: 1), "12M"), (1234, Option(kilo: -5), "1K"), (long.MaxValue, Option(kilo: int.MaxValue), "9,223,372,036,854,775,807"),
        (123, Option(unit: 0), "0.1K"), (7, Option(unit: 0), "0.007K"), (12_345, Option(length: 3, unit: 1), "0.01M"), (123_456_789, Option(unit: 0), "123,456K"),
        (123_456_789, Option(unit: -1), "123,456,789"), (5_000_000_000_000, Option(unit: 7), "5T"), (long.MaxValue, Option(unit: 0), "9,223,372,036,854,775K"),
        (1234, Option(space: true, length: 3), "1.23 K"), (999_999, Option(from: 1_000_000, length: 9, unit: 0), "999,999"),
        (1_000_000, Option(from: 1_000_000), "1M"),
    ];

    [Theory, MemberData(nameof(Cultures))]
    public void Numbers_read_the_same_on_every_device(CultureInfo culture)
    {
        CultureInfo.CurrentCulture = culture;
        foreach ((long value, string usual, string general) in shortened)
        {
            Assert.Equal(usual, value.ToKMB(StringUtils.DefaultKMBOption()));
            Assert.Equal(general, value.ToGeneralKMB());
        }
        foreach ((long value, KMBOption option, string text) in optional)
            Assert.Equal(text, value.ToKMB(option));
        Assert.Equal("1.2 K", 1234.ToKMB(0, true, 2, false));

        // Fractions round to whole numbers with halves going up here, so 2.5 gives 3 and not the
        // even 2. -0.4 must lose its minus sign along with its fraction. The ulong maximum does
        // not fit in a long, so it cannot be formatted by way of one.
        Assert.Equal(
            ["0", "-1,234", "2,147,483,647", "-9,223,372,036,854,775,808", "18,446,744,073,709,551,615", "16,777,216", "3", "0", "9,007,199,254,740,991", "1,235"],
            [0.ToComma(), (-1234).ToComma(), int.MaxValue.ToComma(), long.MinValue.ToComma(), ulong.MaxValue.ToComma(),
             16_777_216f.ToComma(), 2.5.ToComma(), (-0.4).ToComma(), 9_007_199_254_740_991d.ToComma(), 1234.5m.ToComma()]);
        Assert.Equal(["+1,234", "+0", "-1,234", "-9,223,372,036,854,775,808"],
            [1234L.ToCommaWithSign(), 0L.ToCommaWithSign(), (-1234L).ToCommaWithSign(), long.MinValue.ToCommaWithSign()]);
        Assert.Equal(["$4.99", "$1,234.50", "-$0.50"], [4.99f.ToCurrency(), 1234.5f.ToCurrency(), (-0.5f).ToCurrency()]);
        Assert.Equal(["9", "9+", "-3"], [9L.ToSingleUnit(), 10L.ToSingleUnit(), (-3L).ToSingleUnit()]);
        // The minus sign counts as a place: -9 gives 2, and long.MinValue gives 19 digits plus 1.
        Assert.Equal([1, 1, 2, 19, 2, 20], new[] { 0, 9, 10, long.MaxValue, -9, long.MinValue }.Select(MathUtils.DigitCount));

        // Most inputs are seconds: 90,061 is 25 hours, 1 minute and 1 second, which the two-part
        // summary cuts to 1d 1h. Whole days replace the clock once a day or more is left. The
        // booster text takes 90 as minutes already.
        Assert.Equal(["25h 1m 1s", "1m 0s", "1d 1h", "2DAYS LEFT", "05:03:09", "2d 2h", "90min"],
            [90_061L.ToHMS(), 60L.ToHMS(), 90_061L.ToSummeryDHM(2), 172_801L.ToNDaysLeft(), 18_189L.ToNDaysLeft(), 180_000L.ToSummaryDHMS(), 90L.ToBoosterRewardHM()]);
    }

    /// <summary>
    /// The second number is how many leading digits survive: 12,345 at 2 goes up to 13,000, while
    /// 12,000 is already round. Values with no digits beyond that count stay as they are. Rounding
    /// long.MaxValue to one digit would need 10^19, which overflows, so the value itself is
    /// expected.
    /// </summary>
    [Theory]
    [InlineData(12_345, 2, 13_000)]
    [InlineData(12_000, 2, 12_000)]
    [InlineData(999, 1, 1000)]
    [InlineData(999, 3, 999)]
    [InlineData(0, 1, 0)]
    [InlineData(9_007_199_254_740_993, 15, 9_007_199_254_741_000)]
    [InlineData(long.MaxValue, 1, long.MaxValue)]
    public void Numbers_are_rounded_up_to_their_first_digits(long value, int until, long expected) =>
        Assert.Equal(expected, MathUtils.Ceiling(value, until));

    /// <summary>
    /// The limit is a digit count that the win must reach: 9,999 has four digits and leaves the
    /// unit at -1, while 10,000 has five. With -1 as the wanted unit the forced one is then 0,
    /// otherwise the given one. Zero counts as one digit.
    /// </summary>
    [Theory]
    [InlineData(9_999, 5, -1, -1)]
    [InlineData(10_000, 5, -1, 0)]
    [InlineData(10_000, 5, 2, 2)]
    [InlineData(0, 1, -1, 0)]
    [InlineData(0, 2, -1, -1)]
    [InlineData(999_999_999_999_999_999, 19, -1, -1)]
    public void Long_wins_are_forced_into_a_unit(long win, int limit, int unit, int expected)
    {
        KMBOption option = Option(unit: -1);
        StringUtils.SetForceUnitKMB(ref option, win, limit, unit);
        Assert.Equal(expected, option.forceKMBUnitIndex);
    }

    [Fact]
    public void Texts_are_put_together()
    {
        Assert.Equal("1 of 2, {10}", StringUtils.Format("{0} of {1}, {10}", "1", "2"));
        // Placeholders are filled one after another over the growing text, so a {1} brought in by
        // the first argument is filled as well.
        Assert.Equal("b b", StringUtils.Format("{0} {1}", "{1}", "b"));
        // Eleven arguments are passed, yet {10} stays: only single-digit placeholders are filled.
        Assert.Equal("9 {10}", StringUtils.Format("{9} {10}", [.. Enumerable.Range(0, 11).Select(i => $"{i}")]));
        Assert.Equal("Free Spin Bonus", "FreeSpinBonus".InsertSpaceBeforeUppercase());
        Assert.Equal("A Big Win", "A BigWin".InsertSpaceBeforeUppercase());
        Assert.Equal("a1b", StringUtils.Merge("a", "1", "b"));
    }

    [Fact]
    public void A_text_may_be_made_while_another_is_being_made()
    {
        static string Inner() => StringMaker.New().Append("{in").Append("ner}").Build();
        Assert.Equal($"a{{inner}}{Environment.NewLine}b", StringMaker.New().Append("a").Append(Inner()).AppendLine().Append("b").Build());
        // The outer text is still open while Inner builds its own, so New must not hand out or
        // clear a maker in use.
        StringMaker.StringInfo outer = StringMaker.New().Append("outer");
        Assert.Equal("{inner}", Inner());
        Assert.Equal("outer", outer.Build());
        Assert.Same(StringMaker.New().Init().Build(), "");
    }
}
