namespace Pelmora;

/// <summary>The checkout that the tests were built from.</summary>
static class Checkout
{
    /// <summary>The program's own folder when it was built elsewhere.</summary>
    public static string Root { get; } = Find();

    /// <summary>Whether tests that go through all machines take this one: <c>./test 1008</c> asks for some only.</summary>
    public static bool Tests(int machine) =>
        Environment.GetEnvironmentVariable("PELMORA_MACHINES") is not { Length: > 0 } chosen || chosen.Split(' ').Contains($"{machine}");

    /// <summary>Where built content is kept between runs. Not in the system's temporary folder, where checkouts would delete each other's.</summary>
    public static string ContentFolder(string name = "content") => Path.Combine(Root, ".data", $"test-{name}");

    static string Find()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Pelmora.slnx")))
                return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
