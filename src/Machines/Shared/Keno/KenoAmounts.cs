namespace SlotGame.Machine;

static class KenoAmounts
{
    /// <summary>Writes an amount in full unless it has so many digits.</summary>
    public static StringUtils.KMBOption OptionFor(long coins, int kmbMaxLength)
    {
        StringUtils.KMBOption option = StringUtils.DefaultKMBOption() with { forceKMBUnitIndex = -1 };
        StringUtils.SetForceUnitKMB(ref option, coins, kmbMaxLength, -1);
        return option;
    }
}
