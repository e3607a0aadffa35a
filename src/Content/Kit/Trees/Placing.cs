namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A point of a rectangle that it is tied to its parent by.</summary>
public enum Side
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Middle,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>Places and sizes are in units of the reference screen, 1280 x 720, in user interfaces and in the world alike.</summary>
public static class Placing
{
    internal const float Unit = 0.01f;

    extension<T>(T part) where T : Component
    {
        /// <summary>How far from the middle of its parent it lies, to the right and up.</summary>
        public T At(float x, float y)
        {
            if (part.Transform is RectTransform rect)
                rect.AnchoredPosition = new Vector2(x, y);
            else
                part.Transform.LocalPosition = new Vector3(x * Unit, y * Unit, part.Transform.LocalPosition.Z);
            return part;
        }

        public T At(float x, float y, float width, float height) => part.At(x, y).Sized(width, height);

        /// <summary>A text keeps to a size that it was given, and makes its letters smaller if it has to.</summary>
        public T Sized(float width, float height)
        {
            if (part.Transform is RectTransform rect)
                rect.SetSize(new Vector2(width, height));
            if (part is Text text)
                text.Fit = true;
            if (part is SpriteRenderer sprite)
                sprite.Size = new Vector2(width, height) * Unit;
            if (part is WorldText words)
                words.Area = new Vector2(width, height) * Unit;
            return part;
        }

        /// <summary>Ties one of its sides to the same side of the parent, whatever size that has.</summary>
        public T Pinned(Side side, float x = 0, float y = 0)
        {
            RectTransform rect = part.RectTransform;
            Vector2 size = rect.Size;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2((int)side % 3 * 0.5f, 1 - (int)side / 3 * 0.5f);
            rect.SizeDelta = size;
            rect.AnchoredPosition = new Vector2(x, y);
            return part;
        }

        /// <summary>Covers its parent up to a margin.</summary>
        public T Filling(float margin = 0) => part.Filling(margin, margin, margin, margin);

        public T Filling(float left, float bottom, float right, float top)
        {
            part.RectTransform.Stretch(left, bottom, right, top);
            return part;
        }

        public T Scaled(float scale)
        {
            part.Transform.LocalScale = new Vector3(scale, scale, 1);
            Buttons.KeepScale(part);
            return part;
        }

        /// <summary>In degrees, against the clock.</summary>
        public T Turned(float degrees)
        {
            part.Transform.LocalEuler = new Vector3(0, 0, degrees);
            return part;
        }

        public T Named(string name)
        {
            part.Name = name;
            return part;
        }

        /// <summary>Puts it, and what is below it by now, on one of the game's drawing layers.</summary>
        public T OnLayer(string layer)
        {
            int index = Layers.IndexOf(layer);
            if (index < 0)
                throw new ArgumentException($"There is no layer \"{layer}\"");
            foreach (Transform node in part.GetComponentsInChildren<Transform>(true))
                node.SceneObject.Layer = index;
            return part;
        }

        /// <summary>Hidden until code or an animation shows it.</summary>
        public T Hidden()
        {
            part.SceneObject.SetActive(false);
            return part;
        }

        /// <summary>Sets whatever else there is to set.</summary>
        public T With(Action<T> change)
        {
            change(part);
            return part;
        }
    }

    extension(Component part)
    {
        /// <summary>Another component on the same object.</summary>
        public T Add<T>() where T : Component, new() => part.SceneObject.AddComponent<T>();

        /// <summary>A new object below with a component of this kind.</summary>
        public T Child<T>(string name) where T : Component, new() => MakeChild(part, name).GetOrAddComponent<T>();

        /// <summary>An empty rectangle to put things into. Together they can be faded, moved and hidden.</summary>
        public RectTransform Box(string name, float width = 0, float height = 0)
        {
            RectTransform box = (RectTransform)MakeChild(part, name, true).Transform;
            box.SceneObject.AddComponent<CanvasGroup>();
            box.SizeDelta = new Vector2(width, height);
            return box;
        }
    }

    /// <summary>Animations find objects by their names, so no two children get the same one.</summary>
    internal static string FreeName(Component parent, string name)
    {
        string free = name;
        for (int number = 2; parent.Transform.FindChild(free) is not null; number++)
            free = $"{name} {number}";
        return free;
    }

    static SceneObject MakeChild(Component parent, string name, bool rect = false) =>
        new(FreeName(parent, name), parent.Transform, rect || parent.Transform is RectTransform) { Layer = parent.SceneObject.Layer };
}
