namespace Keltro.User;

/// <summary>What is new and not looked at yet.</summary>
public class MyAlarms : IDisposable
{
    public void Update(UserData? data)
    {
    }

    public void UpdateBookNewFishes(FishBookListData? data)
    {
    }

    public void UpdateBookNewSwimmers(SwimmerBookListData? data)
    {
    }

    public void UpdateInventoryNewFishes(SeaItemListItemsData? unplaced)
    {
    }

    public void Dispose()
    {
    }
}
