/*
 * Shows the number of one hit on either the normal or the free ball. Play does nothing by itself
 * and is there for subclasses to animate the ball.
 */
namespace SlotGame.Popup;

using Pelmora.Engine;

/// <summary>One hit in the parade of a <see cref="KenoWinPopup"/>.</summary>
public class KenoWinPopupBall : Component
{
    public Text[] numbers = [];
    public SceneObject hitBall;

    /// <summary>The look of a machine's special ball.</summary>
    public SceneObject freeHitBall;

    public Animator? hitBallAnim;
    public Animator? freeHitBallAnim;

    public virtual void Initialize(string number, bool free)
    {
        foreach (Text text in numbers)
            text.Content = number;
        hitBall.SetActive(!free);
        freeHitBall.SetActive(free);
    }

    public virtual void Play() { }

    protected override void Awake()
    {
        // Hides both looks until Initialize chooses one, so Awake has to run before Initialize.
        hitBall.SetActive(false);
        freeHitBall.SetActive(false);
        hitBallAnim ??= hitBall.GetComponent<Animator>();
        freeHitBallAnim ??= freeHitBall.GetComponent<Animator>();
    }
}
