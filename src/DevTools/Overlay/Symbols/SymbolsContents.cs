/*
 * Follows the visible reel groups and turns a chosen preset into the symbols requested through
 * CheatInfo.symbols. Update reads the keys and then compares the joined names of the visible
 * groups with currentContentID; a new id clears the request and brings up the pair of views kept
 * for that id, made at its first appearance. Applying parses the cells, stores them in
 * CheatInfo.symbols and shows the mini view. The request lasts until a state ends it, the groups
 * change or it is replaced. Following starts once Initialize has run, which both Apply methods see
 * to themselves.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Forces the symbols of the next spin. Each set of visible reel groups has ten presets of its own; a digit applies one, or chooses it
/// while the panel is open.
/// </summary>
public sealed partial class SymbolsContents : SlotMachineContents
{
    public const int PRESET_NUM = 10;
    const float MessageStay = 2, MessageFade = 1;

    public RectTransform contentView;
    public RectTransform contentMiniView;
    public Text reelGroupNameText;
    public Text messageText;
    public SymbolsContentView contentViewReference;
    public SymbolsContentsMiniView contentMiniViewReference;

    /// <summary>
    /// Keyed by the joined group names, so coming back to an earlier set of groups brings back the
    /// same views.
    /// </summary>
    readonly Dictionary<string, ContentViewInfo> contentViewInfoList = [];
    /// <summary>
    /// Cleared and refilled at each check, so whoever keeps the groups needs a copy.
    /// </summary>
    readonly List<ReelGroup> activedReelGroupList = [];
    List<ReelGroup> reelGroupList = [];

    /// <summary>The names of the visible reel groups.</summary>
    string currentContentID = "";
    bool isInit;
    ContentViewInfo? currentViewInfo;

    public static void ResetCheatInfo() => CheatInfo.symbols = null;

    public static void OnStateChangeHandler(string state)
    {
        if (EndsCheat(state))
            ResetCheatInfo();
    }

    public override bool PreInitialize()
    {
        bool isFirst = base.PreInitialize();
        if (isFirst)
            ResetCheatInfo();
        return isFirst;
    }

    /// <summary>At the first opening or the first shortcut, whichever comes earlier.</summary>
    public override void Initialize()
    {
        // Without a machine isInit stays false, so a later call tries again. Once it is set,
        // further calls can't add the state handler a second time.
        if (isInit || SlotMachine is not { } machine)
            return;
        isInit = true;
        machine.OnStateChange.Add(OnStateChangeHandler);
        reelGroupList = machine.GetComponentsInChildren<ReelGroup>(true);
        // Has to come before FollowReelGroups, which may build a view at once from the loaded
        // presets.
        symbolsContentsInfo = LoadFromStorage();
        // Blanks the message that loading has just shown; FollowReelGroups may then show one of
        // its own.
        messageText.Color = Color.Clear;
        FollowReelGroups(machine);
        ResetCheatInfo();
    }

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        if (!isOn)
            currentViewInfo?.MiniView.Hide();
    }

    public void Apply(int presetIndex)
    {
        Initialize();
        // The content view holds the cells of its presets. As long as no visible reel group has
        // been found there is no view, and nothing happens.
        currentViewInfo?.ContentView.Apply(presetIndex);
    }

    /// <summary>With a cell that is no number, nothing is applied.</summary>
    public void Apply(string id, int presetIndex, string[] presets)
    {
        Initialize();
        // Each text holds the cells of one reel group, so "1,2" and "3,4" become the four cells 1,
        // 2, 3, 4 in group order.
        string[] cells = [.. presets.SelectMany(text => text.Split(','))];
        // An empty cell counts as wrong too: "1,,3" splits into "1", "" and "3", and "" matches
        // the pattern. The result is null if all cells parse.
        if (Array.Find(cells, cell => !int.TryParse(cell, out _)) is { } wrong)
        {
            DisplayMessageText($"Not applied : \"{wrong}\" is no symbol id");
            return;
        }
        // Reached when all cells have parsed, so a refused preset leaves the earlier request as it
        // was.
        CheatInfo.symbols = Array.ConvertAll(cells, int.Parse);
        // SetActive(false) hides the mini view, so closing has to come before Show.
        viewer.CloseAllContents();
        currentViewInfo?.MiniView.Show(presetIndex);
    }

    public void DisplayMessageText(string message)
    {
        messageText.Content = message;
        // Ends the fade of the previous message, which would otherwise go on dimming the new one.
        // A message stays for 2 seconds and is gone after 3.
        Tweens.Kill(messageText);
        messageText.Color = Color.White;
        messageText.TweenFade(0, MessageFade).SetDelay(MessageStay);
    }

    protected override void Update()
    {
        // ignoreShortcut silences the keys alone; the reel groups are still followed.
        if (!ignoreShortcut)
            ReadKeys();
        if (isInit && SlotMachine is { } machine)
            FollowReelGroups(machine);
    }

    void ReadKeys()
    {
        for (Key digit = Key.Digit0; digit <= Key.Digit9; digit++)
        {
            if (AnyShiftKey() || !Input.WasPressed(digit))
                continue;
            // The preset is the key's position in DigitKeys, which need not be the digit itself.
            int preset = Array.IndexOf(DigitKeys, digit);
            if (IsOn)
                currentViewInfo?.ContentView.SelectTabMenu(preset);
            else
                Apply(preset);
        }
        if (!IsOn || currentViewInfo?.ContentView is not { } view)
            return;
        int step = Input.WasPressed(Key.Left) ? -1 : Input.WasPressed(Key.Right) ? 1 : 0;
        // Adding PRESET_NUM keeps the left side from going negative: Left at 0 gives (0 - 1 + 10)
        // % 10 = 9, and Right at 9 gives 20 % 10 = 0. Without an arrow the step is 0 and the
        // current tab is selected again.
        view.SelectTabMenu((view.GetCurrentPresetIndex() + step + PRESET_NUM) % PRESET_NUM);
        if (Input.WasPressed(Key.A))
            view.OnApplyButtonClickHandler();
        else if (Input.WasPressed(Key.S))
            view.OnSaveButtonClickHandler();
    }

    /// <summary>While no reels are visible, the last ones stay.</summary>
    void FollowReelGroups(SlotMachine machine)
    {
        FindActiveReelGroups(machine.machineGroup);
        string id = string.Join(',', activedReelGroupList.Select(group => group.Name));
        // This runs each frame, so an unchanged id must stop here; otherwise the request would be
        // cleared a frame after it was made.
        if (id == "" || id == currentContentID)
            return;
        reelGroupNameText.Content = currentContentID = id;
        ResetCheatInfo();
        SetContentView(id, machine);
    }

    void FindActiveReelGroups(MachineItemGroup items)
    {
        static bool IsVisible(ReelGroup? group) => group.Exists() && group.SceneObject.ActiveInHierarchy;

        activedReelGroupList.Clear();
        // With several items, the groups of all are gathered and the hidden ones removed at the
        // end. With one item its own group counts if visible; failing that, or with no items, the
        // first visible group found under the machine is taken.
        if (items.Count > 1)
            items.ForEachGroup(activedReelGroupList.Add);
        else if (items.Count == 1 && IsVisible(items.MainItem.reelGroup))
            activedReelGroupList.Add(items.MainItem.reelGroup);
        else if (reelGroupList.Find(IsVisible) is { } first)
            activedReelGroupList.Add(first);
        activedReelGroupList.RemoveAll(group => !IsVisible(group));
    }

    void SetContentView(string id, SlotMachine machine)
    {
        // On a miss this sets currentViewInfo to null, and it stays null until both new views are
        // ready.
        if (!contentViewInfoList.TryGetValue(id, out currentViewInfo))
        {
            // The views keep this array, while the list is emptied at the next check.
            ReelGroup[] groups = [.. activedReelGroupList];
            SymbolsContentView main = contentViewReference.CopyObject(contentView);
            main.RectTransform.FullArea();
            main.Initialize(id, machine, symbolsContentsInfo.PresetsOf(id), groups, SaveToStorage, Apply);
            SymbolsContentsMiniView mini = contentMiniViewReference.CopyObject(contentMiniView);
            // The main view comes first because the mini view reads its presets from it.
            mini.Initialize(main, id, machine, groups);
            contentViewInfoList[id] = currentViewInfo = new ContentViewInfo(main, mini);
        }
        foreach (ContentViewInfo views in contentViewInfoList.Values)
            views.ContentView.SetActive(views == currentViewInfo);
        currentViewInfo.MiniView.SetActive(false);
        DisplayMessageText($"ReelGroups changed : {id}");
    }

    sealed record ContentViewInfo(SymbolsContentView ContentView, SymbolsContentsMiniView MiniView);
}
