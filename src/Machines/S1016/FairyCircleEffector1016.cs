/*
 * Takes rings and spell effects from pools, places them over symbols and gives them back when
 * their time is up. Setup creates the pools, so it has to run before a ring or a spell is asked
 * for. A ring comes back through its OnDisappear event, a spell at the end of its coroutine. The
 * fairy is one shared object, so her two flights go through StartBurst, which lets a new flight
 * replace the running one.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Draws the fairy circles, the fairy who sows them, and the spells on single symbols.</summary>
public sealed class FairyCircleEffector1016 : Component
{
    public const string TRIGGER_INTRO = "Intro", TRIGGER_ADDCIRCLE = "AddCircle";

    const int Circles = 10, Effects = 15;

    /// <summary>New circles show when this much of the fairy's flight is over.</summary>
    const float SowingShare = 0.6f;

    public ReelGroup reelGruop;
    [Plays(TRIGGER_INTRO, TRIGGER_ADDCIRCLE)] public Animator magicEffect;
    public float introEffectDuration = 1, magicEffectDuration = 1;
    public SoundPlayer? magicEffectSFX;
    public SceneObject circleTemplate, circlePoolRoot;
    public Transform enchatEffectPoolRoot;
    public SceneObject enchatEffectTemplate, unEnchatEffectTemplate;
    public float enchatEffectDuration = 1, unEnchatEffectDuration = 2;

    readonly List<FairyCircle1016> addedCircleList = [];
    SceneObjectPool<FairyCircle1016> circlePool;
    ObjectPool<SceneObject> enchatEffectPool, unEnchatEffectPool;
    Routine? burstRoutine;

    /// <summary>
    /// Evaluated on each enumeration from the current list, so rings that are still closing after
    /// RemoveAll are no longer in it.
    /// </summary>
    public IEnumerable<SymbolPosition> Positions => addedCircleList.Select(circle => circle.symbolPos);

    public void Setup()
    {
        magicEffect.SceneObject.SetActive(false);
        addedCircleList.Clear();
        circlePool = circleTemplate.GetComponent<FairyCircle1016>()!.PoolOfCopies(circlePoolRoot, Circles);
        enchatEffectPool = new(Effects, () => CreateEffect(enchatEffectTemplate), true);
        unEnchatEffectPool = new(Effects, () => CreateEffect(unEnchatEffectTemplate), true);
    }

    public void AddCircles(List<SymbolPosition> positions) => positions.ForEach(AddCircle);

    /// <summary>
    /// The handler is added on each use because the ring drops its handlers when it is disabled.
    /// The world position is set after the parent, so it holds whatever the parent's own place is.
    /// </summary>
    public void AddCircle(SymbolPosition position)
    {
        FairyCircle1016 circle = circlePool.Get();
        circle.OnDisappear += OnCircleDisappear;
        circle.Transform.SetParent(Transform, false);
        circle.symbolPos = position;
        circle.Transform.Position = GetSymbolPos(position.reelIndex, position.mainIndex);
        circle.Appear();
        addedCircleList.Add(circle);
    }

    /// <summary>
    /// The list empties at once, but the rings return to the pool only after closeDuration. Until
    /// then, old and new rings are in use together.
    /// </summary>
    public void RemoveAll()
    {
        addedCircleList.ForEach(circle => circle.Disappear());
        addedCircleList.Clear();
    }

    /// <summary>Circles in row 0 are new, and the fairy comes to sow them.</summary>
    public IEnumerator UpdateCircles(List<SymbolPosition> positions)
    {
        // With a magicEffectDuration of 1, the rings change after 0.6 seconds and the fairy flies
        // on for 0.4. Without a position in row 0 they change at once. Either way the whole set is
        // replaced, not just the new rings.
        if (positions.Exists(position => position.mainIndex == 0))
        {
            StartBurst(TRIGGER_ADDCIRCLE, TRIGGER_INTRO, magicEffectDuration);
            yield return Wait.Seconds(SowingShare * magicEffectDuration);
        }
        RemoveAll();
        AddCircles(positions);
    }

    public void Intro() => StartBurst(TRIGGER_INTRO, TRIGGER_ADDCIRCLE, introEffectDuration);

    public void DisplayEnchantEffect(Vector3 position) => StartRoutine(EnchantShowAndHide(position));

    public void DisplayUnEnchantEffect(Vector3 position) => StartRoutine(UnEnchantShowAndHide(position));

    public Vector3 GetSymbolPos(int column, int row) => reelGruop.GetSymbolPos(column, row);

    protected override void Awake() => magicEffect.SceneObject.SetActive(false);

    /// <summary>
    /// Each call takes its own effect from the pool, so several spells can overlap. It is switched
    /// off before it is returned, ready for the next use.
    /// </summary>
    static IEnumerator ShowAndHide(ObjectPool<SceneObject> pool, Vector3 position, float seconds)
    {
        SceneObject effect = pool.Get();
        effect.Transform.Position = position;
        effect.SetActive(true);
        yield return Wait.Seconds(seconds);
        effect.SetActive(false);
        pool.Return(effect);
    }

    IEnumerator EnchantShowAndHide(Vector3 position) => ShowAndHide(enchatEffectPool, position, enchatEffectDuration);

    IEnumerator UnEnchantShowAndHide(Vector3 position) => ShowAndHide(unEnchatEffectPool, position, unEnchatEffectDuration);

    SceneObject CreateEffect(SceneObject template)
    {
        SceneObject effect = template.Copy(enchatEffectPoolRoot);
        // Copies wait in the pool unseen until ShowAndHide has placed them.
        effect.SetActive(false);
        return effect;
    }

    void OnCircleDisappear(FairyCircle1016 circle) => circlePool.Return(circle);

    void StartBurst(string trigger, string other, float seconds)
    {
        // Otherwise the end of the earlier burst would hide the fairy in the middle of the new
        // flight.
        burstRoutine?.Stop();
        burstRoutine = StartRoutine(Burst());

        IEnumerator Burst()
        {
            magicEffectSFX?.Play();
            // A trigger left over from a burst that was cut short could start the wrong flight.
            magicEffect.ResetTrigger(other);
            magicEffect.SceneObject.SetActive(true);
            magicEffect.SetTrigger(trigger);
            yield return Wait.Seconds(seconds);
            magicEffect.SceneObject.SetActive(false);
        }
    }
}
