/*
 * Runs a coroutine that wakes once a second of real time, writes the time left into the text for
 * the current type, and calls Close when it falls below zero. Open and UpdateData set type and
 * currentData, which each round reads anew, so an update can change the text or the deadline, or
 * end the popup. An announcement shrinks to a sign once it has been read, while maintenance of the
 * app keeps the window. Close clears this state, runs the callback and loads the scene that fits
 * the type that ended.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.Scene;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Announces a time in which the game or a slot is closed, counts it down, and takes the player out when it begins.</summary>
public class MaintenancePopup : PopupBehaviour
{
    const string INDENT = "        ";
    /// <summary>
    /// Closes the tags that each format opens before it; {0} takes the time left.
    /// </summary>
    const string COUNTDOWN = "{0}</color></size>";
    const string APOLOGY = "We apologize for any inconveniences this might cause you.";

    const string FORMAT_APP =
        "Maintenance for better game experience is undergoing.\n" +
        INDENT + "We will endeavor to complete it as quickly as possible.\n" +
        INDENT + "Thank you for understanding and patience.\n" +
        "\n" +
        INDENT + "<color=#ffff00><size=28>Maintenance is scheduled to end in\n" +
        INDENT + COUNTDOWN;

    const string FORMAT_BEFORE_APP =
        "Maintenance break for better game experience will start soon.\n" +
        INDENT + "Please, exit the game now and return after the break.\n" +
        INDENT + APOLOGY + "\n" +
        "\n" +
        INDENT + "<color=#ffff00><size=28>Remaining time until the maintenance starts in\n" +
        INDENT + COUNTDOWN;

    const string FORMAT_BEFORE_SLOT =
        "This slot is about to undergo maintenance.\n" +
        INDENT + "Please, spin other slots that are available at the lobby.\n" +
        INDENT + APOLOGY + "\n" +
        INDENT + "\n" +
        INDENT + "<color=#ffff00><size=28>You will be automatically moved to the lobby in\n" +
        INDENT + COUNTDOWN;

    /// <summary>Seconds in which an announcement can be read before it makes room for the game.</summary>
    const double ReadingTime = 12;

    static readonly Wait second = Wait.RealSeconds(1);

    public Text message;
    public SceneObject? window;

    /// <summary>At the edge of the screen, with the time that is left.</summary>
    public SceneObject? sign;
    public Text? signText;

    MaintenanceType type;
    MaintenanceData? currentData;
    Routine? countdown;
    Action? onComplete;
    double openedAt;

    public enum MaintenanceType
    {
        None = 0,
        BeforeApp = 1,
        BeforeSlot = 2,
        App = 3,
        Slot = 4,
    }

    /// <summary>Below 0 once there is nothing left to wait for.</summary>
    long RemainSeconds => type switch
    {
        MaintenanceType.BeforeApp or MaintenanceType.BeforeSlot => currentData!.start - GlobalTime.Instance.GetTimeStamp(),
        MaintenanceType.App => currentData!.end - GlobalTime.Instance.GetTimeStamp(),
        _ => -1,
    };

    public void Open(MaintenanceData? data, Action? onComplete)
    {
        message.Content = "";
        openedAt = Clock.RealNow;
        this.onComplete = onComplete;
        // Has to come before the countdown starts, whose first round reads type and currentData.
        UpdateData(data);
        countdown = StartRoutine(CountDown());
    }

    /// <summary>Takes effect with the next second.</summary>
    public void UpdateData(MaintenanceData? data)
    {
        currentData = data;
        // Type None makes RemainSeconds -1, so the countdown closes the popup without loading a
        // scene.
        if (data is null)
        {
            type = MaintenanceType.None;
            return;
        }
        bool hasBegun = GlobalTime.Instance.GetTimeStamp() >= data.start;
        // With start 1000 and end 4600, a fresh popup for the app is BeforeApp at 900 with 100
        // seconds left, and App at 1000 with 3600. One that is already BeforeApp stays so and
        // closes once the start has passed. Slot has no time left, so its countdown closes at
        // once.
        type = data.id == MaintenanceData.ID_APP
            // Whoever was told of it in the game leaves that first, and meets it at the title.
            ? hasBegun && type != MaintenanceType.BeforeApp ? MaintenanceType.App : MaintenanceType.BeforeApp
            : hasBegun ? MaintenanceType.Slot : MaintenanceType.BeforeSlot;
    }

    public override void Close()
    {
        base.Close();
        // A countdown still waiting would otherwise wake, find type None and call Close again.
        StopRoutine(countdown);
        (Action? callback, MaintenanceType ended) = (onComplete, type);
        (onComplete, type, currentData) = (null, MaintenanceType.None, null);
        callback?.Invoke();
        if (ended == MaintenanceType.BeforeApp)
            SceneSystem.LoadIntro();
        else if (ended is MaintenanceType.BeforeSlot or MaintenanceType.Slot)
            SceneSystem.LoadLobby();
    }

    bool HasBeenRead()
    {
        // The start time serves as the mark of what was read: the same announcement opened again
        // is a sign at once, one with another start has to be read anew.
        if (Clock.RealNow - openedAt >= ReadingTime)
            MaintenanceSystem.Instance.ReadStart = currentData!.start;
        return MaintenanceSystem.Instance.ReadStart == currentData!.start;
    }

    void ShowAsSign(bool isSign)
    {
        window.OrNull()?.SetActive(!isSign);
        sign.OrNull()?.SetActive(isSign);
        // The sign takes only the part from the color tag on, so each format needs that tag.
        signText.OrNull()?.Content = message.Content[message.Content.IndexOf("<color", StringComparison.Ordinal)..].Replace(INDENT, "");
    }

    IEnumerator CountDown()
    {
        for (long seconds = RemainSeconds; seconds >= 0; seconds = RemainSeconds)
        {
            message.Content = string.Format(CultureInfo.InvariantCulture, type switch
            {
                MaintenanceType.BeforeApp => FORMAT_BEFORE_APP,
                MaintenanceType.BeforeSlot => FORMAT_BEFORE_SLOT,
                _ => FORMAT_APP,
            }, seconds.ToHMS());
            // HasBeenRead is asked only for the two announcements.
            ShowAsSign(type is MaintenanceType.BeforeApp or MaintenanceType.BeforeSlot && HasBeenRead());
            yield return second;
        }
        Close();
    }
}
