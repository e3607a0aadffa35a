namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>How a card shows so many jackpots: a line for each, of which one is seen at a time.</summary>
public class SlotCardJackpotItem : Component
{
    public JackpotRollingType type;

    /// <summary>They turn the lines, and play what <see cref="SlotCardJackpotItemState"/> names.</summary>
    [Plays("Reveal", "ToReveal", "Hide", "ToHide")]
    public List<Animator> rollingTextAnimators = [];
    public List<Text> titleTexts = [];
    public List<Text> valueTexts = [];
}

/// <summary>The animations of a line, by their triggers.</summary>
public enum SlotCardJackpotItemState
{
    Reveal = 0,
    ToReveal = 1,
    Hide = 2,
    ToHide = 3,
}
