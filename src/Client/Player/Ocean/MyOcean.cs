namespace Keltro.User;

/// <summary>The player's seas.</summary>
public class MyOcean : IDisposable
{
    public int CurrentSeaID { get; private set; }

    public MyOceanBook Book { get; } = new();

    public MySeaStory CurrentSeaStory { get; } = new();

    public void UpdateSeaComing(SeaData? data)
    {
    }

    public void UpdateSeaList(SeaData[]? datas)
    {
    }

    public void UpdateSeaMine(SeaMineData? data)
    {
    }

    public void UpdateSeaItemList(int seaID, SeaItemListData? data)
    {
    }

    public void Dispose()
    {
    }
}
