namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>
/// The template of a machine, made from its sheet and its theme: reels, symbols, frame, lines and sounds. A machine with more to it
/// adds its own parts and changes what it wants to differ.
/// </summary>
public sealed partial class Cabinet<T> where T : SlotMachine, new()
{
    Canvas? canvas;

    internal Cabinet(MachineSheet sheet, Theme theme, CabinetLayout layout)
    {
        Sheet = sheet;
        Theme = theme;
        Layout = layout;
        Machine = Template.World<T>("SlotMachine");
        Machine.summaryLetterCase = SlotMachine.LetterCase.Upper;
        Machine.scatterHitDelayTime = 0.15f;
        Machine.linkHitDelayTime = 0.15f;
        Machine.winCoinDuration = 0.4f;
        Machine.freespinResultBigwinDelay = 0.2f;
        Events = Machine.Add<SlotMachineEventTrigger>();
        Events.slotMachine = Machine;
        AddScenery();
        Symbols = Machine.MakeSymbols(sheet, theme, Layout.Cell);
        Item = AddItem(sheet.MainSet, Layout.Center.X, Layout.Center.Y);
        Machine.reelGroup = Item.baseReelGroup!;
        AddHeader();
        AddSounds();
        AddJingles();
        AddAnticipations();
        AddSignals();
        AddFreeSpinSign();
    }

    /// <summary>The machine itself, whose settings and references are still to be changed.</summary>
    public T Machine { get; }

    public MachineSheet Sheet { get; }

    public Theme Theme { get; }

    public CabinetLayout Layout { get; }

    /// <summary>The machine's events, to be bound to what should hear them.</summary>
    public SlotMachineEventTrigger Events { get; }

    public SymbolPool Symbols { get; }

    /// <summary>The main window with its reels.</summary>
    public MachineItem Item { get; }

    /// <summary>Holds texts, buttons and gauges on the machine; made when it is first asked for.</summary>
    public Canvas Canvas => canvas ??= MakeCanvas();

    /// <summary>The template of a symbol, for further looks.</summary>
    public Symbol Symbol(int id) => Array.Find(Symbols.symbolPoolInfoList, info => info.id == $"{id}")!.referenceObject;

    /// <summary>Another window with reels of its own.</summary>
    public MachineItem AddItem(ReelSetSheet reels, float x, float y)
    {
        int index = Machine.GetComponentsInChildren<MachineItem>(true).Count;
        MachineItem item = Machine.Child<MachineItem>(index == 0 ? "main" : reels.Name).At(x, y);
        item.index = index;
        Vector2 window = Layout.SizeOf(reels);
        AddGround(item, reels);
        item.baseReelGroup = AddMainReels(item, reels);
        if (index == 0)
            Body = AddBody(item, window);
        else
            AddRim(item, window);

        SpriteMask opening = item.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        Vector2 grain = opening.sprite.Size / opening.sprite.PixelsPerUnit;
        opening.Transform.LocalScale = new Vector3(window * Placing.Unit / grain, 1);
        AddWins(item, window);
        return item;
    }

    /// <summary>
    /// Hidden reels that take the place of an item's own for a while, such as the single cells of a link. The machine's code feeds their
    /// strips, initialises and shows them when their time comes.
    /// </summary>
    public ReelGroup AddReels(Component parent, ReelSetSheet reels)
    {
        ReelGroup group = MakeReels(parent, reels).Hidden();
        foreach (ReelGroup.ReelInfo info in group.reelInfoList)
            info.reel.autoInitialize = BaseReel.InitializeType.None;
        return group;
    }

    /// <summary>The item's own reels, whose strips come from the server.</summary>
    ReelGroup AddMainReels(MachineItem item, ReelSetSheet reels)
    {
        ReelGroup group = MakeReels(item, reels);
        ReelStripFeed feed = group.GetComponent<ReelStripFeed>()!;
        feed.relatvieMachineItemIndex = item.index;
        Events.OnReelStripChanged.Bind(feed, nameof(feed.OnReelStripChanged));
        Events.OnStateChange.BindValue(feed, nameof(feed.OnSlotMachineStageChange));
        return group;
    }

    Canvas MakeCanvas()
    {
        Canvas made = new SceneObject("display", Machine.Transform, true).AddComponent<Canvas>();
        made.RectTransform.SizeDelta = Layout.Screen;
        made.Transform.LocalScale = new Vector3(Placing.Unit);
        made.sortingOrder = SortingOrders.Display;
        made.Add<HitTester>();
        return made;
    }

    internal SlotPreset MakePreset() => new()
    {
        general = new()
        {
            id = Sheet.Id,
            name = Sheet.Name,
            machineUiType = (MachineUiType)Sheet.Bar,
            orientation = Sheet.Portrait ? SlotOrientationType.Portrait : SlotOrientationType.Landscape,
        },
        cheatkeyList = [.. Sheet.Scenarios.Select(s => new SlotPresetCheatkey { id = s.Id, name = s.Name })],
    };
}

public static class Cabinet
{
    /// <summary>The bundle of a machine.</summary>
    /// <param name="more">What the machine has beyond its sheet.</param>
    /// <param name="arrange">Changes places, cells and reel classes before anything is built.</param>
    public static ContentBundle Bundle<T>(MachineSheet sheet, Theme theme, Action<Cabinet<T>>? more = null, Func<CabinetLayout, CabinetLayout>? arrange = null)
        where T : SlotMachine, new() =>
        new($"slot_{sheet.Id}", bundle =>
        {
            CabinetLayout usual = CabinetLayout.For(sheet);
            Cabinet<T> cabinet = new(sheet, theme.Ranking(sheet), arrange?.Invoke(usual) ?? usual);
            more?.Invoke(cabinet);
            cabinet.AddStaging();
            bundle.Add(cabinet.Machine);
            bundle.Add("SlotPreset", cabinet.MakePreset());
        })
        { Machine = (sheet, theme.Ranking(sheet)) };
}
