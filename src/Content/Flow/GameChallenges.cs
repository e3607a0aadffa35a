namespace Pelmora.Content;

using System.Numerics;
using Keltro.Game;
using Pelmora.Engine;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;

/// <summary>The goal that comes with a level, at the right edge: a diver who waits, and a board that tells for what.</summary>
static class GameChallenges
{
    const float Width = 230;
    const float Height = 150;

    public static void Add(GameUI ui, Component sides)
    {
        GameChallenge challenge = ui.gameChallenge = sides.Child<GameChallenge>("challenge").Sized(Width, Height).Pinned(Side.Right, 0, 120);
        RectTransform root = challenge.Box("root", Width, Height);
        challenge.root = root.SceneObject;
        RectTransform body = root.Box("body", Width, Height);
        challenge.rootAnimator = root.Animate(
            new Clip("On", 0.4f).Move(body, new(Width, 0), default, Ease.OutBack), new Clip("Off", 0.4f).Move(body, default, new(Width, 0), Ease.InCubic));

        RectTransform frame = body.Box("frame", Width, Height), board = frame.Box("board", 170, 110).At(-20, 0);
        board.Picture(Art.Panel(Tone.Teal), 170, 110);
        challenge.frameAnimator = frame.Animate(
            new Clip("Idle", 0.1f).Fade(board, 0, 0),
            new Clip("Open", 0.4f).Scale(board, 0.2f, 1, Ease.OutBack).Fade(board, 0, 1, end: 0.1f),
            new Clip("Close", 0.3f).Scale(board, 1, 0.2f, Ease.InBack).Fade(board, 1, 0, start: 0.15f));

        RectTransform content = board.Box("content", 170, 110);
        challenge.challengeContents = [AddContent(content, ChallengeType.Broadcast, "WIN NEWS"), AddContent(content, ChallengeType.Sea, "NEW SEA")];
        challenge.contentAnimator = content.Animate(
            new Clip("Idle", 0.1f), new Clip("Open", 0.3f).Fade(content, 0, 1), new Clip("Levelup", 0.8f).Pulse(content, 1.3f));

        Image diver = body.Picture(Art.Icon("octopus", 96), 92, 92).At(78, -14);
        diver.HitTarget = true;
        diver.Add<Button>().Click(challenge.OnClickHandler).transition = ControlTransition.None;
        challenge.characterAnimator = diver.Animate(
            new Clip("Idle", 2.4f).Along(diver, AnimatedProperty.Scale, (0, 1), (1.2f, 1.05f), (2.4f, 1)).Loops(),
            new Clip("Levelup", 0.6f).Along(diver, AnimatedProperty.RotationZ, (0, 0), (0.15f, -14), (0.45f, 14), (0.6f, 0)).Loops(),
            new Clip("Close", 0.3f).Pulse(diver).Then("Idle"));
        challenge.boosterEffectContainer = diver.RectTransform;
        challenge.revealSound = challenge.Sound(Sounds.Pop);
    }

    static GameChallenge.ChallengeContent AddContent(Component holder, ChallengeType kind, string title)
    {
        RectTransform face = holder.Box($"{kind}", 160, 100);
        face.Label(title, 24).At(0, 28, 150, 32);
        face.Label("AT LEVEL", 17).At(-28, -16, 90, 24);
        return new()
        {
            challenge = kind, lockText = face.Number("9999", 34).At(46, -16, 60, 42), unlockText = face.Label("9999", 34).At(46, -16, 60, 42), contents = [face.SceneObject],
        };
    }
}
