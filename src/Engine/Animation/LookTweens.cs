/*
 * Each method ties a getter, a setter and a way of mixing to one visible property and returns a
 * tween that leads it to the given end. Most go through New from TransformTweens; the material
 * ones build a ValueTween directly, because a name has to travel with the target. The lambdas are
 * static and get the target as an argument, so they capture nothing. No end value is checked or
 * clamped here; its range is up to the property that is set.
 */
namespace Pelmora.Engine;

using System.Numerics;
using static TransformTweens;

/// <summary>Tweens of colours, opacity and what else the eye sees of a component.</summary>
public static class LookTweens
{
    /// <summary>
    /// Writes the whole colour, opacity included, so it competes with a TweenFade that runs on the
    /// same target.
    /// </summary>
    public static Tween TweenColor(this Graphic target, Color end, float duration) =>
        New(target, static t => t.Color, static (t, value) => t.Color = value, Mix.Color, end, duration);

    /// <summary>
    /// Reads the colour afresh at every step and replaces only its opacity, so red, green and blue
    /// may be changed by others meanwhile.
    /// </summary>
    public static Tween TweenFade(this Graphic target, float alpha, float duration) =>
        New(target, static t => t.Color.A, static (t, value) => t.Color = t.Color.WithAlpha(value), Mix.Float, alpha, duration);

    public static Tween TweenColor(this SpriteRenderer target, Color end, float duration) =>
        New(target, static t => t.Color, static (t, value) => t.Color = value, Mix.Color, end, duration);

    public static Tween TweenFade(this SpriteRenderer target, float alpha, float duration) =>
        New(target, static t => t.Color.A, static (t, value) => t.Color = t.Color.WithAlpha(value), Mix.Float, alpha, duration);

    public static Tween TweenColor(this WorldText target, Color end, float duration) =>
        New(target, static t => t.Color, static (t, value) => t.Color = value, Mix.Color, end, duration);

    public static Tween TweenFade(this WorldText target, float alpha, float duration) =>
        New(target, static t => t.Color.A, static (t, value) => t.Color = t.Color.WithAlpha(value), Mix.Float, alpha, duration);

    /// <summary>
    /// Sets only the field. The parts take the colour over when ShowPose next runs and finds it
    /// different from the tint shown last.
    /// </summary>
    public static Tween TweenColor(this SkeletonPlayback target, Color end, float duration) =>
        New(target, static t => t.color, static (t, value) => t.color = value, Mix.Color, end, duration);

    public static Tween TweenFade(this SkeletonPlayback target, float alpha, float duration) =>
        New(target, static t => t.color.A, static (t, value) => t.color = t.color.WithAlpha(value), Mix.Float, alpha, duration);

    /// <summary>
    /// A group has a plain number for its opacity, so no colour is read or rebuilt.
    /// </summary>
    public static Tween TweenFade(this CanvasGroup target, float alpha, float duration) =>
        New(target, static t => t.alpha, static (t, value) => t.alpha = value, Mix.Float, alpha, duration);

    /// <summary>A named colour of the material.</summary>
    public static Tween TweenColor(this Material target, string name, Color end, float duration) =>
        new ValueTween<(Material Material, string Name), Color>((target, name), static o => o.Material.GetColor(o.Name), static (o, value) => o.Material.SetColor(o.Name, value), Mix.Color, end, duration, target);

    /// <summary>A named number of the material.</summary>
    public static Tween TweenFloat(this Material target, string name, float end, float duration) =>
        new ValueTween<(Material Material, string Name), float>((target, name), static o => o.Material.GetFloat(o.Name), static (o, value) => o.Material.SetFloat(o.Name, value), Mix.Float, end, duration, target);

    public static Tween TweenFill(this Image target, float end, float duration) =>
        New(target, static t => t.FillAmount, static (t, value) => t.FillAmount = value, Mix.Float, end, duration);

    /// <summary>
    /// Goes through the property at every step, so whatever its setter sets off happens all along
    /// the way and not just at the end.
    /// </summary>
    public static Tween TweenValue(this Slider target, float end, float duration) =>
        New(target, static t => t.Value, static (t, value) => t.Value = value, Mix.Float, end, duration);

    /// <summary>To a place in the content: 0 to 1, from the left and from the bottom.</summary>
    public static Tween TweenScroll(this ScrollView target, Vector2 end, float duration) =>
        New(target, static t => t.NormalizedPosition, static (t, value) => t.NormalizedPosition = value, Mix.Vector2, end, duration);

    /// <summary>
    /// The end is half of the visible height: 5 for a view 10 units high.
    /// </summary>
    public static Tween TweenHalfHeight(this Camera target, float end, float duration) =>
        New(target, static t => t.HalfHeight, static (t, value) => t.HalfHeight = value, Mix.Float, end, duration);
}
