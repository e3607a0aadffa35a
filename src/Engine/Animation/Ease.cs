/*
 * Easing.Evaluate works out shape and direction from the numbers, so the order matters: InOutQuad
 * is 6, giving kind 5 / 3 = 1 and remainder 2.
 */
namespace Pelmora.Engine;

/// <summary>How a tween gathers speed and loses it.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}
