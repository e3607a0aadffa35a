namespace SlotGame;

using System.Runtime.CompilerServices;

partial class StringUtils
{
    /// <summary>How a number is shortened to thousands, millions, billions and trillions.</summary>
    public struct KMBOption
    {
        /// <summary>How many digits beyond four a number needs before it is shortened.</summary>
        public int kiloStartingPoint;

        /// <summary>A blank before the unit's letter.</summary>
        public bool space;

        /// <summary>How many digits a shortened number shows; other numbers are filled up with decimals to this length.</summary>
        public int minLength;

        /// <summary>Numbers that aren't shortened get no decimals.</summary>
        public bool ignoreDecimalPointUnderKilos;

        /// <summary>Zeros at the end of the decimals are dropped; numbers that aren't shortened get no decimals.</summary>
        public bool ignorZeroDecimalPoint;

        /// <summary>Numbers below it are never shortened.</summary>
        public long startingValue;

        /// <summary>The unit to use whatever the size; below 0 never shortens.</summary>
        public int? forceKMBUnitIndex;
    }

    public static KMBOption DefaultKMBOption() => new() { minLength = 1 };

    public static KMBOption GeneralKMBOption(long startingValue) =>
        new() { minLength = 3, ignorZeroDecimalPoint = true, startingValue = startingValue };

    public static string ToGeneralKMB(this long value) => ToKMB(value, GeneralKMBOption(0));

    public static string ToKMB(this int value, KMBOption option) => ToKMB((long)value, option);

    public static string ToKMB(this int value, int kiloStartingPoint, bool space, int minLength, bool ignoreDecimalPointUnderKilos) =>
        ToKMB((long)value, kiloStartingPoint, space, minLength, ignoreDecimalPointUnderKilos);

    public static string ToKMB(this long value, int kiloStartingPoint, bool space, int minLength, bool ignoreDecimalPointUnderKilos) =>
        ToKMB(value, new KMBOption
        {
            kiloStartingPoint = kiloStartingPoint,
            space = space,
            minLength = minLength,
            ignoreDecimalPointUnderKilos = ignoreDecimalPointUnderKilos,
        });

    /// <summary>Digits are cut, never rounded: a player must not read more than there is.</summary>
    public static string ToKMB(this long value, KMBOption option)
    {
        if (value < option.startingValue)
            return ToComma(value);

        ulong size = value < 0 ? (ulong)-(value + 1) + 1 : (ulong)value;
        Span<char> buffer = stackalloc char[20];
        size.TryFormat(buffer, out int count, default, culture);
        ReadOnlySpan<char> digits = buffer[..count];

        DefaultInterpolatedStringHandler text = new(0, 0, culture, stackalloc char[64]);
        if (value < 0)
            text.AppendLiteral("-");
        int unit = option.forceKMBUnitIndex ?? FittingUnit(count - Math.Max(0, option.kiloStartingPoint));
        if (unit >= 0)
            Shorten(ref text, digits, Math.Min(unit, KMB_UNIT.Length - 1), option);
        else
            WritePlain(ref text, size, option);
        return text.ToStringAndClear();
    }

    /// <summary>Numbers of fewer digits than the limit are written in full, longer ones in the unit.</summary>
    public static void SetForceUnitKMB(ref KMBOption option, long winCoins, int kmbMaxLength, int forceUnitIndex)
    {
        if (MathUtils.DigitCount(Math.Max(1, winCoins)) >= kmbMaxLength)
            option.forceKMBUnitIndex = Math.Max(0, forceUnitIndex);
    }

    /// <summary>Below 0 for a number that is written in full.</summary>
    static int FittingUnit(int count) => count < 4 ? -1 : (count - 4) / 3;

    static void Shorten(ref DefaultInterpolatedStringHandler text, ReadOnlySpan<char> digits, int unit, KMBOption option)
    {
        int place = 4 + 3 * unit;
        if (digits.Length < place)
        {
            text.AppendLiteral("0.");
            AppendZeros(ref text, place - digits.Length - 1);
            text.AppendFormatted(digits[..1]);
        }
        else
        {
            int wholeLength = digits.Length - place + 1;
            text.AppendFormatted(ulong.Parse(digits[..wholeLength], culture), CommaFormat);
            ReadOnlySpan<char> decimals = digits[wholeLength..Math.Clamp(option.minLength, wholeLength, digits.Length)];
            if (option.ignorZeroDecimalPoint)
                decimals = decimals.TrimEnd('0');
            if (decimals.Length > 0)
            {
                text.AppendLiteral(".");
                text.AppendFormatted(decimals);
            }
        }
        if (option.space)
            text.AppendLiteral(" ");
        text.AppendLiteral(KMB_UNIT[unit]);
    }

    static void WritePlain(ref DefaultInterpolatedStringHandler text, ulong size, KMBOption option)
    {
        text.AppendFormatted(size, CommaFormat);
        int missing = option.minLength - text.Text.Length;
        if (option.ignorZeroDecimalPoint || option.ignoreDecimalPointUnderKilos || missing <= 0)
            return;
        text.AppendLiteral(".");
        AppendZeros(ref text, missing);
    }

    static void AppendZeros(ref DefaultInterpolatedStringHandler text, int count)
    {
        for (; count > 0; count--)
            text.AppendLiteral("0");
    }
}
