/*
 * Drives the animator that covers and uncovers the reel sets, and writes the counters on the
 * locked ones. SetFree stores a copy of the needs, and MinusNeedNum lowers that copy each time a
 * jackpot trail lands, apart from the counts by which MultiReelFeature1065 decides.
 */
namespace SlotGame.Machine.S1065;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What covers the locked reel sets, and how many jackpot symbols each still takes.</summary>
public sealed class MultiReelFeatureUI1065 : Component
{
    const string NORMAL_TRIGGER_NAME = "Normal", FREE_TRIGGER_NAME = "Free", OPEN_TRIGGER_NAME = "Open", IDLE_TRIGGER_NAME = "Idle", STEP_INT_NAME = "Step";

    [Plays(NORMAL_TRIGGER_NAME, FREE_TRIGGER_NAME, OPEN_TRIGGER_NAME, IDLE_TRIGGER_NAME, STEP_INT_NAME)] public Animator ani;
    public WorldText[] unlockNeedNumtext = [];

    /// <summary>The counters of the second, third and fourth set.</summary>
    public SceneObject[] trailPosList = [];

    int[] unlockNeedNumList = [];

    public void SetFree(int unlockReelNum, List<int> unlockNeedNum, bool init)
    {
        unlockNeedNumList = [.. unlockNeedNum];
        // The step is set before the trigger, so the animator already knows the number of open
        // sets when it goes to idle.
        if (!init)
            ani.SetInt(STEP_INT_NAME, unlockReelNum);
        ani.SetTrigger(init ? FREE_TRIGGER_NAME : IDLE_TRIGGER_NAME);
        UpdateFree(unlockNeedNumList);
    }

    public void MinusNeedNum()
    {
        // Stops at zero, so the counter of an opened set never shows a negative number: [1, 4]
        // becomes [0, 3], then [0, 2].
        unlockNeedNumList = Array.ConvertAll(unlockNeedNumList, count => Math.Max(0, count - 1));
        UpdateFree(unlockNeedNumList);
    }

    public void UnlockReel(int reelNum)
    {
        ani.SetInt(STEP_INT_NAME, reelNum);
        ani.SetTrigger(OPEN_TRIGGER_NAME);
    }

    public void SetNormal() => ani.SetTrigger(NORMAL_TRIGGER_NAME);

    /// <param name="reelNum">The sets in play.</param>
    public Vector2 GetReelTrailTargetPos(int reelNum) => trailPosList[reelNum - 1].Transform.Position.AsVector2();

    /// <summary>
    /// Needs at least one count per text; further counts are ignored.
    /// </summary>
    public void UpdateFree(int[] unlockNeedNum)
    {
        for (int i = 0; i < unlockNeedNumtext.Length; i++)
            unlockNeedNumtext[i].Content = $"{unlockNeedNum[i]}";
    }
}
