namespace Keltro.User;

/// <summary>Reads the server's lists, which come as parallel columns that needn't be of the same length.</summary>
static class Columns
{
    public static T? At<T>(this T[]? column, int index) => column is not null && index < column.Length ? column[index] : default;
}
