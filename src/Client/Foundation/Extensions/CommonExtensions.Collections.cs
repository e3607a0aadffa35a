namespace SlotGame;

using System.Globalization;
using Pelmora.Engine;

partial class CommonExtensions
{
    public static bool Contains<T>(this T[] array, T value) => Array.IndexOf(array, value) >= 0;

    public static int IndexOf<T>(this T[] array, T value) => Array.IndexOf(array, value);

    /// <summary>Shuffles in place.</summary>
    public static void Shuffle<T>(this IList<T> list) => Chance.Shuffle(list);

    /// <summary>Reshapes a flat list into so many rows, filled row by row when sequenced and column by column otherwise.</summary>
    public static T[,] ConvertTo2D<T>(this T[] list, int targetLength, bool sequenced)
    {
        int columns = list.Length / targetLength;
        T[,] table = new T[targetLength, columns];
        for (int row = 0; row < targetLength; row++)
            for (int column = 0; column < columns; column++)
                table[row, column] = list[sequenced ? row * columns + column : column * targetLength + row];
        return table;
    }

    /// <summary>Every element between prefix and suffix, joined by the separator; an absent element reads "null".</summary>
    public static string ToEachString<T>(this IEnumerable<T>? collection, string separator, string prefix, string suffix) =>
        collection is null ? "" : string.Join(separator, collection.Select(
            item => string.Format(CultureInfo.InvariantCulture, "{0}{1}{2}", prefix, item is null ? "null" : item, suffix)));
}
