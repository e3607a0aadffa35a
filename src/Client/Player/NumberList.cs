namespace Keltro.User;

using System.Globalization;

/// <summary>Lists of numbers as the server stores them with an account: joined by commas.</summary>
static class NumberList
{
    /// <summary>What isn't a number is left out.</summary>
    public static List<int> Parse(string? text)
    {
        List<int> numbers = [];
        foreach (string part in text?.Split(',') ?? [])
            if (int.TryParse(part, CultureInfo.InvariantCulture, out int number))
                numbers.Add(number);
        return numbers;
    }
}
