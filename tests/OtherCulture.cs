namespace Pelmora;

using System.Globalization;

/// <summary>Ways to write numbers that real countries have. They are made here, since the program and its tests know one culture only.</summary>
static class OtherCulture
{
    public static CultureInfo German => Make("-", ",", ".");

    public static CultureInfo Swedish => Make("\u2212", ",", "\u00a0");

    public static CultureInfo Arabic => Make("\u061c-", "\u066b", "\u066c");

    public static CultureInfo Indian => Make("-", ".", ",", 3, 2);

    static CultureInfo Make(string minus, string point, string comma, params int[] groups)
    {
        CultureInfo made = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        NumberFormatInfo numbers = made.NumberFormat;
        numbers.NegativeSign = minus;
        numbers.NumberDecimalSeparator = numbers.CurrencyDecimalSeparator = numbers.PercentDecimalSeparator = point;
        numbers.NumberGroupSeparator = numbers.CurrencyGroupSeparator = numbers.PercentGroupSeparator = comma;
        if (groups.Length > 0)
            numbers.NumberGroupSizes = numbers.CurrencyGroupSizes = groups;
        return made;
    }
}
