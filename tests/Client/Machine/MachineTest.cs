namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>A machine with a host that answers its spins, books its coins, and writes down what it does.</summary>
public abstract class MachineTest : GameTest
{
    /// <summary>The strip of every reel as the server sends it, the highest symbol first.</summary>
    protected const string ServerStrip = "1,2,3,4,5,6,7,8,9,10,11,12,3,1,6,2,5,4";

    /// <summary>The states from the answer until the reels are at rest, which stories shorten to "...".</summary>
    protected const string Turn = "SpinUpdate SpinPreStop SpinStop SpinEnd ResultStart";

    protected const int Bet = 100;

    static readonly int[] strip = [.. ServerStrip.Split(',').Select(int.Parse)];

    protected SlotMachine Machine { get; private set; }

    protected GameHost Table { get; private set; }

    /// <summary>Opens a machine and waits until it is idle.</summary>
    protected T Open<T>(EnterData? enter = null, BetData? bet = null, Action<T>? author = null) where T : SlotMachine, new()
    {
        T machine = TestMachine.Create<T>(template =>
        {
            AddFeed(template);
            author?.Invoke(template);
        });
        Machine = machine;
        Table = New<GameHost>("Table");
        Table.Serve(machine, Story);
        machine.Initialize(
            enter ?? Enter(), bet ?? new BetData { bet = Bet, progs = [1000, 2000, 3000] }, 0, null, SlotMachine.HoldType.Auto,
            SlotMachine.MaxbetType.Index);
        machine.SetCoins(Table.Coins);
        return machine;
    }

    /// <summary>Presses the spin button and tells what happens until the player can press it again.</summary>
    protected string Spin(params SpinData[] answers)
    {
        Story.Take();
        foreach (SpinData answer in answers)
            Table.Answers.Enqueue(answer);
        Machine.StartSpin();
        return PlayOn();
    }

    protected string PlayOn()
    {
        Assert.True(Host.RunUntil(() => Table.Answers.Count == 0 && IsWaiting, 60), Machine.CurrentState + " doesn't end");
        return Story.Take().Replace(Turn, "...");
    }

    /// <summary>The machine waits for the player, and not just until it goes on by itself.</summary>
    protected bool IsWaiting => Machine.CurrentState == SlotMachineState.IDLE && Table.IdleFrames > 1;

    protected static EnterData Enter() => new()
    {
        slotid = "1001",
        bets = [50, Bet, 200],
        paylines = [992, 31, 31744],
        extras = [],
        reels = [.. Enumerable.Repeat(ServerStrip, TestMachine.Columns)],
        syms = Grid(0, 0, 0, 0, 0),
    };

    /// <summary>The cells that reels show whose strips stand at these places.</summary>
    protected static int[] Grid(params int[] places) =>
        [.. from row in Enumerable.Range(0, TestMachine.Rows) from place in places select strip[(place + row) % strip.Length]];

    protected static int[] RandomGrid() => Grid([.. Enumerable.Range(0, TestMachine.Columns).Select(_ => Chance.Range(0, strip.Length))]);

    /// <summary>A spin that wins so much on the middle line.</summary>
    protected static SpinData Win(long coins) =>
        new() { syms = Grid(3, 5, 7, 9, 11), pays = coins > 0 ? [new() { line = 1, pos = 224, ori = coins, pay = coins }] : [] };

    protected static SpinData Free(long win, int left, int total, bool start = false)
    {
        SpinData spin = Win(win);
        (spin.free_remained, spin.free_total, spin.free_start) = (left, total, start);
        return spin;
    }

    protected static SpinData Respin(long win, int kind, bool start = false)
    {
        SpinData spin = Win(win);
        (spin.respin, spin.respin_start) = (kind, start);
        return spin;
    }

    protected static SpinData Link(long win, int played, int left)
    {
        SpinData spin = Win(win);
        (spin.link_respin_cnt, spin.link_respin) = (played, left);
        return spin;
    }

    static void AddFeed(SlotMachine machine)
    {
        ReelStripFeed feed = machine.reelGroup.SceneObject.AddComponent<ReelStripFeed>();
        SlotMachineEventTrigger events = machine.SceneObject.AddComponent<SlotMachineEventTrigger>();
        events.slotMachine = machine;
        events.OnReelStripChanged.Bind(feed, nameof(feed.OnReelStripChanged));
        events.OnStateChange.BindValue(feed, nameof(feed.OnSlotMachineStageChange));
    }

    /// <summary>What the game scene does for a machine.</summary>
    public sealed class GameHost : Component
    {
        public readonly Queue<SpinData> Answers = new();

        /// <summary>The player's own coins, which the machine has a copy of.</summary>
        public long Coins = 10_000;

        SlotMachine machine;
        bool isAsked;

        public int IdleFrames { get; private set; }

        /// <summary>How many results have been on the reels, cell by cell, when these had stopped.</summary>
        public int ShownGrids { get; private set; }

        public SpinData? LastAnswer { get; private set; }

        public void Serve(SlotMachine machine, Story story)
        {
            this.machine = machine;
            machine.OnPayCoins.Add(coins => Coins -= coins);
            machine.OnEarnCoins.Add(coins => Coins += coins);
            machine.OnStateChange.Add(OnStateChange);

            machine.OnStateChange.Add(state => story.Add(state.Replace("State", "")));
            machine.OnPayCoins.Add(coins => story.Add($"pay:{coins}"));
            machine.OnEarnCoins.Add(coins => story.Add($"earn:{coins}"));
            machine.OnWinCoins.Add(e => story.Add($"win:{e.coins}/{e.duration}{(e.winGrade == WinGrade.None ? "" : e.winGrade)}"));
            machine.OnTotalWinCoins.Add(e => story.Add($"total:{e.coins}/{e.duration}"));
            machine.OnChangeReelMode.Add(mode => story.Add($"mode:{mode}"));
            machine.OnChangeFreespins.Add(e => story.Add($"free:{e.current}/{e.total}"));
            machine.OnChangeLinkRespins.Add(e => story.Add($"link:{e.current}+{e.remain}"));
            machine.OnBigWinOpened.Add(e => story.Add($"open:{e.winGrade}"));
            machine.OnBigWinClosed.Add(e => story.Add($"close:{e.winGrade}"));
            machine.OnJackpotClosed.Add(e => story.Add($"jackpot:{e.jackpotGrade}"));
            machine.OnMoreCoins.Add(() => story.Add("more"));
            machine.OnError.Add(_ => story.Add("error"));
        }

        protected override void Update()
        {
            IdleFrames = machine.CurrentState == SlotMachineState.IDLE ? IdleFrames + 1 : 0;
            if (!isAsked)
                return;
            isAsked = false;
            LastAnswer = Answers.Count > 0 ? Answers.Dequeue() : new SpinData();
            LastAnswer.syms ??= RandomGrid();
            machine.StopSpin(LastAnswer);
        }

        void OnStateChange(string state)
        {
            switch (state)
            {
                case SlotMachineState.IDLE:
                    machine.SetCoins(Coins);
                    break;
                case SlotMachineState.SPIN_START:
                    isAsked = true;
                    break;
                case SlotMachineState.SPIN_END:
                    Assert.Equal(LastAnswer!.syms, TestMachine.Grid(machine.reelGroup));
                    ShownGrids++;
                    break;
            }
        }
    }
}
