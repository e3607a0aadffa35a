namespace Pelmora.Server.Data;

/// <summary>
/// What the game has besides its machines, and whether it is open. A closed feature answers so that the client shows a
/// locked button at most, and waits for nothing.
/// </summary>
public sealed record FeatureTable
{
    public bool Ocean { get; init; } = true;
    public bool DailyMissions { get; init; } = true;
    public bool MissionPass { get; init; } = true;
    public bool PointEvent { get; init; } = true;
    public bool ClamHarvest { get; init; } = true;
    public bool SpinQuest { get; init; } = true;
    public bool QuestClam { get; init; } = true;
    public bool Challenges { get; init; } = true;
    public bool RandomBonus { get; init; } = true;
    public bool DailyBonus { get; init; } = true;
    public bool WelcomeBack { get; init; } = true;
    public bool RewardCenter { get; init; } = true;
    public bool TopDollar { get; init; } = true;
    public bool Ads { get; init; } = true;
    public bool Inbox { get; init; } = true;
    public bool Shop { get; init; } = true;
    public bool PiggyBank { get; init; } = true;
    public bool Offers { get; init; } = true;
    public bool Coupons { get; init; } = true;
    public bool Notices { get; init; } = true;
    public bool Contest { get; init; } = true;
    public bool FanPage { get; init; } = true;

    /// <summary>Signing in with the test profiles, and inviting them.</summary>
    public bool SocialLogins { get; init; } = true;

    /// <summary>News of other players' big wins while a machine is played.</summary>
    public bool WinNews { get; init; } = true;
}
