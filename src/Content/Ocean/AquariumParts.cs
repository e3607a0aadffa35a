/*
 * Sets up everything a scene needs to show a living sea, and the cover for the time while another
 * is fetched. Aquarium builds the cameras, the schools, the taps, the food and the closing
 * message, and stores each in the OceanView that it returns. The picture is layered by camera
 * depth: water at -3, sea life at -2 and the message at -1, and none of them clears what is
 * already drawn. SeaLoading is independent of that and fills an interface with a gauge.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Lobby;
using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>What a scene needs to show a sea.</summary>
public static class AquariumParts
{
    const float FieldOfView = 40;

    /// <summary>The view with its cameras, schools, taps and food. It draws before any camera of depth 0, which must not clear the screen.</summary>
    public static OceanView Aquarium(this Component parent)
    {
        OceanView view = parent.Child<OceanView>("aquarium");
        view.seaRoot = view.Child<Transform>("sea");
        // The water and the sea life have cameras of their own, parted by layer. An object on a
        // layer that is in neither mask isn't drawn by these two.
        view.oceanBgCamera = Eye(view, "water camera", -3, Layers.Mask(DrawingLayers.Default));
        Camera camera = Eye(view, "sea camera", -2, Layers.Mask(DrawingLayers.Land, DrawingLayers.Fish, DrawingLayers.BigFish));
        view.oceanCamera = camera.Add<Ocean2DCamera>();
        // Being a child of the camera, the viewer moves along with it, and its sphere of 0.9 marks
        // the camera's place in the sea as an obstacle.
        camera.Child<ObstacleAgent>("viewer").OnLayer(DrawingLayers.Land).Add<SphereCollider>().radius = 0.9f;
        view.flockRoot = view.Child<FlockRoot>("flocks");
        view.flockRoot.behaviorByStates = FishHabits.Rules();
        view.flockRoot.userHit = Taps(view);
        view.fishFoodRef = Food(view);
        AddCompleteMessage(view);
        return view;
    }

    /// <summary>Covers the interface that it is put into while another sea is fetched.</summary>
    public static SeaLoadingView SeaLoading(this Component parent)
    {
        SeaLoadingView view = parent.Child<SeaLoadingView>("sea loading").Filling();
        RectTransform main = view.Box("main").Filling();
        // The group is expected on the box already, as nothing here adds it; it lets the whole
        // cover fade as one.
        view.content = main.GetComponent<CanvasGroup>()!;
        main.Picture(Art.White()).Filling().Tinted(Seas.Reef.Water);
        main.Rays(Seas.Reef.Light.WithAlpha(0.4f), 1100).At(0, 60);
        view.thumbnailRoot = main.Box("thumbnail").At(0, 60).SceneObject;
        view.gauge = main.Gauge(620, Tone.Gold, 38).At(0, -270);
        view.gaugeBar = view.gauge.fill!;
        // With the pivot at its left end the bar keeps its start in place and grows to the right.
        view.gaugeBar.Pivot = new Vector2(0, 0.5f);
        view.gaugeParticle = view.gauge.Sparkles(12, 26, 10).With(sparks => sparks.startSize = new FloatRange(10, 28)).RectTransform;
        view.loadingText = view.gauge.Label("99%", 24);
        view.effects = [view.Bubbles(1200, 900, 60).Pinned(Side.Bottom).Hidden().SceneObject];
        view.changeSound = view.Sound(Sounds.Whoosh);
        return view;
    }

    static Camera Eye(OceanView view, string name, float depth, int layers)
    {
        Camera camera = view.Child<Camera>(name);
        // The distance comes from the view's own default zoom, so both cameras start from where
        // the zoom does and see the sea in the same perspective.
        camera.Transform.LocalPosition = new Vector3(0, 0, view.zoomDefaultValue);
        camera.Orthographic = false;
        camera.FieldOfView = FieldOfView;
        camera.Near = 0.1f;
        camera.Depth = depth;
        camera.Mask = layers;
        // The depths stack the cameras, so clearing here would wipe out what a lower one has
        // drawn.
        camera.Clear = CameraClear.Nothing;
        return camera;
    }

    static UserHit Taps(OceanView view)
    {
        UserHit taps = view.Child<UserHit>("taps").OnLayer(DrawingLayers.Land);
        taps.thickness = 0.45f;
        taps.hitSound = taps.Sound(Sounds.Bubbles);
        taps.hitEffectRef = taps.Child<Transform>("splash");
        SpriteRenderer ring = taps.hitEffectRef.Sprite(Art.Bubble(128), 5, "ring");
        taps.hitEffectRef.Animate(new Clip("Splash", 0.6f).Scale(ring, 0.15f, 1.1f, Ease.OutCubic).Fade(ring, 0.9f, 0));
        Particles drops = taps.hitEffectRef.Bubbles(20, 900, 0);
        // Turns the bubbles into a single splash: no loop, no head start, and ten drops at time 0.
        drops.prewarm = drops.loop = false;
        drops.bursts = [new ParticleBurst(0, 10)];
        drops.spread = 180;
        drops.startSize = new FloatRange(6, 16);
        // No drop outlives 0.6 s, which is also the length of the ring's clip, so both parts of
        // the splash end together.
        drops.startLifetime = new FloatRange(0.4f, 0.6f);
        return taps;
    }

    /// <summary>Fish compare the places of the flakes with their own, so these move in the world.</summary>
    static FishFood Food(OceanView view)
    {
        FishFood food = view.Child<FishFood>("food").OnLayer(DrawingLayers.Land).Hidden();
        Particles flakes = food.foodParticleSystem = food.Add<Particles>();
        food.useLimit = true;
        // Used again below as the size of the burst, so that one feeding releases exactly as many
        // flakes as the limit allows.
        food.limit = 60;
        flakes.sprites = [Art.Pearl(24)];
        flakes.useWorldSpace = true;
        // The flakes wait until they are played. With a rate of 0, the burst is their one source.
        flakes.loop = flakes.playOnAwake = false;
        flakes.rate = 0;
        flakes.bursts = [new ParticleBurst(0, food.limit)];
        flakes.shape = EmitterShape.Box;
        flakes.shapeSize = new Vector3(0.7f, 0.4f, 0.4f);
        flakes.spread = 180;
        flakes.startLifetime = 9;
        flakes.startSpeed = new FloatRange(0.1f, 0.7f);
        flakes.startSize = new FloatRange(0.06f, 0.11f);
        flakes.gravity = new Vector3(0, -0.45f, 0);
        flakes.drag = 1.5f;
        flakes.startColor = Color.Hex("ff7a28");
        flakes.otherStartColor = Color.Hex("ffe060");
        // The times are shares of the life of 9 s: a flake grows in during the first 0.27 s and
        // shrinks away from 8.1 s on, so none pops in or out.
        flakes.sizeOverLife = Curves.Through((0, 0), (0.03f, 1), (0.9f, 1), (1, 0));
        return food;
    }

    /// <summary>Its camera stands far aside, where it sees nothing of the scene's own interface.</summary>
    static void AddCompleteMessage(OceanView view)
    {
        // Has to be set before the clip below is made, which takes its length and its last two
        // keys from it.
        view.completeMessageDuration = 3;
        view.canvas = Template.Ui<Canvas>("message");
        view.canvas.Transform.SetParent(view.Transform, false);
        view.canvas.OnLayer(DrawingLayers.UI);
        Camera flat = view.Child<Camera>("message camera");
        flat.Transform.LocalPosition = new Vector3(100, 0, -100);
        // Guarantees at least 6.4 world units to each side, so that the wide message isn't cut off
        // in a narrow window.
        flat.LeastHalfWidth = 6.4f;
        flat.Depth = -1;
        flat.Mask = Layers.Mask(DrawingLayers.UI);
        flat.Clear = CameraClear.Nothing;
        view.canvas.camera = flat;
        view.canvas.Add<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        RectTransform message = view.canvas.Box("complete").Hidden();
        message.Rays(Color.Hex("ffe890").WithAlpha(0.5f), 620);
        Text words = message.Title("SEA STORY COMPLETE!", 72);
        message.Sparkles(800, 200, 24);
        // With a duration of 3 the message fades in by 0.3 s, holds until 2.5 s and is gone at 3
        // s. A duration below 0.8 would put the third key ahead of the second.
        message.Animate(new Clip("Show", view.completeMessageDuration).Scale(words, 0.3f, 1, Ease.OutBack, end: 0.5f)
            .Along(message, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (view.completeMessageDuration - 0.5f, 1), (view.completeMessageDuration, 0)));
        // The message stays hidden as a template, for the view to show when a story is complete.
        view.completeMessageTemplate = message.SceneObject;
    }
}
