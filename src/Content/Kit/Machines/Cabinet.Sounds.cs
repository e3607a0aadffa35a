/*
 * Wires a machine's sounds to its states and reels, through trigger components that call players
 * by method name. AddSounds runs while the cabinet is being constructed, once the main window has
 * its reels, whereas AddMusic waits for the staging, after the machine has added its own parts.
 * Both do nothing if the theme doesn't bring the sounds in question.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>What is heard in every spin, and the music.</summary>
partial class Cabinet<T>
{
    const float ReelVariety = 0.03f;

    /// <summary>Calls a method of a component whenever the machine enters a state.</summary>
    public void WhenState(string state, Action method)
    {
        // The binding keeps a target and a method name, so the method must be a named one of a
        // component, not a lambda.
        SlotMachineStateMatchTrigger trigger = Machine.Child<SlotMachineStateMatchTrigger>(state);
        trigger.targetState = state;
        trigger.onMatched.Bind(Buttons.TargetOf(method), method.Method.Name);
    }

    /// <summary>Lets each reel of a group be heard as it lands. The main reels are already.</summary>
    public void AddLandingSounds(ReelGroup reels, float volume = 1)
    {
        ReelStateConditionTrigger landing = Machine.Child<ReelStateConditionTrigger>("landing");
        landing.slotMachine = Machine;
        landing.reelGroup = reels;
        landing.conditions = [.. reels.reelInfoList.Select((_, i) =>
        {
            ReelStateConditionTrigger.ReelCondition condition = new() { reelIndex = i };
            // Reels beyond the main set's width reuse its column sounds: with five columns, reel 7
            // sounds like reel 2.
            SoundPlayer stop = landing.Sound(Sounds.ReelStop(Theme, i % Sheet.MainSet.Columns));
            stop.volume = volume;
            stop.variety = ReelVariety;
            condition.OnFit.Bind(stop, nameof(SoundPlayer.Play));
            return condition;
        })];
    }

    void AddSounds()
    {
        if (!Theme.Brings(Unasked.ReelSounds))
            return;
        SoundPlayer run = Machine.Sound(Sounds.ReelRun(Theme));
        // The loop has no end of its own; the binding to SPIN_END stops it.
        run.playType = SoundPlayType.Loop;
        run.volume = 0.6f;
        run.fadeOut = 0.15f;
        WhenState(SlotMachineState.SPIN_START, Machine.Sound(Sounds.SpinStart(Theme)).With(start => start.variety = ReelVariety).Play);
        WhenState(SlotMachineState.SPIN_START, run.Play);
        WhenState(SlotMachineState.SPIN_END, run.Stop);
        AddLandingSounds(Item.baseReelGroup!);
    }

    void AddMusic()
    {
        // Music that the machine already plays takes precedence, which can only be seen once its
        // own parts are there.
        if (!Theme.Brings(Unasked.Music) || DefaultSounds.PlaysMusic(Machine))
            return;
        MachineMusic music = Machine.Child<MachineMusic>("music");
        music.regular = music.MachineMusic(Sounds.Music(Theme));
        if (Sheet.FreeSpins is not null)
            music.free = music.MachineMusic(Sounds.Music(Theme, Arrangement.Feature));
        if (Sheet.Link is not null)
            music.link = music.MachineMusic(Sounds.Music(Theme, Arrangement.Bonus));
    }
}
