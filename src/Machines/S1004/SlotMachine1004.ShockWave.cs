/*
 * Knocks the resting symbols away from a wild that has just come down and lets them slide back.
 * SetupSymbolPositionsList must have stored the resting places before a wave plays, and the
 * machine sees to that on entry and again when the screen size has changed. The machine starts one
 * delayed wave for each scatter it turns, and the running moves are kept in swSequenceList so that
 * the next wave or the next spin can stop them.
 */
namespace SlotGame.Machine.S1004;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A new wild comes down so hard that the symbols around it are knocked outward. All ratios go by their distance from it.</summary>
partial class SlotMachine1004
{
    public float swStartDelay = 1.8f;
    public float swDelayRatio = 0.015f;
    public float swKnockbackDistanceRatio = 0.1f;
    public float swStartDurationRatio = 0.05f;
    public float swEndDurationRatio = 0.1f;
    public Ease swStartEase = Ease.Linear;
    public Ease swEndEase = Ease.OutQuint;

    readonly List<Tween> swSequenceList = [];

    /// <summary>Where each cell rests, by column and row.</summary>
    Vector3[,] symbolPosList = new Vector3[0, 0];
    int cachedScreenWidth;
    int cachedScreenHeight;

    void SetupSymbolPositionsList()
    {
        // SpinStartState compares these sizes with the screen's and measures again if they differ,
        // since stored positions hold for one screen size.
        cachedScreenWidth = Screen.Width;
        cachedScreenHeight = Screen.Height;
        symbolPosList = new Vector3[Info.ReelColumn, Info.ReelRow];
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
            symbolPosList[cell.Column, cell.Row] = cell.Landed.Transform.Position;
    }

    IEnumerator PlayShockWave(float delay, ReelCell target)
    {
        yield return Wait.Seconds(delay);
        PlayShockWave(target);
    }

    void PlayShockWave(ReelCell target)
    {
        // Waves overlap: wilds come 0.3 seconds apart, while a symbol at distance 3 moves for
        // about 0.5. The earlier wave has to end before the same symbols get new moves.
        StopShokWave();
        Vector3 centre = target.Landed.Transform.Position;
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell != target && !cell.IsSticky))
        {
            Transform symbol = cell.Landed.Transform;
            // The resting place comes from the stored list, as the symbol may be out of place from
            // an earlier wave. Its present Z is kept, and Z is left out of the distance, so depth
            // affects neither direction nor timing.
            Vector3 rest = symbolPosList[cell.Column, cell.Row] with { Z = symbol.Position.Z }, away = (rest - centre) with { Z = 0 };
            float distance = away.Length();
            // At distance 3 a symbol waits 0.045 seconds, moves 0.3 outward in 0.15 and returns in
            // 0.3. Symbols further off start later and travel further, which makes the wave
            // spread.
            swSequenceList.Add(new Sequence()
                .Append(symbol.TweenMove(rest + away * swKnockbackDistanceRatio, distance * swStartDurationRatio).SetEase(swStartEase))
                .Append(symbol.TweenMove(rest, distance * swEndDurationRatio).SetEase(swEndEase))
                .SetDelay(distance < 1 ? 0 : distance * swDelayRatio));
        }
    }

    void StopShokWave()
    {
        foreach (Tween wave in swSequenceList)
            wave.Kill(true);
        swSequenceList.Clear();
    }
}
