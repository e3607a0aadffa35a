namespace SlotGame.Machine.S1062;

using Pelmora.Engine;

/// <summary>A candy of any colour on its way to the pot.</summary>
public sealed class PotTrail1062 : CurveMovement
{
    public const string CNADY_COLOR_INT_NAME = "CandyColor";
    public const int CANDY_COLOR_NUM = 5;

    [Plays(CNADY_COLOR_INT_NAME)] public Animator ani;

    protected override void OnEnable()
    {
        base.OnEnable();
        ani.SetInt(CNADY_COLOR_INT_NAME, Chance.Range(0, CANDY_COLOR_NUM));
    }
}
