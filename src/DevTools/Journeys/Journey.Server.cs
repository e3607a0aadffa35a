namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Players;
using SlotGame;
using SlotGame.UI;

/// <summary>How a journey sets up the server, and holds the game against it.</summary>
partial class Journey
{
    /// <summary>Every journey begins at noon of the same Monday, unless it sets <see cref="Now"/> before its first step.</summary>
    public static readonly DateTimeOffset Beginning = new(2026, 6, 15, 12, 0, 0, TimeSpan.Zero);

    /// <summary>For what is won to fly into the bar.</summary>
    const double FlyingTime = 15;

    protected GameServer Server => Player.Host.Server;

    /// <summary>The calendar of game and server. The game's countdowns learn of a leap with the next answer.</summary>
    protected DateTimeOffset Now
    {
        get => Player.Host.UtcNow;
        set => Player.Host.UtcNow = value;
    }

    static long PlayerId => long.Parse(MyInfo.ID);

    /// <summary>How the server is set up, such as <c>usual with { Features = usual.Features with { Shop = false } }</c>.</summary>
    public virtual ServerOptions Arrange(ServerOptions usual) => usual;

    /// <summary>What the player owns before he first logs in. <see cref="Progress.Raise"/> gives him a level.</summary>
    public virtual void Prepare(Player newcomer)
    {
    }

    /// <summary>Changes the server's books. The game learns of it when it next asks, as on its way to the lobby or a machine.</summary>
    protected void ChangeOnServer(Action<Player> change) => Server.ChangePlayer(PlayerId, change);

    protected T ReadOnServer<T>(Func<Player, T> read) => Server.WithPlayer(PlayerId, read);

    /// <summary>The game and the server have the same books, at the latest when the last coins have flown in.</summary>
    protected void CheckCoins()
    {
        CheckBooks("coins", player => player.Coins, () => MyInfo.Coin);
        if (SceneObject.FindFirst<TopUI>() is { } bar)
            CheckBooks("coins in the bar", player => player.Coins, () => bar.myCoinText.GetNumber());
    }

    /// <summary>Coins, pearls and tickets.</summary>
    protected void CheckWallet()
    {
        CheckCoins();
        CheckBooks("pearls", player => player.Pearls, () => MyInfo.Pearl);
        CheckBooks("tickets", player => player.Tickets, () => MyInfo.Ticket);
    }

    /// <summary>He is off before the answer, which takes its time. Another answer has taken the indicator away meanwhile.</summary>
    /// <param name="leave">By the back key, if it isn't said.</param>
    protected void HurryAwayAfter(Button claim, Action? leave = null)
    {
        Player.Await($"{claim} can be pressed", () => claim.IsInteractable && Traveller.CanTouch(claim), LoadingTime);
        MainThread.DelayNext(2);
        Player.Press($"{claim}", claim, LoadingTime);
        Popups.HideLoading();
        Player.Pass(0.5);
        (leave ?? BackButtonSystem.Instance.Back)();
        Player.Pass(3);
    }

    void CheckBooks(string what, Func<Player, long> booked, Func<long> shown)
    {
        // A request that is on its way may be about to change them.
        Player.Pass(0.1);
        for (double end = Clock.RealNow + FlyingTime; shown() != ReadOnServer(booked) && Clock.RealNow < end;)
            Player.Pass(0.1);
        Player.Check($"the player's {what}", ReadOnServer(booked), shown());
    }
}
