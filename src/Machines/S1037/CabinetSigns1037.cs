/*
 * Passes calls from animation clips on to the title's animator, and writes the lit number and its
 * worth whenever the machine reports a change. The cabinet's looks fill in the machine and the
 * texts, which must be set before OnSlotMachineAwake runs.
 */
namespace SlotGame.Machine.S1037;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>What the cabinet's animations and the lit reels write on its signs.</summary>
public sealed class CabinetSigns1037 : Component
{
    public const string BOOL_TITLE_RESPIN = "Respin_onoff", BOOL_TITLE_BONUS = "Bonus_onoff", TRIGGER_TITLE_HIT = "bonus_hit";

    public SlotMachine1037 slotMachine;
    public Text number;
    public Text worth;

    /// <summary>
    /// Takes a number because the clips pass 1 or 0; anything but 0 switches the title on.
    /// </summary>
    public void SetRespinTitle(int isOn) => slotMachine.titleAnimator.SetBool(BOOL_TITLE_RESPIN, isOn != 0);

    public void SetBonusTitle(int isOn) => slotMachine.titleAnimator.SetBool(BOOL_TITLE_BONUS, isOn != 0);

    public void HitTitle() => slotMachine.titleAnimator.SetTrigger(TRIGGER_TITLE_HIT);

    void OnSlotMachineAwake()
    {
        slotMachine.OnLitNumber.Add(lit => number.Content = $"{lit}");
        slotMachine.OnTotalBetChange.Add(ShowWorth);
        // The event tells only of changes, so the present bet is written once by hand.
        ShowWorth(slotMachine.Info.CurrentTotalBet);
    }

    void ShowWorth(long totalBet) => worth.Content = $"X {(totalBet / Sheet1037.Tenths).ToComma()}";
}
