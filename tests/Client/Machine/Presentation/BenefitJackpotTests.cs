/*
 * Tests the jackpot plates that a higher bet unlocks, by changing the bet or pressing a plate and
 * reading what follows. OpenWithBenefits builds a HUD of four items and two tooltips into a
 * machine, settles it at the lowest bet and only then listens for changes. The tests go on from
 * there: they act on Machine or on an item's button and compare the Story with what Hud shows. Hud
 * looks its component up on each use, so it needs an open machine.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>Jackpots that only higher bets can win: 2 and 3 always, 1 from the second bet on, 0 from the fourth.</summary>
public class BenefitJackpotTests : BarTest
{
    BenefitJackpotHUD Hud => Machine.GetComponentInChildren<BenefitJackpotHUD>()!;

    void OpenWithBenefits(Action<BenefitJackpotHUD>? author = null)
    {
        // The ranges are places in the list of bets: place 1, a bet of 100, unlocks jackpot 1, and
        // place 3, a bet of 500, unlocks jackpot 0.
        EnterData enter = Enter();
        (enter.bets, enter.benefit_ranges) = ([50, Bet, 200, 500], [1, 3]);
        OpenWithBar(enter: enter, authorMachine: machine =>
        {
            BenefitJackpotHUD hud = new SceneObject("benefits", machine.Transform, rect: true).AddComponent<BenefitJackpotHUD>();
            hud.itemList = [.. Enumerable.Range(0, 4).Select(_ => new BenefitJackpotHUD.Item())];
            author?.Invoke(hud);
            // The items must be filled before the tooltips are added, because AddTooltip reads the
            // button of each item.
            foreach (BenefitJackpotHUD.Item item in hud.itemList)
                Wired.Fill(item, hud.Transform);
            (hud.nextTooltip, hud.unlockTooltip) = (AddTooltip(hud, "next"), AddTooltip(hud, "unlock"));
        });
        // At 50 both 0 and 1 are locked, so the tests can watch them open.
        Machine.SetBet(new BetData { bet = 50, progs = [] });
        PlayOn();
        Hud.onValueChanged.Add(e => Story.Add($"{e.jackpotIndex}:{e.isOn}"));
    }

    static BenefitJackpotTooltip AddTooltip(BenefitJackpotHUD hud, string name)
    {
        BenefitJackpotTooltip tooltip = new SceneObject(name, hud.Transform, rect: true).AddComponent<BenefitJackpotTooltip>();
        Wired.Fill(tooltip, tooltip.Transform);
        tooltip.useAutoClose = true;
        tooltip.destinationList = [.. hud.itemList.Select(item => new BenefitJackpotTooltip.DestinationInfo { target = item.button.Transform })];
        return tooltip;
    }

    [Fact]
    public void HigherBetsUnlockBetterJackpots()
    {
        OpenWithBenefits();
        // The rows build on each other: 200 opens nothing new after 100, and the fall from 500 to
        // 50 locks 0 and 1 in one go.
        foreach ((long bet, string on, string changes, string tooltip) in (ReadOnlySpan<(long, string, string, string)>)
            [(100, "-123", "1:True", "unlock 100"), (200, "-123", "", ""), (500, "0123", "0:True", "unlock 500"), (50, "--23", "0:False 1:False", "next 500")])
        {
            // Without this a tooltip left from the row before would be taken for the answer to
            // this bet.
            Hud.AllTooltipsClose();
            Story.Take();
            Machine.SetBet(new BetData { bet = bet, progs = [] });
            BenefitJackpotTooltip? open = Hud.unlockTooltip!.IsOn ? Hud.unlockTooltip : Hud.nextTooltip!.IsOn ? Hud.nextTooltip : null;
            Assert.Equal((on, changes, tooltip), (On(), Story.Take(), open is null ? "" : $"{open.Name} {open.unlockText!.Content}"));
        }
        // The last row left the "next" tooltip open, and useAutoClose has to put it away within
        // 3.1 seconds.
        Host.Run(3.1);
        Assert.False(Hud.nextTooltip!.IsOn || Hud.nextTooltip.SceneObject.ActiveSelf);

        string On() => string.Concat(Enumerable.Range(0, 4).Select(i => Hud.IsOn(i) ? $"{i}" : "-"));
    }

    [Fact]
    public void TouchingALockedJackpotAsksForItsBetOnce()
    {
        OpenWithBenefits();
        Machine.OnTotalBetRequest.Add(bet => Story.Add($"ask:{bet}"));
        // Jackpot 2 is open and asks nothing, 0 asks for 500, and 1 comes too soon after it to be
        // heard.
        Assert.Equal("ask:500", Touch(2, 0, 1));
        Host.Run(0.25);
        Assert.Equal("ask:100", Touch(1));
        Host.Run(0.25);
        Machine.StartSpin();
        Host.Step(3);
        // A locked jackpot asks for no bet while the reels spin.
        Assert.Equal("", Touch(0));
        PlayOn();

        string Touch(params int[] jackpots)
        {
            Story.Take();
            foreach (int jackpot in jackpots)
                Hud.itemList[jackpot].button.clicked.Invoke();
            return Story.Take();
        }
    }

    [Fact]
    public void AJackpotChangesItsLookWithItsState()
    {
        OpenWithBenefits(hud =>
        {
            BenefitJackpotHUD.Item item = hud.itemList[1];
            (item.useColor, item.useAlpah, item.useSceneObject) = (true, true, true);
            item.colorInfoList = [new() { target = AddImage(), on = Color.White, off = new Color(0.5f, 0.5f, 0.5f) }];
            item.alphaInfoList = [new() { target = AddImage(), on = 0, off = 0.7f }];
            item.sceneObjectInfo = new() { onList = [new SceneObject("on", hud.Transform)], offList = [new SceneObject("off", hud.Transform)] };

            Image AddImage() => new SceneObject("face", hud.Transform, rect: true).AddComponent<Image>();
        });
        BenefitJackpotHUD.Item item = Hud.itemList[1];
        Assert.Equal((0.5f, 0.7f, false, true, false), Look());
        Machine.SetBet(new BetData { bet = 100, progs = [] });
        Assert.Equal((1f, 0f, true, false, true), Look());

        (float, float, bool, bool, bool) Look() => (item.colorInfoList[0].target.Color.R, item.alphaInfoList[0].target.Color.A,
            item.sceneObjectInfo.onList[0].ActiveSelf, item.sceneObjectInfo.offList[0].ActiveSelf, item.effectOn!.ActiveSelf);
    }
}
