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
            VisibleToggle toggle = parent.Box("choice").Add<VisibleToggle>();
            toggle.type = VisibleToggleType.Multiple;
            foreach (string name in names)
            {
                RectTransform box = toggle.Box(name);
                fill(box, name);
                toggle.targets.Add(toggle.targets.Count == 0 ? box.SceneObject : box.Hidden().SceneObject);
            }
            return toggle;
        }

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
}
