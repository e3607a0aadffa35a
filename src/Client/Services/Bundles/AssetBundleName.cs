/*
 * Holds the names of shared bundles as constants, and builds the others from a version, a sea or a
 * slot. The platform's name isn't made here but comes from the SlotGame class of the same name.
 */
namespace Keltro.Util;

using System.Globalization;

/// <summary>The names of the bundles that all screens share.</summary>
public static class AssetBundleName
{
    public const string ROOT_MANIFEST = "assetbundles";
    public const string EFFECT = "effect";
    public const string SLOT_POSTERS = "slot_posters";
    public const string TOP_UI = "top_ui";
    public const string GAME_BOTTOM_UI = "game_bottom_ui";
    public const string VIP_BONUS_BADGE = "vip_bonus_badge";
    public const string SEA_THUMBNAIL = "sea_thumbnail";
    public const string TUTORIAL = "tutorial";
    public const string SOUND_GLOBAL = "sound_global";
    public const string ICON_PROFILE = "icon_profile";
    public const string ICON_SEA_PROFILE = "icon_sea_profile";
    public const string ICON_SLOTS = "icon_slots";
    public const string ICON_FISH = "icon_fish";
    public const string LOADING_SCREEN = "loading_screens";
    public const string COMMON_TEXTURES = "common_textures";
    public const string COMMON_FONTS = "common_fonts";

    /// <summary>
    /// Version "12" gives "assetbundles_12".
    /// </summary>
    public static string RootManifest(string assetbundleVersion) => $"{ROOT_MANIFEST}_{assetbundleVersion}";

    /// <summary>
    /// Sea 7 gives "sea_7". The invariant culture keeps the device's language settings, such as its
    /// minus sign, out of the name.
    /// </summary>
    public static string Sea(int seaId) => string.Create(CultureInfo.InvariantCulture, $"sea_{seaId}");

    /// <summary>
    /// The ID is text already and goes in unchanged, so no culture is needed.
    /// </summary>
    public static string Paytable(string slotID) => $"paytable_{slotID}";

    /// <summary>The server's folder for this kind of device.</summary>
    public static string ReadPlatformName() => SlotGame.AssetBundleName.ReadPlatformName();
}
