/*
 * Collects log entries, sorts them into messages, warnings and errors, and shows those that pass
 * the toggles and the search. Receive runs on the thread that wrote the entry and merely queues
 * it; Update drains the queue into HandleLog, which changes the lists, counters and texts.
 * totalLogList holds what is kept, and currentLogList is its filtered part in the same order,
 * which Export reads and DropOldest relies on. The detail view, toggles and count texts must be
 * set before Awake, which uses them.
 */
namespace SlotGame.DeveloperTools;

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Pelmora.Engine;
using SlotGame.IO;

/// <summary>Keeps the latest messages of the log from the moment it is made, whether it is open or not.</summary>
public sealed partial class LogContents : DeveloperToolsContents
{
    public const int MAX_LOG_COUNT = 2000, MAX_COUNT_TEXT = 999;
    internal const string Copied = "Copied to clipboard.";
    const float NoticeSeconds = 1.5f;

    /// <summary>The listener and the log's own two calls are of no interest.</summary>
    const int OwnFrames = 3;

    public LogContentsDetailView detailView;
    public Toggle messageToggle;
    public Text messageCountText;
    public Toggle warningToggle;
    public Text warningCountText;
    public Toggle errorToggle;
    public Text errorCountText;
    public TextField searchInputField;
    public SceneObject messagePopup;
    public Text messagePopupText;

    /// <summary>Server and downloads write from threads of their own.</summary>
    readonly ConcurrentQueue<(string Text, string Trace, LogLevel Level)> arrived = new();
    readonly List<Log> totalLogList = [];
    readonly List<Log> currentLogList = [];
    string currentSearchText = "";
    bool isMessageFilterOn, isWariningFilterOn, isErrorFilterOn;
    int messageCount, warningCount, errorCount;

    public enum LogStatus
    {
        Normal = 0,
        Error = 1,
        warning = 2,
        Json = 3,
    }

    /// <summary>
    /// Caps the text, not the counter: 999 gives "999", 1000 gives "+999".
    /// </summary>
    public static string GetCountText(int count) => count > MAX_COUNT_TEXT ? $"+{MAX_COUNT_TEXT}" : $"{count}";

    public override void Initialize() => listView.ItemProvider = this;

    public override void SetActive(bool isOn)
    {
        base.SetActive(isOn);
        if (IsOn)
        {
            UpdateFilters();
            HideMessagePopup();
            listView.ReactivateAllItems();
            ShowLastRow();
        }
        else
        {
            detailView.Close();
            ignoreShortcut = false;
        }
    }

    /// <summary>
    /// Errors and warnings keep their stack trace as detail. At other levels the message is
    /// searched for text in braces, and a match becomes the detail in place of the trace, with
    /// status Json.
    /// </summary>
    public void HandleLog(string logString, string stackTrace, LogLevel type)
    {
        // Room is made before the new log is added, so the list does not grow past MAX_LOG_COUNT.
        if (totalLogList.Count >= MAX_LOG_COUNT)
            DropOldest();
        (LogStatus status, string detail) = type switch
        {
            LogLevel.Error => (LogStatus.Error, stackTrace),
            LogLevel.Warning => (LogStatus.warning, stackTrace),
            _ => JsonPattern().Match(logString) is { Success: true } json ? (LogStatus.Json, json.Value) : (LogStatus.Normal, stackTrace),
        };
        Log log = new($"[{LocalTime("HH:mm:ss")}] ", status, logString, detail);
        totalLogList.Add(log);
        CounterOf(status)++;
        ShowCounts();
        if (IsValidLogWithFilters(log))
            currentLogList.Add(log);
        if (IsOn && !isScrollLock)
            ShowLastRow();
    }

    public bool IsSearchMode() => currentSearchText != "";

    public void Search(string text)
    {
        // Matching ignores case anyway; lowering here lets "Spin" after "spin" count as the same
        // search and skips the rebuild.
        string wanted = text.ToLowerInvariant();
        if (wanted == currentSearchText)
            return;
        currentSearchText = wanted;
        UpdateLogListWithFilters();
    }

    /// <summary>
    /// Used both for a single new log and for a full rebuild, so the two agree. A log with an empty
    /// message passes the search and is judged by its toggle alone.
    /// </summary>
    public bool IsValidLogWithFilters(Log log)
    {
        if (IsSearchMode() && log.message != "" && !log.message.Contains(currentSearchText, StringComparison.OrdinalIgnoreCase))
            return false;
        return log.status switch
        {
            LogStatus.Normal or LogStatus.Json => isMessageFilterOn,
            LogStatus.warning => isWariningFilterOn,
            LogStatus.Error => isErrorFilterOn,
            _ => false,
        };
    }

    /// <summary>
    /// Copies the toggles into the flags without touching currentLogList; UpdateFiltersAndLogList
    /// does both, in the order needed.
    /// </summary>
    public void UpdateFilters()
    {
        isMessageFilterOn = messageToggle.IsOn;
        isWariningFilterOn = warningToggle.IsOn;
        isErrorFilterOn = errorToggle.IsOn;
        ShowCounts();
    }

