namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What a symbol does in a further look.</summary>
public enum Pose
{
    Still,
    Dim,

    /// <summary>Jumps up with a flash, and stays.</summary>
    Appear,

    /// <summary>Its win motion, over and over.</summary>
    Win,

    /// <summary>Breathes in its own light, as what is held or awaited.</summary>
    Glow,
    Shake,

    /// <summary>Swells with a flash, and is gone.</summary>
    Vanish,
}

/// <summary>The looks that a machine's own code asks of its symbols.</summary>
partial class Cabinet<T>
{
    /// <summary>Gives a symbol a look, at the next free index of that kind. It is a figure, so code can wait for its animation.</summary>
    /// <param name="animation">The name that code knows it by; the pose's in small letters unless given. The figure knows "idle" too.</param>
    /// <param name="shows">Drawn in the symbol's place: another of the sheet, or a changed one (<c>with { Text = "X2" }</c>).</param>
    /// <param name="more">Adds calls to the clip.</param>
    public SkeletonAnimation AddLook(int id, SymbolVisualType type, Pose pose, string? animation = null, float seconds = 0.8f, SymbolSheet? shows = null, Action<Clip>? more = null)
    {
        const string Rest = "idle";
        SymbolSheet drawn = shows ?? Array.Find(Sheet.Symbols, symbol => symbol.Id == id)!;
        SymbolDrawing art = new(Theme, drawn, Layout.Cell, SymbolLayers.All);
        Transform parts = SceneObject.Blueprint($"{type}").Transform;
        SpriteRenderer picture = parts.Sprite(pose switch { Pose.Dim => art.Dim, Pose.Win or Pose.Glow => art.Hit, _ => art.Idle }, 0, "picture");
        SpriteRenderer flash = picture.Sprite(art.Appear, 1, "flash").Tinted(Color.White.WithAlpha(0));
        flash.SharedMaterial = LightParts.Shining();

        Clip clip = new(animation ?? $"{pose}".ToLowerInvariant(), seconds);
        Strike(clip, pose, Theme.MotionOf(drawn), picture, flash);
        more?.Invoke(clip);
        Figure figure = new Figure($"{type}", parts).Moves(clip);
        if (clip.Name != Rest)
            figure.Moves(new Clip(Rest, 1).Scale(picture, 1, 1).Fade(flash, 0, 0).Loops());

        Symbol owner = Symbol(id);
        var look = (SkeletonAnimation)figure.PutInto(owner, pose is Pose.Still or Pose.Dim ? SortingOrders.Symbol + 1 : SortingOrders.WinningSymbol);
        look.At(0, (drawn.Height - 1) * Layout.Cell.Y / 2);
        owner.Look(type, new SymbolVisualElement
        {
            currentType = SymbolVisualElementType.Skeleton,
            skeletonAnimation = look,
            skeletonAnimationName = clip.Name,
            skeletonLoop = pose is Pose.Win or Pose.Glow,
        });
        return look;
    }

    /// <summary>Looks for the indexes of one kind, in their order.</summary>
    public void AddLooks(int id, SymbolVisualType type, params ReadOnlySpan<Pose> poses)
    {
        foreach (Pose pose in poses)
            AddLook(id, type, pose);
    }

    static void Strike(Clip clip, Pose pose, WinMotion motion, Component picture, Component flash)
    {
        float end = clip.Seconds;
        _ = pose switch
        {
            Pose.Appear => clip.Moving(WinMotion.Burst, picture, flash),
            Pose.Win => clip.Moving(motion, picture, flash).Loops(),
            Pose.Glow => clip.Along(picture, AnimatedProperty.Scale, (0, 1), (end / 2, 1.04f), (end, 1)).Along(flash, AnimatedProperty.Alpha, (0, 0), (end / 2, 0.3f), (end, 0)).Loops(),
            Pose.Shake => clip.Along(picture, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 9).Select(i => (end * i / 8, i % 8 == 0 ? 0f : i % 2 * 16 - 8))]),
            Pose.Vanish => clip.Along(picture, AnimatedProperty.Scale, (0, 1), (end * 0.4f, 1.25f), (end, 0)).Fade(flash, 0, 1),
            _ => clip.Scale(picture, 1, 1),
        };
    }
}
