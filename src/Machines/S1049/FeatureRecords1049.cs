namespace SlotGame.Machine.S1049;

using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>What a vault symbol carries.</summary>
/// <param name="value">As it is written on the symbol.</param>
/// <param name="origin">Coins, spins, or the place of a letter in its word.</param>
public readonly record struct BonusVaultSymbolInfo1049(VaultBonusType vaultBonusType, string value, long origin);

/// <summary>What a safe of the mega bonus holds.</summary>
public readonly record struct MegaBonusItemInfo1049(MegaBonusType bonusType, string value, long origin);

public sealed class MegaBonusFloorInfo1049
{
    /// <summary>The item that the player finds, wherever they pick.</summary>
    public int selectIndex = -1;

    public readonly List<MegaBonusItemInfo1049> itemList = [];

    public void Reset()
    {
        selectIndex = -1;
        itemList.Clear();
    }
}

public sealed class VaultPotInfo1049
{
    public int currentStep;
    public int prevStep;

    /// <summary>The vault counts as full on this spin, whatever its step.</summary>
    public bool isMaxStep;

    public bool isUpgrade;

    public override string ToString() => $"currentStep : {currentStep}\nprevStep : {prevStep}\nisMaxStep : {isMaxStep}\nisUpgrade : {isUpgrade}";
}
