namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Tells when a win counts up, and for how long.</summary>
public sealed class WinCoinsTrigger : Component
{
    public bool enableNone = true;
    public bool enableNormal = true;
    public bool enableMini;

    /// <summary>Big wins and all above.</summary>
    public bool enableBig = true;

    /// <summary>With the seconds of the count-up.</summary>
    public BoundEvent<float> onWinCoinsOccured = new();

    protected override void Awake() => GetComponentInParent<SlotMachine>()?.OnWinCoins.Add(OnWinCoins);

    void OnWinCoins((long coins, float duration, WinGrade winGrade, bool coinInit) win)
    {
        bool isEnabled = win.winGrade switch
        {
            WinGrade.None => enableNone,
            WinGrade.Normal => enableNormal,
            WinGrade.Mini => enableMini,
            WinGrade.Big or WinGrade.Huge or WinGrade.Mega or WinGrade.Epic => enableBig,
            _ => true,
        };
        if (isEnabled)
            onWinCoinsOccured.Invoke(win.duration);
    }
}
