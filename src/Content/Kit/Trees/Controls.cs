/*
 * Builds the toggles, sliders and text fields of a template. Each starts as a picture below the
 * parent that is made to take hits, then gets its control component on the same object, and last
 * the child pictures or texts that the component is told to drive. Switch and Tick share
 * MakeToggle and differ in their pictures and words.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Sound;

/// <summary>What the player sets rather than presses.</summary>
public static class ControlParts
{
    extension(Component parent)
    {
        public Toggle Switch(bool isOn = true) => MakeToggle(parent, "switch", Thrown(false), Thrown(true), isOn);

        /// <summary>A box to tick, with what it means beside it.</summary>
        public Toggle Tick(string words, bool isOn = false)
        {
            Toggle toggle = MakeToggle(parent, "tick", Art.Check(false), Art.Check(true), isOn);
            // Left moves the pivot to the text's left end, so the words start 36 from the box's
            // middle however long they are.
            toggle.Label(words, 24).Left().At(36, 0);
            return toggle;
        }

        /// <summary>A value to be dragged from 0 to 1.</summary>
        public Slider Slide(float width, Tone tone = Tone.Gold)
        {
            Image track = parent.Picture(Art.Track(), width, 34).Named(Placing.FreeName(parent, "slide"));
            track.HitTarget = true;
            Slider slider = track.Add<Slider>();
            slider.transition = ControlTransition.None;
            slider.fill = track.Box("room").Filling(4).Picture(Art.Fill(tone), "fill").Filling().RectTransform;
            // The handle's way ends 20 short of the track on both sides: a width of 300 leaves it
            // 260.
            Image knob = track.Box("way").Filling(20, 0, 20, 0).Picture(Art.Knob(), "knob");
            (slider.handle, knob.HitTarget) = (knob.RectTransform, true);
            return slider;
        }

        /// <summary>A line for the player to write in.</summary>
        public TextField Field(string hint, float width, int mostLetters = 0)
        {
            Image well = parent.Picture(Art.Well(), width, 60).Named(Placing.FreeName(parent, "field"));
            well.HitTarget = true;
            TextField field = well.Add<TextField>();
            (field.transition, field.characterLimit) = (ControlTransition.None, mostLetters);
            field.placeholder = well.Words(hint, width - 40, 40, 24).Tinted(Color.Hex("9fc4e888"));
            field.display = well.Words("", width - 40, 40, 24);
            // Words has turned wrapping and fitting on, so this has to come after both texts are
            // made.
            foreach (Text text in (ReadOnlySpan<Text>)[field.placeholder, field.display])
                (text.Align, text.Wrap, text.Fit) = (TextAlign.MiddleLeft, false, false);
            return field;
        }
    }

    /// <summary>
    /// The knob stands 21 to either side of the middle, 48: at 27 when off, at 69 when on.
    /// </summary>
    static Sprite Thrown(bool on) => Art.Draw(new Picture($"switch-thrown-{on}", 96, 50, c =>
    {
        Controls.Switch(c, new SKRect(5, 4, 91, 46), on);
        Controls.Knob(c, on ? 69 : 27, 24, 20, Tone.White);
    }));

    static Toggle MakeToggle(Component parent, string name, Sprite off, Sprite on, bool isOn)
    {
        Image ground = parent.Picture(off, Placing.FreeName(parent, name));
        ground.HitTarget = true;
        // The off picture stays as the ground, and the on picture is a child laid over it. The
        // checkmark is assigned before IsOn.
        Toggle toggle = ground.Add<Toggle>();
        (toggle.transition, toggle.checkmark, toggle.IsOn) = (ControlTransition.None, ground.Picture(on, "on"), isOn);
        SoundPlayer sound = ground.Add<SoundPlayer>();
        sound.audioItems[0].value = Sounds.Toggle;
        sound.triggerType = AudioTriggerType.MouseDown;
        return toggle;
    }
}
