/*
 * Builds the keno board from copies of one template block and keeps the hits of a draw. Initialize
 * makes the blocks board by board and marks the numbers it is given. GetResultBlock and
 * SetFreeBlock take the drawn numbers, OnHitBlock and OnFreeHitBlock replay what these have
 * collected, and ResetBlock leaves the marks for the next draw. AddBlock subscribes manager and
 * block to each other's events, so that raising OnReset, for example, reaches the blocks without a
 * loop here.
 */
namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using Look = KenoBlockVisualType;

/// <summary>The keno board: its numbers, and what a draw does to them.</summary>
public partial class KenoManager : Component
{
    public const int BLOCK_MAX_COUNT = KenoSheet.Numbers;

    /// <summary>On each of the boards.</summary>
    public const int BLOCK_COUNT = BLOCK_MAX_COUNT / 2;

    public const int PICK_MAX_COUNT = KenoSheet.MostMarks;
    public const int PICK_MIN_COUNT = KenoSheet.FewestMarks;

    public KenoBlock kenoBlock;
    public RectTransform[] kenoBoards = new RectTransform[2];
    public HitTester graphicRaycaster;

    public readonly BoundEvent<bool> OnUserInputLock = new();

    /// <summary>Every block becomes marked, or idle.</summary>
    public readonly BoundEvent<bool> OnReset = new();

    /// <summary>Whether there are too few marks for a spin.</summary>
    public readonly BoundEvent<bool> OnSpinStateLock = new();

    public readonly BoundEvent<int> OnHitCountUpdate = new();
    public readonly BoundEvent<int> OnMarkCountUpdate = new();

    /// <summary>So many matches are now shown as hits.</summary>
    public readonly BoundEvent<int> OnHitState = new();

    public readonly BoundEvent<int> OnSpecialBallHit = new();
    public readonly BoundEvent<Look> OnChangeInputVisual = new();
    public readonly BoundEvent OnNormalMatch = new();
    public readonly BoundEvent OnFreeMatch = new();
    public readonly BoundEvent OnUserPickBlock = new();
    public readonly BoundEvent OnServerPickBlock = new();

    /// <summary>
    /// Ordered by number: the block with number n lies at index n - 1, which GetBlock relies on.
    /// </summary>
    readonly List<KenoBlock> allBlockList = [];
    readonly List<KenoBlock> hitBlocks = [];
    /// <summary>
    /// Kept apart from hitBlocks, since a free block adds nothing to HitCount.
    /// </summary>
    readonly List<KenoBlock> freeBlocks = [];
    int hitCount;

    /// <summary>
    /// Assign to the property rather than the field: the setter raises OnHitCountUpdate, even when
    /// the value stays the same.
    /// </summary>
    public int HitCount
    {
        get => hitCount;
        set
        {
            hitCount = value;
            OnHitCountUpdate.Invoke(value);
        }
    }

    /// <summary>Builds the board, with these numbers marked. An auto spin may have begun already.</summary>
    public void Initialize(List<int> enterUserInput)
    {
        allBlockList.Clear();
        pickList.Clear();
        hitBlocks.Clear();
        HitCount = 0;
        foreach (RectTransform board in kenoBoards)
            for (int i = 0; i < BLOCK_COUNT; i++)
            {
                // AddBlock has subscribed the manager's handlers by the time the block is marked,
                // so events raised by the marking are heard. Numbers that no block has are
                // ignored, and a number listed twice marks its block once.
                KenoBlock block = AddBlock(board);
                if (enterUserInput.Contains(block.Number))
                    block.OnInitializePickState();
            }
        OnSpinStateLock.Invoke(true);
        if (isAutoSpin || IsMaxPickToLocked())
            OnDispatchLockUserInput(true);
        OnMarkCountUpdate.Invoke(pickList.Count);
    }

    public int GetHitCount() => hitCount;

    /// <summary>In the order of the draw.</summary>
    public List<KenoBlock> GetHitBlocks() => hitBlocks;

    /// <summary>
    /// Numbers start at 1. For 0, a negative number or one past the last block the result is null,
    /// which GetResultBlock and SetFreeBlock take as nothing to do.
    /// </summary>
    public KenoBlock? GetBlock(int number) => allBlockList.ElementAtOrDefault(number - 1);

    /// <summary>Shows a number as drawn, and tells whether it is marked.</summary>
    public bool GetResultBlock(int number)
    {
        if (GetBlock(number) is not { } block)
            return false;
        // Has to come before the state is read, as the state tells what the draw made of the
        // block. Each call that finds a match counts, so pass a drawn number once.
        block.SetResultBlock();
        if (block.CurrentState != Look.Match)
            return false;
        HitCount++;
        hitBlocks.Add(block);
        return true;
    }

    public void SetFreeBlock(int number)
    {
        if (GetBlock(number) is not { } block)
            return;
        block.SetFreeBlock();
        freeBlocks.Add(block);
    }

    public void OnHitBlock()
    {
        hitBlocks.ForEach(block => block.OnHit());
        OnHitState.Invoke(hitCount);
    }

    public void OnFreeHitBlock() => freeBlocks.ForEach(block => block.OnFreeHit());

    /// <summary>Nothing is left but the marks.</summary>
    public void ResetBlock()
    {
        // Each block is told whether it is marked itself, whereas OnReset gives the same answer to
        // all of them.
        foreach (KenoBlock block in allBlockList)
            block.ResetBlock(pickList.Contains(block));
        hitBlocks.Clear();
        freeBlocks.Clear();
        HitCount = 0;
    }

    public void OnDimd(bool active)
    {
        foreach (KenoBlock block in allBlockList)
            block.OnDimd(active);
    }

    /// <summary>
    /// Subscribed to each block, so the events below are raised per block and not once per draw.
    /// Looks other than these three raise nothing.
    /// </summary>
    public void OnStateChangeBlock(Look look)
    {
        if (look == Look.KenoPick)
            OnDispatchPickBlockServer();
        else if (look == Look.FreeMatch)
            OnDispatchFreeMatch();
        else if (look == Look.Match)
            OnDispatchNormalMatch();
    }

    public void OnSecialBallHitBlock(int number) => OnSpecialBallHit.Invoke(number);

    public void OnDispatchAllResetBlock(bool value) => OnReset.Invoke(value);

    public void OnDispatchNormalMatch() => OnNormalMatch.Invoke();

    public void OnDispatchFreeMatch() => OnFreeMatch.Invoke();

    public void OnDispatchUserPickBlock() => OnUserPickBlock.Invoke();

    public void OnDispatchPickBlockServer() => OnServerPickBlock.Invoke();

    KenoBlock AddBlock(RectTransform board)
    {
        KenoBlock block = kenoBlock.CopyObject(board);
        block.SceneObject.SetActive(true);
        block.Transform.LocalScale = Vector3.One;
        // The number comes from the list's length because the loop index in Initialize restarts at
        // 0 on the second board: with BLOCK_COUNT blocks listed, the next one gets BLOCK_COUNT +
        // 1. Take it before the block is added.
        block.Initialize(allBlockList.Count + 1, graphicRaycaster);
        block.OnPickState.Add(OnPickStateBlock);
        block.OnPickStateStart.Add(OnPickStateStart);
        block.OnPickStateEnd.Add(OnPickStateEnd);
        block.OnStateChange.Add(OnStateChangeBlock);
        OnUserInputLock.Add(block.OnLock);
        OnChangeInputVisual.Add(block.SetInputVisual);
        OnReset.Add(block.ResetBlock);
        allBlockList.Add(block);
        return block;
    }
}
