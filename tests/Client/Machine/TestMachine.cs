namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>A plain machine of five reels and three rows, made in code. Its symbols are named "1" to "12".</summary>
static class TestMachine
{
    public const int Columns = 5;
    public const int Rows = 3;

    /// <summary>What every reel shows unless a test says otherwise, the lowest symbol first.</summary>
    public const string Strip = "1,2,3,4,5,6,7,8,9,10,11,12";

    /// <summary>A machine that nobody has set up yet.</summary>
    /// <param name="author">Changes the template before anything wakes.</param>
    public static T Create<T>(Action<T>? author = null) where T : SlotMachine, new()
    {
        SceneObject template = SceneObject.Blueprint("SlotMachine");
        T machine = template.AddComponent<T>();
        SymbolPool pool = AddSymbols(template.Transform);
        machine.reelGroup = AddReels(template.Transform, pool);
        author?.Invoke(machine);
        return machine.CopyObject();
    }

    /// <summary>The reels of a machine that are ready to spin.</summary>
    public static ReelGroup CreateReels(Action<ReelGroup>? author = null, string strip = Strip)
    {
        SlotMachine machine = Create<SlotMachine>(m => author?.Invoke(m.reelGroup));
        SetStrips(machine.reelGroup, strip);
        machine.SceneObject.Broadcast("OnSlotMachineAwake");
        machine.SceneObject.Broadcast("OnSlotMachineStart");
        return machine.reelGroup;
    }

    /// <param name="strips">One for each reel, or one for all; the lowest symbol first.</param>
    public static void SetStrips(ReelGroup group, params string[] strips)
    {
        for (int i = 0; i < group.Column; i++)
            group.GetReel(i)!.reelStrip.Setup(strips[i % strips.Length].Split(','));
    }

    public static ReelGroup AddReels(Transform parent, SymbolPool pool, int columns = Columns, int rows = Rows)
    {
        ReelGroup group = new SceneObject("Reels", parent).AddComponent<ReelGroup>();
        group.mainSymbolsLength = rows;
        group.reelInfoList = [.. Enumerable.Range(0, columns).Select(_ =>
            new ReelGroup.ReelInfo { reel = AddReel<VerticalReel>(group.Transform, pool, rows) })];
        return group;
    }

    public static T AddReel<T>(Transform parent, SymbolPool pool, int rows) where T : BaseReel, new()
    {
        T reel = new SceneObject("Reel", parent).AddComponent<T>();
        reel.symbolPool = pool;
        reel.mainSymbolsLength = rows;
        return reel;
    }

    public static SymbolPool AddSymbols(Transform parent)
    {
        SymbolPool pool = new SceneObject("SymbolPool", parent).AddComponent<SymbolPool>();
        pool.symbolPoolInfoList = [.. Enumerable.Range(1, 12).Select(i =>
            new SymbolPoolInfo { id = $"{i}", referenceObject = CreateSymbol($"{i}") })];
        return pool;
    }

    /// <summary>A symbol template with an object for each look.</summary>
    public static Symbol CreateSymbol(string id)
    {
        SceneObject template = SceneObject.Blueprint("Symbol" + id);
        Symbol symbol = template.AddComponent<Symbol>();
        SymbolVisualType[] looks = [SymbolVisualType.Idle, SymbolVisualType.Hit, SymbolVisualType.Disable, SymbolVisualType.Sticky];
        symbol.visualGroups = Array.ConvertAll(looks, AddLook);
        return symbol;

        SymbolVisualGroup AddLook(SymbolVisualType type) =>
            new() { visualType = type, elements = [new() { sceneObject = new SceneObject($"{type}", template.Transform) }] };
    }

    /// <summary>The visible ids of a reel from the top down.</summary>
    public static string Window(BaseReel reel) =>
        string.Join(' ', Enumerable.Range(0, reel.mainSymbolsLength).Reverse().Select(row => reel.GetMainSymbol(row).id));

    /// <summary>The visible ids row by row, the top row first.</summary>
    public static int[] Grid(ReelGroup reels) =>
        [.. from row in Enumerable.Range(0, reels.Row).Reverse()
            from info in reels.reelInfoList
            select int.Parse(info.reel.GetMainSymbol(row).id)];
}
