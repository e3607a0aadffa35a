namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Fades out what reels show, and remembers how opaque every part was: symbols are pooled, and some of their lights are off.</summary>
public sealed class ReelFader
{
    readonly Dictionary<Component, float> fadeContainer = [];

    /// <param name="alpha">A share of each part's own. At 1 the parts are forgotten.</param>
    public void Fade(Component root, float alpha, float time)
    {
        foreach (SpriteRenderer sprite in root.GetComponentsInChildren<SpriteRenderer>())
            if (sprite.GetComponentInParent<SkeletonPlayback>() is null)
                fadeContainer.TryAdd(sprite, sprite.Color.A);
        foreach (WorldText text in root.GetComponentsInChildren<WorldText>())
            fadeContainer.TryAdd(text, text.Color.A);
        foreach (SkeletonPlayback figure in root.GetComponentsInChildren<SkeletonPlayback>())
            fadeContainer.TryAdd(figure, figure.color.A);
        FadeKnown(alpha, time);
    }

    public void Restore() => FadeKnown(1, 0);

    void FadeKnown(float alpha, float time)
    {
        foreach ((Component part, float own) in fadeContainer)
        {
            if (!part.Exists())
                continue;
            Tweens.Kill(part);
            Tween fade = part switch
            {
                SpriteRenderer sprite => sprite.TweenFade(own * alpha, time),
                WorldText text => text.TweenFade(own * alpha, time),
                _ => ((SkeletonPlayback)part).TweenFade(own * alpha, time),
            };
            if (time <= 0)
                fade.Complete();
        }
        if (alpha >= 1)
            fadeContainer.Clear();
    }
}
