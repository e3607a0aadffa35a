namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

/// <summary>Congratulates on a goal that came with a level.</summary>
public class GameChallengeCompletePopup : PopupBehaviour
{
    public void Initialize(MyChallenge.ChallengeType challengeType)
    {
    }
}