    public void UpdateLogListWithFilters()
    {
        currentLogList.Clear();
        currentLogList.AddRange(totalLogList.Where(IsValidLogWithFilters));
        listView.ResetAllItems();
        ShowLastRow();
    }

    public void UpdateFiltersAndLogList()
    {
        UpdateFilters();
        UpdateLogListWithFilters();
    }

    public void Clear()
    {
        totalLogList.Clear();
        currentLogList.Clear();
        listView.ResetAllItems();
        ResetCount();
        ShowCounts();
    }

    public void ResetCount() => messageCount = warningCount = errorCount = 0;

    public void CopyToClipboard()
    {
        Export().CopyToClipboard();
        ShowMessagePopup(Copied);
    }

    public void WriteToFile()
    {
        string fileName = $"log_{LocalTime("yyMMddHHmm")}.txt";
        ShowMessagePopup(FileIO.WriteStringToFile(Export(), fileName) ? $"Wrote logs to a file named {fileName}." : $"Couldn't write {fileName}.");
    }

    /// <summary>
    /// Cancelling the pending call first gives a second notice its full 1.5 seconds; otherwise the
    /// first one's timer would hide it early.
    /// </summary>
    public void ShowMessagePopup(string text)
    {
        CancelCalls(nameof(HideMessagePopup));
        messagePopupText.Content = text;
        messagePopup.SetActive(true);
        CallLater(nameof(HideMessagePopup), NoticeSeconds);
    }

    public void HideMessagePopup()
    {
        CancelCalls(nameof(HideMessagePopup));
        messagePopup.SetActive(false);
    }

    /// <summary>
    /// From here on entries are queued, whether the log is open or not. OnDestroy takes the handler
    /// off again, as the static event would otherwise keep this object referenced.
    /// </summary>
    protected override void Awake()
    {
        detailView.Close();
        UpdateFilters();
        Pelmora.Engine.Log.Written += Receive;
    }

    protected override void Update()
    {
        if (IsOn)
        {
            ignoreShortcut = searchInputField.IsFocused;
            // Scrolling away from the last row locks the list, so new logs no longer pull it down.
            // An empty list has no last row and counts as unlocked.
            isScrollLock = currentLogList.Count > 0 && !listView.IsItemActive(currentLogList.Count - 1);
        }
        // The count is taken once, so entries that arrive during the loop wait for the next Update
        // and a busy writer can't hold up the frame.
        for (int waiting = arrived.Count; waiting > 0 && arrived.TryDequeue(out var entry); waiting--)
            HandleLog(entry.Text, entry.Trace, entry.Level);
    }

    protected override void OnDestroy() => Pelmora.Engine.Log.Written -= Receive;

    [GeneratedRegex("""\{[{}\w":,-_\[\] ]*\}""")]
    private static partial Regex JsonPattern();

    static string LocalTime(string format) => Clock.UtcNow.ToLocalTime().ToString(format, CultureInfo.InvariantCulture);

    /// <summary>An exception brings the trace that matters in its own text.</summary>
    void Receive(LogEntry entry)
    {
        // Splits at the first stack line: "Boom\n   at X" becomes message "Boom" and trace "   at
        // X", the line break being dropped. Without one, the trace has to be taken here, since the
        // writer's stack is gone by the time Update runs.
        int trace = entry.Text.IndexOf("\n   at ", StringComparison.Ordinal);
        arrived.Enqueue(trace < 0
            ? (entry.Text, new StackTrace(OwnFrames).ToString(), entry.Level)
            : (entry.Text[..trace], entry.Text[(trace + 1)..], entry.Level));
    }

    void DropOldest()
    {
        Log oldest = totalLogList[0];
        totalLogList.RemoveAt(0);
        ref int counter = ref CounterOf(oldest.status);
        counter = Math.Max(0, counter - 1);
        // currentLogList keeps the order of totalLogList, so the oldest log can stand there at
        // index 0 or not at all. Records compare by value, and two equal messages in one second
        // would be equal, hence the reference check.
        if (currentLogList.Count == 0 || !ReferenceEquals(currentLogList[0], oldest))
            return;
        currentLogList.RemoveAt(0);
        if (!isScrollLock)
            listView.RemoveItemInfo(0);
    }

    /// <summary>
    /// Returns a reference to the field, so that HandleLog and DropOldest change the counter
    /// itself. Normal and Json share messageCount.
    /// </summary>
    ref int CounterOf(LogStatus status) => ref status == LogStatus.Error ? ref errorCount : ref status == LogStatus.warning ? ref warningCount : ref messageCount;

    void ShowCounts()
    {
        messageCountText.Content = GetCountText(messageCount);
        warningCountText.Content = GetCountText(warningCount);
        errorCountText.Content = GetCountText(errorCount);
    }

    /// <summary>
    /// Takes the filtered list, so the clipboard and the file hold what the toggles and the search
    /// let through, without the details.
    /// </summary>
    string Export() => string.Concat(currentLogList.Select(log => $"{log.time}{log.message}\n"));

    /// <param name="detail">The stack trace, or the JSON that was found in the message.</param>
    public sealed record Log(string time, LogStatus status, string message, string detail)
    {
        public bool HasDetail() => detail != "";
    }
}
