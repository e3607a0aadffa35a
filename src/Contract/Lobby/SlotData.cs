namespace Keltro.Lobby;

/// <summary>One machine as the lobby lists it.</summary>
public class SlotData
{
    public string slotid = "";

    /// <summary>"normal", "featured", "new", "christmas", or the name of a seasonal skin.</summary>
    public string mark = "";

    /// <summary>The lowest client version that can play the machine.</summary>
    public string ver = "";

    public int unlock_level;
    public long[]? progs;

    /// <summary>Set by the client on the machine played last.</summary>
    public bool IsPlayed;

    public SlotData()
    {
    }

    public SlotData(string slotid) => this.slotid = slotid;

    public bool IsFeatured => mark == "featured";
    public bool IsNew => mark == "new";
    public bool IsChristmas => mark == "christmas";
    public bool IsSpecialState => IsFeatured || IsNew || IsChristmas;
    public string? Skin => mark == "" || IsFeatured || IsNew ? null : mark;
}
