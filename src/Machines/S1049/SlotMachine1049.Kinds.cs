/*
 * Holds the constants, enums and conversions that the machine's other methods share. The numbers
 * of the bonus and jackpot members matter, because ConvertVaultBonusTypeToJackpot turns one into
 * the other by subtraction. A symbol id becomes a colour in ConvertSymbolIdToVaultFeature, and
 * that colour then picks the appear sound, the trail pool and the vault that is filled.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Contract;

/// <summary>The names and numbers that the machine shares with its server and its bundle.</summary>
partial class SlotMachine1049
{
    public const string ID_SYMBOL_HIGH = "11", ID_SYMBOL_WILD = "41";
    public const string ID_SYMBOL_VAULT_RED = "21", ID_SYMBOL_VAULT_GREEN = "22", ID_SYMBOL_VAULT_PURPLE = "23", ID_SYMBOL_VAULT_GOLDEN = "24";
    public const string BONUS_MAP_STATE = "BonusMapState";
    public const string POPUP_FREEGAME_1049 = "FreeSpinPopup1049", POPUP_RESULT_WIN_1049 = "ResultWinPopup1049", POPUP_JACKPOT_1049 = "JackpotPopup1049";
    public const string POPUP_MAP_RESULT_1049 = "MapResultPopup1049";
    public const string POPUP_MAP_MEGA_START_1049 = "MegaBonusStartPopup1049", POPUP_MAP_MEGA_RESULT_1049 = "MegaBonusResultPopup1049";
    public const string VAULT_DOOR_OPEN_ANIM_NAME = "Vault_Door_Open_Free", VAULT_HALF_DOOR_OPEN_ANIM_NAME = "Vault_Half_Door_Open_Free";
    public const int PAYLINE_VIEW_TYPE_NORMAL = 0, PAYLINE_VIEW_TYPE_PURPLE = 1, WINSOUND_NORMAL = 0, WINSOUND_VOULT_FEATURE = 1;
    public const int STACKED_WILD_COUNT = Sheet1049.WildStack;

    public const SymbolVisualType VISUAL_VAULT_OPEN = SymbolVisualType.Etc1, VISUAL_VAULT_OPEN_FULL = SymbolVisualType.Etc2;
    public const SymbolVisualType VISUAL_VAULT_IDLE = SymbolVisualType.Etc3, VISUAL_VAULT_IDLE_FULL = SymbolVisualType.Etc4, VISUAL_VAULT_CLOSE = SymbolVisualType.Etc5;

    /// <summary>In the order of the extras.</summary>
    public static readonly VaultFeature[] VaultColors = [VaultFeature.Red, VaultFeature.Green, VaultFeature.Purple];

    /// <summary>
    /// Same order as the Jackpot values, so the entry at index 2 is Minor, whose value is 2.
    /// </summary>
    public static readonly Jackpot[] Jackpots = [Jackpot.Grand, Jackpot.Major, Jackpot.Minor, Jackpot.Mini];

    static readonly string[] ID_SYMBOL_LOW_AND_MIDDLE_LIST = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10"];
    static readonly int[] JACKPOT_DEFAULT_MULTIPLE = Sheet1049.JackpotBets;

    /// <summary>
    /// Each colour is one bit, so features that run together fit in one value: Red with Purple is 1
    /// + 4 = 5.
    /// </summary>
    [Flags]
    public enum VaultFeature
    {
        None = 0,
        Red = 1,
        Green = 2,
        Purple = 4,
    }

    public enum VaultBonusType
    {
        None = 0,
        DP = 1,
        ExtraSpin = 2,
        Grand = 3,
        Major = 4,
        Minor = 5,
        Mini = 6,

        /// <summary>Only shown, until the bonus behind it is.</summary>
        Gold = 100,
    }

    public enum MegaBonusType
    {
        None = 0,
        coin = 1,
        Multiple = 2,
        WinAll = 3,
        End = 4,
    }

    public enum VaultDoorOpenType
    {
        Half = 0,
        Full = 1,
    }

    public enum Jackpot
    {
        None = -1,
        Grand = 0,
        Major = 1,
        Minor = 2,
        Mini = 3,
    }

    /// <summary>
    /// Relies on Grand to Mini being consecutive: 3 to 6 pass, while DP, ExtraSpin and Gold (100)
    /// fall outside.
    /// </summary>
    public static bool IsJackpotBonusType(VaultBonusType vaultBonusType) => vaultBonusType is >= VaultBonusType.Grand and <= VaultBonusType.Mini;

    /// <summary>
    /// Both enums list the four jackpots in the same order, so subtracting Grand gives the jackpot:
    /// Minor is 5 - 3 = 2. Other bonuses become None, which is -1 and no valid index.
    /// </summary>
    public static Jackpot ConvertVaultBonusTypeToJackpot(VaultBonusType vaultBonusType) =>
        IsJackpotBonusType(vaultBonusType) ? (Jackpot)(vaultBonusType - VaultBonusType.Grand) : Jackpot.None;

    /// <summary>
    /// A golden vault gives None just like an ordinary symbol, so None alone doesn't tell them
    /// apart. GetAppearSound may read it as golden because it is handed vault cells.
    /// </summary>
    public static VaultFeature ConvertSymbolIdToVaultFeature(string id) => id switch
    {
        ID_SYMBOL_VAULT_RED => VaultFeature.Red,
        ID_SYMBOL_VAULT_GREEN => VaultFeature.Green,
        ID_SYMBOL_VAULT_PURPLE => VaultFeature.Purple,
        _ => VaultFeature.None,
    };
}
