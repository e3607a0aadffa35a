namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Follows the strips of the main reels, with what comes next above the window and what went before below it.</summary>
public sealed class ReelStripsContents : SlotMachineContents
{
    public ReelStripsContentsReel reelReference;

    public override void Initialize() => SetupReels();

    public void SetupReels()
    {
        ReelGroup? group = SlotMachine!.reelGroup.OrNull();
        for (int column = 0; column < group?.Column; column++)
        {
            BaseReel reel = group.GetReel(column)!;
            reelReference.CopyObject(target).Initialize(reel.reelStrip, reel.mainSymbolsLength);
        }
    }
}
