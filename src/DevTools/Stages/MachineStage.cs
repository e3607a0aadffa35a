/*
 * Puts one slot machine on a bare stage with a camera, a canvas and a bar, and lets a MachineTable
 * serve it. Build makes the template; All offers one for each sheet and scenario, while Show
 * copies one right away and gives it a guest bundle. Start opens the common bundle and the
 * machine's own into the static fields of SlotGameAsset, which have to be set before the machine
 * is instantiated.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// Shows a machine without the game around it, for those who make one. It spins by itself: <c>--scene machine-1012</c>, or
/// <c>--scene machine-1012-3</c> to begin with the third scenario of its sheet.
/// </summary>
public sealed class MachineStage : Component
{
    public const string Prefix = "machine-";

    public int machineId;
    public int scenario;
    public RectTransform? bar;

    /// <summary>
    /// Show sets this right after copying the template, before Start reads it. It is null for
    /// machines that Start looks up in the showroom.
    /// </summary>
    ContentBundle? guest;

    /// <summary>
    /// A sheet with three scenarios gives four names: machine-1012, which passes 0, and
    /// machine-1012-1 to machine-1012-3.
    /// </summary>
    public static IEnumerable<DeveloperScene> All =>
        from sheet in MachineSheets.All
        from first in Enumerable.Range(0, sheet.Scenarios.Length + 1)
        let name = first == 0 ? $"{Prefix}{sheet.Id}" : $"{Prefix}{sheet.Id}-{first}"
        select new DeveloperScene(name, () => Build(name, sheet.Id, first));

    /// <summary>Shows a machine that isn't one of the game's, from the next frame on.</summary>
    public static void Show(ContentBundle bundle, int scenario) =>
        Build(bundle.Name, bundle.Machine!.Value.Sheet.Id, scenario).Copy().GetComponent<MachineStage>()!.guest = bundle;

    static SceneObject Build(string name, int machine, int scenario)
    {
        MachineStage stage = Template.World<MachineStage>(name);
        stage.machineId = machine;
        stage.scenario = scenario;
        // An id without a sheet counts as landscape.
        bool isUpright = MachineSheets.Find(machine)?.Portrait ?? false;
        Camera camera = stage.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.HalfHeight = isUpright ? 6.4f : 3.6f;
        Canvas canvas = Template.Ui<Canvas>("canvas");
        canvas.Transform.SetParent(stage.Transform, false);
        canvas.camera = camera;
        canvas.sortingOrder = 500;
        canvas.Add<HitTester>();
        CanvasScaler scaler = canvas.Add<CanvasScaler>();
        (scaler.matchMode, scaler.referenceSize) = (CanvasMatchMode.Expand, isUpright ? new Vector2(720, 1280) : new Vector2(1280, 720));
        stage.bar = canvas.Box("bar").Filling();
        return stage.SceneObject;
    }

    protected override void Start()
    {
        new ContentStore(ContentStore.UsualFolder).MountBuiltIns();
        PopupSystem.Instance.Initialize(DrawingLayers.Popup, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        if (MachineSheets.Find(machineId) is { Portrait: true })
            ScreenSystem.Instance.SetPortrait();
        // A guest takes precedence over a showroom bundle for the same id.
        ContentBundle? own = guest ?? Find(AssetBundleName.Slot(machineId));
        SlotGameAsset.commonAsset = Open(Find(AssetBundleName.COMMON));
        SlotGameAsset.slotAsset = Open(own);
        SlotGameAsset.slotPreset = SlotGameAsset.slotAsset?.GetAsset<SlotPreset>("SlotPreset");
        // The sheet comes from the bundle and not from MachineSheets, so a guest's sheet needn't
        // be listed there. If either the machine or the sheet is missing, the error is logged
        // instead.
        if (SlotGameAsset.InstantiateSlotMachine(Transform) is { } machine && own?.Machine?.Sheet is { } sheet)
            this.Add<MachineTable>().Serve(machine, sheet, bar, scenario);
        else
            Log.Error($"There is no machine {machineId}");
    }

    static ContentBundle? Find(string name) => Showroom.Bundles.FirstOrDefault(bundle => bundle.Name == name);

    /// <summary>
    /// A missing bundle and one that the showroom doesn't open both give null, which Start passes
    /// on to the preset.
    /// </summary>
    static AssetBundle? Open(ContentBundle? bundle) =>
        bundle is not null && Showroom.Open(bundle) is { } file ? new AssetBundle(bundle.Name, file.Hash, file) : null;
}
