/*
 * Shows the detail of one log as plain text or, for JSON, as a choice between the original and an
 * indented form. Draw stores the message and its mode, then UpdateTab and UpdateText derive the
 * view from them; a tab click changes the chosen tab and runs the same two. Draw doesn't activate
 * the object, while Close hides it.
 */
namespace SlotGame.DeveloperTools;

using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Pelmora.Engine;

/// <summary>Shows the stack trace of a message, or the JSON in it.</summary>
public sealed class LogContentsDetailView : Component
{
    static readonly JsonSerializerOptions indented = new() { WriteIndented = true, IndentSize = 4, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public Text text;
    public ScrollView scrollRect;
    public VisibleToggle originalTab;
    public VisibleToggle prettyTab;

    Mode currentMode;
    /// <summary>
    /// Kept from one Draw to the next, so a reader who chose Original gets it for later JSON too.
    /// </summary>
    Tab currentJsonTab = Tab.Pretty;
    string currentMessage = "";
    Action<string>? onDispatchMessage;

    enum Mode
    {
        Normal = 0,
        Json = 1,
    }

    enum Tab
    {
        Original = 0,
        Pretty = 1,
    }

    /// <summary>
    /// The chosen tab counts in Json mode alone; a stack trace is shown as it is even while Pretty
    /// is chosen.
    /// </summary>
    bool IsPretty => currentMode == Mode.Json && currentJsonTab == Tab.Pretty;

    public void Draw(LogContents.LogStatus status, string message, Action<string> onDispatchMessage)
    {
        currentMode = status == LogContents.LogStatus.Json ? Mode.Json : Mode.Normal;
        currentMessage = message;
        this.onDispatchMessage = onDispatchMessage;
        UpdateTab();
        UpdateText();
    }

    public void Close() => SceneObject.SetActive(false);

    public void OnOriginalTabClicked() => Choose(Tab.Original);

    public void OnPrettyTabClicked() => Choose(Tab.Pretty);

    /// <summary>
    /// Copies the text as shown, so indented JSON is copied with its indents. The callback is null
    /// until the first Draw.
    /// </summary>
    public void CopyToClipboard()
    {
        text.Content.CopyToClipboard();
        onDispatchMessage?.Invoke(LogContents.Copied);
    }

    public void UpdateTab()
    {
        prettyTab.SceneObject.SetActive(currentMode == Mode.Json);
        prettyTab.IsOn = IsPretty;
        originalTab.IsOn = !IsPretty;
    }

    public void UpdateText()
    {
        text.Content = IsPretty ? Indent(currentMessage) : currentMessage;
        // Stopped before the jump to the top, so that a scroll begun on the former text doesn't
        // carry on.
        scrollRect.Stop();
        scrollRect.content.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Not everything between braces is JSON; that stays as it is.</summary>
    static string Indent(string json)
    {
        try { return JsonNode.Parse(json)!.ToJsonString(indented); }
        catch (JsonException) { return json; }
    }

    void Choose(Tab tab)
    {
        if (currentMode != Mode.Json || tab == currentJsonTab)
            return;
        currentJsonTab = tab;
        UpdateTab();
        UpdateText();
    }
}
