namespace SlotGame;

using System.Globalization;

public static class MathUtils
{
    /// <summary>The length of the number as text, a minus sign included.</summary>
    public static int DigitCount(long n)
    {
        Span<char> text = stackalloc char[20];
        n.TryFormat(text, out int count, default, CultureInfo.InvariantCulture);
        return count;
    }

    /// <summary>Keeps the first digits and rounds the rest up: 12345 to two digits is 13000.</summary>
    public static long Ceiling(long value, int until)
    {
        Int128 place = 1;
        for (int i = DigitCount(value) - until; i > 0; i--)
            place *= 10;
        Int128 rest = value % place;
        return rest <= 0 ? (long)(value - rest) : (long)Int128.Min(value - rest + place, long.MaxValue);
    }
}
