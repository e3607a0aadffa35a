namespace Keltro.User;

/// <summary>How often a new slot has caught the player's eye, and whether it was entered.</summary>
public class NewSlotInfo
{
    public string slotID = "";

    /// <summary>The notice that announced the slot; -1 when its poster was seen first.</summary>
    public int popupID = -1;
    public int posterViewCount;
    public int popupViewCount;
    public bool isEnter;
}
