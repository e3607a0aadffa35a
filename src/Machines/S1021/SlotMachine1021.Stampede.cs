/*
 * Plays the way into free spins and out of them. At their start FreespinIntro runs
 * FreeBuffaloIntro, in which the reels rise, are refilled and fall back; for a returning player it
 * skips that, moves the reels aside at once and refills the gauge. FreeBuffaloIntro notes the
 * former symbols in restoreSymbols, and RestoreSymbols puts them back after FreespinOutro.
 * Initialize has to set reelGroupDefaultPosY and goldenCollectAnimator before.
 */
namespace SlotGame.Machine.S1021;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How free spins begin and end: the reels make way for a stampede, come back full of buffalos, and step aside for the gauge.</summary>
partial class SlotMachine1021
{
    public const string SIDE_OUT_TRIGGER = "Out", Idle = "idle", Intro = "intro";

    [Plays(Idle, Intro)] public SkeletonPlayback cabinetLeftAnimation;
    public float cabinetIntroTime = 1;
    /// <summary>
    /// Measured from the parent, where FreespinOutro goes back to 0; freeReelMovePosY, in contrast,
    /// is a height in the world.
    /// </summary>
    public float freeReelPosX = -0.85f;
    public float freeUIIntroTime = 0.6f;
    public float freeUIOutroTime = 0.5f;
    public float freeReelMovePosY = 8;
    public Ease freeReelMoveUpEase = Ease.InBack;
    public Ease freeReelMoveDownEase = Ease.InQuad;
    public float freeReelMoveUpTime = 0.7f;
    public float freeReelMoveDownTime = 0.35f;
    public SceneObject freeBuffaloIntro;
    [Plays(Intro)] public SkeletonPlayback freeBuffaloSkeleton;
    public float freeBuffaloIntroTime = 2.2f;
    public float changeGoldenSymbolTime = 0.16f;
    public float freeIntroWaitingTime = 0.6f;
    public SoundPlayer free_intro1_sound;
    public SoundPlayer free_intro2_sound;

    /// <summary>One for each reel.</summary>
    public SoundPlayer[] free_intro3_sound = [];
    public SoundPlayer free_intro4_sound;
    public float shakeDuration = 0.35f, shakeStrength = 0.25f, shakeRandomness = 90;
    public int shakeVibrato = 25;
    public Transform[] bgObjectlist = [];
    public float shakeBgDuration = 0.5f, shakeBgStrength = 0.15f, shakeBgRandomness = 90;
    public int shakeBgVibrato = 20;
    public float shakeDurationInterval = 0.8f, shakeStrengthBuffalo = 0.14f, shakeRandomnessBuffalo = 90;
    public int shakeVibratoBuffalo = 30;
    public float shakeDurationScatter = 0.25f, shakeStrengthScatter = 0.05f, shakeRandomnessScatter = 90;
    public int shakeVibratoScatter = 25;

    /// <summary>
    /// Ids in the order of AllPlaces, which has to give the same order when they are put back. If
    /// no stampede has run, as for a player who came back, the list is empty, Zip ends at once and
    /// RestoreSymbols changes nothing.
    /// </summary>
    readonly List<string> restoreSymbols = [];
    Animator goldenCollectAnimator = null!;
    float reelGroupDefaultPosY;

    /// <summary>Also those above and below the rows.</summary>
    IEnumerable<(BaseReel Reel, int Index)> AllPlaces =>
        reelGroup.reelInfoList.SelectMany(info => Enumerable.Range(0, info.reel.AllSymbolsLength).Select(index => (info.reel, index)));

    public void ShakeScatterAppear() =>
        ShakeAll([reelGroup.Transform, .. bgObjectlist], shakeDurationScatter, shakeStrengthScatter, shakeVibratoScatter, shakeRandomnessScatter, Ease.OutQuint);

    /// <param name="isInitial">The player comes back to free spins.</param>
    IEnumerator FreespinIntro(bool isInitial)
    {
        ShowShop(false);
        if (!isInitial)
            yield return FreeBuffaloIntro();
        float duration = isInitial ? 0 : freeUIIntroTime;
        reelGroup.Transform.TweenLocalMoveX(freeReelPosX, duration);
        // The last outro left the animator at its way out, so it is set back before the gauge
        // shows again.
        goldenCollectAnimator.Rebind();
        goldenCollect.SceneObject.SetActive(true);
        free_intro4_sound.Play();
        if (isInitial)
            RestoreFreeSpin();
        yield return Wait.Seconds(duration);
    }

