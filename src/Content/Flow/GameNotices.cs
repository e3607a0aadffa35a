/*
 * Builds the notices about bets and the announcements of what has been unlocked, and stores their
 * components in the GameUI. Bet notices come in two shapes: a balloon with a beak for flat screens
 * and a narrow strip for upright ones. Strip and Balloon both return an outer part, which is
 * animated and placed, and a body, which carries the words, so the callers can treat them alike.
 * Announcements share one frame, to which the callers add a picture. Coming gives both kinds their
 * entry and their fade.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Game;
using Keltro.Util;
using Pelmora.Engine;

/// <summary>Short words about bets at their buttons, and about what a new level has opened.</summary>
static class GameNotices
{
    const float BalloonWidth = 260;
    const float BalloonHeight = 92;

    /// <summary>
    /// Length of the clip and also the moment at which it stops the view, so the two can't drift
    /// apart.
    /// </summary>
    const float AnnouncementTime = 3.2f;

    /// <summary>Upright bars have the wins above the buttons, and only a strip fits between those and the reels.</summary>
    const float StripWidth = 306, StripHeight = 34;

    public static void AddBets(GameUI ui, bool isUpright)
    {
        // The four faces below lie on top of each other in one body; their roots are handed over
        // one by one so that the panel can switch them.
        BetNoticePanel notice = ui.betNoticePanel = ui.Child<BetNoticePanel>("bet notice").Filling();
        (RectTransform balloon, Component body) = isUpright ? Strip(notice) : Balloon(notice);
        (notice.root, notice.rootOffset) = (balloon.SceneObject, isUpright ? new Vector2(-25, 205) : new Vector2(0, 104));
        RectTransform level = AddFace("level lock", "lock", "HIGHER BETS AT LEVEL");
        // In the strip the number follows the words on the same line; in the balloon it stands
        // below them, beside the sign.
        notice.levelText = isUpright ? level.Number("9999", 27).At(108, 0, 54, 34) : level.Number("9999", 38).At(24, -15, 150, 46);
        notice.levelLockRoot = level.SceneObject;
        notice.coinLockRoot = AddFace("coin lock", "lock", "THIS BET NEEDS", "MORE COINS").SceneObject;
        notice.unlockRoot = AddFace("unlocked", "star", "A HIGHER BET", "IS UNLOCKED!").SceneObject;
        notice.unlockAllRoot = AddFace("all unlocked", "star", "ALL BETS", "ARE UNLOCKED!").SceneObject;
        // The clip takes its length from showTime now, so a later change of that field won't reach
        // it. The time has to be above 0.35 s, or the keys of the fade in Coming, at 0.1 s and at
        // 0.25 s before the end, are out of order.
        notice.animator = balloon.Animate(Coming("Play", balloon, notice.showTime));

        RectTransform pointer = notice.Box("pointer", 90, 90);
        pointer.Picture(HudParts.Ring(90, 10)).Tinted(Color.Hex("ffe27a")).Breathing(0.22f, 0.7f);
        notice.betUpEffect = pointer.SceneObject;

        AddMaxBet(ui, isUpright);

        // The strip has a single line, so the parts are joined with a space: "THIS BET NEEDS MORE
        // COINS". The balloon keeps them as separate lines.
        RectTransform AddFace(string name, string sign, params string[] lines) =>
            isUpright ? Line(body, name, sign, string.Join(' ', lines)) : Face(body, name, sign, lines);
    }

    public static void AddUnlocks(GameUI ui, bool isUpright)
    {
        GameUnlockController controller = ui.unlockController = ui.Child<GameUnlockController>("announcements").Sized(360, 110);
        controller.Pinned(Side.Top, 0, isUpright ? -176 : -204);
        controller.unlockSFX = controller.Sound(Sounds.Unlock);
        UnlockSlotView slot = Announcement<UnlockSlotView>(controller, "NEW SLOT");
        slot.thumbnail = slot.Picture(Art.Sign("star"), 92, 92).Named("picture").At(-118, 2);
        controller.slotUnlockView = slot;
        // The two views differ in title and fish type only; the type is what tells the
        // controller's fish views apart.
        controller.fishUnlockView = AddFish(controller, "NEW FISH", UnlockFishView.FishType.Normal);
        controller.swimmerUnlockView = AddFish(controller, "NEW FRIEND", UnlockFishView.FishType.Unique);
    }

    /// <summary>Goes by itself when it has been read.</summary>
    static void AddMaxBet(GameUI ui, bool isUpright)
    {
        MaxBetNoticePanel notice = ui.maxBetNoticePanel = ui.Child<MaxBetNoticePanel>("max-bet notice").Filling();
        (RectTransform balloon, Component body) = isUpright ? Strip(notice) : Balloon(notice);
        (notice.root, notice.rootOffset) = (balloon.SceneObject, isUpright ? new Vector2(46, 171) : new Vector2(0, 104));
        if (isUpright)
        {
            body.Label("HIGHEST BET", 18).At(-87, 0);
            notice.coinText = body.Number("100,000,000", 27).At(53, 0, 168, 34);
        }
        else
        {
            body.Label("HIGHEST BET", 22).At(0, 20);
            notice.coinText = body.Number("100,000,000", 36).At(0, -14, BalloonWidth - 40, 44);
        }
        // The clip calls this trigger at 2.5 s, when the balloon has faded out, and the trigger
        // calls Hide on the notice. It has to exist before the clip that refers to it.
        AnimationEventTrigger end = balloon.Add<AnimationEventTrigger>();
        end.onTrigger.Bind(notice, nameof(notice.Hide));
        balloon.Animate(Coming("Show", balloon, 2.5f).Call(2.5f, end.Trigger));
    }

    static (RectTransform Balloon, Component Body) Balloon(Component panel)
    {
        RectTransform balloon = panel.Box("balloon", BalloonWidth, BalloonHeight);
        // The beak's middle is at -54 and it is 28 high, so its top reaches 6 into the balloon,
        // whose foot is at -46, and no gap shows.
        balloon.Picture(Art.Beak(Tone.Deep), 36, 28).At(0, -BalloonHeight / 2 - 8);
        return (balloon, balloon.Picture(Art.Balloon(Tone.Deep), BalloonWidth, BalloonHeight).Named("body"));
    }

    static (RectTransform Strip, Component Body) Strip(Component panel)
    {
        // Same pair as Balloon returns, but without a beak, for which the strip's place has no
        // room.
        RectTransform strip = panel.Box("strip", StripWidth, StripHeight);
        Image body = strip.Picture(Art.Balloon(Tone.Deep), StripWidth, StripHeight).Named("body");
        body.PixelsPerUnitMultiplier = 1.8f;
        return (strip, body);
    }

    static RectTransform Line(Component body, string name, string sign, string words)
    {
        RectTransform line = body.Box(name, StripWidth, StripHeight);
        Mark(line, sign, 26).At(-130, 0);
        line.Label(words, 19).Left().At(-110, 0, 254, 28);
        return line;
    }

    static RectTransform Face(Component body, string name, string sign, params string[] lines)
    {
        RectTransform face = body.Box(name, BalloonWidth, BalloonHeight);
        // A single line leaves the lower half to a number, so the sign moves down to -15, where
        // AddBets puts that number.
        Mark(face, sign, 38).At(-96, lines.Length > 1 ? 0 : -15);
        if (lines.Length == 1)
            face.Label(lines[0], 20).At(0, 22, BalloonWidth - 24, 28);
        // Runs for two or more lines only, as a single one is already written above. Two lines
        // stand at 14 and -14; a third at -42 would reach past the balloon's foot at -46.
        for (int i = 0; i < lines.Length && lines.Length > 1; i++)
            face.Label(lines[i], 21).At(22, 14 - 28 * i, 180, 28);
        return face;
    }

    static Image Mark(Component face, string sign, float size) => face.Picture(Art.Sign(sign), size, size).Tinted(Color.Hex("ffd23f"));

    /// <summary>Springs up, and fades at the end of its time.</summary>
    static Clip Coming(string name, RectTransform part, float seconds) => new Clip(name, seconds)
        .Scale(part, 0.3f, 1, Ease.OutBack, 0, 0.3f).Along(part, AnimatedProperty.Alpha, (0, 0), (0.1f, 1), (seconds - 0.25f, 1), (seconds, 0));

    /// <summary>
    /// The constraint gives access to Stop, and new() lets the child be created by its type. The
    /// title and the line below it keep to the right, from -54 on, so that callers can put a
    /// picture around -118.
    /// </summary>
    static T Announcement<T>(Component controller, string title) where T : BaseGameUnlock, new()
    {
        T view = controller.Child<T>(title).Sized(360, 110);
        view.Add<CanvasGroup>();
        view.Picture(Art.Panel(Tone.Purple), 360, 100).Named("ground");
        view.Title(title, 32).At(56, 18, 220, 40);
        view.Label("UNLOCKED!", 24).At(56, -20, 220, 32);
        view.Sparkles(340, 90, 7);
        // The clip only fades the view out; Stop, called at its end, is what tells the component
        // that it is over.
        view.Animate(Coming("Show", view.RectTransform, AnnouncementTime).Call(AnnouncementTime, view.Stop));
        return view;
    }

    static UnlockFishView AddFish(Component controller, string title, UnlockFishView.FishType kind)
    {
        UnlockFishView view = Announcement<UnlockFishView>(controller, title);
        // The picture is a child of this ground. The normal height given below repeats the 92 it
        // is made with, so change both together.
        Image ground = view.Picture(Art.Well(), 100, 92).At(-118, 0);
        (view.fishType, view.bg, view.normalBgSizeY, view.bigBgSizeY) = (kind, ground.RectTransform, 92, 140);
        view.thumbnail = ground.Picture(Art.Fish(0), 88, 88).Named("picture");
        return view;
    }
}
