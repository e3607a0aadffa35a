namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Effect;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Coins that fly to a top bar, and are booked when the first arrives.</summary>
public static class CoinFlight
{
    const int UsualPieces = 15;

    /// <returns>What ends with the flight.</returns>
    public static IWaitable Start(TopUI topUI, Vector2 from, long coins, int pieces = UsualPieces)
    {
        bool isBooked = false, isOver = false;
        EffectSystem.Instance.Coin(pieces, from, topUI.GetCoinIconPosition(), topUI.GetCoinIcon(), null, _ => End(), Book, topUI.CoinIconAnimation);
        return Wait.Until(() => isOver);

        void Book()
        {
            if (!isBooked)
                MyInfo.Coin += coins;
            isBooked = true;
        }

        void End()
        {
            Book();
            isOver = true;
        }
    }
}
