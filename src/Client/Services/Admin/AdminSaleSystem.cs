namespace Keltro;

using System.Collections;
using SlotGame;

/// <summary>Announces a sale of coins.</summary>
public class AdminSaleSystem : SceneSingleton<AdminSaleSystem>
{
    public bool HasData => false;

    public void Initialize()
    {
    }

    public IEnumerator Show()
    {
        yield break;
    }
}
