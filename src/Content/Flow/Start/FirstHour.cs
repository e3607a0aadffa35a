namespace Pelmora.Content;

using Pelmora.Contract;
using SlotGame;

/// <summary>The bundles and served pictures that a newcomer sees, in that order, so that they can be drawn before he comes to them.</summary>
public static class FirstHour
{
    /// <summary>Machines that open soon after the first ones are drawn as well.</summary>
    const int LastLevel = 8, LessonMachine = 1012;

    /// <summary>
    /// What the game waits for until the lobby opens, and the banners in it. After the title's own things, the largest ones come first:
    /// each is one short step of the title's gauge, which would stand still there if they weren't ready.
    /// </summary>
    public static readonly string[] Beginning =
    [
        "house", "loading_screens", "lobby_scene", "game_scenes", "ocean_scene", "screenshots", "ads_log", "vip_reset_time", "common_textures", "common_fonts",
        "slot_posters", "popup_missionpass", "popup_shop", "popup_game_profile",
        "fish", "icon_fish", "sea_thumbnail", "popup_extra_benefits", "icon_profile", "icon_sea_profile", "icon_slots",
        "effect", "tutorial", "top_ui", "game_bottom_ui", "vip_bonus_badge",
        .. Banners,
    ];

    /// <summary>The lessons with their machine, what pops up in the first levels, and the machines to choose from.</summary>
    public static readonly string[] Later = [.. ((string[])
    [
        "game_loading_info", "slot_common", AssetBundleName.Slot(LessonMachine), "popup_challenge_complete", "popup_unlocksea", "sea_1", "popup_fishstore", "popup_vip_open",
        "popup_dailybonus", "popup_rewardscenter", "popup_rewardview", "popup_adsreward", "popup_film", "popup_missionpass_open", "popup_missionpasspurchase",
        "popup_dailymission_reward", "popup_missionpass_levelup", "popup_rateus", "popup_totalgrowth", "popup_shopgrowth", "popup_vip_levelup",
        .. Machines(0, 1),
        "popup_paytable", "popup_billing", "popup_offer", "popup_gamebet", "popup_backtolobby", "popup_questclam", "popup_accomplished", "popup_seastorycollection",
        "popup_seamissionclear", "popup_coinbubble", "popup_storymap", "popup_inventory", "popup_newsea", "popup_piggybank", "popup_needmore", "popup_dailyquest_unlock", "popup_game_setting",
        .. Machines(2, LastLevel),
        .. Popups,
    ]).Except(Beginning)];

    /// <summary>What rolls through the lobby's first banner: the notices that come with the game, one of them about the newest machine.</summary>
    static IEnumerable<string> Banners =>
        ((string[])[$"machine-{MachineSheets.All.Where(sheet => sheet.UnlockLevel <= 1).Max(sheet => sheet.Id)}", "rewards", "shop", "fans"]).Select(notice => $"notice-{notice}-banner");

    /// <summary>Whichever he hasn't met by then are drawn as well: each takes a moment only, but one in which he would wait.</summary>
    static IEnumerable<string> Popups =>
        ContentCatalogue.All.Select(bundle => bundle.Name).Where(name => name.StartsWith("popup_", StringComparison.Ordinal));

    /// <summary>Those that open from one level to another.</summary>
    static IEnumerable<string> Machines(int first, int last) =>
        MachineSheets.All.Where(sheet => sheet.UnlockLevel >= first && sheet.UnlockLevel <= last).OrderBy(sheet => sheet.UnlockLevel).Select(sheet => AssetBundleName.Slot(sheet.Id));
}
