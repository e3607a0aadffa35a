/*
 * Turns the text on the screen into a value and the worth of its last digit, so that a shortened
 * amount can be compared with exact coins. Tags are removed first, since digits inside them would
 * be read as the amount.
 */
namespace Pelmora.DevTools;

using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>An amount as a player reads it: "1,250,000" exactly, "1.2M" as far as its digits go.</summary>
readonly partial record struct ShownAmount(decimal Value, decimal Step)
{
    const string Units = "KMBT";

    public static ShownAmount Read(string words)
    {
        if (Number().Match(Tags().Replace(words, "")) is not { Success: true } match)
            return new(0, 1);
        decimal digits = decimal.Parse(match.Groups[1].Value, NumberStyles.Number, CultureInfo.InvariantCulture);
        decimal unit = match.Groups[2].Success ? (decimal)Math.Pow(1000, Units.IndexOf(match.Groups[2].Value[0]) + 1) : 1;
        // "1.2M" gives 1,200,000 with a step of 100,000, so 1,299,999 fits and 1,300,000 doesn't.
        // "1,250,000" has a step of 1 and fits only itself.
        return new(digits * unit, unit / (decimal)Math.Pow(10, digits.Scale));
    }

    public bool Is(long coins) => Math.Abs(coins - Value) < Step;

    [GeneratedRegex(@"(\d[\d,]*(?:\.\d+)?) ?([KMBT]\b)?")]
    private static partial Regex Number();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();
}
