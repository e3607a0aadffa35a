namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Chooses and plays the jingle that fits a win.</summary>
public class WinSoundPlayer : Component
{
    public WinSoundInfo? GetInfo(long winCoins, long totalbet) => null;

    /// <summary>No jingle is chosen by grade.</summary>
    public WinSoundInfo? GetInfo(WinGrade grade) => null;

    /// <summary>Jackpots have no jingle here.</summary>
    public WinSoundInfo? GetJackpotInfo(int jackpotGrade) => null;
}
