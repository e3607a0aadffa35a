namespace Keltro.User;

/// <summary>The fish and swimmers that can be had.</summary>
public class MyOceanBook
{
    public void UpdateFishBookList(FishBookListData? data)
    {
    }

    public void UpdateSwimmerBookList(SwimmerBookListData? data)
    {
    }
}
