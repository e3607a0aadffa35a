/*
 * Plays the aquarium's story sea by sea, with a catch that is written into the server's books
 * instead of being spun for. In each round WinEnoughFish leaves for the lobby, fills the catch and
 * returns, and Run then follows the star animation and the next sea's intro. After the last sea it
 * waits for the map instead.
 */
namespace Pelmora.DevTools;

using Keltro.Ocean;
using Keltro.Popup;
using Pelmora.Engine;
using Pelmora.Server.Data.Seas;
using SlotGame.Popup;

/// <summary>The story of every sea from its intro to its end, with fish that were won; after the last there is nowhere to go.</summary>
sealed class AllSeas(Traveller player) : SeaKeeper(player)
{
    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        // The last sea's level, so that no sea on the way is held back by the player's level.
        newcomer.Level = SeaTable.At(SeaTable.Count).Level;
    }

    public override void Run()
    {
        LogInAsGuest();
        GoToSea();
        WipeGlass();
        AwaitSea();
        for (int sea = 1; sea <= SeaTable.Count; sea++)
        {
            Doing = $"sea {sea}";
            Player.Check("the sea", sea, Ocean.CurrentSeaID);
            WinEnoughFish(sea);
            AwaitSea(isThere: () => IsPlaying("Star"));
            Watch($"story-{sea}", 2.5, 1.8, 2, 3.5, 2.5);
            if (sea < SeaTable.Count)
            {
                AwaitSea(isThere: () => IsPlaying(Sea2D.TRIGGER_FIRST));
                Watch($"intro-{sea + 1}", 0.3, 1.8, 2);
            }
            // The last sea has no successor to swim to, so there the open map marks the end of the
            // story.
            AwaitSea(isThere: sea < SeaTable.Count ? null : () => SceneObject.FindFirst<StoryMapPopup>() is not null);
            Player.Check("its stars", 3, Ocean.GetSea(sea)!.Star);
        }
        Player.Look("the-end", 2);
        PressCross<StoryMapPopup>();
        AwaitSea();
        Player.Look("told");
        CheckSea();
    }

    /// <summary>
    /// False while a popup is open, so the animation is looked at when nothing covers it.
    /// </summary>
    static bool IsPlaying(string state) => PopupSystem.Instance.Count == 0 && SceneObject.FindFirst<Sea2D>()?.StarAnimation!.animator?.State == state;

    /// <summary>
    /// The gaps are waited one after the other, giving one picture for each under the same name.
    /// </summary>
    void Watch(string name, params double[] gaps)
    {
        foreach (double gap in gaps)
            Player.Look(name, gap);
    }

    /// <summary>One of each kind of that sea's levels in turn, as a player would get them.</summary>
    void WinEnoughFish(int sea)
    {
        GoToLobby();
        var kinds = FishTable.Rows.Where(row => row.Level <= SeaTable.At(sea).Level + 20).ToArray();
        int won = 0;
        ChangeOnServer(books =>
        {
            // Gives fish until their points reach the sea's last story mark. The body uses won
            // before the step raises it, so the fish given and the points added belong to the same
            // kind: with three kinds the order is 0, 1, 2, 0.
            for (long points = books.Seas.At(sea).StoryPoints; points < SeaStoryTable.PointsOf(sea)[^1]; points += kinds[won++ % kinds.Length].Points)
                books.Seas.Catch.Change(kinds[won % kinds.Length].Id, 1);
        });
        // The number may differ from the sea's room by a quarter. For a room of 40, anything from
        // 30 to 50 passes.
        Player.Check($"{won} fish about fill it", true, Math.Abs(won - SeaTable.At(sea).Room) <= SeaTable.At(sea).Room / 4);
        GoToSea();
    }
}
