namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

public static class OpeningTitle
{
    /// <summary>Greets a player who enters: the hero in a light, over what the machine promises. It is hidden, and plays when it is shown.</summary>
    /// <param name="more">Adds parts and their motion.</param>
    public static Animator AddOpeningTitle<T>(this Cabinet<T> cabinet, string promise, float seconds, Action<RectTransform, Clip>? more = null)
        where T : SlotMachine, new()
    {
        const float FadeTime = 0.3f;
        Theme theme = cabinet.Theme;
        RectTransform title = cabinet.Canvas.Box("opening title").At(0, cabinet.Layout.Center.Y).Hidden(), hero = title.Box("hero").At(0, 46);
        hero.Rays(theme.Accent.WithAlpha(0.8f), 480);
        hero.Picture(Art.Icon(theme.HeroIcon, 260)).Floating();
        hero.Sparkles(460, 260, 24);
        Image board = title.Picture(ThemeArt.Plaque(theme), 660, 110).At(0, -130);
        board.Title(promise, 46).At(0, 3, 590, 60);
        Clip clip = new Clip("Open", seconds).Scale(hero, 0, 1, Ease.OutBack, 0, 0.5f).Scale(board, 0, 1, Ease.OutBack, 0.3f, 0.7f)
            .Fade(title, 1, 0, start: seconds - FadeTime);
        more?.Invoke(title, clip);
        return title.Animate(clip);
    }
}
