namespace Keltro;

using SlotGame;
using SlotGame.CustomYield;

/// <summary>The operator's events, each with a number of wins to reach.</summary>
public class AdminEventSystem : SceneSingleton<AdminEventSystem>
{
    readonly SimpleWaitForDone waitForDone = new();

    public bool HasData => false;

    public void Initialize()
    {
    }

    public void SetData(AdminEventData[]? datas)
    {
    }

    public List<AdminEventData> GetAllDatas() => [];

    /// <summary>Whether the event runs now.</summary>
    public bool IsValidData(AdminEventData? data) => false;

    public SimpleWaitForDone Show()
    {
        waitForDone.Ready();
        waitForDone.Done();
        return waitForDone;
    }

    public SimpleWaitForDone ShowSingle(AdminEventData data) => Show();
}
