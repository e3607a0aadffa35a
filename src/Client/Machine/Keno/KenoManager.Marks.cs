namespace SlotGame.Machine;

using Pelmora.Engine;
using Look = KenoBlockVisualType;

/// <summary>The player's marks: by touch, by quick pick, and when they can't be changed.</summary>
partial class KenoManager
{
    /// <summary>Those of the last finished spin, which the server therefore has.</summary>
    readonly List<KenoBlock> prevPickList = [];

    /// <summary>In the order in which they were made.</summary>
    readonly List<KenoBlock> pickList = [];

    readonly List<PointerHit> touched = [];
    bool isFree;
    string slotmachineState = "";
    bool isAutoSpin;

    /// <summary>The present touch has begun on the board. Others, such as the one that closes a popup above it, mark nothing.</summary>
    bool isPressed;

    /// <summary>A press on a marked block takes marks away; any other makes them.</summary>
    public void OnPickStateStart(Look look)
    {
        if (isAutoSpin)
            return;
        isPressed = true;
        bool unmarks = IsStateChangeIdle(look);
        OnChangeInputVisual.Invoke(unmarks ? Look.Idle : Look.UserPick);
        if (isFree)
            OnDispatchLockUserInput(true);
        else if (slotmachineState == SlotMachineState.IDLE)
            OnDispatchLockUserInput(IsMaxPickToLocked() && !unmarks);
    }

    public void OnPickStateEnd(Look look) { }

    /// <summary>The marks follow the block's look, so that one that looks marked always is.</summary>
    public void OnPickStateBlock(KenoBlock block)
    {
        OnDispatchUserPickBlock();
        if (block.CurrentState == Look.Idle)
        {
            if (pickList.Remove(block))
                OnDispatchLockUserInput(false);
        }
        else if (!pickList.Contains(block))
        {
            if (IsMaxPickToLocked())
            {
                block.ResetBlock(false);
                return;
            }
            pickList.Add(block);
        }
        if (IsMaxPickToLocked())
            OnDispatchLockUserInput(true);
        OnMarkCountUpdate.Invoke(pickList.Count);
        SetSpinState();
    }

    public void OnErase()
    {
        pickList.Clear();
        OnMarkCountUpdate.Invoke(0);
        HitCount = 0;
        OnDispatchAllResetBlock(false);
        OnDispatchLockUserInput(false);
        SetSpinState();
    }

    public void OnQuickPick()
    {
        pickList.Clear();
        OnDispatchAllResetBlock(false);
        List<KenoBlock> blocks = [.. allBlockList];
        Chance.Shuffle(blocks);
        foreach (KenoBlock block in blocks.Take(PICK_MAX_COUNT))
            block.OnInitializePickState();
        SetSpinState();
        ResetBlock();
    }

    public void SetSpinState() => OnSpinStateLock.Invoke(!OnEnableSpinState());

    public bool OnEnableSpinState() => pickList.Count >= PICK_MIN_COUNT;

    public bool IsMaxPickToLocked() => pickList.Count >= PICK_MAX_COUNT;

    public int GetPickCount() => pickList.Count;

    public void GetUserPickInfo(List<int> list)
    {
        list.Clear();
        list.AddRange(pickList.Select(block => block.Number));
    }

    public void SavePrevPickList()
    {
        ForgetPrevPickList();
        prevPickList.AddRange(pickList);
    }

    /// <summary>Other marks are on their way to the server, so the last ones would have to be sent again.</summary>
    public void ForgetPrevPickList() => prevPickList.Clear();

    public bool IsSameInputValue() => pickList.Count == prevPickList.Count && pickList.TrueForAll(prevPickList.Contains);

    public bool IsStateChangeIdle(Look look) => look is Look.UserPick or Look.Match or Look.Hit;

    public void OnDispatchLockUserInput(bool isLock) => OnUserInputLock.Invoke(isLock);

    public void OnDispatchLockAutoSpin(bool isLock)
    {
        isAutoSpin = isLock;
        if (isLock)
            OnDispatchLockUserInput(true);
    }

    public void OnStateChange(string state) => slotmachineState = state;

    public void OnChangeReelMode(ReelMode mode) => isFree = mode == ReelMode.Free;

    /// <summary>One look at what lies under the finger serves all blocks.</summary>
    protected override void Update()
    {
        isPressed &= Input.Touches.Count > 0;
        if (!isPressed || Input.Touches.Count != 1 || Pointers.HitsAt(Input.Touches[0].Position, touched) == 0)
            return;
        foreach (KenoBlock block in allBlockList)
            block.FollowTouch(touched[0].Object);
        isPressed = Input.Touches[0].Phase != TouchPhase.Ended;
    }
}
