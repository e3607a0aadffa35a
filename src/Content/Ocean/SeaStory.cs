/*
 * Builds the props of a sea's story and the clips that move them. The constructor hangs them under
 * the sea's depthRoot, hidden except for the shut holder. Tell then makes three resting clips and
 * three that play, puts all six into one Animator and gives the sea a parser for each playing one.
 * The intro hands over to the resting state of the untold story, the star clip to that of the told
 * one. The list of lamps must be complete before Tell runs.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Ocean;
using Pelmora.Engine;
using SlotGame;

/// <summary>
/// The scripted moments of a sea. It lies in twilight until its intro brings the light; its secret waits in the sand, and opens when the
/// story is told. Lamps flicker in the intro and burn after the story; in the first sea the whales take their paths with both.
/// </summary>
sealed class SeaStory
{
    const string Prologue = "Prologue", Star = "Star";
    const float Twilight = 0.4f, Dawn = 0.25f;
    const float OpensAt = 3.5f, StarSeconds = 11, IntroSeconds = 7;

    /// <summary>Seconds from one lamp to the next.</summary>
    const float LampStep = 0.3f;

    readonly Sea2D sea;
    readonly SeaPlan plan;
    readonly SpriteRenderer veil, shut, open, halo;
    readonly Transform treasure;
    readonly Particles air, burst;
    readonly List<Transform> lamps;

    public SeaStory(Sea2D sea, SeaPlan plan, List<Transform> lamps)
    {
        this.lamps = lamps;
        this.sea = sea;
        this.plan = plan;
        Transform stage = sea.depthRoot.Child<Transform>("story");
        veil = stage.Sprite(Art.White(), 10, "veil").Tinted(Color.Hex("04123c")).Scaled(400).Hidden();
        air = stage.Bubbles(1300, 1500, 45).At(0, -380).Hidden();
        air.prewarm = false;

        (Sculpture holder, Growth opened, float scale) = plan.Secret;
        Sprite picture = Art.Sculpted(holder);
        Transform secret = stage.Child<Transform>("secret");
        // Using 0.46 where half the height would be 0.5 sinks the holder a little: a picture 2
        // units tall at scale 1 is raised by 0.92, so its lowest 0.08 lies below the ground.
        secret.LocalPosition = new Vector3(0, SeaBed.GroundAt(0, 3.5f) + 0.46f * scale * picture.Size.Y / picture.PixelsPerUnit, 3.5f);
        halo = secret.Sprite(Art.Glow(), name: "halo").Tinted(plan.Lamplight.WithAlpha(0.45f)).Scaled(4).Hidden();
        halo.SharedMaterial = LightParts.Shining();
        shut = secret.Sprite(picture, name: "shut").Scaled(scale);
        // Only the growth differs, so the open holder keeps the colours, scale and place of the
        // shut one, and the swap doesn't jump.
        open = secret.Sprite(Art.Sculpted(holder with { Growth = opened }), name: "open").Scaled(scale).Hidden();
        shut.SharedMaterial = open.SharedMaterial = FishBundles.Underwater("submerged", plan.Water, SeaBed.LandmarkNearness);
        treasure = secret.Child<Transform>("treasure").At(0, plan.TreasureHeight).Hidden();
        treasure.Sprite(Art.Rays(), name: "rays").Tinted(plan.Light.WithAlpha(0.55f)).Scaled(0.7f).Turning().SharedMaterial = LightParts.Shining();
        treasure.Sprite(plan.Treasure(), name: "prize").Scaled(0.7f).Floating();
        treasure.Sparkles(220, 220, 6);
        burst = stage.Sparkles(1200, 700, 60).Hidden();
        if (plan.SpillsCoins)
            AddFountain(secret);
    }

    public void Tell()
    {
        // The veil's alpha carries on from clip to clip: 0.4 while resting before the intro, 0.4
        // to 0.25 here, then 0.25 to 0 by the intro's third second. Keep the shared constants, or
        // the light jumps between them.
        Clip prologue = Pose(new Clip(Prologue, 3), false).Show(veil).Fade(veil, Twilight, Dawn).Show(air).Hide(burst);
        Clip intro = Pose(new Clip(Sea2D.TRIGGER_FIRST, IntroSeconds), false).Show(veil).Fade(veil, Dawn, 0, end: 3).Show(air).Hide(burst)
            .Pulse(shut, 1.2f, 4, 4.8f).Then(Sea2D.TRIGGER_OFF);
        // The shaking must be back at 0 by OpensAt, since at that instant shut gives way to open,
        // which isn't turned. This clip does without Pose, because its parts change state midway
        // and have keys of their own.
        Clip star = new Clip(Star, StarSeconds).Show(veil).Along(veil, AnimatedProperty.Alpha, (0, 0), (2, Twilight), (OpensAt, Twilight), (OpensAt + 0.4f, 0))
            .Along(shut, AnimatedProperty.RotationZ, (0, 0), (2.2f, 0), (2.4f, 7), (2.6f, -7), (2.8f, 9), (3, -9), (3.2f, 11), (OpensAt, 0))
            .Hide(shut, OpensAt).Show(open, OpensAt).Show(halo, OpensAt).Show(treasure, OpensAt).Show(burst, OpensAt).Show(air, OpensAt)
            .Scale(treasure, 0, 1, Ease.OutBack, OpensAt, OpensAt + 1).Pulse(halo, 3, OpensAt, OpensAt + 2).Then(Sea2D.TRIGGER_ON);
        foreach ((int i, Transform lamp) in lamps.Index())
        {
            // Lamp 10 flickers from 4 to 4.9 seconds, burns from 7.5 and ends its pulse at 8.3.
            // The intro's 7 seconds have room for 18 lamps, the last of them flickering from 6.1
            // to 7.
            float flickersAt = 1 + i * LampStep, burnsFrom = OpensAt + 1 + i * LampStep;
            intro.During(lamp, flickersAt, flickersAt + 3 * LampStep);
            star.Show(lamp, burnsFrom).Pulse(lamp, 2.4f, burnsFrom, burnsFrom + 0.8f);
        }
        // This compares references, which works because Reef returns the same instance at each
        // read.
        if (plan == Seas.Reef)
            AddWhales(intro, star);
        // Comes after the last keys are added to intro and star, and before Parser, which finds
        // its clip by state name in this animator's controller.
        Animator animator = sea.Animate(
            Resting(Sea2D.TRIGGER_OFF, false).Hide(veil), Resting(Sea2D.TRIGGER_ON, true).Hide(veil),
            Resting(Sea2D.TRIGGER_FIRST_STAY, false).Show(veil).Fade(veil, Twilight, Twilight), prologue, intro, star);
        sea.prologueAnimation = Parser(animator, Prologue);
        sea.firstAnimation = Parser(animator, Sea2D.TRIGGER_FIRST);
        sea.starAnimation = Parser(animator, Star);
    }

    /// <summary>The mother crosses the view calling; at the end her calf comes from the other side, and they swim off together.</summary>
    void AddWhales(Clip intro, Clip star)
    {
        string mother = $"f{FishKinds.Whale}", calf = $"f{FishKinds.Calf}";
        Add(mother, SeaAnimation.First, 11, new(-11, 0.4f, 2), new(-4, 0.8f, 0.5f), new(2, 1, 1), new(6, 1.5f, 5));
        Add(mother, SeaAnimation.Star, StarSeconds, new(-11, 1.5f, 3), new(-5, 1.2f, 1), new(-1.5f, 1.2f, 1.5f), new(2, 1.8f, 5));
        Add(calf, SeaAnimation.Star, StarSeconds, new(10, 0, 1), new(4, -0.6f, -0.5f), new(0, -0.2f, -1), new(-2, 0.2f, 0.5f), new(-0.5f, 0.4f, 2.2f), new(2.5f, 0.8f, 4));
        intro.Call(0.1f, nameof(Sea2D.ActivateFlockWaypoint_FromIntro), mother);
        // The names are the same strings as the assetID of the entries added above, here two of
        // them joined by a comma.
        star.Call(0.1f, nameof(Sea2D.ActivateFlockWaypoint), $"{mother},{calf}");

        void Add(string kind, SeaAnimation during, float seconds, params Vector3[] points) =>
            sea.flockWaypointInfoList.Add(new FlockWaypointInfo { assetID = kind, seaAnimation = during, flockWaypoint = sea.Path(seconds, false, points) });
    }

    /// <summary>It comes and goes with the sparkles; water lets the coins sink slowly.</summary>
    void AddFountain(Transform secret)
    {
        // Made at the secret but then moved under burst, so the keys that show and hide burst
        // cover the fountain too.
        Particles fountain = secret.CoinFountain(30, 430);
        fountain.Transform.SetParent(burst.Transform, true);
        fountain.loop = false;
        fountain.duration = 4;
        fountain.startLifetime = new FloatRange(2.6f, 3);
        fountain.gravity = new Vector3(0, -300, 0);
        fountain.sizeOverLife = Curves.Through((0, 0.3f), (0.2f, 0.8f), (0.85f, 0.8f), (1, 0));
    }

    Clip Resting(string name, bool isTold) => Pose(new Clip(name), isTold).Hide(air).Hide(burst);

    /// <summary>
    /// Sets holder, halo, treasure and lamps at time 0, so that a clip starts from the right state
    /// whichever one played before it.
    /// </summary>
    Clip Pose(Clip clip, bool isTold)
    {
        foreach ((Component part, bool isShown) in (ReadOnlySpan<(Component, bool)>)[(shut, !isTold), (open, isTold), (halo, isTold), (treasure, isTold)])
            clip.Along(part, AnimatedProperty.Active, (0, isShown ? 1 : 0));
        foreach (Transform lamp in lamps)
            clip.Along(lamp, AnimatedProperty.Active, (0, isTold ? 1 : 0));
        return clip;
    }

    AnimatorParser Parser(Animator animator, string state)
    {
        AnimatorParser parser = sea.Child<AnimatorParser>(state);
        parser.animator = animator;
        parser.trigger = state;
        parser.animation = animator.Controller!.states.Find(candidate => candidate.name == state)!.clip;
        return parser;
    }
}
