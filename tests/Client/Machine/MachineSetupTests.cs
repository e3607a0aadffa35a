/*
 * Follows a machine from its creation to its destruction, with the objects that depend on it.
 * Components below the machine are told of its awakening, start and exit, and here they record
 * these calls or fill strips in time for play. Other tests give the machine several reel sets,
 * bars to choose from or popups to wait for. Bundles and presets must be in place before the
 * machine is initialized, since the bar and the cached popups are taken from them. What happens is
 * read back from Story, in the order in which it was told.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>How a machine comes to life, with its items, its bar and the popups that it shares with others.</summary>
public class MachineSetupTests : MachineTest
{
    [Fact]
    public void EverybodyHearsOfTheSetUpInItsOrder()
    {
        Open<SlotMachine>(author: m =>
        {
            // The witness sits on an inactive object, so the test also shows that the machine's
            // calls reach objects that are switched off.
            new SceneObject("Asleep", m.Transform).SetActive(false);
            m.Transform.FindChild("Asleep")!.SceneObject.AddComponent<Witness>();
        });
        Witness witness = Machine.GetComponentInChildren<Witness>(true)!;
        PlayOn();
        Assert.Equal("awake:True start:Regular", witness.Story.Take());
        // A second Initialize must change nothing: it asks for HoldType.On, and holdType stays
        // Auto.
        Machine.Initialize(Enter(), new BetData(), 0, null, SlotMachine.HoldType.On, SlotMachine.MaxbetType.Coin);
        Machine.SetForceUiOrientationType(SlotOrientationType.Portrait);
        Assert.Equal(
            (SlotMachine.HoldType.Auto, SlotMachine.POPUP_NAME_BIGWIN),
            (Machine.holdType, Machine.GetPopupNameForOrientation(SlotMachine.POPUP_NAME_BIGWIN)));
        Machine.OnSkinChange.Add(skin => Story.Add($"skin:{skin}"));
        // Setting the empty skin tells nobody, and setting gold twice tells of it once, so the
        // event marks a real change.
        Machine.Skin = SlotMachine.SKIN_EMPTY;
        Machine.Skin = "gold";
        Machine.Skin = "gold";
        Assert.Equal("skin:gold", Story.Take());
        Machine.SceneObject.Destroy();
        // The exit is looked for after a step of the host, once the destruction has had its
        // effect.
        Host.Step();
        Assert.Equal("exit", witness.Story.Take());
    }

    [Fact]
    public void TheMachineGoesOnWithFreeSpinsThatWereLeft()
    {
        EnterData enter = Enter();
        (enter.free_remained, enter.free_total, enter.free_coin) = (1, 3, 40);
        Open<SlotMachine>(enter);
        // Nobody starts this spin: the machine goes on by itself, so its answer must already wait.
        // The 40 coins won earlier are carried along, and 40 + 300 gives the 340 that is earned at
        // the end.
        Table.Answers.Enqueue(Free(300, 0, 3));
        Assert.Equal(
            "total:40/0 mode:Free Enter Idle free:3/3 SpinStart win:0/0 ... Hit HitNormal win:300/1.3Normal total:340/1.3 "
            + "win:300/0Normal total:340/0 FreespinEnd mode:Regular ResultEnd earn:340 Idle",
            PlayOn());
    }

    [Fact]
    public void ItemsThatAreFoundAreSortedAndOnlyTheFirstIsAwake()
    {
        Open<SlotMachine>(author: m =>
        {
            SymbolPool pool = m.GetComponentInChildren<SymbolPool>(true)!;
            // The items are made in the order 2, 0, 1, so the sorted result can't come from the
            // order of creation. Item 0 takes over the machine's own reels, and the others get new
            // ones from the same pool.
            foreach (int index in new[] { 2, 0, 1 })
            {
                MachineItem item = new SceneObject($"Item{index}", m.Transform).AddComponent<MachineItem>();
                item.index = index;
                if (index > 0)
                    TestMachine.AddReels(item.Transform, pool);
                else
                    m.reelGroup.Transform.SetParent(item.Transform, false);
            }
            m.SceneObject.AddComponent<StripGiver>();
        });
        Assert.Equal(["Item0", "Item1", "Item2"], Machine.machineItems.Select(item => item.Name));
        Assert.Equal([false, true, true], Machine.machineItems.Select(item => item.IsSleeping));
        PlayOn();
    }

    [Theory]
    [InlineData(SlotMachine.MachineItemsStopType.All)]
    [InlineData(SlotMachine.MachineItemsStopType.Sequence)]
    public void SeveralReelSetsShowTheirOwnResults(SlotMachine.MachineItemsStopType type)
    {
        Open<SlotMachine>(author: m =>
        {
            m.machineItemsStopType = type;
            SymbolPool pool = m.GetComponentInChildren<SymbolPool>(true)!;
            m.machineItems = [.. Enumerable.Range(0, 3).Select(i =>
            {
                MachineItem item = new SceneObject($"Item{i}", m.Transform).AddComponent<MachineItem>();
                item.baseReelGroup = i == 0 ? m.reelGroup : TestMachine.AddReels(item.Transform, pool);
                return item;
            })];
            m.SceneObject.AddComponent<StripGiver>();
        });
        PlayOn();
        // Items 0 and 2 are now awake and item 1 sleeps on.
        Machine.machineItems[2].WakeUp();
        ReelGroup second = Machine.machineItems[2].reelGroup;
        // The 2 here is the item's index among all, whereas its result is the second entry of
        // multi_result, which goes by the items awake.
        Machine.SetSpinReelIndexAt(2, [1, 2]);
        List<string> starts = [];
        second.OnStateStart.Add(e => starts.Add($"{e.reelIndex}{e.state}"));
        SpinData spin = new() { syms = Grid(1, 2, 3, 4, 5) };
        int[] other = Grid(0, 7, 8, 0, 0);
        spin.multi_result = [new() { syms = spin.syms }, new() { syms = other }];
        Spin(spin);
        Assert.Equal(["1Spin", "2Spin"], starts.Where(start => start.EndsWith("Spin")));
        // Positions 7 and 8 in the grid stand for the columns 8 9 10 and 9 10 11, on the two reels
        // that turned.
        Assert.Equal(new[] { 8, 9, 10 }.Concat([9, 10, 11]), new[] { 1, 2 }.SelectMany(i => TestMachine.Window(second.GetReel(i)!).Split(' ').Select(int.Parse)));
    }

    /// <summary>
    /// An exact match wins. If the layout is missing, layout 0 of the same orientation is taken:
    /// portrait 1 and landscape 5 both fall back to 0, and the orientation is kept.
    /// </summary>
    [Theory]
    [InlineData(SlotOrientationType.Landscape, 1, "MachineUI_Landscape_Classic_1")]
    [InlineData(SlotOrientationType.Portrait, 1, "MachineUI_Portrait_Classic_0")]
    [InlineData(SlotOrientationType.Landscape, 5, "MachineUI_Landscape_Classic_0")]
    public void TheBarIsTheOneThatFitsBest(SlotOrientationType orientation, int layout, string expected)
    {
        string[] names = ["MachineUI_Landscape_Classic_0", "MachineUI_Landscape_Classic_1", "MachineUI_Portrait_Classic_0"];
        SlotGameAsset.commonAsset = Wired.Bundle([.. names.Select(name => Wired.Template<BottomUI>(name))]);
        SlotGameAsset.slotPreset = new SlotPreset { general = new() { machineUiType = MachineUiType.Classic, orientation = orientation } };
        SlotMachine machine = TestMachine.Create<SlotMachine>();
        RectTransform container = New<Canvas>("Container").RectTransform;
        machine.Initialize(Enter(), new BetData(), layout, container, SlotMachine.HoldType.Auto, SlotMachine.MaxbetType.Index);
        Assert.Equal((expected + "(Clone)", (Transform)container), (machine.MachineUI!.Name, machine.MachineUI.Transform.Parent));
        machine.MachineUI.OnPaytable.Invoke();

        List<string> outside = [];
        machine.OnUiActive.Add(e => outside.Add($"{e.uiType}{e.isOn}"));
        Transform bar = machine.MachineUI.root;
        float shown = bar.LocalPosition.Y;
        // The top bar belongs to somebody else, so the machine just passes the request on through
        // OnUiActive.
        machine.SetActiveUI(false, SlotMachine.GameUIType.Top, false);
        Assert.Equal(shown, bar.LocalPosition.Y);
        // This one concerns the machine's own bar: it moves, and listeners outside hear nothing.
        // All does both, hence TopFalse AllTrue.
        machine.SetActiveUI(false, SlotMachine.GameUIType.Machine, false);
        Assert.NotEqual(shown, bar.LocalPosition.Y);
        machine.SetActiveUI(true, SlotMachine.GameUIType.All, false);
        Assert.Equal((shown, "TopFalse AllTrue"), (bar.LocalPosition.Y, string.Join(' ', outside)));
    }

    [Fact]
    public void WinsAndFeaturesWaitForTheirPopups()
    {
        // The layer has to exist before the popup system is set up with its name.
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        // Some templates carry the portrait ending and others don't, and both kinds must be found.
        // Those with AddCloser close by themselves after a while; without it the story would stop
        // at the first of them.
        SlotGameAsset.commonAsset = Wired.Bundle(
            Wired.Template<BigWinPopup>("CommonHugeWinPopup_Portrait"), Wired.Template<JackpotPopup>("CommonJackpotPopup_Portrait"),
            Wired.Template<FreeSpinPopup>("CommonFreeSpinPopup", AddCloser), Wired.Template<ExtraSpinPopup>("CommonExtraSpinPopup", AddCloser),
            Wired.Template<ResultWinPopup>("CommonResultWinPopup_Portrait", AddCloser));
        SlotGameAsset.slotPreset = new SlotPreset { general = new() { orientation = SlotOrientationType.Portrait } };
        SlotGameAsset.slotAsset = Wired.Bundle(Wired.Template<FeaturePopup>(QuestMachine.Map));
        Open<QuestMachine>();
        // The popups are cached as soon as the machine is open, the common ones as well as those
        // named in OwnPopups.
        Assert.True(PopupSystem.Instance.ContainsCachedPopup("CommonHugeWinPopup_Portrait"));
        Assert.True(PopupSystem.Instance.ContainsCachedPopup(QuestMachine.Map));
        PlayOn();
        PopupSystem.Instance.onPopupOpen += popup => Story.Add($"<{popup.Name}");
        PopupSystem.Instance.onPopupClose += popup => Story.Add(">");

        // The paid spin wins jackpot 0 and one free spin. The next answer raises the total from 1
        // to 2, which brings the extra spin popup, and the last wins 3000 with none left.
        SpinData jackpot = Free(3100, 1, 1, true);
        (jackpot.pays![0].jp, jackpot.progs) = (0, [5]);
        // Just popups, features, modes and special hits are kept from the story. Each > comes
        // before the next <, so no popup opens over another.
        string[] shown = Spin(jackpot, Free(0, 1, 2), Free(3000, 0, 2)).Replace("(Clone)", "").Split(' ');
        Assert.Equal(
            "HitJackpot <CommonJackpotPopup_Portrait > jackpot:0 FreespinStart <CommonFreeSpinPopup > mode:Free "
            + "Extraspin <CommonExtraSpinPopup > HitBigwin open:Huge <CommonHugeWinPopup_Portrait > close:Huge "
            + "FreespinEnd <CommonResultWinPopup_Portrait > open:Huge <CommonHugeWinPopup_Portrait > close:Huge mode:Regular",
            string.Join(' ', shown.Where(word => word[0] is '<' or '>' || word.StartsWith("Hit") && word != "Hit" || word.Contains("spin")
                || word.Contains("open:") || word.Contains("close:") || word.Contains("jackpot:") || word.Contains("mode:"))));

        Machine.SceneObject.Destroy();
        Host.Step();
        // A destroyed machine must give back its cached popups, or they would outlive it in the
        // shared popup system.
        Assert.False(PopupSystem.Instance.ContainsCachedPopup("CommonHugeWinPopup_Portrait"));
        Assert.False(PopupSystem.Instance.ContainsCachedPopup(QuestMachine.Map));

        static void AddCloser(FeaturePopup popup)
        {
            popup.popupAutoCloser = popup.SceneObject.AddComponent<PopupAutoCloser>();
            popup.popupAutoCloser.duration = 1;
        }
    }

    sealed class QuestMachine : SlotMachine
    {
        public const string Map = "QuestMapPopup";

        protected override IEnumerable<string> OwnPopups => [Map];
    }

    public sealed class Witness : Component
    {
        public readonly Story Story = new();

        SlotMachine Machine => GetComponentInParent<SlotMachine>()!;

        void OnSlotMachineAwake() => Story.Add($"awake:{Machine.FastSpin}");

        /// <summary>
        /// Writes nothing by itself but listens for the mode. The entry start:Regular therefore
        /// proves that this call came before the first mode was announced.
        /// </summary>
        void OnSlotMachineStart() => Machine.OnChangeReelMode.Add(mode => Story.Add($"start:{mode}"));

        void OnSlotMachineExit() => Story.Add("exit");
    }

    /// <summary>Fills the strips of the reel sets that have no feed.</summary>
    public sealed class StripGiver : Component
    {
        void OnSlotMachineAwake()
        {
            // Groups with a feed get their strips elsewhere and are left alone; inactive ones are
            // included, for sleeping items need strips too. The server's list is turned round:
            // 1,2,3 would become 3,2,1.
            foreach (ReelGroup group in GetComponentsInChildren<ReelGroup>(true).Where(group => group.GetComponent<ReelStripFeed>() is null))
                TestMachine.SetStrips(group, string.Join(',', ServerStrip.Split(',').Reverse()));
        }
    }
}
