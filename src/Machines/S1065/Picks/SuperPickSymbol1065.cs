/*
 * Shows a first-pick tile's kind through a trigger of its own, followed by one that all kinds
 * share.
 */
namespace SlotGame.Machine.S1065;

/// <summary>A tile of the first pick.</summary>
public sealed class SuperPickSymbol1065 : PickSymbol1065
{
    const string REMOVE_5_TRIGGER_NAME = "Remove", UPGRADE_JACKPOT_TRIGGER_NAME = "Upgrade", DOUBLE_JACKPOT_TRIGGER_NAME = "Double", SINGLE_JACKPOT_TRIGGER_NAME = "Single";

    /// <summary>From kind 1.</summary>
    public static readonly string[] KindTriggers = [REMOVE_5_TRIGGER_NAME, UPGRADE_JACKPOT_TRIGGER_NAME, DOUBLE_JACKPOT_TRIGGER_NAME, SINGLE_JACKPOT_TRIGGER_NAME];

    public override void Pick()
    {
        SetSuperPick();
        base.Pick();
    }

    public override void Dim(bool set)
    {
        if (set)
            SetSuperPick();
        base.Dim(set);
    }

    public void SetSuperPick()
    {
        // Kinds count from 1 and the array from 0, so kind 3 sets Double. A kind outside 1 to 4
        // yields null and sets only the shared trigger.
        if (KindTriggers.ElementAtOrDefault(GetPickIndex() - 1) is { } kind)
            SetTrigger(kind);
        SetTrigger(SET_TRIGGER_NAME);
    }
}
