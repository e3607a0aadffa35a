/*
 * Tests the plates that show what each jackpot is worth: how they creep between spins, stand at a
 * win, fall back and shorten long numbers. OpenWithJackpots makes one plate for each worth and
 * opens an OwingMachine with these worths as its bet's progs. The tests then spin, change the bet
 * or invoke OnChangeJackpotCoins directly with index, coins and a flag for a reset, and compare
 * Shown. Most plates use the global settings, which let them creep slowly; without these they
 * count quickly to a new worth. OwnJackpots takes the reckoning over from the HUD.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>Jackpots that count between spins.</summary>
public class JackpotTests : MachineTest
{
    JackpotHUD OpenWithJackpots(Action<JackpotHUD> author, params long[] jackpots)
    {
        Open<OwingMachine>(bet: new BetData { bet = Bet, progs = jackpots }, author: machine =>
        {
            JackpotHUD hud = new SceneObject("jackpots", machine.Transform, rect: true).AddComponent<JackpotHUD>();
            hud.jackpotItemList = [.. jackpots.Select(_ => new JackpotHUD.JackpotItem())];
            author(hud);
            foreach (JackpotHUD.JackpotItem item in hud.jackpotItemList)
                Wired.Fill(item, hud.Transform);
        });
        // This is the HUD of the opened machine, not the one authored in the template.
        return Machine.GetComponentInChildren<JackpotHUD>()!;
    }

    static string Shown(JackpotHUD hud) => string.Join(' ', hud.jackpotItemList.Select(item => item.text.Content));

    [Fact]
    public void JackpotsCreepOnFromTheirWorth()
    {
        JackpotHUD hud = OpenWithJackpots(h => h.useGlobalSettings = true, 1_000_000, 2000);
        Assert.Equal("1,000,000 2,000", Shown(hud));
        PlayOn();
        // At a bet of 200 the numbers creep by 2 within about a minute, so one coin is seen after
        // 31 seconds and two after 62.
        Machine.SetBet(new BetData { bet = 200, progs = [1_000_000, 2000] });
        Host.Run(31);
        Assert.Equal("1,000,001 2,001", Shown(hud));
        Host.Run(31);
        // GetCoins gives the worth without what has crept on, and 0 for an index that has no
        // plate.
        Assert.Equal(("1,000,002 2,002", 1_000_000L, 0L), (Shown(hud), hud.GetCoins(0), hud.GetCoins(9)));

        SpinData spin = Win(0);
        spin.progs = [1_000_050, 2060];
        Spin(spin);
        Host.Run(61);
        // The spin's progs are the new start, and the creep begins again from there: 1,000,050 +
        // 2.
        Assert.Equal(("1,000,052 2,062", 1_000_050L), (Shown(hud), hud.GetCoins(0)));
    }

    [Fact]
    public void ANumberCreepsOnAsFarAsASpinWillFeedItsJackpot()
    {
        // The first plate has a growth of its own, the second takes the global one. At a bet of
        // 100 they creep by 0.2 * 100 = 20 and 0.5 * 100 = 50.
        JackpotHUD hud = OpenWithJackpots(h => (h.useGlobalSettings, h.GLOBAL_SETTINGS_STARTING_PER, h.jackpotItemList[0].growth) = (true, 0.5f, 0.2f), 1000, 2000);
        PlayOn();
        Host.Run(62);
        Assert.Equal("1,020 2,050", Shown(hud));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void TheWonJackpotStandsStillAtItsSum(bool isAnotherWon)
    {
        JackpotHUD hud = OpenWithJackpots(h => (h.useGlobalSettings, h.GLOBAL_SETTINGS_STARTING_PER) = (true, 0.5f), 1000, 2000);
        PlayOn();
        // The plate has crept only part of its 50 by now, so it has to move to reach 1,040.
        Host.Run(20);
        // The win names jackpot 0 while its worth already falls to 500. The plate must show the
        // sum won and not the new worth.
        SpinData spin = Win(1040);
        (spin.progs, spin.pays![0].jp) = ([500, 2000], 0);
        if (isAnotherWon)
            spin.pays = [.. spin.pays, new SpinData.Pay { ori = 2050, pay = 2050, mul = 1, jp = 1 }];
        string atTheWin = "";
        // Keeps the text of the moment the jackpot is hit; the states after it don't overwrite it.
        Machine.OnStateChange.Add(state => atTheWin = state == SlotMachineState.HIT_JACKPOT ? hud.GetJackpotText(0).Content : atTheWin);
        Spin(spin);
        Assert.Equal("1,040", atTheWin);
    }

    /// <summary>What multiplies a jackpot is still to be seen when the plates are told.</summary>
    [Fact]
    public void EachWonJackpotStandsAtWhatItsFirstWinTookFromIt()
    {
        JackpotHUD hud = OpenWithJackpots(h => h.useGlobalSettings = true, 1000, 2000);
        PlayOn();
        SpinData spin = Win(1040);
        spin.progs = [500, 1500];
        // Jackpot 0 is won twice. Its plate takes ori of the first win, 1,040, neither the
        // multiplied 4,160 nor the later 500.
        spin.pays =
        [
            new() { ori = 1040, pay = 4160, mul = 4, jp = 0 },
            new() { ori = 2050, pay = 2050, mul = 1, jp = 1 },
            new() { ori = 500, pay = 500, mul = 1, jp = 0 },
        ];
        string atTheStop = "";
        Machine.OnStateChange.Add(state => atTheStop = state == SlotMachineState.SPIN_STOP ? Shown(hud) : atTheStop);
        Spin(spin);
        Assert.Equal("1,040 2,050", atTheStop);
    }

    [Fact]
    public void APlateThatCountsFastAlsoCountsUpToItsWin()
    {
        JackpotHUD hud = OpenWithJackpots(_ => { }, 1000, 2000);
        PlayOn();
        SpinData spin = Win(5000);
        (spin.progs, spin.pays![0].jp) = ([500, 2000], 0);
        Dictionary<string, string> plates = [];
        // Each state keeps the text of its latest entry, so two moments of one spin can be
        // compared.
        Machine.OnStateChange.Add(state => plates[state] = hud.GetJackpotText(0).Content);
        Spin(spin);
        // The plate is still on its way from 1,000 while the reels turn, and must have arrived
        // when the jackpot is hit.
        Assert.NotEqual("5,000", plates[SlotMachineState.SPIN_UPDATE]);
        Assert.Equal("5,000", plates[SlotMachineState.HIT_JACKPOT]);
    }

    [Fact]
    public void OnlyTheWonJackpotFallsBack()
    {
        JackpotHUD hud = OpenWithJackpots(h => (h.useGlobalSettings, h.GLOBAL_SETTINGS_STARTING_PER) = (true, 0.5f), 1000, 2000);
        Host.Run(62);
        // Both plates have crept by 50. Jackpot 0 is reset to the worth it already has and keeps
        // its 1,050; jackpot 1 gets a lower worth and falls to it at once.
        Machine.OnChangeJackpotCoins.Invoke((0, 1000, true));
        Machine.OnChangeJackpotCoins.Invoke((1, 1500, true));
        Assert.Equal("1,050 1,500", Shown(hud));
    }

    [Fact]
    public void AWonJackpotBeginsAnewAtOnceAndOthersCount()
    {
        JackpotHUD hud = OpenWithJackpots(_ => { }, 1000, 2000);
        PlayOn();
        Machine.OnChangeJackpotCoins.Invoke((0, 500, true));
        Machine.OnChangeJackpotCoins.Invoke((1, 3000, false));
        // There is no third plate, so this index must be passed over without harm.
        Machine.OnChangeJackpotCoins.Invoke((2, 3000, false));
        // The reset shows 500 immediately, while the other plate is still in its two thousands and
        // needs up to 0.6 seconds to reach 3,000.
        Assert.StartsWith("500 2,", Shown(hud));
        Host.Run(0.6);
        Assert.Equal("500 3,000", Shown(hud));
        hud.SetCoins(1, 7000, true);
        Assert.Equal("500 7,000", Shown(hud));
    }

    [Fact]
    public void ASlowCountIsNoWayDownFromAPaidJackpot()
    {
        JackpotHUD hud = OpenWithJackpots(h => h.useGlobalSettings = true, 1_000_000, 2000);
        PlayOn();
        // Not a reset, yet the worth falls. Creeping down from a million would take far too long,
        // so the plate must be there within 0.1 seconds.
        Machine.OnChangeJackpotCoins.Invoke((0, 500_000, false));
        Host.Run(0.1);
        Assert.Equal("500,000 2,000", Shown(hud));

        // Two changes in the same step: the plate must end at the last one, even though that is a
        // rise again.
        Machine.OnChangeJackpotCoins.Invoke((0, 400_000, false));
        Machine.OnChangeJackpotCoins.Invoke((0, 500_000, false));
        Host.Run(0.1);
        Assert.Equal("500,000 2,000", Shown(hud));
    }

    [Fact]
    public void AJackpotWonAtItsBeginningStandsAtOnceAtWhatItsCoinPays()
    {
        JackpotHUD hud = OpenWithJackpots(h => h.useGlobalSettings = true, 1_000_000, 2000);
        PlayOn();
        // The first change repeats the worth, the second adds 40 in the same step. The plate jumps
        // there instead of creeping.
        Machine.OnChangeJackpotCoins.Invoke((0, 1_000_000, false));
        Machine.OnChangeJackpotCoins.Invoke((0, 1_000_040, false));
        Host.Run(0.1);
        Assert.Equal("1,000,040 2,000", Shown(hud));
    }

    [Fact]
    public void JackpotsOfAnAverageBetStandThereAtOnce()
    {
        JackpotHUD hud = OpenWithJackpots(h => h.useGlobalSettings = true, 1000, 2000);
        Machine.SetBet(new BetData { bet = Bet, progs = [1000, 2000], avg_progs = [7000, 14_000] });
        // An average bet shows avg_progs in place of progs; clearing it brings progs back. Both
        // must be there within 0.1 seconds.
        Machine.SetAverageBet(700);
        Host.Run(0.1);
        Assert.Equal("7,000 14,000", Shown(hud));
        Machine.ClearAverageBet();
        Host.Run(0.1);
        Assert.Equal("1,000 2,000", Shown(hud));

        ((OwingMachine)Machine).Owed = 9000;
        Machine.SetAverageBet(700);
        Host.Run(0.1);
        // Only the first plate is lifted, from 7,000 to the 9,000 owed; 14,000 is already more.
        Assert.Equal("9,000 14,000", Shown(hud));
    }

    /// <summary>
    /// Only digits count against the length of 6, so 999,999 still fits. 12,345,678 has eight and
    /// goes to K. 1,234,567,890 would have seven even in K and goes to M. The other plate takes the
    /// same unit, and the cut digits aren't rounded: 12,345K, not 12,346K.
    /// </summary>
    [Theory]
    [InlineData(12_345_678, "12,345K 5K")]
    [InlineData(1_234_567_890, "1,234M 0.005M")]
    [InlineData(999_999, "999,999 5,000")]
    public void TheFirstNumberThatIsTooLongShortensAll(long jackpot, string expected)
    {
        JackpotHUD hud = OpenWithJackpots(h =>
        {
            h.useForceKMBUnitIndex = true;
            h.jackpotItemList[0].maxLength = 6;
        }, jackpot, 5000);
        Assert.Equal(expected, Shown(hud));
    }

    [Fact]
    public void MachinesCanReckonTheirJackpotsThemselves()
    {
        JackpotHUD hud = OpenWithJackpots(_ => { }, 1000, 2000);
        OwnJackpots own = new();
        hud.jackpotCoinsDelegate = own;
        // The 5 is ignored: the HUD asks its delegate to update index 1 and shows the 42 found
        // there. Plate 0 keeps its text, since its index wasn't told.
        Machine.OnChangeJackpotCoins.Invoke((1, 5, true));
        Machine.OnTotalBetChange.Invoke(200);
        Assert.Equal(("1,000 42", "1 bet"), (Shown(hud), own.Story.Take()));
    }

    sealed class OwnJackpots : JackpotHUD.IJackpotCoinsDelegate
    {
        public readonly Story Story = new();

        /// <summary>
        /// One entry for each plate, since UpdateJackpotCoin writes by the plate's index.
        /// </summary>
        public List<long> JackpotCoins { get; set; } = [0, 0];

        public void UpdateJackpotCoin(int index)
        {
            Story.Add(index);
            JackpotCoins[index] = 42;
        }

        public void UpdateJackpotCoinsWhenBetChanged() => Story.Add("bet");
    }

    /// <summary>Holds up the plates of jackpots that it has still to pay.</summary>
    sealed class OwingMachine : SlotMachine
    {
        public long Owed { get; set; }

        /// <summary>
        /// Lifts each worth to at least Owed and never lowers one: with 9,000 owed, 7,000 becomes
        /// 9,000 and 14,000 stays.
        /// </summary>
        public override void DispatchChangeJackpotCoins(List<long> jackpotList, bool isReset) =>
            base.DispatchChangeJackpotCoins([.. jackpotList.Select(coins => Math.Max(coins, Owed))], isReset);
    }
}
