/*
 * Shows coins and jackpots on a cell, in a single layout or, when it holds both, a dual one.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>Coins, a jackpot, or both.</summary>
public sealed class GoldSymbol1053 : BingoSymbol1053
{
    /// <summary>By grade.</summary>
    public SceneObject[] jackpotList = [];

    public SceneObject singleRoot, dualRoot;

    public override void UpdateSymbol(CreateType createType, UpdateInfo updateInfo, bool isExtra)
    {
        // Has to run first: it merges the new type and coins into info, from which the layout and
        // the jackpot picture are chosen.
        base.UpdateSymbol(createType, updateInfo, isExtra);
        bool isDual = info.coins > 0 && GetJackpotGrade() >= 0;
        dualRoot.SetActive(isDual);
        singleRoot.SetActive(!isDual);
        jackpotList.ShowOnly(GetJackpotGrade());
    }

    public override void Remove()
    {
        base.Remove();
        SceneObject.SetActive(false);
    }
}
