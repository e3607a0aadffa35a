namespace Pelmora.DevTools;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Plays a machine by the server's own rules, without an account or a network, and presses the spin button itself.</summary>
public sealed class MachineTable : Component
{
    const string KenoPick = "pick";
    const int UsualBet = 4;
    const float ThinkingTime = 0.2f;
    const float RestingTime = 0.9f;

    readonly Dice dice = new(Chance.Range(0, int.MaxValue));
    readonly AutoPlayer player = new(Chance.Range(0, int.MaxValue));
    SlotMachine machine = null!;
    SheetMachine rules = null!;
    MachineState state = null!;
    string wanted = "";
    long coins = 25_000_000;
    float waited;

    public void Serve(SlotMachine machine, MachineSheet sheet, RectTransform? bar, int scenario)
    {
        this.machine = machine;
        rules = MachineCatalogue.Make(sheet);
        state = new MachineShelf().Open(rules);
        ScenarioSheet? first = Array.Find(sheet.Scenarios, s => s.Id == scenario);
        state.Bet = BetTable.Amounts[Math.Max(UsualBet, first?.LowestBet ?? 0)];
        wanted = first?.Name ?? "";
        machine.OnPayCoins.Add(paid => coins -= paid);
        machine.OnEarnCoins.Add(earned => coins += earned);
        machine.OnStateChange.Add(_ => waited = 0);
        machine.OnTotalBetRequest.Add(bet =>
        {
            state.Bet = bet;
            machine.SetBet(rules.Offer(state));
        });
        machine.OnChoice.Add(index => machine.Choice(rules.Choose(new Round(state, dice), index)));
        machine.OnSpecialRequest.Add(act => StartRoutine(Answer(act, [])));
        machine.OnKenoRequest.Add(marks => StartRoutine(Answer(KenoPick, marks)));
        machine.Initialize(rules.Enter(state, dice), rules.Offer(state), 0, bar, SlotMachine.HoldType.Auto, SlotMachine.MaxbetType.Index);
        machine.SetCoins(coins);
    }

    protected override void Update()
    {
        waited += Clock.Delta;
        player.Step();
        if (machine.CurrentState == SlotMachineState.SPIN_START && waited > ThinkingTime)
            machine.StopSpin(Play());
        else if (machine.CurrentState == SlotMachineState.IDLE && waited > RestingTime && !player.IsBusy)
        {
            machine.SetCoins(coins);
            machine.StartSpin();
        }
    }

    /// <summary>A frame later, since machines begin to listen only after they have asked.</summary>
    IEnumerator Answer(string act, int[] extras)
    {
        yield return null;
        machine.SetSpecial(rules.Act(new Round(state, dice), act, extras));
    }

    SpinData Play()
    {
        Round round = new(state, dice) { Wanted = wanted };
        wanted = "";
        rules.Play(round);
        return round.Record;
    }
}
