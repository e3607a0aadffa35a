/*
 * Builds the two door scenes that cover the screen on the way into the link and back out.
 * AddTransition calls AddDoors once for each, and passes a function that turns the shared motion
 * from Pass into the clips wanted, adding notices and events. The figure for the way in holds both
 * the long and the short version. Events that change the scene are timed to fall while the doors
 * are shut, so the lengths, holds and DoorTime have to be changed together.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.Piggy;

/// <summary>Two doors shut over the screen, tell what is to come, and open on it.</summary>
partial class PiggyLooks<T>
{
    protected const float DoorWidth = 780, DoorHeight = 960;

    /// <summary>
    /// Taken once for shutting and once for opening, so a pass must last longer than 1.1 seconds
    /// for the doors to stay shut at all.
    /// </summary>
    const float DoorTime = 0.55f;

    /// <summary>The left door; the right one mirrors it.</summary>
    protected abstract Sprite Door { get; }

    /// <summary>Turns in the middle of the doors, behind the hero.</summary>
    protected abstract Sprite DoorWheel { get; }

    void AddTransition()
    {
        // The long pass sends its start event at 4.3 and the change of scene at 5.7, with the
        // doors shut from 0.55 to 6.25. In the short one these come at 2.6 and 2.8, shut until
        // 3.05. The way out changes at 0.95, shut until 1.35.
        const float Long = 6.8f, Short = 3.6f, Out = 1.9f, LongHold = 4.3f, ShortHold = 2.6f, AfterHold = 0.2f;
        PiggyLinkTransition transition = Machine.linkTransition = AddOwn<PiggyLinkTransition>(Canvas.Box("transition"));
        transition.raycastBlocker = transition.Flash().With(blocker => blocker.HitTarget = true).Hidden().SceneObject;
        transition.transitionInDuration = Long;
        transition.transitionInShotDuration = Short;
        transition.transitionOutDuration = Out;

        // The two notices share one spot and take turns: in the long pass the rules are gone at
        // 4.5, just when the grand one starts to grow, and that one is gone at 6.25, as the doors
        // begin to open. The short pass hides the second.
        SkeletonGraphic into = AddDoors(transition, LinkName, (pass, rules, grand) =>
        [
            Pop(pass(transition.inAnimatioName, Long), rules, 1, LongHold + AfterHold).Call(LongHold, PiggyLinkTransition.EVENT_START)
                .Call(Long - 2 * DoorTime, PiggyLinkTransition.EVENT_TRANSITION_IN).Along(grand, AnimatedProperty.Scale, PopPoints(LongHold + AfterHold, Long - DoorTime)),
            Pop(pass(transition.inShotAnimatioName, Short), rules, 0.8f, Short - DoorTime).Call(ShortHold, PiggyLinkTransition.EVENT_START)
                .Call(ShortHold + AfterHold, PiggyLinkTransition.EVENT_TRANSITION_IN).Hide(grand),
        ]);
        SkeletonGraphic back = AddDoors(transition, Theme.Name, (pass, rules, grand) =>
            [pass(transition.outAnimatioName, Out).Call(Out / 2, PiggyLinkTransition.EVENT_TRANSITION_OUT).Hide(rules).Hide(grand)]);
        // One figure serves both ways in and sends their events, since it holds both clips.
        transition.transitionIn = [into];
        transition.transitionInShot = [into];
        transition.transitionInEventDispatcher = transition.startEventDispatcher = into;
        transition.transitionOut = [back];
        transition.transitionOutEventDispatcher = back;
        Machine.holdButton = transition.Button("START", Tone.Green, 260).At(0, -280).Hidden();
    }

    /// <summary>
    /// Grows past full size, settles, holds and shrinks away. From 1 until 4.5 that is 0 at 1, 1.12
    /// at 1.2, 1 from 1.32 to 4.35 and 0 at 4.5. The span must be at least 0.47 seconds, or the
    /// points would run out of order.
    /// </summary>
    static (float, float)[] PopPoints(float from, float until) => [(from, 0), (from + 0.2f, 1.12f), (from + 0.32f, 1), (until - 0.15f, 1), (until, 0)];

    static Clip Pop(Clip clip, Component part, float from, float until) => clip.Along(part, AnimatedProperty.Scale, PopPoints(from, until));

    /// <param name="clips">Is given a maker of the doors' motion by name and length, and the two notices that it may show.</param>
    SkeletonGraphic AddDoors(Component parent, string title, Func<Func<string, float, Clip>, Component, Component, Clip[]> clips)
    {
        Transform parts = SceneObject.Blueprint("doors").Transform;
        SpriteRenderer left = parts.Sprite(Door, 0, "left"), right = parts.Sprite(Door, 0, "right");
        right.FlipX = true;
        // Wheel and hero hang on one holder, so a single pop scales both while each keeps its own
        // turning.
        Transform seal = parts.Child<Transform>("seal").At(0, 120);
        SpriteRenderer wheel = seal.Sprite(DoorWheel, 1, "wheel"), hero = seal.Sprite(Art.Icon(Theme.HeroIcon, 230), 2, "hero");
        SpriteRenderer name = parts.Sprite(Art.Logo(Theme with { Name = title }, 720, 150), 3, "name").At(0, -70);
        SpriteRenderer rules = parts.Sprite(Notice("EVERY NEW PIGGY BRINGS 3 SPINS BACK"), 4, "rules").At(0, -190);
        SpriteRenderer grand = parts.Sprite(Notice("FILL ALL 15 CELLS FOR THE GRAND JACKPOT!"), 4, "grand").At(0, -190);
        // The clips are made last because they refer to the parts above.
        var figure = (SkeletonGraphic)new Figure("doors", parts).Moves(clips(Pass, rules, grand)).PutInto(parent);
        figure.initialAnimation = "";
        return figure.Hidden();

        Clip Pass(string animation, float seconds)
        {
            // Shut, a door's middle is 389 from the centre, one less than half its width, so the
            // two overlap by 2 and leave no gap. Open, it stands a full width further out, at
            // 1169.
            const float Shut = (DoorWidth / 2 - 1) * Placing.Unit, Open = Shut + DoorWidth * Placing.Unit;
            float opening = seconds - DoorTime;
            // The wheel turns 120 degrees for each second of the pass. The hero tips between -8
            // and 8 degrees every 0.35 seconds; 6.8 seconds give 20 points, the last at 6.65.
            Clip clip = new Clip(animation, seconds).Turn(wheel, 0, -120 * seconds, Ease.InOutSine)
                .Along(hero, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, (int)(seconds / 0.35f) + 1).Select(i => (i * 0.35f, i % 2 * 16f - 8))]);
            // The result of Along is dropped here, so this relies on it changing the clip itself.
            foreach ((SpriteRenderer door, int side) in (ReadOnlySpan<(SpriteRenderer, int)>)[(left, -1), (right, 1)])
                clip.Along(door, AnimatedProperty.PositionX, (0, side * Open), (DoorTime, side * Shut), (opening, side * Shut), (seconds, side * Open));
            // The seal starts to grow 0.15 seconds before the doors meet and the title when they
            // do; both are gone 0.1 seconds after the doors start to open.
            return Pop(Pop(clip, seal, DoorTime - 0.15f, opening + 0.1f), name, DoorTime, opening + 0.1f);
        }
    }

    /// <summary>
    /// The theme's key is part of the picture's name because the plaque is drawn in the theme's
    /// style, so equal words can look different.
    /// </summary>
    Sprite Notice(string words) => Art.Draw(new Picture($"notice-{Theme.Key}-{words}", 800, 90, c =>
    {
        ThemeArt.DrawPlaque(c, Theme, new SKRect(6, 4, 794, 82), 8);
        Write(c, words, new SKRect(44, 27, 756, 59), 5);
    }));
}
