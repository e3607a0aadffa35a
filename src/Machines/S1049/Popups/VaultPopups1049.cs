/*
 * Shows, when free spins begin and end, the artwork for the vaults that take part. Both popups
 * turn the three colour flags into one index through VaultCombinations1049 and display the entry
 * at that index, so their arrays must be filled in the order of All. The inherited Initialize runs
 * first in each, before the artwork is chosen.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Announces free spins under the title of their vaults.</summary>
public sealed class FreeSpinPopup1049 : FreeSpinPopup
{
    /// <summary>In the order of <see cref="VaultCombinations1049.All"/>.</summary>
    public DisplayInfo[] displayInfos = [];

    public void Initialize(bool isRed, bool isGreen, bool isPurple, int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        Initialize(freeSpinCount, enableAutoClose, useVibrate, muteBgm);
        // Red and purple without green give (true, false, true), which is index 4.
        int chosen = VaultCombinations1049.IndexOf(isRed, isGreen, isPurple);
        displayInfos.Select(info => info.title).ShowOnlyAt(chosen);
        displayInfos.Select(info => info.bg).ShowOnlyAt(chosen);
        // An index of -1, or one past the end of the array, finds no entry and plays no sound.
        displayInfos.ElementAtOrDefault(chosen)?.sfx.Play();
    }

    [AuthoredRecord]
    public sealed class DisplayInfo
    {
        public SceneObject title;
        public SceneObject bg;
        public SoundPlayer sfx;
    }
}

/// <summary>Ends free spins between the vaults that played them.</summary>
public sealed class ResultWinPopup1049 : ResultWinPopup
{
    /// <summary>In the order of <see cref="VaultCombinations1049.All"/>.</summary>
    public SceneObject[] displayList = [];

    public void Initialize(bool isRed, bool isGreen, bool isPurple, long coins, bool enableAutoClose, Action? onShare)
    {
        Initialize(coins, enableAutoClose, onShare);
        displayList.ShowOnlyAt(VaultCombinations1049.IndexOf(isRed, isGreen, isPurple));
    }
}

public static class VaultCombinations1049
{
    /// <summary>
    /// The seven ways of opening at least one vault, each once. A new order here calls for the same
    /// order in displayInfos and displayList.
    /// </summary>
    public static readonly (bool Red, bool Green, bool Purple)[] All =
        [(true, true, true), (true, false, false), (false, false, true), (false, true, false), (true, false, true), (true, true, false), (false, true, true)];

    /// <summary>-1 for no vault at all.</summary>
    public static int IndexOf(bool isRed, bool isGreen, bool isPurple) => Array.IndexOf(All, (isRed, isGreen, isPurple));
}
