namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// What covers a gauge while the bet is too low for it: a veil that can be pressed, a padlock, and what it takes. Code either shows and
/// hides <see cref="Veil"/>, or plays the clips of <see cref="Animate"/>.
/// </summary>
public sealed class GaugeLock
{
    readonly Image padlock;

    /// <param name="words">Before the bet, such as "MAP OPENS AT A BET OF".</param>
    public GaugeLock(Component parent, float width, float height, string words)
    {
        float size = MathF.Min(height * 0.5f, 30), room = width - height - 20;
        Root = parent.Box("lock", width, height);
        Veil = Root.Box("veil", width, height);
        Button = Veil.PictureButton(Art.Well()).Sized(width, height).Aside();
        padlock = Veil.Picture(Art.Icon("locked", 96), height, height).At((height - width) / 2 + 6, 2);
        Words = Veil.Label(words, size).At(height / 2 - room * 0.17f, 0, room * 0.64f, size * 1.3f);
        Bet = Veil.Number("100,000", size * 1.15f).At(height / 2 + room * 0.33f, 0, room * 0.32f, size * 1.4f);
    }

    public RectTransform Root { get; }

    public RectTransform Veil { get; }

    /// <summary>The whole veil. Bind it with <c>Click</c> unless the class listens to it.</summary>
    public Button Button { get; }

    public Text Words { get; }

    /// <summary>For code to set, or for an <c>UnlockBetLabel</c>. Hide it where nothing does.</summary>
    public Text Bet { get; }

    /// <summary>An animator that begins open, with a state and trigger for each way.</summary>
    public Animator Animate(string locks = "lock", string unlocks = "unlock") =>
        Root.AnimateFromRest(new Clip("open").Hide(Veil), Locking(locks), Unlocking(unlocks));

    /// <summary>The padlock slams down.</summary>
    public Clip Locking(string name) => new Clip(name, 0.4f).Show(Veil).Fade(Veil, 0, 1, end: 0.15f).Scale(padlock, 2.2f, 1, Ease.OutBack);

    /// <summary>The padlock springs off, and the veil is gone.</summary>
    public Clip Unlocking(string name) => new Clip(name, 0.6f).Hide(Veil, 0.58f).Fade(Veil, 1, 0, start: 0.25f, end: 0.55f)
        .Move(padlock, Vector2.Zero, new Vector2(0, 36)).Turn(padlock, 0, 30).Scale(padlock, 1, 1.5f);

    /// <summary>A balloon below the gauge, hidden until code shows it.</summary>
    public RectTransform Tooltip(string words, out Text text, float width = 340)
    {
        RectTransform balloon = Root.Box("tooltip", width, 72).At(0, -Root.Size.Y / 2 - 46);
        balloon.Picture(Art.Beak(Tone.Gold)).At(0, 37).Turned(180);
        balloon.Picture(Art.Balloon(Tone.Gold), width, 72);
        text = balloon.Label(words, 22).At(0, 2, width - 36, 50);
        balloon.Animate(new Clip("Show", 0.25f).Scale(balloon, 0.4f, 1, Ease.OutBack));
        return balloon.Hidden();
    }
}
