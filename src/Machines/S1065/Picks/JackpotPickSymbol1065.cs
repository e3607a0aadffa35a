/*
 * Shows the stored pick index as the animator's grade just before a tile opens, or dims while
 * still closed, so SetPickIndex has to be called before either.
 */
namespace SlotGame.Machine.S1065;

/// <summary>A tile of the second pick.</summary>
public sealed class JackpotPickSymbol1065 : PickSymbol1065
{
    public const string JACKPOT_GRADE_INT_NAME = "Grade";

    public override void Pick()
    {
        SetJackpot();
        base.Pick();
    }

    public override void Dim(bool set)
    {
        if (set)
            SetJackpot();
        base.Dim(set);
    }

    public void SetJackpot()
    {
        SetInteger(JACKPOT_GRADE_INT_NAME, GetPickIndex());
        SetTrigger(SET_TRIGGER_NAME);
    }
}
