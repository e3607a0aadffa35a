/*
 * Changes the scene between normal play, free spins and the link, and darkens the coin texts while
 * winning lines are drawn. ChangeReelModeEnv picks normal or free, while the link sets
 * CurrentReelType itself. The setter stores the old and the new type, then ChangeReelObject sends
 * the triggers, changes the music and fades the grounds. Both fields must be written before that
 * call, because it reads them. Coin tints are kept in dimdSymbolList, which CoinSymbolTextDimd
 * resets on each call.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The three looks of the storm, and what is dimmed while lines are shown.</summary>
partial class SlotMachine1031
{
    public const string ANIMATOR_TRIGGER_NORMAL = "idle", ANIMATOR_TRIGGER_FREE = "idle2", ANIMATOR_TRIGGER_LINK = "idle3";
    public const string DIMD_TRIGGER_IDLE = "idle", DIMD_TRIGGER_NORMAL = "normal", DIMD_TRIGGER_FREE = "free", SCATTER_TRIGGER_BG_DIMD = "bg_dimd_onoff";

    const float GroundFadeTime = 0.5f, BGEffectTime = 1.5f;

    public Animator skull, mainBGAnimator, particle, dimdReelAnimator, dimdBGAnimator;
    public SkeletonAnimation skullSkeleton;
    /// <summary>What the reels run on, by <see cref="ReelType"/>.</summary>
    public SceneObject[] reelBG = [];
    public Color dimdNormalTextColor = new(0.55f, 0.55f, 0.65f, 1), dimdFreeTextColor = new(0.5f, 0.62f, 0.58f, 1);
    public SceneObject BGEffect;
    public SoundPlayer regularBGM, freeBGM, linkBGM, linkEndSound;

    readonly CoinTints dimdSymbolList = new();
    /// <summary>
    /// DefaultMax means that no type has been set yet, so the first change has no old trigger to
    /// reset.
    /// </summary>
    ReelType prevReelType = ReelType.DefaultMax, currentReelType = ReelType.DefaultMax;

    public enum ReelType
    {
        Normal = 0,
        Free = 1,
        Link = 2,
        DefaultMax = 3,
    }

    public ReelType CurrentReelType
    {
        get => currentReelType;
        private set
        {
            // The old type is saved before it is overwritten: ChangeReelObject needs it to reset
            // the old trigger and to see that the link has just ended.
            prevReelType = currentReelType;
            currentReelType = value;
            HideScatterDimd();
            ChangeReelObject();
        }
    }

    void HideScatterDimd() => dimdBGAnimator.SetBool(SCATTER_TRIGGER_BG_DIMD, false);

    void ChangeReelModeEnv(bool isFree)
    {
        if (isFree)
        {
            Symbol.AddSubstituteVisualAtGlobal(wildSymbolID, SymbolVisualType.Appear, 0, SymbolVisualType.Etc4, 0);
        }
        else
        {
            RemoveWildExpend();
            Symbol.RemoveSubstituteVisualAtGlobal(wildSymbolID, SymbolVisualType.Appear, 0);
        }
        CurrentReelType = isFree ? ReelType.Free : ReelType.Normal;
    }

    void ChangeReelObject()
    {
        string trigger = currentReelType switch { ReelType.Normal => ANIMATOR_TRIGGER_NORMAL, ReelType.Free => ANIMATOR_TRIGGER_FREE, _ => ANIMATOR_TRIGGER_LINK };
        skull.SetTrigger(trigger);
        particle.SetTrigger(trigger);
        // The link gets neither here: its music starts when its popup closes, and the skull's
        // skeleton keeps the animation it had.
        if (currentReelType != ReelType.Link)
        {
            (currentReelType == ReelType.Free ? freeBGM : regularBGM).Play();
            skullSkeleton.SetAnimation(0, trigger, true);
        }
        for (int i = 0; i < reelBG.Length; i++)
            StartRoutine(FadeObject((ReelType)i));
        // A trigger that was set but not used yet would stay pending and could pull the background
        // back to the old look. Trigger names are the enum names, so renaming a member of ReelType
        // breaks them.
        if (prevReelType != ReelType.DefaultMax)
            mainBGAnimator.ResetTrigger($"{prevReelType}");
        mainBGAnimator.SetTrigger($"{currentReelType}");
        if (prevReelType == ReelType.Link)
            StartRoutine(BGEffectOn());
    }

    IEnumerator FadeObject(ReelType type)
    {
        SceneObject ground = reelBG[(int)type];
        if (type == currentReelType)
            ground.SetActive(true);
        foreach (SpriteRenderer sprite in ground.Transform.GetComponentsInChildren<SpriteRenderer>(true))
            sprite.TweenFade(type == currentReelType ? 1 : 0, GroundFadeTime);
        yield return Wait.Seconds(GroundFadeTime);
        // The type is read again after the wait, so an old fade can't switch off a ground that has
        // become current meanwhile.
        ground.SetActive(type == currentReelType);
    }

    IEnumerator BGEffectOn()
    {
        linkEndSound.Play();
        BGEffect.SetActive(true);
        yield return Wait.Seconds(BGEffectTime);
        BGEffect.SetActive(false);
    }

    void OnPaylineDrawAll()
    {
        dimdReelAnimator.SetTrigger(currentReelType == ReelType.Normal ? DIMD_TRIGGER_NORMAL : DIMD_TRIGGER_FREE);
        CoinSymbolTextDimd(true);
    }

    void ClearWinDims()
    {
        CoinSymbolTextDimd(false);
        dimdReelAnimator.SetTrigger(DIMD_TRIGGER_IDLE);
    }

    void CoinSymbolTextDimd(bool active)
    {
        // Earlier tints are reset before new ones are made. Turning them off, or calling this in
        // the link, ends after that step.
        dimdSymbolList.Reset();
        if (!active || currentReelType == ReelType.Link)
            return;
        foreach (ReelCell cell in CellsWith(coinSymbolID))
            dimdSymbolList.Tint(cell.Landed, currentReelType == ReelType.Free ? dimdFreeTextColor : dimdNormalTextColor);
    }
}
