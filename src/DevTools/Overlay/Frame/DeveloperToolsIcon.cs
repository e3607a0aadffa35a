/*
 * Loads one sprite for each icon type into a static dictionary, from which menu items take theirs.
 * Initialize has to run before GetIcon, and later calls of it do nothing.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>The pictures of the menu's items.</summary>
public static class DeveloperToolsIcon
{
    static readonly Dictionary<IconType, Sprite?> icons = [];

    public enum IconType
    {
        None = 0,
        Play = 1,
        Pause = 2,
        Time = 3,
        Info = 4,
        Tools = 5,
        Star = 6,
        Paper = 7,
        Symbol = 8,
        Exit = 9,
    }

    /// <summary>To be called before the first icon is looked up.</summary>
    public static void Initialize()
    {
        if (icons.Count > 0)
            return;
        // Load gets only the last part of the path, so Pause asks for "icon_pause". A sprite that
        // is not found is stored as null, and GetIcon then returns null instead of throwing.
        foreach (IconType type in Enum.GetValues<IconType>().Where(type => type != IconType.None))
            icons[type] = BuiltIn.Load<Sprite>(Path.GetFileName(PathOf(type)));
    }

    public static Sprite? GetIcon(IconType iconType) => iconType == IconType.None ? null : icons[iconType];

    internal static string PathOf(IconType type) => $"Icons/icon_{type.ToString().ToLowerInvariant()}";
}
