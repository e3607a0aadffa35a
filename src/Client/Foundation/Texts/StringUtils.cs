namespace SlotGame;

using System.Globalization;
using System.Text;

/// <summary>Writes numbers the same way everywhere, whatever the device's language.</summary>
public static partial class StringUtils
{
    const string CommaFormat = "#,##0";
    const int formatKeyCount = 10;

    static readonly string[] formatKeys = [.. Enumerable.Range(0, formatKeyCount).Select(i => $"{{{i}}}")];

    public static readonly string[] KMB_UNIT = ["K", "M", "B", "T"];

    /// <summary>Carried along rather than asked of the system, which may come without language data.</summary>
    public static readonly CultureInfo culture = MakeCulture();

    public static string ToComma(this int value) => ToComma((long)value);

    public static string ToComma(this long value) => value.ToString(CommaFormat, culture);

    public static string ToComma(this ulong value) => value.ToString(CommaFormat, culture);

    public static string ToComma(this float value) => ToComma((double)value);

    /// <summary>Exact to the last digit, where the custom format stops after fifteen.</summary>
    public static string ToComma(this double value)
    {
        double whole = Math.Round(value, MidpointRounding.AwayFromZero);
        return (whole == 0 ? 0 : whole).ToString("N0", culture);
    }

    public static string ToComma(this decimal value) => value.ToString(CommaFormat, culture);

    public static string ToCommaWithSign(this long value) => value.ToString("+#,##0;-#,###", culture);

    public static string ToCurrency(this float value) => value.ToString("C2", culture);

    public static string ToSingleUnit(this long count) => count > 9 ? "9+" : count.ToString(culture);

    public static string Merge(params string[] texts) => string.Concat(texts);

    /// <summary>Puts the values in place of "{0}" to "{9}", one after another, so a value may bring a later key along.</summary>
    public static string Format(string format, params string[] values)
    {
        for (int i = 0; i < values.Length && i < formatKeyCount; i++)
            format = format.Replace(formatKeys[i], values[i]);
        return format;
    }

    /// <summary>"FreeSpinBonus" becomes "Free Spin Bonus".</summary>
    public static string InsertSpaceBeforeUppercase(this string text)
    {
        StringBuilder spaced = new(text.Length + 8);
        foreach (char c in text)
        {
            if (char.IsUpper(c) && spaced.Length > 0 && spaced[^1] != ' ')
                spaced.Append(' ');
            spaced.Append(c);
        }
        return spaced.ToString();
    }

    static CultureInfo MakeCulture()
    {
        CultureInfo made = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        made.NumberFormat.CurrencySymbol = "$";
        made.NumberFormat.CurrencyNegativePattern = 1;
        return CultureInfo.ReadOnly(made);
    }
}
