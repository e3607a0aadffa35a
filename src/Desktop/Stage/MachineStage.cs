/*
 * Builds a scene around a single slot machine and sets the machine playing in it. Find runs first:
 * it reads the name, makes the camera and canvas to suit the sheet's orientation, and leaves the
 * machine's number, scenario and bar on the component. Start relies on these, fills the shared
 * fields of SlotGameAsset from the bundles, and only then has the machine instantiated from them
 * and handed to a MachineTable.
 */
namespace Pelmora.Desktop;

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
sealed class MachineStage : Component
{
    public const string Prefix = "machine-";

    public int machineId;
    public int scenario;
    public RectTransform? bar;

    /// <summary>The scene for a name of that form; null for any other.</summary>
    public static SceneObject? Find(string name)
    {
        // Split yields at least one part, so TryParse decides: "machine-1012-3" gives 1012 and the
        // rest ["3"], while "machine-" gives an empty id and null.
        if (!name.StartsWith(Prefix, StringComparison.Ordinal) || name[Prefix.Length..].Split('-') is not [var id, .. var rest] || !int.TryParse(id, out int machine))
            return null;
        MachineStage stage = Template.World<MachineStage>(name);
        (stage.machineId, stage.scenario) = (machine, rest is [var wanted] ? int.Parse(wanted) : 0);
        bool isUpright = MachineSheets.Find(machine)?.Portrait ?? false;
        Camera camera = stage.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        // Matches the canvas's reference heights at 100 pixels to a unit: 1280 / 2 / 100 = 6.4 and
        // 720 / 2 / 100 = 3.6.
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
        string folder = Path.Combine(Folders.Root, "content");
        new ContentStore(folder).MountBuiltIns();
        PopupSystem.Instance.Initialize(DrawingLayers.Popup, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        SlotGameAsset.commonAsset = Open(AssetBundleName.COMMON, folder);
        SlotGameAsset.slotAsset = Open(AssetBundleName.Slot(machineId), folder);
        SlotGameAsset.slotPreset = SlotGameAsset.slotAsset?.GetAsset<SlotPreset>("SlotPreset");
        // Needs both the machine and its sheet; lacking either one logs the same error, and
        // nothing spins.
        if (SlotGameAsset.InstantiateSlotMachine(Transform) is { } machine && MachineSheets.Find(machineId) is { } sheet)
            this.Add<MachineTable>().Serve(machine, sheet, bar, scenario);
        else
            Log.Error($"There is no machine {machineId}");
    }

    static AssetBundle? Open(string name, string folder) => Showroom.Open(name, folder) is { } file ? new AssetBundle(name, file.Hash, file) : null;
}
