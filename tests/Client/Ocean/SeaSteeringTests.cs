/*
 * Tests the parts that move fish, cameras and scenery one at a time, with positions simple enough
 * to work out by hand. Fish places a configured agent, a test adds goals, neighbours or obstacles,
 * and a behaviour's CalculateMove is compared with the expected direction. Camera and scenery
 * tests set a few values, step the host so that the components update, and read transforms back.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>Single fish, paths and cameras in an empty world.</summary>
public sealed class SeaSteeringTests : GameTest
{
    /// <summary>
    /// Positive z is straight ahead, so the sign of a move's Z tells whether the fish is drawn on
    /// (1), driven back (-1) or left alone (0).
    /// </summary>
    static readonly Vector3 ahead = new(0, 0, 3);

    /// <summary>A fish at the origin looks along z. Its neighbour, an obstacle and its goal are all three units ahead.</summary>
    [Theory]
    [InlineData(typeof(AlignmentBehavior), 1, 1)]
    [InlineData(typeof(SteeredCohesionBehavior), 0, 1)]
    [InlineData(typeof(AvoidNeighborBehavior), 0, -1)]
    [InlineData(typeof(AvoidObstaclesBehavior), 0, -1)]
    [InlineData(typeof(AvoidUserHitsBehavior), 0, 0)]
    [InlineData(typeof(ChasingGoalAsGroupBehavior), 0, 1)]
    [InlineData(typeof(ChasingGoalAsIndividualBehavior), 1, 1)]
    [InlineData(typeof(ChasingPathBehavior), 1, 1)]
    [InlineData(typeof(ChasingFoodBehavior), 0, 0)]
    [InlineData(typeof(ChasingTargetBehavior), 0, 0)]
    public void A_rule_steers_by_what_the_fish_sees(Type type, int wayAlone, int wayInCompany)
    {
        Host.Step(1, 0.05);
        FlockBehavior rule = (FlockBehavior)Activator.CreateInstance(type)!;
        FlockAgent fish = Fish(Vector3.Zero);
        fish.SetGoalPosition(ahead);
        // Nothing but the goal is known yet. Rules about neighbours or obstacles must answer 0,
        // and so must the group chase, which needs company.
        Assert.Equal(wayAlone, MathF.Sign(rule.CalculateMove(fish).Z));

        fish.AddOther(Fish(ahead));
        // A second fish serves as the obstacle, at the same place as the neighbour. Each rule
        // looks at its own list, so both can be added at once.
        fish.AddObstacle(Fish(ahead));
        Assert.Equal(wayInCompany, MathF.Sign(rule.CalculateMove(fish).Z));
    }

    [Fact]
    public void A_stray_is_fetched_back_after_its_beginning_and_no_harder_than_the_weight()
    {
        FlockAgent fish = Fish(new Vector3(0, 0, 30));
        CompositeBehavior rule = new() { behaviors = [new StayingBehavior()], weights = [0.5f] };
        // The move is calculated before the flag is read, and both matter: the fish knows at once
        // that it is outside but isn't pulled yet.
        Assert.Equal((Vector3.Zero, true), (rule.CalculateMove(fish), fish.IsOutOfStaying));
        // 70 steps of 0.05 make 3.5 seconds, enough for the beginning to be over. The pull then
        // points back to the origin, limited to the weight of 0.5.
        Host.Step(70, 0.05);
        Assert.Equal(-0.5f, rule.CalculateMove(fish).Z, 0.01f);
    }

    [Fact]
    public void A_steep_goal_is_flattened_at_the_same_distance()
    {
        FlockAgent fish = Fish(Vector3.Zero);
        fish.SetGoalPosition(new Vector3(0, 10, 10));
        // The goal rises at 45 degrees and is lowered to 22.5, while its distance stays √200,
        // about 14.14. It ends near (0, 5.41, 13.07).
        Assert.Equal(22.5f, float.RadiansToDegrees(MathF.Atan2(fish.GoalPosition.Y, fish.GoalPosition.Z)), 0.01f);
        Assert.Equal(MathF.Sqrt(200), fish.GoalPosition.Length(), 0.01f);
    }

    [Theory]
    [InlineData(2, 1, 2, 0)]
    [InlineData(2, 2.5, 7, 1)]
    [InlineData(2, 5, 10, 1)]
    [InlineData(0, 0, 4, 1)]
    public void A_path_is_swum_stretch_by_stretch(float firstSeconds, float seconds, float distance, int node)
    {
        // The first stretch is 4 units long and the second 6 units in one second. After 2.5
        // seconds that is 4 + 0.5 × 6 = 7; after 5 seconds the path is finished at 10. A first
        // stretch of 0 seconds is skipped at once, and a distance of exactly 4 belongs to the
        // second node.
        PathPreset path = new() { nodes = [new(firstSeconds, 4), new(1, 6)] };
        Assert.Equal(distance, path.GetDistanceByTime(Clock.Now - seconds), 0.001f);
        Assert.Equal(node, path.GetIndexOfDistance(distance));
    }

    [Fact]
    public void The_circling_camera_takes_the_short_way()
    {
        OceanCamera camera = New<OceanCamera>();
        camera.SetAll(10, 1, 5);
        Host.Step();
        // From 10 degrees to 270 is 260 forwards but 100 backwards, so the camera ends at -90, the
        // same direction.
        camera.MoveRotation(270, 1, SlotGame.EasingFunction.Ease.Linear, true);
        Host.Run(1.1);
        Assert.Equal(-90, camera.Rotation, 0.01f);
        Assert.True(Vector3.Distance(new Vector3(-5, 1, 0), camera.Transform.Position) < 0.01f);
    }

    [Fact]
    public void The_camera_runs_out_after_the_finger_and_keeps_its_limits()
    {
        OceanCamera camera = New<OceanCamera>();
        camera.SetAll(0, 0, 7);
        // The object is switched off while the controller is added, so that touchInput is set
        // before the controller becomes active.
        camera.SceneObject.SetActive(false);
        OceanCameraController controller = camera.SceneObject.AddComponent<OceanCameraController>();
        controller.touchInput = New<Nibo.Interaction.TouchInput>();
        camera.SceneObject.SetActive(true);
        Host.Step();
        controller.OnTouchBegin();
        controller.OnSingleTouchMove(new Vector2(-10, -60));
        Host.Run(1);
        controller.OnTouchEnd();
        // Taken at the moment of release, so the range below measures just the run-out: 5 to 20
        // degrees more in the same direction.
        float released = camera.Rotation;
        Host.Run(3);
        Assert.InRange(camera.Rotation - released, 5, 20);
        // The drag of 60 would lift the camera beyond its range, so it has to stop at the maximum.
        Assert.Equal(controller.heightRange.max, camera.Height, 0.001f);
    }

    /// <summary>A piece of 2 by 1 before a camera that sees 8 by 4 there.</summary>
    [Theory]
    [InlineData(SpriteScaleMode.None, SpriteAlignHorizontalMode.Right, 1, 2.5f)]
    [InlineData(SpriteScaleMode.None, SpriteAlignHorizontalMode.Left, 1, -2.5f)]
    [InlineData(SpriteScaleMode.Expand, SpriteAlignHorizontalMode.None, 4, 0)]
    public void Scenery_is_fitted_to_the_view(SpriteScaleMode scaling, SpriteAlignHorizontalMode side, float scale, float x)
    {
        SpriteContainer piece = New<SpriteContainer>();
        piece.Camera = New<Camera>();
        piece.Camera.Orthographic = false;
        piece.Camera.FieldOfView = 90;
        piece.Distance = 2;
        piece.isEmptySprite = true;
        piece.emptySpriteSize = new Vector2(2, 1);
        piece.scaleMode = scaling;
        piece.alignHorizontalMode = side;
        piece.alignHorizontalMargin = 50;
        // At distance 2 a field of 90 degrees is 2 × 2 × tan 45° = 4 high, and 200 by 100 makes it
        // 8 wide. On the right the piece's centre lies at 4 - 1 - 0.5 = 2.5, the margin of 50
        // counting as half a unit. Expand needs 8 / 2 = 4.
        SpriteContainer.SetFixedResolution(200, 100);
        Host.Step(2);
        // The resolution is static and would carry over to other tests. It is cleared before the
        // assertions, so a failing one can't leave it set.
        SpriteContainer.ClearFixedResolution();
        Assert.Equal(scale, piece.Transform.LocalScale.X, 0.001f);
        Assert.Equal(x, piece.Transform.LocalPosition.X, 0.001f);
    }

    /// <summary>A tall screen comes first; the part of it that the camera is left with, a frame later.</summary>
    [Fact]
    public void Water_fills_what_a_tall_window_leaves_and_flights_reach_the_menus()
    {
        OceanView view = Template.World<Ocean2D>("sea").Aquarium();
        view.canvas.camera!.CopyObject();
        Camera eye = view.oceanBgCamera.CopyObject(), over = New<Camera>();
        over.FollowsScene = true;
        SpriteContainer water = New<SpriteContainer>();
        (water.Camera, water.Distance, water.scaleMode) = (eye, 2, SpriteScaleMode.Width);
        (water.isEmptySprite, water.emptySpriteSize) = (true, Vector2.One);
        Host.SetScreenSize(900, 900);
        Host.Step(2);
        float square = water.Transform.LocalScale.X;
        eye.Viewport = new Rect(0, 0.125f, 1, 0.75f);
        Host.Step(2);
        // The viewport keeps the full width and 0.75 of the height, so the aspect grows from 1 to
        // 4/3, and the water's scale with it.
        Assert.Equal(square * 4 / 3, water.Transform.LocalScale.X, 0.001f);
        Host.SetScreenSize(1024, 768);
        Assert.Equal(4.8f, over.HalfHeight, 0.001f);
    }

    /// <summary>
    /// All fish are of kind 1 with the same habits, so position and what a test adds are what
    /// differ between them.
    /// </summary>
    static FlockAgent Fish(Vector3 position)
    {
        FlockAgent fish = New<FlockAgent>();
        fish.Transform.Position = position;
        fish.Setup(new FlockAgentConfig(SeaItemType.f, 1, FishHabits.Of(FishKinds.Get(1))), [], new MaterialOverrides(), 0);
        return fish;
    }
}
