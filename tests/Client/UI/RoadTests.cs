/*
 * Checks how far a UIRoad draws the lines between its nodes, at once and over time, and how a
 * ButtonSelector presses a button from code. The road cases build five nodes with NewRoad, move
 * along them and read the segments back through Drawn as one string. Callbacks leave a word in
 * Story, so a case can tell whether and when a move reported its end.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

public sealed class RoadTests : InterfaceTest
{
    UIRoad NewRoad()
    {
        UIRoad road = NewUi<UIRoad>(100, 100, 200, 0);
        for (int i = 0; i < 5; i++)
            road.roadList.Add(new UIRoad.RoadInfo { node = NewRect(10, 10, i * 100, i % 2 * 50) });
        return road;
    }

    /// <summary>How far each segment is drawn.</summary>
    static string Drawn(UIRoad road) => string.Join(' ', road.roadList.Skip(1).Select(r => FormattableString.Invariant($"{r.line!.DrawnFraction:0.0}")));

    [Fact]
    public void A_road_is_drawn_up_to_a_node()
    {
        UIRoad road = NewRoad();
        road.MoveTo(2);
        Assert.Equal("1.0 1.0 0.0 0.0", Drawn(road));
        Assert.False(road.GetRoadInfo(0).HasLine());
        // A line's points count from the node before it: segment 3 runs from (200, 0) to (300,
        // 50), which reads as (0, 0) to (100, 50).
        UILine line = road.GetRoadInfo(3).line!;
        Assert.Equal((new Vector3(0, 0, 0), new Vector3(100, 50, 0)), (Round(line[0]), Round(line[1])));
        Assert.Equal(4, road.Transform.ChildCount);

        static Vector3 Round(LinePoint point) => new(MathF.Round(point.position.X), MathF.Round(point.position.Y), point.position.Z);
    }

    [Fact]
    public void The_way_is_filled_in_node_by_node()
    {
        UIRoad road = NewRoad();
        // The 0.5 seconds are for one segment, not the whole way: segment 2 is half drawn after
        // 0.25, segment 3 after 0.75, and by 1.05 the callback has run.
        road.MoveTo(1, 3, 0.5f, () => Story.Add("there"));
        Assert.Equal("1.0 0.0 0.0 0.0", Drawn(road));
        Host.Run(0.25);
        Assert.Equal("1.0 0.5 0.0 0.0", Drawn(road));
        Host.Run(0.5);
        Assert.Equal("1.0 1.0 0.5 0.0", Drawn(road));
        Host.Run(0.3);
        Assert.Equal(("1.0 1.0 1.0 0.0", "there"), (Drawn(road), Story.Take()));
        road.MoveTo(0, 2, 0, () => Story.Add("at once"));
        Assert.Equal(("1.0 1.0 0.0 0.0", "at once"), (Drawn(road), Story.Take()));
        // The next call takes over before any time passes, and StopMove ends that one halfway
        // through segment 1, so neither callback runs.
        road.MoveTo(3, 1, 0.1f, () => Story.Add("never"));
        road.MoveTo(0, 4, 1, () => Story.Add("stopped"));
        Host.Run(0.5);
        road.StopMove();
        Host.Run(5);
        Assert.Equal(("0.5 0.0 0.0 0.0", ""), (Drawn(road), Story.Take()));
    }

    [Fact]
    public void A_button_can_be_pressed_by_the_tutorial()
    {
        Button button = NewUi<Image>(100, 100).SceneObject.AddComponent<Button>();
        button.clicked.Add(() => Story.Add("click"));
        ButtonSelector selector = button.SceneObject.AddComponent<ButtonSelector>();
        selector.Select();
        Assert.Equal(("click", ControlState.Hovered), (Story.Take(), button.State));
        Host.Run(0.1);
        Assert.Equal(ControlState.Normal, button.State);
    }
}
