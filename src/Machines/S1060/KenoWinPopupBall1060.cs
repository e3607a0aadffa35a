/*
 * Shows one ball of the win parade, as a hit number or as a multiplier, depending on which
 * Initialize ran last before Play.
 */
namespace SlotGame.Machine.S1060;

using Pelmora.Engine;

/// <summary>A hit of the parade, or the multiplier that closes it.</summary>
public sealed class KenoWinPopupBall1060 : ParadeBall
{
    public SceneObject multiHitBall;
    [Plays(TRIGGER_PLAY)] public Animator multiHitBallAnim;
    public Text multiText;
    public string addMultiText = "X";

    int multiNum;

    public override void Initialize(string number, bool free)
    {
        // A ball that carried a multiplier has to lose it, or Play would show it again.
        multiNum = 0;
        multiHitBall.SetActive(false);
        base.Initialize(number, free);
    }

    public void Initialize(int multi)
    {
        multiNum = multi;
        // The number's balls are hidden at once, while the multiplier's own appears only in Play.
        hitBall.SetActive(false);
        freeHitBall.SetActive(false);
    }

    public override void Play()
    {
        if (multiNum < 1)
        {
            base.Play();
            return;
        }
        // For example, 8 and the default "X" give 8X.
        multiText.Content = multiNum + addMultiText;
        multiHitBall.SetActive(true);
        multiHitBallAnim.SetTrigger(TRIGGER_PLAY);
    }
}
