namespace SlotGame.Machine.S1075;

using Pelmora.Engine;

/// <summary>The page of the book beside the reels, which shows the chosen symbol whenever it is opened.</summary>
public sealed class ChosenPage1075 : Component
{
    public ExpandPay1075 expandPay;

    /// <summary>Each is named like its symbol's id.</summary>
    public SceneObject[] pictures = [];

    protected override void OnEnable()
    {
        foreach (SceneObject picture in pictures)
            picture.SetActive(picture.Name == expandPay.GetBonusSymbolID());
    }
}
