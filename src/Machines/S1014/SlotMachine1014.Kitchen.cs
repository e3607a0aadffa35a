/*
 * Shows the shelf and the bonus spins from the extras of the latest record, and plays the cooking
 * of a meal. ResultStartState sets bonusCount and the flag, HitState lights the ingredients, and
 * IncreaseBonusState then empties the shelf and shows the new number.
 */
namespace SlotGame.Machine.S1014;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The ingredients on the shelf, and the bonus spins that are cooked from them.</summary>
partial class SlotMachine1014
{
    public const string IngredientOn = "on", IngredientOff = "off", IngredientHit = "hit", Cooking = "On";

    public float ingredientEffectDuration = 1.2f;
    public float ingredientEffectAfterDelay = 0.8f;
    [Plays(Cooking)] public Animator ingredientEffect;
    public SkeletonPlayback[] ingredientList = [];
    public SceneObject normalBonusPanel;
    public SceneObject freeBonusPanel;
    public Text bonusText;
    public SoundPlayer cookSFX;
    public SoundPlayer collectSFX;

    /// <summary>
    /// The places that are lit now, kept so that the collecting sound plays just for those newly
    /// lit.
    /// </summary>
    readonly HashSet<int> enabledIngredientList = [];
    long bonusCount;
    bool isBonusCountIncrease;

    IEnumerator IncreaseBonusState()
    {
        Cook();
        yield return Wait.Seconds(ingredientEffectDuration);
        // ResultStartState has already stored the new count, and it is shown here once the cooking
        // effect has had its time.
        SetBonus(bonusCount, false);
        yield return Wait.Seconds(ingredientEffectAfterDelay);
        NextState(FindStateBeforeEnd());
    }

    void OnTotalBetChangeHandler(long totalBet)
    {
        // The other bet has its own kitchen, so an increase still waiting to be shown is dropped.
        isBonusCountIncrease = false;
        RestoreKitchen();
    }

    void RestoreKitchen()
    {
        bonusCount = Sheet1014.BonusSpins.In(Info.extras);
        UpdateIngredientWithExtras(false);
        SetBonus(bonusCount, Info.IsFreespin);
    }

    void UpdateIngredientWithExtras(bool isCookingComplete)
    {
        foreach ((int index, SkeletonPlayback ingredient) in ingredientList.Index())
        {
            // The record of a meal already holds an emptied shelf, 0 in all four places. The flag
            // therefore lights them all, and the extras are not asked.
            if (!isCookingComplete && Sheet1014.Collected.In(Info.extras, index) != 1)
            {
                TurnOff(index);
            }
            else if (enabledIngredientList.Add(index))
            {
                collectSFX.Play();
                ingredient.SetAnimation(0, IngredientOn, false);
            }
            if (isCookingComplete)
                ingredient.SetAnimation(0, IngredientHit, true);
        }
    }

    void TurnOff(int index)
    {
        enabledIngredientList.Remove(index);
        ingredientList[index].SetAnimation(0, IngredientOff, false);
    }

    /// <summary>The ingredients leave the shelf for the pot.</summary>
    void Cook()
    {
        // The copy lets TurnOff take places out of the set while the loop runs.
        foreach (int index in enabledIngredientList.ToArray())
            TurnOff(index);
        cookSFX.Play();
        ingredientEffect.SetTrigger(Cooking);
    }

    void SetBonus(long bonus, bool isFreeSpin)
    {
        normalBonusPanel.SetActive(!isFreeSpin);
        freeBonusPanel.SetActive(isFreeSpin);
        bonusText.Content = $"+{bonus}";
    }
}
