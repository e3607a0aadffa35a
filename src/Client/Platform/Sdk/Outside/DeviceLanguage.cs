namespace orvane.Client;

using System.Runtime.InteropServices;

/// <summary>The language that the system is set to. .NET doesn't tell it, since this program has the same culture everywhere.</summary>
public static partial class DeviceLanguage
{
    const int LongestName = 85;

    static readonly string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>In the system's own words, such as "pt_BR.UTF-8", "pt-BR" or "C"; empty when it doesn't say.</summary>
    public static string Name => OperatingSystem.IsWindows() ? AskWindows() : FindName(Environment.GetEnvironmentVariable);

    /// <summary>The first of the variables that is set rules the others.</summary>
    public static string FindName(Func<string, string?> valueOf) => variables.Select(valueOf).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";

    /// <summary>The upper-case codes in such a name; where it has none, those of American English.</summary>
    public static (string Language, string Country) Read(string name)
    {
        string[] parts = name.ToUpperInvariant().Split('.', '@')[0].Split('_', '-');
        return parts[0].Length is 2 or 3 ? (parts[0], parts.Skip(1).FirstOrDefault(part => part.Length == 2) ?? "US") : ("EN", "US");
    }

    static unsafe string AskWindows()
    {
        char* name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 0 ? new string(name) : "";
    }

    [LibraryImport("kernel32")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int length);
}
