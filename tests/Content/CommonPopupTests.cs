/*
 * Opens popups from SlotCommon.Bundle in a headless world and runs the clock until PopupSystem
 * counts none, with and without a press on their main button. Two more tests compare the sounds of
 * the result popups and read what the buy button shows. The constructor has to set up the layer
 * and PopupSystem before Open is called. Logged errors gather during a test, and Dispose turns
 * them into a failure.
 */
namespace Pelmora.Content.Tests;

using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The popups that every machine waits for go, whether the player does something or not.</summary>
public sealed class CommonPopupTests : IDisposable
{
    const double Patience = 20;

    readonly HeadlessHost host = new();
    readonly List<string> errors = [];

    public CommonPopupTests()
    {
        Log.ToConsole = false;
        // Log is static and outlives this instance, so Dispose has to take the handler off again.
        Log.Written += Note;
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
    }

    public static TheoryData<string> Popups => [.. Templates.Where(t => t.GetComponent<PopupBehaviour>() is not null).Select(t => t.Name)];

    static IReadOnlyList<SceneObject> Templates => ContentCheck.TemplatesOf(SlotCommon.Bundle);

    [Theory, MemberData(nameof(Popups))]
    public void A_popup_goes_by_itself(string name)
    {
        Open(name);
        Assert.True(host.RunUntil(() => PopupSystem.Instance.Count == 0, Patience), $"{name} stays");
    }

    [Theory, MemberData(nameof(Popups))]
    public void A_press_ends_a_popup_at_any_time(string name)
    {
        // Open has already run 0.3 s, so the presses come about 2.9 and 4.3 s after opening.
        foreach (double seconds in (double[])[2.6, 4])
        {
            PopupBehaviour popup = Open(name);
            host.Run(seconds);
            // Null means that nothing is pressed: the popup then has to be gone within the same
            // short wait by itself.
            Button? main = popup switch
            {
                BigWinPopup win => win.confirm,
                ExtraSpinPopup => null,
                FreeSpinPopup free => free.start,
                ResultWinPopup result => result.confirm,
                ResultLosePopup result => result.confirm,
                _ => null,
            };
            // By now the popup may have closed by itself, and its button with it.
            if (popup.Exists())
                main?.clicked.Invoke();
            // A keno popup may take its own closing delay on top of the one second that the others
            // get.
            double lastBall = (popup as KenoWinPopup)?.closeDelayTime ?? 0;
            Assert.True(host.RunUntil(() => PopupSystem.Instance.Count == 0, 1 + lastBall), $"{name} stays after {seconds} s");
        }
    }

    [Fact]
    public void Free_spins_that_won_nothing_end_without_the_fanfare_of_the_others()
    {
        var won = (ResultWinPopup)Open(SlotMachine.POPUP_NAME_RESULT_WIN);
        var lost = (ResultLosePopup)Open(SlotMachine.POPUP_NAME_RESULT_LOSE);
        Assert.NotEqual(won.beginSound!.AudioClip!.Name, lost.soundPlayer.AudioClip!.Name);
    }

    [Fact]
    public void The_buy_button_tells_what_is_missing()
    {
        BuyFeatureUI shop = ContentCheck.TemplatesOf(CommonGallery.Bundle).First(t => t.Name == "Parts").Copy().GetComponentInChildren<BuyFeatureUI>()!;
        // Flags stay set from one Look to the next, so the order matters. The last look sets only
        // "unlock" and still shows the price, because "enoughCoin" was set in the second.
        Assert.Equal(["lock", "price", "price veil", "lock", "price"],
            [Look(), Look(("unlock", true), ("enoughCoin", true)), Look(("spin", true)), Look(("spin", false), ("unlock", false)), Look(("unlock", true))]);

        string Look(params (string Flag, bool IsOn)[] flags)
        {
            foreach ((string flag, bool isOn) in flags)
                shop.SetState(flag, isOn);
            host.Run(0.2);
            Transform parts = shop.normalRoot.Transform;
            // Names the active parts in a fixed order, with "bet" reported as "lock"; a price
            // under an active veil reads "price veil".
            return string.Join(' ', new[] { ("bet", "lock"), ("price", "price"), ("veil", "veil") }.Where(p => parts.FindChild(p.Item1)!.SceneObject.ActiveSelf).Select(p => p.Item2));
        }
    }

    public void Dispose()
    {
        // The host goes first, while Note still listens, so errors logged during its disposal
        // count too. The assertion comes last, so that a failure can't keep the static state from
        // being cleaned up.
        host.Dispose();
        BuiltIn.Clear();
        Log.Written -= Note;
        Assert.Equal("", string.Join('\n', errors));
    }

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            errors.Add(entry.Text);
    }

    PopupBehaviour Open(string name)
    {
        // The popup is opened by name, so its template has to be registered under that name first.
        BuiltIn.Add(name, Templates.First(t => t.Name == name));
        PopupObject<PopupBehaviour> popup = PopupSystem.Instance.Open<PopupBehaviour>(name)!.OnInitialize(shown => CommonGallery.Fill(shown));
        host.Run(0.3);
        return popup.GetPopup()!;
    }
}
