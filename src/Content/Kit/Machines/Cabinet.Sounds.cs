namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

partial class Cabinet<T>
{
    void AddSounds()
    {
        SoundPlayer run = Machine.Sound(Sounds.ReelRun);
        (run.playType, run.volume, run.fadeOut) = (SoundPlayType.Loop, 0.4f, 0.15f);
        WhenState(SlotMachineState.SPIN_START, Machine.Sound(Sounds.SpinStart).Play);
        WhenState(SlotMachineState.SPIN_START, run.Play);
        WhenState(SlotMachineState.SPIN_END, run.Stop);

        ReelStateConditionTrigger landing = Machine.Child<ReelStateConditionTrigger>("landing");
        (landing.slotMachine, landing.reelGroup) = (Machine, Item.baseReelGroup!);
        landing.conditions = [.. Item.baseReelGroup!.reelInfoList.Select((_, i) =>
        {
            ReelStateConditionTrigger.ReelCondition condition = new() { reelIndex = i };
            condition.OnFit.Bind(landing.Sound(Sounds.ReelStop(i)), nameof(SoundPlayer.Play));
            return condition;
        })];
    }

    /// <summary>Calls a method of a component whenever the machine enters a state.</summary>
    public void WhenState(string state, Action method)
    {
        SlotMachineStateMatchTrigger trigger = Machine.Child<SlotMachineStateMatchTrigger>(state);
        trigger.targetState = state;
        trigger.onMatched.Bind(Buttons.TargetOf(method), method.Method.Name);
    }
}
