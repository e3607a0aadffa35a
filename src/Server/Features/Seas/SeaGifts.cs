namespace Pelmora.Server.Features.Seas;

using Keltro;
using Pelmora.Server.Requests;

/// <summary>What playing brings for the seas.</summary>
static class SeaGifts
{
    /// <summary>A fish, swimmer, pearls or tickets that a spin brings now and then; mostly nothing.</summary>
    public static RandomBonusData? Draw(Play play) => null;

    /// <summary>Adds to a level-up what it opens and lets grow.</summary>
    public static void TellLevelUp(Call call, LevelData level, long levelBefore)
    {
    }

    /// <summary>Puts fish into the player's stock.</summary>
    public static void AddFish(Call call, int id, int count)
    {
    }
}
