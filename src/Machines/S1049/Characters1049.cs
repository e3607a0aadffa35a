namespace SlotGame.Machine.S1049;

using Pelmora.Engine;

/// <summary>The raccoon stands on the gauge, on the map and in the tower.</summary>
static class Characters1049
{
    public static void PlayFresh(this SkeletonPlayback character, string loop)
    {
        character.ClearTrack(0);
        character.SetAnimation(0, loop, true);
    }

    public static void PlayOnce(this SkeletonPlayback character, string animation, string thenLoop)
    {
        character.ClearTrack(0);
        character.SetAnimation(0, animation, false);
        character.AddAnimation(0, thenLoop, true);
    }
}
