/*
 * Lays out the goal at the right edge of a machine's screen and hands its parts to a GameChallenge
 * component, kept in ui.gameChallenge. The boxes are nested so that separate animators don't fight
 * over one part: the root's clips slide the body, the frame's scale and fade the board, and the
 * content's switch the rows. AddBoard makes the content's two clips, lets AddGoal append its steps
 * to them for both goals, and only then gives them to the animator.
 */
namespace Pelmora.Content;

using Keltro.Game;
using Pelmora.Engine;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;

/// <summary>The goal that comes with a level, at the right edge: somebody who waits, and a board that tells for what.</summary>
static class GameChallenges
{
    const float Width = 176;
    const float Height = 152;
    const float BoardWidth = 168;
    const float BoardHeight = 96;

    public static void Add(GameUI ui, Component place)
    {
        // Works out to (-96, -76), so the panel ends 8 short of the place's origin on the right.
        RectTransform edge = place.Box("edge", Width, Height).At(-Width / 2 - 8, -Height / 2);
        GameChallenge challenge = ui.gameChallenge = edge.Child<GameChallenge>("challenge").Sized(Width, Height);
        RectTransform root = challenge.Box("root", Width, Height);
        challenge.root = root.SceneObject;
        // The animator sits on the root but moves this inner box: in from 176 to the right, and
        // out the same way.
        RectTransform body = root.Box("body", Width, Height);
        challenge.rootAnimator = root.Animate(
            new Clip("On", 0.4f).Move(body, new(Width, 0), default, Ease.OutBack), new Clip("Off", 0.4f).Move(body, default, new(Width, 0), Ease.InCubic));
        AddBoard(challenge, body);

        Image diver = body.Picture(Art.Icon("octopus", 84), 72, 72).At(42, 38);
        // The button sits on the picture, so the picture itself has to take the hits.
        diver.HitTarget = true;
        diver.Add<Button>().Click(challenge.OnClickHandler).transition = ControlTransition.None;
        // The looping clips end on the value they start with, so they repeat without a jump. Close
        // plays once and leads back to Idle.
        challenge.characterAnimator = diver.Animate(
            new Clip("Idle", 2.4f).Along(diver, AnimatedProperty.Scale, (0, 1), (1.2f, 1.05f), (2.4f, 1)).Loops(),
            new Clip("Levelup", 0.6f).Along(diver, AnimatedProperty.RotationZ, (0, 0), (0.15f, -14), (0.45f, 14), (0.6f, 0)).Loops(),
            new Clip("Close", 0.3f).Pulse(diver).Then("Idle"));
        // Where the popup that celebrates the goal has shown the coins.
        challenge.boosterEffectContainer = ui.Box("goal's reward").At(0, -86);
        challenge.revealSound = challenge.Sound(Sounds.Pop);
    }

    static void AddBoard(GameChallenge challenge, Component body)
    {
        RectTransform frame = body.Box("frame", Width, Height), board = frame.Box("board", BoardWidth, BoardHeight).At(0, -28);
        board.Picture(Art.Panel(Tone.Teal), BoardWidth, BoardHeight);
        // Idle holds the board at alpha 0 until Open is played.
        challenge.frameAnimator = frame.Animate(
            new Clip("Idle", 0.1f).Fade(board, 0, 0),
            new Clip("Open", 0.4f).Scale(board, 0.2f, 1, Ease.OutBack).Fade(board, 0, 1, end: 0.1f),
            new Clip("Close", 0.3f).Scale(board, 1, 0.2f, Ease.InBack).Fade(board, 1, 0, start: 0.15f));

        RectTransform content = board.Box("content", BoardWidth, BoardHeight);
        // Both goals share these clips, so one trigger switches the rows of both, whichever face
        // is showing.
        Clip open = new("Open", 0.3f), reached = new Clip("Levelup", 0.8f).Pulse(content, 1.3f);
        challenge.challengeContents =
        [
            AddGoal(content, ChallengeType.Broadcast, "BIG WIN NEWS", open, reached), AddGoal(content, ChallengeType.Sea, "NEW SEA", open, reached),
        ];
        challenge.contentAnimator = content.Animate(open, reached);
    }

    /// <summary>Waiting it tells the level, reached it shines.</summary>
    static GameChallenge.ChallengeContent AddGoal(Component content, ChallengeType kind, string title, Clip open, Clip reached)
    {
        RectTransform face = content.Box($"{kind}", BoardWidth, BoardHeight);
        face.Label(title, 25).At(0, 21, 130, 32);
        // The two rows lie on the same spot, and the clips below show one while they hide the
        // other.
        RectTransform waiting = AddLevel(face, "waiting", out Text lockText), done = AddLevel(face, "reached", out Text unlockText);
        done.Rays(Color.Hex("ffe9a0"), 130).At(46, 0);
        open.Show(waiting).Hide(done);
        reached.Hide(waiting).Show(done);
        return new() { challenge = kind, contents = [face.SceneObject], lockText = lockText, unlockText = unlockText };
    }

    /// <summary>In the star that stands for the level in the upper bar, too.</summary>
    static RectTransform AddLevel(Component face, string name, out Text level)
    {
        RectTransform row = face.Box(name, BoardWidth, 44).At(0, -16);
        row.Label("AT LEVEL", 20).At(-26, 0, 92, 28);
        row.Picture(Art.Star(), 50, 50).At(46, 2);
        level = row.Label("3", 24).At(46, 0, 34, 30);
        return row;
    }
}
