namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine.S1041;
using SlotGame.Sound;

/// <summary>The result of a free game, with a greater fanfare after a super one.</summary>
public sealed class ResultWinPopup1041 : ResultWinPopup
{
    public SoundPlayer normalSound;
    public SoundPlayer superSound;

    SlotMachine1041? slotMachine;

    public override void Initialize(long coins, bool enableAutoClose, Action? onShare)
    {
        slotMachine = slotMachine.OrNull() ?? SceneObject.FindFirst<SlotMachine1041>();
        beginSound = slotMachine is { IsSuperFree: true } ? superSound : normalSound;
        base.Initialize(coins, enableAutoClose, onShare);
    }
}
