namespace SlotGame.Machine.S1050;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Celebrates one of the wheel's jackpots.</summary>
public sealed class JackpotPopup1050 : FeaturePopup
{
    public Text jackpotValue;
    public float jackpotValueDuration = 1;

    /// <summary>Numbers with more digits are shortened.</summary>
    public int maxLength = 10;

    long coins;

    public void Open(long value)
    {
        coins = value;
        Initialize(true, false);
        jackpotValue.SetNumber(0, true);
        Count(jackpotValueDuration);
    }

    /// <summary>Whoever doesn't wait for the count still sees its end.</summary>
    public override void Close()
    {
        Count(0);
        base.Close();
    }

    void Count(float seconds)
    {
        if (BonusDPPopup1050.FindUnit(coins, maxLength) is >= 0 and int unit)
            jackpotValue.SetNumber(coins, StringUtils.DefaultKMBOption() with { forceKMBUnitIndex = unit }, seconds, EasingFunction.Ease.Linear);
        else
            jackpotValue.SetNumber(coins, true, seconds, EasingFunction.Ease.Linear);
    }
}
