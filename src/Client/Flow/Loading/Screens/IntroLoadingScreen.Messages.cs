/*
 * Tells the player by a line and a counter how far loading has come. OnLoading stays on one entry
 * of loadingMessages for as many steps as its count says, then moves to the next; StartMessages
 * goes back to the first whenever a step list is set up.
 */
namespace Keltro.LoadingScreen;

using System.Globalization;
using Pelmora.Engine;

partial class IntroLoadingScreen
{
    const string loadingCompleteMessage = "Ready to go on a trip to PELMORA CASINO.";

    /// <summary>Together they stand for every step but the last.</summary>
    public List<LoadingMessage> loadingMessages = [];
    public Text message;

    int loadingMessageMainIndex;
    int loadingMessageSubIndex;

    protected override void OnLoading(BaseLoadingItem item)
    {
        if (item is SceneLoadingItem)
        {
            message.Content = loadingCompleteMessage;
            return;
        }
        // Steps beyond the sum of all counts leave the last line standing.
        if (loadingMessageMainIndex >= loadingMessages.Count)
            return;
        LoadingMessage current = loadingMessages[loadingMessageMainIndex];
        loadingMessageSubIndex++;
        // An entry with count 3 shows (1/3), (2/3) and (3/3); the next step begins the following
        // entry at 1.
        message.Content = string.Create(CultureInfo.InvariantCulture, $"{current.message}({loadingMessageSubIndex}/{current.count})");
        if (loadingMessageSubIndex < current.count)
            return;
        loadingMessageMainIndex++;
        loadingMessageSubIndex = 0;
    }

    void StartMessages() => loadingMessageMainIndex = loadingMessageSubIndex = 0;

    /// <summary>A line for the next so many steps.</summary>
    [AuthoredRecord]
    public sealed class LoadingMessage
    {
        public string message = "";
        public int count = 1;
    }
}
