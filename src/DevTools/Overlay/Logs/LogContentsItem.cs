/*
 * Shows one log as a coloured row and passes its status and detail to onClick when clicked. The
 * list and text must be set before Message, whose setter sizes the row from both.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using LogStatus = LogContents.LogStatus;

/// <summary>A row of the log, as high as its message needs.</summary>
public sealed class LogContentsItem : Component
{
    const float ShareOfList = 0.96f;
    static readonly Color COLOR_ERROR = new(1, 0, 0), COLOR_WARNING = new(1, 235 / 255f, 4 / 255f), COLOR_NORMAL = Color.White, COLOR_JSON = new(0, 1, 1);

    public Action<LogStatus, string>? onClick;
    public Text text;
    public RectTransform list;

    public LogStatus Status
    {
        get;
        set
        {
            field = value;
            text.Color = value switch
            {
                LogStatus.Error => COLOR_ERROR,
                LogStatus.warning => COLOR_WARNING,
                LogStatus.Json => COLOR_JSON,
                _ => COLOR_NORMAL,
            };
        }
    }

    public string Message
    {
        get => text.Content;
        set
        {
            // The width comes first, because the text wraps at the width it gets from the row.
            // With margins of 4 above and below, SizeDelta.Y is -8, so a text measured at 40 makes
            // a row of 48.
            text.Content = value;
            UpdateWidth();
            // The text fills the row but for a margin, by which its size differs.
            RectTransform.SetHeight(text.Measure(value, text.RectTransform.Size.X).Y - text.RectTransform.SizeDelta.Y);
        }
    }

    public string Detail { get; set; } = "";

    /// <summary>
    /// A log without detail has nothing to open, so its click is ignored.
    /// </summary>
    public void OnClickHandler()
    {
        if (Detail != "")
            onClick?.Invoke(Status, Detail);
    }

    /// <summary>
    /// Repeated in Update to follow the list when it changes size; a list 1000 wide gives a row of
    /// 960.
    /// </summary>
    public void UpdateWidth() => RectTransform.SetWidth(list.Size.X * ShareOfList);

    protected override void Update() => UpdateWidth();
}
