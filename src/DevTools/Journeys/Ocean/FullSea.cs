/*
 * Gives the newcomer the last sea of the table with its full stock of fish, sets each sea's story
 * to its last points, and pays that sea two visits. The first wipes the glass and compares the
 * number of fish with the sea's room. The second looks at where the fish swim as soon as one
 * exists, and ends by comparing the client with the server.
 */
namespace Pelmora.DevTools;

using Keltro.Ocean;
using Pelmora.Engine;
using Pelmora.Server.Data.Seas;

/// <summary>The largest sea with all its fish, lamps and menus. Left and entered again, its fish are where they were.</summary>
sealed class FullSea(Traveller player) : SeaKeeper(player)
{
    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        // The base sets a level of its own, so it has to come before the last sea's level.
        base.Prepare(newcomer);
        int last = newcomer.Seas.Current = SeaTable.Count;
        newcomer.Level = SeaTable.At(last).Level;
        for (int sea = 1; sea <= last; sea++)
            newcomer.Seas.At(sea).StoryPoints = SeaStoryTable.PointsOf(sea)[^1];
        foreach ((int id, int count) in SeaStage.FullStock(last))
            newcomer.Seas.At(last).Life.Change(id, count);
    }

    public override void Run()
    {
        LogInAsGuest();
        GoToSea();
        WipeGlass();
        AwaitSea();
        Player.Check("the fish in the water", SeaTable.At(SeaTable.Count).Room, SceneObject.FindAll<FlockAgent>().Count);
        Player.Look("at rest", 10);
        GoToLobby();
        GoToSea();
        Player.Await("the fish", () => SceneObject.FindFirst<FlockAgent>() is not null, LoadingTime);
        // Asked before AwaitSea, which lets at least four quarter seconds pass, time in which the
        // fish could swim there.
        Player.Check("most fish are far from the glass at once", true, SceneObject.FindAll<FlockAgent>().Average(fish => fish.Transform.Position.Z) > -3);
        AwaitSea();
        CheckSea();
    }
}
