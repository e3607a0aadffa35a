namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>
/// Respins only turn the reels that can still bring something: those that show nothing but wilds, or link symbols in a link, stay.
/// </summary>
public sealed class HeldReels : Component
{
    /// <summary>How long the others turn at least, when the first reel isn't among them. In seconds.</summary>
    public float shortestSpin = 0.55f;

    /// <summary>For each reel what shows that it is held, if anything does.</summary>
    public SceneObject[] lights = [];

    /// <summary>Shown as long as any reel is held.</summary>
    public SceneObject? sign;

    /// <summary>Gives its place to the sign.</summary>
    public SceneObject? title;

    /// <summary>Seconds to look at the sign before the first respin.</summary>
    public float callTime;

    /// <summary>Respins begin.</summary>
    public BoundEvent onCall = new();

    readonly List<int> turningReels = [];
    SlotMachine machine;

    ReelGroup Reels => machine.MainMachine.reelGroup;

    void OnSlotMachineAwake()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        machine.OnStateChange.Add(OnStateChange);
    }

    void OnStateChange(string state)
    {
        if (state is SlotMachineState.RESPIN_START or SlotMachineState.RESPIN_END or SlotMachineState.SPIN_START)
            Hold();
        if (state == SlotMachineState.RESPIN_START && callTime > 0)
            StartRoutine(Call());
        else if (state == SlotMachineState.SPIN_STOP && turningReels is [> 0 and var first, ..])
            Reels.SetExtraStopDelayTime(first, shortestSpin);
    }

    IEnumerator Call()
    {
        onCall.Invoke();
        machine.Pause();
        yield return Wait.Seconds(callTime);
        machine.Resume();
    }

    void Hold()
    {
        turningReels.Clear();
        for (int i = 0; i < Reels.Column; i++)
        {
            bool isHeld = IsHeld(Reels.GetReel(i)!);
            if (!isHeld)
                turningReels.Add(i);
            if (i < lights.Length)
                lights[i].SetActive(isHeld);
        }
        machine.SetSpinReelIndex(turningReels);
        bool isAnyHeld = turningReels.Count < Reels.Column;
        sign.OrNull()?.SetActive(isAnyHeld);
        title.OrNull()?.SetActive(!isAnyHeld);
    }

    bool IsHeld(BaseReel reel)
    {
        if (!machine.Info.IsRespin && !machine.Info.IsLinkRespin)
            return false;
        for (int row = 0; row < reel.mainSymbolsLength; row++)
            if (reel.GetMainSymbol(row) is var symbol && !(machine.Info.IsLinkRespin ? symbol.isLink : symbol.isWild))
                return false;
        return true;
    }
}
