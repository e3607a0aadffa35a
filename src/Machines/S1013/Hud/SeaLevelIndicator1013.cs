/*
 * Shows one sea level's lamp in one of three states: complete and in progress light an object
 * each, and incomplete lights neither.
 */
namespace SlotGame.Machine.S1013;

using Pelmora.Engine;

public enum LevelState
{
    Incomplete = 0,
    Complete = 1,
    Progress = 2,
}

/// <summary>The lamp of one sea level.</summary>
public sealed class SeaLevelIndicator1013 : Component
{
    public SceneObject on;
    public SceneObject progress;

    public void Set(LevelState state)
    {
        on.SetActive(state == LevelState.Complete);
        progress.SetActive(state == LevelState.Progress);
    }
}
