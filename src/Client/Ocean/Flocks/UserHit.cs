/*
 * Handles taps on the ocean. In each frame Update first retires old splashes, then turns a new
 * press into a sphere cast along the finger's ray. The fish it meets are cut down to one kind in
 * hitAgents and handed to the listeners of onAgentHit. Setup has to supply the camera before taps
 * count; until then only the splashes are looked after.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Nibo.Interaction;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Turns a tap on the water into a splash, and into the fish of one kind under the finger.</summary>
public sealed class UserHit : Component
{
    const int PooledSplashes = 10;
    const float SplashDepth = 9;
    const float SplashSeconds = 0.6f;

    public BoundEvent<List<FlockAgent>> onAgentHit = new();
    public float thickness = 0.1f;
    public SoundPlayer hitSound;
    public Transform hitEffectRef;

    readonly List<ColliderHit> hits = [];
    readonly List<FlockAgent> hitAgents = [];
    readonly Dictionary<FlockAgentConfig, int> hitAgentCounts = [];
    /// <summary>
    /// Oldest first. Each splash lives equally long, so Update need only look at the head.
    /// </summary>
    readonly Queue<HitEffectInfo> hitEffectInfoList = [];
    Camera? oceanCamera;
    SceneObjectPool<Transform> hitEffectPool;

    readonly record struct HitEffectInfo(Transform transform, float timeBegin);

    public void Setup(Camera oceanCamera) => this.oceanCamera = oceanCamera;

    protected override void Awake()
    {
        hitEffectRef.SceneObject.SetActive(false);
        hitEffectPool = hitEffectRef.CreatePool("HitEffectPool", Transform, PooledSplashes, autoPooling: true, autoActivating: true);
    }

    protected override void Update()
    {
        while (hitEffectInfoList.TryPeek(out HitEffectInfo oldest) && Clock.Now - oldest.timeBegin > SplashSeconds)
            hitEffectPool.Return(hitEffectInfoList.Dequeue().transform);
        if (!oceanCamera.Exists() || !Interaction.IsTouchOrMouseDown() || Interaction.IsPointerOverUIObject())
            return;
        Vector2 finger = Input.Touches[0].Position;
        ReadHitAgents(oceanCamera.ScreenRay(finger));
        if (hitAgents.Count > 0)
        {
            hitSound.Play();
            // Listeners get the field's own list, which the next tap clears and refills; one that
            // wants to keep the fish must copy it.
            onAgentHit.Invoke(hitAgents);
        }
        // A splash appears whether or not a fish was hit.
        SpawnHitEffect(oceanCamera.ScreenToWorld(new Vector3(finger, SplashDepth)));
    }

    /// <summary>The kind that was hit most often; a coin decides between equals.</summary>
    void ReadHitAgents(Ray ray)
    {
        hitAgents.Clear();
        hitAgentCounts.Clear();
        Physics.SphereCast(ray, thickness, Layers.Mask(DrawingLayers.Fish), hits);
        foreach (ColliderHit hit in hits)
            if (hit.Collider.GetComponent<FlockAgent>() is { } fish)
            {
                hitAgents.Add(fish);
                hitAgentCounts[fish.FlockAgentConfig] = hitAgentCounts.GetValueOrDefault(fish.FlockAgentConfig) + 1;
            }
        FlockAgentConfig? best = null;
        // With counts of 2, 3 and 3, the second kind replaces the first outright, and the third
        // replaces the second only if the draw gives 0.
        foreach ((FlockAgentConfig kind, int count) in hitAgentCounts)
            if (best is null || count > hitAgentCounts[best] || count == hitAgentCounts[best] && Chance.Range(0, 2) == 0)
                best = kind;
        // Without a hit, best stays null and the list is already empty, so nothing is left to
        // remove.
        hitAgents.RemoveAll(fish => fish.FlockAgentConfig != best);
    }

    void SpawnHitEffect(Vector3 position)
    {
        Transform splash = hitEffectPool.Get();
        splash.Position = position;
        hitEffectInfoList.Enqueue(new HitEffectInfo(splash, Clock.Now));
    }
}
