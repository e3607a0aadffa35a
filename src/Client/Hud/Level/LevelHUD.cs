namespace Keltro.UI;

using Keltro.User;
using Pelmora.Engine;

/// <summary>The player's level, and how far it is to the next.</summary>
public class LevelHUD : Component
{
    public Text levelText;
    public Slider xpGauge;

    /// <summary>Shines along the gauge while it fills.</summary>
    public Particles gaugeParticle;
    public LevelUpView levelUpView;
    public LevelUpResultView levelUpResultView;
    public float gaugeAnimationTime = 0.3f;
    public Ease gaugeAnimationEase = Ease.Linear;

    public RectTransform XpGaugeTransform => xpGauge.RectTransform;

    public LevelUpResultView LevelUpResultView => levelUpResultView;

    public void SetLevel(long level) => levelText.Content = level.ToString(System.Globalization.CultureInfo.InvariantCulture);

    public void SetXP(double baseXP, double currXP, double nextXP, bool animation) => SetXP(CalculateXpValue(currXP, baseXP, nextXP), animation);

    /// <param name="xp">The share of the level that is done.</param>
    public void SetXP(float xp, bool animation)
    {
        Tweens.Kill(xpGauge);
        if (!animation || gaugeAnimationTime <= 0)
        {
            xpGauge.Value = xp;
            return;
        }
        if (xpGauge.Value != xp)
        {
            gaugeParticle.Stop();
            gaugeParticle.Play();
        }
        xpGauge.TweenValue(xp, gaugeAnimationTime).SetEase(gaugeAnimationEase);
    }

    /// <summary>Nothing is done of a level that has no length, as before the server's first word.</summary>
    public float CalculateXpValue(double currentXP, double baseXP, double nextXP) =>
        nextXP > baseXP ? (float)((currentXP - baseXP) / (nextXP - baseXP)) : 0;

    public void ShowLevelUP(long level, long bonusCoin, VipClassType vipClassType, long vipPoint, RandomBonusData? randomBonus) =>
        levelUpView.Show(level, bonusCoin, vipClassType, vipPoint, randomBonus);

    protected override void Awake()
    {
        gaugeParticle.Stop();
        gaugeParticle.duration = gaugeAnimationTime;
    }

    protected override void OnEnable()
    {
        SetLevel(MyInfo.Level);
        SetXP(MyInfo.BaseXP, MyInfo.CurrentXP, MyInfo.NextXP, false);
    }
}
