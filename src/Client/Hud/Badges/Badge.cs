/*
 * Connects a menu button's mark to the behaviour that its flagType names. Init builds that
 * behaviour, which then follows the player's state by events, switches the flag object and reports
 * changes through Tell. Awake calls Init, but ForceUpdate and IsOn do so too if they are called
 * earlier, and OnDestroy ends the subscriptions.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>The mark on a menu button that tells that something is waiting, with how much if it has a text.</summary>
public partial class Badge : Component
{
    public FlagType flagType;
    public SceneObject? flagObejct;
    public Text? countText;

    /// <summary>The badge has been switched on or off.</summary>
    [NotAuthored] public Action<FlagType, bool>? onChanged;

    FlagBehaviour? flagBehaviour;

    /// <summary>What a badge tells; the numbers are authored.</summary>
    public enum FlagType
    {
        AppearNewFish = 0,
        GetNewFish = 1,
        NewMessages = 2,
        OnFeed = 3,
        FishCollection = 7,
        MissionPass = 8,
        DailyMission = 9,
        ClamHarvest = 10,
        TidorBlitz = 11,
        Inbox = 12,
    }

    public void Init()
    {
        // Without this the old behaviour would stay subscribed and go on switching the same flag
        // object.
        flagBehaviour?.Clear();
        flagBehaviour = MakeBehaviour(flagType);
        // Has to precede Initialize, which runs the first Update, where the owner is already
        // looked at.
        if (flagBehaviour is not null)
            flagBehaviour.Owner = this;
        // Only this overload passes the text on; through the other one a counting flag would never
        // show its number.
        if (flagBehaviour is CountBehaviour counting)
            counting.Initialize(flagType, flagObejct, countText, Tell);
        else
            flagBehaviour?.Initialize(flagType, flagObejct, Tell);
    }

    public void ForceUpdate()
    {
        if (flagBehaviour is null)
            Init();
        flagBehaviour?.Update();
    }

    public bool IsOn()
    {
        // Making the behaviour also sets the flag object and may call onChanged, so the first
        // question can have visible effects.
        if (flagBehaviour is null)
            Init();
        return flagBehaviour?.IsOn() ?? false;
    }

    protected override void Awake() => Init();

    protected override void OnDestroy() => flagBehaviour?.Clear();

    /// <summary>
    /// Reads onChanged at the time of the call, so a listener assigned after Init is still reached.
    /// </summary>
    void Tell(FlagType type, bool isOn) => onChanged?.Invoke(type, isOn);

    static FlagBehaviour? MakeBehaviour(FlagType type) => type switch
    {
        FlagType.AppearNewFish => new AppearNewFishFlag(),
        FlagType.GetNewFish => new GetNewFishFlag(),
        FlagType.NewMessages => new NewMessagesFlag(),
        FlagType.OnFeed => new OnFeedFlag(),
        FlagType.FishCollection => new FishCollectionFlag(),
        FlagType.MissionPass => new MissionPassFlag(),
        FlagType.DailyMission => new DailyMissionFlag(),
        FlagType.ClamHarvest => new ClamHarvestFlag(),
        FlagType.TidorBlitz => new TidorBlitzFlag(),
        FlagType.Inbox => new InboxFlag(),
        _ => null,
    };
}
