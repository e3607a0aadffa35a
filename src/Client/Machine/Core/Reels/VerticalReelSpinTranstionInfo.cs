/*
 * Carries motion values between a reel and a stored set, in five sections with a switch each. Copy
 * reads from the reel and Paste writes to it; both pass over disabled sections and do nothing for
 * a reel that doesn't exist. The two mirror each other field by field, so a new setting has to be
 * added to both, or it is lost on the way.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Motion settings of a reel. Only the enabled sections are taken from a reel, or given to one.</summary>
[AuthoredRecord]
public sealed class VerticalReelSpinTranstionInfo
{
    /// <summary>
    /// Off in a new instance, like the other switches, so Paste changes nothing until one is turned
    /// on.
    /// </summary>
    public bool enableWind;
    public float windRelativeY;
    public float windDuration;
    public Curve windAnimationCurve = Curve.Linear();

    public bool enableSpin;
    public float spinSpeed = 15;
    public bool useAcceleration = true;
    public float accelerationTime = 0.36f;
    public Curve accelerationAnimationCurve = Curve.Linear();

    public bool enableSlowdown;
    /// <summary>
    /// Serves the bounce as well, which moves back by this same distance; that is why the bounce
    /// section has none of its own.
    /// </summary>
    public float slowdownRelativeY = -0.3f;
    public float slowdownDuration = 0.5f;
    public Curve slowdownAnimationCurve = Curve.Linear();
    public SymbolVisualType swapVisualOnSlowdown;

    public bool enableBounce;
    public float bounceDuration = 0.3f;
    public Curve bounceAnimationCurve = Curve.Linear();
    public SymbolVisualType swapVisualOnBounce;

    public bool enableNudge;
    public float nudgeInterval = 0.1f;
    public bool nudgeMovingAtOnce;
    public float nudgeDuration = 0.3f;
    public Curve nudgeCurve = Curve.Linear();

    public VerticalReelSpinTranstionInfo() { }

    public VerticalReelSpinTranstionInfo(VerticalReel? reel, bool enableAll)
    {
        // Has to come before Copy, which would otherwise find the sections off and take nothing.
        SetEnalbeAll(enableAll);
        Copy(reel);
    }

    public void SetEnalbeAll(bool isOn) => enableWind = enableSpin = enableSlowdown = enableBounce = enableNudge = isOn;

    /// <summary>Takes the enabled sections from the reel.</summary>
    public VerticalReelSpinTranstionInfo Copy(VerticalReel? reel)
    {
        // The values stay as they are, so a new instance keeps its defaults.
        if (!reel.Exists())
            return this;
        if (enableWind)
            (windRelativeY, windDuration, windAnimationCurve) = (reel.windRelativeY, reel.windDuration, reel.windAnimationCurve);
        if (enableSpin)
        {
            (spinSpeed, useAcceleration) = (reel.spinSpeed, reel.useAcceleration);
            (accelerationTime, accelerationAnimationCurve) = (reel.accelerationTime, reel.accelerationAnimationCurve);
        }
        if (enableSlowdown)
        {
            (slowdownRelativeY, slowdownDuration) = (reel.slowdownRelativeY, reel.slowdownDuration);
            (slowdownAnimationCurve, swapVisualOnSlowdown) = (reel.slowdownAnimationCurve, reel.swapVisualOnSlowdown);
        }
        if (enableBounce)
            (bounceDuration, bounceAnimationCurve, swapVisualOnBounce) = (reel.bounceDuration, reel.bounceAnimationCurve, reel.swapVisualOnBounce);
        if (enableNudge)
        {
            (nudgeInterval, nudgeMovingAtOnce) = (reel.nudgeInterval, reel.nudgeMovingAtOnce);
            (nudgeDuration, nudgeCurve) = (reel.nudgeDuration, reel.nudgeCurve);
        }
        return this;
    }

    /// <summary>Gives the enabled sections to the reel.</summary>
    public void Paste(VerticalReel? reel)
    {
        if (!reel.Exists())
            return;
        if (enableWind)
            (reel.windRelativeY, reel.windDuration, reel.windAnimationCurve) = (windRelativeY, windDuration, windAnimationCurve);
        // A speed, acceleration time or curve in the reel's overrideSpinData still wins over
        // these.
        if (enableSpin)
        {
            (reel.spinSpeed, reel.useAcceleration) = (spinSpeed, useAcceleration);
            (reel.accelerationTime, reel.accelerationAnimationCurve) = (accelerationTime, accelerationAnimationCurve);
        }
        // A paste between slowdown and bounce changes the way back but not the way out: -0.3 out
        // and -0.5 back leaves the symbols 0.2 off.
        if (enableSlowdown)
        {
            (reel.slowdownRelativeY, reel.slowdownDuration) = (slowdownRelativeY, slowdownDuration);
            (reel.slowdownAnimationCurve, reel.swapVisualOnSlowdown) = (slowdownAnimationCurve, swapVisualOnSlowdown);
        }
        if (enableBounce)
            (reel.bounceDuration, reel.bounceAnimationCurve, reel.swapVisualOnBounce) = (bounceDuration, bounceAnimationCurve, swapVisualOnBounce);
        // A nudge under way reads interval and duration anew at each step, but settled its number
        // of steps at the start.
        if (enableNudge)
        {
            (reel.nudgeInterval, reel.nudgeMovingAtOnce) = (nudgeInterval, nudgeMovingAtOnce);
            (reel.nudgeDuration, reel.nudgeCurve) = (nudgeDuration, nudgeCurve);
        }
    }
}