    void RestoreFreeSpin()
    {
        // FindFault lets a player enter without extras, and then there is no count to read.
        if (Info.GetExtrasCount() > 0)
            goldenCollect.RestoreCollect(GoldenCount);
    }

    IEnumerator FreeBuffaloIntro()
    {
        freeBuffaloIntro.SetActive(true);
        freeBuffaloSkeleton.SetAnimation(0, Intro, false);
        regularBGM.Stop();
        reelGroup.Transform.TweenMoveY(freeReelMovePosY, freeReelMoveUpTime).SetEase(freeReelMoveUpEase);
        ShakeRunBuffalo();
        // Waiting in two halves places the first sound midway through the rise, at 0.35 seconds.
        // After the second half the reels are up, and their symbols can be exchanged.
        yield return Wait.Seconds(freeReelMoveUpTime / 2);
        free_intro1_sound.Play();
        yield return Wait.Seconds(freeReelMoveUpTime / 2);

        HideDimPanel();
        restoreSymbols.Clear();
        foreach ((BaseReel reel, int index) in AllPlaces)
        {
            restoreSymbols.Add(reel.GetSymbol(index).id);
            // On a reel with six places, 0 and 5 get the filler and 1 to 4 the buffalo.
            reel.ChangeSymbol(index, index == 0 || index == reel.AllSymbolsLength - 1 ? subSymbolID : buffaloSymbolID);
        }
        yield return Wait.Seconds(freeBuffaloIntroTime);

        Tween fall = reelGroup.Transform.TweenMoveY(reelGroupDefaultPosY, freeReelMoveDownTime).SetEase(freeReelMoveDownEase);
        free_intro2_sound.Play();

        // A shake comes back to where it began, so the fall has to be over.
        yield return fall;
        // Started on its own, so the intro goes on while the eagle flies for a second.
        StartRoutine(CabinetLeftPannelControll());
        Shake();
        freeBuffaloIntro.SetActive(false);
        yield return Wait.Seconds(freeReelMoveDownTime);

        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
        {
            // Only the look turns golden; the id stays that of the buffalo. At 0.16 seconds a
            // reel, five reels take 0.8.
            info.reel.SetVisualAllMainSymbols(SymbolVisualType.Etc2, 0);
            yield return Wait.Seconds(changeGoldenSymbolTime);
            free_intro3_sound[info.index].Play();
        }
        freeBuffaloSkeleton.Initialize(true);
        yield return Wait.Seconds(freeIntroWaitingTime);
    }

    IEnumerator CabinetLeftPannelControll()
    {
        cabinetLeftAnimation.SetAnimation(0, Intro, false);
        yield return Wait.Seconds(cabinetIntroTime);
        cabinetLeftAnimation.SetAnimation(0, Idle, true);
    }

    IEnumerator FreespinOutro()
    {
        reelGroup.Transform.TweenLocalMoveX(0, freeUIOutroTime);
        goldenCollectAnimator.SetTrigger(SIDE_OUT_TRIGGER);
        yield return Wait.Seconds(freeUIOutroTime);
        // The gauge is hidden before it is emptied, so the player doesn't see the count drop.
        goldenCollect.SceneObject.SetActive(false);
        goldenCollect.Initialize();
    }

    void RestoreSymbols()
    {
        foreach (((BaseReel reel, int index), string id) in AllPlaces.Zip(restoreSymbols))
            reel.ChangeSymbol(index, id);
    }

    void Shake()
    {
        ShakeAll([reelGroup.Transform], shakeDuration, shakeStrength, shakeVibrato, shakeRandomness, Ease.OutQuint);
        ShakeAll(bgObjectlist, shakeBgDuration, shakeBgStrength, shakeBgVibrato, shakeBgRandomness, Ease.OutQuint);
    }

    /// <summary>
    /// This lasts 2.2 + 0.8 = 3 seconds, while the reels start to fall after 0.7 + 2.2 = 2.9, so
    /// the land still trembles as the fall begins.
    /// </summary>
    void ShakeRunBuffalo() => ShakeAll(bgObjectlist, freeBuffaloIntroTime + shakeDurationInterval, shakeStrengthBuffalo, shakeVibratoBuffalo, shakeRandomnessBuffalo, Ease.OutBack);

    static void ShakeAll(Transform[] targets, float duration, float strength, int vibrato, float randomness, Ease ease)
    {
        foreach (Transform target in targets)
        {
            // Completing a running shake puts the target back in its place. A new shake begun
            // halfway would take the shaken position for its home, and the target would drift a
            // little each time.
            Tweens.Kill(target, complete: true);
            target.TweenShakePosition(duration, strength, vibrato, randomness).SetEase(ease);
        }
    }
}
