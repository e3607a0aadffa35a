namespace Keltro.UI;

/// <summary>What the top bar can show.</summary>
public enum TopUiItem
{
    Home = 0,
    Coin = 1,
    Shop = 2,
    Profile = 3,
    Level = 4,

    /// <summary>The piggy bank's place in the row.</summary>
    PiggyBankGroup = 5,
    PiggyBank = 6,
    PearlAndTicket = 7,
    Setting = 8,
}
