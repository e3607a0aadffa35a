namespace SlotGame.Machine.S1048;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Stars and wands lie on no line, so a sign says how many of them have paid how much. Their jackpots have popups instead.</summary>
public sealed class CountSign1048 : Component
{
    public SlotMachine1048 slotMachine;
    public int feature;

    /// <summary>With a place for the count.</summary>
    public string caption = "";
    public SceneObject board;
    public Text captionText;
    public Text coinText;

    void OnSlotMachineAwake() => slotMachine.OnStateChange.Add(state =>
    {
        if (state == SlotMachineState.RESULT_START && slotMachine.Info.SpinResult.GetFeatureWinInfo(feature) is { jackpot: < 0 } win)
            Show(win);
        else if (state is SlotMachineState.SPIN_START or SlotMachineState.LINK_RESPIN_START or SlotMachine1048.STATE_PICK_FEATURE)
            board.SetActive(false);
    });

    void Show(SpinResult.WinInfo win)
    {
        captionText.Content = StringUtils.Format(caption, $"{win.hitSymbolPositions.Sum(rows => rows.Count)}");
        coinText.SetNumber(win.winCoins, true);
        board.SetActive(true);
    }
}
