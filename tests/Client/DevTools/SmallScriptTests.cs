/*
 * Runs small developer scripts in a scene and checks what they leave behind after some simulated
 * time. Each test attaches a script to an object, sets its fields, then lets the host step or run
 * before it looks, because the scripts do their work in the course of frames. At supplies objects
 * at given places.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

public sealed class SmallScriptTests : InterfaceTest
{
    /// <summary>
    /// Makes a new object for each call, so it serves both as a target to move and, through
    /// SceneObject, as a place to attach a script.
    /// </summary>
    static Transform At(float x, float y, float z = 0)
    {
        Transform place = new SceneObject().Transform;
        place.Position = new Vector3(x, y, z);
        return place;
    }

    [Fact]
    public void A_strip_is_shown_around_its_place_and_wraps()
    {
        ReelStripsContentsReel column = NewUi<ReelStripsContentsReel>(50, 300);
        List<ReelStripsContentsSymbol> cells = [.. Enumerable.Range(0, 9).Select(_ => NewUi<ReelStripsContentsSymbol>(50, 30, parent: column.Transform))];
        foreach (ReelStripsContentsSymbol cell in cells)
            (cell.bg, cell.idText) = (cell.SceneObject.AddComponent<Image>(), NewUi<Text>(50, 30));
        ReelStrip strip = new();
        strip.Setup([.. "abcdefghij".Select(letter => $"{letter}")]);
        strip.Jump(0);
        column.Initialize(strip, 3);
        Host.Step();
        // Nine cells show ten letters at stop 0. They count down from index 5 (f) to 0 (a), then
        // wrap to 9, 8 and 7 (j, i, h), so g is left out.
        Assert.Equal("fedcbajih", string.Concat(cells.Select(cell => cell.idText.Content)));
        // The three visible rows are indices 0 to 2, marked by a background that isn't white.
        Assert.Equal("cba", string.Concat(cells.Where(cell => cell.bg.Color != Color.White).Select(cell => cell.idText.Content)));
    }

    [Fact]
    public void A_queued_state_brings_its_two_followers_in_turn()
    {
        StateQueueTest script = At(0, 0).SceneObject.AddComponent<StateQueueTest>();
        Host.Step();
        script.Run();
        // The state is looked at 0.5 and 1.5 seconds after Run, so a change to the script's timing
        // can break this test.
        Host.Run(0.5);
        Assert.Equal(StateQueueTest.MyType.B, script.CurrentState);
        Host.Run(1);
        Assert.Equal(StateQueueTest.MyType.C, script.CurrentState);
    }

    [Fact]
    public void A_raised_target_keeps_its_distance_and_a_pitch_comes_back_to_its_limit()
    {
        TestAngleToRatio raising = At(0, 0).SceneObject.AddComponent<TestAngleToRatio>();
        (raising.source, raising.target) = (At(1, 1), At(4, 1, 4));
        TestAngleLimit limit = raising.SceneObject.AddComponent<TestAngleLimit>();
        limit.targetObject = At(0, 0);
        limit.targetObject.Euler = new Vector3(300, 0, 0);
        Host.Run(10);
        // The start points differ by (3, 0, 4), which is a distance of 5. The raised target must
        // keep it while it climbs to 45 degrees, or 5/√2 above the source's height of 1.
        Near(5, Vector3.Distance(raising.source.Position, raising.target.Position));
        Near(1 + 5 / MathF.Sqrt(2), raising.target.Position.Y);
        // A pitch of 300 is the same as -60 degrees; it has to come back to 330, which is -30.
        Near(330, limit.targetObject.Euler.X, 0.1f);
    }

    [Fact]
    public void Each_flight_replaces_the_one_before_and_ends_at_the_end()
    {
        BezierEffectTest script = At(0, 0).SceneObject.AddComponent<BezierEffectTest>();
        (script.effect_1_startPos, script.effect_1_endPos) = (At(-3, -2), At(4, 2));
        script.effect_1_follower_ref = new SceneObject("follower", script.Transform).Transform;
        foreach ((Action show, int count) in ((Action, int)[])[(script.ShowEffect1, 15), (script.ShowEffect2, 10), (script.ShowEffect3, 15)])
        {
            show();
            Host.Run(4);
            // The one extra child is the follower made above. The counts are 16, 11 and 16 rather
            // than a growing sum, which shows that each effect removes the followers of the one
            // before.
            Assert.Equal(count + 1, script.Transform.ChildCount);
            Assert.All(script.Transform.Children.Skip(1), follower => Near(0, Vector3.Distance(follower.Position, script.effect_1_endPos.Position)));
        }
    }

    [Fact]
    public void A_screenshot_gets_a_clean_name_and_gives_the_camera_back()
    {
        CameraScreenshot script = Camera.SceneObject.AddComponent<CameraScreenshot>();
        (script.folder, script.filenamePrefix) = ("/shots/", "a/b");
        script.TakeScreenshot();
        Host.Step(2);
        // The slash in the prefix must have become an underscore, or the file would lie in another
        // folder and Single would throw.
        string file = Directory.GetFiles(Path.Combine(Folders.Root, "shots"), "a_b_*.png").Single();
        Assert.Equal(script.width, PictureFile.Read(File.ReadAllBytes(file))!.Width);
        Assert.Null(Camera.Target);
    }
}
