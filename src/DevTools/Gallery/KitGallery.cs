/*
 * Fills the bundle kit_gallery with two popups and one stage in the world. The callback of the
 * bundle calls Parts, Controls and Features, and each returns a root that Template made under the
 * method's own name. From there the calls chain: a builder returns what it made, and At puts it in
 * place. Little is wired up, since the samples are there to be seen.
 */
namespace Pelmora.DevTools;

using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The parts of the kit, to look at and to copy from: <c>--scene kit_gallery/Parts</c>, <c>Controls</c> or <c>Features</c>.</summary>
public static class KitGallery
{
    public static readonly ContentBundle Bundle = new("kit_gallery", bundle =>
    {
        bundle.Add(Parts());
        bundle.Add(Controls());
        bundle.Add(Features());
    });

    static PopupBehaviour Parts()
    {
        PopupBehaviour popup = Template.Ui<PopupBehaviour>("Parts");
        popup.Bubbles(1200, 700).At(0, -360);
        Image window = popup.Window("TREASURES", 980, 560);
        window.Words("Words to read: the deep holds more than anybody has ever carried home.", 420, 70).At(-240, 170);
        window.Label("Label", 28).At(-380, 100);
        window.Number("1,234,567").At(-200, 100);
        window.Button("COLLECT").At(-330, 10).Click(popup.Close);
        window.Button("SHARE", Tone.Blue).At(-130, 10);
        window.RoundButton("plus", Tone.Gold).At(20, 10);
        // The out values are dropped because nothing here changes the amounts later; code that
        // counts would keep them.
        window.Amount(Art.Coin(), "999,999,999", out _).At(-280, -90);
        window.Amount(Art.Pearl(), "99,999", out _).At(20, -90);
        window.Countdown(out _).At(-340, -170);
        // Five lamps are asked for, so index 0 exists; lighting one shows both looks side by side.
        window.Lamps(5, out VisibleToggle[] lamps).At(-80, -170);
        lamps[0].onTarget!.SetActive(true);
        window.Prize(Art.Gem(Tone.Red), "+ 250", out _, 100).At(300, -150);
        window.Rays(Color.Hex("ffe9a0"), 300).At(300, 80);
        window.Glow(Color.Hex("ffd24a"), 220).At(300, 80).Twinkling();
        window.Picture(Art.Chest(true), 170, 170).At(300, 80).Floating().Breathing();
        window.Sparkles(220, 180).At(300, 80);
        return popup;
    }

    static PopupBehaviour Controls()
    {
        PopupBehaviour popup = Template.Ui<PopupBehaviour>("Controls");
        Image window = popup.Window("SETTINGS", 980, 560, Tone.Purple);
        // Names and controls are separate columns and pair up by order alone: Music with the
        // switch, Sounds with the slide, Name with the field. Add to both or neither.
        VerticalLayout names = window.Column(34).At(-370, 20), controls = window.Column(26).At(-200, 20);
        foreach (string name in (string[])["Music", "Sounds", "Name"])
            names.Label(name);
        controls.Switch();
        controls.Slide(200);
        controls.Field("Your name", 220, 12);
        window.Tick("Remember me", true).At(-380, -180);

        ScrollView scroll = window.Scroll(300, 380).At(120, 0);
        VerticalLayout rows = scroll.content.Column(8);
        for (int i = 1; i <= 9; i++)
            rows.Picture(Art.Panel(i % 2 == 0 ? Tone.Teal : Tone.Blue), 290, 70).Label($"Friend {i}").At(0, 3);
        window.Choice<SoundPlayType>((box, kind) => box.Picture(Art.Plate(Tone.Coral), 150, 60).Label($"{kind}").At(0, 2)).At(380, 120);
        GridLayout grid = window.Grid(64, 64, 2).At(380, -20);
        for (int i = 0; i < 4; i++)
            grid.Picture(Art.Fish(i));
        return popup;
    }

    static SortingGroup Features()
    {
        SortingGroup stage = Template.World<SortingGroup>("Features");
        Wheel wheel = stage.Wheel(460, "100", "JACKPOT", "50", "x2", "200", "10", "MEGA", "25");
        // The place goes to the parent and the turn to the wheel itself. Eight prizes make slices
        // of 45 degrees, so the wheel is turned by one slice.
        wheel.Transform.Parent!.At(-340, 20);
        wheel.Turned(45);
        // Index 2 is the last of the three stages asked for; a smaller count would break it.
        stage.Pot(200, 3).With(pot => pot.targets[2].SetActive(true)).At(120, 160);
        MovableEffect flight = stage.Flight(Art.Coin(), Color.Hex("ffd24a"));
        // Moves the child, not the effect, and relies on its being named "flying".
        flight.Transform.FindChild("flying")!.At(420, 160);

        Transform fish = Template.World<SortingGroup>("swimmer").Transform;
        SpriteRenderer body = fish.Sprite(Art.Fish(3)), bubble = fish.Sprite(Art.Bubble()).At(-80, 20);
        // The body starts and ends at -8, so the loop has no jump, while the bubble rises from 0.2
        // to 1 and begins again below.
        new Figure("fish", fish)
            .Moves(new Clip("swim", 2).Along(body, AnimatedProperty.RotationZ, (0, -8), (1, 8), (2, -8)).Along(bubble, AnimatedProperty.PositionY, (0, 0.2f), (2, 1)).Loops())
            .PutInto(stage).At(200, -140);
        return stage;
    }
}
