/*
 * Follows one coin sale through its start and end. Update takes the data of a reply, and
 * UpdateRemainingSec, called there and again at each tick of the shop's clock, turns the two time
 * stamps into seconds left. Two CountStates remember the last seconds, so that reaching 0 is told
 * as a change of state. When the end is reached, Reset brings back the multiplier of 1 and stops
 * the countdown.
 */
namespace Keltro.User;

using Nibo;
using Nibo.System;

/// <summary>The sale in which coin packs hold more coins: announced, running, or over.</summary>
public class MyShopCoinSale : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly CountState startRemainingSecState = new(0);
    readonly CountState endRemainingSecState = new(0);
    long startTs;
    long endTs;

    public event Action? onSaleDataUpdated;

    /// <summary>The sale has begun or ended.</summary>
    public event Action? onSaleStateChanged;

    public event Action? onTimeUpdated;

    /// <summary>1 without a sale.</summary>
    public float Multiplier { get; private set; } = 1;

    public uint ID { get; private set; }

    public string ImageUrl { get; private set; } = "";

    public string BannerImgUrl { get; private set; } = "";

    public string ButtonName { get; private set; } = "";

    public bool IsPopupVisible { get; private set; }

    public long StartRemainingSec { get; private set; }

    public long EndRemainingSec { get; private set; }

    /// <summary>
    /// A start in 60 seconds gives false; a start at 0 with 3600 seconds to the end gives true.
    /// Without an end stamp it stays false.
    /// </summary>
    public bool IsInSale => StartRemainingSec < 1 && EndRemainingSec > 0;

    public void Update(ShopSaleData? data)
    {
        // Clears the old times first, so null leaves no sale behind; in that case no event is
        // told.
        Reset();
        if (data is null)
            return;
        Multiplier = data.sale;
        endTs = data.end_dt;
        startTs = data.start_dt;
        ID = data.id;
        ImageUrl = data.img ?? "";
        BannerImgUrl = data.rolling_banner_img ?? "";
        ButtonName = data.btn ?? "";
        IsPopupVisible = data.is_popup_visible;
        UpdateRemainingSec();
        onSaleDataUpdated.Tell(listener => listener());
    }

    /// <summary>
    /// Touches only the multiplier and the times; ID, pictures, button text and popup flag keep
    /// their last values.
    /// </summary>
    public void Reset()
    {
        Multiplier = 1;
        startTs = endTs = 0;
        StartRemainingSec = EndRemainingSec = 0;
        startRemainingSecState.Set(0);
        endRemainingSecState.Set(0);
    }

    public void UpdateRemainingSec()
    {
        if (startTs == 0 && endTs == 0)
            return;
        // The end goes first, so that listeners told of the start below find EndRemainingSec up to
        // date.
        if (endTs > 0)
        {
            EndRemainingSec = globalTime.SecondDiff(endTs);
            if (HasRunOut(endRemainingSecState, EndRemainingSec))
            {
                // Comes before the event, so listeners see IsInSale as false. It also sets startTs
                // to 0, which skips the start block below.
                Reset();
                onSaleStateChanged.Tell(listener => listener());
            }
        }
        if (startTs > 0)
        {
            StartRemainingSec = globalTime.SecondDiff(startTs);
            if (HasRunOut(startRemainingSecState, StartRemainingSec))
                onSaleStateChanged.Tell(listener => listener());
        }
        onTimeUpdated.Tell(listener => listener());
    }

    public void Dispose()
    {
        onSaleStateChanged = null;
        onTimeUpdated = null;
    }

    static bool HasRunOut(CountState state, long seconds)
    {
        // Must be set before IsStateChanged is asked. Going from 1 to 0 counts, staying at 0
        // doesn't.
        state.Set(seconds);
        return state.IsStateChanged && seconds == 0;
    }
}
