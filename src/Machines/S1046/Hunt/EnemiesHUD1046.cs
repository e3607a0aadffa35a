/*
 * Passes a call to one enemy's item by index, or animates the whole group through enemiesAnimator.
 * Raising the stack effect is left to the items in both cases, since they hold the count. An index
 * must lie below GetCount.
 */
namespace SlotGame.Machine.S1046;

using Pelmora.Engine;

/// <summary>The four enemies with their bonuses.</summary>
public sealed class EnemiesHUD1046 : Component
{
    public const string TRIGGER_APPEAR = "Appear", TRIGGER_ATTACK = "Attack", TRIGGER_START_LOOP = "StartLoop";

    [Plays(TRIGGER_APPEAR, TRIGGER_ATTACK)] public Animator enemiesAnimator;
    [Authored(Min = 4)] public EnemyHudItem1046[] itemList = [];
    [Authored(Optional = true)] public SceneObject[] disableList = [];

    public int GetCount() => itemList.Length;

    public void SetCoinValue(int index, long value, float duration) => itemList[index].SetCoinValue(value, duration);

    public void LoopAnimation(int index) => itemList[index].PlayAnimation(TRIGGER_START_LOOP);

    public void AppearAnimation(int index) => itemList[index].PlayAnimation(TRIGGER_APPEAR);

    public void AppearAnimationAll() => enemiesAnimator.SetTrigger(TRIGGER_APPEAR);

    public void AttackAnimation(int index)
    {
        itemList[index].PlayAnimation(TRIGGER_ATTACK);
        itemList[index].PlayStackEffect();
    }

    /// <summary>
    /// The shared animator does not touch the items' counts, so each one is raised here.
    /// </summary>
    public void AttackAnimationAll()
    {
        enemiesAnimator.SetTrigger(TRIGGER_ATTACK);
        foreach (EnemyHudItem1046 item in itemList)
            item.PlayStackEffect();
    }

    /// <summary>
    /// No entry has index -1, so all are hidden, also those an interrupted animation left on.
    /// </summary>
    protected override void OnEnable() => disableList.ShowOnlyAt(-1);

    protected override void OnDisable() => disableList.ShowOnlyAt(-1);
}
