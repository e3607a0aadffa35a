/*
 * Lends pooled light effects to the card and takes them back, either after a set time or early
 * when the card is cleared. Awake builds the pools, so nothing can be shown before it. Hits of
 * lines and of the machine run out by themselves, whereas expected lines and marked cells are
 * remembered with their effects, so that ClearCellExpect can end them, including marks whose delay
 * is still running.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public sealed class ExpectEffect1053 : Component;

/// <summary>The lights of the card: on cells that would make a bingo, and along its lines.</summary>
public sealed class BingoEffectManager1053 : Component
{
    const int LINE_MAX_COUNT = 5, DIAGONAL_MAX_COUNT = 1;

    public float lineExpectDuration = 1.5f, cellExpectDuration = 1, machineHitDuration = 2, lineHitDuration = 2;
    public ExpectEffect1053 bingoExpectEffect, reelExpectEffect, machineHitEffect;

    /// <summary>By <see cref="BingoEffectType"/>.</summary>
    public ExpectEffect1053[] lineExpectEffects = [], lineHitEffects = [];

    readonly List<(Cell1053 Cell, ExpectEffect1053 OnCard, ExpectEffect1053 OnReel)> expectCellList = [];
    readonly List<Routine> comingMarks = [];
    readonly List<(Routine Showing, Action End)> expectedLines = [];
    SceneObjectPool<ExpectEffect1053> bingoExpectEffectPool, reelExpectEffectPool, machineHitEffectPool;
    SceneObjectPool<ExpectEffect1053>[] lineExpectPoolArr = [], lineHitPoolArr = [];

    public static BingoEffectType JudgeBingoEffectType(int matchBoardIndex) => matchBoardIndex switch
    {
        >= 5 and <= 9 => BingoEffectType.Horizontal,
        10 => BingoEffectType.DownDiagonal,
        11 => BingoEffectType.UpDiagonal,
        _ => BingoEffectType.Vertical,
    };

    public void ExpectLine(int matchIndex, Vector3 position)
    {
        SceneObjectPool<ExpectEffect1053> pool = lineExpectPoolArr[(int)JudgeBingoEffectType(matchIndex)];
        ExpectEffect1053 effect = Place(pool, position);
        expectedLines.RemoveAll(line => line.Showing.IsDone);
        // The end action is kept beside the routine because a stopped ReturnLater never reaches
        // its own Return.
        expectedLines.Add((StartRoutine(ReturnLater(pool, effect, lineExpectDuration)), () => pool.Return(effect)));
    }

    public void HitLine(int matchIndex, Vector3 position) => StartRoutine(Show(lineHitPoolArr[(int)JudgeBingoEffectType(matchIndex)], position, lineHitDuration));

    public void HitMachine(Vector3 position) => StartRoutine(Show(machineHitEffectPool, position, machineHitDuration));

    public void ExpectCell(List<Cell1053> cellList, bool isEnter)
    {
        comingMarks.RemoveAll(routine => routine.IsDone);
        comingMarks.Add(StartRoutine(Mark(cellList, isEnter)));
    }

    public void ClearCellExpect()
    {
        // Marks that are still to come belong to the card that goes.
        comingMarks.ForEach(routine => routine.Stop());
        foreach ((Cell1053 cell, ExpectEffect1053 onCard, ExpectEffect1053 onReel) in expectCellList)
        {
            cell.isCellExpect = false;
            bingoExpectEffectPool.Return(onCard);
            reelExpectEffectPool.Return(onReel);
        }

        expectCellList.Clear();
        // Finished routines have returned their effect already, so only those still running are
        // ended by hand.
        foreach ((Routine showing, Action end) in expectedLines.Where(line => !line.Showing.IsDone))
        {
            showing.Stop();
            end();
        }

        expectedLines.Clear();
    }

    protected override void Awake()
    {
        bingoExpectEffectPool = bingoExpectEffect.PoolOfCopies(SceneObject, LINE_MAX_COUNT);
        reelExpectEffectPool = reelExpectEffect.PoolOfCopies(SceneObject, LINE_MAX_COUNT);
        machineHitEffectPool = machineHitEffect.PoolOfCopies(SceneObject, 1);
        lineExpectPoolArr = [.. lineExpectEffects.Select(LinePool)];
        lineHitPoolArr = [.. lineHitEffects.Select(LinePool)];

        // Relies on BingoEffectType listing the two straight kinds before DownDiagonal and on the
        // templates following that order.
        SceneObjectPool<ExpectEffect1053> LinePool(ExpectEffect1053 template, int type) =>
            template.PoolOfCopies(SceneObject, type < (int)BingoEffectType.DownDiagonal ? LINE_MAX_COUNT : DIAGONAL_MAX_COUNT);
    }

    static ExpectEffect1053 Place(SceneObjectPool<ExpectEffect1053> pool, Vector3 position)
    {
        ExpectEffect1053 effect = pool.Get();
        effect.Transform.Position = position;
        return effect;
    }

    /// <summary>
    /// Not an iterator itself, so the effect is placed at the call and only its return waits.
    /// </summary>
    static IEnumerator Show(SceneObjectPool<ExpectEffect1053> pool, Vector3 position, float seconds) => ReturnLater(pool, Place(pool, position), seconds);

    static IEnumerator ReturnLater(SceneObjectPool<ExpectEffect1053> pool, ExpectEffect1053 effect, float seconds)
    {
        yield return Wait.Seconds(seconds);
        pool.Return(effect);
    }

    IEnumerator Mark(List<Cell1053> cellList, bool isEnter)
    {
        yield return isEnter ? null : Wait.Seconds(cellExpectDuration);
        // The filter runs lazily, cell by cell, so one listed twice is skipped the second time
        // because its flag is set by then. Without that, it would hold two pairs of effects.
        foreach (Cell1053 cell in cellList.Where(cell => !cell.isCellExpect && cell.CurrentType != CellType.Wheel))
        {
            cell.isCellExpect = true;
            expectCellList.Add((cell, Place(bingoExpectEffectPool, cell.Position), Place(reelExpectEffectPool, cell.connectedReelTransform.Position)));
        }
    }
}
