/*
 * Builds a content bundle for each sea from its SeaPlan. Fill adds the sea and its two popups. Sea
 * copies the plan's plain values, lets the plan's Layout furnish a SeaBed, closes the bed with
 * Finish, then adds the residents and last the story, which is handed the bed's lamps and so has
 * to follow the layout. Path serves the residents here and the whales in SeaStory.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>A bundle for each sea.</summary>
public static class SeaBundles
{
    public static readonly ContentBundle[] All = [.. Seas.All.Select(plan => new ContentBundle(Keltro.Util.AssetBundleName.Sea(plan.Id), bundle => Fill(bundle, plan)))];

    /// <summary>A way through these points at an even pace.</summary>
    /// <param name="isRound">It leads back to its start, and is swum for ever.</param>
    public static FlockWaypoint Path(this Component parent, float seconds, bool isRound, params IEnumerable<Vector3> points)
    {
        FlockWaypoint waypoint = parent.Child<FlockWaypoint>("path");
        SplinePath spline = waypoint.Add<SplinePath>();
        spline.SetPoints(points, isRound);
        waypoint.repeat = isRound ? FlockWaypointRepeat.LoopInOrder : FlockWaypointRepeat.None;
        // A single node covers the whole length in the whole time, which makes the pace even: 64
        // seconds for a length of 80 gives 1.25 units a second. Length is read after SetPoints
        // because it follows from the points.
        waypoint.pathPresets = [new PathPreset { splinePath = spline, nodes = [new(seconds, spline.Length)], totalDuration = seconds, totalDistance = spline.Length }];
        return waypoint;
    }

    static void Fill(BundleBuild bundle, SeaPlan plan)
    {
        bundle.Add(Sea(plan));
        bundle.Add(SeaPopups.Mission(plan));
        bundle.Add(SeaPopups.Banner(plan));
    }

    static Sea2D Sea(SeaPlan plan)
    {
        Sea2D sea = Template.World<Sea2D>("Sea");
        sea.fogColor = plan.Water;
        sea.mission = plan.Mission;
        sea.introMessage = plan.Intro;
        sea.bgm = sea.Music(plan.Music()).With(music => music.triggerType = default);
        sea.bgmOneStar = sea.Music(Sounds.SeaStoryMusic).With(music => music.triggerType = default);
        SeaBed bed = new(sea, plan);
        plan.Layout(bed, plan);
        bed.Finish();
        AddResidents(sea, plan);
        new SeaStory(sea, plan, bed.Lamps).Tell();
        return sea;
    }

    /// <summary>They make their rounds far behind the player's fish, and gather around the treasure when it shows.</summary>
    static void AddResidents(Sea2D sea, SeaPlan plan)
    {
        const int Points = 10;
        Transform paths = sea.Child<Transform>("paths");
        sea.npcRoot = sea.Child<Transform>("residents").OnLayer(DrawingLayers.Land);
        foreach ((int group, (int id, int count)) in plan.Residents.Index())
            for (int i = 0; i < count; i++)
            {
                FishKind kind = FishKinds.Get(id);
                bool isBig = kind.Grade == 3;
                // Odd groups swim the mirrored round. Groups start 2 radians apart and members
                // trail each other by 0.045, or 0.22 if big: member 3 of a small group 1 starts at
                // 2 - 0.135 = 1.865.
                float way = group % 2 == 0 ? 1 : -1, start = group * 2 - i * (isBig ? 0.22f : 0.045f);
                Vector3 middle = new Vector3(0, isBig ? 4.2f - group : 2.6f, isBig ? 15 : 12) + new Vector3(0, Shading.Hash(i, group) * 1.1f, Shading.Hash(group + 5, i));
                IEnumerable<Vector3> round = Enumerable.Range(0, Points).Select(point => start + point * MathF.Tau / Points)
                    .Select(angle => middle + new Vector3(MathF.Cos(angle) * 13 * way, MathF.Sin(angle * 2) * 0.7f, MathF.Sin(angle) * 2.5f));
                // Members take alternate sides, and small ones sit further out and higher as i
                // grows: member 3 of group 0 gets x = -2.35 and y = -0.85.
                Vector3 seat = new((i % 2 == 0 ? 1 : -1) * way * (isBig ? 4.5f : 1.6f + i * 0.25f), isBig ? 2.4f : -1.6f + i * 0.25f, isBig ? 7 : 3);

                NpcFlockAgent npc = sea.npcRoot.Child<NpcFlockAgent>(kind.Name);
                npc.Add<SwimmingBody>().Dressed(kind, plan.Water).Transform.LocalScale = new Vector3(kind.Size);
                npc.idleWaypoint = paths.Path(isBig ? 55 : 64, true, round);
                // The second point, one unit along x, gives this short path a length and a
                // direction.
                npc.hiddenStoryWaypoint = paths.Path(1, false, seat, seat + Vector3.UnitX);
            }
    }
}
