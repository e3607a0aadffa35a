/*
 * Lights the letters of the jackpot words and marks the letter a word still lacks. A single letter
 * or a mask goes through SetJackpotActive, which has the whole word checked again for its last
 * gap, while switching a whole word with a bool bypasses that check. Apart from the letters, the
 * last animation trigger is kept per jackpot, so that repeated calls don't restart an animation.
 * Words are found by the numeric value of the jackpot, and where there is none the letters and
 * animations are left alone.
 */
namespace SlotGame.Machine.S1049;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The jackpots as words, whose letters are lit one by one in the red feature.</summary>
public sealed class ExpandedJackpotHUD1049 : Component
{
    public const string TRIGGER_IDLE = "Idle", TRIGGER_TO_IDLE = "ToIdle", TRIGGER_WIN = "Win";

    public JackpotHUD jackpotHUD;
    public BenefitJackpotHUD benefitJackpotHUD;

    /// <summary>By jackpot.</summary>
    public Word[] words = [];

    public SoundPlayer lastEffectSFX;
    public SoundPlayer jackpotTriggerSFX;

    readonly Dictionary<Jackpot, string> animationStateList = [];

    public JackpotHUD GetJackpotHUD() => jackpotHUD;

    public BenefitJackpotHUD GetBenefitJackpotHUD() => benefitJackpotHUD;

    public JackpotAlphabet1049[]? GetAlphabetList(Jackpot jackpot) => GetWord(jackpot)?.letters;

    public void Clear()
    {
        // Forgetting the states first makes IdleAnimation send Idle to all of them. Otherwise
        // words at Idle would be skipped and winning ones would get ToIdle.
        animationStateList.Clear();
        foreach (Jackpot jackpot in Jackpots)
        {
            IdleAnimation(jackpot);
            SetAllJackpotsActive(jackpot, false);
        }
    }

    /// <param name="mask">Its lowest bit is the last letter.</param>
    public void SetAllJackpotsActive(Jackpot jackpot, int mask)
    {
        // The count comes from the jackpot's name, so the word needs its letters in that order. In
        // a name of four letters, mask 0b1000 lights the first and 0b0001 the last.
        int length = $"{jackpot}".Length;
        for (int i = 0; i < length; i++)
            SetJackpotActive(jackpot, i, (mask >> length - 1 - i & 1) != 0);
    }

    public void SetAllJackpotsActive(Jackpot jackpot, bool isOn)
    {
        foreach (JackpotAlphabet1049 letter in GetAlphabetList(jackpot) ?? [])
            letter.SetActive(isOn);
        // Hidden in both cases, as a full word lacks nothing and a dark one lacks all its letters.
        // No sound is played on this way.
        GetWord(jackpot)?.lastEffect.SetActive(false);
    }

    public void SetJackpotActive(Jackpot jackpot, int index, bool isOn)
    {
        if (GetAlphabetList(jackpot)?.ElementAtOrDefault(index) is not { } letter)
            return;
        letter.SetActive(isOn);
        UpdateLastJackpotEffect(jackpot);
    }

    /// <summary>
    /// A missing word gives false, but a word without letters gives true, because All holds for an
    /// empty array.
    /// </summary>
    public bool IsJackpotTriggered(Jackpot jackpot) => GetAlphabetList(jackpot)?.All(letter => letter.IsOn) ?? false;

    /// <summary>Marks the letter of a word that lacks only one.</summary>
    public void UpdateLastJackpotEffect(Jackpot jackpot)
    {
        if (GetWord(jackpot) is not { } word)
            return;
        // With two letters missing, lighting one moves the marker to the other and plays the
        // sound; lighting that one too hides the marker.
        JackpotAlphabet1049[] missing = Array.FindAll(word.letters, letter => !letter.IsOn);
        word.lastEffect.SetActive(missing.Length == 1);
        if (missing is not [var last])
            return;
        word.lastEffect.Transform.Position = last.display1.Position;
        lastEffectSFX.Play();
    }

    public void WinAnimation(Jackpot jackpot)
    {
        // A word that is already winning is left alone, so the sound isn't repeated until
        // IdleAnimation or Clear has changed its state.
        if (jackpot == Jackpot.None || animationStateList.GetValueOrDefault(jackpot) == TRIGGER_WIN)
            return;
        jackpotTriggerSFX.Play();
        Animate(jackpot, TRIGGER_WIN);
    }

    public void IdleAnimation(Jackpot jackpot)
    {
        // After a win the first call sends ToIdle, a second one Idle, and further calls nothing. A
        // jackpot without a state goes straight to Idle.
        string? state = animationStateList.GetValueOrDefault(jackpot);
        if (jackpot != Jackpot.None && state != TRIGGER_IDLE)
            Animate(jackpot, state == TRIGGER_WIN ? TRIGGER_TO_IDLE : TRIGGER_IDLE);
    }

    public Vector2 GetJackpotPosition(Jackpot jackpot, int index) => GetAlphabetList(jackpot)?.ElementAtOrDefault(index)?.display1.Position.AsVector2() ?? default;

    Word? GetWord(Jackpot jackpot) => words.ElementAtOrDefault((int)jackpot);

    void Animate(Jackpot jackpot, string trigger)
    {
        animationStateList[jackpot] = trigger;
        GetWord(jackpot)?.animator.SetTrigger(trigger);
    }

    [AuthoredRecord]
    public sealed class Word
    {
        public JackpotAlphabet1049[] letters = [];
        [Plays(TRIGGER_IDLE, TRIGGER_TO_IDLE, TRIGGER_WIN)] public Animator animator;
        public SceneObject lastEffect;
    }

    [AuthoredRecord]
    public sealed class JackpotAlphabet1049
    {
        /// <summary>The two layers of the lit letter.</summary>
        public Transform display1;

        public Transform display2;

        public bool IsOn { get; private set; }

        public void SetActive(bool isOn)
        {
            IsOn = isOn;
            display1.SceneObject.SetActive(isOn);
            display2.SceneObject.SetActive(isOn);
        }
    }
}
