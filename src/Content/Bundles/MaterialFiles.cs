namespace Pelmora.Content;

/// <summary>The files of the picture and type packages, which the build lays beside the program.</summary>
static class MaterialFiles
{
    public static string PathOf(string file) => Path.Combine(AppContext.BaseDirectory, "material", file);
}
