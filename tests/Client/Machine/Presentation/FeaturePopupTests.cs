/*
 * Tests the popups that announce a feature, offer a choice or celebrate a win: what they show,
 * which presses count and when they close. Show builds a template, lets the test author it, opens
 * it through Queue and returns the live popup once its opening events are dropped from the Story.
 * Tests then press buttons or let time run. Run returns what was told meanwhile, while TimeToClose
 * measures how long the popup stays. The expected "closing:it close:it" comes from Watch, which
 * names the popup "it".
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What machines announce and celebrate in popups, and when these go.</summary>
public class FeaturePopupTests : PopupTest
{
    T Show<T>(Action<T> initialize, Action<T>? author = null) where T : PopupBehaviour, new()
    {
        T template = Template<T>(typeof(T).Name);
        if (template is FeaturePopup feature)
        {
            feature.popupAutoCloser = feature.SceneObject.AddComponent<PopupAutoCloser>();
            feature.popupAutoCloser.type = PopupClosingType.External;
        }
        // The test's own parts are set before Wired.Fill, and both before the queue opens the
        // popup from this template.
        author?.Invoke(template);
        Wired.Fill(template, template.Transform);
        PopupObject<T> popup = Watch(Queue.Open<T>(template.Name)!, "it").OnInitialize(initialize);
        // Three steps let the popup open. Its events are then thrown away, so a test reads only
        // what it causes itself.
        Host.Step(3);
        Story.Take();
        return popup.GetPopup()!;
    }

    /// <summary>Seconds until the popup has closed, or nothing.</summary>
    double? TimeToClose()
    {
        float from = Clock.Now;
        // Gives up after 20 seconds, which is well beyond the 10 that the popups here wait before
        // they act alone.
        return Host.RunUntil(() => Queue.Count == 0, 20) ? Clock.Now - from : null;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FreeSpinsGoOnByThemselvesIfTheyMay(bool enableAutoClose)
    {
        FreeSpinPopup popup = Show<FreeSpinPopup>(p => p.Initialize(12, enableAutoClose, true, true));
        Assert.Equal("12", popup.freeSpinCountText.Content);
        // With auto close the popup goes after 10 seconds; without it, it outlasts the whole 20
        // and waits for the start button.
        if (enableAutoClose)
        {
            Assert.Equal(10, TimeToClose()!.Value, 0.15);
            return;
        }
        Assert.Null(TimeToClose());
        popup.start!.clicked.Invoke();
        Assert.Equal("closing:it close:it", Run(0.1));
    }

    [Fact]
    public void ACountCanClimbCharacterByCharacter()
    {
        FreeSpinPopup popup = Show<FreeSpinPopup>(p => p.Initialize(12, false, false, false), p =>
        {
            p.freeSpinTextType = FreeSpinPopup.FreeSpinTextType.TextList;
            p.freespinTextList = [.. Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", p.Transform, rect: true).AddComponent<Text>())];
            p.firstCalibrations = [new() { character = "-", offsetX = 99 }, new() { character = "+", offsetX = 5 }];
        });
        // Twelve becomes "+", "1" and "2", and the fourth text stays hidden. Only the calibration
        // for the first character shown, "+", applies, and it moves the whole row: without its 5
        // the places would be -100, 0 and 100.
        Assert.Equal("+(-95,0) 1(5,10) 2(105,20)", string.Join(' ', popup.freespinTextList.Where(text => text.SceneObject.ActiveSelf).Select(
            text => $"{text.Content}({text.Transform.LocalPosition.X},{text.Transform.LocalPosition.Y})")));
    }

    [Fact]
    public void ACountCanBeAPicture()
    {
        FreeSpinPopup popup = Show<FreeSpinPopup>(p => p.Initialize(12, false, false, false), p =>
        {
            p.freeSpinTextType = FreeSpinPopup.FreeSpinTextType.VisibleToggle;
            p.visibleToggle = p.SceneObject.AddComponent<VisibleToggle>();
            p.visibleToggle.targets = [.. new[] { "8", "12", "20" }.Select(name => new SceneObject(name, p.Transform))];
        });
        // The object whose name equals the count is the one left active.
        Assert.Equal("12", popup.visibleToggle!.ActiveObject!.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MusicIsHeldBackOnRequest(bool muteBgm)
    {
        FreeSpinPopup popup = Show<FreeSpinPopup>(p => p.Initialize(5, false, false, muteBgm), p => p.soundProof = p.SceneObject.AddComponent<Soundproof>());
        Assert.Equal(muteBgm, popup.soundProof!.Enabled);
    }

    /// <summary>
    /// The two callbacks differ in time: onChoiceClicked tells a press at once, the function given
    /// to Initialize tells the choice only when the popup closes.
    /// </summary>
    ChoicePopup ShowChoices() => Show<ChoicePopup>(p =>
    {
        p.onChoiceClicked.Add(e => Story.Add($"clicked:{e.index}"));
        p.Initialize(index => Story.Add($"chosen:{index}"), true, false);
    }, p =>
    {
        p.choices = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", p.Transform, rect: true).AddComponent<Button>())];
        p.selectedIndex = 1;
    });

    [Fact]
    public void OnlyTheFirstChoiceCounts()
    {
        ChoicePopup popup = ShowChoices();
        popup.choices[2].clicked.Invoke();
        // A press after the first is ignored, so the choice stays 2.
        popup.choices[0].clicked.Invoke();
        Assert.Equal("clicked:2", Story.Take());
        popup.Close();
        Assert.Equal("chosen:2 closing:it close:it", Run(0.1));
    }

    [Fact]
    public void WhoDoesntChooseGetsTheDefault()
    {
        ChoicePopup popup = ShowChoices();
        // The default, index 1, is clicked after about 10 seconds: not yet at 9.8, but by 10.2.
        Assert.Equal("", Run(9.8));
        Assert.Equal("clicked:1", Run(0.4));
        popup.Close();
        Assert.StartsWith("chosen:1", Run(0.1));
    }

    [Fact]
    public void AResultCountsUpAndIsCompleteWhenItCloses()
    {
        ResultWinPopup popup = Show<ResultWinPopup>(p => p.Initialize(50_000, false, () => Story.Add("share")));
        Host.Run(0.2);
        Assert.NotEqual("50,000", popup.coinsText.Content);
        popup.share!.clicked.Invoke();
        // Sharing leaves the popup open. The first confirm ends the count and closes; the second
        // must not close it again.
        popup.confirm!.clicked.Invoke();
        popup.confirm.clicked.Invoke();
        // The text is read before Run lets time pass, so the press itself has completed the
        // number.
        Assert.Equal(("50,000", "share closing:it close:it"), (popup.coinsText.Content, Run(0.1)));
    }

    [Fact]
    public void AResultThatNobodyClosesGoesByItself()
    {
        ResultWinPopup popup = Show<ResultWinPopup>(p => p.Initialize(50_000, true, null));
        // With no share action given there is nothing to press, so the button is hidden.
        Assert.False(popup.share!.SceneObject.ActiveSelf);
        Host.Run(0.45);
        Assert.Equal("50,000", popup.coinsText.Content);
        // Together with the 0.45 seconds above, the popup stays about 10 seconds.
        Assert.Equal(9.5, TimeToClose()!.Value, 0.2);
    }

    [Fact]
    public void ALostFeatureEndsWithOnePress()
    {
        ResultLosePopup popup = Show<ResultLosePopup>(p => p.Initialize(0, false));
        popup.confirm.clicked.Invoke();
        popup.confirm.clicked.Invoke();
        Assert.Equal("closing:it close:it", Run(0.1));
    }

    /// <summary>
    /// Without a jingle the counter's own 3 seconds hold and the popup stays 8. A jingle of 5
    /// seconds sets both the count and the stay to 5.
    /// </summary>
    [Theory]
    [InlineData(0, 8, 3)]
    [InlineData(5, 5, 5)]
    public void ABigWinCountsAndStaysAsLongAsItsJingle(float jingle, double open, float count)
    {
        BigWinPopup popup = Show<BigWinPopup>(p => p.Initialize(1000, true, null, true, Jingle(jingle)), p => p.coinsText = AddCounter(p));
        Assert.Equal(count, popup.TextDuration);
        Host.Run(count / 2);
        // Halfway through the count the number must be near half of 1000.
        Assert.InRange(popup.coinsText.text!.GetNumber(), 400, 600);
        // Half the count has already passed: 8 - 1.5 leaves 6.5 seconds, 5 - 2.5 leaves 2.5.
        Assert.Equal(open - count / 2, TimeToClose()!.Value, 0.15);
    }

    [Fact]
    public void ABigWinCanBeClosedEarlyButNotAtOnce()
    {
        BigWinPopup popup = Show<BigWinPopup>(p => p.Initialize(1000, true, () => Story.Add("share"), false, Jingle(5)), p =>
        {
            p.coinsText = AddCounter(p);
            p.buttonActivationDelay = 0.5f;
        });
        // Pressed before buttonActivationDelay is over, so nothing happens, and the press isn't
        // made up for later.
        popup.confirm!.clicked.Invoke();
        Assert.Equal("", Run(0.6));
        popup.share!.clicked.Invoke();
        // Sharing after the delay completes the number at once, though the jingle would have it
        // count for 5 seconds, and the popup remains open.
        Assert.Equal(("1,000", "share"), (popup.coinsText.text!.Content, Run(1)));
        popup.confirm.clicked.Invoke();
        popup.confirm.clicked.Invoke();
        Assert.Equal("closing:it close:it", Run(10));
    }

    /// <summary>
    /// Zero stands for no jingle and gives null, so the popup falls back on its own times.
    /// </summary>
    static WinSoundInfo? Jingle(float seconds) => seconds > 0 ? new WinSoundInfo { duration = seconds } : null;

    static SetNumberPlayer AddCounter(PopupBehaviour popup)
    {
        SetNumberPlayer counter = new SceneObject("coins", popup.Transform, rect: true).AddComponent<SetNumberPlayer>();
        (counter.duration, counter.text) = (3, counter.SceneObject.AddComponent<Text>());
        return counter;
    }
}
