namespace SlotGame.Machine.S1050;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Shows the wedge that has won, times the line bet, and what that comes to.</summary>
public sealed class BonusDPPopup1050 : FeaturePopup
{
    [AuthoredRecord]
    public sealed class WedgeObject
    {
        public SceneObject coin;
        public SceneObject bg;
    }

    /// <summary>From the bet until the win counts up.</summary>
    public float valueDelay = 1;
    public Text betValue;

    /// <summary>Numbers with more digits are shortened.</summary>
    public int betValueMaxLength = 4;
    public Text winValue;
    public int winValueMaxLength = 6;
    public float winValueDuration = 1;
    public WedgeObject[] wedgeObjects = [];

    long winCoins;
    Routine? counting;
    SceneObject? currentWedgeCoin;
    SceneObject? currentWedgeBG;

    public static StringUtils.KMBOption GetKMBOption(long value, int maxLength) =>
        StringUtils.GeneralKMBOption(0) with { forceKMBUnitIndex = FindUnit(value, maxLength) };

    /// <summary>The least of thousands, millions ... in which a value has no more digits than allowed; -1 where it needs none.</summary>
    public static int FindUnit(long value, int maxLength) => $"{value}".Length - maxLength is > 0 and int excess ? (excess - 1) / 3 : -1;

    public void Open(long bet, long win, int stopIndex)
    {
        Initialize(true, false);
        InitWedge(stopIndex);
        winCoins = win;
        counting = StartRoutine(ShowValues(bet, win));
    }

    /// <summary>Who collects before the count has ended sees the whole sum as well.</summary>
    public override void Close()
    {
        counting?.Stop();
        Show(winValue, winCoins, winValueMaxLength, 0);
        base.Close();
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (WedgeObject wedge in wedgeObjects)
        {
            wedge.coin.SetActive(wedge.coin == currentWedgeCoin);
            wedge.bg.SetActive(wedge.bg == currentWedgeBG);
        }
    }

    void InitWedge(int stopIndex)
    {
        currentWedgeCoin?.SetActive(false);
        currentWedgeBG?.SetActive(false);
        currentWedgeCoin = wedgeObjects[stopIndex].coin;
        currentWedgeBG = wedgeObjects[stopIndex].bg;
        currentWedgeCoin.SetActive(true);
        currentWedgeBG.SetActive(true);
    }

    IEnumerator ShowValues(long bet, long win)
    {
        Show(betValue, bet, betValueMaxLength, 0);
        winValue.SetNumber(0, true);
        yield return Wait.Seconds(valueDelay);
        Show(winValue, win, winValueMaxLength, winValueDuration);
    }

    static void Show(Text text, long value, int maxLength, float seconds)
    {
        if (FindUnit(value, maxLength) < 0)
            text.SetNumber(value, true, seconds, EasingFunction.Ease.Linear);
        else
            text.SetNumber(value, GetKMBOption(value, maxLength), seconds, EasingFunction.Ease.Linear);
    }
}
