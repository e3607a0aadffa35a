namespace Keltro.Lobby;

using SlotGame;
using SlotGame.Skin;

/// <summary>One slot as its card in the lobby shows it.</summary>
public class SlotCardInfo
{
    public SlotData slotData = new();
    public SlotPosterItem posterItem = new();

    /// <summary>The slot that was played last.</summary>
    public bool isPlayed;

    /// <summary>Counted up in place by the card; null for a slot without jackpots that grow.</summary>
    public long[]? jackpotProgs;
    public int lockLevel;
    public SlotCardLockType lockType;
    public SlotCardTagType tagType;
    public SkinType skin;
}

/// <summary>Why a slot can't be entered yet.</summary>
public enum SlotCardLockType
{
    None = 0,
    ByLevel = 1,
    ByLounge = 2,
}

/// <summary>The ribbon on a card.</summary>
public enum SlotCardTagType
{
    None = 0,
    Featured = 1,
    Christmas = 2,
    New = 3,
}
