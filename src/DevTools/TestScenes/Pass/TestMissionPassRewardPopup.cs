/*
 * Opens the reward popup of the pass for the free or the bonus track. The layout puts a star on
 * the stage and keeps its transform; Open makes a set of fake rewards and registers the star's
 * position as the place from which they start.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;

public sealed class TestMissionPassRewardPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestMissionPassRewardPopup>("Rewards of the pass, which fly from the star", (scene, desk) =>
    {
        // Has to be set before a button is pressed, since Open reads the position without a null
        // check.
        scene.startPositionTransform = desk.Stage.Picture(Art.Star()).At(-420, -120).Transform;
        desk.Button("FREE TRACK", scene.MissionPassFree);
        desk.Button("BONUS TRACK", scene.MissionPassBonus);
    });

    public Transform startPositionTransform;

    public void MissionPassFree() => Open(MissionPassRewardPopup.TitleType.MissionPassFree);

    public void MissionPassBonus() => Open(MissionPassRewardPopup.TitleType.MissionPassBonus);

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.CasinoBonus(), LoadingRequests.SeaList(), LoadingRequests.SeaMine(),
        LoadingRequests.FishBookList(), new ABFishLoadingItem(), new ABFishIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));

    void Open(MissionPassRewardPopup.TitleType title)
    {
        // Made anew on each press, so two presses may show different rewards. Each is rebuilt from
        // its type and value as the RewardInfo that the popup takes.
        List<RewardInfo> rewards = FakeRewardDataMaker.Instance.GetCommonRewards(Chance.Range(6, 10)).ConvertAll(reward => RewardInfo.New(reward.type, reward.value));
        Vector2 start = new(startPositionTransform.Position.X, startPositionTransform.Position.Y);
        // The start is registered in the callback because the collector belongs to the popup and
        // can be reached only once that exists.
        Popups.MissionPassReward(title, rewards, SimpleRewardItemValueType.Simple, popup => popup.rewardItemCollector.RegisterAllStartPosition(start), true);
    }
}
