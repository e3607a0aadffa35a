/*
 * Keeps the look of one board number and turns touches into marks. A press reports the block's
 * look through OnPickStateStart; SetInputVisual says what the press makes of blocks, and
 * FollowTouch applies that when the finger arrives, raising OnPickState. A draw takes another
 * path: SetResultBlock sets the look from the present one, and OnHit or OnFreeHit then raises
 * matches to hits. Initialize must come first, since looks are found in the dictionary it fills.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;
using Look = KenoBlockVisualType;

/// <summary>One number of the keno board.</summary>
public class KenoBlock : Component, IPointerDown, IPointerUp
{
    public KenoBlockVisualGroup[] visualGroups = [];
    public SceneObject dimdObject;

    public readonly BoundEvent<Look> OnStateChange = new();

    /// <summary>The player or the board has changed its mark.</summary>
    public readonly BoundEvent<KenoBlock> OnPickState = new();

    public readonly BoundEvent<Look> OnPickStateStart = new();
    public readonly BoundEvent<Look> OnPickStateEnd = new();

    readonly Dictionary<Look, KenoBlockVisualGroup> visualGroupDic = [];
    KenoBlockVisualGroup? currentVisualGroup;
    HitTester? raycaster;

    /// <summary>The finger is on the block, and has had its effect.</summary>
    bool onSelect;

    bool lockUserPick;
    /// <summary>
    /// The logical look. It changes even when no group exists to show it, so currentVisual may lag
    /// behind.
    /// </summary>
    Look currentState;

    /// <summary>What the present press makes of the blocks that it reaches.</summary>
    Look inputVisualState;

    public int Number { get; private set; }

    public KenoBlockVisualInfo currentVisual { get; private set; } = new(Look.Idle, -1);

    public Look CurrentState
    {
        get => currentState;
        set
        {
            // Listeners are told last, when both the picture and the state are new. Setting the
            // same look again tells them too.
            SetVisual(value, 0);
            currentState = value;
            OnStateChange.Invoke(value);
        }
    }

    public void Initialize(int number, HitTester? raycaster)
    {
        Name = StringUtils.Format("block_{0}", $"{number}");
        Number = number;
        this.raycaster = raycaster;
        foreach (KenoBlockNumber digits in GetComponentsInChildren<KenoBlockNumber>(true))
            digits.SetNumber((uint)number);
        foreach (KenoBlockVisualGroup group in visualGroups)
        {
            // If two groups claim the same look, the first one is used; both are hidden.
            visualGroupDic.TryAdd(group.visualType, group);
            group.Hide();
        }
        // Needs the filled dictionary, or the idle picture wouldn't appear.
        CurrentState = Look.Idle;
    }

    public void SetVisual(Look look, int index) => SetVisual(new KenoBlockVisualInfo(look, index));

    /// <summary>A look that the block doesn't have leaves the one before on the screen.</summary>
    public void SetVisual(KenoBlockVisualInfo info)
    {
        if (!visualGroupDic.TryGetValue(info.visualType, out KenoBlockVisualGroup? group))
            return;
        currentVisualGroup?.Hide();
        currentVisual = info;
        currentVisualGroup = group;
        // An index outside the group shows nothing, though the former group is already hidden.
        group.elements.ElementAtOrDefault(info.index)?.Show();
    }

    /// <summary>Told what lies under the finger, in every frame of a press.</summary>
    public void FollowTouch(SceneObject touched)
    {
        // A block initialized without a raycaster doesn't react to touch.
        bool isOver = raycaster is not null && touched == SceneObject;
        if (isOver)
            OnUserPick();
        // Stays true while the finger rests here, so the block changes once per visit; leaving it
        // allows another change.
        onSelect = isOver;
    }

    public void OnUserPick()
    {
        // A block that already has the wanted look is passed over, so dragging across marked
        // blocks raises no events for them.
        if (onSelect || lockUserPick || currentState == inputVisualState)
            return;
        // Set before the event, because the board reads CurrentState to decide whether to add or
        // remove the mark.
        CurrentState = inputVisualState;
        OnPickState.Invoke(this);
    }

    public void OnLock(bool isLock) => lockUserPick = isLock;

    /// <summary>A new press begins.</summary>
    public void SetInputVisual(Look look)
    {
        inputVisualState = look;
        onSelect = false;
    }

    /// <summary>
    /// Marks without regard to the lock or a finger, which quick pick relies on.
    /// </summary>
    public void OnInitializePickState()
    {
        CurrentState = Look.UserPick;
        OnPickState.Invoke(this);
    }

    public void SetFreeBlock() => CurrentState = Look.Free;

    /// <summary>Its number was drawn.</summary>
    public void SetResultBlock() => CurrentState = currentState switch
    {
        Look.Idle => Look.KenoPick,
        Look.UserPick => Look.Match,
        Look.Free => Look.FreeMatch,
        Look.Hit or Look.FreeHit => Look.UserPick,
        _ => Look.Idle,
    };

    public void ResetBlock(bool isUserPick) => CurrentState = isUserPick ? Look.UserPick : Look.Idle;

    public void OnHit()
    {
        // Follows SetResultBlock: a marked number that is drawn goes from UserPick to Match, and
        // here to Hit. Other looks stay.
        if (currentState == Look.Match)
            CurrentState = Look.Hit;
    }

    public void OnFreeHit()
    {
        if (currentState == Look.FreeMatch)
            CurrentState = Look.FreeHit;
    }

    /// <summary>
    /// The look is read now; a later change to a hit doesn't lift the dimming until the next call.
    /// </summary>
    public void OnDimd(bool active) => dimdObject.SetActive(active && EnableDimd());

    public bool EnableDimd() => currentState is not (Look.Hit or Look.FreeHit);

    /// <summary>
    /// Sends the look from before the press, by which the board chooses between marking and
    /// unmarking.
    /// </summary>
    public void OnPointerDown(PointerEvent e) => OnPickStateStart.Invoke(currentState);

    public void OnPointerUp(PointerEvent e)
    {
        OnPickStateEnd.Invoke(currentState);
        onSelect = false;
    }
}
