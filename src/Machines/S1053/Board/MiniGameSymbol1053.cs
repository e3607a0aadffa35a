namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

/// <summary>The ball of a mini game. Coins take the place of its caption.</summary>
public sealed class MiniGameSymbol1053 : BingoSymbol1053
{
    /// <summary>Red, purple, blue, green.</summary>
    public SceneObject[] colorObjects = [];

    public WorldText[] miniGameTexts = [];

    public override void UpdateSymbol(CreateType createType, UpdateInfo updateInfo, bool isExtra)
    {
        base.UpdateSymbol(createType, updateInfo, isExtra);
        if (BingoFeature1053.IsMiniGameSymbol((long)info.type))
            colorObjects.ShowOnly(info.type - BingoSymbolType.Red);
        miniGameTexts.SetActive(info.coins < 1);
    }

    public override void Remove()
    {
        base.Remove();
        colorObjects.ShowOnly(-1);
        SceneObject.SetActive(false);
    }
}
