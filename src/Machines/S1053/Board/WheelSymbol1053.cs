/*
 * Shows the wheel until an update brings a jackpot or at least one coin, and Remove brings the
 * wheel back.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>The middle of the card: the wheel, or what it has just won.</summary>
public sealed class WheelSymbol1053 : BingoSymbol1053
{
    public SceneObject wheelObject;
    public SceneObject[] jackpotObjects = [];

    public override void UpdateSymbol(CreateType createType, UpdateInfo updateInfo, bool isExtra)
    {
        // Does not call the base method: the amount and type replace the old ones even when they
        // are 0 or None, and no entrance is played.
        info.coins = updateInfo.addCoins;
        info.type = updateInfo.type;
        wheelObject.SetActive(GetJackpotGrade() < 0 && info.coins < 1);
        jackpotObjects.ShowOnly(GetJackpotGrade());
        UpdateCoins(info.coins > StandardBigCoins);
    }

    public override void Remove()
    {
        animator.Fire("Idle");
        base.Remove();
        jackpotObjects.ShowOnly(-1);
        wheelObject.SetActive(true);
    }
}
