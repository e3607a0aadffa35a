namespace Pelmora.Tests;

using Keltro.User;

/// <summary>Playing a machine against the server, to the coin.</summary>
public class GameSceneTests : GamePlayTest
{
    [Fact]
    public void A_spin_costs_and_pays_what_the_server_says()
    {
        EnterAndWait();
        Spin();
        Assert.Equal(AskForCoins(), MyInfo.Coin);
    }
}
