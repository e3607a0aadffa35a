/*
 * Opens free spins with the quest position and a character that can be shaken. Initialize must
 * come before the animation plays, since EndAnimation and ShakeCharacterOnlyBonus use the callback
 * and the bonus flag that it stores.
 */
namespace SlotGame.Machine.S1046;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The hero faces the chapter's monster. The popup's animation tells the machine of its end, and closes it.</summary>
[Plays(Calls = [nameof(EndAnimation)])]
public sealed class FreeGameIntroPopup1046 : PopupBehaviour
{
    public QuestHUD1046 questHUD;
    public Transform characterRoot;
    public float characterShakeDuration = 0.3f;
    public float characterShakeStrength = 0.2f;
    public int characterShakeVibrato = 10;
    public float characterShakeRandomness = 90;

    Action? onAnimationEnd;
    bool isBonus;

    public void Initialize(int chapter, int step, bool isBonus, Action? onAnimationEnd)
    {
        this.onAnimationEnd = onAnimationEnd;
        this.isBonus = isBonus;
        questHUD.SetChapter(chapter, step);
    }

    /// <summary>
    /// Does nothing if no callback was given.
    /// </summary>
    public void EndAnimation() => onAnimationEnd?.Invoke();

    public void ShakeCharacter()
    {
        // Kills a shake that is still running, so that two do not move the character at once.
        Tweens.Kill(characterRoot, true);
        characterRoot.TweenShakePosition(characterShakeDuration, characterShakeStrength, characterShakeVibrato, characterShakeRandomness);
    }

    public void ShakeCharacterOnlyBonus()
    {
        if (isBonus)
            ShakeCharacter();
    }
}
