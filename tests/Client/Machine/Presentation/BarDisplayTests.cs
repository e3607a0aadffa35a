/*
 * Checks what the bar displays for wins, totals, the summary, free spins and effects, and how it
 * slides off the screen. Most tests open the bar, play answers or dispatch events of the machine,
 * and then compare Wins, which puts the win of the spin and the total or summary into one line.
 * Many displays count or fade over time, so tests run the host for a set time and look for a value
 * in between before they check the final one. Where a machine needs other settings, they are given
 * to OpenWithBar, before the machine and the bar start.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>What the bar shows: coins and wins, the summary, free spins, and itself.</summary>
public class BarDisplayTests : BarTest
{
    /// <summary>What stands for the win of the spin and for that of the series, with numbers that count in brackets.</summary>
    string Wins() =>
        $"{(Shows(Bar.currentWinCoins) ? Bar.currentWinCoins.Content : "picture")} | {(Shows(Bar.winCoinsRoot) ? Bar.totalWinCoins.Content : Bar.summaryText.Content)}";

    [Fact]
    public void ASpinShowsItsWinAsTheTotal()
    {
        OpenWithBar();
        PlayOn();
        // Gives the displays time to settle before the first look.
        Host.Run(0.5);
        Assert.Equal(("picture | good luck", "10,000"), (Wins(), Bar.balanceText!.Content));
        Table.Answers.Enqueue(Win(400));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "HitNormalState");
        Host.Run(0.5);
        // Half a second into the hit, the total is still counting towards 400, so it must be
        // neither at its start nor at its end.
        Assert.InRange(Bar.GetTotalWinCoins(), 50, 350);
        PlayOn();
        Assert.Equal("picture | 400", Wins());
        Host.Run(0.5);
        // The 10,000 less the bet of 100 plus the win of 400. The balance gets half a second more
        // to arrive there.
        Assert.Equal("10,300", Bar.balanceText.Content);

        Machine.StartSpin();
        // The old total fades when the next spin starts. At 0.45 seconds it is half gone, and
        // after a full second the summary has its place and is opaque.
        Host.Run(0.45);
        Assert.InRange(Bar.winCoinsRoot.alpha, 0.1, 0.9);
        Host.Run(0.55);
        Assert.Equal(("picture | good luck", 1f), (Wins(), Bar.summaryRoot.alpha));
        PlayOn();
    }

    [Fact]
    public void FreeSpinsShowEachWinAndTheirTotal()
    {
        OpenWithBar();
        PlayOn();
        List<string> shown = [];
        // The machine also passes through the idle state between free spins, so this takes one
        // line per spin.
        Machine.OnStateChange.Add(state =>
        {
            if (state == "IdleState")
                shown.Add($"{Wins()} {(Bar.freespinRoot.ActiveSelf ? Bar.FreeSpinText.Content : "")}".Trim());
        });
        Spin(Free(200, 4, 4, true), Free(0, 3, 4), Free(300, 2, 4), Free(150, 1, 4), Free(0, 0, 4));
        // The 200 of the spin that wins the free spins isn't part of their total: the total is
        // blank after the first free spin, then 300, then 300 + 150 = 450. The last line has no
        // counter, because the free spins are over.
        Assert.Equal(["picture | 200 0/4", "picture |  1/4", "+ 300 | 300 2/4", "+ 150 | 450 3/4", "picture | 450"], shown);
    }

    /// <param name="told">What the machine tells the bar itself while the feature counts.</param>
    [Theory]
    [InlineData(null, "picture | 100", "picture | 350", "picture | 350", "picture | 350", "picture | 400")]
    [InlineData(120L, "picture | 100", "picture | 120", "picture | 120", "picture | 120", "picture | 120")]
    public void The_bar_counts_along_with_a_feature(long? told, params string[] expected)
    {
        // The sum is a text within the machine, and the ShownTotal beside it lets the bar follow
        // its number.
        OpenWithBar(authorMachine: machine => new SceneObject("sum", machine.Transform).AddComponent<Text>().SceneObject.AddComponent<ShownTotal>());
        PlayOn();
        Spin(Win(400));
        Text sum = Machine.GetComponentInChildren<ShownTotal>()!.GetComponent<Text>()!;
        Machine.DispatchTotalWinCoins(100, 0);
        List<string> shown = [];
        // Without a word from the machine, the sum is added to the 100 that stood there: 100 + 250
        // = 350. The 0 and the 90 would lower the total, so it stays. With 900 it would be 1,000,
        // but it stops at the 400 that the spin has won.
        foreach (long coins in (long[])[0, 250, 0, 90, 900])
        {
            // The machine's own total comes before the sum changes and takes precedence: 120
            // stays, whatever the sum does afterwards.
            if (coins > 0 && told is { } own)
                Machine.DispatchTotalWinCoins(own, 0);
            sum.SetNumber(coins, true);
            Host.Run(0.1);
            shown.Add(Wins());
        }
        Assert.Equal(expected, shown);
    }

    [Fact]
    public void A_sum_that_is_not_won_yet_leaves_the_bar_as_it_is()
    {
        OpenWithBar();
        PlayOn();
        Spin(Win(0));
        Host.Run(1);
        // The last spin won nothing, so a sum of 250 has no win behind it and the summary stays.
        Bar.ShowFeatureSum(250);
        Assert.Equal("picture | good luck", Wins());
    }

    [Fact]
    public void The_coins_that_a_link_holds_stay_on_the_bar_until_it_has_paid_them()
    {
        OpenWithBar();
        PlayOn();
        Bar.ShowHeldCoins(300);
        // A total of 0 would normally clear the display, but the held 300 outlast it. The real
        // total of 450 replaces them at once.
        Machine.DispatchTotalWinCoins(0, 0);
        Host.Run(1);
        Assert.Equal("picture | 300", Wins());
        Machine.DispatchTotalWinCoins(450, 0);
        Assert.Equal("picture | 450", Wins());
        // Held coins don't outlast the next spin, or its summary would stay hidden behind the 300.
        Bar.ShowHeldCoins(300);
        Spin(Win(0));
        Host.Run(1);
        Assert.Equal("picture | good luck", Wins());
    }

    [Fact]
    public void OnlyTheTotalStaysAfterFreeSpins()
    {
        // The delay keeps the machine in its end state long enough to see the bar change there;
        // the state is checked again after 0.8 seconds.
        OpenWithBar(authorMachine: machine => machine.freespinResultDelay = 1);
        PlayOn();
        foreach (SpinData answer in (SpinData[])[Free(0, 2, 2, true), Free(300, 1, 2), Free(150, 0, 2)])
            Table.Answers.Enqueue(answer);
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "FreespinEndState", 60);
        Assert.Equal("+ 150 | 450", Wins());
        // The 150 of the last free spin gives way to the picture, while the total of 300 + 150
        // remains, also after the machine has come to rest.
        Host.Run(0.8);
        Assert.Equal(("picture | 450", "FreespinEndState"), (Wins(), Machine.CurrentState));
        PlayOn();
        Host.Run(1);
        Assert.Equal("picture | 450", Wins());
    }

    [Fact]
    public void TheSummaryComesBackAfterFreeSpinsWithoutAWin()
    {
        OpenWithBar();
        PlayOn();
        // With a total of 0 there is nothing to keep on the bar, so the summary takes its place
        // again.
        Spin(Free(0, 2, 2, true), Free(0, 1, 2), Free(0, 0, 2));
        Host.Run(1);
        Assert.Equal("picture | good luck", Wins());
    }

    [Fact]
    public void TheSpinThatWinsFreeSpinsStillShowsTheSummary()
    {
        OpenWithBar();
        PlayOn();
        Table.Answers.Enqueue(Free(0, 2, 2, true));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == "SpinStopState");
        // A total of 0 arrives while the reels are stopping. The free spins haven't begun for the
        // player, so it mustn't blank the summary as it would within them.
        Machine.DispatchTotalWinCoins(0, 0);
        Host.Run(0.5);
        Assert.Equal("picture | good luck", Wins());
    }

    [Fact]
    public void AFadedPictureComesBackWhole()
    {
        OpenWithBar();
        PlayOn();
        Table.Answers.Enqueue(Free(0, 3, 3, true));
        Table.Answers.Enqueue(Free(300, 2, 3));
        Machine.StartSpin();
        // Stops at the start of the spin after the win of 300, with that win still on the bar,
        // because the picture changes places with it from here.
        Host.RunUntil(() => Shows(Bar.currentWinCoins) && Machine.CurrentState == "SpinStartState", 60);
        Host.Run(0.7);
        Assert.InRange(Bar.totalWinImage.Color.A, 0.1, 0.9);
        // The new win interrupts the fade. The picture must be opaque at once and not keep the
        // alpha that it had reached.
        Machine.DispatchWinCoins(0, 0, WinGrade.None, true);
        Assert.Equal(1, Bar.totalWinImage.Color.A);
    }

    /// <summary>
    /// A normal win bursts, and a mini win showers for as long as it counts, so with a duration of
    /// 0 it shows nothing. A big win has its popup instead.
    /// </summary>
    [Theory]
    [InlineData(WinGrade.Normal, 1, "burst")]
    [InlineData(WinGrade.Mini, 1, "shower ground")]
    [InlineData(WinGrade.Mini, 0, "")]
    [InlineData(WinGrade.Big, 1, "")]
    public void CoinsFallForWinsWithoutAPopup(WinGrade grade, float duration, string expected)
    {
        OpenWithBar(bar => bar.winCoinShowerEffect = AddShower(bar));
        PlayOn();
        Machine.DispatchWinCoins(500, duration, grade, true);
        Assert.Equal(expected, Effects());
        Host.Run(0.5);
        Assert.Equal(grade == WinGrade.Mini && duration > 0, Bar.winCoinShowerEffect.GetComponentInChildren<Particles>(true)!.LiveCount > 0);
        Assert.Equal(expected, Effects());
        // By now 2 seconds have passed, the counting second and more than the half second that a
        // coin lives, so no coin may be left.
        Host.Run(1.5);
        Assert.Equal(0, Bar.winCoinShowerEffect.GetComponentInChildren<Particles>(true)!.LiveCount);

        // A count of 60 seconds would keep the shower going to the end of the test. The win
        // without a duration must cut it short, ground and coins included.
        Machine.DispatchWinCoins(500, 60, WinGrade.Mini, true);
        Host.Run(0.2);
        Machine.DispatchWinCoins(500, 0, WinGrade.None, true);
        Host.Run(1.2);
        Assert.DoesNotContain("ground", Effects());
        Assert.False(Bar.winCoinShowerEffect.GetComponentInChildren<Particles>(true)!.SceneObject.ActiveSelf);

        // Names the active effects in a fixed order, so that they can be compared as one text.
        string Effects() => string.Join(' ', new[] { (Bar.winCoinEffect, "burst"), (Bar.winCoinShowerEffect, "shower"), (Bar.winCoinShowerBgEffect, "ground") }
            .Where(effect => effect.Item1.ActiveSelf).Select(effect => effect.Item2));

        static SceneObject AddShower(BottomUI bar)
        {
            // Coins that live for half a second make the shower end soon after the last one has
            // been sent out.
            SceneObject shower = new("shower", bar.Transform, rect: true);
            Particles coins = new SceneObject("coins", shower.Transform, rect: true).AddComponent<Particles>();
            (coins.loop, coins.rate, coins.startLifetime) = (false, 50, 0.5f);
            return shower;
        }
    }

    /// <summary>
    /// The letter case applies to the machine's own summary. A text set with true as the second
    /// argument keeps its letters in all three cases, and null leaves an empty text.
    /// </summary>
    [Theory]
    [InlineData(SlotMachine.LetterCase.None, "Good Luck")]
    [InlineData(SlotMachine.LetterCase.Lower, "good luck")]
    [InlineData(SlotMachine.LetterCase.Upper, "GOOD LUCK")]
    public void TheMachineDecidesAboutTheSummarysLetters(SlotMachine.LetterCase letterCase, string expected)
    {
        OpenWithBar(authorMachine: m => (m.summary, m.summaryLetterCase) = ("Good Luck", letterCase));
        Assert.Equal(expected, Bar.summaryText.Content);
        Bar.SetSummary("Now It's 2x", true);
        Assert.Equal("Now It's 2x", Bar.summaryText.Content);
        Bar.SetSummary(null);
        Assert.Equal("", Bar.summaryText.Content);
    }

    [Fact]
    public void SummaryAnimationsFollowEachOtherFrameByFrame()
    {
        OpenWithBar();
        string[] names = Enum.GetNames<BottomUI.SummaryAnimType>();
        // One state and one parameter for each value of the enum, under the same name, so that the
        // animator can enter whatever the bar asks for.
        Bar.summaryAnimator!.Controller = new AnimatorController
        {
            parameters = [.. names.Select(name => new AnimatorParameter { name = name })],
            states = [.. names.Select(name => new AnimatorState { name = name, clip = new AnimationClip { loop = true } })],
        };
        PlayOn();
        Bar.StartRoutine(Ask());
        Host.Step();
        // Both requests came in one frame, but the first state is seen for a frame before the
        // second follows. Without a queue, Blink would replace Highlight2 unseen.
        Story.Add(Bar.summaryAnimator.State);
        Host.Step();
        Story.Add(Bar.summaryAnimator.State);
        Host.Step(5);
        Bar.SetSummaryAnimation(BottomUI.SummaryAnimType.Transition);
        Host.Step();
        Story.Add(Bar.summaryAnimator.State);
        Assert.Equal("Highlight2 Blink Transition", Story.Take());

        IEnumerator Ask()
        {
            // Waits a frame, so that the requests are made while the host is stepping and not by
            // the test before the step.
            yield return null;
            Bar.SetSummaryAnimation(BottomUI.SummaryAnimType.Highlight2);
            Bar.SetSummaryAnimation(BottomUI.SummaryAnimType.Blink);
        }
    }

    /// <summary>
    /// Size narrows the area from 300/200 to 220/190, Object puts another root in its place and
    /// leaves the widths alone, and a machine that doesn't count its free spins changes neither.
    /// Link respins have the normal area in all three cases.
    /// </summary>
    [Theory]
    [InlineData(BottomUI.BetFrespinDisplayType.Size, true, "bet 300/200", "bet 220/190 count", "bet 300/200")]
    [InlineData(BottomUI.BetFrespinDisplayType.Object, true, "bet 300/200", "free 300/200 count", "bet 300/200")]
    [InlineData(BottomUI.BetFrespinDisplayType.Size, false, "bet 300/200", "bet 300/200", "bet 300/200")]
    public void FreeSpinsChangeTheBetArea(BottomUI.BetFrespinDisplayType type, bool counts, string normal, string free, string link)
    {
        OpenWithBar(
            bar =>
            {
                (bar.betFrespinDisplayType, bar.betNormalWidth, bar.betNormalTextWidth) = (type, 300, 200);
                (bar.betFeatureWidth, bar.betFeatureTextWidth) = (220, 190);
            },
            authorMachine: m => m.showFreespinCounting = counts);
        Sprite plain = Picture("plain"), feature = Picture("feature"), pressed = Picture("pressed");
        Image face = Bar.spinButton.SceneObject.AddComponent<Image>();
        Bar.normalSpinButtonSpriteInfo = new() { image = face, highlighted = plain };
        Bar.featureSpinButtonSpriteInfo = new() { image = face, highlighted = feature, pressed = pressed };

        Bar.SwapNormalMode();
        Assert.Equal((normal, true, plain), (Bet(), Shows(Bar.betButtonsRoot!), face.Sprite));
        Machine.SetReelMode(ReelMode.Free);
        // The bet buttons go in free spins even where the area stays as it is, and the spin button
        // takes the pictures of the feature.
        Assert.Equal((free, false, feature, pressed), (Bet(), Shows(Bar.betButtonsRoot!), face.Sprite, Bar.spinButton.pressedSprite));
        UseOwnControls();
        Assert.Equal(feature, face.Sprite);
        Machine.SetReelMode(ReelMode.LinkRespin);
        Assert.Equal((link, false, feature), (Bet(), Shows(Bar.betButtonsRoot!), face.Sprite));
        // The bar now ignores the machine's change to the regular mode. A direct call of
        // SwapNormalMode still works.
        Bar.ignoreReelModeEvent = true;
        Machine.SetReelMode(ReelMode.Regular);
        Assert.Equal(feature, face.Sprite);
        Bar.SwapNormalMode();
        Assert.Equal((normal, plain), (Bet(), face.Sprite));
        UseOwnControls();
        Assert.Equal(plain, face.Sprite);

        // Own controls bring the feature's picture in any mode. Giving them up must restore the
        // picture of the current mode, which the caller checks.
        void UseOwnControls()
        {
            Machine.DispatchUseSpinUI(true);
            Assert.Equal(feature, face.Sprite);
            Machine.DispatchUseSpinUI(false);
        }
        // Within this test the name hides the constant Bet. The free root is looked at for the
        // Object type alone, as the other type has no use for it.
        string Bet() => $"{(Shows(Bar.betRoot) ? "bet" : "")}{(type == BottomUI.BetFrespinDisplayType.Object && Bar.betFreeRoot!.ActiveSelf ? "free" : "")}"
            + $" {Bar.betRoot.Size.X}/{Bar.totalBetText.RectTransform.Size.X}{(Bar.freespinRoot.ActiveSelf ? " count" : "")}";
        static Sprite Picture(string name) => new(new Texture(1, 1, [0, 0, 0, 0]), new Rect(0, 0, 1, 1)) { Name = name };
    }

    [Fact]
    public void TheBarSlidesAway()
    {
        // The bar gets a root of its own, whose position can be followed while it slides.
        OpenWithBar(bar => bar.root = new SceneObject("root", bar.Transform).Transform);
        PlayOn();
        float home = Bar.Root.LocalPosition.Y;
        Bar.OpenSetting();
        Bar.SetActive(false, true);
        Assert.False(Bar.settingBlock.ActiveSelf);
        Host.Run(0.2);
        // On its way after 0.2 seconds, it has left home but hasn't reached -250. The open menu
        // was closed as soon as the slide began.
        Assert.InRange(Bar.Root.LocalPosition.Y, -249, home - 1);
        Host.Run(0.4);
        Assert.Equal(-250, Bar.Root.LocalPosition.Y);
        Bar.SetActive(true, false);
        Assert.Equal(home, Bar.Root.LocalPosition.Y);
        // Hidden at once and then slid back, the bar must end exactly at home, so it can't take
        // the place where the slide starts for its home.
        Bar.SetActive(false, false);
        Bar.SetActive(true, true);
        Host.Run(0.6);
        Assert.Equal(home, Bar.Root.LocalPosition.Y);
    }

    [Fact]
    public void EnteringWithinFreeSpinsShowsHowFarTheyAre()
    {
        // With 3 of 8 spins remaining, 5 have been played, which gives "5/8". The 900 won so far
        // are the total from the start, before any spin.
        EnterData enter = Enter();
        (enter.free_remained, enter.free_total, enter.free_coin) = (3, 8, 900);
        OpenWithBar(enter: enter);
        Assert.Equal(("5/8", "900", true), (Bar.FreeSpinText.Content, Bar.totalWinCoins.Content, Bar.freespinRoot.ActiveSelf));
    }

    [Fact]
    public void NumbersCanBeShortened()
    {
        OpenWithBar(bar => bar.useKMB = true);
        Bar.SetTotalBet(12_345_678_901);
        // The last three digits are cut off and not rounded, as 678,901 would give 679K. The
        // 1,250,000 below is still short enough to be written in full.
        Assert.Equal("12,345,678K", Bar.totalBetText.Content);
        Bar.SetTotalBet(1_250_000);
        Assert.Equal("1,250,000", Bar.totalBetText.Content);
    }
}
