namespace Pelmora.Content;

using System.Numerics;
using Keltro.Transition;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>What can be pressed. Every press shows and sounds in the same frame.</summary>
public static class Buttons
{
    const float Padding = 34;
    const float PressedScale = 0.93f;

    extension(Component parent)
    {
        /// <summary>A wide button, by default as wide as its words.</summary>
        public Button Button(string words, Tone tone = Tone.Green, float width = 0)
        {
            Button button = MakeButton(parent, press => Art.Button(tone, press));
            Text label = button.Label(words, 30).At(0, 4);
            button.Sized(width > 0 ? width : MathF.Max(150, label.RectTransform.Size.X + 2 * Padding), 76);
            return width > 0 ? button.With(_ => label.Sized(width - Padding, 44)) : button;
        }

        /// <summary>A round button with a sign of <see cref="Art.Sign"/>.</summary>
        public Button RoundButton(string sign, Tone tone = Tone.Blue, float size = 72) =>
            MakeButton(parent, press => Art.RoundButton(tone, sign, size, press)).Named(Placing.FreeName(parent, sign));

        /// <summary>Any picture, to be pressed.</summary>
        public Button PictureButton(Sprite picture) => MakeButton(parent, _ => picture).With(button => button.transition = ControlTransition.Color);
    }

    /// <summary>Calls a method of a component of the same template.</summary>
    public static Button Click(this Button button, Action method)
    {
        button.clicked.Bind(TargetOf(method), method.Method.Name);
        return button;
    }

    /// <summary>The same with a value to be told, such as the button's number.</summary>
    public static Button Click<T>(this Button button, Action<T> method, T value)
    {
        button.clicked.Bind(TargetOf(method), method.Method.Name, value);
        return button;
    }

    /// <summary>The back key calls a method of the same template as long as this shows.</summary>
    public static T OnBackKey<T>(this T shown, Action method) where T : Component
    {
        shown.Add<BackKeyCatcher>().onBack.Bind(TargetOf(method), method.Method.Name);
        return shown;
    }

    /// <summary>For what the player can't see happen: the button's own words tell that something has been copied.</summary>
    public static Button ClickToCopy(this Button button, Action method)
    {
        TextReaction reaction = button.Add<TextReaction>();
        reaction.targetText = button.GetComponentInChildren<Text>(true)!;
        reaction.msgOrigin = reaction.targetText.Content;
        reaction.copiedDuration = 0.6f;
        return button.Click(method).Click(reaction.Do);
    }

    /// <summary>A button springs back to the size that it has been given.</summary>
    internal static void KeepScale(Component part)
    {
        if (part.GetComponent<ScaleBounce>() is not { targetTransform: null } spring)
            return;
        spring.endValue = part.Transform.LocalScale;
        spring.startValue = spring.endValue * PressedScale;
        // A bounce sets out from scale 1, which must not be seen.
        spring.startDuration = 0.001f;
    }

    internal static Component TargetOf(Delegate method) =>
        method.Target as Component ?? throw new ArgumentException($"Templates can only call methods of components, not {method.Method.Name}");

    static Button MakeButton(Component parent, Func<Press, Sprite> look)
    {
        Image face = parent.Picture(look(Press.Normal), "button");
        face.HitTarget = true;
        Button button = face.Add<Button>();
        (button.targetGraphic, button.transition) = (face, ControlTransition.Sprite);
        (button.pressedSprite, button.disabledSprite) = (look(Press.Pressed), look(Press.Disabled));
        ScaleBounce spring = face.Add<ScaleBounce>();
        (spring.startValue, spring.startDuration, spring.endDuration) = (new Vector3(PressedScale), 0.05f, 0.3f);
        button.clicked.Bind(spring, nameof(ScaleBounce.Do));
        SoundPlayer sound = face.Add<SoundPlayer>();
        sound.audioItems[0].value = Sounds.Click;
        sound.triggerType = AudioTriggerType.MouseDown;
        return button;
    }
}
