/*
 * Plays the hunt around the ordinary win states. HuntAround first lets the symbol in the zone hit
 * and counts its bounty, then runs the base's win routine, and last shows the attack that raises
 * the bounties. The amounts come from the spin's extras through UpdateHuntingBonusInfoList, which
 * keeps the value before and after the spin in huntingBonusList. An enemy has the same index in
 * that list, in monsterSymbols, in enemiesHUD and in the attack types, and its feature number is
 * that index plus 1.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What lands in the hunting zone pays its enemy's bonus, and then raises it.</summary>
partial class SlotMachine1046
{
    public const string HUNTING_SYMBOL_MONSTER_1 = "6", HUNTING_SYMBOL_MONSTER_2 = "7", HUNTING_SYMBOL_MONSTER_3 = "8", HUNTING_SYMBOL_MONSTER_4 = "9", HUNTING_SYMBOL_PLAYER = "10";
    public const float PlayerAttackDelay = 2, AttackEndDelay = 1.5f;
    const int ZoneReel = 2;
    const float FrontDepth = -5, EnemyAppearTime = 0.2f;

    /// <summary>
    /// The order matters: a symbol's position here picks its sound, its place in the HUD and its
    /// attack type.
    /// </summary>
    static readonly string[] monsterSymbols = [HUNTING_SYMBOL_MONSTER_1, HUNTING_SYMBOL_MONSTER_2, HUNTING_SYMBOL_MONSTER_3, HUNTING_SYMBOL_MONSTER_4];

    public EnemiesHUD1046 enemiesHUD;
    public float enemiesHudAttackCoinDuration = 0.5f;
    public HuntingZone1046 huntingZone;
    public float huntingZoneEnemiesHitStartDelay;
    /// <summary>
    /// Spent in two halves by CountHuntingWin: at 0.5 the win counts up for 0.25 seconds and then
    /// rests for 0.25.
    /// </summary>
    public float huntingZoneEnemiesHitEndDelay = 0.5f;
    public float huntingZoneHitDuration = 2;
    public ScaleInfo huntingZoneStartHitScaleInfo = new();
    public ScaleInfo huntingZoneEndHitScaleInfo = new();
    public SceneObject herculerAttackEffect;
    public SoundPlayer huntingHitSFX1;
    public SoundPlayer huntingHitSFX2;
    public SoundPlayer huntingHitSFX3;
    public SoundPlayer huntingHitSFX4;
    public SoundPlayer huntingHerculesHitSFX;
    public SoundPlayer huntingAttackSFX;
    public SoundPlayer huntingHerculesAttackSFX;
    public SoundPlayer herculesHitSFX;
    public SoundPlayer enemiesHitSFX;

    /// <summary>
    /// The entries are made once and then changed in place, so they carry the bonuses from one spin
    /// to the next.
    /// </summary>
    readonly HuntingBonusInfo[] huntingBonusList = [.. Enumerable.Range(0, EXTRA_QUEST_ENEMIES_BONUS_COUNT).Select(_ => new HuntingBonusInfo())];

    /// <summary>On after a hit of the zone: further wins of the spin count on from its win.</summary>
    bool alwaysInitWinCoinsDispatch;

    /// <summary>
    /// A feature number above 0 marks a bounty; line wins must therefore carry 0 or less.
    /// </summary>
    bool HasHuntingBonus => Info.SpinResult.Wins.Any(win => win.feature > 0);

    /// <summary>
    /// Looked up anew at each call, so code that moves the symbol and has to put it back must hold
    /// on to the one it got.
    /// </summary>
    Symbol ZoneSymbol => reelGroup.GetReel(ZoneReel)!.GetMainSymbol(MiddleRow);

    /// <summary>
    /// Once the zone has counted its win, coinInit reaches the base as false whatever the caller
    /// asked for.
    /// </summary>
    public override void DispatchWinCoins(long coins, float duration, WinGrade winGrade, bool coinInit) =>
        base.DispatchWinCoins(coins, duration, winGrade, coinInit && !alwaysInitWinCoinsDispatch);

    public override IEnumerator HitSymbols(float delayTime)
    {
        if (CurrentReelMode != ReelMode.Free && !skipResult)
        {
            string[] hit = [.. Info.SpinResult.Wins.SelectMany(win => win.hitSymbolIdList.Keys)];
            // One sound is played at most, and Hercules goes before the monsters when both are in
            // the win. It starts when this method is called, not when the returned routine runs.
            if (hit.Contains(HUNTING_SYMBOL_PLAYER))
                herculesHitSFX.Play();
            else if (hit.Intersect(monsterSymbols).Any())
                enemiesHitSFX.Play();
        }
        return base.HitSymbols(delayTime);
    }

    protected override IEnumerator HitNormalState() => HuntAround(base.HitNormalState());

    protected override IEnumerator HitBigwinState()
    {
        // This method isn't an iterator, so the flag is cleared as soon as the state is entered,
        // before the hunt inside HuntAround can set it again.
        alwaysInitWinCoinsDispatch = false;
        return HuntAround(base.HitBigwinState());
    }

    IEnumerator HuntAround(IEnumerator win)
    {
        if (HasHuntingBonus)
            yield return HitHuntingZone();
        yield return win;
        // When the free spins end there is no attack, and the HUD isn't counted up to the next
        // bonuses.
        if (!Info.IsFreespinEnd && HasHuntingBonus)
            yield return UpgradeHuntingBonus();
    }

    /// <summary>
    /// Shifts each bonus by one spin. If 200 is sent first, both fields become 200; if 400 follows,
    /// current takes the old next, 200, and next becomes 400; if 400 is sent again, both are 400.
    /// With clear, both take the new value at once, and an enemy missing from the extras gets 0.
    /// </summary>
    void UpdateHuntingBonusInfoList(bool clear)
    {
        foreach ((int i, HuntingBonusInfo bonus) in huntingBonusList.Index())
        {
            bool isSent = EXTRA_QUEST_ENEMIES_BONUS_INDEX + i < Info.GetExtrasCount();
            long value = isSent ? Info.GetExtraValue(EXTRA_QUEST_ENEMIES_BONUS_INDEX + i) : 0;
            // Has to come before next is overwritten, since it may need the value of the last
            // spin.
            bonus.current = !isSent || clear || bonus.current == 0 ? value : bonus.next;
            bonus.next = value;
        }
    }

    void PlaceHuntingZone() => huntingZone.Transform.Position = ZoneSymbol.Transform.Position;

    void OnZoneReelStateStart(ReelState state)
    {
        if (state != ReelState.Bounce || !Info.IsFreeChoiceEnd || ZoneSymbol.id != HUNTING_SYMBOL_PLAYER)
            return;
        // The substitute is set first, so that the SetVisual after it already shows Idle 1 in
        // place of Idle 0.
        ZoneSymbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);
        ZoneSymbol.SetVisual(SymbolVisualType.Idle, 0);
    }

    /// <summary>
    /// Raises the symbol to FrontDepth for the time of the hit and puts it back at the end. The HUD
    /// reacts after the symbol's own hit, and the coins are counted after that. A symbol that is
    /// neither Hercules nor a monster gives enemy -1 and goes without sound or HUD animation.
    /// </summary>
    IEnumerator HitHuntingZone()
    {
        huntingZone.Hit();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
        Symbol symbol = ZoneSymbol;
        Vector3 home = symbol.Transform.Position;
        symbol.Transform.Position = home with { Z = FrontDepth };
        bool isPlayer = symbol.id == HUNTING_SYMBOL_PLAYER;
        int enemy = Array.IndexOf(monsterSymbols, symbol.id);
        if (isPlayer)
        {
            huntingHerculesHitSFX.Play();
        }
        else if (enemy >= 0)
        {
            enemiesHUD.LoopAnimation(enemy);
            new[] { huntingHitSFX1, huntingHitSFX2, huntingHitSFX3, huntingHitSFX4 }[enemy].Play();
        }
        yield return HitSymbolInHuntingZone(symbol);
        yield return Wait.Seconds(huntingZoneEnemiesHitStartDelay);
        if (isPlayer)
            enemiesHUD.AppearAnimationAll();
        else if (enemy >= 0)
            enemiesHUD.AppearAnimation(enemy);
        yield return Wait.Seconds(EnemyAppearTime);
        yield return CountHuntingWin();
        symbol.Transform.Position = home;
    }

    IEnumerator CountHuntingWin()
    {
        // Adds up features 1 to 4, with 0 for each that didn't win, so Hercules gets the sum of
        // the bounties he collected.
        long win = Enumerable.Range(1, EXTRA_QUEST_ENEMIES_BONUS_COUNT).Sum(feature => Info.SpinResult.GetFeatureWinInfo(feature)?.winCoins ?? 0);
        winSoundInfo ??= winSoundPlayer?.GetInfo(win, Info.CurrentTotalBet);
        float half = huntingZoneEnemiesHitEndDelay * 0.5f;
        DispatchWinCoins(win, half, WinGrade.None, true);
        // Set between the two calls, so the second one, which puts up the full amount without
        // counting, passes coinInit on as false.
        alwaysInitWinCoinsDispatch = true;
        yield return Wait.Seconds(half);
        DispatchWinCoins(win, 0, WinGrade.None, true);
        yield return Wait.Seconds(half);
    }

    IEnumerator HitSymbolInHuntingZone(Symbol symbol)
    {
        symbol.SetVisual(SymbolVisualType.Etc1, 0);
        symbol.SetVisual(SymbolVisualType.Etc7, 0);
        // True when bounties are the spin's only wins. The symbol then keeps its Etc7 look even
        // where it is set back to Idle.
        if (Info.SpinResult.GetWinInfoCountOfAllMachines() == Info.SpinResult.GetFeatureWinInfoCount())
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc7, 0);
        // Both tweens use the same duration and start together, so it is enough to wait for the
        // zone's.
        huntingZoneStartHitScaleInfo.Play(symbol.Transform);
        yield return huntingZoneStartHitScaleInfo.Play(huntingZone.Transform);
        yield return Wait.Seconds(huntingZoneHitDuration);
        huntingZoneEndHitScaleInfo.Play(symbol.Transform);
        yield return huntingZoneEndHitScaleInfo.Play(huntingZone.Transform);
    }

    IEnumerator UpgradeHuntingBonus()
    {
        StopRepeatWinningLines(true);
        Symbol symbol = ZoneSymbol;
        symbol.SetVisual(SymbolVisualType.Etc2, 0);
        yield return symbol.id == HUNTING_SYMBOL_PLAYER ? AttackAllEnemies(symbol) : AttackEnemy(symbol);
    }

    /// <summary>
    /// The HUD counts up only after both PlayerAttackDelay and the zone's own attack have ended, so
    /// the bonuses rise when the blow has landed. The effect stays on through AttackEndDelay.
    /// </summary>
    IEnumerator AttackAllEnemies(Symbol symbol)
    {
        symbol.SetVisual(SymbolVisualType.Etc3, 0);
        herculerAttackEffect.Transform.Position = huntingZone.Transform.Position;
        Shake(ShakeAttack, true);
        herculerAttackEffect.SetActive(true);
        huntingHerculesAttackSFX.Play();
        yield return Wait.Seconds(PlayerAttackDelay);
        yield return huntingZone.WaitForEndOfAttack(HuntingZone1046.AttackType.AllEnemies);
        CountToNextBonuses();
        enemiesHUD.AttackAnimationAll();
        symbol.SetVisual(SymbolVisualType.Etc4, 0);
        yield return Wait.Seconds(AttackEndDelay);
        herculerAttackEffect.SetActive(false);
    }

    IEnumerator AttackEnemy(Symbol symbol)
    {
        // Idle and Spin are both replaced, so the symbol keeps its Etc9 look at rest and when the
        // reel starts to turn again.
        symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc9, 0);
        symbol.AddSubstituteVisual(SymbolVisualType.Spin, 0, SymbolVisualType.Etc9, 0);
        huntingAttackSFX.Play();
        // A symbol that isn't a monster gives -1, which Math.Max turns into the first attack type.
        yield return huntingZone.WaitForEndOfAttack((HuntingZone1046.AttackType)Math.Max(0, Array.IndexOf(monsterSymbols, symbol.id)));
        CountToNextBonuses();
        foreach ((int i, HuntingBonusInfo bonus) in huntingBonusList.Index())
            if (bonus.current != bonus.next)
                enemiesHUD.AttackAnimation(i);
        yield return Wait.Seconds(AttackEndDelay);
    }

    /// <summary>
    /// Writes every bonus, also the unchanged ones. huntingBonusList must have at least as many
    /// entries as the HUD.
    /// </summary>
    void CountToNextBonuses()
    {
        for (int i = 0; i < enemiesHUD.GetCount(); i++)
            enemiesHUD.SetCoinValue(i, huntingBonusList[i].next, enemiesHudAttackCoinDuration);
    }

    /// <summary>An enemy's bonus before the spin, and after it.</summary>
    public sealed class HuntingBonusInfo
    {
        public long current;
        public long next;
    }

    [AuthoredRecord]
    public sealed class ScaleInfo
    {
        public float duration = 0.3f;
        public Vector3 startSize = Vector3.One;
        public Vector3 endSize = Vector3.One;
        public Curve AnimationCurve = Curve.Linear();

        /// <summary>
        /// Ends the target's running tweens before it sets the start size, or an earlier tween
        /// could go on changing the same scale. The returned tween can be waited for.
        /// </summary>
        public Tween Play(Transform target)
        {
            Tweens.Kill(target);
            target.LocalScale = startSize;
            return target.TweenScale(endSize, duration).SetEase(AnimationCurve);
        }
    }
}
