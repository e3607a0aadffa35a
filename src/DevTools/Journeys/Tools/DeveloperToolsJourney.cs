/*
 * Works through the developer overlay as a user would, first in the lobby and then at machines.
 * Run opens the overlay and goes through speed, log, actions and system before VisitMachines takes
 * over. Choose, Tap and Type do the handling for all parts of the class. Each step starts from the
 * panels and settings that the one before has left, so their order matters.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame;
using SlotGame.DeveloperTools;

/// <summary>Uses every panel of the overlay by touch and keys, over the real game.</summary>
public sealed partial class DeveloperToolsJourney(Traveller player) : Journey(player)
{
    /// <summary>
    /// Set in Run after the login; the steps that read it must come later.
    /// </summary>
    DeveloperOverlay overlay;

    public override void Run()
    {
        LogInAsGuest();
        // The overlay isn't open yet. Nothing is checked, but an error logged because of this key
        // would end the journey.
        Tap(Key.Digit1);
        overlay = DeveloperOverlay.Open();
        Player.Look("the narrow menu", 1);
        Player.Press(">>>", 5);
        // The default of 0 makes the check fail when nothing has been stored.
        Player.Check("the stored width", 1, Preferences.Get("dtv_size_con", 0));
        ChangeSpeed();
        ReadLog();
        RunActions();
        Player.Press("System", 1);
        Player.Check("the bundles are listed", true, overlay.system.systemText.Content.Contains(" - effect hash: ", StringComparison.Ordinal));
        Player.Look("system");
        Tap(Key.BackQuote);
        Player.Check("a panel after the back quote", false, overlay.system.IsOn);
        Player.Press("<<<", 1);
        VisitMachines();
    }

    static T Panel<T>() where T : Component => SceneObject.FindFirst<T>()!;

    static IEnumerable<string> WordsIn(Component part) => part.GetComponentsInChildren<Text>().Select(text => text.Content);

    void Choose(string id) => Player.Press($"the item {id}", SceneObject.FindAll<DeveloperToolsMenuItem>().First(item => item.ID == id), 1);

    /// <summary>
    /// Holds the key long enough for frames to see it down. The release is not waited for, so the
    /// game notices it only when the journey next steps.
    /// </summary>
    void Tap(Key key)
    {
        Player.Host.Input.SetKey(key, true);
        Player.Pass(0.05);
        Player.Host.Input.SetKey(key, false);
    }

    void Type(TextField field, string words)
    {
        Player.Press("the field", field, 1);
        Player.Host.Input.Type(words);
        Player.Pass(0.05);
    }

    void ChangeSpeed()
    {
        void CheckPace(float expected)
        {
            double game = Clock.Now, real = Clock.RealNow;
            Player.Pass(0.5);
            // Rounding to one decimal absorbs uneven frames: 1.01 game seconds in 0.5 real ones
            // still count as 2. The cast gives both sides the same type for Equals.
            Player.Check("game seconds in a real one", expected, (float)Math.Round((Clock.Now - game) / (Clock.RealNow - real), 1));
        }

        Player.Press("Speed", 1);
        Player.Press("x 2", 1);
        CheckPace(2);
        Player.Look("speed");
        Player.Press("Pause", 1);
        CheckPace(0);
        Player.Press("Resume", 1);
        // Resume must bring back the speed from before the pause, not normal speed.
        CheckPace(2);
        overlay.timeScale.timeScaleSlider.Value = 0.125f;
        Player.Pass(0.05);
        // The speed is kept to two decimals, and 0.125 lies midway, so it has to come out as 0.12.
        Player.Check("the dragged speed", 0.12f, Clock.Scale);
        Player.Press("x 1", 1);
    }

    void ReadLog()
    {
        LogContents log = overlay.log;
        Player.Press("Log", 1);
        Player.Press("Clear", 1);
        // Goes through the thread pool, so the log may have to take an entry from another thread.
        // Wait keeps the three entries in order.
        Task.Run(() => Log.Info("Answer {\"coin\":5,\"list\":[1,2]} came")).Wait();
        Log.Warning("A warning with {\"json\":1}");
        Log.Info(string.Join(' ', Enumerable.Repeat("A message that needs several lines.", 12)));
        Player.Look("log", 0.1);
        Player.Check("the counters", "2 1 0", $"{log.messageCountText.Content} {log.warningCountText.Content} {log.errorCountText.Content}");
        Type(log.searchInputField, "ANSWER");
        // The search ignores case, so ANSWER finds the one "Answer" row. Shortcuts must be off
        // while the field is in use, or typed words would set them off.
        Player.Check("rows that are found", (1, true), (log.GetItemsCount(), DeveloperToolsContents.ignoreShortcut));
        Player.Press("the row", log.listView.GetActiveItem(0)!, 1);
        Player.Check("the JSON", "{\n    \"coin\": 5,\n    \"list\": [\n        1,\n        2\n    ]\n}", log.detailView.text.Content);
        Player.Look("a message with JSON");
        Player.Press("Close", 1);
        Player.Press("Write", 1);
        // Single demands exactly one log file in the folder. It has to end with the "Answer" entry
        // although two more were logged after it.
        Player.Check("the written log", true, File.ReadAllText(Directory.GetFiles(Folders.Root, "log_*.txt").Single()).EndsWith("]} came\n\n", StringComparison.Ordinal));
        // A filter left in place would hide the lines that follow from the row count.
        log.searchInputField.Content = "";

        for (int i = 0; i < LogContents.MAX_LOG_COUNT; i++)
            log.HandleLog($"Line {i}", "", LogLevel.Info);
        Player.Look("a full log", 0.1);
        // The list holds 2000 entries, so 2000 new lines push out the earlier ones, the warning
        // among them, and its counter falls to 0. The message counter stops at +999.
        Player.Check("a full log", "2000 +999 0", $"{log.GetItemsCount()} {log.messageCountText.Content} {log.warningCountText.Content}");
        Player.Check("its end is in sight", true, WordsIn(log.listView).Any(words => words.EndsWith("Line 1999", StringComparison.Ordinal)));
        Player.Press("Messages", 1);
        // Only messages are left in the list, so hiding them must empty it.
        Player.Check("rows without messages", 0, log.GetItemsCount());
    }

    void RunActions()
    {
        List<string> run = [];
        foreach (string id in (string[])["Sea/Feed", "Coins/Take", "Coins/Give"])
        {
            BoundEvent action = new();
            action.Add(() => run.Add(id));
            TestActionSystem.Instance.Add(new TestActionInfo(id, id.Split('/')[0], id.Split('/')[1], "", action));
        }
        TestActionContents actions = overlay.testActions;
        Player.Press("Actions", 1);
        Player.Press("Coins", 1);
        // Take was added before Give, so the panel has to sort them, and Feed is missing because
        // it belongs to Sea.
        Player.Check("the order of actions", "Give Take", string.Join(' ', WordsIn(actions.actionItemRoot)));
        Player.Press("Take", 1);
        // Single also proves that one press ran the action just once.
        Player.Check("what was run, and where", "Coins/Take Coins", $"{run.Single()} {actions.recentCategory.ID}");
        Player.Look("actions");
        TestActionSystem.Instance.Remove("Coins/Take");
        TestActionSystem.Instance.Remove("Coins/Give");
        // With both its actions gone, Coins can't stay chosen: the panel must show Feed from Sea
        // and hide the recent category.
        Player.Check("what is left", ("Feed", false), (WordsIn(actions.actionItemRoot).Single(), actions.recentCategory.SceneObject.ActiveSelf));
    }
}
