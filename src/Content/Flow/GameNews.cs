/*
 * Builds the WinBroadcast component with what it needs: a notice of another player's win or
 * arrival, a mark for failure, and a bubble of applause. The notice has two faces of equal size on
 * one card, one for wins and one for players who have joined, and the buttons of both call the
 * same handler. The bubble is made once, hidden, and handed over as the reference beside an empty
 * box for the pool. Timing is shared: BubbleTime sets the length of the bubble's clips as well as
 * the move time and the delays given to the component.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Game;
using Pelmora.Engine;

/// <summary>
/// The news of other players' great wins, and their applause. They take turns in the upper right corner, the only place that every
/// machine leaves free in every shape of the window. Beside flat reels the next mission is told there, too.
/// </summary>
static class GameNews
{
    const float Width = 222;
    const float Height = 172;

    /// <summary>Seconds that a bubble of applause can be seen, and how far it rises in them.</summary>
    const float BubbleTime = 2.2f, BubbleRise = 26;

    static readonly string[] praise = ["WOW!", "NICE WIN!", "CONGRATS!", "AMAZING!", "WELL DONE!", "LUCKY YOU!"];

    /// <param name="top">Below the top bar.</param>
    public static WinBroadcast Add(Component sides, float top, float scale)
    {
        WinBroadcast news = sides.Child<WinBroadcast>("news").Filling();
        news.winNoti = AddNotice(news, top).Scaled(scale);
        RectTransform failure = news.Box("failure", 60, 60);
        Image cross = failure.Picture(Art.Sign("close"), 54, 54).Tinted(Color.Hex("ff6a5e"));
        // The cross springs up in the first 0.25 s, stands until 0.4 s and then fades until 0.8 s.
        failure.Animate(new Clip("Show", 0.8f).Scale(cross, 0.3f, 1, Ease.OutBack, 0, 0.25f).Fade(cross, 1, 0, Ease.InQuad, 0.4f));
        news.failureEffect = failure.Hidden().SceneObject;

        // An own box with the notice's size, pin and scale, so that applause starts around the
        // notice without being hidden or moved with it.
        news.winCongratsSpawnPosition = Corner(news, top, scale).Box("applause");
        news.winCongratsSpawnRange = 40;
        (news.winCongratsMoveDistance, news.winCongratsMoveTime) = (BubbleRise, BubbleTime);
        // One goes as the next comes, so that each can be read.
        (news.winCongratsDelayMin, news.winCongratsDelayMax) = (BubbleTime - 0.3f, BubbleTime);
        news.winCongratsPoolRoot = news.Box("idle").SceneObject;
        news.winCongratsReference = AddBubble(news);
        news.winCongratsSound = news.Sound(Sounds.Bubbles);
        return news;
    }

    /// <summary>
    /// Repeats the size and pin of AddNotice, so a change to one has to be made to the other. The
    /// notice gets its scale in Add, this box gets it here.
    /// </summary>
    public static RectTransform Corner(Component sides, float top, float scale) => sides.Box("corner", Width, Height).Pinned(Side.TopRight, -6, top).Scaled(scale);

    static WinNoti AddNotice(Component news, float top)
    {
        WinNoti notice = news.Child<WinNoti>("notice").Sized(Width, Height).Pinned(Side.TopRight, -6, top);
        notice.canvasGroup = notice.Add<CanvasGroup>();
        // The clips move the card and leave the notice pinned. They travel Width + 20 = 242, more
        // than the card's width and the margin of 6 together, so the closed card is out of sight.
        RectTransform card = notice.Box("card", Width, Height);
        card.Picture(Art.Panel(), Width, Height);
        AddWin(notice, card);
        AddUnlock(notice, card);
        notice.animator = notice.Animate(
            new Clip("Open", 0.5f).Move(card, new(Width + 20, 0), default, Ease.OutBack),
            new Clip("Close", 0.5f).Move(card, default, new(Width + 20, 0), Ease.InCubic));
        notice.winSound = notice.Sound(Sounds.Pop);
        notice.clickSound = notice.Sound(Sounds.Collect);
        return notice.Hidden();
    }

    static void AddWin(WinNoti notice, Component card)
    {
        RectTransform face = card.Box("win", Width, Height);
        notice.normalRoot = face.SceneObject;
        notice.slotThumbnale = face.Picture(Art.Coin(), 78, 78).Named("slot").At(-56, 22);
        notice.normalUserThumbnale = face.Picture(Art.Portrait(1), 48, 48).Named("player").At(-18, 2);
        notice.normalNicknameText = face.Label("Mermadeline", 20).At(0, -34, 190, 26).AsTyped();
        notice.winText = face.Number("1,000,000,000", 29).At(0, -60, 196, 36);
        // The four marks are put on the same spot above the card, so only one of them can be read
        // at a time.
        notice.hugewin = Mark(face, "HUGE WIN", Tone.Blue);
        notice.megawin = Mark(face, "MEGA WIN", Tone.Purple);
        notice.epicwin = Mark(face, "EPIC WIN", Tone.Coral);
        notice.jackpot = Mark(face, "JACKPOT", Tone.Gold);
        notice.normalCollectButton = ClapButton(notice, face);
    }

    static void AddUnlock(WinNoti notice, Component card)
    {
        // Covers the win face exactly, and so its root is handed over separately to be switched.
        RectTransform face = card.Box("unlock", Width, Height);
        notice.unlockRoot = face.SceneObject;
        notice.unlockUserThumbnale = face.Picture(Art.Portrait(1), 78, 78).Named("player").At(-50, 22);
        notice.unlockNicknameText = face.Label("Mermadeline", 22).At(0, -34, 190, 30).AsTyped();
        face.Label("HAS JOINED", 19).At(0, -60, 190, 26);
        notice.unlockCollectButton = ClapButton(notice, face);
    }

    static SceneObject Mark(Component face, string words, Tone tone)
    {
        Image plate = face.Picture(Art.Plate(tone), 136, 36).Named(words).At(0, 78);
        plate.Label(words, 18).At(0, 1, 112, 24);
        return plate.SceneObject;
    }

    static Button ClapButton(WinNoti notice, Component face)
    {
        // Both faces have a button of their own, but the click ends in the same method of the
        // notice.
        Button button = face.RoundButton("", Tone.Pink, 72).At(60, 20).Click(notice.OnCollectButtonClick);
        button.Picture(Art.Icon("clapping-hands", 46), 46, 46).At(0, 3);
        button.Breathing(0.05f, 1);
        return button;
    }

    static WinCongrats AddBubble(Component news)
    {
        WinCongrats bubble = news.Child<WinCongrats>("bubble").Sized(150, 150).Hidden();
        // The clips sway and fade this inner box, which leaves the bubble's own position free for
        // the rise.
        RectTransform body = bubble.Box("body", 150, 150);
        bubble.picture = body.Picture(Art.Portrait(1), 84, 84).Named("player");
        body.Picture(Art.Bubble(), 120, 120);
        bubble.congratsText = body.Label("CONGRATULATIONS!", 24).At(0, -66, 190, 32);
        bubble.congrats = praise;
        // These have to be the names of the clips made in the next line, or the trigger finds
        // nothing to play.
        bubble.animTriggers = ["Sway", "Drift"];
        bubble.animator = bubble.Animate(Rising(body, "Sway", 8), Rising(body, "Drift", -8));
        return bubble;
    }

    /// <summary>
    /// With a way of 8 the body is at 8 after 0.55 s, at -8 after 1.65 s and back at 0 after 2.2 s;
    /// a negative way mirrors this. The fade takes the last 0.3 s, from 1.9 s on, which is also the
    /// shortest delay between two bubbles.
    /// </summary>
    static Clip Rising(RectTransform body, string name, float way) => new Clip(name, BubbleTime)
        .Along(body, AnimatedProperty.AnchoredX, (0, 0), (BubbleTime / 4, way), (BubbleTime * 3 / 4, -way), (BubbleTime, 0))
        .Along(body, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (BubbleTime - 0.3f, 1), (BubbleTime, 0));
}
