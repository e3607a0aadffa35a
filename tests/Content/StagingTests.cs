/*
 * Builds one bundle from a small sheet with a machine, a popup and a transition class declared
 * here, then checks what the build filled in and how a popup moves. The static bundle serves all
 * the tests, so they read its templates through Find and copy one before running it. Wire ties a
 * card's parts to the popup's fields for the start, result and jackpot popups alike.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A machine with classes of its own gets its popups, its wipe and its sounds from the theme.</summary>
public sealed class StagingTests
{
    /// <summary>
    /// Has to stand above `bundle`: static fields are set in the order they are written, and the
    /// build reads this sheet.
    /// </summary>
    static readonly MachineSheet sheet = new()
    {
        Id = 1,
        Name = "Staged",
        Symbols = [new(1, "Crab") { Pays = [0, 0, 2] }, new(2, "Anchor", SymbolKinds.Scatter)],
        Sets = [new() { Columns = 3, Rows = 1, Strips = ["1,1,2", "1,1,2", "1,1,2"] }],
        Lines = ["000"],
        FreeSpins = new() { Counts = [0, 0, 8] },
        Jackpots = [new("Grand", 100), new("Mini", 5)],
    };

    static readonly ContentBundle bundle = Cabinet.Bundle<OwnMachine>(sheet, new Theme("Staged"), cabinet =>
    {
        cabinet.AddStartPopup<OwnPopup>("Start", "COIN LINK", Wire);
        cabinet.AddResultPopup<OwnPopup>("Result", "LINK WIN", Wire);
        // Only the jackpot card has grades to hand over, so it adds them to the common wiring.
        cabinet.AddJackpotPopup<OwnPopup>("Jackpot", card =>
        {
            Wire(card);
            card.Popup.grades = card.Grades;
        });
        Wipe wipe = cabinet.AddWipe();
        OwnTransition transition = wipe.Root.Add<OwnTransition>();
        // The "In" pass calls OnCovered at the moment `Wipe.Shut`, and Animate returns the
        // animator that plays it.
        transition.animator = wipe.Animate(wipe.Pass("In").Call(Wipe.Shut, transition.OnCovered));
    });

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs again before each of them and the
    /// registration must bear being repeated.
    /// </summary>
    public StagingTests() => AuthoredTypes.Register(typeof(StagingTests).Assembly);

    [Fact]
    public void The_template_has_all_that_its_classes_ask_for() => BundleTests.Check(bundle);

    [Fact]
    public void Empty_sound_fields_are_filled_by_their_names()
    {
        OwnMachine machine = Find<OwnMachine>("SlotMachine");
        // Nothing above assigns the machine's sounds; they start as null and the build finds them
        // by the names of the fields.
        Assert.Equal(Sounds.Lightning.Name, machine.thunderSound.audioItems[0].value!.Name);
        Assert.True(machine.coinAppearSounds[1].pitch > machine.coinAppearSounds[0].pitch);
        Assert.True(machine.regularBgm.isBgm);
        Assert.NotEqual(machine.regularBgm.audioItems[0].value!.Name, machine.freeBgm.audioItems[0].value!.Name);
    }

    [Fact]
    public void The_cabinet_leaves_music_and_wipe_to_a_machine_that_has_its_own()
    {
        OwnMachine machine = Find<OwnMachine>("SlotMachine");
        Assert.Null(machine.GetComponentInChildren<MachineMusic>(true));
        Assert.Null(machine.GetComponentInChildren<FeatureLook>(true)!.wipe);
    }

    [Fact]
    public void A_jackpot_popup_knows_the_grades_of_the_sheet() =>
        Assert.Equal(["Grand", "Mini"], Find<OwnPopup>("Jackpot").grades!.targets.Select(grade => grade.Name));

    [Fact]
    public void A_kept_card_shuts_its_gate_each_time_it_opens()
    {
        using HeadlessHost host = new();
        // A copy is played, so the template that the other tests share keeps its pose.
        SceneObject card = Find<OwnPopup>("Start").SceneObject.Copy();
        Transform gate = card.Transform.FindChild("stage/back/gate")!;
        // The two run from left to right on one clock: `shut` is the pose at 0.35 s, `open` the
        // one 2 s later, at 2.35 s.
        string shut = PoseAfter(0.35), open = PoseAfter(2);
        Assert.NotEqual(shut, open);
        card.GetComponent<Animator>()!.SetTrigger("Close");
        Assert.NotEqual(open, PoseAfter(1));
        card.SetActive(false);
        card.SetActive(true);
        // Off and on must start the opening anew. The tuple is worked out from left to right too,
        // so both poses are taken after the same waits as above.
        Assert.Equal((shut, open), (PoseAfter(0.35), PoseAfter(2)));

        // Moves the clock on by these seconds and writes down the position and scale of the gate
        // and its parts, inactive ones included, so that two poses compare as text.
        string PoseAfter(double seconds)
        {
            host.Run(seconds);
            return string.Join(' ', gate.GetComponentsInChildren<RectTransform>(true).Select(part => $"{part.AnchoredPosition}{part.LocalScale}"));
        }
    }

    /// <summary>
    /// Single fails the test when no template, or more than one, has this name.
    /// </summary>
    static T Find<T>(string name) where T : Component => ContentCheck.TemplatesOf(bundle).Single(template => template.Name == name).GetComponent<T>()!;

    static void Wire(Card<OwnPopup> card)
    {
        card.Popup.number = card.Number;
        card.Button.Click(card.Popup.Close);
        card.Popup.animator = card.Animator;
        card.Open.Call(1.5f, card.Popup.OnOpened);
    }

    public sealed class OwnMachine : SlotMachine
    {
        public SoundPlayer thunderSound = null!, regularBgm = null!, freeBgm = null!;
        public SoundPlayer[] coinAppearSounds = [];
    }

    public sealed class OwnPopup : PopupBehaviour
    {
        public Text number = null!;
        public Animator animator = null!;
        public SoundPlayer openSound = null!;
        /// <summary>
        /// Stays null in the start and result popups; only the jackpot wiring sets it.
        /// </summary>
        public VisibleToggle? grades;

        public void OnOpened() => openSound.Play();
    }

    public sealed class OwnTransition : Component
    {
        [Plays("In", Calls = [nameof(OnCovered)])] public Animator animator = null!;

        public void OnCovered() => Enabled = false;
    }
}
