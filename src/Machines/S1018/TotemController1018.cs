/*
 * Shows the progress of free spins on a blue and a red pole. Intro starts both poles empty, while
 * RestoreFreeSpin rebuilds them from saved totals. For each wild the caller can ask
 * GetParticleTarget where its light should go, then run the collect routine of that colour, which
 * lights one totem and, when the pole is full, raises its score and empties it. Each Pole holds
 * its own count and score, and EndAnimation hides the whole object.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Two poles of four totems. Four blue ones bring extra spins, four red ones raise the multiplier.</summary>
public sealed class TotemController1018 : Component
{
    public enum Kind
    {
        Blue = 0,
        Red = 1,
    }

    public const string ANIMATION_START = "Start", ANIMATION_IDLE = "Idle", ANIMATION_END = "End";
    public const string ANIMATION_COLLECT = "Collect", ANIMATION_COLLECT_IDLE = "CollectIdle";
    /// <summary>
    /// Both arrays of a Pole need at least this many entries, since Count indexes them.
    /// </summary>
    const int MAX_COUNT = Sheet1018.Totems;

    public SceneObject totemObject;
    public Pole blue = new();
    public Pole red = new();
    public float collectTime = 0.45f;
    public float collectDelayTime = 0.4f;
    public float bgOnDleayTime = 0.25f;
    public float endTime = 0.5f;
    public float introTime = 0.9f;
    public float lightDelayTime = 0.05f;
    public SoundPlayer totem_intro_sound;

    /// <summary>
    /// The list is built anew on each read, so it follows changes to the poles.
    /// </summary>
    IEnumerable<SkeletonGraphic> Figures => [.. blue.totems, .. red.totems, blue.scoreLight, red.scoreLight];

    /// <summary>
    /// Returns at once while Rise runs on for introTime and then sets every figure to idle. A totem
    /// lit before that would lose its look.
    /// </summary>
    public void Intro()
    {
        Show(0, 0, 1, 0);
        StartRoutine(Rise());
    }

    /// <summary>Where the next totem of a colour stands.</summary>
    public Vector3 GetParticleTarget(Kind kind) => (kind == Kind.Blue ? blue : red).Target;

    /// <summary>
    /// Runs only when the caller iterates it or starts it as a routine.
    /// </summary>
    public IEnumerator BlueCollectEffect() => Collect(blue, Sheet1018.SpinsPerPole);

    public IEnumerator RedCollectEffect() => Collect(red, 1);

    /// <summary>
    /// Clears the score and its light but not Count, so totems already lit keep their place.
    /// </summary>
    public void BlueTotemExtraSpinInit()
    {
        blue.ShowScore(0, false);
        blue.scoreLight.SetAnimation(0, ANIMATION_IDLE, true);
    }

    /// <summary>
    /// The counts are totals for the whole feature, and the remainder is what still stands lit: 6
    /// blue wilds with four totems to a pole leave 2. All figures go to idle first, then the lit
    /// ones are set over it.
    /// </summary>
    public void RestoreFreeSpin(int blueCount, int redCount, long multiplierCount, long freespinCount)
    {
        Show(blueCount % MAX_COUNT, redCount % MAX_COUNT, multiplierCount, freespinCount);
        PlayAll(ANIMATION_IDLE, true);
        foreach (Pole pole in (ReadOnlySpan<Pole>)[blue, red])
            foreach (SkeletonGraphic lit in pole.totems.Take(pole.Count).Concat(pole.lightObject.ActiveSelf ? [pole.scoreLight] : []))
                lit.SetAnimation(0, ANIMATION_COLLECT_IDLE, true);
    }

    public IEnumerator EndAnimation()
    {
        PlayAll(ANIMATION_END, false);
        yield return Wait.Seconds(endTime);
        totemObject.SetActive(false);
    }

    /// <summary>
    /// A score is lit only when it has gained something: extra spins above 0, a multiplier above 1.
    /// </summary>
    void Show(int blueCount, int redCount, long multiplierCount, long freespinCount)
    {
        totemObject.SetActive(true);
        blue.Count = blueCount;
        red.Count = redCount;
        blue.ShowScore(freespinCount, freespinCount > 0);
        red.ShowScore(multiplierCount, multiplierCount > 1);
    }

    void PlayAll(string animation, bool loop)
    {
        foreach (SkeletonGraphic figure in Figures)
            figure.SetAnimation(0, animation, loop);
    }

    IEnumerator Rise()
    {
        totem_intro_sound.Play();
        PlayAll(ANIMATION_START, false);
        yield return Wait.Seconds(introTime);
        PlayAll(ANIMATION_IDLE, true);
    }

    /// <param name="gain">What a full pole adds to its score.</param>
    IEnumerator Collect(Pole pole, int gain)
    {
        SkeletonGraphic totem = pole.totems[pole.Count];
        totem.SetAnimation(0, ANIMATION_COLLECT, false);
        pole.light_sound.PlayWithDelay(lightDelayTime);
        yield return Wait.Seconds(collectTime);
        totem.SetAnimation(0, ANIMATION_COLLECT_IDLE, true);
        if (++pole.Count < MAX_COUNT)
            yield break;
        foreach (SkeletonGraphic spent in pole.totems)
            spent.SetAnimation(0, ANIMATION_IDLE, true);
        pole.scoreLight.SetAnimation(0, ANIMATION_COLLECT, false);
        pole.explo_sound.Play();
        yield return Wait.Seconds(bgOnDleayTime);
        pole.ShowScore(pole.Score + gain, true);
        yield return Wait.Seconds(collectTime);
        pole.scoreLight.SetAnimation(0, ANIMATION_COLLECT_IDLE, true);
        yield return Wait.Seconds(collectDelayTime);
        // Until here Count equals MAX_COUNT, which names no totem, so ask for the next target only
        // after the routine has ended.
        pole.Count = 0;
    }

    /// <summary>All that a colour has.</summary>
    [AuthoredRecord]
    public sealed class Pole
    {
        public SkeletonGraphic[] totems = [];
        public Transform[] totemParticleTargets = [];
        public SkeletonGraphic scoreLight;
        public SceneObject lightObject;
        public SceneObject lightBG;
        public Text scoreText;
        public SoundPlayer explo_sound;
        public SoundPlayer light_sound;

        /// <summary>Totems that are lit.</summary>
        public int Count { get; set; }

        /// <summary>The extra spins, or the multiplier.</summary>
        public long Score { get; private set; }

        public Vector3 Target => totemParticleTargets[Count].Position;

        public void ShowScore(long score, bool isLit)
        {
            Score = score;
            scoreText.Content = $"{score}";
            lightObject.SetActive(isLit);
            lightBG.SetActive(isLit);
        }
    }
}
