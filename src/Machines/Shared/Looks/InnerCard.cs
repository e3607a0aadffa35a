namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A popup that is part of its machine: a framed board under a headline, with a number and a button. It begins hidden.</summary>
sealed class InnerCard
{
    const float Width = 640, Height = 360;

    readonly Image button;

    /// <param name="root">Gets the animator.</param>
    public InnerCard(Component root, Theme theme, string headline, string buttonWords)
    {
        Body = root.Hidden().Box("card").At(0, -10);
        Body.Rays(theme.Accent.WithAlpha(0.7f), 820);
        Coins = Body.CoinFountain(20, 1100).At(0, -60);
        Body.Picture(ThemeArt.Plaque(theme), Width, Height);
        Body.Sparkles(Width, Height, 9);
        if (headline != "")
            Headline(Body, theme, headline);
        Button = Body.Button(buttonWords, Tone.Green, 240).At(0, -Height / 2);
        button = Button.GetComponent<Image>()!;
    }

    public RectTransform Body { get; }
    public Particles Coins { get; }
    public Button Button { get; }

    public static Image Headline(Component parent, Theme theme, string words) =>
        parent.Picture(Art.Logo(theme with { Name = words }, 540, 120), "headline").At(0, Height / 2).Breathing(0.03f, 1.4f);

    /// <summary>The sum, on a dark ground above the button.</summary>
    public static Text Sum(Component parent) => parent.Picture(Art.Pill(), 500, 84).At(0, -84).Number("100,000,000", 64).At(0, 1, 450, 72);

    /// <summary>The button comes last, so that a touch meant for the feature doesn't close it.</summary>
    public Clip Open(string name, float seconds = 1) =>
        new Clip(name, seconds).Scale(Body, 0.3f, 1, Ease.OutBack, end: 0.4f).Fade(Body, 0, 1, end: 0.15f).During(button, 0.9f);

    public Clip Out(string name) => new Clip(name, 0.3f).Scale(Body, 1, 0.5f, Ease.InBack).Fade(Body, 1, 0);
}
