/*
 * Shows the view that belongs to the given type of goal, together with the coins it brings.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Congratulates on a goal that came with a level.</summary>
public sealed class GameChallengeCompletePopup : PopupBehaviour
{
    public ChallengeInfo[] challengeList = [];
    public Text challengeRewardText;

    public void Initialize(MyChallenge.ChallengeType challengeType)
    {
        // Goes through all entries, so a view from an earlier call is switched off. With no match,
        // only the reward text is shown.
        foreach (ChallengeInfo info in challengeList)
            info.view.SetActive(info.challengeType == challengeType);
        challengeRewardText.Content = MyInfo.Challenge.RewardCoin.ToKMB(0, false, 1, true);
    }

    /// <summary>What is shown for one goal.</summary>
    [AuthoredRecord]
    public class ChallengeInfo
    {
        public MyChallenge.ChallengeType challengeType;
        public SceneObject view;
    }
}
