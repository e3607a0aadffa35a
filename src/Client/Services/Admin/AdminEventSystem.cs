/*
 * Keeps the operator's events and shows them one after another as popups. SetData has to bring the
 * list first; Show then picks what is due and NoticeSequence runs the popups, with DontShowSetting
 * holding the player's refusals. Callers wait on the object that is returned.
 */
namespace Keltro;

using Keltro.Popup;
using SlotGame;
using SlotGame.CustomYield;

/// <summary>The operator's events, each with a number of wins to reach.</summary>
public class AdminEventSystem : SceneSingleton<AdminEventSystem>
{
    const string KEY_DONT_SHOW_TIMESTAMP = "k_dont_show_event";

    readonly SimpleWaitForDone waitForDone = new();
    AdminEventData[] cachedDatas = [];

    public DontShowSetting DontShowSetting { get; } = new(KEY_DONT_SHOW_TIMESTAMP);

    public bool HasData => cachedDatas.Length > 0;

    public void Initialize() => cachedDatas = [];

    public void SetData(AdminEventData[]? datas)
    {
        // A null list counts as empty, and OfType drops null entries, so later code needs no
        // checks.
        cachedDatas = [.. (datas ?? []).OfType<AdminEventData>()];
        DontShowSetting.Load();
    }

    public List<AdminEventData> GetAllDatas() => [.. cachedDatas];

    /// <summary>Whether the event runs now.</summary>
    public bool IsValidData(AdminEventData? data) => NoticeSequence.IsRunning(data);

    /// <summary>
    /// Leaves out events refused within the cool time, those not running now and those not flagged
    /// for a popup. ShowSingle skips these filters.
    /// </summary>
    public SimpleWaitForDone Show() => Show([.. cachedDatas.Where(data => !DontShowSetting.Hides(data.id) && IsValidData(data) && data.is_popup_visible)]);

    public SimpleWaitForDone ShowSingle(AdminEventData data) => Show([data]);

    SimpleWaitForDone Show(AdminEventData[] datas)
    {
        // Armed before the routine starts, so that Done can't come ahead of it. One object serves
        // all calls.
        waitForDone.Ready();
        StartRoutine(NoticeSequence.Show(datas, (data, onExecute, onClose) => Popups.AdminEvent(data, onExecute, onClose).WaitForClose(), DontShowSetting, waitForDone.Done));
        return waitForDone;
    }
}
