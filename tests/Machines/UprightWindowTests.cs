namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Upright machines in a window that lies flat are shown as on a tablet, where the bars are larger.</summary>
public sealed class UprightWindowTests : GamePlayTest
{
    [Theory, InlineData("1050"), InlineData("1061"), InlineData("1064"), InlineData("1071")]
    public void The_bar_covers_no_reel_in_a_wide_window(string slotID)
    {
        EnterAndWait(slotID);
        Assert.True(Room() > 0, $"upright: {Room()}");
        Host.SetScreenSize(960, 1280);
        Host.Run(0.2);
        Assert.True(Room() > 0, $"wide: {Room()}");
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, 60);

    /// <summary>Between the lowest row and the bar's win, in the world.</summary>
    float Room()
    {
        BaseReel reel = Machine.reelGroup.GetReel(0)!;
        Transform lowest = reel.GetMainSymbol(0).Transform;
        Vector3[] corners = new Vector3[4];
        ((RectTransform)Bar.winCoinsRoot!.Transform.Parent!).GetWorldCorners(corners);
        return lowest.Position.Y - reel.symbolSize.Y / 2 * lowest.LossyScale.Y - corners.Max(corner => corner.Y);
    }
}
