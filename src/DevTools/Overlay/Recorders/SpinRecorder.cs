/*
 * Listens to the state changes of one machine and keeps running sums: the start of a paid spin
 * adds its bet, the end of a spin adds its win. Each change rewrites the text through Compose,
 * which a subclass may override. Setup moves the recorder to another machine, and OnDestroy takes
 * the handler off again.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Counts spins, bets and wins of a machine, and holds the return so far against the one that the server names.</summary>
public class SpinRecorder : Component
{
    public Text text;

    int spinCount, freeEnterCount;
    long totalBet, totalWin;
    SlotMachine? slot;

    public SlotMachineInfo? Info => slot.OrNull()?.Info;

    /// <summary>Starts afresh, and lets go of the machine before.</summary>
    public void Setup(SlotMachine slot)
    {
        // Comes before the field is overwritten, since StopListening reaches the old machine only
        // through it.
        StopListening();
        this.slot = slot;
        slot.OnStateChange.Add(OnSlotMachineStateChange);
        ResetData();
    }

    public void ResetData()
    {
        spinCount = freeEnterCount = 0;
        totalBet = totalWin = 0;
        UpdateText();
    }

    public void OnSlotMachineStateChange(string state)
    {
        // A spin that isn't paid adds neither to the count nor to the bet, but its win is still
        // added below.
        if (state == SlotMachineState.SPIN_START && Info is { isPaid: true } starting)
        {
            spinCount++;
            totalBet += starting.CurrentTotalBet;
            UpdateText();
        }
        else if (state == SlotMachineState.SPIN_END && Info is { } ended)
        {
            totalWin += ended.SpinResult.WinCoinsTotal;
            if (ended.IsFreespinStart || ended.IsFreeChoiceStart || ended.IsLinkRespinStart)
                freeEnterCount++;
            UpdateText();
        }
    }

    /// <summary>
    /// The return is win over bet in percent: 1,500 won on 2,000 bet gives 75.00. Without a bet it
    /// is 0.00, which avoids a division by zero.
    /// </summary>
    public void UpdateText() => text.Content = Compose(
    [
        ($"{spinCount}", "SPIN"),
        ($"{freeEnterCount}", "FREE GAME"),
        ($"{totalBet:#,##0}", "BET"),
        ($"{totalWin:#,##0}", "WIN"),
        ($"{Info?.SpinResult.GetData()?.rtp ?? 0}", "TARGET RTP"),
        ($"{(totalBet > 0 ? (float)totalWin / totalBet * 100 : 0):0.00}", "CURRENT RTP"),
    ]);

    protected virtual string Compose((string Value, string Title)[] lines) => string.Join('\n', lines.Select(line => $"{line.Value} : {line.Title}"));

    protected override void OnDestroy() => StopListening();

    void StopListening() => slot.OrNull()?.OnStateChange.Remove(OnSlotMachineStateChange);
}
