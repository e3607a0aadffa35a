namespace SlotGame.Machine.S1040;

using Pelmora.Engine;

/// <summary>A flash and a frame in the colour of the star that has fallen into a reel.</summary>
public sealed class StarSpinTriggerEffect1040 : Component
{
    const float FlashDelay = 0.25f, FlashTime = 0.2f;

    [Plays(ReelEffectPlayer1040.INTEGER_REELINDEX)]
    public Animator anim;

    /// <summary>By the star's number.</summary>
    public Color[] colors = [];

    /// <summary>The first is the flash.</summary>
    public SpriteRenderer[] colorTargets = [];

    public void Play(int reelIndex, int colorIndex)
    {
        anim.SetInt(ReelEffectPlayer1040.INTEGER_REELINDEX, reelIndex);
        foreach (SpriteRenderer target in colorTargets)
            target.Color = colors[colorIndex];
        SpriteRenderer flash = colorTargets[0];
        flash.Color = flash.Color.WithAlpha(0);
        new Sequence().Append(flash.TweenFade(1, FlashTime)).Append(flash.TweenFade(0, FlashTime)).SetDelay(FlashDelay).SetTarget(flash);
    }

    public void Hide(float duration)
    {
        foreach (SpriteRenderer target in colorTargets)
            target.TweenFade(0, duration);
    }
}
