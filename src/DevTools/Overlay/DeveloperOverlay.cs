/*
 * Opens the overlay, fills its menu and keeps it in step with the machine in the scene. Open
 * copies the overlay and keeps it across scenes, Start adds the standing items, and Update looks
 * for a machine. Once one has a state, AddMachinePanels gives it its own copies of the panels and
 * a spin recorder. When it is destroyed, RemoveMachinePanels destroys those copies and clears what
 * they had forced.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.Scene;
using Pelmora.Engine;
using SlotGame.DeveloperTools;
using SlotGame.Machine;
using IconType = SlotGame.DeveloperTools.DeveloperToolsIcon.IconType;

/// <summary>Fills the overlay's menu: <c>--tools</c>. The panels for a machine come with each machine, and go with it.</summary>
public sealed class DeveloperOverlay : Component
{
    public const string Cheats = "cheat", Symbols = "symbols", Strips = "reelstrips";
    const string Separator = "machine";

    static readonly Vector2 flatSize = new(1280, 720), uprightSize = new(800, 1420);

    public DeveloperToolsViewer viewer;
    public TimeScaleContents timeScale;
    public LogContents log;
    public SystemContents system;
    public TestActionContents testActions;
    public CheatContents cheatsReference;
    public SymbolsContents symbolsReference;
    public ReelStripsContents stripsReference;
    public SpinRecorder recorderReference;

    SlotMachine? machine;
    /// <summary>
    /// The speed that the next resume brings back.
    /// </summary>
    float scaleBeforePause = 1;
    /// <summary>
    /// Starts at -1 so that even a first rate of 0 is shown.
    /// </summary>
    int shownRate = -1;

    /// <summary>Lays it over everything for the rest of the program. The built-in content has to be there.</summary>
    public static DeveloperOverlay Open()
    {
        // The bundle is mounted only when the overlay cannot be loaded yet, so a later call does
        // not mount it again.
        if (BuiltIn.Load<DeveloperOverlay>(nameof(DeveloperOverlay)) is null)
            BuiltIn.Mount(Showroom.Open(OverlayLooks.Bundle)!);
        DeveloperOverlay overlay = BuiltIn.Load<DeveloperOverlay>(nameof(DeveloperOverlay))!.CopyObject();
        overlay.SceneObject.KeepAcrossScenes();
        return overlay;
    }

    protected override void Start()
    {
        viewer.Canvas.camera!.FollowsScene = true;
        // Has to come before items with icons are added, because GetIcon throws for a type that is
        // not loaded.
        DeveloperToolsIcon.Initialize();
        viewer.AddLabelItem(DeveloperTools.ITEM_ID_FPS, "", 0);
        viewer.AddActionItem(DeveloperTools.ITEM_ID_PAUSE_AND_RESUME, "Pause", PauseOrResume, 1, IconType.Pause);
        viewer.AddContentsItem(DeveloperTools.ITEM_ID_TIMESCALE, "Speed", timeScale, 2, IconType.Time);
        viewer.AddContentsItem(DeveloperTools.ITEM_ID_LOG, "Log", log, 3, IconType.Paper);
        viewer.AddContentsItem(DeveloperTools.ITEM_ID_SYSTEM, "System", system, 4, IconType.Info);
        viewer.AddContentsItem(DeveloperTools.ITEM_ID_TEST, "Actions", testActions, 5, IconType.Tools);
        viewer.Show();
        new FPS(this, ShowRate).Start();
    }

    protected override void Update()
    {
        viewer.Canvas.GetComponent<CanvasScaler>()!.referenceSize = Screen.IsPortrait ? uprightSize : flatSize;
        // Comes before the search, so that a new machine can get its panels in the same frame in
        // which the old one's are removed.
        if (machine is { IsDestroyed: true })
            RemoveMachinePanels();
        // Its reels stand once it has a state.
        if (machine is null && SceneSystem.IsGameSceneInActive && SceneObject.FindFirst<SlotMachine>() is { CurrentState.Length: > 0 } opened)
            AddMachinePanels(opened);
    }

    void AddMachinePanels(SlotMachine opened)
    {
        machine = opened;
        // Places 6 to 9 follow the standing items, which take 0 to 5.
        viewer.AddSeparator(Separator, 6);
        viewer.AddContentsItem(Cheats, "Cheats", cheatsReference.CopyObject(), 7, IconType.Star);
        viewer.AddContentsItem(Symbols, "Symbols", symbolsReference.CopyObject(), 8, IconType.Symbol);
        viewer.AddContentsItem(Strips, "Strips", stripsReference.CopyObject(), 9, IconType.Paper);
        SpinRecorder recorder = recorderReference.CopyObject();
        // The recorder has no menu line, so RemoveItem cannot reach it. It goes when the right
        // panel is emptied.
        viewer.AddRightPanelItem(recorder.RectTransform);
        recorder.Setup(opened);
    }

    void RemoveMachinePanels()
    {
        machine = null;
        Array.ForEach([Separator, Cheats, Symbols, Strips], viewer.RemoveItem);
        viewer.DestroyAllRightPanelItems();
        // The forced values are static and outlive the panels, so without these two calls they
        // would carry over to the next machine.
        CheatContents.ResetCheatInfo();
        SymbolsContents.ResetCheatInfo();
    }

    void PauseOrResume()
    {
        // At speed 2 the first click stores 2 and sets 0. The next click finds 0, leaves the
        // stored value alone and sets 2 again.
        bool pauses = Clock.Scale > 0;
        if (pauses)
            scaleBeforePause = Clock.Scale;
        timeScale.SetValue(pauses ? 0 : scaleBeforePause, true);
    }

    void ShowRate(int rate)
    {
        if (rate == shownRate)
            return;
        shownRate = rate;
        viewer.SetItemName(DeveloperTools.ITEM_ID_FPS, $"{rate} fps");
    }
}
