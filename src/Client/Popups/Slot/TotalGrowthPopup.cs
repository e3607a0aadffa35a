/*
 * Shows the gains of a new level and credits its coin bonus on closing. Initialize fills the texts
 * and keeps the bonus; Close passes it to Pay, which lets coins fly to the top bar or, without a
 * bar, adds them directly.
 */
namespace Keltro.Popup;

using System.Globalization;
using System.Numerics;
using Keltro.Effect;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Tells what has grown with a new level, and pays the level's bonus when it is closed.</summary>
public sealed class TotalGrowthPopup : PopupBehaviour
{
    const string percentForamt = "+{0}%";

    public Text levelText;
    public Text bonusCoinText;
    public Text shopText;
    public Text dailyText;
    public Text freeText;
    public Text feedText;
    public Text chestText;
    public Text congratText;

    /// <summary>Where the coins fly from.</summary>
    public RectTransform bonusCoinStartPos;

    long bonusCoin;

    public void Initialize(long level, long bonusCoin, int shop, int daily, int free, int feed, int chest, int congrat)
    {
        this.bonusCoin = bonusCoin;
        levelText.Content = level.ToString(CultureInfo.InvariantCulture);
        bonusCoinText.Content = bonusCoin.ToGeneralKMB();
        // Pairs each text with its own percentage, so all share one format: 15 becomes "+15%".
        foreach ((Text text, int percent) in (ReadOnlySpan<(Text, int)>)[
            (shopText, shop), (dailyText, daily), (freeText, free), (feedText, feed), (chestText, chest), (congratText, congrat)])
            text.Content = string.Format(CultureInfo.InvariantCulture, percentForamt, percent);
    }

    public override void Close()
    {
        // Paid before base.Close, while the start position of the coins can still be read from the
        // popup.
        Pay(bonusCoin);
        // A second Close then pays 0, which Pay ignores. Coins in flight aren't affected, since
        // Pay's callback holds its own parameter.
        bonusCoin = 0;
        base.Close();
    }

    void Pay(long coins)
    {
        if (coins <= 0)
            return;
        // Without a top bar there is no target to fly to, so the coins are added at once.
        if (SceneObject.FindFirst<TopUI>() is not { } bar)
        {
            MyInfo.Coin += coins;
            return;
        }
        Vector3 start = bonusCoinStartPos.Position;
        EffectSystem.Instance.Coin(
            new Vector2(start.X, start.Y), bar.GetCoinIconPosition(), bar.GetCoinIcon(),
            onFirstArrived: () => MyInfo.Coin += coins, onArrived: bar.CoinIconAnimation);
    }
}
