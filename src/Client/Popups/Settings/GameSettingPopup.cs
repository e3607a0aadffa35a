/*
 * Runs the settings popup: its tabs, the licence page and the order in which slow work is done.
 * The first Open sets up the layers and listeners, and each Open then loads, resets the layers and
 * shows the chosen tab. Refreshing, signing in and closing go through stateQueue, so they run one
 * after another. tabIndex links it all, as it picks the tab button, its look, the page and the
 * layer.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Platform;
using Nibo.Popup;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;

/// <summary>Settings and help, each on its tab, and the licences behind the help.</summary>
public sealed class GameSettingPopup : PreLoadingPopup
{
    const string HELP_PAGE = "Help";
    const string LICENSE_PAGE = "License";

    public List<Toggle> tabToggles = [];

    /// <summary>How each tab looks while it is chosen.</summary>
    public List<VisibleToggle> tabVisibleToggles = [];

    /// <summary>Over the pages: the settings, "Help" and "License".</summary>
    public VisibleToggle layerVisibleToggle;
    public GameSettingPopupSystem system;
    public GameSettingPopupHelp help;
    public Text licenseText;

    /// <summary>
    /// Filled in SetUp with the settings at 0 and the help at 1. The toggles and pages must have
    /// the same order, since tabIndex is used for all of them.
    /// </summary>
    readonly List<BaseGameSettingPopupLayer> layers = [];
    StateQueue<GameSettingPopupState>? stateQueue;
    int tabIndex;
    bool runAsFake;

    public GameSettingPopupSystem System => system;

    public bool RunAsFake
    {
        get => runAsFake;
        set
        {
            layers.ForEach(layer => layer.RunAsFake = value);
            runAsFake = value;
        }
    }

    /// <param name="tabIndex">-1 keeps the tab.</param>
    public void Open(int tabIndex)
    {
        if (tabIndex != -1)
            this.tabIndex = tabIndex;
        // The queue doubles as the sign that SetUp has run, so listeners are added only once.
        if (stateQueue is null)
            SetUp();
        StartLoading();
    }

    public void UpdateTab()
    {
        for (int i = 0; i < tabVisibleToggles.Count; i++)
            tabVisibleToggles[i].IsOn = i == tabIndex;
        // Whoever opened the popup may have chosen the tab; its button would take the next press for nothing new otherwise.
        tabToggles.ElementAtOrDefault(tabIndex)?.SetWithoutEvent(true);
        layerVisibleToggle.TurnOnByIndexInMultiple(tabIndex);
    }

    public void UpdateContent() => stateQueue!.Add(GameSettingPopupState.UpdateContent);

    public void OpenLicensePage(string message)
    {
        layerVisibleToggle.TurnOnByNameInMultiple(LICENSE_PAGE);
        // The same text again keeps its scroll position; a new one starts at the top.
        if (licenseText.Content == message)
            return;
        licenseText.Content = message;
        licenseText.GetComponentInParent<ScrollView>()?.content.AnchoredPosition = default;
    }

    /// <summary>From the licences it only leads back to the help.</summary>
    public override void Close()
    {
        if (layerVisibleToggle.ActiveObject?.Name == LICENSE_PAGE)
        {
            layerVisibleToggle.TurnOnByNameInMultiple(HELP_PAGE);
            return;
        }
        KeltroGameLog.Quenlo.SystemOption();
        stateQueue!.Add(GameSettingPopupState.Release);
    }

    /// <summary>
    /// Only a layer that is visible can refuse; hidden ones are passed over.
    /// </summary>
    public override bool CanBack() =>
        !Popups.IsLoading() && layers.TrueForAll(layer => !layer.SceneObject.ActiveInHierarchy || layer.CanBack());

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        yield break;
    }

    protected override void OnLoadComplete(Result? result)
    {
        foreach (BaseGameSettingPopupLayer layer in layers)
        {
            layer.ResetOnce();
            layer.Reset();
        }
        UpdateTab();
        // Emptied before UpdateContent is added, or the refresh would be thrown away with the
        // rest.
        stateQueue!.Reset();
        UpdateContent();
    }

    void SetUp()
    {
        stateQueue = new(this);
        layers.AddRange([system, help]);
        foreach (BaseGameSettingPopupLayer layer in layers)
        {
            layer.Init();
            layer.RootTransform = Transform;
        }
        for (int i = 0; i < tabToggles.Count; i++)
        {
            // Each listener needs its own copy. They would all share i otherwise, which has moved
            // past the last tab by the time one is pressed.
            int tab = i;
            tabToggles[i].changed.Add(isOn =>
            {
                // The toggle that goes off reports a change too, and only the one that goes on may
                // choose a tab.
                if (isOn && tab != tabIndex)
                    Choose(tab);
            });
        }
        system.OnPlatformLoginToggled = (type, isOn) =>
        {
            // The refresh waits behind the sign-in, so it reads the new state and enables the
            // switch again.
            stateQueue.Add(GameSettingPopupState.TogglePlatformLogin, new TogglePlatformInfo(type, isOn));
            UpdateContent();
        };
        help.OnLicenseClick = OpenLicensePage;
    }

    void Choose(int tab)
    {
        tabIndex = tab;
        UpdateTab();
        UpdateContent();
    }

    IEnumerator ReleaseRoutine()
    {
        // Each layer finishes unloading before the popup closes.
        foreach (BaseGameSettingPopupLayer layer in layers)
            yield return layer.Unload();
        base.Close();
    }

    IEnumerator TogglePlatformLoginRoutine(object param) =>
        PlatformLoginSystem.Instance.TogglePlatformLogin((TogglePlatformInfo)param);

    IEnumerator UpdateContentRoutine()
    {
        // Looked up when the routine runs, not when it was queued, so a tab chosen in between is
        // the one refreshed.
        BaseGameSettingPopupLayer layer = layers[tabIndex];
        layer.Reset();
        yield return layer.UpdateContent();
    }
}
