/*
 * Switches symbol pictures on or off by id, from the list that Looks1046.AddPopups fills.
 */
namespace SlotGame.Machine.S1046;

using Pelmora.Engine;

/// <summary>Pictures of the symbols that a bonus free game can remove.</summary>
public sealed class BonusSymbolView1046 : Component
{
    public BonusSymbol[] symbols = [];

    public void SetAllSymbolsActive(bool isOn)
    {
        foreach (BonusSymbol symbol in symbols)
            symbol.target.SetActive(isOn);
    }

    /// <summary>
    /// An id without a picture is passed over; of duplicates, the first is switched.
    /// </summary>
    public void SetSymbolActive(string id, bool isOn) => Array.Find(symbols, symbol => symbol.id == id)?.target.SetActive(isOn);

    [AuthoredRecord]
    public sealed class BonusSymbol
    {
        public string id = "";
        public SceneObject target;
    }
}
