/*
 * Builds one toggle for each named cheat of the open machine's preset and writes the chosen ID to
 * the static CheatInfo.cheatkey. The apply button and the Shift shortcut both end in Apply, after
 * which the panels close. OnStateChangeHandler drops the choice at the states that EndsCheat
 * names. A small view flashes the name of a cheat that was picked by shortcut.
 */
namespace SlotGame.DeveloperTools;

using System.Collections;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Lists what the server can be asked to bring about in the open machine. Shift with a digit picks one of the first ten.</summary>
public sealed class CheatContents : SlotMachineContents
{
    const int NoCheat = -1;

    public CheatContentsItem itemReference;
    public RectTransform cheatRoot;
    public CanvasGroup miniView;
    public Text miniVewCheatNameText;

    readonly List<CheatContentsItem> cheatItems = [];
    Routine? notice;

    public static void ResetCheatInfo() => CheatInfo.cheatkey = NoCheat;

    public static void OnStateChangeHandler(string state)
    {
        if (EndsCheat(state))
            ResetCheatInfo();
    }

    public override void Initialize()
    {
        // Keys without a name get no item and no place in the count. With the names A, "" and B,
        // Shift with 2 picks B.
        if (SlotGameAsset.slotPreset is { } preset)
            foreach (SlotPresetCheatkey key in preset.cheatkeyList.Where(key => !string.IsNullOrEmpty(key.name)))
                AddItem(key);
        else
            SetActive(false);
        // The base class runs Initialize only when it has found a machine, so this is not null.
        SlotMachine!.OnStateChange.Add(OnStateChangeHandler);
        HideMinView();
        ResetCheatInfo();
    }

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        if (!isOn)
            HideMinView();
    }

    public void SelectItem(int index)
    {
        for (int i = 0; i < cheatItems.Count; i++)
            cheatItems[i].Toggle.IsOn = i == index;
    }

    /// <summary>
    /// With no toggle on this gives NoCheat, so Apply then clears an earlier choice.
    /// </summary>
    public int GetSelectedCheatkeyID() => cheatItems.Find(item => item.Toggle.IsOn)?.ID ?? NoCheat;

    public void Apply() => CheatInfo.cheatkey = GetSelectedCheatkeyID();

    public void OnApplyButtonClickHandler()
    {
        Apply();
        viewer.CloseAllContents();
    }

    /// <param name="miniViewNum">The place in the list, from 1.</param>
    public void Shortcut(int miniViewNum)
    {
        // Opening and closing the panel once runs Initialize, which fills the list. Without a
        // machine the list stays empty and the lookup below returns.
        if (!IsInitialize)
        {
            SetActive(true);
            SetActive(false);
        }
        int index = miniViewNum - 1;
        if (cheatItems.ElementAtOrDefault(index) is not { } item)
            return;
        SelectItem(index);
        // Closing the panels hides the mini view, so the notice has to start after this.
        OnApplyButtonClickHandler();
        StopRoutine(notice);
        notice = StartRoutine(ShowMinView(item.GetCheatKey(), index));
    }

    public IEnumerator ShowMinView(string cheatKey, int index)
    {
        miniVewCheatNameText.Content = $"{cheatKey} ({index})";
        return miniView.Flash();
    }

    public void HideMinView()
    {
        StopRoutine(notice);
        miniView.SceneObject.SetActive(false);
    }

    protected override void Update()
    {
        // DigitKeys runs from 1 to 9 and then 0, so Shift with 0 finds index 9 and calls
        // Shortcut(10).
        if (!IsOn && !ignoreShortcut && AnyShiftKey() && Array.FindIndex(DigitKeys, Input.WasPressed) is >= 0 and int index)
            Shortcut(index + 1);
    }

    protected override void OnDestroy()
    {
        foreach (CheatContentsItem item in cheatItems)
            item.Toggle.changed.RemoveAll();
    }

    void AddItem(SlotPresetCheatkey key)
    {
        // The handler below captures this place, which stays right because items are added but
        // never removed.
        int index = cheatItems.Count;
        CheatContentsItem item = itemReference.CopyObject(cheatRoot);
        item.ID = key.id;
        item.SetName(key.name);
        cheatItems.Add(item);
        item.Toggle.changed.Add(isOn =>
        {
            if (isOn)
                SelectItem(index);
        });
    }
}
