/*
 * Shows pooled frames on the cells of the main reels. UpdateFrameholdInfo marks new cells as
 * waiting, UpdateFramehold then shows the waiting ones, and AddFramehold can also put up a frame
 * directly. frameholdInfo knows which cells have been marked or framed, while frameholdList holds
 * the frames themselves; RemoveAllFramehold empties both.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Puts frames on the cells, and takes them off again.</summary>
public sealed class FrameholdManager1054 : Component
{
    const int POOL_INIT_SIZE = 40;
    const string SYMBOL_GOLD_CLOVER = "42";

    public SlotMachine1054 slotMachine;
    public SceneObject pool;
    public Framehold1054 reference;
    public SoundPlayer sfxAddFramehold;

    readonly List<Framehold1054> frameholdList = [];

    /// <summary>Whether the frame of a cell is still to be shown.</summary>
    readonly Dictionary<SymbolPosition, bool> frameholdInfo = [];
    SceneObjectPool<Framehold1054> frameholdObjectPool;

    public IReadOnlyList<Framehold1054> GetFramaeholdList() => frameholdList;

    public void UpdateFrameholdInfo(List<SymbolPosition> positions)
    {
        // A cell not seen before becomes true, to be shown; one already there becomes false and so
        // gets no second frame.
        foreach (SymbolPosition position in positions)
            frameholdInfo[position] = !frameholdInfo.ContainsKey(position);
    }

    public void UpdateFramehold(UpdateType type)
    {
        // Copied to an array because AddFramehold writes to the same dictionary inside the loop.
        foreach (SymbolPosition position in frameholdInfo.Keys.Where(position => frameholdInfo[position]).ToArray())
            AddFramehold(position, JudgeFrameAddType(type, position));
    }

    public void AddFramehold(SymbolPosition position, AddType type)
    {
        Framehold1054 frame = frameholdObjectPool.Get();
        frameholdInfo[position] = false;
        frameholdList.Add(frame);
        frame.SetPool(frameholdObjectPool);
        frame.Transform.SetParent(Transform, false);
        frame.Transform.Position = slotMachine.ConvertSymbolPositionToVector3(position);
        // Frames added with Enter appear without the sound.
        if (type is AddType.Normal or AddType.Gold)
            sfxAddFramehold.Play();
        frame.AddEffect(type);
    }

    public void RemoveAllFramehold(bool isEffect)
    {
        // With the effect, a frame goes back to its pool only when its closing animation ends.
        // Both collections are emptied at once all the same, so the cells can be framed anew
        // meanwhile.
        frameholdList.ForEach(isEffect ? frame => frame.RemoveEffect() : frame => frame.ReturnPool());
        frameholdList.Clear();
        frameholdInfo.Clear();
    }

    AddType JudgeFrameAddType(UpdateType type, SymbolPosition position) => type switch
    {
        UpdateType.Enter => AddType.Enter,
        UpdateType.Super when slotMachine.GetBaseSymbol(position).id == SYMBOL_GOLD_CLOVER => AddType.Gold,
        _ => AddType.Normal,
    };

    void OnSlotMachineAwake() => frameholdObjectPool = reference.PoolOfCopies(pool, POOL_INIT_SIZE);
}
