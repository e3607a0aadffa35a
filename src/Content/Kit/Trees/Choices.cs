namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;

/// <summary>Objects of which code shows one, by its name or its place.</summary>
public static class Choices
{
    extension(Component parent)
    {
        /// <summary>One for each member of an enum, called like it.</summary>
        /// <param name="fill">Puts into the box what is shown for the member.</param>
        public VisibleToggle Choice<TEnum>(Action<RectTransform, TEnum> fill) where TEnum : struct, Enum =>
            parent.Choice(Enum.GetNames<TEnum>(), (box, name) => fill(box, Enum.Parse<TEnum>(name)));

        /// <summary>One for each name.</summary>
        public VisibleToggle Choice(IEnumerable<string> names, Action<RectTransform, string> fill)
        {
            string[] all = [.. names];
            return Fill(parent.Box("choice"), all, (box, i) => fill((RectTransform)box, all[i]));
        }

        /// <summary>
        /// The same in a user interface or in the world. Code that wants the objects takes the toggle's targets; code that wants an animator,
        /// <see cref="Switching"/>.
        /// </summary>
        /// <param name="fill">Is told the number of what it fills.</param>
        public VisibleToggle OneOf(string[] names, Action<Transform, int> fill) => Fill(Holder(parent, "one of"), names, fill);

        /// <summary>A row of lamps, each lit by its <see cref="VisibleToggle.IsOn"/>.</summary>
        public HorizontalLayout Lamps(int count, out VisibleToggle[] lamps, Tone tone = Tone.Gold, float size = 34)
        {
            HorizontalLayout row = parent.Row(size * 0.2f, "lamps");
            lamps = [.. Enumerable.Range(0, count).Select(_ =>
            {
                Image dark = row.Picture(Art.Knob(Tone.Deep), size, size).Named(Placing.FreeName(row, "lamp"));
                VisibleToggle lamp = dark.Add<VisibleToggle>();
                lamp.onTarget = dark.Picture(Art.Knob(tone), size, size).Hidden().SceneObject;
                return lamp;
            })];
            return row;
        }
    }

    /// <summary>An animator that lets one of the objects spring up: by its name as a trigger or state, or by its place in a number.</summary>
    /// <param name="number">The name of that number.</param>
    /// <param name="first">Its value for the first object.</param>
    public static Animator Switching(this VisibleToggle toggle, string number = "", int first = 0) => toggle.Animate([.. toggle.targets.Select((shown, i) =>
    {
        Clip clip = new Clip(shown.Name, 0.3f).Scale(shown.Transform, 1.25f, 1, Ease.OutBack);
        foreach (SceneObject target in toggle.targets)
            clip.During(target.Transform, target == shown ? 0 : Moments.Never);
        return number == "" ? clip : clip.When(number, first + i);
    })]);

    static Transform Holder(Component parent, string name) => parent.Transform is RectTransform ? parent.Box(name) : parent.Child<Transform>(name);

    static VisibleToggle Fill(Transform holder, string[] names, Action<Transform, int> fill)
    {
        VisibleToggle toggle = holder.Add<VisibleToggle>();
        toggle.type = VisibleToggleType.Multiple;
        for (int i = 0; i < names.Length; i++)
        {
            Transform box = Holder(toggle, names[i]);
            fill(box, i);
            toggle.targets.Add(i == 0 ? box.SceneObject : box.Hidden().SceneObject);
        }
        return toggle;
    }
}
